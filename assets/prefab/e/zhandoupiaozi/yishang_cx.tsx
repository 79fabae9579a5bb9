import { pulsing } from '#kit';

/** Beside a unit that takes more damage. */
export default <sprite name="yishang_cx" src="i/m/player/injured" with={[pulsing()]} />;
