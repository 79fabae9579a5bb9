import { Plate, Text, view } from '#kit';
import { PasRnk } from '#s/m/stage/v/PasRnk';

export default view(PasRnk, (self) => (
  <Plate name="PasRnk" solid size={[212, 76]}>
    <sprite name="rank" ref={self.rankSp} size={[48, 48]} x={-74} />
    <Text name="name" ref={self.nameLb} role="light" fontSize={20} size={[144, 26]} x={24} y={14} />
    <Text name="stage" ref={self.lvLb} role="count" fontSize={19} x={24} y={-15} />
  </Plate>
));
