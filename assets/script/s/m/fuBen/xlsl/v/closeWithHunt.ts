import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import type { CmpBse } from '#m/ui/CmpBse';
import { XLSLM } from '../XLSLM';

/** A popup about a checkpoint goes when a new hunt begins: the box or the elf in it is gone. */
export function closeWithHunt(popup: CmpBse, cpId: number): void {
  const stateNow = () => XLSLM.I.checkpoints.find(({ CpId }) => CpId === cpId)?.CpState;
  const state = stateNow();
  E.I.addE(EId.On_XL_Data, () => stateNow() === state || popup.colse(), popup);
}
