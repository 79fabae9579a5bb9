/** Faces are painted flat, in head space, and laid on the front of the skull. */
import { blend, css, fromHsl, toHsl } from '../solid/colour';
import { Decal } from '../solid/Decal';
import { fill, inside, onBothSides, oval, type Pen, path, radial, shifted, stroke, vertical } from '../solid/pen';
import { DEGREE, remembered } from '../solid/scalar';
import type { Expression, Sex } from './rig';

/** Half sizes as shares of the usual eye, degrees by which the outer corner rises, and the share that the iris fills. */
const EYE_SHAPES = {
  plain: { width: 1, height: 1, slant: 0, iris: 0.77 },
  round: { width: 1.03, height: 1.12, slant: -3, iris: 0.84 },
  keen: { width: 1.04, height: 0.8, slant: 9, iris: 0.7 },
  gentle: { width: 1.02, height: 0.88, slant: -9, iris: 0.78 },
  narrow: { width: 1, height: 0.6, slant: 2, iris: 0.62 },
  glaring: { width: 1, height: 0.85, slant: 13, iris: 0.44 },
};

/**
 * Coordinates are those of the whole face, with y upwards and the middle of the skull at 0. A mark
 * that has to appear on both sides mirrors itself.
 */
const MARKS = {
  flower(pen: Pen) {
    // Five petals spread from one base in steps of 0.62 radians, up to 1.24 to either side.
    for (const petal of [-2, -1, 0, 1, 2]) {
      shifted(pen, { y: 7, angle: petal * 0.62 }, () => fill(pen, oval(0, 1.15, 0.42, 1), '#d8323e'));
    }
  },
  flame: (pen: Pen) => fill(pen, 'M 0 10 Q 1.5 8 .9 6.6 Q 0 5.7 -.9 6.6 Q -1.5 8 0 10', '#d8323e'),
  dot: (pen: Pen) => fill(pen, oval(0, 7.6, 0.8), '#d8323e'),
  thirdEye(pen: Pen) {
    const outline = 'M 0 10.2 Q 1.7 7.6 0 5.4 Q -1.7 7.6 0 10.2';
    fill(pen, outline, '#fff3c0');
    stroke(pen, outline, '#b3261e', 0.5);
    fill(pen, oval(0, 7.7, 0.55, 1.1), '#d8323e');
  },
  wrinkles(pen: Pen) {
    const lines = 'M 12.6 -1.5 Q 13.8 -2.2 14.4 -1.6 M 12.4 -4.2 Q 13.6 -4.8 14.2 -5.6 M 3.6 -8.2 Q 5.2 -10 4.9 -11.8';
    // The forehead line is half a stroke that starts at x = 0, so it meets its mirror image and
    // forms one line.
    onBothSides(pen, () => stroke(pen, `${lines} M 0 9 Q 1.7 9 3.4 8.6`, css('#aa6450', 0.7), 0.34));
  },
  freckles(pen: Pen) {
    const spots = `${oval(7.5, -10.2, 0.36)} ${oval(9.4, -10.9, 0.36)} ${oval(11, -9.8, 0.36)}`;
    onBothSides(pen, () => fill(pen, spots, css('#b0643c', 0.8)));
  },
  mole: (pen: Pen) => fill(pen, oval(-11, -9.4, 0.5), '#5a3030'),
  scar: (pen: Pen) =>
    stroke(pen, 'M -12.5 -7.5 L -7.5 -12.5 M -12 -10.4 L -10 -8 M -10 -12.2 L -8 -9.9', '#b0483e', 0.6),
  stubble: (pen: Pen) => fill(pen, 'M -13 -10 Q -7 -16 0 -15 Q 7 -16 13 -10 L 8 -20 H -8 Z', css('#3a3040', 0.28)),
  whiskers: (pen: Pen) =>
    onBothSides(pen, () => stroke(pen, 'M 9.5 -10 L 13.5 -9 M 9 -11.8 L 12.6 -11.8', '#e0485a', 0.6)),
};

/** Round the middle of the mouth. */
const MOUTHS = {
  level: 'M -2.2 .4 Q -.7 -.25 0 0 Q .7 -.25 2.2 .45',
  kind: 'M -2.6 .8 Q 0 -1.3 2.6 .8',
  smirk: 'M -2.8 1 Q -1 -.7 2 .1',
  stern: 'M -2.6 -.6 Q 0 .6 2.6 -.6',
  cat: 'M -2.6 .7 Q -1.3 -.9 0 .4 Q 1.3 -.9 2.6 .7',
};

