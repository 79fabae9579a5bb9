import { Plate, Text, view } from '#kit';
import { FamFgt } from '#s/m/sect/famCpt/v/FamFgt';

export default view(FamFgt, (self) => (
  <Plate solid name="FamFgt" size={[420, 48]} y={390}>
    <Text ref={self.label} role="title" fontSize={28} size={[390, 40]} />
  </Plate>
));
