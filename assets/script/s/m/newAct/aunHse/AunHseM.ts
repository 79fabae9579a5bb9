import { Config } from '#m/cfg/Config';
import { RoleM } from '#m/mgr/RoleM';
import { ModBse } from '#m/ui/ModBse';
import { MsgToast } from '#m/ui/MsgToast';
import { single } from '#m/uts/single';
import { canPay } from '#s/m/bag/costs';
import type { AucGoods, AucSimData } from '#types/proto';
import { AucState, LotState } from './ids';

/** The auctions and their goods. */
export class AunHseM extends ModBse {
  static get I(): AunHseM {
    return single(AunHseM);
  }

  /** Both by auction id. */
  readonly endTime: Partial<Record<number, number>> = {};
  readonly goodsList: Partial<Record<number, AucGoods[]>> = {};

  private list: AucSimData[] = [];
  private readonly states = new Map<number, number>();
  /** The auctions that the player has looked at since they opened. */
  private readonly visited = new Set<number>();

  /** By rising id. */
  get allAuc(): readonly AucSimData[] {
    return this.list;
  }

  set allAuc(list: readonly AucSimData[]) {
    this.list = list.toSorted((a, b) => a.AucId - b.AucId);
    for (const { AucId, State } of list) {
      this.states.set(AucId, State);
      if (!this.isOpen(AucId)) this.visited.delete(AucId);
    }
  }

  isOpen(aucId: number): boolean {
    const state = this.states.get(aucId) ?? AucState.hidden;
    return state > AucState.hidden && state < AucState.closed;
  }

  canShow(aucId: number): boolean {
    return (this.states.get(aucId) ?? AucState.hidden) > AucState.hidden;
  }

  /** The place of the first that may be shown; 0 when none may. */
  wichOpen(): number {
    return Math.max(
      0,
      this.list.findIndex(({ AucId }) => this.canShow(AucId)),
    );
  }

  visit(aucId: number): void {
    if (this.isOpen(aucId)) this.visited.add(aucId);
  }

  /** It has opened since the player last looked, or somebody has outbid them there. */
  calls(aucId: number): boolean {
    return this.isOpen(aucId) && (!this.visited.has(aucId) || this.isOutbid(aucId));
  }

  /** The attribute reads "function|auction". */
  isOutbid(aucId: number): boolean {
    return RoleM.I.d.Auction_BeOvertaken.split('|')[1] === String(aucId);
  }

  uptGoods(aucId: number, changes: readonly AucGoods[]): void {
    const changed = (goods: AucGoods) => changes.find(({ GoodsId }) => GoodsId === goods.GoodsId) ?? goods;
    this.goodsList[aucId] = (this.goodsList[aucId] ?? []).map(changed);
  }

  goods(aucId: number, goodsId: number): AucGoods | undefined {
    return this.goodsList[aucId]?.find(({ GoodsId }) => GoodsId === goodsId);
  }

  checkCost(itemId: number, need: number, show = false): { enough: boolean; tip: string } {
    const enough = canPay({ id: itemId, num: need });
    const tip = enough ? '' : `${Config.I.GetCfgItemName(itemId)}不足`;
    if (show && tip) MsgToast.Show(tip);
    return { enough, tip };
  }

  isLeading({ BidUserId, State }: AucGoods): boolean {
    return State === LotState.open && BidUserId > 0 && BidUserId === RoleM.I.d.UserId;
  }

  /** How many goods the player leads. */
  bidNum(aucId: number): number {
    return (this.goodsList[aucId] ?? []).filter((goods) => this.isLeading(goods)).length;
  }
}
