import type { Label, Node } from '#engine';
import { CmpBse } from '#m/ui/CmpBse';
import { SetGrey } from '#m/uts/sprites';
import { ShowItems } from '#s/com/item/itemLists';
import { payFor } from '#s/m/exChag/payFor';
import { GiftState } from '../../kinds';
import type { SecBuyInfo } from '../../OneSalM';
import { OneSalN } from '../../OneSalN';

/** One gift of the recharge window, with the button that its state asks for. */
export class SalItm extends CmpBse {
  title!: Label;
  awadNd: Node | null = null;
  /** The list price; its strike line is its child. */
  salLb!: Label;
  btnGo!: Node;
  price!: Label;
  btnGet!: Node;
  lingNd!: Node;
  /** Why it cannot be bought. */
  condition!: Label;

  data: SecBuyInfo | null = null;
  actId = 0;

  stData(data: SecBuyInfo | undefined, actId: number): void {
    this.data = data ?? null;
    this.actId = actId;
    this.node.active = Boolean(data?.gId);
    if (!data) return;
    const { state } = data;
    this.title.string = data.gName;
    if (this.awadNd) ShowItems(this.awadNd, data.ItemStr);
    this.salLb.string = `原价：${data.pOri}元`;
    this.price.string = `${data.pNow}元抢购`;
    this.btnGo.active = this.salLb.node.active = state <= GiftState.buyable;
    SetGrey(this.btnGo, state === GiftState.barred);
    this.btnGet.active = state === GiftState.claimable;
    this.lingNd.active = state === GiftState.claimed;
    this.condition.string = state === GiftState.barred || state === GiftState.bought ? data.limConDesc : '';
  }

  stZhe(dim: boolean): void {
    this.node.opacity = dim ? 180 : 255;
  }

  buy(): void {
    if (this.data?.state) payFor(this.data.gId);
  }

  claim(): void {
    if (this.data) OneSalN.I.CGiftRec(this.actId, this.data.gId);
  }
}
