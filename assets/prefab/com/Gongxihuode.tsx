import { art, COLOR, pulsing, turning } from '#kit';

/** The light behind something that was won. */
export default (
  <node name="Gongxihuode">
    <sprite src={art('rays')} size={[420, 420]} color={COLOR.gold} with={[turning(14)]} />
    <sprite src={art('glow')} size={[320, 320]} color="#fff6d0" with={[pulsing()]} />
  </node>
);
