import { Label, type Node, type RichText } from '#engine';
import type { List } from '#m/cmp/List';
import { EId } from '#m/net/EId';
import { setTap } from '#m/ui/cells';
import { MsgToast } from '#m/ui/MsgToast';
import { UIMgr } from '#m/ui/UIMgr';
import type { WinFS1 } from '#m/ui/WinFS1';
import { WinSm } from '#m/ui/WinSm';
import { SetGrey } from '#m/uts/sprites';
import { EquipFuncId } from '#s/com/equip/kinds';
import { CoreState, MechaPage } from '../ids';
import type { YJCoreInfo } from '../records';
import { YanJM } from '../YanJM';
import { YanJN } from '../YanJN';
import { CreItm } from './CreItm';
import { YanJia } from './YanJia';

/** The choice of the core that the mecha wears. */
export class CreSel extends WinSm<WinFS1> {
  static Show(): void {
    UIMgr.I.showWinFSmall1<CreSel>({ prefabName: 'p/m/yanJia/yjv/CreSel' });
  }

  list!: List;
  Skill_name!: Label;
  Skill_desc!: RichText;
  btn_wear!: Node;

  private cores: YJCoreInfo[] = [];
  private chosen?: YJCoreInfo;

  override onShow(): void {
    this.addE(EId.On_YJCoreWear, this.colse);
    this.cores = YanJM.I.sortCoreList(0);
    if (this.cores.length) this.showList(this.cores[0]);
  }

  renderCore(cell: Node, index: number): void {
    const core = this.cores[index];
    cell.name = `core${core.core_cfg.Id}`;
    cell.need('', CreItm).setData(core, core === this.chosen);
    setTap(cell, () => this.showList(core));
  }

  onWear(): void {
    if (!this.chosen) return;
    const { core_cfg: row, state } = this.chosen;
    if (state === CoreState.worn) MsgToast.Show('该核心已装配');
    else if (state === CoreState.owned) YanJN.I.CSYJCoreWear(EquipFuncId.YJXT, 0, row.Id);
    else {
      YanJM.I.curCore_sel = row.Id;
      YanJia.I?.showContent(MechaPage.cores);
      this.colse();
    }
  }

  private showList(core: YJCoreInfo): void {
    const { name, desc } = YanJM.I.gYJCoreSkillInfo(core.core_cfg, core.core_sev);
    this.chosen = core;
    this.list.numItems = this.cores.length;
    this.Skill_name.string = `核心技·${name}`;
    this.Skill_desc.string = desc;
    SetGrey(this.btn_wear, core.state === CoreState.worn);
    this.btn_wear.need('Label', Label).string =
      core.state === CoreState.worn ? '已装配' : core.core_sev ? '装配' : '前往激活';
  }
}
