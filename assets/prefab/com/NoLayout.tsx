/*
 * A lock above a line saying that this screen is not open yet.
 */
import { art, Text } from '#kit';

export default (
  <node>
    <sprite src={art('lock')} y={56} />
    <Text role="heading" text="此界面暂未开放" />
  </node>
);
