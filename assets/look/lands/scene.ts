type Triple = readonly [number, number, number];
type Spot = readonly [x: number, y: number, z: number, size: number];

/** A landscape over a lake at height 0; y is up and z leads away. Every list needs at least one entry. */
export interface Scene {
  seed: number;
  eye: Triple;
  pitch: number;
  /** Height of the design screen at distance 1. */
  view: number;
  /** Where the light comes from. */
  sun: Triple;
  /** Where the sun is painted, which is somewhere else. */
  disc: Triple;
  peaks: [x: number, z: number, height: number, radius: number][];
  /** Level ground for buildings. */
  terraces: [x: number, z: number, y: number, radius: number][];
  buildings: { at: Spot; storeys: number; hall?: boolean; turn?: number }[];
  islands: Spot[];
  trees: { at: Spot; blossom?: boolean }[];
  falls: [x: number, z: number, top: number, drop: number, halfWidth: number][];
  /** From near to far. */
  clouds: [z: number, y: number, height: number, opacity: number][];
}

type Pigment =
  | `rock${'Foot' | 'Middle' | 'Crown'}`
  | `${'moss' | 'air'}${'Low' | 'High'}`
  | `sky${'Low' | 'Middle' | 'High'}`
  | `${'rim' | 'key' | 'fill'}Light`
  | `blossom${'Shade' | '' | 'Light'}`
  | `water${'Near' | 'Far'}`
  | `cloud${'Shade' | 'Light'}`
  | 'halo'
  | 'disc';

/** The colours of a time of day, as red, green and blue from 0 to 1. */
export type Mood = Record<Pigment, Triple>;
