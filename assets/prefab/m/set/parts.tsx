import type { NodeProps } from '#engine/markup';
import { art, boxOf, type Tappable, Text, tappable } from '#kit';

/** A tick box with its text, the child "Label". Its view shows or hides the child "checkmark". */
export function Tick({ text, onTap, ...props }: NodeProps & Tappable & { text?: string }) {
  const size = boxOf(props, [152, 52]);
  const x = 22 - size[0] / 2;
  return tappable(
    <node name="tick" {...props} size={size}>
      <sprite src={art('check-box')} x={x} />
      <sprite name="checkmark" src={art('check-mark')} x={x} active={false} />
      <Text text={text} align="left" x={x + 24} />
    </node>,
    { onTap },
  );
}

/** Five stars, as `stSBL` of `SetM` lights them. */
export function StarRow({ side = 26, ...props }: NodeProps & { side?: number }) {
  return (
    <node name="stars" size={[5 * side, side]} {...props}>
      {[1, 2, 3, 4, 5].map((star) => (
        <sprite name={`SpriteStar${star}`} size={[side, side]} x={(star - 3) * side} />
      ))}
    </node>
  );
}
