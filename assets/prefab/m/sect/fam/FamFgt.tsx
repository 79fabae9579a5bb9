/*
 * Shows one line of text on a solid plate, whose wording comes from the FamFgt controller through
 * the label ref.
 */
import { Plate, Text, view } from '#kit';
import { FamFgt } from '#s/m/sect/famCpt/v/FamFgt';

export default view(FamFgt, (self) => (
  <node name="FamFgt">
    <Plate solid size={[420, 48]} y={320}>
      <Text ref={self.label} role="title" fontSize={28} size={[390, 40]} />
    </Plate>
  </node>
));
