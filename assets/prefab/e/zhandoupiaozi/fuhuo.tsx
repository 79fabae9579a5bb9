import { announcing } from '#kit';

/** Over a unit that rises again. */
export default (
  <node name="lhPz" y={170} with={[announcing('word')]}>
    <sprite name="word" src="e/prefab/zhandoupiaozi/zhandouimg/fuhuo" />
  </node>
);
