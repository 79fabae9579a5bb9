/*
 * Lays out an equipment slot for the YJEqIt component: item cell, dimmed icon, plus sign, level
 * and a name on a plate. The whole cell is wrapped in `tappable`, so a touch anywhere on it
 * reaches `onTap`.
 */
import { art, Badge, Plate, Text, tappable, view } from '#kit';
import { ItemCell } from '#prefab/com/bag/BgItem';
import { YJEqIt } from '#s/m/yanJia/v/YJEqIt';

export default view(YJEqIt, (self) =>
  tappable(
    <node name="YJEqIt" size={[104, 116]}>
      <ItemCell ref={self.cell} side={86} y={14} />
      <sprite ref={self.s_Icon} opacity={150} y={14} />
      <sprite name="plus" node={self.sp_Click} src={art('round-plus')} size={[30, 30]} x={28} y={-14} />
      <Text ref={self.lab_Lv} role="count" fontSize={18} align="right" x={38} y={-14} />
      <Plate solid size={[104, 28]} y={-44}>
        <Text ref={self.lab_Name} role="light" fontSize={18} />
      </Plate>
      <Badge node={self.n_Red} x={38} y={52} active={false} />
    </node>,
    { onTap: self.onTap },
  ),
);
