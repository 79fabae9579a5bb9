/** Effects with words, which the interface's letterer writes. */
import { type Pen, shifted } from '#look/figures/solid/pen';
import { ease, lerp } from '#look/figures/solid/scalar';
import { SCALE, type Sprite } from '#look/interface/paint/Sprite';
import { swash, word, wornTitle } from '#look/interface/parts/words';
import { pillar } from './elements';
import { easeOut, fading, solidly } from './light';
import { glint } from './shimmers';

/**
 * Draws the sprite with its middle on the origin. Its canvas holds SCALE pixels per design pixel,
 * hence the inverse scale.
 */
function put(pen: Pen, sprite: Sprite, alpha = 1): void {
  const image = sprite.canvas;
  solidly(pen, alpha, () =>
    shifted(pen, { scale: 1 / SCALE }, () => pen.drawImage(image, -image.width / 2, -image.height / 2)),
  );
}

/** The words slam onto a red band. */
export function alarm(pen: Pen, t: number, text: string): void {
  const alpha = fading(t, 0.86);
  shifted(pen, { scale: [easeOut(t * 5), 1] }, () => put(pen, swash('red', 640, 120), alpha));
  // The words shrink from 1.7 to their own size while they appear. The smaller of the two alphas
  // lets them come in later than the band and leave together with it.
  shifted(pen, { scale: lerp(1.7, 1, ease(0.05, 0.24, t)) }, () =>
    put(pen, word(text, 'fire', 92), Math.min(alpha, ease(0.02, 0.2, t))),
  );
  // The glint gets a time of its own from 0 to 1, which is 0.5 at `t` 0.425.
  if (t > 0.25 && t < 0.6) glint(pen, (t - 0.25) / 0.35, [420, 110], '#ffb03c');
}

export function levelUp(pen: Pen, t: number, text: string): void {
  pillar(pen, t, '#ffc84c');
  shifted(pen, { y: -120 - 60 * easeOut(t), scale: easeOut(t * 4) }, () =>
    put(pen, word(text, 'gold', 54), fading(t, 0.75)),
  );
}

export function shiningTitle(pen: Pen, t: number, ...title: Parameters<typeof wornTitle>): void {
  const sprite = wornTitle(...title);
  put(pen, sprite);
  // The glint's width follows the sprite's, so a longer title gets a longer sweep.
  glint(pen, t, [sprite.width - 56, 36], '#ffd98a');
}
