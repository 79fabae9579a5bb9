/** A beast that looms up behind its role, roars and is gone. */
import type { Figure } from '../Figure';
import { FACINGS, LOOP_FRAMES, type Moment } from '../moments';
import { render, type Shot } from '../render/render';
import { vertical } from '../solid/pen';
import { ease, times } from '../solid/scalar';

const FRAMES = 16;
/** The frame on which its attack begins. */
const ROARS_AT = 4;
/** Design pixels from the role's ground point: it lies on top of the role, so it must keep out of the way. */
const AT = { x: -84, y: -70 };

export function phantom(figure: Figure, sharpness: number): Shot[] {
  return times(FRAMES, (frame) => {
    const roars = frame >= ROARS_AT && frame < ROARS_AT + LOOP_FRAMES;
    const t = ((frame + LOOP_FRAMES - ROARS_AT) % LOOP_FRAMES) / LOOP_FRAMES;
    const moment: Moment = { act: roars ? 'attack' : 'stand', t, facing: 'dr', riding: false };
    const there = Math.min(ease(-1.5, 3, frame), ease(FRAMES + 0.5, FRAMES - 4, frame));
    const { canvas, left, top } = render(figure(moment).model, {
      ...FACINGS.dr,
      scale: sharpness * (1.05 + 0.25 * there),
      samples: 2,
    });
    const pen = canvas.getContext('2d');
    pen.globalCompositeOperation = 'destination-in';
    pen.fillStyle = vertical(
      pen,
      -top + 8 * sharpness,
      -top - 34 * sharpness,
      [0, '#000', 0],
      [1, '#000', there * 0.92],
    );
    pen.fillRect(0, 0, canvas.width, canvas.height);
    return {
      canvas,
      left: left + Math.round(AT.x * sharpness),
      top: top + Math.round((AT.y + (1 - there) * 20) * sharpness),
    };
  });
}
