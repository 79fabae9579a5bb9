/*
 * Lays out a list row with an item, its name and attributes, and at the right either an action or
 * a reason why there is none. SdHSLI fills the texts and handles both buttons.
 */
import { Badge, Btn, Card, COLOR, Text, view } from '#kit';
import { ItemCell } from '#prefab/com/bag/BgItem';
import { SdHSLI } from '#s/m/swordH/v/SdHSLI';

/**
 * Both buttons and the notice share x 208, so they would cover one another unless one is shown at
 * a time.
 */
export default view(SdHSLI, (self) => (
  <Card name="SdHSLI" size={[570, 112]}>
    <ItemCell ref={self.item_icon} side={86} x={-226} />
    <Text ref={self.item_name} role="name" align="left" x={-170} y={32} />
    <Text ref={self.attrs} fontSize={19} align="left" size={[280, 56]} x={-170} y={-16} />
    <Btn name="equip" node={self.equip} form="s" onTap={self.onEquip} x={208}>
      <Badge name="reddot" x={52} y={18} />
    </Btn>
    <Btn name="unequip" node={self.unequip} form="s" tone="paper" text="卸下" onTap={self.onUnequip} x={208} />
    <Text name="hasinfo" node={self.hasinfo} role="caption" fontSize={20} text="已有同类" x={208} />
    <Text name="limit" ref={self.limit} fontSize={19} color={COLOR.red} x={196} />
  </Card>
));
