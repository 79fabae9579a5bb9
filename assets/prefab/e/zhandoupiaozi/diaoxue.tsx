/*
 * Builds the plain number, which peaks at 1.35 and settles at 1.
 */
import { plainNumber } from './parts';

export default plainNumber(1);
