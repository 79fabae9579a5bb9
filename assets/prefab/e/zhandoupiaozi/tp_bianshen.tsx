import { announcing } from '#kit';

/** Over a unit that changes its shape. */
export default (
  <node name="tp_bianshen" with={[announcing('word')]}>
    <sprite name="word" src="i/m/player/transformed" />
  </node>
);
