import { BIG, BigPage, Card, Heading, Picture, Rich, view } from '#kit';
import { FocusMp } from '#s/m/newAct/zhht/v/FocusMp';

export default view(FocusMp, (self) => (
  <BigPage name="FocusMp" grows="words">
    <Picture name="picture" ref={self.Mp} src="i/m/newAct/zhht/account" size={[BIG.width, 420]} />
    <Card name="words" size={[BIG.width, 520]}>
      <Heading text="关注有礼" y={214} />
      <Rich ref={self.descRichTxt} fontSize={28} lineHeight={46} width={580} y={80} />
    </Card>
  </BigPage>
));
