import { art, COLOR, pulsing } from '#kit';

/** A prize that a gift shows as a layout. */
export default (
  <node name="LuckyStar">
    <sprite src={art('rays')} color={COLOR.gold} size={[240, 240]} y={110} />
    <sprite src="i/m/newAct/gftAct/thmGft/prize-cat" y={110} with={[pulsing()]} />
  </node>
);
