import { SlotRing } from './ring';

/** The outer wheel. */
export default <SlotRing count={10} radius={258} side={70} />;
