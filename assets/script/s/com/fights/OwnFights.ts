import { BtlCfg } from '#m/cfg/BtlCfg';
import { BATTLE_TYPE, isStageFight } from '#m/cfg/battleKinds';
import { MapCfg } from '#m/cfg/MapCfg';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { comeBack } from '#m/ui/comeBack';
import { Heralds } from '#m/ui/Heralds';
import { OpenRequests, type Outcomes } from '#m/ui/OpenRequests';
import { single } from '#m/uts/single';
import { MissedResults } from '#s/m/result/MissedResults';
import { ResultPlugs } from '#s/m/result/ResultPlugs';
import { SetM } from '#s/m/set/SetM';
import { isKeptByFight } from '#s/m/stage/stageFights';
import { GameRunTime } from '#s/reg/GameRunTime';
import type { MessageId, S2CBattlefieldReport, Sent } from '#types/proto';
import { CommonNet } from '../CommonNet';

/** A fight that the player has asked for, or agreed to. */
export interface OwnFight {
  /** What can come of it. The end of any other fight is not its end. */
  kinds: BATTLE_TYPE | readonly BATTLE_TYPE[];
  /** Shows again where he began it. Not called when he has gone elsewhere meanwhile. */
  back?(): void;
  /** In place of `back` while hosting runs. */
  hosted?(): void;
  /** What he is told while another fight keeps him from it. */
  held?: string;
}

/** The windows stand beside the one, and before the other. */
const KEEP_WINDOWS: readonly number[] = [BATTLE_TYPE.SL_FIGHT_PREVIEW, BATTLE_TYPE.STAGE_MONSTER];

const isOf = (fight: OwnFight | null, kind: number) => fight !== null && [fight.kinds].flat().includes(kind);

/**
 * Every fight that the player begins goes through here, so that he sees it, and stands afterwards where he stood.
 *
 * The stage's fights give way to it. When it starts the windows close, whether or not its feature has asked here: only
 * what begins by itself (`ResultPlugs.automatic`) and the fights of a scene stay behind them.
 */
export class OwnFights {
  static get I(): OwnFights {
    return single(OwnFights);
  }

  private own: OwnFight | null = null;
  private hasBegun = false;
  private isReplay = false;
  /** Its result has made way for another fight, after which he is led back. */
  private isDue = false;
  /** The kind of the last fight until its result is over: a series starts one fight after the other. */
  private latest = 0;

  init(): void {
    E.I.addE(EId.On_FIGHT_STAR, this.started, this);
    E.I.addE(EId.On_FIGHT_REAL_END, (_win, report) => this.isReplay && this.over(report), this);
    E.I.addE(EId.On_FightResult_Close, this.over, this);
  }

  /** Like `ask` of `NetBse`. False, and nothing is sent, while another fight keeps the player. */
  ask<Q, A>(
    fight: OwnFight,
    request: MessageId<Q>,
    message: Sent<NoInfer<Q>>,
    reply: MessageId<A>,
    outcomes: Outcomes<NoInfer<A>> = {},
  ): boolean {
    if (OpenRequests.I.has(request) || isKeptByFight(fight.held)) return false;
    const refused = (tag: number) => {
      this.callOff(fight);
      outcomes.refused?.(tag);
    };
    this.expect(fight);
    return OpenRequests.I.ask(request, message, reply, { ...outcomes, refused });
  }

  /** Plays what was stored. No result follows. False while another fight keeps the player. */
  watch(fight: OwnFight, reports: readonly S2CBattlefieldReport[]): boolean {
    if (isKeptByFight(fight.held)) return false;
    this.expect(fight);
    this.isReplay = true;
    for (const report of reports) E.I.onE(EId.On_FIGHT_RECEIVE_PROTO, report);
    return true;
  }

  /** For one that comes without a request of its own: after a match, or when a partner has agreed. */
  expect(fight: OwnFight): void {
    this.own = fight;
    this.hasBegun = false;
    this.isReplay = false;
    this.isDue = false;
    CommonNet.I.fightNeedCloseAll = true;
  }

  callOff(fight: OwnFight): void {
    if (this.own !== fight) return;
    this.own = null;
    CommonNet.I.fightNeedCloseAll = false;
  }

  private started({ T }: S2CBattlefieldReport): void {
    const goesOn = T === this.latest;
    const isAwaited = CommonNet.I.fightNeedCloseAll && isOf(this.own, T);
    this.latest = T;
    this.hasBegun ||= isOf(this.own, T);
    // What is swept off the screen would not be said again.
    if (!isStageFight(T)) {
      MissedResults.I.makeWay();
      Heralds.I.makeWay();
    }
    if (isAwaited) CommonNet.I.fightNeedCloseAll = false;
    if (isAwaited || !(goesOn || staysBehind(T))) GameRunTime.I.ClearAll();
  }

  private over(report?: S2CBattlefieldReport | null): void {
    const { own } = this;
    const kind = report?.T ?? 0;
    // In a series, the result of one may be given up while the next is playing.
    if (kind && BtlCfg.I.fightType === kind) return;
    if (kind === this.latest) this.latest = 0;
    // A sweep tells of no fight.
    this.isDue ||= kind ? isOf(own, kind) : this.hasBegun;
    if (!own || !this.isDue || (BtlCfg.I.isFight && !isStageFight(BtlCfg.I.fightType))) return;
    this.own = null;
    this.isReplay = false;
    CommonNet.I.fightNeedCloseAll = false;
    if (SetM.I.AutoHelperState) own.hosted?.();
    else if (own.back) comeBack(own.back);
  }
}

function staysBehind(kind: number): boolean {
  const isInScene = Boolean(MapCfg.I.currentMap?.InstanceType);
  return isInScene || KEEP_WINDOWS.includes(kind) || ResultPlugs.I.automatic[kind]?.() === true;
}
