import { pulsing } from '#kit';

/** Over a unit that rests. */
export default <sprite name="tp_xiuxi" src="i/m/player/rest" with={[pulsing()]} />;