export interface Face {
  eye: string;
  brow: string;
  eyes?: keyof typeof EYE_SHAPES;
  mouth?: keyof typeof MOUTHS;
  /** When the pose asks for none. */
  expression?: Expression;
  /**
   * When absent, 0.62 for a woman and 1.05 otherwise.
   */
  browWidth?: number;
  lip?: string;
  eyeShadow?: string;
  /**
   * Opacity at the middle of the cheek; 0.5 for a woman and 0.26 otherwise when absent.
   */
  blush?: number;
  /**
   * Factor on the width of the lower skull, so less than 1 gives a narrower chin.
   */
  jaw?: number;
  fangs?: boolean;
  marks?: readonly (keyof typeof MARKS)[];
}

/**
 * Half the side of the painted square. addHead uses the same number to turn head space into decal
 * coordinates, so the drawing and its place on the skull change together.
 */
export const FACE_REACH = 20;
/**
 * Middle of the eye on the side where x is positive; the other eye is its mirror image.
 */
const EYE = { x: 7.7, y: -3.2 };
const LASH = '#2a1a22';
/**
 * A positive tilt lowers the inner end of the brow and raises the outer one. Expressions that are
 * not listed take the tilt from the sex and the shape of the eye.
 */
const BROW_TILT: Partial<Record<Expression, number>> = { fierce: 2.4, shout: 2.4, hurt: -1.9 };

interface Sitter {
  face: Face;
  woman: boolean;
  skin: string;
  expression: Expression;
}

/**
 * The drawing is remembered by these four arguments, so whatever changes a face has to come in
 * through one of them.
 */
export const faceDecal = remembered((face: Face, sex: Sex, skin: string, expression: Expression) =>
  Decal.centred(1024, FACE_REACH, (pen) => {
    const sitter = { face, woman: sex === 'woman', skin, expression };
    const blush = face.blush ?? (sitter.woman ? 0.5 : 0.26);
    // The cheek and the eye are written once for positive x and drawn again mirrored. `side` is
    // handed on so that drawOpenEye can undo the mirroring for the lights.
    onBothSides(pen, (side) => {
      fill(
        pen,
        oval(10.2, -9, 4.6),
        radial(pen, 10.2, -9, 4.6, [0, '#f46e68', blush], [0.5, '#f4786e', blush * 0.55], [1, '#f4786e', 0]),
      );
      shifted(pen, EYE, () => drawEye(pen, sitter, side));
    });
    stroke(pen, 'M .55 -7.7 Q 1 -8.4 .1 -8.75', css('#be6050', 0.85), 0.46);
    fill(pen, oval(-0.35, -7.2, 0.42, 0.6), css('#fff', 0.75));
    shifted(pen, { y: -12.3 }, () => drawMouth(pen, sitter));
    // Marks come last and lie over the eyes and the mouth, in the order of the list.
    for (const mark of face.marks ?? []) MARKS[mark](pen);
  }),
);

/** Round the middle of the eye, x outwards. */
function drawEye(pen: Pen, sitter: Sitter, side: number): void {
  const { face, woman, skin, expression } = sitter;
  const shape = EYE_SHAPES[face.eyes ?? 'plain'];
  // Half width and half height. A woman's narrow eye, for example, is 4.7 wide and 5.5 * 0.6 = 3.3
  // high.
  const w = (woman ? 4.7 : 4.5) * shape.width;
  const h = (woman ? 5.5 : 4.6) * shape.height;

  // Squeezed shut: one bent line that starts outside, comes to a point near the nose and goes back
  // out.
  if (expression === 'hurt') stroke(pen, path`M ${w} 2.2 L ${-w * 0.7} -.4 L ${w * 0.8} -2.4`, LASH, 1.15);
  else if (expression === 'closed' || expression === 'smile') {
    // The sign of the control point makes the difference: a smiling eye arches upwards, a closed
    // one sags.
    stroke(pen, path`M ${-w} -.5 Q 0 ${expression === 'smile' ? 2.6 : -2.4} ${w + 0.6} .1`, LASH, 1.15);
    if (woman) stroke(pen, path`M ${w} 0 L ${w + 1.7} .9`, LASH, 0.8);
  } else shifted(pen, { angle: shape.slant * DEGREE }, () => drawOpenEye(pen, sitter, w, h, w * shape.iris, side));

  // The brow is placed from the eye's full height `h`, even when the eye is drawn shut, so closing
  // it does not move the brow.
  const y = h + (woman ? 3.4 : 2.7);
  // An expression in the table wins over the eye's own tilt. Otherwise a keen eye, with a slant of
  // 9, gives a man 1.1 + 0.81 = 1.91.
  const tilt = BROW_TILT[expression] ?? (woman ? 0.35 : 1.1) + shape.slant * 0.09;
  const thickness = face.browWidth ?? (woman ? 0.62 : 1.05);
  // A closed shape: 1.25 times the thickness high at the inner end and running to a point at the
  // outer one, where its two curves meet.
  const brow = path`M ${-w * 0.85} ${y - tilt * 0.75 - thickness * 0.5} Q 0 ${y + 0.7 + tilt * 0.2} ${w * 1.25} ${y - 0.3 + tilt * 0.5}
    Q .2 ${y + 0.75 + thickness * 1.25 + tilt * 0.2} ${-w * 0.85} ${y - tilt * 0.75 + thickness * 0.75} Z`;
  fill(pen, brow, css(blend(face.brow, skin, 0.08)));
}

