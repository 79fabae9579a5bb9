import { single } from '#m/uts/single';
import { ActM } from '#s/m/activy/ActM';
import { Area, ENTRANCE_KIND } from '#s/m/activy/kinds';
import { RDM } from '#s/m/redDot/RDM';
import { RId } from '#s/m/redDot/RId';

const NONE = -1;

function activityOf(kind: number): number {
  const store = ActM.I();
  return store.getAreaActivitys(Area.second).find((id) => store.gActTypeById(id) === kind) ?? NONE;
}

const isLit = (actId: number) => actId !== NONE && RDM.I.isRed(RId.ActBase + actId);

/** Finds the two activities of the recharge window. */
export class AllGftM {
  static get I(): AllGftM {
    return single(AllGftM);
  }

  getOneSalActId(): number {
    return activityOf(ENTRANCE_KIND.dayGift);
  }

  getSVIPGftActId(): number {
    return activityOf(ENTRANCE_KIND.svipGift);
  }

  getOneSalRed(): boolean {
    return isLit(this.getOneSalActId());
  }

  getSVIPGftRed(): boolean {
    return isLit(this.getSVIPGftActId());
  }

  getAllRed(): boolean {
    return this.getOneSalRed() || this.getSVIPGftRed();
  }
}
