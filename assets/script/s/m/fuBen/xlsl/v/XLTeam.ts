import type { Node } from '#engine';
import { UNIT_TYPE } from '#m/cfg/battleKinds';
import type { List } from '#m/cmp/List';
import { EId } from '#m/net/EId';
import { setTap } from '#m/ui/cells';
import { MsgBox } from '#m/ui/MsgBox';
import { UIMgr } from '#m/ui/UIMgr';
import type { WinFS1 } from '#m/ui/WinFS1';
import { WinSm } from '#m/ui/WinSm';
import { getDtByType, isSameUnit } from '#s/com/batUnits';
import type { JhFightHpData } from '#types/proto';
import { FULL_LIFE } from '../ids';
import { XLSLM } from '../XLSLM';
import { XLSLN } from '../XLSLN';
import { XLTm1 } from './XLTm1';
import { XLTmIt } from './XLTmIt';

/** The own team in the forest. */
export class XLTeam extends WinSm<WinFS1> {
  static Show(): void {
    UIMgr.I.showWinFSmall1<XLTeam>({ prefabName: 'p/m/fuBen/xlsl/XLTeam', title: '队伍设置' });
  }

  listCpt!: List;

  private checkUnit: JhFightHpData | undefined;

  override onShow(): void {
    this.addE(EId.On_XL_BatArr, ({ CpId }) => CpId || this.choose(undefined));
    XLSLN.I.getBatArr();
  }

  renderUnit(item: Node, index: number): void {
    const unit = XLSLM.I.units[index];
    item.name = `unit${index}`;
    // The same figure as in the picker and on the partner's own page.
    const { Fv } = getDtByType(unit.UnitType).find((own) => isSameUnit(own, unit)) ?? unit;
    item.need('', XLTmIt).setDt({ ...unit, Fv }, unit === this.checkUnit);
    setTap(item, () => this.choose(unit));
  }

  cure(): void {
    XLSLM.I.cureTip('队伍设置', '全体复活', () => this.openPicker());
  }

  replace(): void {
    if (!this.checkUnit?.Id || this.checkUnit.HpPercent >= FULL_LIFE) this.openPicker();
    else
      MsgBox.Ask('选中伙伴不满血，请回满生命后替换', () => this.isValid && this.after(0, this.cure), { cross: true });
  }

  private choose(unit: JhFightHpData | undefined): void {
    this.checkUnit = unit;
    this.listCpt.numItems = XLSLM.I.units.length;
    if (unit && !unit.Id) this.openPicker();
  }

  private openPicker(): void {
    XLTm1.Show(this.checkUnit?.UnitType ?? UNIT_TYPE.Pet, this.checkUnit?.Pos ?? 0);
  }
}
