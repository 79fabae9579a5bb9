import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { NetBse } from '#m/ui/NetBse';
import { single } from '#m/uts/single';
import { intoTheScene } from '#s/reg/GameRunTime';
import type * as proto from '#types/proto';
import { ProtoId } from '#types/proto';
import { CtyM } from './CtyM';
import type { Preparing } from './ids';

/** The messages of the city war. */
export class CtyN extends NetBse {
  static get I(): CtyN {
    return single(CtyN);
  }

  override init(): void {
    const bus = E.I;
    this.hear(ProtoId.S2CCityWarData_ID, this.onWar);
    this.relay(ProtoId.S2CCityWarChooseItem_ID, EId.On_DeclareList, ({ CityIds }) => (CtyM.I.decList = CityIds));
    this.hear(ProtoId.S2CCityWarJoin_ID, this.onJoined);
    this.hearDone(ProtoId.S2CCityWarLeave_ID, this.onLeft);
    this.relay(ProtoId.S2CCityWarRank_ID, EId.On_CityWarRankData, (rank) => CtyM.I.sRank(rank));
    this.hear(ProtoId.S2CCityWarMapData_ID, this.onCity);
    this.hear(ProtoId.S2CCityWarCrystal_ID, this.onCrystals);
    this.hear(ProtoId.S2CCityWarMyScore_ID, this.onScore);
    this.hear(ProtoId.S2CCityWarPVPCD_ID, this.onCd);
    this.hear(ProtoId.S2CCityWNearby_ID, this.onNearby);
    this.hear(ProtoId.S2CCityWarCryBat_ID, (damage) => bus.onE(EId.On_CityWCryBat, damage));
    this.hear(ProtoId.S2CCityWarByKilled_ID, EId.On_CityWarByKilled);
    this.hear(ProtoId.S2CCityWarWinner_ID, EId.On_CityWarWinner);
    this.hear(ProtoId.S2CCityWOpenBox_ID, EId.On_S2CCityWOpenBox);
    this.hear(ProtoId.S2CCityWFightEnd_ID, EId.On_CityWFightEnd);
  }

  g_cityWData(): void {
    this.send(ProtoId.C2SCityWarData_ID);
  }

  s_ChooseItem(): void {
    this.send(ProtoId.C2SCityWarChooseItem_ID);
  }

  s_CityChoose(CityId: number): void {
    this.ask(ProtoId.C2SCityWarChoose_ID, { CityId });
  }

  s_Join(): void {
    this.ask(ProtoId.C2SCityWarJoin_ID, { CityId: CtyM.I.CurrCity }, intoTheScene);
  }

  s_Leave(): void {
    this.ask(ProtoId.C2SCityWarLeave_ID);
  }

  s_rank(): void {
    this.send(ProtoId.C2SCityWarRank_ID);
  }

  s_CWGive(): void {
    this.ask(ProtoId.C2SCityWarGive_ID);
  }

  s_openPrepare(State: Preparing): void {
    this.send(ProtoId.C2SCityWarPrepare_ID, { State });
  }

  s_openBox(Id: number): void {
    this.ask(ProtoId.C2SCityWOpenBox_ID, { Id });
  }

  s_CWClearPVPCD(): void {
    this.ask(ProtoId.C2SCityWarClearCD_ID);
  }

  private onWar(war: proto.S2CCityWarData): void {
    CtyM.I.curSceData = war;
    E.I.onE(EId.On_DeclareList);
    E.I.onE(EId.On_CityWarSceData, war);
  }

  private onJoined({ Tag, CityId }: proto.S2CCityWarJoin): void {
    if (!Tag) CtyM.I.CurrCity = CityId;
  }

  private onLeft(): void {
    CtyM.I.NearPlayerData = null;
    CtyM.I.MyScoreData = null;
    CtyM.I.CrystalData = null;
    CtyM.I.selCrysId = 0;
    E.I.onE(EId.On_CityWarLeave);
  }

  private onCity({ City }: proto.S2CCityWarMapData): void {
    if (!City) return;
    CtyM.I.cityMap.set(City.CityId, City);
    E.I.onE(EId.On_CityWarMapData, City);
  }

  private onCrystals(crystals: proto.S2CCityWarCrystal): void {
    CtyM.I.CrystalData = crystals;
    E.I.onE(EId.On_CityWarCrystal, crystals);
  }

  private onScore(score: proto.S2CCityWarMyScore): void {
    CtyM.I.MyScoreData = score;
    E.I.onE(EId.On_CityWarMyScore, score);
  }

  private onCd({ Time }: proto.S2CCityWarPVPCD): void {
    if (CtyM.I.MyScoreData) CtyM.I.MyScoreData.PVPCD = Time;
    E.I.onE(EId.On_CityWarCleanCd, Time);
  }

  private onNearby(nearby: proto.S2CCityWNearby): void {
    CtyM.I.NearPlayerData = nearby;
    E.I.onE(EId.On_CityWNearbyTar, nearby);
  }
}
