import { art, Text, view } from '#kit';
import { Head } from '#prefab/com/widgets';
import { PTemInfIt } from '#s/m/player/info/v/ladder/PTemInfIt';

export default view(PTemInfIt, (self) => (
  <node name="PTemInfIt" size={[148, 122]}>
    <Head ref={self.player} side={92} y={14} />
    <sprite name="border" ref={self.border} src={art('cell-0')} size={[88, 88]} y={14} />
    <sprite name="empty" ref={self.empty} size={[64, 64]} opacity={170} y={14} />
    <sprite name="ground" ref={self.ground} size={[66, 86]} y={14} />
    <sprite name="unit" ref={self.head} size={[76, 76]} y={14} />
    <sprite name="kind" ref={self.kind} x={-40} y={44} />
    <sprite name="petType" ref={self.petType} scale={0.7} x={38} y={44} />
    <sprite name="quality" ref={self.quality} scale={0.55} x={32} y={-18} />
    <Text name="n_WCZ" node={self.n_WCZ} role="caption" fontSize={19} text="未出战" y={-46} />
    <Text name="name" ref={self.unitName} role="name" fontSize={20} y={-46} />
  </node>
));
