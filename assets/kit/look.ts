/** The colours, typefaces and measures of the look. */

export const art = (name: string) => `i/com/kit/${name}`;

export const COLOR = {
  text: '#8d4a2c',
  caption: '#a87a4c',
  green: '#12a710',
  /** For names and figures on paper, where the bright green runs. */
  greenInk: '#17741a',
  red: '#ff3e40',
  /** Letters on lacquer, on a dark plate or on a picture. */
  light: '#fef4df',
  gold: '#ffd877',
  ink: '#2b1408',
  lacquerInk: '#0a2028',
  redInk: '#4a0d0a',
  plate: '#0f2f38',
  veil: '#071820',
} as const;

export const GOLD_LETTERS = ['#fffdf0', '#ffe6a0', '#f3bf5a'];

export const FACE = { brush: 'brush', serif: 'serif', text: 'text' } as const;

/** The content column of a big window, counted from the centre of the screen. */
export const BIG = { width: 652, height: 1000, top: 518, bottom: -482, left: -326, right: 326 } as const;

export const CELL = { bag: 112, dialog: 98, row: 80 } as const;
export const ROW_HEIGHT = 104;

export type Size2 = readonly [width: number, height: number];

/** The room for content in a dialog of this size, counted from its centre. `buttons`: the frame's own, at the foot. */
export function dialogArea([outerWidth, outerHeight]: Size2, buttons = false) {
  const right = outerWidth / 2 - 30;
  const top = outerHeight / 2 - 48;
  const bottom = (buttons ? 120 : 28) - outerHeight / 2;
  return { width: 2 * right, height: top - bottom, top, bottom, left: -right, right };
}

/** The box that the props ask for, where a piece must know it. */
export function boxOf(props: { size?: Size2; width?: number; height?: number }, usual: Size2): Size2 {
  return [props.width ?? props.size?.[0] ?? usual[0], props.height ?? props.size?.[1] ?? usual[1]];
}
