import type { EditBox, Label, Node } from '#engine';
import type { List } from '#m/cmp/List';
import { Link } from '#m/mgr/Link';
import { RoleM } from '#m/mgr/RoleM';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { MsgBox } from '#m/ui/MsgBox';
import { MsgToast } from '#m/ui/MsgToast';
import { sayLacking } from '#m/ui/showSources';
import { UIMgr } from '#m/ui/UIMgr';
import { brown, red } from '#m/uts/colors';
import { existing, single } from '#m/uts/single';
import { inGreen } from '#m/uts/tints';
import { BgItem } from '#s/com/item/BgItem';
import { ensure } from '#s/m/bag/costs';
import type { GA } from '#s/m/guide/events';
import { GuideM } from '#s/m/guide/GuideM';
import { RDM } from '#s/m/redDot/RDM';
import { RedDot } from '#s/m/redDot/RedDot';
import { RId } from '#s/m/redDot/RId';
import { BagM, type HeldItem, type ItemData_C, ShowSrc } from '../BagM';
import { BagN } from '../BagN';
import { BagUIM } from '../BagUIM';
import { capacityOf, cellsOf, recordsOf } from '../bagLists';
import { BagFn, BagTab } from '../ids';
import { EquipType } from '../itemKinds';
import { PLACES_PER_EXTENSION } from '../rules';
import { BagSell } from './BagSell';

/** The gap that a strip above the grid brings along. */
export const STRIP_GAP = 10;

/** Another number for `BagTab.Zorvan`. */
const ZORVAN_BUTTON = 6;
const PLAIN_TABS = [BagTab.Items, BagTab.Stones, BagTab.Grade];
const SIDE_BAGS: Partial<Record<BagTab, EquipType>> = {
  [BagTab.Beast]: EquipType.Beast,
  [BagTab.Zorvan]: EquipType.Zorvan,
};
const UNCOUNTED_TABS = [...PLAIN_TABS, BagTab.Partner, BagTab.KingSuit];

/** Ends with the game, so that it does not pass to the next account. */
class LastTab {
  tab = 0;
}

/** The page of the bag window: what the role carries, as a grid under four tabs. */
export class BagPg extends CmpBse {
  static get lastOpenTab(): number {
    return single(LastTab).tab;
  }

  bagSW!: List;
  btnEqp!: Node;
  btnItm!: Node;
  btnShH!: Node;
  btnGrade!: Node;
  /** The equipment's sub-tabs, and the mark on the chosen one. */
  nEqp!: Node;
  bNEqp!: Node;
  btnBeast!: Node;
  btnTX!: Node;
  btnZV!: Node;
  bKEqp!: Node;
  n_slt!: Node;
  /** The search of the items tab. */
  nItem!: Node;
  eSrch!: EditBox;
  Bx!: Node;
  /** The foot: capacity, and the buttons of the tab. */
  volume!: Node;
  tVol!: Label;
  bAddVol!: Node;
  bSml!: Node;
  bFen1!: Node;
  bFen2!: Node;
  bFen3!: Node;
  bOneK!: Node;
  sellBtn!: Node;

  /** One record for each cell. */
  curItemArray: ItemData_C[] = [];
  /** The equipment list that was shown last. */
  lastEquipValue = BagTab.Role;
  /** How many pieces the role's list holds. */
  usedNum = 0;
  haveJumpToSmt = false;
  _openTabIndex = 0;

  /** The height that the grid has given up for the strip above it. */
  private strip = 0;
  private shownTab = BagTab.Role;
  private searchText: string | null = null;

  /** The sub-tabs, each with the button that clears its list out and that button's function. */
  private get equipmentTabs(): [tab: BagTab, button: Node, badge?: RId, clearOut?: [Node, number, RId]][] {
    return [
      [BagTab.Role, this.bNEqp, RId.Bag_JS_ICON, [this.bSml, BagFn.smelt, RId.Bag_Equip_Smelt]],
      [BagTab.Beast, this.btnBeast, RId.Bag_XS_Icon, [this.bFen1, BagFn.breakBeast, RId.Bag_XSFJBtn_Base]],
      [BagTab.Partner, this.btnTX],
      [BagTab.Zorvan, this.btnZV, RId.Bag_ZV_Icon, [this.bFen2, BagFn.breakZorvan, RId.Bag_ZVFJBtn_Base]],
      [BagTab.KingSuit, this.bKEqp, RId.Bag_WZ_Icon, [this.bFen3, BagFn.breakKing, RId.Bag_WZFJBtn_Base]],
    ];
  }

  private get mainTabs(): [tab: BagTab, button: Node, badge?: RId][] {
    return [
      [BagTab.Equipment, this.btnEqp, RId.Bag_Equip],
      [BagTab.Items, this.btnItm, RId.Bag_Item],
      [BagTab.Stones, this.btnShH, RId.Bag_Stone],
      [BagTab.Grade, this.btnGrade],
    ];
  }

  override start(): void {
    for (const [tab, button, badge] of [...this.mainTabs, ...this.equipmentTabs]) {
      UIMgr.I.clk(button, () => this.onTabBtn(tab), this);
      if (badge) RedDot.Add(badge, button);
    }
    for (const [button, functionId, badge] of this.equipmentTabs.flatMap(([, , , clearOut]) =>
      clearOut ? [clearOut] : [],
    )) {
      UIMgr.I.clk(button, () => Link.I.To(functionId), this);
      RedDot.Add(badge, button);
    }
    this.addEach([EId.On_Bag_Item_Change, EId.On_Bag_Size_Change], this.refresh);
    this.addE(RoleM.I.getAttrEId('BagExtend'), this.setVolume);
    this.addEach([EId.On_Role_LevelUp, EId.On_Bag_RedItemCha], this.refreRed);
    this.changeTab(this._openTabIndex);
    if (GuideM.I.funcId === BagFn.smelt && !GuideM.I.getTaskS()) E.I.onE(EId.On_XSYD, [this.Do(), this.Do(1)]);
  }