function drawOpenEye(
  pen: Pen,
  { face, woman, skin, expression }: Sitter,
  w: number,
  h: number,
  iris: number,
  side: number,
) {
  // A fierce look lowers the upper lid to 78%. The lashes and the crease are measured from `top`
  // and come down with it.
  const top = expression === 'fierce' ? h * 0.78 : h;
  const bottom = -h * 0.92;
  const opening = path`M ${-w * 0.92} -.6 C ${-w * 0.75} ${top - 0.2} ${-w * 0.1} ${top + 0.35} ${w * 0.45} ${top - 0.15}
    C ${w * 0.95} ${top - 0.9} ${w * 1.02} .6 ${w * 0.98} -.3 C ${w * 0.8} ${bottom + 0.5} ${w * 0.2} ${bottom - 0.1} ${-w * 0.15} ${bottom}
    C ${-w * 0.7} ${bottom + 0.3} ${-w * 0.9} -2.2 ${-w * 0.92} -.6 Z`;
  // The opening clips what is drawn in here, so the lids cut off an iris that is too tall. Its
  // half height follows the eye but stays between 1 and 1.55 times its half width: a man's glaring
  // eye, with an iris 1.98 wide, gets 3.07 instead of 3.91 and shows white all round.
  inside(pen, opening, () => {
    fill(pen, opening, vertical(pen, top, bottom, [0, '#c3c8de'], [0.35, '#f7f8ff'], [1, '#fff']));
    // Mirrored back, because the lights lie at the upper left in both eyes.
    shifted(pen, { x: -0.15, y: h * 0.04, scale: [side, 1] }, () =>
      drawIris(pen, face.eye, iris, Math.min(Math.max(h, iris), iris * 1.55)),
    );
    // The lid's shadow has to follow the iris, since it falls on that as well as on the white. It
    // fades out 2.4 below the lid.
    fill(pen, opening, vertical(pen, top + 0.4, top - 2.4, [0, '#281632', 0.75], [1, '#281632', 0]));
  });

  const bold = woman ? 1 : 0.82;
  // The outline runs out along the upper edge and back along the lower one. It is drawn outside
  // the clip and covers the upper rim of the opening.
  const lash = path`M ${-w * 1.02} -.9 C ${-w * 0.85} ${top + 0.3 * bold} ${-w * 0.1} ${top + 1.15 * bold} ${w * 0.5} ${top + 0.55 * bold}
    C ${w * 0.95} ${top - 0.1} ${w * 1.1} 1.8 ${w * 1.12 + 0.9 * bold} ${woman ? 2.1 : 1.2} Q ${w * 1.16} .6 ${w * 1.02} -.7
    C ${w * 0.95} .8 ${w * 0.82} ${top - 1.1} ${w * 0.4} ${top - 0.62} C ${-w * 0.1} ${top - 0.1} ${-w * 0.65} ${top - 0.7} ${-w * 0.84} -.1 Z`;
  fill(pen, lash, LASH);
  if (woman)
    fill(pen, path`M ${w * 0.98} 1.2 Q ${w * 1.3} 1.5 ${w * 1.52} 2.9 Q ${w * 1.2} 2.6 ${w * 0.86} 2.5 Z`, LASH);
  // Mixes a line's colour with the skin; a larger share gives a fainter line. The lower lid uses
  // 0.15 on the outer part and 0.55 on the inner, so it fades towards the nose.
  const faint = (colour: string, share: number) => css(blend(colour, skin, share));
  stroke(pen, path`M ${w} -.8 Q ${w * 0.9} ${bottom + 0.5} ${w * 0.35} ${bottom}`, faint(LASH, 0.15), 0.42);
  stroke(
    pen,
    path`M ${w * 0.4} ${bottom} Q ${-w * 0.1} ${bottom - 0.3} ${-w * 0.5} ${bottom + 0.2}`,
    faint(LASH, 0.55),
    0.3,
  );
  stroke(
    pen,
    path`M ${-w * 0.55} ${top + 1.1} Q ${w * 0.1} ${top + 2.3} ${w * 0.95} ${top + 0.65}`,
    faint('#a3554e', 0.25),
    0.32,
  );
  if (face.eyeShadow) {
    fill(
      pen,
      path`M ${w * 0.2} ${top + 1.2} Q ${w * 1.1} ${top + 1} ${w * 1.7} 3.2 Q ${w * 1.3} .5 ${w} -.6 Z`,
      css(face.eyeShadow, 0.5),
    );
  }
}

