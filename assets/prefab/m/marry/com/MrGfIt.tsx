/*
 * Draws a ring with a check box beneath it.
 */
import { art, Text, tappable, view } from '#kit';
import { ItemCell } from '#prefab/com/bag/BgItem';
import { MrGfIt } from '#s/m/marry/v/com/MrGfIt';

/**
 * Only the 96 by 50 area around the box calls choose; the item cell lies outside it and keeps its
 * own touch handling.
 */
export default view(MrGfIt, (self) => (
  <node name="ring" size={[104, 140]}>
    <ItemCell ref={self.item} side={88} y={24} />
    <Text name="used" node={self.used} role="count" fontSize={17} text="已使用" y={-6} />
    {tappable(
      <node name="choose" size={[96, 50]} y={-45}>
        <sprite src={art('check-box')} />
        <sprite name="tick" node={self.tick} src={art('check-mark')} />
      </node>,
      { onTap: self.choose },
    )}
  </node>
));
