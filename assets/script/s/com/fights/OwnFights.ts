import { BtlCfg } from '#m/cfg/BtlCfg';
import type { BATTLE_TYPE } from '#m/cfg/battleKinds';
import { MapCfg } from '#m/cfg/MapCfg';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { NO_ANSWER, OpenRequests, type Outcomes } from '#m/ui/OpenRequests';
import { single } from '#m/uts/single';
import { CommonNet } from '#s/com/CommonNet';
import { SetM } from '#s/m/set/SetM';
import type { RequestId, S2CBattlefieldReport, Sent } from '#types/proto';

/** A fight that the player has asked for, or agreed to. */
export interface OwnFight {
  kinds: BATTLE_TYPE | readonly BATTLE_TYPE[];
  /** After its result, shows again where he began it. */
  back?(): void;
  /** In place of `back` while hosting runs. */
  hosted?(): void;
}

/** It is on the screen. */
const isOn = (fight: OwnFight | null) => BtlCfg.I.isFight && [fight?.kinds].flat().includes(BtlCfg.I.fightType);

/** The windows close when a fight of the player's own starts, and its result leads back to where he began it. */
export class OwnFights {
  static get I(): OwnFights {
    return single(OwnFights);
  }

  private own: OwnFight | null = null;
  /** No result follows. */
  private isReplay = false;
  /** The `Idx` of the latest fight on the screen. */
  private shown = 0;

  init(): void {
    E.I.addE(EId.On_FIGHT_STAR, ({ Idx }) => (this.shown = Idx), this);
    E.I.addE(EId.On_FIGHT_REAL_END, (_win, report) => this.isReplay && this.over(report), this);
    E.I.addE(EId.On_FightResult_Close, this.over, this);
  }

  /** Like `ask` of `NetBse`. */
  ask<Q, A>(
    fight: OwnFight,
    request: RequestId<Q, A>,
    message?: Sent<NoInfer<Q>>,
    outcomes: Outcomes<NoInfer<A>> = {},
  ): void {
    const before = this.own;
    const refused = (tag: number) => {
      // Many a fight is answered at its end.
      if (tag === NO_ANSWER) return;
      this.callOff(fight);
      // A second tap is refused because of the fight that the first has begun.
      if (isOn(before)) this.own ??= before;
      outcomes.refused?.(tag);
    };
    if (OpenRequests.I.ask(request, message, { ...outcomes, refused })) this.expect(fight);
  }

  /** Plays what was stored. While a map loads, the scene ends it without showing it. */
  watch(fight: OwnFight, reports: readonly S2CBattlefieldReport[]): void {
    if (MapCfg.I.isLoadMapComplete) {
      this.expect(fight);
      this.isReplay = true;
    }
    for (const report of reports) E.I.onE(EId.On_FIGHT_RECEIVE_PROTO, report);
  }

  /** For one that comes without a request of its own: after a match, or when a partner has agreed. */
  expect(fight: OwnFight): void {
    this.own = fight;
    this.isReplay = false;
    CommonNet.I.fightNeedCloseAll = true;
  }

  callOff(fight: OwnFight): void {
    if (this.own !== fight) return;
    this.own = null;
    CommonNet.I.fightNeedCloseAll = false;
  }

  /** One that comes while a map loads is never shown. Any other end, while the own fight is still to begin, is an earlier one's. */
  private over(report?: S2CBattlefieldReport | null): void {
    const { own } = this;
    // The popup of a new pet says it, too, in the middle of the fight.
    if (!report && isOn(own)) return;
    const isEarlier = CommonNet.I.fightNeedCloseAll && (!report || report.Idx === this.shown);
    if (!own || isEarlier || (report && ![own.kinds].flat().includes(report.T))) return;
    this.callOff(own);
    if (SetM.I.AutoHelperState) own.hosted?.();
    else own.back?.();
  }
}