function drawIris(pen: Pen, colour: string, w: number, h: number): void {
  // The shades of the iris are derived from the one eye colour, so a Look has to name no more than
  // that.
  const [hue, saturation, lightness] = toHsl(colour);
  const dark = fromHsl(hue + 12, saturation * 1.05, lightness * 0.32);
  // The cap of 0.86 keeps light eyes from washing out: a lightness of 0.6 would give 1.03, while
  // 0.4 gives 0.72.
  const pale = fromHsl(hue - 14, saturation * 1.1, Math.min(0.86, lightness * 1.55 + 0.1));
  const gleam = fromHsl(hue - 18, 1, 0.85);
  // The gradient runs from top to bottom: dark down to 42%, the plain colour at 62%, pale at the
  // lower rim.
  fill(pen, oval(0, 0, w, h), vertical(pen, h, -h, [0.42, dark], [0.62, colour], [1, pale]));
  stroke(pen, oval(0, 0, w, h), css(fromHsl(hue + 14, saturation * 0.9, lightness * 0.22)), 0.42);
  fill(pen, oval(0, h * 0.05, w * 0.42, h * 0.44), css(fromHsl(hue + 14, saturation * 0.8, lightness * 0.14)));
  // The glow is painted after the pupil and overlaps its lower part. The white lights follow, so
  // nothing dims them.
  fill(
    pen,
    oval(0, -h * 0.5, w * 0.78, h * 0.42),
    radial(pen, 0, -h * 0.62, w * 0.95, [0, gleam, 0.95], [1, gleam, 0]),
  );
  shifted(pen, { x: -w * 0.36, y: h * 0.38, angle: 0.35 }, () => fill(pen, oval(0, 0, w * 0.36, h * 0.27), '#fff'));
  fill(pen, oval(w * 0.42, -h * 0.42, w * 0.17, h * 0.13), css('#fff', 0.9));
}

function drawMouth(pen: Pen, { face, woman, expression }: Sitter): void {
  const lip = face.lip ?? '#c8565a';
  // The outline is derived from the lip colour, so a different `lip` changes both.
  const line = css(blend(lip, '#5a1d22', 0.55));
  // Shouting and pain share the open mouth. The teeth and the tongue are painted over its dark
  // inside and the outline.
  if (expression === 'shout' || expression === 'hurt') {
    const open = 'M -2.3 .9 Q 0 1.7 2.3 .9 Q 2.2 -2.6 0 -2.7 Q -2.2 -2.6 -2.3 .9';
    fill(pen, open, '#7c2430');
    stroke(pen, open, line, 0.36);
    fill(pen, 'M -1.9 .75 Q 0 1.3 1.9 .75 Q 0 .2 -1.9 .75', '#fff');
    fill(pen, oval(0, -2, 1.2, 0.6), '#e5737a');
  } else if (expression === 'smile') {
    const open = 'M -2.2 .6 Q 0 .1 2.2 .6 Q 1.6 -2 0 -2.1 Q -1.6 -2 -2.2 .6';
    fill(pen, open, '#a3323c');
    stroke(pen, open, line, 0.3);
  } else {
    if (woman) fill(pen, 'M -1.7 .25 Q -.6 .95 0 .45 Q .6 .95 1.7 .25 Q 0 -1.75 -1.7 .25', css(lip, 0.8));
    else stroke(pen, 'M -.8 -1.5 Q 0 -1.8 .8 -1.5', css('#c86e5a', 0.6), 0.3);
    // The face's own mouth shape shows only here, as the open mouths and the smile bring their
    // own.
    stroke(pen, MOUTHS[face.mouth ?? 'level'], line, 0.45);
  }
  // Fangs go with any expression. They are drawn last, pointing upwards over the lips.
  if (!face.fangs) return;
  onBothSides(pen, () => {
    fill(pen, 'M 1.6 -.5 L 3.2 -.5 L 2.9 2.4 Z', '#fff');
    stroke(pen, 'M 1.6 -.5 L 3.2 -.5 L 2.9 2.4 Z', line, 0.25);
  });
}
