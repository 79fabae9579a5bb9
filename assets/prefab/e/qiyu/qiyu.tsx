/*
 * Lays a word picture over still, half-clear gold rays.
 */
import { art, COLOR } from '#kit';

export default (
  <node name="qiyu">
    <sprite src={art('rays')} color={COLOR.gold} size={[460, 460]} opacity={170} />
    <sprite src="i/m/daily/xldx/word_qiyu" />
  </node>
);
