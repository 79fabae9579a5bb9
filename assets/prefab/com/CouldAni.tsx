/*
 * Covers the view with mist and two mirrored halves of cloud, each under a node of its own so that
 * `CouldAni` can handle them separately.
 */
import { view } from '#kit';
import { CouldAni } from '#m/map/CouldAni';

/**
 * Rows alternate between 290 and 190 from the middle, and each side shifts by 70: the first cloud
 * is at (290, 770) on the right and (-290, 630) on the left.
 */
const HEIGHTS = [700, 350, 0, -350, -700];

/** One half of the cover; -1 is the left one. */
export const banks = (side: number) =>
  HEIGHTS.map((y, index) => (
    <sprite src="i/com/g/bg_yun" size={[920, 620]} x={side * (index % 2 ? 190 : 290)} y={y + side * 70} scaleX={side} />
  ));

export default view(CouldAni, (self) => (
  <node name="CouldAni">
    <sprite node={self.mist} src="i/com/kit/white" size={[960, 1600]} color="#d5e7ea" />
    <node node={self.left}>{banks(-1)}</node>
    <node node={self.right}>{banks(1)}</node>
  </node>
));
