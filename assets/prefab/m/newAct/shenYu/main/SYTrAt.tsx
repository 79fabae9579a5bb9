import { Btn, Card, Row, Scroll, Text, view } from '#kit';
import { ItemRow } from '#prefab/com/bag/BgItem';
import { Popup } from '#prefab/com/popup';
import { SYTrAt } from '#s/m/newAct/shenYu/activity/v/pass/SYTrAt';

export default view(SYTrAt, (self) => (
  <Popup self={self} name="SYTrAt" size={[650, 520]} title="神域战令" gap={18}>
    <Text role="heading" text="激活战令，逐级领取进阶奖励" />
    <Scroll horizontal centred size={[580, 170]} inset={8} ground={<Card deep />}>
      <ItemRow name="prizes" node={self.prizes} side={104} gap={26} />
    </Scroll>
    <Row name="layout" node={self.timeBlock}>
      <Text text="赛季剩余：" />
      <Text name="LabelTime" ref={self.time} role="number" fontSize={23} />
    </Row>
    <Btn name="Btn1" form="l" label={{ ref: self.price }} onTap={self.buy} />
  </Popup>
));
