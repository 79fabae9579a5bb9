/*
 * Lays out one equipment cell and binds its nodes to the YJEpIt component, which fills in icon,
 * level, name and markers at run time. The red badge starts inactive, so it stays hidden until
 * something switches it on.
 */
import { art, Badge, Text, view } from '#kit';
import { ItemCell } from '#prefab/com/bag/BgItem';
import { YJEpIt } from '#s/m/yanJia/v/YJEpIt';

export default view(YJEpIt, (self) => (
  <node name="YJEpIt" size={[92, 116]}>
    <ItemCell ref={self.cell} side={86} y={14} />
    <sprite ref={self.s_Icon} opacity={150} y={14} />
    <sprite name="sel" node={self.n_Sel} src={art('cell-chosen')} size={[86, 86]} y={14} />
    <Text ref={self.lab_Lv} role="count" fontSize={18} align="right" x={38} y={-14} />
    <sprite name="worn" node={self.n_Wear} src={art('tag')} size={[50, 24]} x={-18} y={44}>
      <Text role="count" fontSize={16} text="穿戴" />
    </sprite>
    <Text ref={self.lab_Name} role="name" fontSize={19} y={-44} />
    <node node={self.effect} y={27} />
    <Badge node={self.n_Red} x={38} y={52} active={false} />
  </node>
));
