/*
 * Holds the colours that tell item qualities apart, as rows indexed by the quality number, which
 * other drawing code reads directly. Each row is built once when the module loads, so its material
 * and ground list are shared by the sprites that use them and must not be changed in place.
 */
import { type Material, material } from '../paint/materials';

export interface Quality {
  /** Of a name on a dark plate. */
  text: string;
  metal: Material;
  /** From the middle of a cell to its edge. */
  ground: string[];
}

function quality(text: string, metal: string, ground: string): Quality {
  // Splits on single spaces, so a doubled one would add an empty colour. Callers unpack four
  // ground colours, from light to deep.
  return { text, metal: material(metal, [0.25, 0.5, 0.75], 0.6, 24, 0.25), ground: ground.split(' ') };
}

/** By quality: none, green, blue, purple, orange, red, gold, seven-coloured, pink. */
export const QUALITIES = [
  quality('#a87a4c', '#5d4326 #9b7b4c #cdb083 #efdcb4 #fffaf0', '#eadcbc #d9c498 #c0a674 #a58a5a'),
  quality('#12a710', '#0f3d14 #2c7a2a #63b845 #bdeb8c #fbffe2', '#d6f5a4 #77c455 #2f8438 #185a2a'),
  quality('#2f7fe0', '#0e2760 #2558a8 #4b96e4 #a4d8ff #f6fdff', '#c4ecff #62b1ee #2a6cbe #174684'),
  quality('#a345e0', '#2e0f5a #6630a6 #a665e0 #dcb2ff #fff6ff', '#eed0ff #b275e6 #7439b4 #481f80'),
  quality('#f0801a', '#5c2606 #b85a10 #f3932c #ffd07a #fffbe4', '#ffe7ac #f9ad4a #d96e1a #983f0c'),
  quality('#ff3e40', '#540a10 #a81e22 #ea4a40 #ffa38a #fff2ea', '#ffccb2 #f06a54 #bf2c2c #7c1218'),
  quality('#d99a00', '#5a3208 #a86c14 #ecb93c #fff0a0 #ffffee', '#fffbd0 #ffdc66 #dd9a1c #8f560a'),
  quality('#e0559a', '#4a3a5a #8a78a8 #d8cdea #ffffff #ffffff', '#ffffff #ffe3f2 #b9a5f0 #5f5fc4'),
  quality('#f25c9c', '#641040 #b83c7c #f583b4 #ffc6dc #fff8fa', '#ffe9f2 #fca6ca #dd5a94 #952c62'),
];

/**
 * An index into `QUALITIES`; it has to move along if rows are added before it or reordered.
 */
export const SEVEN_COLOURED = 7;
/**
 * Begins and ends with the same red, so that a wheel of these colours closes without a seam.
 */
export const RAINBOW = ['#ff5b5b', '#ffab3d', '#ffe95a', '#63d96a', '#45c7ee', '#7b7bf5', '#e56ae0', '#ff5b5b'];
