import type { Node, Toggle } from '#engine';
import { Config } from '#m/cfg/Config';
import type { List } from '#m/cmp/List';
import { EId } from '#m/net/EId';
import { MsgToast } from '#m/ui/MsgToast';
import { UIMgr } from '#m/ui/UIMgr';
import { Views } from '#m/ui/Views';
import type { WinFS1 } from '#m/ui/WinFS1';
import { WinSm } from '#m/ui/WinSm';
import { UtilsCC } from '#m/uts/UtilsCC';
import { BgItem } from '#s/com/item/BgItem';
import type { HeldItem } from '#s/m/bag/BagM';
import { RARE_QUESTION } from '../ids';
import { soulOrder } from '../rows';
import { SwordM } from '../SwordM';
import { SwordN } from '../SwordN';
import { resolveYield } from '../soulCosts';
import { SwdFJi } from './SwdFJi';

const QUESTION = '<color=#8d4a2c>勾选的剑魂品质比较稀有，是否确认勾选？</color>';
export const QUALITIES = [3, 4, 5];
const LEAST_GAIN_CELLS = 3;

/** Resolving spare souls and crystals. The ticked qualities are saved when it closes. */
export class SwrdFJ extends WinSm<WinFS1> {
  static Show(): void {
    UIMgr.I.showWinFSmall1<SwrdFJ>({ prefabName: 'p/m/sword/SwrdFJ' });
  }

  m_scroll!: List;
  nothing!: Node;
  getitems_content!: Node;
  togs: Toggle[] = [];
  auto_check!: Toggle;

  private ListData: HeldItem[] = [];
  /** By instance id. What was unselected stays in it, so that a change of the bag does not select it again. */
  private readonly decided = new Map<string, boolean>();
  private ticked = new Set<number>();

  private get selected(): HeldItem[] {
    return this.ListData.filter(({ itemData }) => this.decided.get(itemData.Id));
  }

  override onShow(): void {
    this.initCheck();
    this.addE(EId.On_Bag_Item_Change, this.list);
    this.addE(EId.On_S2CSwordSoulResolve, this.onSoulResolve);
    this.list();
  }

  override onDisable(): void {
    this.sendSaveQuality();
  }

  renderRow(row: Node, index: number): void {
    const item = this.ListData[index];
    const comp = row.need('', SwdFJi);
    row.name = `item${index}`;
    comp.updateShow(item, () => this.selectId(item));
    comp.setSelectActive(Boolean(this.decided.get(item.itemData.Id)));
  }

  /** A rare quality is ticked only with the player's confirmation, as it may then be resolved unseen. */
  onQuality(toggle: Toggle): void {
    const quality = QUALITIES[this.togs.indexOf(toggle)];
    const { isChecked } = toggle;
    if (isChecked === this.ticked.has(quality)) return;
    toggle.isChecked = !isChecked;
    this.askIf(isChecked && SwordM.I.isRedQuality(quality), () => {
      if (isChecked) this.ticked.add(quality);
      else this.ticked.delete(quality);
      toggle.isChecked = isChecked;
      this.decide(
        this.ListData.filter(({ cfg_Item }) => cfg_Item.Quality === quality),
        isChecked,
      );
    });
  }

  onResolve(): void {
    const select_ids = this.selected.map(({ itemData }) => itemData.Id);
    if (select_ids.length) SwordN.I.c_C2SSwordSoulResolve(select_ids);
    else MsgToast.Show('请选择要分解的剑魂');
  }

  private initCheck(): void {
    this.ticked = new Set(SwordM.I.getResolveQuality());
    for (const [at, toggle] of this.togs.entries()) toggle.isChecked = this.ticked.has(QUALITIES[at]);
    this.auto_check.isChecked = SwordM.I.getAutoResolve();
  }

  private sendSaveQuality(): void {
    const saved = SwordM.I.getResolveQuality();
    const auto = this.auto_check.isChecked;
    const isSame = saved.length === this.ticked.size && saved.every((quality) => this.ticked.has(quality));
    if (!isSame || auto !== SwordM.I.getAutoResolve())
      SwordN.I.c_C2SSwordSoulResolveQuality([...this.ticked].sort(), auto);
  }

  private onSoulResolve({ Tag }: { Tag: number }): void {
    if (Tag === 0) MsgToast.Show('分解成功');
  }

  private selectId(item: HeldItem): void {
    const { Id, Quality } = item.cfg_Item;
    const selects = !this.decided.get(item.itemData.Id);
    this.askIf(selects && !SwordM.I.isJingShi(Id) && SwordM.I.isRedQuality(Quality), () =>
      this.decide([item], selects),
    );
  }

  private askIf(isRare: boolean, go: () => void): void {
    if (!isRare || SwordM.I.getConfirmSplitRed()) go();
    else Views.RcdTip.Ask(RARE_QUESTION, QUESTION, () => this.isValid && go());
  }

  private list(): void {
    const model = SwordM.I;
    this.ListData = [...model.getBagJingShi(), ...model.getUnEquipSouls().sort(soulOrder).reverse()];
    const isWanted = ({ cfg_Item, itemData }: HeldItem) =>
      !this.decided.has(itemData.Id) && (model.isJingShi(cfg_Item.Id) || this.ticked.has(cfg_Item.Quality));
    this.nothing.active = this.ListData.length === 0;
    this.decide(this.ListData.filter(isWanted), true);
  }

  private decide(items: HeldItem[], isSelected: boolean): void {
    for (const { itemData } of items) this.decided.set(itemData.Id, isSelected);
    this.m_scroll.numItems = this.ListData.length;
    this.updateSplitItems();
  }

  private updateSplitItems(): void {
    const model = SwordM.I;
    const sums = new Map<number, number>();
    const gains = this.selected.flatMap(({ itemData }) =>
      model.isJingShi(itemData.IId)
        ? model.getJingShiResolveItem(itemData.IId, itemData.N)
        : resolveYield(Config.I, itemData),
    );
    for (const { id, num } of gains) sums.set(id, (sums.get(id) ?? 0) + num);
    const shown = [...sums].map(([IId, N]) => ({ IId, N }));
    UtilsCC.I.ensureListableChildren(this.getitems_content, Math.max(LEAST_GAIN_CELLS, shown.length));
    for (const [at, cell] of this.getitems_content.children.entries())
      BgItem.of(cell)?.fill(shown[at], { needLevel: false });
  }
}
