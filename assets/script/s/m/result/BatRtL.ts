import { Component, type Node } from '#engine';
import { isStageFight } from '#m/cfg/battleKinds';
import { ResMgr } from '#m/mgr/ResMgr';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { NetMgr } from '#m/net/NetMgr';
import { RESULT_TITLES } from '#m/ui/windowDress';
import { single } from '#m/uts/single';
import { TaskQueue, type TimerHandle } from '#m/uts/TaskQueue';
import { GainNews } from '#s/com/notice/GainNews';
import { ProtoId, type S2CBattlefieldReport, type S2CPrizeReport } from '#types/proto';
import { BatM } from './BatM';
import { BatRst } from './BatRst';
import { BatRtN } from './BatRtN';
import { Outcome } from './kinds';

type Fight = S2CBattlefieldReport;
type Prize = S2CPrizeReport;

/** A replay has no prize, and a prize can be lost with the line. */
const PRIZE_WAIT_MS = 10_000;

const belongs = (prize: Prize, fight: Fight) => prize.Idx === fight.Idx || !prize.Idx;

/** Runs a function when its node ends. */
class Farewell extends Component {
  say = () => {};

  override onEnd(): void {
    this.say();
  }
}

/**
 * The logic of fight results: brings a fight's end and its prize together, in whichever order they come.
 *
 * Every prize is claimed once and every fight ends in one `On_FightResult_Close`, with or without a panel. A prize that
 * comes much too late ends in another, for what a feature does after a win has waited for it. The stage's line has not.
 */
export class BatRtL {
  static get I(): BatRtL {
    return single(BatRtL);
  }

  private playing: Fight | undefined;
  /** Prizes that came during a playback. */
  private early: Prize[] = [];
  /** Ended fights whose prize has not come. */
  private readonly waiting = new Map<Fight, TimerHandle>();
  private readonly taken = new WeakSet<Prize>();
  private readonly unclaimed = new Set<Prize>();
  /** Results whose end is still to be told. A sweep has no fight. */
  private readonly untold = new Map<Prize, Fight | undefined>();
  private closedWithoutPrize: Fight | undefined;
  /** The latest report, until its fight ends on the screen. A fight that comes while a map loads is never shown. */
  private unseen: Fight | undefined;
  private latest: Prize | undefined;

  init(): void {
    E.I.hear(ProtoId.S2CBattlefieldReport_ID, (report) => (this.unseen = report), this);
    E.I.addE(EId.On_FIGHT_STAR, this.fightStarted, this);
    E.I.addE(EId.On_FIGHT_REAL_END, this.fightEnded, this);
    E.I.addE(EId.On_PrizeReport, this.prizeArrived, this);
    E.I.addE(EId.On_Game_Stop, this.onDrop, this);
  }

  onDrop(): void {
    for (const fight of this.waiting.keys()) this.stopWaiting(fight);
    this.unclaimed.clear();
    this.untold.clear();
    this.unseen = undefined;
  }

  /** A fight has ended whose result is still to come, or to be closed. */
  get awaitsResult(): boolean {
    return this.waiting.size > 0 || this.isResultOpen;
  }

  /** A result has come, and is still to be closed. */
  get isResultOpen(): boolean {
    return this.untold.size > 0;
  }

  getReward(): Prize | null {
    return BatRtN.I.curPrizeReport;
  }

  /** From now on the prize is to be claimed, and the end of its result to be told. Asking again changes nothing. */
  open(prize: Prize, fight?: Fight): void {
    if (this.latest === prize) return;
    this.latest = prize;
    this.taken.add(prize);
    this.unclaimed.add(prize);
    const late = prize.Idx === this.closedWithoutPrize?.Idx ? this.closedWithoutPrize : undefined;
    if (fight || !late || !isStageFight(late.T)) this.untold.set(prize, fight ?? late);
  }

  /** Claims the prize, the latest one when none is named. */
  getBattlePrize(prize = this.latest): void {
    if (!prize || !this.unclaimed.delete(prize)) return;
    GainNews.I.list(prize.Items, true);
    NetMgr.I.sendMessage(ProtoId.C2SGetBattlePrize_ID, {});
  }

  /** Claims the prizes of a draw, which the server holds until they have been shown. */
  sBattlePrice(): void {
    NetMgr.I.sendMessage(ProtoId.C2SGetBattlePrize_ID, {});
  }

  /** For a prize that the server has given already. */
  waive(prize: Prize): void {
    this.unclaimed.delete(prize);
  }

  /** Tells the game that the result is over. */
  clearfieldReport(prize = this.latest): void {
    if (!prize) return;
    const fight = this.untold.get(prize);
    if (this.untold.delete(prize)) E.I.onE(EId.On_FightResult_Close, fight);
  }

  finish(prize: Prize): void {
    this.getBattlePrize(prize);
    this.clearfieldReport(prize);
  }

  /** Finishes the result when its panel ends, also when that is swept off the screen. */
  finishWith(panel: Node, prize: Prize): void {
    panel.addComponent(Farewell).say = () => this.finish(prize);
  }

  private fightStarted(fight: Fight): void {
    this.playing = fight;
    // On a slow line they would still be coming while the first result is read.
    for (const title of RESULT_TITLES) ResMgr.I.getPrefab(title);
  }

  private fightEnded(win: number, fight: Fight): void {
    // Of a chain the next has begun by now.
    if (this.playing === fight) this.playing = undefined;
    if (this.unseen?.Idx === fight.Idx) this.unseen = undefined;
    const kept = this.getReward();
    const prizes = new Set(kept && !this.taken.has(kept) ? [...this.early, kept] : this.early);
    this.early = [];
    const own = [...prizes].find((prize) => belongs(prize, fight));
    for (const prize of prizes) this.present(prize, prize === own ? fight : undefined);
    if (own) return;
    if (BatRst.hasPanel(fight.T, win > 0 ? Outcome.win : Outcome.loss)) {
      this.waiting.set(
        fight,
        TaskQueue.I.setTimeout(() => this.closeWithoutPrize(fight), PRIZE_WAIT_MS),
      );
    } else this.closeWithoutPrize(fight);
  }

  private prizeArrived(message: Prize): void {
    const prize = this.getReward() ?? message;
    const fight = [...this.waiting.keys()].find((ended) => belongs(prize, ended));
    if (fight) this.stopWaiting(fight);
    if (fight || !this.playing) this.present(prize, fight ?? this.takeUnseen(prize));
    else this.early.push(prize);
  }

  private takeUnseen({ Idx }: Prize): Fight | undefined {
    const fight = this.unseen?.Idx === Idx ? this.unseen : undefined;
    if (fight) this.unseen = undefined;
    return fight;
  }

  private present(prize: Prize, fight: Fight | undefined): void {
    BatRtN.I.curPrizeReport = prize;
    if (fight) BatM.I._fightData = fight;
    this.open(prize, fight);
    BatRst.show(prize);
  }

  private closeWithoutPrize(fight: Fight): void {
    this.stopWaiting(fight);
    this.closedWithoutPrize = fight;
    E.I.onE(EId.On_FightResult_Close, fight);
  }

  private stopWaiting(fight: Fight): void {
    const timer = this.waiting.get(fight);
    if (timer) TaskQueue.I.clearInterval(timer);
    this.waiting.delete(fight);
  }
}
