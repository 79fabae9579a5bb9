import type { Node } from '#engine';
import { GmMgr } from '#m/mgr/GmMgr';
import { RoleM } from '#m/mgr/RoleM';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { Views } from '#m/ui/Views';
import { Now } from '#m/uts/serverClock';
import { TaskQueue, type TimerHandle } from '#m/uts/TaskQueue';
import type * as proto from '#types/proto';
import { BoxState, FinState, isUpper, KnockTab, LAST_ROUND, ROUNDS, Stage } from './ids';
import type { RRPlayer } from './pairings';
import * as pairings from './pairings';
import { lookAgain } from './rules';
import { ZszzM } from './ZszzM';
import { ZszzN } from './ZszzN';

const POLL_MS = 1500;
const MOST_POLLS = 3;
const POPUP_DROP = 30;
const BOXES: Record<FinState, BoxState> = {
  [FinState.Ahead]: BoxState.ahead,
  [FinState.Bet]: BoxState.bet,
  [FinState.Fight]: BoxState.fight,
  [FinState.FShow]: BoxState.decided,
};

/** The knock-out of one season: the round and its phase, the zones' pairings, support rates and the player's bets. */
export class KnockOut {
  _round = 1;
  /** When the round began; 0 until the server has told it. */
  _roundT = 0;
  _FinState = FinState.Bet;
  _betinfo: proto.ZSBet[] = [];
  /** The furthest rounds: this season's, and the best of all. */
  _FinMyRank = 0;
  _FinBestRank = 0;

  private readonly _gainstInfo: Partial<Record<number, proto.RegionAgainstInfo>> = {};
  /** By zone: those of the zone that was asked for last, and of the player's own. */
  private _RRPlayers: Partial<Record<number, pairings.Pairings>> = {};
  private _isRecAgainstInfo = false;
  private readonly _scrollTo = Array<boolean>(ROUNDS + 1).fill(false);
  private askedZone = 0;
  private _Fintimer: TimerHandle | null = null;
  private _sendtimer: TimerHandle | null = null;

  /** A season that is over leaves no timer behind. */
  stop(): void {
    TaskQueue.I.clearTimeout(this._Fintimer);
    TaskQueue.I.clearInterval(this._sendtimer);
  }

  // The round and its phase

  get Round(): number {
    return this._round;
  }

  setRound({ Round, StartTime }: proto.S2CZSFinStateNotice): void {
    const isNew = Round !== this._round;
    this._round = Round;
    this._roundT = StartTime;
    this.setFinState(isNew);
  }

  getFinState(round = this._round): FinState {
    if (round !== this._round) return round < this._round ? FinState.FShow : FinState.Ahead;
    return this._FinState;
  }

  isFightShow(round = this._round): boolean {
    return round === this._round && this._FinState === FinState.FShow;
  }

  getPlayerState(round: number): BoxState {
    return BOXES[this.getFinState(round)];
  }

  /** When the phase ends. */
  getEndTime(): number {
    return this.phaseEnds()[this._FinState - FinState.Bet];
  }

  /** The tab of the knock-out window that shows the round. */
  getTDJS(): KnockTab {
    if (this._round === LAST_ROUND) return KnockTab.finals;
    return isUpper(this._round) ? KnockTab.upper : KnockTab.lower;
  }

  /** Follows the clock. A new round is a change even if its phase is that of the one before. */
  setFinState(isNewRound = false): void {
    if (!this._roundT) return;
    const [betEnd, fightEnd] = this.phaseEnds();
    const now = Now();
    const state = now < betEnd ? FinState.Bet : now < fightEnd ? FinState.Fight : FinState.FShow;
    const hasChanged = isNewRound || state !== this._FinState;
    this._FinState = state;
    TaskQueue.I.clearTimeout(this._Fintimer);
    if (state < FinState.FShow) this._Fintimer = lookAgain(this.getEndTime(), () => this.setFinState());
    if (!hasChanged) return;
    E.I.onE(EId.On_FinStateInfo);
    if (Views.Zszz.I || Views.ZSDZXX.I) this.sendAgainstInfo();
    if (state < FinState.FShow) E.I.onE(EId.On_CloseReport);
  }

  // The pairings

  /** Asks for the shown zone and the player's own, and again until the reply has caught up with the phase. */
  sendAgainstInfo(): void {
    const ask = () => {
      const { curRegionId, myRegionId } = ZszzM.I;
      this.askAgainstInfo(curRegionId);
      if (myRegionId !== curRegionId) this.askOwnZone();
    };
    ask();
    TaskQueue.I.clearInterval(this._sendtimer);
    this._sendtimer = null;
    if (ZszzM.I.stage >= Stage.Over) return;
    let polls = 0;
    this._sendtimer = TaskQueue.I.setInterval(() => {
      const { isOpen, stage } = ZszzM.I;
      if (!isOpen || ++polls > MOST_POLLS || this._isRecAgainstInfo || stage >= Stage.Over) {
        TaskQueue.I.clearInterval(this._sendtimer);
      } else ask();
    }, POLL_MS);
  }

  /** Only the reply for the zone that was asked for last counts. */
  askAgainstInfo(zone: number): void {
    if (zone !== this.askedZone) this._isRecAgainstInfo = false;
    this.askedZone = zone;
    ZszzN.I.sendAgainstInfo(zone);
  }

