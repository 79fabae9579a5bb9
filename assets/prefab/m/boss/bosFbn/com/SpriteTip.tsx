import { COLOR, Plate, Text } from '#kit';

/** The seconds for which a monster stays shielded. */
export default (
  <Plate name="SpriteTip" size={[168, 34]}>
    <Text role="light" text="护盾剩余" fontSize={19} align="left" x={-72} />
    <Text name="LabelTime" role="count" color={COLOR.gold} align="right" x={72} />
  </Plate>
);
