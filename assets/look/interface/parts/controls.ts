/*
 * Draws the movable controls of the interface: progress bars, a slider knob, a check box with its
 * mark, and a two-state switch. Parts that are laid over each other share one box size, so they
 * line up without offsets. Bars and switch take their outline from `pill`, whose inset moves the
 * edge inwards, or outwards when negative.
 */
import { ALL, begonia, box, circle, downward, INK, move, Sprite, sideways } from '../paint';

const BAR_TONES = {
  jade: ['#c9f7dc', '#5fd0a6', '#239a84', '#167a70'],
  amber: ['#fff0b0', '#ffc84e', '#f0901f', '#cf6c12'],
  red: ['#ffc2a6', '#f46a4c', '#cd3326', '#9f1f1b'],
  blue: ['#cdeeff', '#62b8f2', '#2a7fcb', '#1b5fa6'],
};

export type BarTone = keyof typeof BAR_TONES;

/**
 * An inset of -0.9 starts 0.9 before the box and adds 1.8 to width and height, which puts the
 * track's pale line outside its ink line.
 */
const pill = (width: number, height: number, inset = 0) =>
  box(inset, inset, width - 2 * inset, height - 2 * inset, height);

export function barTrack(width = 60, height = 26): Sprite {
  return new Sprite(width, height, 3)
    .sliced(height / 2 + 1, 0)
    .fill(move(pill(width, height), { y: 2.4 }), 'rgba(255,250,230,.6)')
    .fill(pill(width, height), downward(0, height, ['#3b2012', '#6e4a2c', '#7d5836']))
    .stroke(pill(width, height), 2.2, INK)
    .stroke(pill(width, height, -0.9), 1.2, downward(0, height, ['#f9e3a0', '#b47a32']));
}

/** Has the same box as its track and keeps clear of the track's edge by itself. */
export function barFill(tone: BarTone, width = 260, height = 26): Sprite {
  const [shine, upper, lower, foot] = BAR_TONES[tone];
  // Leaves 2.6 pixels clear on every side, enough to miss the inner half of the track's 2.2
  // stroke.
  const gap = 2.6;
  const bar = new Sprite(width, height).sliced(height / 2, 0);
  return bar.within(pill(width, height, gap), () => {
    bar.fill(ALL, downward(gap, height - gap, [upper, [0.12, shine], [0.45, upper], [0.55, lower], foot]));
    // Slanted stripes, 28.6 apart at height 26. The first starts one height before the box so that
    // the slant also reaches the left end. The height must be above zero, or `x` would not
    // advance.
    for (let x = -height; x < width; x += height * 1.1) {
      bar.fill(`M${x} ${height}l${height * 0.7} ${-height}h${height * 0.45}l${-height * 0.7} ${height}Z`, '#ffffff21');
    }
    // Brightens the leading end: from 221 to 257.4 at the default size.
    bar.fill(ALL, sideways(width - gap - height * 1.4, width - gap, ['#fffff000', '#fffff0bf']));
  });
}

export function sliderKnob(): Sprite {
  // `as const` keeps 'jade' a literal type instead of widening it to string.
  const jade = { material: 'jade', bevel: 13, line: 2, ink: '#e9c06c', shadow: [4, 2] } as const;
  return new Sprite(32, 32, 7).solid(circle(16, 16, 16), jade);
}

export function checkBox(): Sprite {
  const edge = begonia(36, 36, 5, 1);
  return new Sprite(36, 36, 4)
    .fill(edge, '#fffaf0', { colour: 'rgba(110,66,26,.5)', blur: 3, drop: 1 })
    .fill(edge, downward(0, 36, ['#e2cb9b', '#f7ecd0']))
    .stroke(edge, 2, '#a9763a');
}

/**
 * Has the box of `checkBox`, so both can be placed at the same point; the tip of the tick runs one
 * pixel past it.
 */
export function checkMark(): Sprite {
  const tick = 'M6 18C9 16 12 18 15 24C20 13 27 5 37 0C29 10 22 20 17 33C14 28 10 22 6 18Z';
  return new Sprite(36, 36, 6).solid(tick, { material: 'red', bevel: 3, line: 1.2, ink: '#5a0f0c', shadow: [2, 1] });
}

/**
 * Word and knob swap sides about the middle at 40: 24 and 56, 61 and 19. With its radius of 14 the
 * knob stays 5 pixels from the end in both states.
 */
const SWITCH = {
  on: { ground: ['#1b7a6c', '#3fb39a', '#7fdcbc'], word: '开', wordX: 24, edge: '#0f4f4c', knobX: 61 },
  off: { ground: ['#8a7a62', '#b3a487', '#cbbd9f'], word: '关', wordX: 56, edge: '#6a5a42', knobX: 19 },
};

export function toggle(state: keyof typeof SWITCH): Sprite {
  const [width, height] = [80, 36];
  const { ground, word, wordX, edge, knobX } = SWITCH[state];
  const sprite = new Sprite(width, height, 4);
  const shade = { colour: 'rgba(20,10,4,.7)', blur: 6 };
  const [light, dark] = state === 'on' ? (['white', 'teal'] as const) : (['paper', 'wood'] as const);
  // Half of a yin-yang disc: the right half plus a lower lobe, less an upper one.
  const fish = 'M0 -14A14 14 0 0 1 0 14A7 7 0 0 1 0 0A7 7 0 0 0 0 -14Z';
  // The inner shadow comes from a stroke that lies wholly outside the clip, from 4 pixels out to
  // the edge, so only its blurred shade falls inside.
  return sprite
    .fill(pill(width, height), downward(0, height, ground))
    .within(pill(width, height), () => sprite.stroke(pill(width, height, -2), 4, 'rgba(30,14,6,.6)', shade))
    .stroke(pill(width, height), 2, INK)
    .stroke(pill(width, height, -1), 1.2, '#e9c06c')
    .text(word, wordX, height / 2, { face: 'serif', size: 17, colour: '#fbfff4', edge: [edge, 1.2], align: 'center' })
    .moved({ x: knobX, y: height / 2 }, () => {
      sprite.solid(circle(0, 0, 14), { material: light, bevel: 6, line: 1.4, shadow: [2, 1] });
      // One dark dot is added in the light part and one hole cut in the dark part, where the light
      // disc beneath shows through.
      sprite.solid(
        { whole: [fish, circle(0, -7, 2.2)], without: circle(0, 7, 2.2) },
        { material: dark, bevel: 3, line: 0 },
      );
    });
}
