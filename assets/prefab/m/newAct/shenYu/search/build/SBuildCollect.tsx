import { view } from '#kit';
import { SBuildCollect } from '#s/m/newAct/shenYu/search/v/build/SBuildCollect';
import { markerParts } from './marker';

export default view(SBuildCollect, (self) => (
  <node name="SBuildCollect">
    <node name="anim" node={self.anim} />
    {markerParts(self, '采集', 64)}
  </node>
));
