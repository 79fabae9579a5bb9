import type { Label, Node, RichText } from '#engine';
import { Config } from '#m/cfg/Config';
import { PlatformEnum } from '#m/cfg/PlatformEnum';
import type { LinkParam } from '#m/mgr/Link';
import { EId } from '#m/net/EId';
import { Game } from '#m/sdk/Game';
import { CmpBse } from '#m/ui/CmpBse';
import { MsgBox } from '#m/ui/MsgBox';
import { Views } from '#m/ui/Views';
import { TimeLimitS } from '#m/uts/durations';
import { ConvertNum } from '#m/uts/numbers';
import { Now } from '#m/uts/serverClock';
import { inGreen } from '#m/uts/tints';
import { isKeptByFight } from '#s/com/fights/isKeptByFight';
import { RewardM } from '#s/com/model/RewardM';
import { RwdPev } from '#s/com/v/RwdPev';
import { showBoss } from '#s/m/fuBen/v/showBoss';
import type { S2CBangDanJJRankInfo } from '#types/proto';
import { BossFn } from '../../ids';
import type { ArrowStrip } from '../../v/strip/ArrowStrip';
import { Period } from '../ids';
import { RnkCptM } from '../RnkCptM';
import { RnkCptN } from '../RnkCptN';
import { RkBSTp } from './RkBSTp';
import { RkCpRk } from './RkCpRk';
import { RnkCIt } from './RnkCIt';

const RECHARGE = 12005;
/** The jumps that would end behind this tab's popups. */
const COVERED_LINKS: readonly number[] = [BossFn.rankChallenge, 75, RECHARGE];

/** The rank challenge's tab: the bosses, the chosen one's period, the player's place, and the way into the fight. */
export class RnkCpt extends CmpBse {
  strip!: ArrowStrip;
  avatar!: Node;
  bossName!: Label;
  sleepText!: Node;
  awakeTips!: Node;
  btnFight!: Node;
  btnSweep!: Node;
  lblFightCount!: Label;
  lblAwardCount!: Label;
  lblReset!: Label;
  timerTitle!: Label;
  timer!: Label;
  notRanked!: Node;
  myRank!: Node;
  rankNumber!: Label;
  bestDamage!: RichText;
  nextRank!: RichText;

  jjId = 0;
  openRank = false;
  leftAwardCount = 0;

  override onLoad(): void {
    this.addE(EId.On_S2CBangDanJJInfo, this.listArrived);
    this.addE(EId.On_S2CBangDanJJRankInfo, this.rankArrived);
    this.addEach([EId.On_S2CBangDanJJTimesInfo, EId.On_S2CBangDanJJStateInfo], this.updatePanel);
    this.addE(EId.On_LinkTo, this.makeWay);
  }

  chgTab(): void {
    const model = RnkCptM.I;
    this.openRank = model.openAgainJJIDRank;
    this.choose(model.openAgainJJID || this.jjId);
    model.openAgainJJID = 0;
    model.openAgainJJIDRank = false;
    RnkCptN.I.c_C2SBangDanJJInfo();
  }

  onReaderList(item: Node, index: number): void {
    RnkCIt.render(item, index, this.jjId, true, (jjId) => this.choose(jjId));
  }

  override uptPerS(): void {
    const boss = RnkCptM.I.getData(this.jjId);
    if (boss) this.timer.string = TimeLimitS(Math.max(0, boss.ETime - Now()));
  }

  describe(): void {
    if (this.jjId) RkBSTp.Show(this.jjId);
  }

  showLineUp(): void {
    if (this.jjId) Views.RkCpBS.Show(this.jjId);
  }

  showRank(): void {
    if (this.jjId) RkCpRk.Show(this.jjId);
  }

  showReward(): void {
    const row = Config.I.Cfg_BangDanJJ_Boss[this.jjId];
    if (!row) return;
    const tip = [
      `每日${inGreen(`前${row.DailyPrizeTimes}次`)}挑战BOSS可获得<color=#ff3e40>挑战奖励</color>`,
      `每日${inGreen(RnkCptM.I.getResetTimes())}点重置领奖状态`,
    ];
    RwdPev.Show(-1, RewardM.I.gReward(row.DropID), false, tip.join('\n'));
  }

