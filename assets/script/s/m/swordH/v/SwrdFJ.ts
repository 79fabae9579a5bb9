import type { Toggle } from '#engine';
import { Config } from '#m/cfg/Config';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { MsgToast } from '#m/ui/MsgToast';
import { UIMgr } from '#m/ui/UIMgr';
import { Views } from '#m/ui/Views';
import type { WinFS1 } from '#m/ui/WinFS1';
import { WinSm } from '#m/ui/WinSm';
import type { PickYield } from '#s/com/v/PickYield';
import type { HeldItem } from '#s/m/bag/BagM';
import { RARE_QUESTION } from '../ids';
import { soulOrder } from '../rows';
import { SwordM } from '../SwordM';
import { SwordN } from '../SwordN';
import { levelOf, resolveYield } from '../soulCosts';

const QUESTION = '<color=#8d4a2c>勾选的剑魂品质比较稀有，是否确认勾选？</color>';
export const QUALITIES = [3, 4, 5];

/** Resolving spare souls and crystals. The ticked qualities are saved when it closes. */
export class SwrdFJ extends WinSm<WinFS1> {
  static Show(): void {
    UIMgr.I.showWinFSmall1({ prefabName: 'p/m/sword/SwrdFJ' });
  }

  pick!: PickYield;
  togs: Toggle[] = [];
  auto_check!: Toggle;

  private ticked = new Set<number>();

  override onShow(): void {
    const model = SwordM.I;
    const isRare = ({ cfg_Item }: HeldItem) => !model.isJingShi(cfg_Item.Id) && model.isRedQuality(cfg_Item.Quality);
    this.ticked = new Set(model.getResolveQuality());
    for (const [at, toggle] of this.togs.entries()) toggle.isChecked = this.ticked.has(QUALITIES[at]);
    this.auto_check.isChecked = model.getAutoResolve();
    this.pick.beforePick = (items, pick) =>
      items.some(isRare) ? Views.RcdTip.Ask(RARE_QUESTION, QUESTION, pick) : pick();
    this.pick.onDraw = (cell, { itemData }) => {
      if (!model.isJingShi(itemData.IId)) cell.num.string = `Lv.${levelOf(itemData)}`;
    };
    this.pick.yieldOf = (picked) => this.updateSplitItems(picked);
    E.I.addE(EId.On_Bag_Item_Change, this.list, this);
    E.I.addE(EId.On_S2CSwordSoulResolve, ({ Tag }) => Tag === 0 && MsgToast.Show('分解成功'), this);
    this.list();
  }

  override onDisable(): void {
    const [saved, auto] = [SwordM.I.getResolveQuality(), this.auto_check.isChecked];
    const isSame = saved.length === this.ticked.size && saved.every((quality) => this.ticked.has(quality));
    if (!isSame || auto !== SwordM.I.getAutoResolve())
      SwordN.I.c_C2SSwordSoulResolveQuality([...this.ticked].sort(), auto);
  }

  /** A rare quality is ticked only with the player's confirmation, as it may then be resolved unseen. */
  onQuality(toggle: Toggle): void {
    const quality = QUALITIES[this.togs.indexOf(toggle)];
    const { isChecked } = toggle;
    if (isChecked === this.ticked.has(quality)) return;
    const apply = () => {
      if (!this.isValid) return;
      if (isChecked) this.ticked.add(quality);
      else this.ticked.delete(quality);
      toggle.isChecked = isChecked;
      this.pick.change(
        this.pick.items.filter(({ cfg_Item }) => cfg_Item.Quality === quality),
        isChecked,
      );
    };
    if (!isChecked || !SwordM.I.isRedQuality(quality)) apply();
    else {
      toggle.isChecked = false;
      Views.RcdTip.Ask(RARE_QUESTION, QUESTION, apply);
    }
  }

  onResolve(): void {
    if (this.pick.pickedIds.length) SwordN.I.c_C2SSwordSoulResolve(this.pick.pickedIds);
    else MsgToast.Show('请选择要分解的剑魂');
  }

  private list(): void {
    const model = SwordM.I;
    const items = [...model.getBagJingShi(), ...model.getUnEquipSouls().sort(soulOrder).reverse()];
    this.pick.show(items, ({ cfg_Item }) => model.isJingShi(cfg_Item.Id) || this.ticked.has(cfg_Item.Quality));
  }

  private updateSplitItems(picked: HeldItem[]) {
    const sums = new Map<number, number>();
    for (const { id, count } of picked.flatMap(({ itemData }) => resolveYield(Config.I, itemData)))
      sums.set(id, (sums.get(id) ?? 0) + count);
    return [...sums].map(([IId, N]) => ({ IId, N }));
  }
}
