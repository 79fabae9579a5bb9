import { type Label, type Node, type RichText, Sprite } from '#engine';
import { EId } from '#m/net/EId';
import { MsgToast } from '#m/ui/MsgToast';
import { UIMgr } from '#m/ui/UIMgr';
import type { WinFS1 } from '#m/ui/WinFS1';
import { WinSm } from '#m/ui/WinSm';
import { String2Item } from '#m/uts/itemTexts';
import { showRainBowStr } from '#m/uts/rainbow';
import { setState } from '#m/uts/sprites';
import { EquipFuncId } from '#s/com/equip/kinds';
import type { CostRow } from '#s/com/v/CostRow';
import { showOnlyEffect } from '#s/com/v/oneEffect';
import { YanJM } from '../YanJM';
import { YanJN } from '../YanJN';

/** The stars of a core, and what the next one does to its skill. */
export class YJCrUp extends WinSm<WinFS1> {
  static Show(coreId: number): void {
    UIMgr.I.showWinFSmall1<YJCrUp>({ prefabName: 'p/m/yanJia/yjv/YJCrUp' }, coreId);
  }

  n_Ani!: Node;
  lab_name!: Label;
  stars!: Node;
  now!: RichText;
  next!: RichText;
  cost!: CostRow;
  btn_up!: Node;
  n_Full!: Node;

  private coreId = 0;

  override onShow([coreId]: [number]): void {
    this.coreId = coreId;
    this.addEach([EId.On_EquipInfo, EId.On_Bag_Item_Change], this.draw);
    this.draw();
  }

  onUp(): void {
    if (this.cost.ensure()) YanJN.I.CSYJCoreStar(EquipFuncId.YJXT, 0, this.coreId, () => MsgToast.Show('升星成功'));
  }

  private draw(): void {
    const model = YanJM.I;
    const core = model.sortCoreList().find(({ core_cfg }) => core_cfg.Id === this.coreId);
    if (!core?.core_sev) return;
    const { core_cfg: row, core_sev: record } = core;
    const step = model.gYJCoreStarInfo(row.Id, record.Star + 1);
    showOnlyEffect(this.n_Ani, `e/yanjia/ui_${row.AnimId}`);
    showRainBowStr(row.Name, this.lab_name, row.Quality);
    for (const [at, star] of this.stars.children.entries()) setState(star.need('', Sprite), at >= record.Star);
    this.now.string = model.gYJCoreSkillInfo(row, record).desc;
    this.next.string = step ? model.gYJCoreSkillInfo(row, step).desc : '已达最高星级';
    this.cost.node.active = this.btn_up.active = !!step;
    this.n_Full.active = !step;
    this.btn_up.need('red').active = model.canRaiseCore(core, 'Star');
    const { id, num } = String2Item(step?.CostItem);
    if (step) this.cost.setData(id, num);
  }
}
