import { art, Text, tappable, view } from '#kit';
import { ItemCell } from '#prefab/com/bag/BgItem';
import { FnlRIt } from '#s/m/newAct/bhtm/v/FnlRIt';

export default view(FnlRIt, (self) =>
  tappable(
    <node name="FnlRIt" size={[134, 168]}>
      <sprite name="chosen" node={self.n_Select} src={art('cell-chosen')} size={[112, 112]} y={29} active={false} />
      <ItemCell ref={self.n_Item} side={98} named y={14} />
      <Text name="left" ref={self.item_Num} fontSize={20} y={-66} />
    </node>,
    { onTap: self.pick },
  ),
);
