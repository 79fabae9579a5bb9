import type { Species } from '../beast/beast';
import type { Look } from '../person/Look';

/** Whatever fights without being a role: an animal or a person. */
export type Creature = Species | Look;
