/*
 * Lays out a list row with an item, its name, level and description, and a button on the right.
 * The three buttons share one position and one `onTap`, so showing two at once would make them
 * overlap.
 */
import { Btn, Card, Rich, Text, view } from '#kit';
import { ItemCell } from '#prefab/com/bag/BgItem';
import { YJEqLI } from '#s/m/yanJia/v/YJEqLI';

export default view(YJEqLI, (self) => (
  <Card name="YJEqLI" size={[570, 116]}>
    <ItemCell ref={self.n_Item} side={86} x={-226} />
    <Text ref={self.lab_Name} role="name" align="left" x={-170} y={30} />
    <Text ref={self.lab_Lv} role="number" align="left" x={-50} y={30} />
    <Rich ref={self.lab_desc} fontSize={18} align="left" width={290} anchor={[0, 1]} x={-170} y={10} />
    <Btn name="btn_wear" node={self.btn_wear} form="s" text="穿戴" onTap={self.onTap} x={208} />
    <Btn name="btn_change" node={self.btn_change} form="s" text="更换" onTap={self.onTap} x={208} />
    <Btn name="btn_dz" node={self.btn_dz} form="s" tone="jade" text="去打造" onTap={self.onTap} x={208} />
  </Card>
));
