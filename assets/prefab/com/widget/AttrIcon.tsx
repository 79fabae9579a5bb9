import { Text } from '#kit';

export default (
  <node name="AttrIcon" size={[200, 34]}>
    <sprite name="icon" size={[26, 26]} x={-86} />
    <Text name="txtAttr" align="left" size={[166, 32]} x={-66} />
  </node>
);
