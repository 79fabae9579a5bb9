/*
 * A prize wheel with no face, hub or slots set beforehand.
 */
import { PrizeWheel } from './wheel';

export default <PrizeWheel />;
