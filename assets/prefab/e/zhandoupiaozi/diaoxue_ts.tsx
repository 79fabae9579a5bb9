/*
 * Builds a smaller plain number, peaking at about 1.15 before settling at 0.85.
 */
import { plainNumber } from './parts';

export default plainNumber(0.85);
