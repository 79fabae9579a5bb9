/** What lies and hovers on the maps of the domain's dungeons: road signs, marks of sites, a boss's rage and return. */
import { type Effect, framesOf, looping, once } from '#look/effects/Effect';
import { arc, beam, easeOut, fading, glow, motes, onGround, pulse, shockwave, sparks, star } from '#look/effects/light';
import { SHARPNESS } from '#look/figures/sheets';
import { css } from '#look/figures/solid/colour';
import { fill, oval, type Pen, polar, shifted, stroke, vertical } from '#look/figures/solid/pen';
import { fraction, TAU, times } from '#look/figures/solid/scalar';
import { maker } from '#look/make/Work';
import { sheet } from '#look/workshop/index';

const CHEVRON = 'M 0 -26 L 40 10 L 40 32 L 0 -4 L -40 32 L -40 10 Z';

/** Three chevrons that light up one after the other, upwards. */
function roadSign(pen: Pen, t: number): void {
  for (const step of times(3, (i) => i)) {
    const lit = 0.35 + 0.65 * pulse(fraction(t - step / 3));
    shifted(pen, { y: 44 - step * 44 }, () => {
      glow(pen, [0, 6], 54, '#ffb83c', 0.45 * lit);
      pen.save();
      pen.globalCompositeOperation = 'source-over';
      fill(pen, CHEVRON, vertical(pen, -26, 32, [0, '#fff2b0', lit], [1, '#ff9a2c', lit]));
      stroke(pen, CHEVRON, css('#7c3a10', lit), 3);
      pen.restore();
    });
  }
}

/** An arrow of light that dips towards the ground. */
function beacon(pen: Pen, t: number): void {
  const y = -8 * Math.sin(t * TAU);
  glow(pen, [0, -30 + y], 52, '#5fe0a0', 0.8);
  shifted(pen, { y }, () => {
    pen.save();
    pen.globalCompositeOperation = 'source-over';
    const outline = 'M -13 -74 H 13 V -38 H 30 L 0 0 L -30 -38 H -13 Z';
    fill(pen, outline, vertical(pen, -74, 0, [0, '#e8fff0', 1], [1, '#2fc07c', 1]));
    stroke(pen, outline, css('#0c5c3c', 1), 3);
    pen.restore();
  });
}

/** Where the role is held: a ring with a bar across it. */
function halt(pen: Pen, t: number): void {
  const colour = '#ff5a4c';
  onGround(pen, () => {
    glow(pen, [0, 0], 66, colour, 0.5 + 0.2 * Math.sin(t * TAU));
    beam(pen, oval(0, 0, 54), colour, 5);
    for (const side of times(4, (i) => i))
      shifted(pen, { angle: (t + side) * (TAU / 4) }, () => beam(pen, arc(68, 0, 0.7), colour, 3, 0.8));
    beam(pen, 'M -34 -34 L 34 34', colour, 5);
  });
}

/** The boss bursts out: fire in all directions, and nobody stands. */
function outburst(pen: Pen, t: number): void {
  for (const delay of [0, 0.16, 0.32]) shockwave(pen, (t - delay) * 1.4, 230, '#ff4a3c');
  for (const i of times(16, (at) => at)) {
    const [x, y] = polar((i * TAU) / 16, 190 * easeOut(t * 1.3));
    const height = 130 * pulse(t * 1.1);
    shifted(pen, { x, y: y * 0.42 }, () =>
      fill(
        pen,
        `M 0 8 Q 22 ${-height / 4} 0 ${-height} Q -22 ${-height / 4} 0 8`,
        vertical(pen, 8, -height, [0, '#ff3c2c', 0.9 * fading(t)], [1, '#ffd24c', 0.2 * fading(t)]),
      ),
    );
  }
  shifted(pen, { y: -60 }, () => sparks(pen, t, 210, '#ffb04c', 20));
}

/** A rift through which the next boss will come. */
function rift(pen: Pen, t: number): void {
  onGround(pen, () => {
    glow(pen, [0, 0], 150, '#7c4cf0', 0.8);
    for (const turn of times(5, (i) => i)) {
      const inwards = fraction(t + turn / 5);
      shifted(pen, { angle: (inwards + turn / 5) * TAU }, () =>
        beam(pen, arc(130 * (1.05 - inwards), 0, 2.4), turn % 2 ? '#5fd0ff' : '#b070ff', 4, pulse(inwards)),
      );
    }
    star(pen, [0, 0], 46, '#e8d8ff', 0.9, t * (TAU / 8));
  });
  motes(pen, t, [110, 150], '#c8a0ff', 14);
}

const EFFECTS = {
  ...{ roadSign: looping(roadSign), beacon: looping(beacon), halt: looping(halt) },
  ...{ outburst: once(10, outburst), rift: looping(rift) },
} satisfies Record<string, Effect>;

export const dungeonMark = maker((path, name: keyof typeof EFFECTS, zoom: number = 1) => {
  const frames = framesOf(EFFECTS[name], zoom).map((image, index) => ({ name: String(index), image }));
  return sheet(path, frames, { scale: SHARPNESS * zoom, dither: 0.6, quality: 80 });
});
