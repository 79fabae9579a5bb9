import { Text, view } from '#kit';
import { SBuildSoulWell } from '#s/m/newAct/shenYu/search/v/build/SBuildSoulWell';
import { markerParts } from './marker';

export default view(SBuildSoulWell, (self) => (
  <node name="SBuildSoulWell">
    <node name="anim" node={self.anim} y={-40} />
    {markerParts(self, '封印', 84)}
    <Text ref={self.label_progress} role="count" fontSize={16} outline={['#2b1408', 3]} y={84 - 18} />
  </node>
));
