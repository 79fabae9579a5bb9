import { Card, view } from '#kit';
import { Popup } from '#prefab/com/popup';
import { MoreGameTip } from '#s/m/main/v/platform/MoreGameTip';

export default view(MoreGameTip, (self) => (
  <Popup self={self} name="MoreGameTip" size={[620, 760]} title="更多游戏">
    <Card deep size={[560, 670]}>
      <sprite ref={self.Sp} size={[540, 650]} />
    </Card>
  </Popup>
));
