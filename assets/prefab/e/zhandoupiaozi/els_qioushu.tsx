import { pulsing } from '#kit';

/** The eye that calls a round odd or even. The figure fills in the pictures. */
export default (
  <node name="els_qioushu" with={[pulsing()]}>
    <sprite name="els_oushu1_1" x={-34} opacity={90} />
    <sprite name="els_oushu1" x={-34} scale={0.8} />
    <sprite name="els_oushu2" x={26} />
  </node>
);
