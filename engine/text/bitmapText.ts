import type { BitmapFont } from '../assets/BitmapFont';
import type { GlyphData } from '../assets/formats';
import { MeshPatch } from '../graphics/patches';
import { ALIGN_SHARE, type HorizontalAlign } from './layoutText';

export interface BitmapStyle {
  size: number;
  /** 0 for the font's own. */
  lineHeight: number;
  letterSpacing: number;
  align: HorizontalAlign;
}

/** A text set in picture letters. Characters that the font lacks are left out. */
export class BitmapText {
  readonly width: number;
  readonly height: number;
  private readonly scale: number;
  private readonly lineHeight: number;
  private readonly lines: { glyphs: GlyphData[]; width: number }[];

  constructor(
    text: string,
    private readonly font: BitmapFont,
    private readonly style: BitmapStyle,
  ) {
    const { fontDefDictionary, fontSize, commonHeight } = font.config;
    this.scale = style.size / fontSize;
    this.lineHeight = style.lineHeight || commonHeight * this.scale;
    this.lines = text.split('\n').map((line) => {
      const glyphs = [...line].flatMap((character) => fontDefDictionary[character.codePointAt(0)!] ?? []);
      const advance = glyphs.reduce((sum, glyph) => sum + glyph.xAdvance, 0);
      return { glyphs, width: advance * this.scale + Math.max(0, glyphs.length - 1) * style.letterSpacing };
    });
    this.width = Math.max(...this.lines.map((line) => line.width));
    this.height = this.lines.length * this.lineHeight;
  }

  /** With the text's top-left corner at (left, top), y up. */
  patch(left: number, top: number, zoom: number): MeshPatch {
    const { texture, rect: sheet } = this.font.spriteFrame;
    const mesh = new MeshPatch(texture, sheet);
    const scale = this.scale * zoom;
    const lead = (this.lineHeight - this.font.config.commonHeight * this.scale) / 2;
    this.lines.forEach((line, index) => {
      let x = left + (this.width - line.width) * ALIGN_SHARE[this.style.align] * zoom;
      const lineTop = top - (index * this.lineHeight + lead) * zoom;
      for (const { rect, xOffset, yOffset, xAdvance } of line.glyphs) {
        const [width, height] = [rect.width * scale, rect.height * scale];
        mesh.quad(
          { ...rect, x: sheet.x + rect.x, y: sheet.y + rect.y },
          { x: x + xOffset * scale, y: lineTop - yOffset * scale - height, width, height },
        );
        x += xAdvance * scale + this.style.letterSpacing * zoom;
      }
    });
    return mesh;
  }
}
