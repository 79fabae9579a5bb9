import { Skeleton } from '#engine';
import { skeleton } from '#engine/markup';
import { Btn, Card, Text, use, view } from '#kit';
import { ItemRow } from '#prefab/com/bag/BgItem';
import { Popup } from '#prefab/com/popup';
import { ZSAward } from '#s/m/newAct/zszz/v/ZSAward';

export default view(ZSAward, (self) => (
  <Popup self={self} name="ZSAward" size={[620, 640]} title="赛季奖励">
    <node
      name="NodeAni"
      size={[560, 300]}
      with={[use(Skeleton, { ref: self.chest, skeletonData: skeleton('i/m/newAct/zszz/saijidali/saijidali') })]}
    />
    <Text text="感谢上仙参与本赛季的诸神之战" />
    <Card deep size={[560, 116]}>
      <ItemRow node={self.NodeItem} side={84} />
    </Card>
    <Btn name="BtnGet" form="l" text="领取" onTap={self.claim} />
  </Popup>
));
