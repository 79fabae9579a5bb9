export type ColorLike = Color | string;

const parsed = new Map<string, Color>();

/** A colour with channels from 0 to 255. It never changes, so one instance can be shared freely. */
export class Color {
  static readonly WHITE = new Color(255, 255, 255);
  static readonly BLACK = new Color(0, 0, 0);
  static readonly RED = new Color(255, 0, 0);

  constructor(
    readonly r: number,
    readonly g: number,
    readonly b: number,
    readonly a = 255,
  ) {}

  /** Reads "#rgb", "#rrggbb" or "#rrggbbaa", with or without the "#". Anything else is white. */
  static fromHEX(text: string): Color {
    let color = parsed.get(text);
    if (!color) {
      color = parseHex(text);
      parsed.set(text, color);
    }
    return color;
  }

  static from(color: ColorLike): Color {
    return typeof color === 'string' ? Color.fromHEX(color) : color;
  }

  /** The colour as the number 0xrrggbb. */
  get rgb(): number {
    return (this.r << 16) | (this.g << 8) | this.b;
  }

  /** Six hex digits, without "#". */
  toHEX(): string {
    return this.rgb.toString(16).padStart(6, '0');
  }

  toString(): string {
    return `rgba(${this.r},${this.g},${this.b},${Math.floor((this.a / 255) * 100) / 100})`;
  }

  equals(other: Color): boolean {
    return this.rgb === other.rgb && this.a === other.a;
  }

  lerp(to: Color, share: number): Color {
    const mix = (from: number, until: number) => Math.min(255, Math.max(0, Math.round(from + (until - from) * share)));
    return new Color(mix(this.r, to.r), mix(this.g, to.g), mix(this.b, to.b), mix(this.a, to.a));
  }
}

function parseHex(text: string): Color {
  const digits = /^#?([\da-f]{3}|[\da-f]{6}|[\da-f]{8})$/i.exec(text.trim())?.[1];
  if (!digits) return Color.WHITE;
  const full = digits.length === 3 ? digits.replace(/./g, '$&$&') : digits;
  const channel = (index: number) => Number.parseInt(full.slice(index * 2, index * 2 + 2) || 'ff', 16);
  return new Color(channel(0), channel(1), channel(2), channel(3));
}
