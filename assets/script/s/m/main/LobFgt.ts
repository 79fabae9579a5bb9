import { act, Label, type Node, ProgressBar, type Sprite, type Toggle } from '#engine';
import type { BossBars, SideTotal } from '#m/battle/events';
import { SceneBattle } from '#m/battle/SceneBattle';
import { BATTLE_TYPE, UNIT_TYPE } from '#m/cfg/BtlCfg';
import { Config } from '#m/cfg/Config';
import { autoWiget } from '#m/cmp/autoWiget';
import { RoleM } from '#m/mgr/RoleM';
import { readAttrLists } from '#m/mgr/RoleMD';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { Views } from '#m/ui/Views';
import { toDateFormat } from '#m/uts/durations';
import { type ItemCount, String2Items } from '#m/uts/itemTexts';
import { ConvertNum } from '#m/uts/numbers';
import { Now } from '#m/uts/serverClock';
import { setSprite } from '#m/uts/sprites';
import { UIUtils } from '#m/uts/UIUtils';
import type { PrgPro } from '#s/com/PrgPro';
import { MarryM } from '#s/m/marry/MarryM';
import { croTTiM } from '#s/m/newAct/crosTTi/croTTiM';
import { ZszzM } from '#s/m/newAct/zszz/ZszzM';
import { BuffM, type BuffRecord } from '#s/m/skill/BuffM';
import type { FightUnit, S2CBattlefieldReport } from '#types/proto';
import { FightBoards, FightUIType } from './FightBoards';
import { type FightSetup, LobbyPlugs } from './LobbyPlugs';
import { SkipCountdown } from './SkipCountdown';

const PLAIN_FIGHT: FightSetup = {
  fightUIType: FightUIType.plain,
  canSkipRound: 1,
  allcanSkipRound: 0,
  roundNum: 0,
  cur_Stage: 0,
  starLimitNum: 0,
  timeJumpStamp: 0,
  canCatch: false,
  floor: '',
  tip: '',
};
const TEAM_DUNGEONS = [BATTLE_TYPE.FB_ZD_JJ, BATTLE_TYPE.FB_ZD_LQ, BATTLE_TYPE.FB_ZD_PetZB, BATTLE_TYPE.FB_ZD_XingTu];
const BOSS_SEAT = 18;
const STAR_TURNS = 10;
const STAR_DISPLAY_MODE = 2;
const FIRST_AUTO_SKIP_TURN = 2;
const LADDER = 2;
const LOWERED_BY = 85;
const BANNER = { offScreen: 700, slideSeconds: 0.5, staySeconds: 1 };

/** What lies over a battle: the boss's bars, the skip buttons with their countdowns, hints and damage boards. */
export class LobFgt extends FightBoards {
  declare static readonly I: LobFgt | null;

  /** All that is drawn. The overlay itself stays active, so that it hears what is said before a fight shows. */
  display!: Node;
  HP!: Node;
  bossName!: Label;
  bossHead!: Sprite;
  Shield!: Node;
  shieldDes!: Node;
  btn_skip!: Node;
  time_jump!: Node;
  autoStop!: Toggle;
  lab_time!: Label;
  btn_allSkip!: Node;
  lab_allSkip!: Label;
  alltime_jump!: Node;
  allAutoStop!: Toggle;
  lab_allTime!: Label;
  star!: Node;
  starProgress!: PrgPro;
  btn_catch!: Node;
  btnBuf!: Node;
  l_jump!: Label;
  n_moveF!: Node;
  l_moveF!: Label;
  /** Lines that special fights write into; empty when a fight begins. */
  n_floor!: Label;
  SL_Tip!: Label;
  SL_Tip2!: Label;
  boss_time!: Label;
  actTime!: Label;

  /** The seconds of the two automatic skips. */
  time = 3;
  alltime = 3;
  fightType = 0;
  /** The first turn from which each skip button is offered. Skip-all is never offered with 0. */
  canSkipRound = 0;
  allcanSkipRound = 0;
  /** The fights that skip-all skips. */
  roundNum = 0;
  cur_Stage = 0;
  starLimitNum = 0;
  /** When the boss's shield ends. */
  timeJumpStamp = 0;
  buffDt: readonly BuffRecord[] | null = null;

  private skipCountdown!: SkipCountdown;
  private skipAllCountdown!: SkipCountdown;
  private firstHeights: Map<Node, number> | undefined;
  /** The bar shows the whole enemy side, not its leader. */
  private showsSide = false;

