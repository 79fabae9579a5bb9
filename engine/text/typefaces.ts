import { createSurface } from '../core/surface';

/** Characters that a subset typeface lacks (players' names, chat) are taken from the first of these that has them. */
const SYSTEM_FAMILIES = '"Microsoft YaHei","PingFang SC","Noto Sans CJK SC",sans-serif';
/** Widths are measured once at this size and scaled. */
const REFERENCE_SIZE = 100;
/** Without a canvas, a character below this code counts as half a square. */
const FIRST_WIDE_CODE = 0x2010;
const MAX_DENSITY = 3;

export interface Font {
  /** Empty for the default typeface. */
  family: string;
  size: number;
  bold: boolean;
}

/** What all text shares: the typefaces, the widths of their characters, and how finely text is drawn. */
class Typefaces {
  /** Rises whenever some text that was measured or drawn earlier has become wrong; `editionOf` says which. */
  epoch = 0;
  /** Texts on screen; they are told when the epoch rises. */
  readonly watchers = new Set<{ readonly string: string; refresh(): void }>();
  /** Told of each character when it is first measured in a family. */
  onNewCharacter: ((character: string, family: string) => void) | null = null;

  private family = '';
  private pixelsPerUnit = 1;
  private ruler: CanvasRenderingContext2D | null = null;
  /** Setting a font costs more than measuring a character in it. */
  private rulerFont: string | null = null;
  private readonly widths = new Map<string, Map<string, number>>();
  private readonly measured = new Set<string>();
  private edition = 0;
  /** By character, how often it has arrived after a text had been made with its stand-in. */
  private readonly latecomers = new Map<string, number>();

  /** The typeface of texts that name none. */
  get defaultFamily(): string {
    return this.family;
  }

  set defaultFamily(family: string) {
    if (family === this.family) return;
    this.family = family;
    this.changed();
  }

  /** Screen pixels per design pixel. */
  get density(): number {
    return this.pixelsPerUnit;
  }

  set density(density: number) {
    const held = Math.min(density, MAX_DENSITY);
    if (!(held > 0) || held === this.pixelsPerUnit) return;
    this.pixelsPerUnit = held;
    this.redrawAll();
  }

  /** A typeface has arrived: everything measured with its stand-in is measured and drawn again. */
  changed(): void {
    this.widths.clear();
    this.ruler = this.rulerFont = null;
    this.redrawAll();
  }

  /** More characters of a typeface have arrived: only the texts that have one are measured and drawn again. */
  extended(characters: string): void {
    const late = [...this.measured].filter((character) => characters.includes(character));
    if (late.length === 0) return;
    for (const character of late) this.latecomers.set(character, (this.latecomers.get(character) ?? 0) + 1);
    for (const known of this.widths.values()) for (const character of late) known.delete(character);
    this.ruler = this.rulerFont = null;
    this.epoch++;
    for (const text of [...this.watchers]) if (late.some((one) => text.string.includes(one))) text.refresh();
  }

  /** Changes whenever this text has to be measured and drawn again. */
  editionOf(text: string): string {
    let arrivals = 0;
    for (const character of text) arrivals += this.latecomers.get(character) ?? 0;
    return `${this.edition}.${arrivals}`;
  }

  /** Sets up a context so that it draws characters exactly as wide as `measurer` says. */
  apply(context: CanvasRenderingContext2D, { family, size, bold }: Font): void {
    const families = [...new Set([family, this.family])].filter(Boolean).map((name) => `"${name}",`);
    context.font = `${bold ? 'bold ' : ''}${size}px ${families.join('')}${SYSTEM_FAMILIES}`;
    context.fontKerning = 'none';
    context.textRendering = 'geometricPrecision';
  }

  /** A function that gives the width of one character in the font. */
  measurer(font: Font): (character: string) => number {
    const name = `${font.bold}${font.family}`;
    const known = this.widths.get(name) ?? new Map<string, number>();
    this.widths.set(name, known);
    return (character) => {
      let width = known.get(character);
      if (width === undefined) {
        this.measured.add(character);
        this.onNewCharacter?.(character, font.family || this.family);
        width = this.measure(character, font);
        known.set(character, width);
      }
      return width * font.size;
    };
  }

  private measure(character: string, font: Font): number {
    this.ruler ??= createSurface(1, 1);
    if (!this.ruler) return character.charCodeAt(0) < FIRST_WIDE_CODE ? 0.5 : 1;
    const name = `${font.bold}${font.family}`;
    if (name !== this.rulerFont) this.apply(this.ruler, { ...font, size: REFERENCE_SIZE });
    this.rulerFont = name;
    return this.ruler.measureText(character).width / REFERENCE_SIZE;
  }

  private redrawAll(): void {
    this.edition++;
    this.epoch++;
    for (const text of [...this.watchers]) text.refresh();
  }
}

export const typefaces = new Typefaces();