  /** For the player's own fights, whichever zone is shown. */
  askOwnZone(): void {
    const { myRegionId } = ZszzM.I;
    if (myRegionId) ZszzN.I.sendAgainstInfo(myRegionId);
  }

  setAgainstInfo({ Info }: proto.S2CZSAgainstInfo): void {
    const zone = Info?.RegionId ?? 0;
    const own = ZszzM.I.myRegionId;
    const isForPages = !zone || zone === this.askedZone;
    if (!isForPages && zone !== own) return;
    if (isForPages) this._isRecAgainstInfo = pairings.isCaughtUp(Info, this._round, this.isFightShow());
    if (!Info || !zone) return;
    if (isForPages) ZszzM.I.curRegionId = zone;
    this._gainstInfo[zone] = Info;
    const rounds = pairings.pairingsOf(Info);
    pairings.keepRates(rounds, this._RRPlayers[zone] ?? {});
    const { [own]: ownRounds, [this.askedZone]: shownRounds } = this._RRPlayers;
    this._RRPlayers = { [own]: ownRounds, [this.askedZone]: shownRounds, [zone]: rounds };
    this.mergeBets();
    E.I.onE(EId.On_GainstInfo);
  }

  getRRPlayers(zone: number, round: number): RRPlayer[] {
    return this._RRPlayers[zone]?.[round] ?? [];
  }

  /** Those who sit the round out, to be listed behind its `count` pairs. Each is a record without a side B. */
  getByeData(round: number, count: number, zone = ZszzM.I.curRegionId): RRPlayer[] {
    const info = this._gainstInfo[zone];
    const rounds = this._RRPlayers[zone];
    return info && rounds && count ? pairings.byesOf(info, rounds, round) : [];
  }

  getPlayerShow(zone: number, userId: number): proto.ZSFinalPlayer | undefined {
    return this._gainstInfo[zone]?.PlayerInfo.find(({ UserId }) => UserId === userId);
  }

  /** The seed from 0, or -1. */
  getPlayerPos(zone: number, userId: number): number {
    return this._gainstInfo[zone]?.PlayerInfo.findIndex(({ UserId }) => UserId === userId) ?? -1;
  }

  /** The furthest round that the player has reached; 14 is the zone's champion. */
  getMyRank(): number {
    const info = this._gainstInfo[ZszzM.I.myRegionId];
    return info ? pairings.furthestRound(info, RoleM.I.userID, this.isFightShow(LAST_ROUND)) : 0;
  }

  // Bets and support

  get gbetinfo(): readonly proto.ZSBet[] {
    return this._betinfo;
  }

  setBets(bets: proto.ZSBet[]): void {
    this._betinfo = bets;
    this.mergeBets();
  }

  sendSupportRate(zone: number, round: number): void {
    ZszzN.I.sendSupportRate(zone, round);
  }

  setSupportRate(rates: proto.S2CZsSupportRate): void {
    const rounds = this._RRPlayers[rates.RegionId];
    if (rounds) pairings.addRates(rounds, rates);
  }

  // What the pages remember and share

  getScrollTo(round: number): boolean {
    return this._scrollTo[round];
  }

  setScrollTo(round: number, value = true): void {
    this._scrollTo[round] = value;
  }

  resetScrollTo(): void {
    this._scrollTo.fill(false);
  }

  /** By this the server knows the fights of a pairing. */
  reportKey(zone: number, round: number, first: number, second: number): string {
    const inOrder = round === LAST_ROUND || this.getPlayerPos(zone, first) <= this.getPlayerPos(zone, second);
    const [upper, lower] = inOrder ? [first, second] : [second, first];
    const { ChannelId = 0, Session = 0 } = ZszzM.I.getStateInfo() ?? {};
    return `${ChannelId}:${Session}:${zone}:${round}_${upper}:${lower}`;
  }

  /** Lists the fights of a pairing below the node. `play` takes the place of the replay. */
  showFightIt(
    node: Node,
    zone: number,
    round: number,
    first: number,
    second: number,
    play?: (type: number, fightKey: string) => void,
  ): void {
    if (first <= 0 || second <= 0) return;
    const foot = node.toWorld({ x: node.width * (0.5 - node.anchorX), y: -node.height * node.anchorY });
    const { x, y } = GmMgr.I.topUI.toLocal(foot);
    Views.ZSFigIt.Show(this.reportKey(zone, round, first, second), { x, y: y - POPUP_DROP }, play);
  }

  private phaseEnds(): [bet: number, fight: number, show: number] {
    const { BetInterval = 0, FightInterval = 0, ResultShowInterval = 0 } = ZszzM.I.getStateInfo() ?? {};
    const betEnd = this._roundT + BetInterval;
    return [betEnd, betEnd + FightInterval, betEnd + FightInterval + ResultShowInterval];
  }

  private mergeBets(): void {
    for (const [zone, rounds] of Object.entries(this._RRPlayers)) {
      const bets = this._betinfo.filter(({ RegionId }) => RegionId === Number(zone));
      if (rounds) pairings.addBets(rounds, bets);
    }
  }
}
