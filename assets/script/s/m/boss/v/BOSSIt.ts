import type { Label, Node, Prefab, Sprite } from '#engine';
import { Config } from '#m/cfg/Config';
import { RoleM } from '#m/mgr/RoleM';
import { CmpBse } from '#m/ui/CmpBse';
import { toDateFormat } from '#m/uts/durations';
import { ConvertNum } from '#m/uts/numbers';
import { Now } from '#m/uts/serverClock';
import { setSprite } from '#m/uts/sprites';
import { BagM } from '#s/m/bag/BagM';
import { HostingAnswer, SetM } from '#s/m/set/SetM';
import { BossM } from '../BossM';
import { BossN } from '../BossN';
import { SoloKind } from '../ids';
import { showRewards } from './com/rewardCells';

const MOST_CELLS = 4;

/** A personal or VIP boss in its list: fought the first time, and swept from then on. */
export class BOSSIt extends CmpBse {
  head!: Sprite;
  bossName!: Label;
  power!: Label;
  rewards!: Node;
  cell!: Prefab;
  times!: Label;
  btn_cal!: Node;
  btn_sweep!: Node;
  /** Why neither button shows. */
  state!: Label;

  private kind = SoloKind.personal;
  private bossId = 0;
  /** For its time, or for a higher rebirth or VIP level. */
  private isWaiting = false;

  get canFight(): boolean {
    return this.node.active && this.btn_cal.active;
  }

  setD(kind: SoloKind, bossId: number): void {
    const row = BossM.I.gtCB(kind, bossId);
    const monster = Config.I.Cfg_Monster_Data[row?.BossId ?? 0];
    this.kind = kind;
    this.bossId = bossId;
    this.node.name = `boss${bossId}`;
    this.bossName.string = monster?.Name ?? '';
    this.power.string = `推荐战力 ${ConvertNum(row?.FightValue ?? 0)}`;
    this.power.node.color = RoleM.I.d.FightValue >= (row?.FightValue ?? 0) ? '#17741a' : this.color_r;
    if (monster) setSprite(this.head, `i/m/pHdIcn/${monster.AnimId}`);
    showRewards(this.rewards, this.cell, row?.ShowPrize ?? '', 1, MOST_CELLS);
    this.showState();
  }

  override uptPerS(): void {
    if (this.isWaiting) this.showState();
  }

  fight(): void {
    const { kind, bossId } = this;
    if (BagM.I.checkEqpFull()) return;
    SetM.I.stopAutoHelper((answer) => answer !== HostingAnswer.Declined && BossN.I.fightSolo(kind, bossId));
  }

  sweep(): void {
    if (!BagM.I.checkEqpFull()) BossN.I.sweepSolo(this.kind, this.bossId);
  }

  private showState(): void {
    const { L = 0, K = 0, NT = 0 } = BossM.I.soloInfo(this.kind)[this.bossId] ?? {};
    const lock = BossM.I.lockOf(this.kind, this.bossId);
    const isAway = NT > Now();
    const hindrance = lock || (L <= 0 ? '明日再来' : isAway ? `${toDateFormat(NT, 'i:s')}后复活` : '');
    this.isWaiting = isAway || lock !== '';
    this.head.grey = hindrance !== '';
    this.times.string = lock ? '' : `剩余次数：${L}`;
    this.state.string = hindrance;
    this.state.node.color = lock ? this.color_r : '#a87a4c';
    this.btn_cal.active = !hindrance && !K;
    this.btn_sweep.active = !hindrance && K > 0;
  }
}
