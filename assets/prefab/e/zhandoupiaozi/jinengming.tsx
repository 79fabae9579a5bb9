import { Text } from '#kit';
import { picture, playing, sweep } from './parts';

/** The name of the skill that is being used, on the colour of its side. */
export default (
  <node name="skillName" with={[playing({ 'New Node': sweep(1, 0, 120) })]}>
    <node name="New Node">
      <sprite name="own" src={picture('sl_img_zbww')} size={[300, 64]} />
      <sprite name="enemy" src={picture('sl_img_lzyy')} size={[300, 64]} />
      <Text name="name" role="title" fontSize={42} letterSpacing={3} />
    </node>
  </node>
);
