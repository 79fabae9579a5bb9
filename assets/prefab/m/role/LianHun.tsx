/*
 * Lays out a small popup for SteelTips: the tier image is fixed here, while power, attributes and
 * description reach the class through refs.
 */
import { Text, view } from '#kit';
import { Attrs } from '#prefab/com/growth';
import { Popup } from '#prefab/com/popup';
import { Power } from '#prefab/com/widgets';
import { SteelTips } from '#s/m/role/v/card/SteelTips';

export default view(SteelTips, (self) => (
  <Popup self={self} name="SteelTips" size={[560, 440]} title="炼器套装">
    <sprite src="i/com/tier/6" />
    <Power ref={self.tFV} />
    <Attrs ref={self.tAttr} width={480} />
    <Text name="need" ref={self.tDesc} />
  </Popup>
));
