import { Badge, Btn, Card, Rich, Scroll, Text, view } from '#kit';
import { PARTS } from '#s/m/pet/equip/ids';
import { PetEqP } from '#s/m/pet/equip/v/page/PetEqP';
import { PartSlot } from '../equip/pieces';

export default view(PetEqP, (self) => (
  <node name="PetEqP" size={[652, 190]}>
    {PARTS.map((part) => (
      <PartSlot name={`part${part}`} ref={self.slots[part - 1]} x={108 * part - 372} y={28} />
    ))}
    <Btn name="takeAllOff" form="s" width={160} tone="paper" text="一键卸下" onTap={self.takeAllOff} x={-196} y={-62} />
    <Btn name="wearAll" form="s" width={160} tone="jade" text="一键穿戴" onTap={self.wearAll} x={-8} y={-62}>
      <Badge node={self.wearAllDot} x={72} y={18} />
    </Btn>
    <Card deep size={[196, 174]} x={222}>
      <Text role="heading" fontSize={25} text="装备加成" y={60} />
      <Scroll name="scrollview" node={self.scrollview} size={[168, 116]} y={-18}>
        <Rich name="attrs" ref={self.attrText} width={160} lineHeight={34} />
      </Scroll>
      <Text
        name="tips"
        node={self.tips}
        role="caption"
        fontSize={20}
        width={150}
        text="穿戴装备可提升宠物的属性"
        y={-14}
      />
    </Card>
  </node>
));
