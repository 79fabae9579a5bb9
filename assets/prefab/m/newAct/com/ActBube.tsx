import { COLOR, Plate, Text, view } from '#kit';
import { ActBube } from '#s/m/activy/v/ActBube';

export default view(ActBube, (self) => (
  <node name="ActBube">
    <Plate solid name="bg" node={self.bg} size={[230, 44]} x={100} y={-14}>
      <Text name="lab" ref={self.lab} role="light" fontSize={19} size={[206, 34]} />
    </Plate>
    <Plate solid name="drgwsh" node={self.drgwsh} size={[230, 44]} x={100} y={-14} active={false}>
      <Text role="light" fontSize={19} color={COLOR.gold} text="神龙许愿火热进行中" />
    </Plate>
  </node>
));
