import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { standStill } from '../../roleInScene';

/** For the sample of a bar, which hides in fights: ends the one that runs, and the automatic ones. */
export function takeOver(): void {
  E.I.onE(EId.On_STOP_FIGHT);
  E.I.onE(EId.On_Click_Ground, true);
  standStill();
}

/** For the samples of a scene in which others walk and fight. */
export const AMONG_RIVALS = [
  { kind: 'leak' as const, at: 'prefabUses', because: 'strolling rivals load a sheet for each new direction' },
  { kind: 'outside' as const, at: 'nickBox', because: 'the figures of a fight run in from the edge' },
  { kind: 'overlap' as const, at: 'nickBox', because: 'figures pass each other, and their names with them' },
];
