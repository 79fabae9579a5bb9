import type { Label } from '#engine';
import { UNIT_TYPE } from '#m/cfg/battleKinds';
import { MsgToast } from '#m/ui/MsgToast';
import { UIMgr } from '#m/ui/UIMgr';
import type { WinFS1 } from '#m/ui/WinFS1';
import { WinSm } from '#m/ui/WinSm';
import { type BatUnitData, isSameUnit } from '#s/com/batUnits';
import type { UnitPicker } from '#s/com/v/UnitPicker';
import { FULL_LIFE } from '../ids';
import { XLSLM } from '../XLSLM';
import { XLSLN } from '../XLSLN';

const placeOf = (unit: BatUnitData | undefined) =>
  XLSLM.I.units.find((placed) => placed.Id && isSameUnit(placed, unit));

/** Puts a partner into the forest team, or takes one out. */
export class XLTm1 extends WinSm<WinFS1> {
  /** Position 0 is the first empty one of the kind, or else its first. */
  static Show(type: UNIT_TYPE, position: number): void {
    UIMgr.I.showWinFSmall1<XLTm1>({ prefabName: 'p/m/fuBen/xlsl/XLTm1', title: '队伍设置' }, type, position);
  }

  picker!: UnitPicker;
  verb!: Label;

  private position = 0;

  override onShow([type, position]: [UNIT_TYPE, number]): void {
    const { picker } = this;
    this.position = type === UNIT_TYPE.Pet ? position : 0;
    picker.isPlaced = (unit) => placeOf(unit) !== undefined;
    picker.lockOf = (unit) =>
      (placeOf(unit)?.HpPercent ?? FULL_LIFE) < FULL_LIFE ? '选中伙伴不满血，请回满生命后替换' : '';
    picker.onChange = () => {
      this.verb.string = placeOf(picker.chosen) ? '下 阵' : '上 阵';
    };
    picker.show(type);
  }

  confirm(): void {
    const { chosen } = this.picker;
    if (!chosen) {
      MsgToast.ShowWithColor('请选择伙伴');
      return;
    }
    const { UnitType, Id, IdStr } = chosen;
    const seats = XLSLM.I.units.filter((seat) => seat.UnitType === UnitType);
    const seat = seats.find(({ Pos }) => Pos === this.position) ?? seats.find((one) => !one.Id) ?? seats.at(0);
    const held = placeOf(chosen);
    XLSLN.I.place(
      held ? { UnitType, Pos: held.Pos } : { UnitType, Pos: seat?.Pos ?? 1, Id, IdStr },
      () => this.isValid && this.colse(),
    );
  }
}
