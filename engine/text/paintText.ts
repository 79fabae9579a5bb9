import { charactersOf, type Run, type TextLayout } from './layoutText';
import type { Outline } from './spans';
import { typefaces } from './typefaces';

/** The look of whatever a span does not set itself. Colours are CSS colours. */
export interface Ink {
  color: string;
  /** Colours from the top of the letters to their foot, in place of `color`. */
  gradient?: readonly string[];
  outline?: Outline;
  underline?: boolean;
  /** Draws an inline picture into the given box. */
  drawImage?(context: CanvasRenderingContext2D, name: string, x: number, y: number, w: number, h: number): void;
}

export interface Bounds {
  left: number;
  top: number;
  right: number;
  bottom: number;
}

const RAINBOWS = {
  1: ['#ff6a6a', '#ffb347', '#fff35c', '#6bff8e', '#5cd6ff', '#e08bff'],
  2: ['#bf1d17', '#b04f00', '#7d6600', '#0a780e', '#0a5cab', '#8426b6'],
} as const;
/** Shares of the font size. Chinese letters fill a square that reaches from 0.86 above the baseline to 0.12 below. */
const BASELINE_BELOW_MIDDLE = 0.36;
const ASCENT = 0.86;
const DESCENT = 0.12;
/** Brush strokes, accents and descenders leave that square by up to this share. */
const OVERSHOOT = 0.16;
/** Thin strokes fade on paper: letters without an outline get a hair line in their own colour. */
const HAIR_LINE = 0.026;
const UNDERLINE_WIDTH = 2;

/** The part of the plane that `paintText` touches; empty text touches nothing. */
export function inkBounds(layout: TextLayout, ink: Ink): Bounds {
  if (layout.runs.length === 0) return { left: 0, top: 0, right: 0, bottom: 0 };
  const bounds = { left: Infinity, top: Infinity, right: -Infinity, bottom: -Infinity };
  for (const run of layout.runs) {
    const reach = run.font.size * OVERSHOOT + ((run.style.outline ?? ink.outline)?.width ?? 0);
    const underlined = run.style.underline ?? ink.underline;
    bounds.left = Math.min(bounds.left, run.x - reach);
    bounds.right = Math.max(bounds.right, run.x + run.width + reach);
    bounds.top = Math.min(bounds.top, middleOf(run) - run.height / 2 - reach);
    bounds.bottom = Math.max(
      bounds.bottom,
      middleOf(run) + run.height / 2 + reach,
      underlined ? underlineY(run) + UNDERLINE_WIDTH : -Infinity,
    );
  }
  return bounds;
}

/** The one routine that puts text on a canvas. The context is scaled to design pixels by the caller. */
export function paintText(context: CanvasRenderingContext2D, layout: TextLayout, ink: Ink): void {
  context.textAlign = 'left';
  context.textBaseline = 'alphabetic';
  context.lineJoin = 'round';

  // All outlines come first, or one run's outline would bite into its neighbour's letters.
  for (const run of layout.runs) {
    const outline = run.style.outline ?? ink.outline;
    if (!outline?.width || run.image) continue;
    typefaces.apply(context, run.font);
    context.strokeStyle = outline.color;
    context.lineWidth = outline.width * 2;
    for (const [text, x] of piecesOf(run, layout.letterSpacing)) context.strokeText(text, x, baselineOf(run));
  }

  for (const run of layout.runs) {
    if (run.image) {
      ink.drawImage?.(context, run.image, run.x, middleOf(run) - run.height / 2, run.width, run.height);
      continue;
    }
    typefaces.apply(context, run.font);
    context.fillStyle = context.strokeStyle = fillOf(context, run, ink);
    context.lineWidth = run.font.size * HAIR_LINE;
    const outlined = (run.style.outline ?? ink.outline)?.width;
    for (const [text, x] of piecesOf(run, layout.letterSpacing)) {
      if (!outlined) context.strokeText(text, x, baselineOf(run));
      context.fillText(text, x, baselineOf(run));
    }
    if (run.style.underline ?? ink.underline) {
      context.fillRect(run.x, underlineY(run) - UNDERLINE_WIDTH / 2, run.width, UNDERLINE_WIDTH);
    }
  }
}

function middleOf({ line }: Run): number {
  return line.top + line.height / 2;
}

function baselineOf(run: Run): number {
  return middleOf(run) + run.font.size * BASELINE_BELOW_MIDDLE;
}

/** At the foot of the line, but close under the letters where lines are far apart. */
function underlineY(run: Run): number {
  return middleOf(run) + Math.min(run.line.height / 2, run.font.size / 2 + UNDERLINE_WIDTH);
}

/** Spaced letters are placed one by one: older Safari knows no letter spacing on a canvas. */
function piecesOf(run: Run, spacing: number): [text: string, x: number][] {
  if (spacing === 0) return [[run.text, run.x]];
  const measure = typefaces.measurer(run.font);
  let next = run.x;
  return charactersOf(run.text).map((character) => {
    const x = next;
    next += measure(character) + spacing;
    return [character, x];
  });
}

function fillOf(context: CanvasRenderingContext2D, run: Run, ink: Ink): string | CanvasGradient {
  const { rainbow, color } = run.style;
  if (rainbow) return withStops(context.createLinearGradient(run.x, 0, run.x + run.width, 0), RAINBOWS[rainbow]);
  if (color || !ink.gradient?.length) return color ?? ink.color;
  const baseline = baselineOf(run);
  const size = run.font.size;
  const gradient = context.createLinearGradient(0, baseline - size * ASCENT, 0, baseline + size * DESCENT);
  return withStops(gradient, ink.gradient);
}

function withStops(gradient: CanvasGradient, colors: readonly string[]): CanvasGradient {
  for (const [index, color] of colors.entries()) gradient.addColorStop(index / Math.max(1, colors.length - 1), color);
  return gradient;
}
