import { art, Text, tappable, view } from '#kit';
import { ItemRow } from '#prefab/com/bag/BgItem';
import { BHTMIt } from '#s/m/newAct/bhtm/v/BHTMIt';

export const CELL_ROOM = 105;
const SIDE = 90;

export default view(BHTMIt, (self) => (
  <node name="BHTMIt" size={[CELL_ROOM, CELL_ROOM]}>
    <ItemRow name="prize" node={self.n_ItNode} side={SIDE} size={[SIDE, SIDE]} active={false} />
    <sprite name="times" node={self.n_Lab} src={art('tag')} size={[44, 28]} x={26} y={34} active={false}>
      <Text ref={self.lal_Num} role="count" fontSize={18} />
    </sprite>
    {tappable(<sprite name="cover" node={self.n_Cover} src="i/m/newAct/bhtm/cover" />, { onTap: self.open })}
  </node>
));
