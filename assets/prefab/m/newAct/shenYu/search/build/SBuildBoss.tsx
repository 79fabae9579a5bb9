import { Text, view } from '#kit';
import { SBuildBoss } from '#s/m/newAct/shenYu/search/v/build/SBuildBoss';
import { markerParts } from './marker';

export default view(SBuildBoss, (self) => (
  <node name="SBuildBoss">
    <node y={-40}>
      <node name="anim" node={self.anim} />
      <node name="fighters" node={self.fighters} />
    </node>
    {markerParts(self, '布阵', 70)}
    <Text ref={self.label_progress} role="count" fontSize={16} outline={['#2b1408', 3]} y={70 - 18} />
  </node>
));
