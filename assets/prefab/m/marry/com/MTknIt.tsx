/*
 * Draws one token of a strip: an item cell with level, selection frame and red mark.
 */
import { art, Text, tappable, view } from '#kit';
import { ItemCell } from '#prefab/com/bag/BgItem';
import { Red } from '#prefab/m/marry/com/pieces';
import { MTknIt } from '#s/m/marry/v/token/MTknIt';

/**
 * The frame has no starting state here, while the red mark is off until n_red is switched on.
 */
export default view(MTknIt, (self) =>
  tappable(
    <node name="token" size={[112, 104]}>
      <ItemCell ref={self.n_Item} side={96} />
      <Text name="level" ref={self.lbl_Lv} role="count" align="right" x={42} y={-31} />
      <sprite name="chosen" node={self.n_sel} src={art('cell-chosen')} size={[100, 100]} />
      <Red node={self.n_red} x={42} y={42} />
    </node>,
    { onTap: self.choose },
  ),
);