  override onDestroy(): void {
    existing(GuideM)?.GuideDestroy([BagFn.smelt]);
    existing(BagM)?.clearAllNew();
    existing(RDM)?.Check(EId.On_Bag_Item_Change);
  }

  /** What the guide points at: the equipment tab, unless it is open, then the smelting button. */
  Do(step = 0): GA {
    const anchor =
      step === 0
        ? { Node: this.nEqp.active ? null : this.btnEqp, tips: '查看装备' }
        : { Node: this.bSml, tips: '熔炼多余的装备' };
    return { ...anchor, type: 0, direct: 0 };
  }

  onTabBtn(tab: number): void {
    this.changeTab(tab);
  }

  changeTab(tab = 0, scroll = true): void {
    const asked = tab === ZORVAN_BUTTON ? BagTab.Zorvan : tab in BagTab ? tab : BagTab.Role;
    this.shownTab = asked === BagTab.Equipment ? this.lastEquipValue : asked;
    if (!PLAIN_TABS.includes(this.shownTab)) this.lastEquipValue = this.shownTab;
    single(LastTab).tab = this.shownTab;
    this.searchText = null;
    this.eSrch.string = '';
    this.showSt(this.shownTab);
    this.refresh();
    if (scroll) this.bagSW.scrollTo(0, 0);

    if (this.haveJumpToSmt) return;
    this.haveJumpToSmt = true;
    if (BagM.I.Size > 0 && this.usedNum >= BagM.I.Size) Link.I.To(BagFn.smelt);
  }

  /** Builds the shown list anew, where it stands. */
  refresh(): void {
    const records = recordsOf(this.shownTab);
    if (this.shownTab === BagTab.Role) this.usedNum = records.length;
    this.Bx.active = this.searchText !== null;
    this.sItems(this.searchText === null ? records : BagUIM.I.gSData(this.searchText, BagUIM.I.gPropList()));
    this.setVolume();
  }

  refreRed(): void {
    this.bagSW.updateAll();
  }

  sItems(records: readonly HeldItem[]): void {
    this.curItemArray = cellsOf(records, capacityOf(this.shownTab).size);
    this.bagSW.numItems = this.curItemArray.length;
  }

  renderCell(slot: Node, index: number): void {
    const item = this.curItemArray[index].itemData;
    slot.name = item ? `item${item.IId}` : 'empty';
    const options = { src: ShowSrc.Bag, fromeBag: true, showFVUp: true, showSell: true, showSSR: 1 };
    BgItem.of(slot)?.fill(item, { ...options, limitTime: item?.V });
  }

  setVolume(): void {
    const { size, ceiling } = capacityOf(this.lastEquipValue);
    const used = recordsOf(this.lastEquipValue).length;
    this.tVol.string = `${used}/${size}`;
    this.tVol.node.color = size > 0 && used >= size ? red() : brown();
    this.bAddVol.active = ceiling > size;
  }

  /** The strips, buttons and marks that go with a tab. */
  showSt(tab: BagTab): void {
    const mainTab = PLAIN_TABS.includes(tab) ? tab : BagTab.Equipment;
    for (const [each, button] of this.mainTabs) button.need('btn2').active = each === mainTab;
    for (const [each, button, , clearOut] of this.equipmentTabs) {
      if (each === tab) this.n_slt.x = button.x;
      if (clearOut) clearOut[0].active = each === tab;
    }
    this.nEqp.active = mainTab === BagTab.Equipment;
    this.nItem.active = tab === BagTab.Items;
    this.bOneK.active = tab === BagTab.Items;
    this.volume.active = !UNCOUNTED_TABS.includes(tab);
    const strip = this.nEqp.active || this.nItem.active ? this.nEqp.height + STRIP_GAP : 0;
    this.bagSW.node.height += this.strip - strip;
    this.strip = strip;
  }

  search(): void {
    const text = this.eSrch.string;
    if (text === '') {
      MsgToast.ShowWithColor('请输入要搜索的内容');
    } else if (BagUIM.I.gSData(text, BagUIM.I.gPropList()).length === 0) {
      MsgToast.ShowWithColor('未搜索到相应道具');
    } else {
      this.searchText = text;
      this.refresh();
      this.bagSW.scrollTo(0, 0);
    }
  }

  clearSearch(): void {
    this.changeTab(BagTab.Items);
  }

  useAll(): void {
    UIMgr.I.showWinFSmall1({ prefabName: 'p/m/bag/OneKUs', size: { width: 650, height: 561 }, title: '一键使用' });
  }

  sell(): void {
    BagSell.Show();
  }

  addVol(): void {
    const kind = SIDE_BAGS[this.lastEquipValue];
    const { id, p, n } = BagUIM.I.gBagPrc(PLACES_PER_EXTENSION);
    const buy = () => ensure({ id, num: p }, sayLacking) && BagN.I.C2SBagExtend(kind);
    const question = `是否花费${inGreen(`${p}${n}`)}扩充${inGreen(PLACES_PER_EXTENSION)}格背包？`;
    MsgBox.Ask(question, buy, { title: '扩充背包', cross: true });
  }
}
