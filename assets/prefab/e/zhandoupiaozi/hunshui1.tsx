/*
 * Keeps the word `hunshui` pulsing, shifted 16 to the left.
 */
import { lastingWord } from './parts';

export default lastingWord('hunshui', -16);
