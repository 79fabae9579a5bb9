import { Config } from '#m/cfg/Config';
import { ModBse } from '#m/ui/ModBse';
import { single } from '#m/uts/single';
import type * as proto from '#types/proto';
import { sidesOf } from './bracket';
import { MatchState, type NBAActId, PeakStage } from './ids';

/** A match is void when nobody was ready for it. */
export const isPending = ({ State, SelfReady, TargetReady }: proto.S2CNBAMatch) =>
  State === MatchState.waiting || (State === MatchState.starting && (SelfReady || TargetReady));

/** The peak contest: its stage, the role's part in it, and the bracket. */
export class TopCpM extends ModBse {
  static get I(): TopCpM {
    return single(TopCpM);
  }

  /** A member of `PeakStage`. */
  State: number = PeakStage.before;
  /** Above 0 while the server plays for the role. */
  NBAAuto = 0;
  /** The role is expected in the stage that runs. */
  isDue = false;
  AutoFit = false;
  Scroce = 0;
  Rank = 0;
  NearByTarget: proto.S2CNearbyTarget | null = null;
  MatchInfo: proto.S2CNBAMatch | null = null;
  signUps: proto.S2CNBASignCount | null = null;
  champion: proto.S2CNBALastWin | null = null;
  finals: proto.S2CNBAFinalData | null = null;
  final_PId = 0;

  get final_MC(): string {
    return this.getNBAFiPrize(this.final_PId)?.Name ?? '';
  }

  getActInfo(actId: NBAActId) {
    return Config.I.Cfg_Active_Data[actId];
  }

  getBMNum(): { Count: number; Self: boolean } {
    return this.signUps ?? { Count: 0, Self: false };
  }

  getMaxP(): number {
    return Math.trunc(Number(Config.I.Cfg_Config_NBA_Data.MaxPlayers));
  }

  getNLWi(): proto.S2CNBALastWin | null {
    return this.champion;
  }

  getNBAFiPrize(prizeId: number) {
    return Config.I.Cfg_NBAFinalPrize_Data.find(({ Id }) => Id === prizeId);
  }

  maySignUp(): boolean {
    const { Count, Self } = this.getBMNum();
    return this.State === PeakStage.signUp && !Self && !this.NBAAuto && Count < this.getMaxP();
  }

  /** The two who meet in a pair of the bracket, as far as they are known. */
  playersOf(pair: number): (proto.NBAPlayer | undefined)[] {
    const { Players = [], Pairs = [] } = this.finals ?? {};
    const winners = Pairs.map(({ Winner }) => Winner);
    const ids = Players.map(({ UserId }) => UserId);
    return sidesOf(ids, winners, pair).map((id) => Players[ids.indexOf(id)]);
  }
}