  override onLoad(): void {
    this.skipCountdown = new SkipCountdown(this, this.lab_time, () => this.skip());
    this.skipAllCountdown = new SkipCountdown(this, this.lab_allTime, () => this.skipAll());
    this.bindBoards();
    this.addE(EId.On_BOSS_HD_CHANGE, this.SetHP);
    this.addE(EId.On_FIGHT_REAL_END, this.endTimer);
    this.addE(EId.On_FIGHT_ROUND_CHANGE, this.SetSkip);
    this.addE(EId.On_setFightBuffCfg, this.stBuff);
    this.addE(EId.On_Catch_Pet, this.hideCatchBtn);
    this.addE(EId.On_SetFamFgtLabel, this.setFamFgtLabel);
    this.addE(EId.On_Fight_All_HP_Change, this.onFightAllHpChange);
  }

  begin(report: S2CBattlefieldReport): void {
    const setup = { ...PLAIN_FIGHT, ...LobbyPlugs.I.fights[report.T as BATTLE_TYPE]?.(report) };
    const { canCatch, floor, tip, ...fields } = setup;
    Object.assign(this, fields);
    this.fightType = report.T;
    this.endTimer();
    this.display.active = true;
    this.btn_skip.active = this.time_jump.active = this.l_jump.node.active = false;
    this.btn_catch.active = canCatch;
    this.star.active = this.starLimitNum > 0;
    this.n_floor.string = floor;
    this.SL_Tip.string = tip;
    this.SL_Tip2.string = this.boss_time.string = this.actTime.string = '';
    this.showsSide = false;
    this.showBoss(report.U.find((unit) => unit.P === BOSS_SEAT));
    this.stBuff(BuffM.I.running());
    this.resetBoards();
    this.lasrMJBossShield();
    if (this.cur_Stage > 0) this.AnS(this.cur_Stage);
  }

  /** A series of fights ends only once. */
  end(): void {
    this.endTimer();
    this.allendTimer();
    this.stBuff(null);
    this.display.active = this.btn_allSkip.active = this.alltime_jump.active = false;
  }

  skip(): void {
    this.endTimer();
    E.I.onE(EId.On_STOP_FIGHT);
  }

  skipAll(): void {
    this.allendTimer();
    E.I.onE(EId.On_JZJJ_ALL_SKIP);
  }

  catchPet(): void {
    this.hideCatchBtn();
    SceneBattle.instance?.addCatchPet();
  }

  showBuffs(): void {
    Views.BufLst.Show(this.buffDt);
  }

  onAutoSkipToggle({ isChecked }: Toggle): void {
    RoleM.I.d.AutoJump = isChecked ? 1 : 0;
    if (isChecked) this.skipCountdown.start(this.time);
    else this.endTimer();
  }

  onAutoSkipAllToggle({ isChecked }: Toggle): void {
    if (isChecked) this.allStopFight();
    else this.allendTimer();
  }

  SetSkip(turn: number): void {
    this.starProgress.setNewData(Math.max(0, STAR_TURNS + 1 - turn), STAR_TURNS, STAR_DISPLAY_MODE);
    if (!this.btn_allSkip.active && !croTTiM.I.isReport) {
      this.btn_allSkip.active = this.alltime_jump.active = this.allcanSkipRound !== 0 && this.allcanSkipRound <= turn;
    }
    const maySkip = this.canSkipRound <= turn && this.fightUIType !== FightUIType.noSkip;
    this.btn_skip.active = maySkip && !this.btn_allSkip.active && !croTTiM.I.isReport && !ZszzM.I.fights._isReport;
    this.time_jump.active = false;
    if (!this.btn_skip.active) this.endTimer();
    if (turn >= FIRST_AUTO_SKIP_TURN) this.mothStopFight();
    if (this.btn_allSkip.active && this.allAutoStop.isChecked) this.allStopFight();
    this.hintAtSkippedStages(turn);
  }

  /** Each entry reads: a win within `id` turns skips `num` stages. */
  JumpTips(turn: number, maxStage: number, jumps: readonly ItemCount[] | null): void {
    if (!jumps) return;
    const jump = jumps.find(({ id }) => id >= turn);
    this.l_jump.node.active = this.cur_Stage !== maxStage && jump !== undefined;
    if (!jump) return;
    const target = Math.min(jump.num + 1 + this.cur_Stage, maxStage || Number.POSITIVE_INFINITY);
    this.l_jump.string = `${jump.id}回合内通关可直接跳至${target}关`;
  }

  /** Offers the automatic skip, which comes with the life card. */
  mothStopFight(): void {
    const { LifeCard, AutoJump } = RoleM.I.d;
    if (!LifeCard || !this.btn_skip.active) return;
    this.time_jump.active = true;
    this.autoStop.setSilently(AutoJump === 1);
    if (AutoJump === 1) this.skipCountdown.start(this.time);
  }

