import { view } from '#kit';
import { TTBgItem } from '#s/m/newAct/crosTTi/v/result/TTBgItem';

export default view(TTBgItem, (self) => (
  <node name="TTBgItem">
    <sprite name="sp_flag" node={self.sp_flag} src="i/m/newAct/crosTTi/token" x={-22} y={34} />
  </node>
));
