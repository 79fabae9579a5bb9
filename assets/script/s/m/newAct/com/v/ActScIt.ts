import { ActGfIt } from './ActGfIt';

/** The goods of an exchange shop, as a tile. */
export class ActScIt extends ActGfIt {}