  challenge(): void {
    const { jjId } = this;
    if (jjId && !isKeptByFight('战斗中，请稍后...')) this.withLineUp(() => RnkCptN.I.c_C2SBangDanJJFight(jjId));
  }

  sweep(): void {
    const { jjId } = this;
    const times = inGreen(`${this.leftAwardCount}次`);
    const ask = () =>
      MsgBox.Ask(`<color=#8d5d2c>即将消耗${times}挑战次数，进行${times}扫荡</c>`, () =>
        RnkCptN.I.c_C2SBangDanJJSweep(jjId),
      );
    if (this.leftAwardCount > 0) this.withLineUp(ask);
  }

  private withLineUp(goOn: () => void): void {
    const name = RnkCptM.I.getMonsterConfigByJJId(this.jjId)?.Name ?? '';
    if (RnkCptM.I.isFullPos(this.jjId)) goOn();
    else {
      MsgBox.Ask(`<color=#8d5d2c>挑战${name}的队伍阵容中有空位，建议上阵伙伴后再挑战</c>`, goOn, {
        btnCancel: { text: '阵容设置', func: () => this.showLineUp() },
        yes: '仍要挑战',
      });
    }
  }

  private listArrived(): void {
    this.choose(this.jjId);
    if (this.openRank) RkCpRk.Show(this.jjId, RnkCptM.I.openAgainPeriod);
    this.openRank = false;
  }

  /** The ranking is newer than the boss's record. */
  private rankArrived({ JJId, Type, MyRank }: S2CBangDanJJRankInfo): void {
    if (Type === Period.present && Math.max(0, MyRank) !== RnkCptM.I.getData(JJId)?.MyRank)
      RnkCptN.I.c_C2SBangDanJJInfo();
  }

  private choose(jjId: number): void {
    const { datas } = RnkCptM.I;
    this.jjId = jjId || (datas.find(({ JJId }) => RnkCptM.I.getMonsterConfigByJJId(JJId))?.JJId ?? 0);
    RnkCptM.I.setRedChecked(this.jjId);
    this.strip.show(datas.map(({ JJId }) => RnkCptM.I.isShowRedDotByJJID(JJId)));
    this.updatePanel();
  }

  private updatePanel(): void {
    const model = RnkCptM.I;
    const boss = model.getData(this.jjId);
    const monster = model.getMonsterConfigByJJId(this.jjId);
    if (!boss || !monster) return;
    const { MyRank, Damage, TDamage } = boss;
    const { MaxTimes } = Config.I.Cfg_BangDanJJ;
    const isAwake = boss.State !== 0;
    showBoss(this.avatar, monster.AnimId);
    this.bossName.string = monster.Name;
    this.leftAwardCount = model.awardsLeft(this.jjId);
    this.awakeTips.active = this.btnFight.active = isAwake;
    this.sleepText.active = !isAwake;
    this.btnSweep.active = boss.HaveFight > 0 && this.leftAwardCount > 0;
    this.lblFightCount.string = `${boss.LeftTimes}${MaxTimes ? `/${MaxTimes}` : ''}`;
    this.lblAwardCount.string = isAwake ? `剩余${this.leftAwardCount}次` : '';
    this.lblReset.string = `每日${model.getAddTimes()}点恢复至上限`;
    this.timerTitle.string = isAwake ? '距离结算还有：' : '距离BOSS苏醒还有：';
    this.uptPerS();

    this.myRank.active = isAwake && MyRank > 0;
    this.notRanked.active = !this.myRank.active;
    this.rankNumber.string = MyRank;
    this.bestDamage.string = `您本期最高伤害${inGreen(ConvertNum(Damage))}`;
    this.nextRank.node.active = TDamage > 0;
    this.nextRank.string = `达到${inGreen(ConvertNum(TDamage))}可提升至<color=#f16e31>${MyRank - 1}</color>名`;
  }

  /** A jump is only raised once its function has been found open. */
  private makeWay({ Cfg }: LinkParam): void {
    const id = Cfg?.FuncId ?? 0;
    if (
      !COVERED_LINKS.includes(id) ||
      (id === RECHARGE && Game.I.nocharge && Game.I.platform === PlatformEnum.weGameIos)
    )
      return;
    if (id === BossFn.rankChallenge) {
      Views.RkCpBS.I?.colse();
      Views.RwdPev.I?.colse();
    }
    Views.RkBSTp.I?.colse();
  }
}
