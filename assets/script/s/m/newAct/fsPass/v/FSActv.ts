import type { Label, Node } from '#engine';
import { Config } from '#m/cfg/Config';
import { EId } from '#m/net/EId';
import { UIMgr } from '#m/ui/UIMgr';
import type { WinFS1 } from '#m/ui/WinFS1';
import { WinSm } from '#m/ui/WinSm';
import { ShowItems } from '#s/com/item/itemLists';
import { BagAni } from '#s/m/bag/BagAni';
import { payFor, yuanOf } from '#s/m/exChag/payFor';
import { editionOf } from './editions';
import { FsPassM } from './FsPassM';

/** Sells the paid prizes of the pass. It closes once they are unlocked. */
export class FSActv extends WinSm<WinFS1> {
  static Show(actId: number): void {
    const title = editionOf(FsPassM.I.localType).activation;
    const size = { width: 650, height: 900 };
    UIMgr.I.showWinFSmall1<FSActv>({ prefabName: 'p/m/newAct/fsPass/FSActv', size, title }, actId);
  }

  heading!: Label;
  tName!: Label;
  nAward!: Node;
  nItemList!: Node;
  tipsLabl!: Label;
  price!: Label;

  private goodsId = 0;

  override onShow([actId]: [actId: number]): void {
    const model = FsPassM.I;
    const prize = model.gMaxPrize(actId);
    this.goodsId = Config.I.Cfg_ActPassCheck[actId]?.GoodsId ?? 0;
    this.heading.string = editionOf(model.localType).grandPrize;
    this.nAward.addChild(BagAni.GetSkinByIdWithCbPan(prize));
    this.tName.string = `${model.BuyMax}级即可领取\n${Config.I.GetCfgItemName(prize)}`;
    this.tipsLabl.string = `激活${model.localTitle}，提升到最高等级可获得以下奖励`;
    this.price.string = `${yuanOf(this.goodsId) ?? 0}元激活`;
    ShowItems(this.nItemList, model.gAward());
    this.addE(EId.On_FsPassData, () => model.isUnlocked && this.colse());
  }

  buy(): void {
    payFor(this.goodsId);
  }
}
