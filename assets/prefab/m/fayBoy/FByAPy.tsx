import { view } from '#kit';
import { Attrs } from '#prefab/com/growth';
import { Popup } from '#prefab/com/popup';
import { Power } from '#prefab/com/widgets';
import { FByAPy } from '#s/m/fayBoy/v/com/FByAPy';

export default view(FByAPy, (self) => (
  <Popup self={self} name="FByAPy" size={[600, 340]} title="仙药属性" label={{ ref: self.title }} gap={20}>
    <Power ref={self.power} />
    <Attrs ref={self.attrs} width={530} />
  </Popup>
));
