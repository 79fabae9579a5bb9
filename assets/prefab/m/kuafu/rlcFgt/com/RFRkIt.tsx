import { Text } from '#kit';

export default (
  <node name="RFRkIt" size={[586, 96]}>
    <sprite name="ground" opacity={90} size={[586, 96]} />
    <sprite name="medal" size={[66, 66]} x={-226} />
    <Text name="place" role="number" fontSize={28} x={-226} />
    <Text name="name" role="name" fontSize={26} x={-20} />
    <Text name="score" role="number" fontSize={26} x={200} />
  </node>
);
