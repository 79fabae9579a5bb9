import { type Colour, rgb } from './colour';

/** The colour of one pixel while it is being mixed. One dab serves all pixels, so painting allocates nothing. */
export class Dab {
  red = 0;
  green = 0;
  blue = 0;
  /** How far the pixel ignores light and shade, 0..1. */
  unlit = 0;

  set(colour: Colour): void {
    this.mix(colour, 1);
  }

  mix(colour: Colour, amount: number): void {
    const value = rgb(colour);
    this.mixValues(value[0], value[1], value[2], amount);
  }

  mixValues(red: number, green: number, blue: number, amount: number): void {
    this.red += (red - this.red) * amount;
    this.green += (green - this.green) * amount;
    this.blue += (blue - this.blue) * amount;
  }

  multiply(red: number, green = red, blue = red): void {
    this.red *= red;
    this.green *= green;
    this.blue *= blue;
  }

  lighten(red: number, green = red, blue = red): void {
    this.red += red;
    this.green += green;
    this.blue += blue;
  }
}
