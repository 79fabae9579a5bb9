import type { Label, Node, RichText, Sprite } from '#engine';
import type { ScrollViewSingle } from '#m/com/ScrollViewSingle';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { setTap } from '#m/ui/cells';
import { Views } from '#m/ui/Views';
import { String2Item } from '#m/uts/itemTexts';
import { gSkinR } from '#m/uts/pictures';
import { showRainBowStr } from '#m/uts/rainbow';
import { setSprite } from '#m/uts/sprites';
import { Attribute } from '#s/com/attr/Attribute';
import { EquipFuncId } from '#s/com/equip/kinds';
import type { AttrBlock } from '#s/com/v/AttrBlock';
import type { CostRow } from '#s/com/v/CostRow';
import { showOnlyEffect } from '#s/com/v/oneEffect';
import type { ZhanLiNode } from '#s/com/ZhanLiNode';
import { CoreState } from '../ids';
import type { YJCoreInfo } from '../records';
import { YanJM } from '../YanJM';
import { YanJN } from '../YanJN';
import { YJCrIt } from './YJCrIt';

/** The core page: activating cores, and raising their levels and stars. */
export class YJCore extends CmpBse {
  /** Its arrows carry the badges of the cores that are out of sight. */
  n_scroll!: ScrollViewSingle;
  power!: ZhanLiNode;
  s_Quity!: Sprite;
  lab_name!: Label;
  lab_lv!: Label;
  lab_star!: Label;
  n_Ani!: Node;
  attrs!: AttrBlock;
  Skill_name!: Label;
  Skill_desc!: RichText;
  cost!: CostRow;
  n_Full!: Node;
  btn_ActCore!: Node;
  btn_UpCore!: Node;
  btn_Star!: Node;

  private cores: YJCoreInfo[] = [];

  private get core(): YJCoreInfo {
    return this.cores.find(({ core_cfg }) => core_cfg.Id === YanJM.I.curCore_sel) ?? this.cores[0];
  }

  override start(): void {
    this.addEach([EId.On_EquipInfo, EId.On_Bag_Item_Change], this.stData);
    this.stData();
  }

  stData(): void {
    this.showCoreList(YanJM.I.curCore_sel);
  }

  renderCore(cell: Node, index: number): void {
    const core = this.cores[index];
    cell.name = `core${core.core_cfg.Id}`;
    cell.need('', YJCrIt).setData1(core, core === this.core);
    setTap(cell, () => this.showCoreList(core.core_cfg.Id));
  }

  onActivate(): void {
    const row = this.core?.core_cfg;
    if (row && this.cost.ensure()) YanJN.I.CSYJCoreAct(EquipFuncId.YJXT, 0, row.Id, () => this.coreActA(row));
  }

  onLevelUp(): void {
    if (this.core && this.cost.ensure()) YanJN.I.CSYJCoreLev(EquipFuncId.YJXT, 0, this.core.core_cfg.Id);
  }

  onStar(): void {
    if (this.core) Views.YJCrUp.Show(this.core.core_cfg.Id);
  }

  showCoreList(coreId: number): void {
    YanJM.I.curCore_sel = coreId;
    this.cores = YanJM.I.sortCoreList(1);
    if (this.core) this.showCoreInfo(this.core);
    this.n_scroll.numItems = this.cores.length;
    for (const index of this.cores.keys()) this.n_scroll.UpdateItem(index);
    this.n_scroll.updateRedLi(this.cores, (core) => YanJM.I.hasCoreWork(core));
  }

  /** The list has sorted anew, so the core is brought into sight. */
  private coreActA(row: YJCoreInfo['core_cfg']): void {
    if (this.isValid) this.n_scroll.scrollToIndex(this.cores.indexOf(this.core), 0.1);
    Views.DSnGet.ShowWith((popup) => popup.showYJCore(row));
  }

  private showCoreInfo(core: YJCoreInfo): void {
    const model = YanJM.I;
    const { core_cfg: row, core_sev: record } = core;
    const { core_attr, core_addattr } = model.gYJCoreAttr(row, record);
    const next = record && model.gYJCoreLevInfo(row.Id, record.Lev + 1);
    const { name, desc } = model.gYJCoreSkillInfo(row, record);
    const totalAt = (Lev: number) =>
      Attribute.add1(core_attr, record && model.gYJCoreAttr(row, { ...record, Lev }).core_addattr).mul(1);
    model.curCore_sel = row.Id;
    showOnlyEffect(this.n_Ani, `e/yanjia/ui_${row.AnimId}`);
    setSprite(this.s_Quity, gSkinR(row.Quality));
    showRainBowStr(row.Name, this.lab_name, row.Quality);
    this.lab_lv.node.active = !!record;
    this.lab_lv.string = `Lv.${record?.Lev ?? 0}`;
    this.lab_star.string = String(record?.Star ?? 0);
    this.power.showSets(core_attr.fightValue, !!record, { 核心激活属性: core_attr, 核心升级属性: core_addattr });
    this.attrs.show(totalAt(record?.Lev ?? 1), next && totalAt(next.Level));
    this.Skill_name.string = `核心技·${name}`;
    this.Skill_desc.string = desc;
    const { id, num } = String2Item(next?.CostItem ?? `${row.UnLockItem}:1`);
    this.cost.setData(id, num);
    this.n_Full.active = !!record && !next;
    this.cost.node.active = !this.n_Full.active;
    this.btn_ActCore.active = !record;
    this.btn_UpCore.active = !!next;
    this.btn_Star.active = !!record;
    this.btn_ActCore.need('red').active = core.state === CoreState.unlockable;
    this.btn_UpCore.need('red').active = model.canRaiseCore(core, 'Lev');
    this.btn_Star.need('red').active = model.canRaiseCore(core, 'Star');
  }
}
