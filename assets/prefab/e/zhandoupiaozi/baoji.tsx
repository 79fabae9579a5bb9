/*
 * Builds the great blow at full size with orange rays.
 */
import { greatBlow } from './parts';

export default greatBlow(1, '#ff8a2c');
