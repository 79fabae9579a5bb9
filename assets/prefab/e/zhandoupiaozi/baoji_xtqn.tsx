/*
 * Same size as the 0.85 orange blow, but with violet rays.
 */
import { greatBlow } from './parts';

export default greatBlow(0.85, '#c070ff');
