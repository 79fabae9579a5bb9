import { Btn, Card, Heading, Picture, Text, view } from '#kit';
import { ItemRow } from '#prefab/com/bag/BgItem';
import { Popup } from '#prefab/com/popup';
import { XRDJ } from '#s/m/newAct/qlxr/v/XRDJ';

export default view(XRDJ, (self) => (
  <Popup self={self} name="XRDJ" size={[660, 700]} title="激活寻仙" gap={16}>
    <Picture src="i/m/newAct/banner/seek-immortals" size={[600, 220]} />
    <Heading text="完成全部任务可得" />
    <Card deep size={[600, 136]}>
      <ItemRow node={self.items} side={98} gap={16} />
    </Card>
    <Text text="激活后方可领取任务奖励，并可用仙踪令直接完成任务" fontSize={21} />
    <Btn name="buy" form="l" label={{ ref: self.price }} onTap={self.buy}>
      <sprite name="discount" node={self.discount} src="i/m/newAct/qlpd/img_jingbaoj" x={104} y={30} />
    </Btn>
  </Popup>
));
