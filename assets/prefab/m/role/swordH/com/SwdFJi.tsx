/*
 * Lays out a selectable item card for SwdFJi, on which the whole card takes the tap and calls
 * `onTap`.
 */
import { art, Card, Text, tappable, view } from '#kit';
import { ItemCell } from '#prefab/com/bag/BgItem';
import { SwdFJi } from '#s/m/swordH/v/SwdFJi';

/**
 * The check mark is a child of its box, so hiding `select` leaves an empty box.
 */
export default view(SwdFJi, (self) =>
  tappable(
    <Card name="SwdFJi" size={[296, 104]}>
      <ItemCell ref={self.item_icon} side={80} x={-98} />
      <Text ref={self.item_name} role="name" fontSize={21} align="left" x={-50} y={30} />
      <Text ref={self.node_attrs} fontSize={18} align="left" size={[190, 56]} x={-50} y={-14} />
      <sprite src={art('check-box')} x={122} y={28}>
        <sprite name="select" node={self.select} src={art('check-mark')} />
      </sprite>
    </Card>,
    { onTap: self.onTap },
  ),
);
