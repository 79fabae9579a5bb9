import { art, Badge, Btn, Card, Heading, Picture, view } from '#kit';
import { ItemRow } from '#prefab/com/bag/BgItem';
import { Popup } from '#prefab/com/popup';
import { DayFRg } from '#s/m/newAct/dayFRg/v/DayFRg';

export default view(DayFRg, (self) => (
  <Popup self={self} name="DayFRg" size={[660, 660]} title="每日首充" gap={16}>
    <Picture src="i/m/newAct/dayFRg/banner" size={[600, 250]} />
    <Heading text="今日首充即得" />
    <Card deep size={[600, 136]}>
      <ItemRow node={self.items} side={98} gap={16} />
    </Card>
    <node name="foot" size={[600, 80]}>
      <Btn name="pay" node={self.payBtn} form="l" text="前往充值" onTap={self.recharge} />
      <Btn name="get" node={self.getBtn} form="l" text="领取" active={false} onTap={self.claim}>
        <Badge x={104} y={26} />
      </Btn>
      <sprite name="got" node={self.got} src={art('seal-claimed')} active={false} />
    </node>
  </Popup>
));
