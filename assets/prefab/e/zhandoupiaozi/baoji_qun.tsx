/*
 * Builds the crowded blow, whose number settles at full scale.
 */
import { crowdedBlow } from './parts';

export default crowdedBlow(1);
