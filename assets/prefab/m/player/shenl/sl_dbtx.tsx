import { Text } from '#kit';

/** A count of stacks beside a unit's health bar. */
export default (
  <node name="sl_dbtx">
    <sprite name="spr" src="i/m/player/might" />
    <Text name="lab" role="count" text="0" x={14} y={-12} />
  </node>
);