  lasrMJBossShield(): void {
    this.shieldDes.active = this.timeJumpStamp > Now();
    if (!this.shieldDes.active) return;
    this.shieldDes.need('LabelTime', Label).string = toDateFormat(this.timeJumpStamp, 's');
    this.scheduleOnce(this.lasrMJBossShield, 1);
  }

  /** Slides the stage's number across the screen. */
  AnS(stage: number): void {
    const { offScreen, slideSeconds, staySeconds } = BANNER;
    const banner = this.n_moveF;
    this.l_moveF.string = `第${stage}关`;
    banner.stopAllActions();
    banner.x = -offScreen;
    banner.runAction(
      act.sequence(
        act.moveTo(slideSeconds, 0, banner.y, 'sineIn'),
        act.wait(staySeconds),
        act.moveTo(slideSeconds, offScreen, banner.y),
        act.moveTo(0, -offScreen, banner.y),
      ),
    );
  }

  /** Any value but 0 makes room for a scene's own bar at the top. */
  setHpPosChange(lowered: number): void {
    const parts = [this.HP, this.Shield, this.btn_skip, this.time_jump, this.YMRank];
    this.firstHeights ??= new Map(parts.map((part) => [part, part.getComponent(autoWiget)?.RY ?? part.y]));
    for (const [part, y] of this.firstHeights) {
      const keeper = part.getComponent(autoWiget);
      if (!keeper) continue;
      keeper.RY = lowered ? y - LOWERED_BY : y;
      keeper.setPosition();
    }
  }

  private hintAtSkippedStages(turn: number): void {
    if (this.fightType === BATTLE_TYPE.Marry_FB) {
      const jumps = MarryM.I.getWedInsJump().map(({ Round, Jump }) => ({ id: Round, num: Jump }));
      this.JumpTips(turn, MarryM.I.getWedInstance().length, jumps);
    } else if (TEAM_DUNGEONS.includes(this.fightType)) {
      const dungeon = Config.I.Cfg_Instance_Team_Cfg_Data[this.fightType];
      if (dungeon) this.JumpTips(turn, dungeon.MaxLevel, String2Items(dungeon.Jump));
    }
  }

  private endTimer(): void {
    this.skipCountdown.stop();
  }

  private allendTimer(): void {
    this.skipAllCountdown.stop();
  }

  private allStopFight(): void {
    this.skipAllCountdown.start(this.alltime);
  }

  private showBoss(boss: FightUnit | undefined): void {
    this.HP.active = this.Shield.active = false;
    this.bossName.string = boss ? readAttrLists(boss).Nick || (Config.I.Cfg_Monster_Data[boss.I]?.Name ?? '') : '';
    if (!boss) return;
    this.SetHP([-1, boss.H, boss.H1, boss.MH, boss.MH1]);
    const look = boss.AnimId || Config.I.Cfg_Monster_Data[boss.I]?.AnimId;
    if (boss.T === UNIT_TYPE.Player) UIUtils.HdAnS(readAttrLists(boss).Show_Head, this.bossHead);
    else setSprite(this.bossHead, look ? `i/m/pHdIcn/${look}` : 'i/com/medal/boss');
  }

  private SetHP([, hp, shield, maxHp, maxShield]: BossBars): void {
    if (!this.showsSide) drawBar(this.HP, hp, maxHp);
    drawBar(this.Shield, shield, maxShield);
  }

  private onFightAllHpChange({ enemy }: { enemy: SideTotal }): void {
    this.showsSide = enemy.max > 0;
    if (this.showsSide) drawBar(this.HP, enemy.lastHp, enemy.max);
  }

  private stBuff(buffs: readonly BuffRecord[] | null): void {
    this.buffDt = buffs;
    this.btnBuf.active = Boolean(buffs?.length);
  }

  private hideCatchBtn(): void {
    this.btn_catch.active = false;
  }

  private setFamFgtLabel(index: number, kind?: number): void {
    this.n_floor.string = kind === LADDER ? `第${index + 1}局` : `第${index + 1}场`;
    // The button stands from the first fight to the last, with ever fewer to skip.
    this.lab_allSkip.string = `跳过${this.roundNum - index}场`;
  }
}

function drawBar(holder: Node, value: number, max: number): void {
  holder.active = max > 0;
  if (max <= 0) return;
  const left = Math.max(0, value);
  holder.need('progress', ProgressBar).progress = left / max;
  holder.need('progress/Label', Label).string = `${ConvertNum(left)}/${ConvertNum(max)}`;
}
