import { Color, type ColorLike } from '../core/Color';
import { TextDecoration } from './TextDecoration';

/** Draws a line around the letters of the label or rich text on its node. */
export class LabelOutline extends TextDecoration {
  static override readonly settings: readonly string[] = ['color', 'width'];

  private lineColor = Color.BLACK;
  private lineWidth = 1;

  get color(): Color {
    return this.lineColor;
  }

  set color(value: ColorLike) {
    this.lineColor = Color.from(value);
    this.refreshText();
  }

  /** How far the line reaches beyond the letters. */
  get width(): number {
    return this.lineWidth;
  }

  set width(value: number) {
    this.lineWidth = value;
    this.refreshText();
  }
}
