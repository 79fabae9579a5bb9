import { type Label, type Node, v2 } from '#engine';
import type { List } from '#m/cmp/List';
import { OpenLmtM } from '#m/mgr/OpenLmtM';
import { RoleM } from '#m/mgr/RoleM';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { MsgToast } from '#m/ui/MsgToast';
import { UI_PH } from '#m/ui/UICfg';
import { UIMgr } from '#m/ui/UIMgr';
import { Views } from '#m/ui/Views';
import { showRainBowStr } from '#m/uts/rainbow';
import { PagedWindow } from '#s/com/v/PagedWindow';
import { XinMark } from '#s/com/XinMark';
import type { ZhanLiNode } from '#s/com/ZhanLiNode';
import { FuncType } from '#s/m/grade/FuncType';
import { GuideM } from '#s/m/guide/GuideM';
import { RId } from '#s/m/redDot/RId';
import { SkinFn } from '#s/m/skin/ids';
import { flash } from '#s/uts/flash';
import { FairyM } from '../../FairyM';
import { FairyN } from '../../FairyN';
import { FairyTab } from '../../ids';
import { FayItm } from '../tips/FayItm';
import { FAddPy } from './FAddPy';
import type { FairyUnlock } from './FairyUnlock';
import { showCompanions, showFairy } from './figure';
import { isGuiding, LEVELLING, UNLOCKING } from './guide';

/** `extra` is a fairy, a page of the merged fairy, or the skin to ascend, as the tab has it. */
type Args = [tab?: number, extra?: number];

const HEADS_IN_SIGHT = 5;
const TABS = [
  { fn: FuncType.Fairy, badge: RId.PETA_LevelUp_Label, page: 'p/m/fairy/FayUp', rush: 51_201 },
  { fn: FuncType.Fairy, badge: RId.PETA_StarUp_Label, page: 'p/m/fairy/FaySta' },
  { fn: FuncType.FairyCx, badge: RId.G_Fairy_HT, page: UI_PH.FyClMn },
  { fn: SkinFn.fairyAscension, badge: RId.G_Fairy_SkinExct, page: 'p/m/fairy/FyCxBI' },
  { fn: FuncType.FairyClass, badge: RId.G_Fairy_ClassLabel, page: 'p/m/mars/Mars', rush: 51_901 },
  { fn: FuncType.FaQi, badge: RId.G_FAQI, page: 'p/m/grade/UpDegr' },
];

/** The fairies' window: the chosen fairy above her level and star pages, and the pages of the other four tabs. */
export class FairyP extends PagedWindow<Args> {
  declare static readonly I: FairyP | null;

  static Show(tab: FairyTab = FairyTab.level, extra = 0): void {
    if (mayEnter(tab)) UIMgr.I.showWindowFrameBig<FairyP>({ prefabName: UI_PH.FairyP, selectedIndex: tab }, tab, extra);
  }

  nde_Fairy!: Node;
  nde_liHui!: Node;
  node_trump!: Node;
  node_circle!: Node;
  effect!: Node;
  fairyName!: Label;
  power!: ZhanLiNode;
  srl_head!: List;
  nde_noAct!: FairyUnlock;
  lbl_sTFgtV!: Label;
  lbl_aTNum!: Label;

  curPetAId = 0;

  protected readonly pages = TABS.map(({ page, badge }, tab) => ({
    prefabName: page,
    badge,
    isBuiltAnew: tab === FairyTab.ascension,
  }));
  private tab = FairyTab.level;
  /** The skin on which the ascension page opens, as the last jump there named it. */
  private skinToAscend = 0;

  private get firstHead(): number {
    return this.srl_head.displayData[0]?.id ?? 0;
  }

  override init(args: Args): void {
    for (const [tab, { rush }] of TABS.entries()) {
      if (rush) XinMark.A(this.winframe.btns[tab], [rush], FuncType.Fairy, v2(-46, 40));
    }
    this.addEach([EId.On_Fairy_List, EId.On_Bag_Item_Change, EId.On_Fairy_Merge, EId.On_EquipInfo], this.upUi);
    this.addE(EId.On_FairyIcon_Click, this.upDesc);
    this.addEach([EId.On_UnlockNewPetA, EId.On_StarUpFair], this.plyAnim);
    const owned = isGuiding(LEVELLING) ? FairyM.I.getActPets() : [];
    this.curPetAId = [...owned, ...FairyM.I.getFairyList()].at(0)?.Cfg_Item.PetAId ?? 0;
    super.init(args);
    FairyN.I.sendMergeInfo();
    if (isGuiding(UNLOCKING)) {
      const unlock = { Node: this.nde_noAct.btn_active, tips: '激活', ren: 1 };
      const back = { Node: this.winframe.btn_back, tips: '返回', NCom: true };
      // The first fairy can be activated a level before her guide comes.
      E.I.onE(EId.On_XSYD, [FairyM.I.getActPets().length > 0 ? back : unlock]);
    }
  }

  override gateOf(tab: number): number | undefined {
    return gateOf(tab);
  }

  override checkBtnClick(tab: number): boolean {
    return mayEnter(tab);
  }

