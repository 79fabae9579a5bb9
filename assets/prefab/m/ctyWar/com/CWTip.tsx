import { COLOR, Text, view } from '#kit';
import { Clock } from '#prefab/com/clock';
import { Popup } from '#prefab/com/popup';
import { CWTip } from '#s/m/ctyWar/v/war/CWTip';

export default view(CWTip, (self) => (
  <Popup self={self} name="CWTip" size={[600, 280]} title="战报">
    <Text ref={self.text} fontSize={25} size={[510, 100]} />
    <Clock ref={self.clock} seconds suffix="秒后自动关闭" role="caption" color={COLOR.caption} />
  </Popup>
));
