import { Card, VirtualList, view } from '#kit';
import { Popup } from '#prefab/com/popup';
import row from '#prefab/m/skill/buff/com/BufLIt';
import { BufLst } from '#s/m/skill/v/buff/BufLst';

export default view(BufLst, (self) => (
  <Popup self={self} name="BufLst" size={[530, 460]} title="战斗增益">
    <VirtualList
      ref={self.list}
      render={self.onRenderList}
      item={row}
      size={[464, 370]}
      inset={8}
      ground={<Card deep />}
    />
  </Popup>
));
