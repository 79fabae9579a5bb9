import { art, COLOR, Text } from '#kit';

/** The ring that runs out while a figure collects or catches something. */
export default (
  <node name="CthTim">
    <node name="SpriteState" />
    <sprite name="SpriteTimeBg" src={art('medal-teal')} size={[52, 52]} y={44} />
    <sprite
      name="SpriteTime"
      src={art('head-ring')}
      size={[60, 60]}
      y={44}
      type="filled"
      fillType="radial"
      fillStart={0.25}
    />
    <Text name="LabelTime" role="count" y={44} />
    <Text name="LabelDesc" role="light" text="进行中" fontSize={17} color={COLOR.gold} y={88} />
  </node>
);
