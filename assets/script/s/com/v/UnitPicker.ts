import type { Node, Toggle } from '#engine';
import { UNIT_TYPE } from '#m/cfg/battleKinds';
import type { List } from '#m/cmp/List';
import { CmpBse } from '#m/ui/CmpBse';
import { setTap } from '#m/ui/cells';
import { MsgToast } from '#m/ui/MsgToast';
import { type BatUnitData, getDtByType, isSameUnit, UNIT_KINDS } from '#s/com/batUnits';
import { XLUnit } from './XLUnit';

/** The choice of one pet, fairy, hero or alien beast for a line-up that a feature keeps itself. */
export class UnitPicker extends CmpBse {
  tabs: Toggle[] = [];
  list!: List;
  empty!: Node;

  type = UNIT_TYPE.Pet;
  chosen: BatUnitData | undefined;
  source: (type: UNIT_TYPE) => BatUnitData[] = getDtByType;
  /** Marks the partners that are in the line-up. */
  isPlaced: (unit: BatUnitData) => boolean = () => false;
  /** Why a partner cannot be chosen; empty if it can. */
  lockOf: (unit: BatUnitData) => string = () => '';
  /** The tab or the choice has changed. */
  onChange: () => void = () => {};

  private units: BatUnitData[] = [];

  /** Lists one kind. Call it again when the line-up has changed: the choice stays while it is listed. */
  show(type = this.type, chosen = this.chosen): void {
    this.type = type;
    this.units = this.source(type);
    this.chosen = this.units.find((unit) => isSameUnit(unit, chosen));
    for (const [at, kind] of UNIT_KINDS.entries()) if (kind.type === type) this.tabs[at].isChecked = true;
    this.empty.active = this.units.length === 0;
    this.list.numItems = this.units.length;
    this.onChange();
  }

  onTab(): void {
    const kind = UNIT_KINDS[this.tabs.findIndex(({ isChecked }) => isChecked)];
    if (kind && kind.type !== this.type) this.show(kind.type);
  }

  render(item: Node, index: number): void {
    const cell = item.need('', XLUnit);
    const unit = this.units[index];
    const lock = this.lockOf(unit);
    cell.setDt(unit, this.isPlaced(unit));
    cell.setCheck(isSameUnit(unit, this.chosen));
    cell.setLock(lock !== '');
    setTap(item, () => (lock ? MsgToast.ShowWithColor(lock) : this.show(this.type, unit)));
  }
}
