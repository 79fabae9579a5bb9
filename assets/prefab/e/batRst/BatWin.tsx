/*
 * Shows the victory text on a banner that pops up on load.
 */
import { RisingBanner } from './parts';

export default <RisingBanner text="挑战成功" />;
