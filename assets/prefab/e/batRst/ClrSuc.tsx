/*
 * Shows the sweep's success text on the same rising banner.
 */
import { RisingBanner } from './parts';

export default <RisingBanner text="扫荡成功" />;
