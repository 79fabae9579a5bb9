import type { Span, SpanStyle } from './spans';
import { type Font, typefaces } from './typefaces';

export type HorizontalAlign = 'left' | 'center' | 'right';

/** How much of the spare room lies before an aligned text. */
export const ALIGN_SHARE = { left: 0, top: 0, center: 0.5, right: 1, bottom: 1 } as const;

/** What holds for a whole text. */
export interface BlockStyle extends Font {
  lineHeight: number;
  letterSpacing: number;
  align: HorizontalAlign;
  /** Lines break at this width and are aligned within it; 0 for none. */
  maxWidth: number;
  /** The size of an inline picture; one that is unknown takes no room. */
  imageSize?(name: string): { width: number; height: number } | undefined;
}

/** A stretch of one span on one line. Measures are design pixels from the top-left corner of the text. */
export interface Run {
  text: string;
  image?: string;
  style: SpanStyle;
  font: Font;
  x: number;
  width: number;
  /** Of the picture, or the font size. */
  height: number;
  line: Line;
}

export interface Line {
  top: number;
  height: number;
  width: number;
}

export interface TextLayout {
  width: number;
  height: number;
  lines: Line[];
  runs: Run[];
  letterSpacing: number;
}

interface Cell {
  character: string;
  span: Span;
  font: Font;
  width: number;
  height: number;
}

/** A character with its accents, skin tones and joined parts, so that no emoji is cut in two. */
const CHARACTER = /\p{RI}\p{RI}|.(?:\p{M}|\p{Emoji_Modifier}|\u200d.)*/gsu;
const NEVER_FIRST = new Set('，。、；：？！…—～·）】》」』〉〕”’％,.;:?!)]}%');
const NEVER_LAST = new Set('（【《「『〈〔“‘￥([{');
const WORD = /^[\w+\-#@'.:/]$/;
const PICTURE = '\ufffc';
/** Sums of scaled widths are a hair off; a text that fits exactly must not wrap. */
const TOLERANCE = 0.01;

export function charactersOf(text: string): string[] {
  return text.match(CHARACTER) ?? [];
}

/** Breaks styled text into lines and places it. Needs no screen, so sizes are known the moment a text is set. */
export function layoutText(spans: readonly Span[], block: BlockStyle): TextLayout {
  const rows = paragraphsOf(spans, block).flatMap((cells) => breakLines(cells, block));
  const widths = rows.map((cells) => widthOf(cells, block.letterSpacing));
  const width = block.maxWidth > 0 ? block.maxWidth : Math.max(0, ...widths);
  const share = ALIGN_SHARE[block.align];
  const layout: TextLayout = { width, height: 0, lines: [], runs: [], letterSpacing: block.letterSpacing };

  rows.forEach((cells, index) => {
    const line: Line = { top: layout.height, height: block.lineHeight, width: widths[index]! };
    let x = (width - line.width) * share;
    let run: Run | undefined;
    let previous: Span | undefined;
    for (const { span, font, character, width, height } of cells) {
      if (!run || span !== previous) {
        run = { text: '', image: span.image, style: span.style, font, x, width: 0, height, line };
        layout.runs.push(run);
        if (font.size > block.size) line.height = Math.max(line.height, font.size);
      }
      if (!span.image) run.text += character;
      run.width = x + width - run.x;
      x += width + block.letterSpacing;
      previous = span;
    }
    layout.lines.push(line);
    layout.height += line.height;
  });
  return layout;
}

function paragraphsOf(spans: readonly Span[], block: BlockStyle): Cell[][] {
  const paragraphs: Cell[][] = [[]];
  for (const span of spans) {
    const font = { family: block.family, size: span.style.size ?? block.size, bold: span.style.bold ?? block.bold };
    if (span.image) {
      const size = block.imageSize?.(span.image);
      if (!size) continue;
      const fit = Math.min(1, block.lineHeight / size.height);
      paragraphs.at(-1)!.push({ character: PICTURE, span, font, width: size.width * fit, height: size.height * fit });
      continue;
    }
    const measure = typefaces.measurer(font);
    for (const character of charactersOf(span.text.replaceAll('\r', ''))) {
      if (character === '\n') paragraphs.push([]);
      else paragraphs.at(-1)!.push({ character, span, font, width: measure(character), height: font.size });
    }
  }
  return paragraphs;
}

function widthOf(cells: readonly Cell[], spacing: number): number {
  return cells.reduce((sum, cell) => sum + cell.width, Math.max(0, cells.length - 1) * spacing);
}

function breakLines(cells: Cell[], { maxWidth, letterSpacing }: BlockStyle): Cell[][] {
  if (!(maxWidth > 0) || cells.length === 0) return [cells];
  const lines: Cell[][] = [];
  let start = 0;
  while (start < cells.length) {
    let end = start + 1;
    let width = cells[start]!.width;
    for (; end < cells.length; end++) {
      width += letterSpacing + cells[end]!.width;
      if (width > maxWidth + TOLERANCE) break;
    }
    if (end < cells.length) end = bestBreak(cells, start, end);
    lines.push(cells.slice(start, end));
    start = end;
    while (cells[start]?.character === ' ') start++;
  }
  return lines;
}

/** The last good place up to `limit`; where there is none (one endless word), the line is simply full. */
function bestBreak(cells: readonly Cell[], start: number, limit: number): number {
  for (let at = limit; at > start; at--) {
    const before = cells[at - 1]!.character;
    const after = cells[at]!.character;
    if (!NEVER_FIRST.has(after) && !NEVER_LAST.has(before) && !(WORD.test(before) && WORD.test(after))) return at;
  }
  return limit;
}
