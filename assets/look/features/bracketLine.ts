import { ALL, Sprite } from '#look/interface/paint/index';

/** A line of a bracket, to be stretched. */
export function bracketLine(colour: string): Sprite {
  return new Sprite(4, 4).fill(ALL, colour);
}
