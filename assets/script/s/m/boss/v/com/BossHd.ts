import type { Label, Node, Sprite } from '#engine';
import { Config, type Row } from '#m/cfg/Config';
import { CmpBse } from '#m/ui/CmpBse';
import { toDateFormat } from '#m/uts/durations';
import { setSprite } from '#m/uts/sprites';

type BossRow = Row<'Cfg_Boss_Multi_Data'>;

/** A multi-person boss's head in a strip. The list decides; the cell shows and reports taps. */
export class BossHd extends CmpBse {
  spr_bg!: Sprite;
  spr_hd!: Sprite;
  lbl_name!: Label;
  nBg_nde!: Node;
  lck_nde!: Node;
  select!: Node;
  battle!: Node;
  clock!: Node;
  leftT!: Label;
  redDot_node!: Node;

  clkBak: ((row: BossRow) => void) | null = null;
  bossDt: BossRow | null = null;
  isLock = true;

  private _leftT = 0;

  setD(row: BossRow | undefined, locked = true): void {
    if (!row) return;
    this.bossDt = row;
    this.lbl_name.string = row.ShowLabel;
    this.nBg_nde.active = row.ShowLabel !== '';
    setSprite(this.spr_hd, `i/m/pHdIcn/${Config.I.Cfg_Monster_Data[row.BossId]?.AnimId}`);
    this.setLock(locked);
  }

  unLock(): void {
    this.setLock(false);
  }

  slt(): void {
    this.select.active = true;
  }

  unSlt(): void {
    this.select.active = false;
  }

  fgting(): void {
    this.battle.active = true;
  }

  unFgt(): void {
    this.battle.active = false;
  }

  setRedDot(shown: boolean): void {
    this.redDot_node.active = shown;
  }

  gray(): void {
    this.spr_bg.grey = this.spr_hd.grey = true;
  }

  unGray(): void {
    this.spr_bg.grey = this.spr_hd.grey = this.isLock;
  }

  sLeftT(time: number): void {
    if (this.isLock) return;
    this._leftT = time;
    this.uptPerS();
  }

  stopLT(): void {
    this._leftT = 0;
    this.uptPerS();
  }

  override uptPerS(): void {
    this.clock.active = this._leftT > 0;
    if (this.clock.active) this.leftT.string = toDateFormat(this._leftT, 'i:s');
  }

  tapped(): void {
    if (this.bossDt) this.clkBak?.(this.bossDt);
  }

  private setLock(locked: boolean): void {
    this.isLock = this.lck_nde.active = locked;
    this.unGray();
  }
}
