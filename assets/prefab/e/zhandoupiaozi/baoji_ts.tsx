/*
 * Builds the orange great blow, settling at 0.85 of full size.
 */
import { greatBlow } from './parts';

export default greatBlow(0.85, '#ff8a2c');
