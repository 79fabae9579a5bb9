import { Plate, Text } from '#kit';

/** What a unit says, over its head. */
export default (
  <Plate name="speech" size={[300, 48]} anchor={[0.5, 0]}>
    <Text name="Label" role="light" fontSize={20} size={[276, 40]} y={24} />
  </Plate>
);
