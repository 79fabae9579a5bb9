import { GmMgr } from '#m/mgr/GmMgr';
import { RoleM } from '#m/mgr/RoleM';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { Floor, Turn } from '#m/ui/Floor';
import { Heralds } from '#m/ui/Heralds';
import { Views } from '#m/ui/Views';
import { lasting } from '#m/uts/single';
import { BagM } from '#s/m/bag/BagM';
import { CURRENCY_ATTRS } from '#s/m/bag/rules';

const PANEL_SECONDS = 6;

/**
 * What a fight, a draw or a purchase has brought while the line was cut comes with the next login, which tells of no gain.
 * So what the role held at the cut is compared with what it holds when it is back.
 */
export class MissedGains {
  static get I(): MissedGains {
    return lasting(MissedGains);
  }

  private atCut: { userId: number; held: Map<number, number> } | undefined;

  init(): void {
    E.I.addE(EId.On_Game_Stop, this.remember, this);
    E.I.addE(EId.On_ReLogin_Success, this.tell, this);
  }

  private remember(): void {
    // A server that is long gone stops the game again before anything has come.
    if (GmMgr.current?.loginUI === null) this.atCut = { userId: RoleM.I.d.UserId, held: heldNow() };
  }

  private tell(): void {
    const { atCut } = this;
    this.atCut = undefined;
    if (atCut?.userId !== RoleM.I.d.UserId) return;
    const gains = [...heldNow()].flatMap(([Itemid, count]) => {
      const Itemnum = count - (atCut.held.get(Itemid) ?? 0);
      return Itemnum > 0 ? [{ Itemid, Itemnum }] : [];
    });
    if (gains.length === 0) return;
    Floor.I.speak(Turn.gains, () =>
      Views.Reward1.Show(gains, true, (popup) => {
        popup.setSubtitle('断线期间获得');
        popup.countDownT = PANEL_SECONDS;
        // What runs by itself may begin its next fight now.
        Heralds.I.lineUp(popup.node);
      }),
    );
  }
}

function heldNow(): Map<number, number> {
  const ids = [...Object.keys(CURRENCY_ATTRS), ...Object.keys(BagM.I.itemNum)].map(Number);
  return new Map(ids.map((id) => [id, BagM.I.getNumByIId(id)]));
}
