/*
 * Reverses both rings: the first turns to -360, the copy to 360.
 */
import { formationCircle } from './parts';

export default formationCircle(-1);
