import { DialogPage, Text, view } from '#kit';
import { ItemRow } from '#prefab/com/bag/BgItem';
import { SWLvRwd } from '#s/m/newAct/shenYu/v/position/SWLvRwd';

export default view(SWLvRwd, (self) => (
  <DialogPage name="SWLvRwd" size={[650, 420]} gap={30}>
    <Text ref={self.words} role="heading" />
    <ItemRow node={self.prizes} side={98} gap={26} />
  </DialogPage>
));
