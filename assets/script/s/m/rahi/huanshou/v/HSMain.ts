import { Label, type Node, type Sprite, type Toggle } from '#engine';
import { Config } from '#m/cfg/Config';
import type { List } from '#m/cmp/List';
import { RoleM } from '#m/mgr/RoleM';
import { EId } from '#m/net/EId';
import { showEach } from '#m/ui/cells';
import { MsgBox } from '#m/ui/MsgBox';
import { MsgToast } from '#m/ui/MsgToast';
import { sayLacking } from '#m/ui/showSources';
import { Views } from '#m/ui/Views';
import { String2Item } from '#m/uts/itemTexts';
import { showRainBowStr } from '#m/uts/rainbow';
import type { AttrBlock } from '#s/com/v/AttrBlock';
import type { CostRow } from '#s/com/v/CostRow';
import type { ZhanLiNode } from '#s/com/ZhanLiNode';
import { ensure } from '#s/m/bag/costs';
import { RedDot } from '#s/m/redDot/RedDot';
import { CURRENCY } from '#s/m/shop/ids';
import type { HSData } from '#types/proto';
import { HSLine, RAHI_RULES, RahiTab } from '../../ids';
import { RahiMn } from '../../v/RahiMn';
import { RahiPage } from '../../v/RahiPage';
import { HSM } from '../HSM';
import { HSN } from '../HSN';
import { HsCtMap } from './com/HsCtMap';
import { HsQuatp } from './com/HsQuatp';
import { HSJHCm } from './HSJHCm';
import { showHead } from './heads';

const LEVEL_TAB = 0;

/** A question that can be switched off for good with one of the model's switches. */
function askUnless(spared: 'HSXGTHState' | 'HSKSLHState' | null, text: string, func: () => void): void {
  const model = HSM.I;
  const hasCheck = spared && (({ isChecked }: Toggle) => Object.assign(model, { [spared]: Number(isChecked) }));
  if (spared && model[spared]) func();
  else MsgBox.Ask(text, func, { cross: true, hasCheck });
}

/** The illusion beasts' main page: the bag, and the chosen beast with its level and its two growth lines. */
export class HSMain extends RahiPage {
  list!: List;
  tBag!: Label;
  nEmpty!: Node;
  nOwned: Node[] = [];
  nAvatar!: Node;
  tName!: Label;
  iRarity!: Sprite;
  jpIcon!: Node;
  nChart!: Node;
  power!: ZhanLiNode;
  tAttach!: Label;
  tabs: Toggle[] = [];
  nLevel!: Node;
  nLine!: Node;
  tLevel!: Label;
  attrs!: AttrBlock;
  nAptitudes!: Node;
  nStep!: Node;
  cost!: CostRow;
  bUp!: Node;
  nFull!: Node;

  protected readonly follows = [EId.On_HSData, EId.On_Bag_Item_Change, RoleM.I.getAttrEId('Show_HS')];
  private beasts: HSData[] = [];
  private beastId = 0;
  /** The level tab, or a growth line. */
  private tab = LEVEL_TAB;

  private get beast(): HSData | undefined {
    return HSM.I.gHSDataById(this.beastId);
  }

  override start(): void {
    const { sub } = RahiMn.wishFor(RahiTab.illusion);
    this.tab = sub in this.tabs ? sub : LEVEL_TAB;
    this.addE(EId.On_HSLianHua_Type, this.refine);
    super.start();
  }

  renderBeast(cell: Node, index: number): void {
    const { Id } = this.beasts[index];
    showHead(cell, this.beasts[index], Id === this.beastId, () => {
      this.beastId = Id;
      this.refresh();
    });
  }

  onTab({ node }: Toggle): void {
    if (this.tab !== Number(node.name)) this.refresh();
    this.tab = Number(node.name);
  }

  onHelp(): void {
    Views.Resume.ShowId(RAHI_RULES.illusion);
  }

  onEggs(): void {
    RahiMn.I?.changeTab(RahiTab.eggs);
  }

  onStudy(): void {
    Views.HSSkStudy.Show(this.beastId);
  }

  onRefine(): void {
    Views.HSLhTip.Show();
  }

  onAptitudes(): void {
    if (this.beast) HsQuatp.Show(HSM.I.gQuaAddVal(this.beast));
  }

