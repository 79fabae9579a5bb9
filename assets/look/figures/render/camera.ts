import { DEGREE } from '../solid/scalar';
import { compose, type Rotation, rotation, unit, type Vec } from '../solid/vector';

/** A parallel view of figure space. */
export interface Camera {
  /** Degrees by which the figure is turned to the right of the picture; 0 faces the viewer. */
  yaw: number;
  /** Degrees of looking down. */
  pitch: number;
  /** Pixels for each unit. */
  scale: number;
  /** Samples along each side of a pixel. */
  samples?: number;
}

/** Towards the light in view space: upper left, in front. */
export const LIGHT: Vec = unit([-0.52, 0.66, 0.62]);

/** From figure space to view space: x right, y up, z towards the viewer. */
export function viewOf({ yaw, pitch }: Camera): Rotation {
  return compose(rotation(pitch * DEGREE), rotation(0, yaw * DEGREE));
}

/** The directions on the ground, in figure space, that run to the right of the picture and towards the viewer. */
export function groundAxes(yaw: number): { right: Vec; near: Vec } {
  const [cos, sin] = [Math.cos(yaw * DEGREE), Math.sin(yaw * DEGREE)];
  return { right: [cos, 0, sin], near: [-sin, 0, cos] };
}
