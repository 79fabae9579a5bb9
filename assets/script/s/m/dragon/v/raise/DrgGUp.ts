import type { Node } from '#engine';
import type { List } from '#m/cmp/List';
import { EId } from '#m/net/EId';
import { MsgToast } from '#m/ui/MsgToast';
import { UIMgr } from '#m/ui/UIMgr';
import { WinBig } from '#m/ui/WinBig';
import { BagM, type HeldItem } from '#s/m/bag/BagM';
import { DragonM } from '../../DragonM';
import { DgUpIt } from './DgUpIt';
import { DrgTun } from './DrgTun';
import type { SoulStatus } from './SoulStatus';

/** The cells stand in lines of five, whose number a tall screen raises. */
const IN_LINE = 5;
const LINE_HEIGHT = 156;
const DEVOUR_TAB = 1;

/** The level-up window: one soul raised with experience souls, and on its second tab the devour panel. */
export class DrgGUp extends WinBig {
  static Show(soulId: string, tab = 0): void {
    UIMgr.I.showWindowFrameBig<DrgGUp>({ prefabName: 'p/m/dragon/DrgGUp' }, tab, soulId);
  }

  page!: Node;
  devouring!: Node;
  status!: SoulStatus;
  scroll_list!: List;
  spriteNo!: Node;

  private soulId = '';
  private showArray: HeldItem[] = [];
  /** The chosen counts by item id. */
  private TunSelNumMap = new Map<number, number>();

  private get soul(): HeldItem | null {
    return BagM.I.getItemDataById(this.soulId);
  }

  private get gained(): number {
    return DragonM.I.gSelectAllExp([...this.TunSelNumMap].map(([IId, N]) => ({ IId, N })));
  }

  override init([tab, soulId]: [number, string]): void {
    this.soulId = soulId;
    this.addE(EId.On_Bag_Item_Change, () => this.page.active && this.refresh());
    this.changeTab(tab);
  }

  /** Asked for anew, it gets the arguments of `Show`. */
  override changeTab(tab = 0, [, soulId]: [number?, string?] = []): void {
    const devoured = this.devouring.children[0]?.getComponent(DrgTun);
    this.soulId = soulId || devoured?.soulId || this.soulId;
    // The soul may have been eaten on the other tab.
    const shown = this.soul ? tab : DEVOUR_TAB;
    if (shown !== tab) MsgToast.Show('请选择要升级的龙魂');
    super.changeTab(shown);
    this.devouring.clearChildren();
    this.page.active = shown !== DEVOUR_TAB;
    if (this.page.active) this.choose(new Map());
    else {
      const callFunc = (node: Node) => (this.page.active ? node.destroy() : node.need('', DrgTun).raise(this.soulId));
      UIMgr.I.createUi({ prefabName: 'p/m/dragon/DrgTun', parent: this.devouring, callFunc });
    }
  }

  renderMaterial(node: Node, index: number): void {
    const material: HeldItem | undefined = this.showArray[index];
    const cell = node.need('', DgUpIt);
    const itemId = material?.itemData.IId ?? 0;
    node.name = material ? `material${index}` : 'empty';
    cell.setDt(material, this.TunSelNumMap.get(itemId));
    cell.onStep = (step) => this.step(itemId, step);
  }

  onOneKey(): void {
    if (this.soul) this.choose(DragonM.I.gOneKeySelect(this.soul));
  }

  onMerge(): void {
    const items = [...this.TunSelNumMap].flatMap(([ItemId, ItemNum]) => (ItemNum > 0 ? { ItemId, ItemNum } : []));
    this.status.merge(this.soul, items, [], () => this.choose(new Map()));
  }

  onWish(): void {
    DragonM.I.showDrgWsh();
  }

  private step(itemId: number, step: number): void {
    const { soul } = this;
    const count = (this.TunSelNumMap.get(itemId) ?? 0) + step;
    if (!soul || count < 0) return;
    if (step > 0 && this.reachesTop(soul)) MsgToast.Show('已到达最大等级');
    else if (count > BagM.I.getNumByIId(itemId)) MsgToast.Show('已超过拥有道具');
    else this.choose(this.TunSelNumMap.set(itemId, count));
  }

  /** Whether it stands at its top with what is chosen. */
  private reachesTop(soul: HeldItem): boolean {
    const model = DragonM.I;
    const total = soul.itemData.TotalExp + this.gained;
    return model.gQuaLvByExp(model.gGoalSoulQua(soul), total) > model.gQualMaxLv(soul.itemData.IId);
  }

  private choose(counts: Map<number, number>): void {
    this.TunSelNumMap = counts;
    this.refresh();
  }

  private refresh(): void {
    for (const [id, count] of this.TunSelNumMap) this.TunSelNumMap.set(id, Math.min(count, BagM.I.getNumByIId(id)));
    this.showArray = DragonM.I.gNewTunSSoulFromBag();
    this.spriteNo.active = this.showArray.length === 0;
    const cells = IN_LINE * Math.floor(this.scroll_list.node.height / LINE_HEIGHT);
    this.scroll_list.numItems = this.spriteNo.active ? 0 : Math.max(cells, this.showArray.length);
    const { soul } = this;
    if (soul) this.status.show(soul, this.gained);
  }
}
