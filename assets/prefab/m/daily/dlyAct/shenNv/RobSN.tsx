import { DialogPage, view } from '#kit';
import { RobSN } from '#s/m/daily/v/escort/RobSN';
import { duel, Goddess } from './pieces';

export default view(RobSN, (self) => (
  <DialogPage name="RobSN" size={[650, 732]} gap={16}>
    <Goddess ref={self.goddess} />
    {duel({ opponent: self.opponent, loot: self.loot, verb: '拦截', onAttack: self.attack, onCancel: self.colse })}
  </DialogPage>
));
