export interface Outline {
  color: string;
  /** How far the line reaches beyond the letter, in design pixels. */
  width: number;
}

/** What a tap on a stretch of rich text asks for. */
export interface TextLink {
  handler: string;
  param?: string;
}

/** How a stretch of text differs from the block around it. Colours are CSS colours. */
export interface SpanStyle {
  color?: string;
  size?: number;
  bold?: boolean;
  underline?: boolean;
  outline?: Outline;
  /** 1: the bright rainbow for dark ground, 2: the deep one for paper. */
  rainbow?: 1 | 2;
  link?: TextLink;
}

/** A stretch of text in one style, or one inline picture. */
export interface Span {
  text: string;
  image?: string;
  style: SpanStyle;
}

const TAG = /<\s*(\/?)\s*([a-z]*)([^<>]*)>/gi;
const ATTRIBUTE = /([a-z]+)\s*=\s*(?:'([^']*)'?|"([^"]*)"?|([^\s'"]+))/gi;
const HEX_COLOR = /^#*([0-9a-f]{8}|[0-9a-f]{6}|[0-9a-f]{3}(?![0-9a-f]))/i;
const ENTITIES: Record<string, string> = {
  lt: '<',
  gt: '>',
  amp: '&',
  quot: '"',
  apos: "'",
  nbsp: '\u00a0',
  vert: '|',
};
const ESCAPES = new Map(Object.entries(ENTITIES).map(([name, character]) => [character, `&${name};`]));
const ALIASES: Record<string, string> = { c: 'color', underline: 'u' };
/** Texts come from servers too: no number in them may ask for a canvas of any size. */
const MAX_SIZE = 200;
const MAX_OUTLINE = 16;

/**
 * Makes a text that a player typed safe to put inside a rich text, or inside an attribute of one of its tags: it shows
 * as typed and does nothing. Bars count, because links carry their payloads between two of them.
 */
export function escapeRichText(text: string): string {
  return text.replace(/[&<>"'|]/g, (character) => ESCAPES.get(character)!);
}

/**
 * Reads the markup of a rich text, and forgives everything: hundreds of hand-written texts leave tags open, close
 * them in the wrong order or mix their quotes. Unknown tags show nothing and keep their text.
 */
export function parseRichText(source: string): Span[] {
  const spans: Span[] = [];
  const open: { name: string; style: SpanStyle }[] = [];
  const current = (): SpanStyle => Object.assign({}, ...open.map((tag) => tag.style));
  const addText = (text: string) => {
    if (text) spans.push({ text: decodeEntities(text), style: current() });
  };

  let position = 0;
  for (const match of source.matchAll(TAG)) {
    const [whole, slash, written = '', rest = ''] = match;
    // "等级<30且>10" is prose, not a tag.
    if (!written && !(slash && !rest.trim())) continue;
    addText(source.slice(position, match.index));
    position = match.index + whole.length;

    const lower = written.toLowerCase();
    const name = Object.hasOwn(ALIASES, lower) ? ALIASES[lower]! : lower;
    if (name === 'br') {
      addText('\n');
    } else if (slash) {
      const index = name ? open.findLastIndex((tag) => tag.name === name) : open.length - 1;
      if (index >= 0) open.splice(index, 1);
    } else {
      const attributes = readAttributes(name + rest);
      const style = styleOf(name, attributes);
      const image = attributes.get('src')?.trim();
      if (name !== 'img') open.push({ name, style });
      else if (image) spans.push({ text: '', image, style: { ...current(), ...style } });
    }
  }
  addText(source.slice(position));
  return spans;
}

function decodeEntities(text: string): string {
  return text.replace(/&(lt|gt|amp|quot|apos|nbsp|vert);/g, (_, name: string) => ENTITIES[name]!);
}

function readAttributes(tag: string): Map<string, string> {
  const found = tag.replace(/\/\s*$/, '').matchAll(ATTRIBUTE);
  return new Map([...found].map((match) => [match[1]!.toLowerCase(), match[2] ?? match[3] ?? match[4] ?? '']));
}

function styleOf(name: string, attributes: Map<string, string>): SpanStyle {
  const style: SpanStyle = {};
  const color = readColor(attributes.get('color'));
  if (name === 'color' && color) style.color = color;
  if (name === 'b') style.bold = true;
  if (name === 'u') style.underline = true;
  if (name === 'multicolor') style.rainbow = attributes.get('color') === '2' ? 2 : 1;
  if (name === 'outline') {
    style.outline = { color: color ?? '#000000', width: readNumber(attributes.get('width'), MAX_OUTLINE) ?? 1 };
  }
  if (name === 'size') {
    const size = readNumber(attributes.get('size'), MAX_SIZE);
    if (size) style.size = size;
  }
  const handler = attributes.get('click');
  if (handler) style.link = { handler, param: attributes.get('param') };
  return style;
}

function readColor(value = ''): string | undefined {
  const digits = HEX_COLOR.exec(value.trim())?.[1];
  return digits && `#${digits.toLowerCase()}`;
}

function readNumber(value: string | undefined, max: number): number | undefined {
  const number = Number.parseFloat(value ?? '');
  return number >= 0 ? Math.min(number, max) : undefined;
}
