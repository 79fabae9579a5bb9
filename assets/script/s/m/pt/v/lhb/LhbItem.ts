import type { Label, Node } from '#engine';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { getL } from '#m/uts/packedNumbers';
import type { CpsRPRole } from '#types/proto';

/** A role in the join page's drop-down. */
export class LhbItem extends CmpBse {
  label!: Label;
  mark!: Node;
  private playerId = 0;

  setData({ PlayerId, AreaName, PlayerNick, Level }: CpsRPRole, selectedId: number): void {
    this.playerId = PlayerId;
    this.label.string = `${AreaName}  ${PlayerNick}  ${getL(Level)}级`;
    this.uptState(selectedId);
  }

  uptState(selectedId: number): void {
    this.mark.active = selectedId === this.playerId;
  }

  press(): void {
    E.I.onE(EId.On_LHB_selectedSer, this.playerId);
  }
}
