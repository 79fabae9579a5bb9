import { BIG, BigPage, Btn, Card, Heading, Picture, Rich, view } from '#kit';
import { ActivityHead } from '#prefab/com/activity';
import { HfXyKh } from '#s/m/newAct/comPnl/v/HfXyKh';

export default view(HfXyKh, (self) => (
  <BigPage name="HfXyKh" grows="picture">
    <ActivityHead ref={self.head} src="i/m/newAct/com/banner" />
    <Card deep size={[BIG.width, 280]}>
      <Heading text="活动说明" y={104} />
      <Rich name="descLab" ref={self.descLab} fontSize={24} align="left" width={580} x={-290} y={-24} />
    </Card>
    <Picture src="i/m/newAct/com/jump" size={[BIG.width, 456]}>
      <Btn name="goBtn" form="l" text="立即前往" pin={{ bottom: 24 }} onTap={self.go} />
    </Picture>
  </BigPage>
));
