import qrcode from 'qrcode-generator';
import { Color, type ColorLike, Graphics } from '#engine';

const SMALLEST_THAT_FITS = 0;

/** Draws the QR code of a text into a square of its node's width, up and right from the node's origin. */
export class QRCodeCmp extends Graphics {
  /** Stands in for an empty text. */
  conStr = 'Vaelor';
  backColor: ColorLike = Color.WHITE;
  foreColor: ColorLike = Color.BLACK;
  margin = 10;

  setContent(text: string): void {
    const { margin, node } = this;
    this.clear();
    this.fillColor = this.backColor;
    this.rect(0, 0, node.width, node.width).fill();

    const code = qrcode(SMALLEST_THAT_FITS, 'H');
    // The generator takes each character for one byte.
    code.addData(String.fromCharCode(...new TextEncoder().encode(text || this.conStr)), 'Byte');
    code.make();

    const count = code.getModuleCount();
    const inner = node.width - 2 * margin;
    const cell = inner / count;
    // Whole pixels close the seams between the modules.
    const side = Math.ceil(cell);
    this.fillColor = this.foreColor;
    for (let row = 0; row < count; row++) {
      const y = inner - cell - Math.round(row * cell) + margin;
      for (let column = 0; column < count; column++) {
        if (code.isDark(row, column)) this.rect(margin + column * cell, y, side, side);
      }
    }
    this.fill();
  }
}
