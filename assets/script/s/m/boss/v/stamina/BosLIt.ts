/*
 * Shows one boss's health, state and revival time. `setD` fills the row and `uptPerS` renews the
 * count-down from the stored time; `fight` only raises an event with the monster's id and leaves
 * the rest to its listeners.
 */
import type { Label, Node, ProgressBar, Sprite } from '#engine';
import { Config } from '#m/cfg/Config';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { toDateFormat } from '#m/uts/durations';
import { num2Word } from '#m/uts/numbers';
import { Now } from '#m/uts/serverClock';
import { setSprite } from '#m/uts/sprites';
import type { HomeBossInfo } from '#types/proto';

/**
 * The fields that boss home and realm records have in common, plus what the list's owner works
 * out.
 */
export interface ListedBoss extends Pick<HomeBossInfo, 'State' | 'CurrHp' | 'MaxHP' | 'ReliveTimestamp'> {
  floor: number;
  MonsterId: number;
  isFought: boolean;
}

/** A row of the boss list. */
export class BosLIt extends CmpBse {
  sp_hd!: Sprite;
  lbl_name!: Label;
  lbl_lv!: Label;
  lbl_hp!: Label;
  pro_hp!: ProgressBar;
  lbl_rbnTime!: Label;
  killed_node!: Node;
  btn_fgt!: Node;
  fgting_node!: Node;

  MonsterId = 0;

  private relivesAt = 0;

  setD({ floor, MonsterId, State, CurrHp, MaxHP, ReliveTimestamp, isFought }: ListedBoss): void {
    const monster = Config.I.Cfg_Monster_Data[MonsterId];
    // A maximum of 0 gives an empty bar instead of a division by zero.
    const share = MaxHP ? CurrHp / MaxHP : 0;
    this.MonsterId = MonsterId;
    this.relivesAt = ReliveTimestamp;
    if (monster) setSprite(this.sp_hd, `i/m/pHdIcn/${monster.AnimId}`);
    this.lbl_name.string = monster?.Name ?? '';
    this.lbl_lv.string = `${num2Word(floor)}转`;
    // Rounded down, so 999 of 1000 shows 99% and a full 100% means no loss.
    this.lbl_hp.string = `${Math.floor(100 * share)}%`;
    this.pro_hp.progress = share;
    // Bar and button depend on `State` alone, whatever the health says.
    this.pro_hp.node.active = this.btn_fgt.active = State > 0;
    this.killed_node.active = this.sp_hd.grey = !State;
    this.fgting_node.active = State > 0 && isFought;
    this.uptPerS();
  }

  override uptPerS(): void {
    // Once the time has passed, the label hides and keeps its last text.
    this.lbl_rbnTime.node.active = this.relivesAt > Now();
    if (this.relivesAt > Now()) this.lbl_rbnTime.string = `${toDateFormat(this.relivesAt, 'H:i:s')}后复活`;
  }

  fight(): void {
    E.I.onE(EId.On_ClickSceneBossInfoHead, this.MonsterId);
  }
}
