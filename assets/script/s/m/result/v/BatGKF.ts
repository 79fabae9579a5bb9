/*
 * Fills the panel of a lost fight according to the battle type. `showData` first lets `begin`
 * settle `FBType`, then plays the title and picks at most one layout: a final, sparring, a retry
 * or a bare button. Each of these layouts starts the countdown, and `showHints` comes last because
 * it may replace that countdown. A type with no layout of its own gets only what `begin` and
 * `showHints` set up.
 */
import { Animation, Label, type Node } from '#engine';
import { BATTLE_TYPE } from '#m/cfg/battleKinds';
import { UIMgr } from '#m/ui/UIMgr';
import { RewardM } from '#s/com/model/RewardM';
import { TopCpM } from '#s/m/arena/topCpt/TopCpM';
import { ViewBlock } from '#s/uts/ViewBlock';
import { DOMAIN_DUELS, DREAM_LAND_FIGHTS, PEAK_FINALS } from '../kinds';
import { backToPeakContest } from './leaveResult';
import { SetbackPanel } from './SetbackPanel';

const LONG_COUNTDOWN = 5;
const TITLE_DROP_SECONDS = 0.5;

/** The panel of a lost fight. */
export class BatGKF extends SetbackPanel {
  titleNode!: Node;
  /** The contest block: the placing, its rewards and the button `cl_quit`. */
  node_3!: Node;
  placing!: Node;
  finalName!: Label;
  lab_num!: Label;
  rewards!: Node;
  n_prize!: Node;
  cl_quit!: Node;
  isDFJJ = false;

  showData(battleType = 0, overRound = 0): void {
    // `begin` replaces a zero type with the one held by `BatRst`, so the checks below read
    // `this.FBType` and not the argument. The recharge offer is ruled out when `battleType` is
    // `QieCuo`.
    this.begin(battleType, battleType !== BATTLE_TYPE.QieCuo);
    const type = this.FBType;
    this.isDFJJ = PEAK_FINALS.includes(type);
    this.showTitle();
    if (this.isDFJJ) this.showFinal();
    else if (type === BATTLE_TYPE.QieCuo) this.showSparring();
    else if (DREAM_LAND_FIGHTS.includes(type)) this.showRetry();
    else if (DOMAIN_DUELS.includes(type)) this.showBare();
    // The tip goes on the paper or outside it depending on whether `bgLayout` is active, so
    // `showBare` must have run by now.
    this.showHints(overRound);
  }

  override closeUI(): void {
    // Repeats the check in `super.closeUI`, so that a panel already gone does not send the player
    // to the contest again.
    if (this.isValid && this.isDFJJ) backToPeakContest();
    super.closeUI();
  }

  private showTitle(): void {
    const play = (title: Node) => {
      const motion = title.getComponent(Animation);
      motion?.play('animation');
      // The timer belongs to the animation component, not to the panel, so
      // `unscheduleAllCallbacks` in `startCountdown` does not cancel the second clip.
      motion?.scheduleOnce(() => motion.play('animation2'), TITLE_DROP_SECONDS);
    };
    UIMgr.I.createUi({ prefabName: 'e/prefab/batRst/BatFal', parent: this.titleNode, callFunc: play });
  }

  private showFinal(): void {
    const { final_MC, final_PId } = TopCpM.I;
    const prize = RewardM.I.gReward(TopCpM.I.getNBAFiPrize(final_PId)?.Prize);
    this.finalName.string = this.FBType === BATTLE_TYPE.DFJJ_YX ? '英雄赛最终名次' : '天梯赛最终名次';
    this.lab_num.string = final_MC;
    this.rewards.active = prize !== '';
    ViewBlock.ShowItems(this.n_prize, prize, true, true);
    this.showContest();
  }

  private showSparring(): void {
    this.placing.active = this.rewards.active = false;
    // Time and text are set before the countdown starts, because its first step writes them at
    // once: 5 shows immediately, 1 after four seconds, and the panel closes on the fifth tick.
    this.timeNum = LONG_COUNTDOWN;
    this.btnStr = '确定';
    this.showContest();
  }

  private showContest(): void {
    this.node_1.active = this.node_2.active = false;
    this.node_3.active = true;
    // The countdown must write on this block's button, so the label is swapped before the first
    // step runs.
    this.btnLbl = this.cl_quit.need('Label', Label);
    this.startCountdown();
  }

  private showRetry(): void {
    this.btnBox.active = true;
    this.timeNum = LONG_COUNTDOWN;
    this.btnStr = '重新挑战';
    this.startCountdown();
  }

  private showBare(): void {
    this.bgLayout.node.active = this.exitTmBtn.active = false;
    this.btnBox.active = true;
    this.btnStr = '确定';
    this.startCountdown();
  }
}
