import { Btn, Card, Picture, view } from '#kit';
import { ItemRow } from '#prefab/com/bag/BgItem';
import { Popup } from '#prefab/com/popup';
import { ZSFL } from '#s/m/newAct/zsfl/v/ZSFL';

export default view(ZSFL, (self) => (
  <Popup self={self} name="ZSFL" size={[650, 610]} title="专属福利">
    <Picture src="i/m/newAct/zsfl/banner" size={[590, 260]} />
    <Card deep size={[590, 132]}>
      <ItemRow node={self.rewards} side={98} gap={18} />
    </Card>
    <Btn name="claim" form="l" text="领取" onTap={self.claim} />
  </Popup>
));
