import { COLOR, Plate, Text, view } from '#kit';
import { ZooTip } from '#s/m/sect/zoo/v/pop/ZooTip';

export default view(ZooTip, (self) => (
  <Plate name="ZooTip" solid size={[500, 116]} y={20}>
    <node name="light" node={self.light} x={-190} />
    <sprite ref={self.icon} size={[78, 78]} x={-190} />
    <Text ref={self.text} role="title" fontSize={25} size={[370, 36]} x={46} y={22} />
    <Text ref={self.subject} role="light" color={COLOR.gold} size={[370, 30]} x={46} y={-22} />
  </Plate>
));
