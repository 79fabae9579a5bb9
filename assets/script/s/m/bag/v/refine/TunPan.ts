import type { Label, Node, ProgressBar } from '#engine';
import { Config } from '#m/cfg/Config';
import type { CombBox } from '#m/cmp/CombBox';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { MsgToast } from '#m/ui/MsgToast';
import { Views } from '#m/ui/Views';
import type { PickYield } from '#s/com/v/PickYield';
import { flash } from '#s/uts/flash';
import { SayState, TunJinM } from '../../TunJinM';
import { TunJinN } from '../../TunJinN';
import { TunLSu } from './TunLSu';

const WORDS_MS = 6000;
const PLAIN = -2;

/** The refining page of the bag window. */
export class TunPan extends CmpBse {
  typeSelector!: CombBox;
  /** Takes the tap beside the open selector. */
  ndNo!: Node;
  ndSelectAll!: Node;
  ndUnselectAll!: Node;
  pick!: PickYield;
  takeButton!: Node;
  pbrCurrentExp!: ProgressBar;
  pbrAddExp!: ProgressBar;
  lblCurrentExp!: Label;
  lblMaxExp!: Label;
  lblAddExp!: Label;
  lblCurrentLv!: Label;
  ndUpLv!: Node;
  words!: Label;
  animNd!: Node;

  private wordsTimer: ReturnType<CmpBse['after']> | undefined;

  override start(): void {
    const types = Config.I.Cfg_LianHua_Type_Data;
    this.typeSelector.initList(types.map(({ Name }) => ({ Title: Name, Quity: PLAIN })));
    this.pick.takeButton = this.takeButton;
    this.pick.onChange = (picked) => {
      this.ndUnselectAll.active = picked.length > 0 && picked.length === this.pick.items.length;
      this.ndSelectAll.active = !this.ndUnselectAll.active;
      this.updateAddExpLevel(TunJinM.I.portionOf(picked).exp);
    };
    this.addE(EId.On_Bag_Item_Change, this.refill);
    this.addE(EId.On_ItemLianHua, this.onRefined);
    this.addE(EId.On_Comb_Info, this.closeSelector);
    this.addE(EId.On_Comb_Show, () => {
      this.ndNo.active = true;
    });
    this.say(SayState.IDLE);
    this.refill();
  }

  closeSelector(): void {
    this.ndNo.active = false;
    E.I.onE(EId.On_Comb_Close);
    this.refill();
  }

  selectAll(): void {
    if (this.pick.items.length === 0) MsgToast.Show('没有可炼化物品可选');
    else this.pick.pickAll();
  }

  unselectAll(): void {
    this.pick.unpickAll();
  }

  engulf(): void {
    const model = TunJinM.I;
    const { items } = model.portionOf(this.pick.picked);
    if (model.getCurrentLevel() >= model.getMaxLevel()) MsgToast.Show('炼化等级已满');
    else if (items.length === 0) MsgToast.Show('请选择要炼化的物品');
    else TunJinN.I.C2SItemLianHua(items);
  }

  showAttributes(): void {
    const level = TunJinM.I.getCurrentLevel();
    if (level > 0) Views.AttrDetail.Show([TunJinM.I.getAttrByLevel(level)], '炼化属性');
    else MsgToast.Show('炼化达到1级后获得属性');
  }

  private refill(): void {
    const type = Config.I.Cfg_LianHua_Type_Data[this.typeSelector.getIndex()]?.Type ?? 0;
    this.pick.show(TunJinM.I.filterLianHuaItems(type));
  }

  private updateAddExpLevel(added: number): void {
    const model = TunJinM.I;
    const level = model.getCurrentLevel();
    const exp = model.getCurrentExp();
    const needed = model.getNextLevelExp();
    const share = (amount: number) => (needed > 0 ? Math.min(amount / needed, 1) : 0);
    this.pbrCurrentExp.progress = share(exp);
    this.pbrAddExp.progress = share(exp + added);
    this.lblCurrentExp.string = String(exp);
    this.lblMaxExp.string = `/${needed}`;
    this.lblAddExp.string = `+${added}`;
    this.lblAddExp.node.active = added > 0;
    this.ndUpLv.active = added > 0 && exp + added >= needed;
    this.lblCurrentLv.string = `Lv.${model.getLevelByTotalExp(model.getTotalExpByLevel(level) + exp + added)}`;
  }

  private say(mood: SayState): void {
    this.words.string = TunJinM.I.getSayCfg(mood)?.Word ?? '';
    this.cancel(this.wordsTimer);
    this.wordsTimer = this.after(WORDS_MS, () => this.say(SayState.IDLE));
  }

  private onRefined(): void {
    this.pick.forget();
    this.refill();
    this.say(SayState.TUN);
    flash(this.animNd, 'e/bag/ui_6528');
    if (TunJinM.I.newLv > TunJinM.I.oldLv) TunLSu.Show();
  }
}
