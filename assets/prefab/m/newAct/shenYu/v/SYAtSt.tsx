import { Btn, Card, Picture, Row, Text, Veil, view } from '#kit';
import { Banner, Hanging, Sheet, TITLE_Y } from '#prefab/com/batRst/parts';
import { SYAtSt } from '#s/m/newAct/shenYu/dungeon/v/results/SYAtSt';

export default view(SYAtSt, (self) => (
  <node name="SYAtSt">
    <Veil />
    <Hanging>
      <Sheet>
        <Picture src="i/com/top/heaven" size={[590, 200]} />
        <Text name="desc" ref={self.desc} role="heading" />
        <Card deep size={[590, 190]}>
          <Text name="title" ref={self.titleText} y={62} />
          <Row name="content" node={self.content} y={-24} height={100} gap={14} />
        </Card>
        <Btn name="btn" form="l" text="查看排行" label={{ ref: self.btnText }} onTap={self.goOn} />
      </Sheet>
    </Hanging>
    <Banner text="活动结算" y={TITLE_Y} />
  </node>
));
