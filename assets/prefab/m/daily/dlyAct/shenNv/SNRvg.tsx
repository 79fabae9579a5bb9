/*
 * Binds a 650 by 594 dialog to SNRvg and fills it with the shared duel pieces, worded for 复仇.
 */
import { DialogPage, view } from '#kit';
import { SNRvg } from '#s/m/daily/v/escort/SNRvg';
import { duel } from './pieces';

export default view(SNRvg, (self) => (
  <DialogPage name="SNRvg" size={[650, 594]} gap={30}>
    {duel({ opponent: self.opponent, loot: self.loot, verb: '复仇', onAttack: self.attack, onCancel: self.colse })}
  </DialogPage>
));
