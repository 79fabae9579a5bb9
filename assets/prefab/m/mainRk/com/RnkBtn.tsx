import { art, Text, tappable } from '#kit';

const face = (name: string, tone: string, color: string) => (
  <sprite name={name} src={art(`button-${tone}-m-up`)} size={[150, 62]}>
    <Text role="heading" color={color} size={[126, 40]} />
  </sprite>
);

export default tappable(
  <node name="RnkBtn" size={[150, 62]}>
    {face('off', 'paper', '#8d4a2c')}
    {face('on', 'amber', '#7c3408')}
  </node>,
);
