import { Text, VirtualList, view } from '#kit';
import { Popup } from '#prefab/com/popup';
import { SYPdDt } from '#s/m/newAct/shenYu/v/altar/SYPdDt';
import item from '../com/SYPDIt';

export default view(SYPdDt, (self) => (
  <Popup self={self} name="SYPdDt" size={[650, 400]} title="圣物精华">
    <Text ref={self.tipLab} role="heading" />
    <VirtualList ref={self.Scr_list} render={self.onRenderList} item={item} size={[592, 236]} />
  </Popup>
));