  /** `args` come with a jump, not with a tap on a tab. */
  override changeTab(wanted = 0, args?: Args): void {
    const tab = wanted in TABS ? wanted : FairyTab.level;
    const extra = args?.[1] ?? 0;
    this.tab = tab;
    if (tab === FairyTab.ascension && extra) this.skinToAscend = extra;
    this.nde_Fairy.active = tab <= FairyTab.star;
    if (this.nde_Fairy.active && FairyM.I.getFairyCfgById(extra)) this.curPetAId = extra;
    super.changeTab(tab, args);
    this.srl2Bn(tab);
    this.upUi();
    if (args) this.showChosenHead();
  }

  upDesc(fairyId: number): void {
    this.curPetAId = fairyId;
    this.upUi();
  }

  upUi(): void {
    const model = FairyM.I;
    const entry = model.getFairyCfgById(this.curPetAId);
    if (!this.nde_Fairy.active) return;
    const { FV, Anum } = model.getFairFvANum();
    this.lbl_sTFgtV.string = `天仙总战力：${FV}`;
    this.lbl_aTNum.string = `已激活：${Anum}`;
    this.srl_head.numItems = model.getFairyList().length;
    if (!entry) return;
    const { Name, Quality, AnimId } = entry.Cfg_Item;
    const { Show_FaQi_Skin, Show_FaZheng_PetA } = RoleM.I.d;
    const isFighting = Boolean(entry.Get_Item?.B);
    showRainBowStr(Name, this.fairyName, Quality);
    showFairy(this.nde_liHui, FuncType.Fairy, AnimId);
    showCompanions(this, isFighting ? Show_FaQi_Skin : 0, isFighting ? Show_FaZheng_PetA : 0);
    this.power.show(
      model.getFairyBattle(entry).FV,
      entry.Get_Item && (() => FAddPy.Show(model.getRoleAttr(entry, true))),
    );
    this.nde_noAct.show(entry);
    const page = this.tabs[this.tab].children.at(0);
    if (page) this.fill(page, this.tab, []);
  }

  renderHead(item: Node, index: number): void {
    const entry = FairyM.I.getFairyList()[index];
    const head = item.need('FayItm', FayItm);
    const { PetAId } = entry.Cfg_Item;
    item.name = `fairy${PetAId}`;
    head.upUi(entry, this.curPetAId);
    head.setCanClickOnOff(true);
    head.redDot.active = FairyM.I.FayCanOper(PetAId, this.tab + 1);
  }

  pageLeft(): void {
    this.scrollHeads(this.firstHead - HEADS_IN_SIGHT);
  }

  pageRight(): void {
    this.scrollHeads(this.firstHead + HEADS_IN_SIGHT);
  }

  showTotals(): void {
    const { FV, list } = FairyM.I.getFairFvANum();
    if (FV > 0) Views.MrAddP.Show(list);
  }

  override onDestroy(): void {
    GuideM.I.GuideDestroy([FuncType.Fairy]);
  }

  private plyAnim(): void {
    flash(this.effect, 'e/fairy/ui_8152');
    this.showChosenHead();
  }

  private showChosenHead(): void {
    const index = FairyM.I.getFairyList().findIndex(({ Cfg_Item }) => Cfg_Item.PetAId === this.curPetAId);
    if (this.nde_Fairy.active) this.scrollHeads(index - Math.floor(HEADS_IN_SIGHT / 2));
  }

  private scrollHeads(first: number): void {
    this.srl_head.scrollTo(Math.max(0, Math.min(first, this.srl_head.numItems - HEADS_IN_SIGHT)), 0.2);
  }

  protected override fill(page: Node, tab: FairyTab, [, extra = 0]: Args): void {
    const fillers: Record<FairyTab, () => void> = {
      [FairyTab.level]: () => Views.FayUp.of(page)?.upUi(this.curPetAId),
      [FairyTab.star]: () => Views.FaySta.of(page)?.upUi(this.curPetAId),
      [FairyTab.merged]: () => Views.FyClMn.of(page)?.setTogIndex(extra),
      [FairyTab.ascension]: () => Views.FyCxBI.of(page)?.stData(this.skinToAscend),
      [FairyTab.rank]: () => Views.Mars.of(page)?.init(FuncType.FairyClass),
      [FairyTab.artifact]: () => Views.UpDegr.of(page)?.stData(FuncType.FaQi),
    };
    fillers[tab]();
  }
}

const isMerged = () => FairyM.I.merge.PetAMergeActive > 0;

function gateOf(tab: FairyTab): number | undefined {
  return tab <= FairyTab.star || (tab === FairyTab.merged && isMerged()) ? undefined : TABS[tab].fn;
}

/** Tells the reason when not. */
function mayEnter(tab: FairyTab): boolean {
  if (!(tab in TABS)) return false;
  const gate = gateOf(tab);
  if (!gate) return true;
  if (!OpenLmtM.CalcLimit(gate)) return false;
  const obstacle =
    (tab === FairyTab.ascension && !isMerged() && '激活合体天仙后解锁') ||
    (tab === FairyTab.rank && !FairyM.I.getFightFairy() && '没有出战的天仙');
  if (obstacle) MsgToast.Show(obstacle);
  return !obstacle;
}
