import type { Stops } from './colour';

export interface Material {
  /** From deep shade over the flat face (0.5) to full light. */
  stops: Stops;
  /** Strength of the white point where the surface faces the light. */
  glint: number;
  /** The higher, the smaller that point. */
  polish: number;
  /** How much light comes back from below. */
  bounce: number;
}

/** `between` places the colours that are neither first nor last. */
export function material(colours: string, between: number[], glint: number, polish: number, bounce: number): Material {
  const places = [0, ...between, 1];
  return { stops: colours.split(' ').map((colour, index) => [places[index], colour]), glint, polish, bounce };
}

export const MATERIALS = {
  gold: material(
    '#4a240c #8a4f1a #c98d36 #e3b252 #f7d784 #fff0bd #fffdf0',
    [0.18, 0.38, 0.5, 0.66, 0.84],
    0.55,
    26,
    0.25,
  ),
  darkgold: material('#2e160a #6b3d16 #a97430 #dcae5c #ffeebc', [0.25, 0.5, 0.75], 0.4, 22, 0.2),
  jade: material('#0b3a40 #1f7470 #54b79d #a6e3c4 #f4fff2', [0.25, 0.5, 0.72], 0.5, 34, 0.35),
  teal: material('#061f29 #123f4b #1f606a #4b9da0 #c3efe6', [0.3, 0.5, 0.75], 0.35, 26, 0.2),
  amber: material('#8a3a0c #d4741c #f5ae3c #ffd877 #fffbe0', [0.25, 0.5, 0.72], 0.4, 30, 0.3),
  red: material('#4c0a0c #9c1e1a #d9432f #ff8a62 #fff0e0', [0.25, 0.5, 0.74], 0.45, 30, 0.25),
  silver: material('#27333f #5f7482 #a9bcc2 #dfeaea #ffffff', [0.25, 0.5, 0.72], 0.6, 30, 0.25),
  wood: material('#26120a #54301c #84532f #bd8a55 #f3d7a2', [0.25, 0.5, 0.75], 0.15, 16, 0.15),
  blue: material('#0c2058 #2150a6 #3f8ee0 #8fd0ff #f4fdff', [0.25, 0.5, 0.74], 0.5, 34, 0.3),
  purple: material('#2a0d54 #5c2a9e #9a56d8 #d3a2ff #fff4ff', [0.25, 0.5, 0.74], 0.5, 34, 0.3),
  pink: material('#5c1038 #b33a74 #f07aa8 #ffb9cf #fff6f6', [0.25, 0.5, 0.74], 0.45, 32, 0.3),
  green: material('#0d3314 #23702e #56b04a #a9e27c #fbffe0', [0.25, 0.5, 0.74], 0.45, 30, 0.3),
  paper: material('#8a6540 #cfae7a #f2e2bd #fdf5de #ffffff', [0.25, 0.5, 0.75], 0.1, 16, 0.1),
  white: material('#6d8796 #b4cbd2 #e8f2f0 #fbffff #ffffff', [0.25, 0.5, 0.75], 0.3, 24, 0.2),
  ink: material('#0a0d12 #1d2730 #33424c #6c828c #d5e6ea', [0.3, 0.5, 0.75], 0.4, 26, 0.2),
  skin: material('#8a4630 #d9946e #f7cda8 #ffe9d2 #fffaf2', [0.3, 0.5, 0.75], 0.1, 16, 0.1),
};

export type MaterialName = keyof typeof MATERIALS;
