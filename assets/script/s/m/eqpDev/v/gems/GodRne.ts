import type { Label, Node } from '#engine';
import { AiaCfg } from '#m/cfg/AiaCfg';
import { Config } from '#m/cfg/Config';
import { EId } from '#m/net/EId';
import { MsgToast } from '#m/ui/MsgToast';
import { UIMgr } from '#m/ui/UIMgr';
import { Views } from '#m/ui/Views';
import { WinBig } from '#m/ui/WinBig';
import { String2Item } from '#m/uts/itemTexts';
import { stringOutput } from '#m/uts/texts';
import type { BgItem } from '#s/com/item/BgItem';
import type { NumSel } from '#s/com/NumSel';
import { askUnlessTicked } from '#s/com/unasked';
import type { FoldTree } from '#s/com/v/FoldTree';
import type { ItemNeed } from '#s/com/v/ItemNeed';
import { BagN } from '#s/m/bag/BagN';
import { RedDot } from '#s/m/redDot/RedDot';
import { runeBadge, runesBadge } from '../../badges';
import { GodReM } from '../../GodReM';
import { GOD_RUNES, RUNES } from '../../kinds';
import { SUCCESS_EFFECT } from '../PartPage';
import { type CombineForm, showRecipe } from './combineForm';

/** Composes god runes from lower ones. */
export class GodRne extends WinBig implements CombineForm {
  /** Begins with the rune that is asked for, else with one that can be made. */
  static Show(): void {
    UIMgr.I.showWindowFrameBig<GodRne>({ prefabName: 'p/m/eqpDev/GodRne' });
  }

  tree!: FoldTree;
  curIcn!: ItemNeed;
  nxtIcn!: BgItem;
  tName!: Label;
  tInfo!: Label;
  amount!: NumSel;
  bDo!: Node;
  animNd!: Node;

  tgtItm = 0;
  private readonly redIdMap = new Map<number, number>();

  override init(): void {
    this.changeTab(0);
    RedDot.Add(runesBadge(), this.winframe.btns[0]);
    this.tree.onChoose = (itemId) => itemId !== this.tgtItm && this.sItem(itemId);
    this.tree.prefer = () => this.tgtItm;
    this.refSet();
    this.addE(EId.On_Bag_Item_Change, () => showRecipe(this, this.tgtItm, true));
    this.addE(EId.On_StickSuccess, () => this.refSet());
    this.addE(EId.On_StickProp, this.showGProp);
  }

  combine(): void {
    const runes = GodReM.I;
    const target = this.tgtItm;
    const amount = this.amount.count;
    const recipe = runes.gItmC(target);
    if (!recipe) return;
    const { id, num } = String2Item(recipe.NeedItem);
    const name = Config.I.GetCfgItemName(id);
    const send = () => BagN.I.CItemStick(target, amount);
    const isPrecious = (runes.gItmC(id)?.Level ?? 1) >= Number(Config.I.Cfg_EquipConfig.GodRneLv);
    if (runes.gMaxN(recipe) === 0) MsgToast.Show(`${name}不足`);
    else if (!isPrecious) send();
    else {
      const spent = `${stringOutput(num * amount, this.color_g)}个${stringOutput(name, this.color_r)}`;
      askUnlessTicked({ key: 'GodRne', text: `即将消耗${spent}进行神符合成，是否确定继续?` }, send);
    }
  }

  /** Lists the runes, and selects the wanted one or one that can be made. */
  private refSet(): void {
    const children = GodReM.I.getLvC(GOD_RUNES).map(({ ItemId, Title }, at) => ({
      id: ItemId,
      text: Title,
      badge: runeBadge(at),
    }));
    for (const { id, badge } of children) this.redIdMap.set(id, badge);
    const { itemId } = GodReM.I.gBestC(RUNES, GOD_RUNES, this.tgtItm);
    this.tree.show([{ id: RUNES, text: '神符', badge: runesBadge(), children }], itemId);
    if (itemId > 0) this.sItem(itemId);
  }

  private sItem(target: number): void {
    const recipe = GodReM.I.gItmC(target);
    if (!recipe) {
      console.log('合成配置不存在', target);
      return;
    }
    this.tgtItm = target;
    showRecipe(this, target);
    this.tInfo.string = recipe.RateShow ? `成功率：${recipe.RateShow / 100}%` : '';
    RedDot.Add(this.redIdMap.get(target) ?? 0, this.bDo);
  }

  private showGProp(Itemid: number, Itemnum: number): void {
    if (Itemnum === 0) {
      MsgToast.Show('合成失败');
      return;
    }
    AiaCfg.I.showEffect(SUCCESS_EFFECT, this.animNd);
    Views.Reward1.Show([{ Itemid, Itemnum }]);
  }
}
