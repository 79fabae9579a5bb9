import { SlotRing } from './ring';

/** The inner wheel. */
export default <SlotRing count={9} radius={156} side={62} />;
