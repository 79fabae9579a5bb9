import { Bar, Line, Text, view } from '#kit';
import { EvDtIt } from '#s/m/player/info/v/compare/EvDtIt';

export default view(EvDtIt, (self) => (
  <node name="EvDtIt" size={[620, 48]}>
    <Bar name="self" ref={self.selfNd} label={{ fontSize: 18 }} size={[230, 22]} x={-186} />
    <Text name="title" ref={self.title} />
    <Bar name="other" ref={self.othNd} label={{ fontSize: 18 }} size={[230, 22]} x={186} tone="red" />
    <Line node={self.line} width={600} y={-24} />
  </node>
));
