import type { Label } from '#engine';
import { EId } from '#m/net/EId';
import { UIMgr } from '#m/ui/UIMgr';
import type { WinFS1 } from '#m/ui/WinFS1';
import { WinSm } from '#m/ui/WinSm';
import type { CostRow } from '#s/com/v/CostRow';
import type { Pet2 } from '#types/proto';
import { DevourKind } from '../../kinds';
import { PetM } from '../../PetM';
import { PetN } from '../../PetN';
import { itemsOfCost } from '../../petReturns';
import { pillCostOf } from '../../raisingBadges';
import type { PetChange } from '../com/PetChange';
import { taxOf } from './devourRules';

type Opening = [kind: DevourKind, main: Pet2, secondaries: readonly Pet2[]];

/** Shows what a higher quality brings and costs, and sends the devour or the pill. */
export class TunDtl extends WinSm<WinFS1> {
  static Show(kind: DevourKind, main: Pet2, secondaries: readonly Pet2[] = []): void {
    const title = kind === DevourKind.pill ? '神丹提品' : '吞噬详情';
    UIMgr.I.showWinFSmall1<TunDtl>({ prefabName: 'p/m/pet/TunDtl', title }, kind, main, secondaries);
  }

  change!: PetChange;
  note!: Label;
  cost!: CostRow;
  action!: Label;

  private send = () => {};

  override onShow([kind, main, secondaries]: Opening): void {
    const isPill = kind === DevourKind.pill;
    const price = isPill ? itemsOfCost(pillCostOf(main)).at(0) : taxOf(main.Q);
    const [from, to] = [main.Q, main.Q + 1].map(PetM.I.QuByName);
    const ids = secondaries.map(({ Id }) => Id);
    this.change.show(main, { ...main, Q: main.Q + 1 });
    this.note.string = `${isPill ? '无需副宠' : `消耗${ids.length}只副宠`}，由${from}品提升为${to}品`;
    this.action.string = isPill ? '提品' : '吞噬';
    this.cost.node.active = Boolean(price);
    if (price) this.cost.setData(price.ItemId, price.ItemNum);
    this.send = () => (!price || this.cost.ensure()) && PetN.I.C2SPet2Devour(main.Id, ids, kind);
    this.addE(EId.On_Pet2Devour, () => this.colse());
  }

  confirm(): void {
    this.send();
  }
}
