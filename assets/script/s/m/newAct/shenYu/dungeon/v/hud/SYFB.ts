import { act, type Label, type Node } from '#engine';
import { MapType } from '#m/cfg/mapKinds';
import { MapMgr } from '#m/mgr/MapMgr';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { MsgToast } from '#m/ui/MsgToast';
import { getDateToMs } from '#m/uts/calendar';
import { TimeSpanFormat } from '#m/uts/durations';
import { ConvertNum } from '#m/uts/numbers';
import { SceneOverlay } from '#s/com/v/SceneOverlay';
import { LobyCt } from '#s/m/main/LobyCt';
import { RedDot } from '#s/m/redDot/RedDot';
import { showSYAchR, showSYRkRd } from '../../../openers';
import { ShenYM } from '../../../ShenYM';
import { FB_MOVE_STATE, SYFBScore_Type } from '../../../SYConfig';
import { SYGXZDM } from '../../../SYGXZDM';
import { SYFB_TYPE, SYFBStage } from '../../../stages';
import { MY_POSITION, SYGuideM } from '../../../syGuide/SYGuideM';
import { SYFBM } from '../../SYFBM';
import { SYFBMap } from '../../scene/SYFBMap';
import { SYFBBossOvr } from '../results/SYFBBossOvr';

const PREPARATIONS = [SYFBStage.GQ_PREPARE, SYFBStage.TG_PREPARE];
const ENDS = [SYFBStage.GQ_OVER, SYFBStage.TG_OVER];
const check_count_time = 5;
const BADGE = { x: 35, y: 20 };
const GAINS: Record<SYFBScore_Type, string> = {
  [SYFBScore_Type.boss_kill]: '击杀boss +',
  [SYFBScore_Type.boss_award]: '攻击boss +',
  [SYFBScore_Type.vs_win]: '战斗胜利 +',
  [SYFBScore_Type.vs_fail]: '战斗失败 +',
};
const GAIN_RISE = 46;

/** The controls over a dungeon's map: time, score and troops, and the way to what was won. It ends the visit. */
export class SYFB extends SceneOverlay {
  label_fb_time!: Label;
  fbName!: Label;
  countTitle!: Label;
  label_role_count!: Label;
  label_my_score!: Label;
  troops!: Label;
  gain!: Label;
  BtnAchive!: Node;
  BtnRank!: Node;
  ready_node!: Node;
  timeLabel!: Label;
  revive_node!: Node;
  reviveTime!: Label;

  protected readonly instanceType = MapType.SYFB;

  private past_time = 0;
  private revive_wait_time = 0;
  private _readyEndTime = 0;

  /** The chat and the way out belong to the lobby, whose own controls are hidden here. */
  override onEnable(): void {
    LobyCt.join(this.node);
    if (LobyCt.I) SYGuideM.I.addGuideBind(MY_POSITION, LobyCt.I.btn_my_pos);
  }

  override onDestroy(): void {
    LobyCt.I?.takeBack(this.node);
  }

  override start(): void {
    E.I.addE(EId.On_LobyCt_Load, () => this.node.activeInHierarchy && this.onEnable(), this);
    E.I.addE(EId.On_SYFB_Exit, this.onExit, this);
    this.addEach([EId.On_SYFB_OnlineCountChange, EId.On_SYFB_MyScoreChange, EId.On_SYFB_MyHpChange], this.drawValues);
    this.addE(EId.On_SYFB_EndTimeChange, this.updateFBEndTime);
    this.addE(EId.On_SYFB_MyScoreChangeADD, this.onMyScoreChangeAdd);
    this.addE(EId.On_SYFB_ReviveTimeChange, this.onReviveTimeChange);
    this.addE(EId.On_SY_FBStageChange, this.onFBStageChange);
    this.addE(EId.On_SYFB_INIT_MAP_DATA, this.show);
    this.addE(EId.On_SYFB_BOSS_NOT, this.showBossOvr);
    this.addEach([EId.On_SYHD_RankInfo, EId.On_SYHD_AchInfo], this.initBtnMenu);
    this.show();
  }

  /** These controls outlive the visit. */
  private onExit(): void {
    LobyCt.I?.takeBack(this.node);
    this.revive_wait_time = 0;
  }

  private get _openType(): SYFB_TYPE {
    return ShenYM.I.isNYStage() ? SYFB_TYPE.TG : SYFB_TYPE.GQ;
  }

  private show(): void {
    this.countTitle.string = ShenYM.I.isNYStage() ? `${ShenYM.I.getCampName()}参与人数:` : '仙宗参与人数:';
    this.fbName.string = SYFBM.I.getFbName();
    this.past_time = 0;
    this.showReadyTime();
    this.onReviveTimeChange();
    this.drawValues();
    this.updateFBEndTime();
    this.initBtnMenu();
    SYFBM.I.sendPlayerInSiteNumber(true);
    // The fight may have ended while its map was loading.
    this.after(0, () => this.leaveIfOver());
  }

