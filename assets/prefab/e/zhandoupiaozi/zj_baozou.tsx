import { pulsing } from '#kit';

/** Before a unit on the rampage. */
export default <sprite name="zj_baozou" src="i/m/player/rampage" y={-14} with={[pulsing('zj_baozou')]} />;
