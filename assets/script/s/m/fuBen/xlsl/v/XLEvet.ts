import type { Label, Node, Sprite } from '#engine';
import { Config } from '#m/cfg/Config';
import { EId } from '#m/net/EId';
import { UIMgr } from '#m/ui/UIMgr';
import type { WinFS1 } from '#m/ui/WinFS1';
import { WinSm } from '#m/ui/WinSm';
import { setItemIcon } from '#s/com/item/itemIcon';
import { RewardM } from '#s/com/model/RewardM';
import { PriceTag } from '#s/com/v/PriceTag';
import { ViewBlock } from '#s/uts/ViewBlock';
import { OfferState } from '../ids';
import { XLSLN } from '../XLSLN';

/** What the elf of a checkpoint sells. */
export class XLEvet extends WinSm<WinFS1> {
  static show(cpId: number, goodsId: number, state: OfferState): void {
    UIMgr.I.showWinFSmall1<XLEvet>({ prefabName: 'p/m/fuBen/xlsl/XLEvet', title: '林中精灵' }, cpId, goodsId, state);
  }

  itemBox!: Node;
  /** The usual price, and the elf's. */
  costSp: Sprite[] = [];
  costLab: Label[] = [];
  buyBtn!: Node;
  hadBuy!: Node;

  private cpId = 0;
  private goodsId = 0;

  override onShow([cpId, goodsId, state]: [number, number, OfferState]): void {
    [this.cpId, this.goodsId] = [cpId, goodsId];
    const { GroupId, CostItemId = 0, CostItemNum1 = 0, CostItemNum2 = 0 } = Config.I.Cfg_JungleElves[goodsId] ?? {};
    ViewBlock.ShowItems(this.itemBox, RewardM.I.gReward(GroupId));
    for (const [at, price] of [CostItemNum1, CostItemNum2].entries()) {
      setItemIcon(this.costSp[at], CostItemId, true);
      PriceTag.Show(this.costLab[at], CostItemId, price);
    }
    const bought = (id: number, goods: number) => id === cpId && goods === goodsId && this.showState(OfferState.had);
    this.addE(EId.On_XL_HadBuy, ({ CpId, ElvesGoodsId }) => bought(CpId, ElvesGoodsId));
    this.showState(state);
  }

  buy(): void {
    XLSLN.I.buyGoods(this.cpId, this.goodsId);
  }

  private showState(state: OfferState): void {
    this.buyBtn.active = state === OfferState.open;
    this.hadBuy.active = state === OfferState.had;
  }
}
