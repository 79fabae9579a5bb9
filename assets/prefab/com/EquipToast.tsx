/*
 * Shows an item beside its name on a plate. The cell ends at -87 + 38 = -49, so the left-aligned
 * name starts clear of it at -34.
 */
import { Plate, Text, view } from '#kit';
import { ItemCell } from '#prefab/com/bag/BgItem';
import { EquipToast } from '#s/com/notice/EquipToast';

export default view(EquipToast, (self) => (
  <Plate solid name="EquipToast" size={[270, 92]}>
    <ItemCell ref={self.cell} side={76} x={-87} />
    <Text name="name" role="count" ref={self.txt_name} fontSize={26} align="left" x={-34} />
  </Plate>
));
