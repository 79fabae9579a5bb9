import { ArrowBtn, Btn, Heading, Picture, Row, view } from '#kit';
import { ItemRow } from '#prefab/com/bag/BgItem';
import { Popup } from '#prefab/com/popup';
import { QYuan } from '#s/m/qYuan/v/QYuan';

export default view(QYuan, (self) => (
  <Popup self={self} name="QYuan" size={[650, 780]} title="天降奇缘" gap={16}>
    <Picture name="SpriteBg2" ref={self.SpriteBg2} size={[590, 400]}>
      <sprite name="SpriteTitle" ref={self.SpriteTitle} y={-150} />
      <ArrowBtn to="left" name="BtnL" node={self.BtnL} x={-256} onTap={self.previous} />
      <ArrowBtn to="right" name="BtnR" node={self.BtnR} x={256} onTap={self.next} />
    </Picture>
    <Heading text="奇缘奖励" />
    <node size={[590, 124]}>
      <ItemRow name="LayoutReward" node={self.LayoutReward} side={88} y={12} />
    </node>
    <Row gap={50}>
      <Btn name="BtnCancle" form="l" tone="paper" text="稍后再去" leaves onTap={self.colse} />
      <Btn name="BtnOk" form="l" text="前往奇缘" onTap={self.enter} />
    </Row>
  </Popup>
));
