/*
 * Shows the chosen entry in a label and opens a list to pick another. A tap on the triangle runs
 * `flip`, which broadcasts a close and then sets this box. A tapped row broadcasts `On_Comb_Sel`,
 * which `refSel` accepts while the box is open and passes on as `On_Comb_Info`. `_isDropDown`
 * steers both the triangle and the list.
 */
import { act, type Label, type Node, type RunningAction } from '#engine';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { Taps } from '#m/ui/Taps';
import { Utils } from '#m/uts/Utils';
import { CombItm, type cmbItm } from './CombItm';
import type { List } from './List';

export { cmbItm } from './CombItm';

const AS_NEEDED = -1;
const TALLEST = 440;
const RIM = 10;
const TURN_SECONDS = 0.2;

/** A drop-down box. At most one is open at a time; the owning view hears of a choice through `On_Comb_Info`. */
export class CombBox extends CmpBse {
  curLabel!: Label;
  triangle!: Node;
  /** Its render callback is `onList`. */
  dropDown!: List;
  /** The triangle's angle while closed, and while open. */
  upAngle = -90;
  downAngle = 90;

  private _isDropDown = false;
  private _index = 0;
  private _list: readonly cmbItm[] = [];
  private _hopeH = 0;
  private turning: RunningAction | undefined;

  /** @param height of the open list; without one, as high as the entries need */
  initList(entries: readonly cmbItm[], height = AS_NEEDED): void {
    this._list = entries;
    this._hopeH = height;
    if (this.started) this.takeEntries();
  }

  getIndex(): number {
    return this._index;
  }

  override onLoad(): void {
    this.dropDown.node.active = false;
    Taps.I.clk(this.triangle, this.flip, this);
  }

  override start(): void {
    // `takeEntries` resets the choice to 0, so an index set before the start is kept aside and put
    // back.
    const chosen = this._index;
    this.triangle.angle = this.upAngle;
    this.takeEntries();
    this.lblChange(chosen);
    this.addE(EId.On_Comb_Sel, this.refSel);
    this.addE(EId.On_Comb_Close, this.onClose);
  }

  /** Opens a closed box and closes an open one. */
  flip(): void {
    // Read before the broadcast: `onClose` of this box hears it too and clears the flag, so a
    // later read would reopen an open box.
    const wanted = !this._isDropDown;
    E.I.onE(EId.On_Comb_Close);
    this.btnClick(wanted);
  }

  btnClick(open: boolean): void {
    this._isDropDown = open;
    this.rotateTrg();
    this.showDropDown();
  }

  onClose(): void {
    this.btnClick(false);
  }

  onList(item: Node, index: number): void {
    item.need('', CombItm).init(this._list, index, this._index);
  }

  refSel(index: number): void {
    // The event names no box, so a closed one must ignore it, or it would take over a choice made
    // elsewhere.
    if (!this._isDropDown) return;
    this.lblChange(index);
    this.btnClick(false);
    E.I.onE(EId.On_Comb_Info, index);
  }

  lblChange(index: number): void {
    this._index = index;
    Utils.I.showRainBowStr(this._list[index]?.Title ?? '', this.curLabel, this._list[index]?.Quity);
  }

  rotateTrg(): void {
    this.turning?.stop();
    const angle = this._isDropDown ? this.downAngle : this.upAngle;
    this.turning = this.triangle.runAction(act.rotateTo(TURN_SECONDS, angle, 'cubicOut'));
  }

  showDropDown(): void {
    this.dropDown.node.active = this._isDropDown;
    if (!this._isDropDown) return;
    E.I.onE(EId.On_Comb_Show);
    // Written at each opening, because rows get their mark from `_index` only when `onList` fills
    // them.
    this.dropDown.numItems = this._list.length;
  }

  private takeEntries(): void {
    // With a template 50 high, 4 entries need 200 and the list node gets 210; 10 would need 500
    // and are cut to 440. A height given to `initList` is not cut.
    const needed = Math.min(TALLEST, this._list.length * (this.dropDown.tmpNode?.height ?? 0));
    const height = this._hopeH === AS_NEEDED ? needed : this._hopeH;
    this.dropDown.node.height = height + RIM;
    this.dropDown.node.children[0].height = height;
    this.lblChange(0);
    if (this._isDropDown) this.dropDown.numItems = this._list.length;
  }
}