  private drawValues(): void {
    const dungeon = SYFBM.I;
    this.label_role_count.string = dungeon.online_count;
    this.label_my_score.string = ConvertNum(dungeon.my_score);
    const most = dungeon.getMaxHp();
    // Nobody has 0 except during the refill, of whose end the server may tell a moment later.
    const left = this.revive_wait_time > 0 ? Math.max(0, most - this.revive_wait_time) : dungeon.MyHp || most;
    this.troops.string = `${left}/${most}`;
  }

  private initBtnMenu(): void {
    RedDot.add1(this.BtnAchive, BADGE, SYGXZDM.I.isCanAchReceive(this._openType));
    RedDot.add1(this.BtnRank, BADGE, SYGXZDM.I.isRankReceive(this._openType));
  }

  showAchievements(): void {
    showSYAchR(this._openType);
  }

  showRanks(): void {
    showSYRkRd(this._openType);
  }

  override uptPerS(): void {
    if (!this.isHere) return;
    // On a slow line the domain's own controls may come after these, and take it along.
    if (LobyCt.I?.node.parent !== this.node) this.onEnable();
    if (this.past_time++ % check_count_time === 0) SYFBM.I.sendPlayerInSiteNumber();
    this.updateFBEndTime();
    this.onReadyTime();
    this.updateRevive();
    SYFBMap.I.boss.showBossHp();
    this.removeFallenBoss();
  }

  private updateFBEndTime(): void {
    const left = SYFBM.I.ZoneEndTime - ShenYM.I.getSYServerTime();
    this.label_fb_time.string = left > 0 ? TimeSpanFormat(left, 'H:i:s') : '';
  }

  /** A boss that is dead may still stand on the map. */
  private removeFallenBoss(): void {
    const { boss } = SYFBM.I;
    if (boss.isDieBoss() && MapMgr.I.units.getVMMonster(boss.getBossId())) E.I.onE(EId.On_SYFB_BossOcuppyChange, true);
  }

  private onMyScoreChangeAdd(type: SYFBScore_Type, amount: number): void {
    const { node } = this.gain;
    this.gain.string = `${GAINS[type] ?? ''}${amount}`;
    node.stopAllActions();
    node.active = true;
    node.opacity = 255;
    node.y = 0;
    const rise = act.moveTo(0.8, node.x, GAIN_RISE);
    node.runAction(act.sequence(act.parallel(rise, act.fadeTo(1.2, 0)), act.hide()));
  }

  // Before the fight

  private showReadyTime(): void {
    const { times } = ShenYM.I;
    const isOuter = this._openType === SYFB_TYPE.GQ;
    this._readyEndTime = getDateToMs(isOuter ? times.getWyFbReadyEndTime() : times.getNyFbReadyEndTime());
    this.onReadyTime();
  }

  private onReadyTime(): void {
    const left = (this._readyEndTime - ShenYM.I.getSYServerTimeMS()) / 1000;
    this.ready_node.active = PREPARATIONS.includes(ShenYM.I.getSYFBStage()) && left > 0;
    if (this.ready_node.active) this.timeLabel.string = TimeSpanFormat(left, 'i:s');
  }

  // After a defeat

  private onReviveTimeChange(): void {
    this.updateRevive();
  }

  private updateRevive(): void {
    const was = this.revive_wait_time;
    this.revive_wait_time = Math.max(0, Math.round(SYFBM.I.DieEndTime - ShenYM.I.getSYServerTime()));
    this.revive_node.active = this.revive_wait_time > 0;
    if (this.revive_wait_time > 0) {
      this.reviveTime.string = this.revive_wait_time;
      SYFBM.I.setRoleMoveState(FB_MOVE_STATE.Normall);
    } else if (was > 0) {
      SYFBM.I.setRoleMoveState(FB_MOVE_STATE.SQW);
      MsgToast.Show('兵力补充完成');
      E.I.onE(EId.On_SYFB_ReviveEnd);
    }
    if (was !== this.revive_wait_time) this.drawValues();
  }

  // The end

  private onFBStageChange(): void {
    this.onReadyTime();
    this.leaveIfOver();
  }

  private leaveIfOver(): void {
    if (!this.isHere || !ENDS.includes(ShenYM.I.getSYFBStage())) return;
    ShenYM.I.isNeedShowSyAtst = true;
    SYFBM.I.exitFB();
  }

  private showBossOvr(): void {
    SYFBBossOvr.Show(SYFBM.I.getBossOverInfo());
  }
}