  onEnlarge(): void {
    const price = HSM.I.BagAddCost;
    if (price)
      askUnless(
        null,
        `是否花费${HSM.I.BagAddCost}元宝，扩充${Config.I.Cfg_Config_HS.BagAddCount}格幻兽背包？`,
        () => ensure({ id: CURRENCY.ingot, num: price }, sayLacking) && HSN.I.s_bagAdd(),
      );
    else MsgToast.Show('幻兽背包已扩充至上限');
  }

  onCarry(): void {
    const { attached } = HSM.I;
    const id = this.beastId;
    if (!attached || attached.Id === id) HSN.I.s_attach(attached ? 0 : id);
    else
      askUnless('HSXGTHState', `是否替换附体中的${HSM.I.gHSCfg(attached.IId)?.Name ?? ''}？`, () => HSN.I.s_attach(id));
  }

  onUp(): void {
    const next = this.beast && HSM.I.gLevCfg(this.beast.Lev + 1);
    if (next && ensure(next.CostItems)) HSN.I.s_HSLev(this.beastId);
  }

  protected draw(): void {
    const model = HSM.I;
    this.beasts = model.sorted;
    if (!this.beast) this.beastId = this.beasts[0]?.Id ?? 0;
    const { beast } = this;
    const kind = beast && model.gHSCfg(beast.IId);
    this.list.numItems = this.beasts.length;
    this.tBag.string = `${this.beasts.length}/${model.BagSize}`;
    this.nEmpty.active = !kind;
    for (const node of this.nOwned) node.active = Boolean(kind);
    if (!beast || !kind) return;

    model.showAni(this.nAvatar, beast.IId, beast);
    showRainBowStr(kind.Name, this.tName, kind.Quality);
    model.showHsRarity(this.iRarity, kind.Rarity);
    this.jpIcon.active = model.gHSIsJp(beast);
    HsCtMap.Show(this.nChart, beast.IId, beast);
    this.power.showSum({ 幻兽属性: model.gHsAttrs(beast) });
    this.tAttach.string = beast === model.attached ? '解除' : '附体';
    this.drawTabs(beast, Boolean(kind.SuperEvolutionLock));
    if (this.tab === LEVEL_TAB) this.drawLevel(beast);
    else HSJHCm.Show(this.nLine, beast, this.tab);
  }

  private drawTabs(beast: HSData, hasSuperLine: boolean): void {
    if (!hasSuperLine && this.tab === HSLine.superEvolution) this.tab = HSLine.evolution;
    this.tabs[this.tab].isChecked = true;
    this.tabs[HSLine.superEvolution].node.active = hasSuperLine;
    const carried = beast === HSM.I.attached ? beast : undefined;
    for (const [tab, { node }] of this.tabs.entries())
      RedDot.add1(node, null, tab === LEVEL_TAB ? HSM.I.canLevel(carried) : HSM.I.canEvolve(carried, tab));
    this.nLevel.active = this.tab === LEVEL_TAB;
    this.nLine.active = !this.nLevel.active;
  }

  private drawLevel(beast: HSData): void {
    const model = HSM.I;
    const next = model.gLevCfg(beast.Lev + 1);
    this.tLevel.string = `等级 ${beast.Lev}`;
    this.attrs.show(model.gHsAttrs(beast), next && model.gHsAttrs({ ...beast, Lev: next.Lev }));
    showEach(this.nAptitudes, model.gQuaAddVal(beast), (line, { nick, b, q, e }) => {
      line.need('Label', Label).string = `${nick} ${b + q + e}`;
    });
    this.nStep.active = Boolean(next);
    this.nFull.active = !next;
    const { id, num } = String2Item(next?.CostItems);
    if (next) this.cost.setData(id, num);
    RedDot.add1(this.bUp, null, beast === model.attached && model.canLevel(beast));
  }

  private refine(rarities: number[]): void {
    const beasts = HSM.I.refinable(rarities);
    const question = `将炼化${beasts.length}只幻兽，炼化后无法找回，是否继续？`;
    const send = () => HSN.I.s_refine(beasts.map(({ Id }) => Id));
    if (beasts.length === 0) MsgToast.Show('没有可炼化的幻兽');
    else askUnless('HSKSLHState', question, send);
  }
}
