import { art, Text, tappable, view } from '#kit';
import { ItemCell } from '#prefab/com/bag/BgItem';
import { PYJEIt } from '#s/m/player/info/v/mecha/PYJEIt';
import { Tag } from './pageParts';

export default view(PYJEIt, (self) =>
  tappable(
    <node name="PYJEIt" size={[92, 116]}>
      <ItemCell ref={self.cell} side={86} y={14} />
      <sprite ref={self.s_Icon} opacity={150} y={14} />
      <sprite name="sel" node={self.n_Sel} src={art('cell-chosen')} size={[86, 86]} y={14} />
      <Text ref={self.lab_Lv} role="count" fontSize={18} align="right" x={38} y={-14} />
      <Tag name="worn" node={self.n_Wear} text="穿戴" x={-18} y={44} />
      <Text ref={self.lab_Name} role="name" fontSize={19} y={-44} />
      <node node={self.effect} y={27} />
    </node>,
    { onTap: self.onTap },
  ),
);
