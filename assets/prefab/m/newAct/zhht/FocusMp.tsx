import { BIG, BigPage, Btn, Card, Heading, Picture, Rich, view } from '#kit';
import { FocusMp } from '#s/m/newAct/zhht/v/FocusMp';

export default view(FocusMp, (self) => (
  <BigPage name="FocusMp" grows="picture">
    <Picture name="picture" ref={self.Mp} src="i/m/newAct/zhht/account" size={[BIG.width, 420]} />
    <Card name="words" size={[BIG.width, 340]}>
      <Heading text="关注有礼" y={128} />
      <Rich ref={self.descRichTxt} fontSize={25} lineHeight={38} width={580} y={24} />
      <Btn name="gift" node={self.gift} form="l" text="关注豪礼" y={-106} active={false} onTap={self.openGift} />
    </Card>
  </BigPage>
));
