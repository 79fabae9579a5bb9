import { Text, view } from '#kit';
import { TreIcn } from '#s/m/mulTre/v/TreIcn';

export default view(TreIcn, (self) => (
  <node name="TreIcn" size={[200, 264]}>
    <sprite name="bg" ref={self.bg} size={[200, 264]} />
    <sprite name="icn" ref={self.icn} size={[186, 250]} />
    <sprite name="typSp" ref={self.typSp} size={[40, 140]} x={-70} y={52} />
    <Text name="namLbl" ref={self.namLbl} role="title" fontSize={27} lineHeight={29} size={[36, 124]} x={-70} y={52} />
  </node>
));
