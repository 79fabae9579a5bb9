import { BtlCfg } from '#m/cfg/BtlCfg';
import { BATTLE_TYPE, isStageFight } from '#m/cfg/battleKinds';
import { MapCfg } from '#m/cfg/MapCfg';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { comeBack } from '#m/ui/comeBack';
import { Heralds } from '#m/ui/Heralds';
import { NO_ANSWER, OpenRequests, type Outcomes } from '#m/ui/OpenRequests';
import { single } from '#m/uts/single';
import { MissedResults } from '#s/m/result/MissedResults';
import { ResultPlugs } from '#s/m/result/ResultPlugs';
import { SetM } from '#s/m/set/SetM';
import { isKeptByFight } from '#s/m/stage/stageFights';
import { GameRunTime } from '#s/reg/GameRunTime';
import type { MessageId, S2CBattlefieldReport, Sent } from '#types/proto';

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

/** How far it has come. */
enum Phase {
  asked,
  playing,
  /** It is over. While another fight is shown, he is not led back yet. */
  over,
}

interface Course {
  fight: OwnFight;
  phase: Phase;
  /** No result follows. */
  isReplay: boolean;
}

/** The windows stand beside the one, and before the other. */
const KEEP_WINDOWS: readonly number[] = [BATTLE_TYPE.SL_FIGHT_PREVIEW, BATTLE_TYPE.STAGE_MONSTER];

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

  private own: Course | null = null;
  /** The kind of the last fight until its result is over: a series starts one fight after the other. */
  private latest = 0;

  init(): void {
    E.I.addE(EId.On_FIGHT_STAR, this.started, this);
    E.I.addE(EId.On_FIGHT_REAL_END, (_win, report) => this.own?.isReplay && this.over(report), this);
    E.I.addE(EId.On_FightResult_Close, this.over, this);
  }

  /** He waits for one to begin. */
  get isAwaited(): boolean {
    return this.own?.phase === Phase.asked;
  }

  /** Whether such a fight is on, from the request to the way back. */
  isOn(kind: BATTLE_TYPE): boolean {
    return this.own !== null && [this.own.fight.kinds].flat().includes(kind);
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
    // One more tap while the fight comes up is refused, and the fight goes on.
    const running = this.isAwaited ? null : this.own;
    const refused = (tag: number) => {
      // Many a fight is answered at its end.
      if (tag === NO_ANSWER) return;
      if (this.own?.fight === fight) this.own = running;
      outcomes.refused?.(tag);
    };
    const isSent = OpenRequests.I.ask(request, message, reply, { ...outcomes, refused });
    if (isSent) this.expect(fight);
    return isSent;
  }

  /** Plays what was stored. False while another fight keeps the player. */
  watch(fight: OwnFight, reports: readonly S2CBattlefieldReport[]): boolean {
    if (isKeptByFight(fight.held)) return false;
    this.own = { fight, phase: Phase.asked, isReplay: true };
    for (const report of reports) E.I.onE(EId.On_FIGHT_RECEIVE_PROTO, report);
    return true;
  }

  /** For one that comes without a request of its own: after a match, or when a partner has agreed. */
  expect(fight: OwnFight): void {
    this.own = { fight, phase: Phase.asked, isReplay: false };
  }

  callOff(fight: OwnFight): void {
    if (this.own?.fight === fight) this.own = null;
  }

  private started({ T }: S2CBattlefieldReport): void {
    const goesOn = T === this.latest;
    const isAwaited = this.isAwaited && this.isOn(T);
    this.latest = T;
    if (isAwaited && this.own) this.own.phase = Phase.playing;
    // What is swept off the screen would not be said again.
    if (!isStageFight(T)) {
      MissedResults.I.makeWay();
      Heralds.I.makeWay();
    }
    if (isAwaited || !(goesOn || staysBehind(T))) GameRunTime.I.ClearAll();
  }

  private over(report?: S2CBattlefieldReport | null): void {
    const { own } = this;
    const kind = report?.T ?? 0;
    // In a series, the result of one may be given up while the next is playing.
    if (kind && BtlCfg.I.fightType === kind) return;
    if (kind === this.latest) this.latest = 0;
    // A sweep tells of no fight.
    if (own && (kind ? this.isOn(kind) : own.phase === Phase.playing)) own.phase = Phase.over;
    if (own?.phase !== Phase.over || (BtlCfg.I.isFight && !isStageFight(BtlCfg.I.fightType))) return;
    this.own = null;
    const { hosted, back } = own.fight;
    if (SetM.I.AutoHelperState) hosted?.();
    else if (back) comeBack(back);
  }
}

function staysBehind(kind: number): boolean {
  const isInScene = Boolean(MapCfg.I.currentMap?.InstanceType);
  return isInScene || KEEP_WINDOWS.includes(kind) || ResultPlugs.I.automatic[kind]?.() === true;
}
