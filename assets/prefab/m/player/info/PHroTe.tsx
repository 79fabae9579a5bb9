import { DialogPage, Heading, view } from '#kit';
import { Power } from '#prefab/com/widgets';
import { Trio } from '#prefab/m/hero/parts';
import { PHroTe } from '#s/m/player/info/v/heroes/PHroTe';

export default view(PHroTe, (self) => (
  <DialogPage name="PHroTe" size={[660, 580]}>
    <Trio role1={self.role1} role2={self.role2} role3={self.role3} title={self.jpName} />
    <Heading text="羁绊成就" line={190} />
    <Power ref={self.batNod} />
  </DialogPage>
));
