import { art, COLOR, pulsing } from '#kit';

/** A lucky fox before its halo. */
export default (
  <node name="fox">
    <sprite src={art('glow')} color={COLOR.gold} size={[240, 240]} y={90} />
    <sprite src="i/m/pHdIcn/7002" size={[150, 150]} y={90} with={[pulsing()]} />
  </node>
);
