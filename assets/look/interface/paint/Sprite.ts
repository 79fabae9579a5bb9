import { type Canvas, createCanvas, type Image, Path2D } from '@napi-rs/canvas';
import type { Edges } from '#engine/assets/formats';
import { INK, rgb } from './colour';
import { coverOf, type Field, grow, paintField } from './field';
import { fontOf, type Lettering } from './lettering';
import { applyMove, downward, type Paint, type Pen, type Shadow, trace } from './pen';
import { lightUp, type Relief } from './relief';
import { box, type Move, type Path, type Shape } from './shapes';

/** Pixels per design pixel. */
export const SCALE = 2;

/** A relief with the ink line round it and the shadow under it. */
export interface Finish extends Relief {
  line?: number;
  ink?: string;
  shadow?: readonly [blur: number, drop: number];
}

/** Reaches beyond any sprite: filling it fills whatever is clipped to. */
export const ALL = box(-2000, -2000, 6000, 6000);

/**
 * A picture being drawn, in design pixels from the top-left corner of its box. Shadow and ornament may reach out of
 * the box as far as the overhang.
 */
export class Sprite {
  readonly canvas: Canvas;
  readonly overhang: Edges;
  /** Nine-slice borders, from the edge of the canvas. */
  inset: Edges = [0, 0, 0, 0];
  private readonly pen: Pen;

  constructor(
    readonly width: number,
    readonly height: number,
    overhang: number | Edges = 0,
  ) {
    this.overhang = typeof overhang === 'number' ? [overhang, overhang, overhang, overhang] : overhang;
    const [left, top, right, bottom] = this.overhang;
    this.canvas = createCanvas(Math.round((left + width + right) * SCALE), Math.round((top + height + bottom) * SCALE));
    this.pen = this.canvas.getContext('2d');
    this.pen.setTransform(SCALE, 0, 0, SCALE, left * SCALE, top * SCALE);
    this.pen.imageSmoothingQuality = 'high';
  }

  /** Makes it a nine-slice whose borders reach so far into the box; 0 leaves that direction unsliced. */
  sliced(sides: number, ends = sides): this {
    const [left, top, right, bottom] = this.overhang;
    this.inset = [sides && sides + left, ends && ends + top, sides && sides + right, ends && ends + bottom];
    return this;
  }

  fill(shape: Shape, paint: Paint, shadow?: Shadow): this {
    return this.keeping((pen) => {
      this.dip(paint, shadow);
      trace(pen, shape);
    });
  }

  stroke(line: Path, width: number, paint: Paint, shadow?: Shadow): this {
    return this.fill({ line, width }, paint, shadow);
  }

  /** Shadow, ink line, lit body: how every made thing is drawn. */
  solid(shape: Shape | Field, finish: Finish): this {
    const { line = 1.5, ink = INK, shadow } = finish;
    const cover = typeof shape === 'object' && 'height' in shape ? shape : this.cover(shape);
    const inkColour = rgb(ink);
    if (line > 0) {
      const outline = paintField(grow(cover, line * SCALE), () => inkColour);
      this.layer(outline, shadow && { colour: 'rgba(30,14,6,.55)', blur: shadow[0], drop: shadow[1] });
    }
    return this.layer(lightUp(cover, finish, SCALE));
  }

  /** Which pixels a shape would cover here. */
  cover(shape: Shape): Field {
    const canvas = createCanvas(this.canvas.width, this.canvas.height);
    const pen = canvas.getContext('2d');
    pen.setTransform(this.pen.getTransform());
    trace(pen, shape);
    return coverOf(canvas);
  }

  /** Lays a canvas of the same size on this one, pixel for pixel. */
  layer(canvas: Canvas, shadow?: Shadow): this {
    return this.keeping((pen) => {
      pen.resetTransform();
      this.dip('#000', shadow);
      pen.drawImage(canvas, 0, 0);
    });
  }

