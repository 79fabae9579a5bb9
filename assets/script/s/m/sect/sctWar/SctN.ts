import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { NetBse } from '#m/ui/NetBse';
import { single } from '#m/uts/single';
import { intoTheScene } from '#s/reg/GameRunTime';
import type * as proto from '#types/proto';
import { ProtoId } from '#types/proto';
import { SctM } from './SctM';

/** The messages of the sect war. */
export class SctN extends NetBse {
  static get I(): SctN {
    return single(SctN);
  }

  override init(): void {
    const bus = E.I;
    this.hear(ProtoId.S2CSectWarData_ID, this.onWar);
    this.hear(ProtoId.S2CSectWarJoin_ID, this.onJoined);
    this.hearDone(ProtoId.S2CSectWarLeave_ID, this.onLeft);
    this.hearDone(ProtoId.S2CSectWarCityPrize_ID, this.onCityPrize);
    this.hearDone(ProtoId.S2CSectWarRankPrize_ID, ({ Type }) => bus.onE(EId.On_SWGScorePrize, Type));
    this.hear(ProtoId.S2CSectWarRank_ID, EId.On_SectGetRank);
    this.hear(ProtoId.S2CSectWarLeader_ID, EId.On_SectLeaderData);
    this.hear(ProtoId.S2CSectWarMapData_ID, this.onMap);
    this.hear(ProtoId.S2CSectWarWarrior_ID, this.onStatue);
    this.hear(ProtoId.S2CSectWarMyScore_ID, this.onScore);
    this.hear(ProtoId.S2CSectWarPVPCD_ID, this.onCd);
    this.hear(ProtoId.S2CSectWarDieMost_ID, this.onEasyPrey);
    this.hear(ProtoId.S2CSectWarWinner_ID, EId.On_SectWarWinner);
    this.hear(ProtoId.S2CSectWarOpenBox_ID, EId.On_SectWarOpenBox);
    this.hear(ProtoId.S2CSectWarByKilled_ID, EId.On_SctWarByKilled);
    this.hear(ProtoId.S2CSectWarScorePrize_ID, EId.On_SctWarGetScoreP);
    this.hear(ProtoId.S2CSectWarAutoPrize_ID, EId.On_SWAutoPrzie);
    this.hear(ProtoId.S2CSectWarPrizeReport_ID, EId.On_S2CSWPReport);
  }

  s_SectWarD(): void {
    this.send(ProtoId.C2SSectWarData_ID);
  }

  s_Join(): void {
    this.ask(ProtoId.C2SSectWarJoin_ID, { CityId: SctM.I.CurrCity }, intoTheScene);
  }

  s_Leave(): void {
    this.ask(ProtoId.C2SSectWarLeave_ID);
  }

  s_GetPanWarPrize(Layer: number): void {
    this.ask(ProtoId.C2SSectWarCityPrize_ID, { Layer });
  }

  s_GScoreRank(Type: number): void {
    this.send(ProtoId.C2SSectWarRank_ID, { Type });
  }

  s_GScorePrize(Type: number): void {
    this.ask(ProtoId.C2SSectWarRankPrize_ID, { Type });
  }

  s_SectLeaderD(): void {
    this.send(ProtoId.C2SSectWarLeader_ID);
  }

  s_SWClearPVPCD(outcome: { done?(): void; refused?(): void } = {}): void {
    this.ask(ProtoId.C2SSectWarClearCD_ID, {}, outcome);
  }

  s_OpenBox(Id: number): void {
    this.ask(ProtoId.C2SSectWarOpenBox_ID, { Id });
  }

  private onWar(war: proto.S2CSectWarData): void {
    SctM.I.sWarData(war);
    SctM.I.GetWarPrizeLI = war.GetWarPrize;
    E.I.onE(EId.On_SectWarData, war);
  }

  private onJoined({ Tag, CityId }: proto.S2CSectWarJoin): void {
    if (!Tag) SctM.I.CurrCity = CityId;
  }

  private onLeft(): void {
    SctM.I.NearPlayerData = null;
    SctM.I.MyScoreData = null;
    E.I.onE(EId.On_CityWarLeave);
  }

  private onCityPrize({ Layer }: proto.S2CSectWarCityPrize): void {
    SctM.I.GetWarPrizeLI = [...SctM.I.GetWarPrizeLI, Layer];
    E.I.onE(EId.On_SWGetCityPrize, Layer);
  }

  private onMap(map: proto.S2CSectWarMapData): void {
    const { City } = map;
    const cities = SctM.I.gWarData?.CityData ?? [];
    const at = cities.findIndex(({ CityId }) => CityId === City?.CityId);
    SctM.I.SctMapData = map;
    if (City && at >= 0) cities[at] = City;
    if (City) E.I.onE(EId.On_SectWarMapData, City);
  }

  private onStatue(statue: proto.S2CSectWarWarrior): void {
    SctM.I.SectWarWarrior = statue;
    E.I.onE(EId.On_SectWarWarrior, statue);
  }

  private onScore(score: proto.S2CSectWarMyScore): void {
    SctM.I.MyScoreData = score;
    E.I.onE(EId.On_SectWarMyScore, score);
  }

  private onCd({ Time }: proto.S2CSectWarPVPCD): void {
    if (SctM.I.MyScoreData) SctM.I.MyScoreData.PVPCD = Time;
    E.I.onE(EId.On_SectWarPVPCD, Time);
  }

  private onEasyPrey({ PlayerId }: proto.S2CSectWarDieMost): void {
    SctM.I.DisPlayerId = PlayerId;
    E.I.onE(EId.On_SectDieMostPlayer, PlayerId);
  }
}
