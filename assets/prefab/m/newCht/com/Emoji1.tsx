/*
 * A tappable 92 by 92 cell with an empty picture, `SpriteIcon`.
 */
import { tappable } from '#kit';

export default tappable(
  <node name="Emoji1" size={[92, 92]}>
    <sprite name="SpriteIcon" />
  </node>,
);
