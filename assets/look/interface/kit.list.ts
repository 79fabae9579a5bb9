/*
 * Lists the shared interface parts as a record from name to design, which kit.recipe.ts hands to
 * sprites under one prefix. An entry joins a drawing function with its arguments, and stored adds
 * encoding options where a picture needs its own. Families that differ by tone, kind or quality
 * are generated with each, so a new variant takes one more word in its list, provided the drawing
 * function accepts it. Names are built from those same words, so changing a word changes the
 * picture's name as well. Everything lands in one object, where a spread silently replaces an
 * earlier entry of the same name.
 */
import { type Design, design, each, stored } from './paint';
import { arrow, button, buttonGlow, roundButton, stepButton, trendArrow } from './parts/buttons';
import { cell } from './parts/cells';
import { barFill, barTrack, checkBox, checkMark, sliderKnob, toggle } from './parts/controls';
import { card, darkPlate, field, panel, pictureFrame, strip, tag, windowFrame } from './parts/frames';
import { fade, glow, lacquerBar, lacquerField, paper, sunburst, waves, white } from './parts/grounds';
import { badge, chosenMark, lock, seal, starMark } from './parts/marks';
import { headRing, medallion } from './parts/medallions';
import { crest, divider, headingLine, nameBoard, rail, ribbon, tab, titlePlate } from './parts/plates';
import { crane, dais, pedestal, petal, standIn } from './parts/scenery';

/** Soft light shows steps in a palette, and needs few pixels. */
const SOFT = { format: 'full', scale: 1 } as const;
/**
 * JPEG holds no transparency, so this suits only pictures that fill their whole box. The lacquer
 * bar spreads it first and then overrides scale and quality, keeping the format.
 */
const LARGE = { format: 'jpeg', scale: 1.25, quality: 78 } as const;

/**
 * Each size yields nine entries, one for the off state and an up and a down for each of four
 * tones, 27 in all, with names such as button-amber-l-down. The off state has no pressed picture.
 * The return types keep each pair a tuple; without them the pairs would widen to mixed arrays and
 * Object.fromEntries would lose the type of its values.
 */
const buttons = (['l', 'm', 's'] as const).flatMap((size): [string, Design][] => [
  [`button-off-${size}`, design(button, 'off', size)],
  ...(['amber', 'jade', 'red', 'paper'] as const).flatMap((tone): [string, Design][] => [
    [`button-${tone}-${size}-up`, design(button, tone, size)],
    [`button-${tone}-${size}-down`, design(button, tone, size, true)],
  ]),
]);

/** The parts that every window is made of, under "i/com/kit/". */
export const KIT: Record<string, Design> = {
  paper: stored({ colours: 16 }, design(paper)),
  waves: design(waves, 22),
  'lacquer-field': stored(LARGE, design(lacquerField, 960, 1600)),
  'lacquer-bar': stored({ ...LARGE, scale: 1.5, quality: 62 }, design(lacquerBar, 960, 160)),
  white: stored(SOFT, design(white)),
  glow: stored({ scale: 1 }, design(glow, 256)),
  rays: stored({ scale: 1, dither: 0 }, design(sunburst, 512)),
  fade: stored(SOFT, design(fade)),

  'frame-window': design(windowFrame),
  'frame-window-paper': stored({ scale: 1.5, dither: 0, quality: 60 }, design(panel, 480, 600)),
  'frame-card': design(card, 'light'),
  'frame-card-deep': design(card, 'deep'),
  'frame-dark': design(darkPlate),
  'frame-art': design(pictureFrame),
  field: design(field),
  strip: design(strip),
  tag: design(tag),

  rail: design(rail),
  crest: design(crest),
  'heading-line': design(headingLine),
  line: design(divider, 'across'),
  'line-upright': design(divider, 'upright'),
  'tab-on': design(tab, true),
  'tab-off': design(tab, false),
  ...each(['teal', 'red'] as const, (tone) => [`title-${tone}`, design(titlePlate, tone)]),
  ...each(['teal', 'red'] as const, (tone) => [`ribbon-${tone}`, design(ribbon, tone)]),
  ...each(['teal', 'red'] as const, (tone) => [`board-${tone}`, design(nameBoard, tone)]),

  ...Object.fromEntries(buttons),
  'button-glow': stored(SOFT, design(buttonGlow)),
  ...each(['close', 'back', 'plus', 'minus'] as const, (kind) => [`round-${kind}`, design(roundButton, kind)]),
  'round-help': design(roundButton, 'help', 20),
  'step-minus': design(stepButton, 'minus'),
  'step-plus': design(stepButton, 'plus'),
  arrow: design(arrow),
  'arrow-up': design(trendArrow, 'up'),
  'arrow-down': design(trendArrow, 'down'),

  'bar-track': design(barTrack),
  ...each(['jade', 'amber', 'red', 'blue'] as const, (tone) => [`bar-${tone}`, design(barFill, tone)]),
  'slider-knob': design(sliderKnob),
  'check-box': design(checkBox),
  'check-mark': design(checkMark),
  'switch-on': design(toggle, 'on'),
  'switch-off': design(toggle, 'off'),

  ...each([0, 1, 2, 3, 4, 5, 6, 7, 8], (quality) => [`cell-${quality}`, design(cell, quality)]),
  'cell-chosen': design(chosenMark),
  badge: design(badge),
  'badge-dot': design(badge, '', 8),
  'badge-alert': design(badge, '!'),
  'star-on': design(starMark, 'amber'),
  'star-off': design(starMark, 'silver'),
  lock: design(lock),
  'seal-claimed': design(seal, '已领取'),
  'seal-passed': design(seal, '已通关', '#1f8a4c'),

  ...each(['teal', 'red', 'purple', 'blue', 'amber', 'green', 'pink'] as const, (tone) => [
    `medal-${tone}`,
    design(medallion, tone),
  ]),
  'head-ring': design(headRing, 'gold'),
  pedestal: design(pedestal),
  dais: stored({ scale: 1.5 }, design(dais)),
  'crane-up': design(crane, 'up'),
  'crane-down': design(crane, 'down'),
  petal: design(petal),
  missing: design(standIn),
};
