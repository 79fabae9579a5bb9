import { Column, Text, view } from '#kit';
import { Popup } from '#prefab/com/popup';
import { SHAddAttr } from '#s/m/shsjt/v/SHAddAttr';

export default view(SHAddAttr, (self) => (
  <Popup self={self} name="SHAddAttr" size={[560, 240]} title="属性加成">
    <Column name="attrBox" node={self.attrBox} width={480} gap={14}>
      <Text name="tplLab" width={480} />
    </Column>
  </Popup>
));
