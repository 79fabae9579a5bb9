/*
 * A wider tappable cell, 190 by 92, with an empty `SpriteIcon`.
 */
import { tappable } from '#kit';

export default tappable(
  <node name="Emoji2" size={[190, 92]}>
    <sprite name="SpriteIcon" />
  </node>,
);