  /** Draws another sprite with its box at the given place, stretched by its slices if it has any. */
  put(sprite: Sprite, x: number, y: number, width = sprite.width, height = sprite.height): this {
    const { canvas, inset, overhang } = sprite;
    const sliced = inset.some(Boolean);
    const cuts = (axis: 0 | 1, start: number, length: number, own: number, pixels: number) => {
      const zoom = sliced ? 1 : length / own;
      const [from, to] = [start - overhang[axis] * zoom, start + length + overhang[axis + 2] * zoom];
      const [near, far] = [inset[axis], inset[axis + 2]];
      const source = [0, near * SCALE, pixels - far * SCALE, pixels];
      const target = [from, from + near, to - far, to];
      return [0, 1, 2]
        .map((at) => [source[at], source[at + 1] - source[at], target[at], target[at + 1] - target[at]])
        .filter(([, taken, , given]) => taken > 0 && given > 0);
    };
    for (const [sx, sw, dx, dw] of cuts(0, x, width, sprite.width, canvas.width)) {
      for (const [sy, sh, dy, dh] of cuts(1, y, height, sprite.height, canvas.height)) {
        this.pen.drawImage(canvas, sx, sy, sw, sh, dx, dy, dw, dh);
      }
    }
    return this;
  }

  /** Draws another sprite with the middle of its box at the given place. */
  centre(sprite: Sprite, x = this.width / 2, y = this.height / 2): this {
    return this.put(sprite, x - sprite.width / 2, y - sprite.height / 2);
  }

  image(image: Image, x: number, y: number, width: number, height: number): this {
    this.pen.drawImage(image, x, y, width, height);
    return this;
  }

  /** `y` is the middle of the letters. */
  text(text: string, x: number, y: number, style: Lettering, shadow?: Shadow): this {
    const { size, colour, edge, align = 'left', spacing = 0 } = style;
    const baseline = y + size * 0.36;
    const paint =
      typeof colour === 'string' ? colour : downward(baseline - size * 0.86, baseline + size * 0.12, colour);
    const left = x - this.measure(text, style) * { left: 0, center: 0.5, right: 1 }[align];
    return this.keeping((pen) => {
      pen.font = fontOf(style);
      pen.letterSpacing = `${spacing}px`;
      pen.lineJoin = 'round';
      // Without an edge, reading text is thickened a little in its own colour.
      pen.lineWidth = edge ? edge[1] * 2 : size * 0.026;
      this.dip(edge?.[0] ?? paint, shadow);
      if (edge || style.face === 'text') pen.strokeText(text, left, baseline);
      this.dip(paint);
      pen.fillText(text, left, baseline);
    });
  }

  measure(text: string, style: Lettering): number {
    this.pen.font = fontOf(style);
    return this.pen.measureText(text).width + (style.spacing ?? 0) * ([...text].length - 1);
  }

  within(path: Path, draw: () => void): this {
    return this.keeping((pen) => {
      pen.clip(new Path2D(path));
      draw();
    });
  }

  moved(by: Move, draw: () => void): this {
    return this.keeping((pen) => {
      applyMove(pen, by);
      draw();
    });
  }

  blended(how: { opacity?: number; mode?: Pen['globalCompositeOperation']; filter?: string }, draw: () => void): this {
    return this.keeping((pen) => {
      pen.globalAlpha *= how.opacity ?? 1;
      if (how.mode) pen.globalCompositeOperation = how.mode;
      if (how.filter) pen.filter = how.filter;
      draw();
    });
  }

  /** This sprite as a paint that repeats. */
  get tiled(): Paint {
    return (pen) => {
      const pattern = pen.createPattern(this.canvas, 'repeat')!;
      pattern.setTransform({ a: 1 / SCALE, b: 0, c: 0, d: 1 / SCALE, e: 0, f: 0 });
      return pattern;
    };
  }

  private dip(paint: Paint, shadow?: Shadow): void {
    const { pen } = this;
    const style = typeof paint === 'string' ? paint : paint(pen);
    pen.fillStyle = style;
    pen.strokeStyle = style;
    pen.shadowColor = shadow?.colour ?? 'transparent';
    pen.shadowBlur = (shadow?.blur ?? 0) * SCALE;
    pen.shadowOffsetY = (shadow?.drop ?? 0) * SCALE;
  }

  private keeping(draw: (pen: Pen) => void): this {
    this.pen.save();
    draw(this.pen);
    this.pen.restore();
    return this;
  }
}
