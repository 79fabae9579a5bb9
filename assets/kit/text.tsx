import type { LabelProps, RichTextProps } from '#engine/markup';
import { COLOR, FACE, GOLD_LETTERS } from './look';

type Align = 'left' | 'center' | 'right';

const ANCHOR_X = { left: 0, center: 0.5, right: 1 };

const ROLES = {
  /** Reading text on paper. */
  body: { fontFamily: FACE.text, fontSize: 22, color: COLOR.text },
  caption: { fontFamily: FACE.text, fontSize: 18, color: COLOR.caption },
  /** Of an item or a task, on paper. */
  name: { fontFamily: FACE.serif, fontSize: 23, color: COLOR.greenInk },
  number: { fontFamily: FACE.serif, fontSize: 21, color: COLOR.greenInk },
  heading: { fontFamily: FACE.brush, fontSize: 28, color: COLOR.text },
  /** Gold brush letters, for lacquer and pictures. */
  title: { fontFamily: FACE.brush, fontSize: 42, gradient: GOLD_LETTERS, outline: [COLOR.lacquerInk, 2.8] },
  /** Reading text on a dark ground. */
  light: { fontFamily: FACE.text, fontSize: 21, color: COLOR.light, outline: [COLOR.lacquerInk, 1.5] },
  /** Figures on cells, bars and pictures. */
  count: { fontFamily: FACE.serif, fontSize: 20, color: '#ffffff', outline: [COLOR.ink, 1.8] },
} satisfies Record<string, LabelProps>;

export type TextRole = keyof typeof ROLES;
export type TextProps = LabelProps & { role?: TextRole; align?: Align };

/**
 * A label in one of the look's roles. `x` is its left edge, middle or right edge, as `align` says. Without a box it
 * takes the size of its text; with a `width` it wraps; with a `size` it shrinks to fit.
 */
export function Text({ role = 'body', align = 'center', ...props }: TextProps) {
  const overflow = props.size ? 'shrink' : props.width ? 'resizeHeight' : 'none';
  return (
    <label {...ROLES[role]} anchor={[ANCHOR_X[align], 0.5]} horizontalAlign={align} overflow={overflow} {...props} />
  );
}

export type RichProps = RichTextProps & { role?: 'body' | 'caption' | 'light'; align?: Align };

/** A text with colour tags. With a `width` it wraps, or with `shrinks` gets smaller letters. */
export function Rich({ role = 'body', align = 'center', width, ...props }: RichProps) {
  const { fontFamily, fontSize, color } = ROLES[role];
  const style = { fontFamily, fontSize, color, horizontalAlign: align, maxWidth: width };
  return <richText {...style} anchor={[ANCHOR_X[align], 0.5]} {...props} />;
}
