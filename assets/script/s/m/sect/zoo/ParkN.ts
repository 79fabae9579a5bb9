import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { NetBse } from '#m/ui/NetBse';
import { single } from '#m/uts/single';
import { ProtoId as P } from '#types/proto';
import { SectM } from '../SectM';

/** What the server tells of the two parks. Their requests are in `SectN`. */
export class ParkN extends NetBse {
  static get I(): ParkN {
    return single(ParkN);
  }

  override init(): void {
    this.hearOwnPark();
    this.hearPasture();
  }

  private hearOwnPark(): void {
    const model = SectM.I.park;
    this.hearDone(P.S2CAniParkInfo_ID, ({ GroupId, Pets, Buffs, Records, ClearCD }) => {
      Object.assign(model, { parkGId: GroupId, Pets, Buffs, SearchRecords: Records, FightBossClearCD: ClearCD });
      E.I.onE(EId.On_SPark_Group);
      E.I.onE(EId.On_SPark_Join);
    });
    this.relay(P.S2CLeaveAniPark_ID, EId.On_Spark_Leave);
    this.hearDone(P.S2CAniParkBeast_ID, ({ GodAniTimestamp, Next }) => {
      model.GodAniTimestamp = GodAniTimestamp;
      model.CollapseTimestamp = Next;
      E.I.onE(EId.On_Spark_GATStampRe, GodAniTimestamp);
    });
    this.relay(P.S2CAniParkSearch_ID, EId.On_SPark_SearchRecord, ({ Pet, Buff, Record }) => {
      if (Record) model.SearchRecords.push(Record);
      model.setSeachPet({ Pet, Buff });
    });
    this.relay(P.S2CAniParkAutoSearch_ID, EId.On_S2CAutoSearch);
    this.relay(P.S2CAniParkFightBoss_ID, EId.On_Spark_BossCD, ({ ClearCD }) => (model.FightBossClearCD = ClearCD));
    this.relay(P.S2CAniParkClearCD_ID, EId.On_Spark_BossCD, () => (model.FightBossClearCD = 0));
    this.relay(P.S2CAniParkGo_ID, EId.On_Spark_GATimes, ({ Id, X, Y }) => {
      const gone = model.getPetByPosAndId(Id, X, Y);
      model.Pets = model.Pets.filter((pet) => pet !== gone);
    });
    this.relay(P.S2CAniParkBestPets_ID, EId.On_S2CBstPetRec, ({ Records }) => (model.BstPetRec = Records));
    this.relay(P.S2CAniParkCatch_ID, EId.On_S2CAniPrkCthT, ({ World, Nick, Pet2 }) => {
      if (Pet2) model.AniPrkCthT = { World, Nick, Pet2 };
    });
  }

  private hearPasture(): void {
    const model = SectM.I.pasture;
    this.hearDone(P.S2CPastureInfo_ID, ({ Traps, PrizeTimes, ClearCD }) => {
      model.YBTrapList = Traps.sort((a, b) => a.PetId - b.PetId);
      model.CrsBossPrizeTimes = PrizeTimes;
      model._CrsFightBossCD = ClearCD;
      E.I.onE(EId.On_CrossPastureTrap);
      E.I.onE(EId.On_Crs_FgtTimes);
      E.I.onE(EId.On_FightCrsBClearCD);
    });
    this.relay(P.S2CLeavePasture_ID, EId.On_Crpark_Leave);
    this.hearDone(P.S2CPastureTrap_ID, ({ Trap }) => {
      if (!Trap) return;
      model.setAddYBTrapList(Trap);
      if (Trap.PetId) E.I.onE(EId.On_Crs_TrapPet, Trap.PetId);
    });
    this.hearDone(P.S2CPastureCatchPet_ID, ({ Id, X, Y }) => {
      model.YBTrapList = model.YBTrapList.filter((trap) => trap.PetId !== Id || trap.X !== X || trap.Y !== Y);
      E.I.onE(EId.On_CrossPastureTrap);
      E.I.onE(EId.On_CatchCrossPet);
    });
    this.hearDone(P.S2CPastureSeizables_ID, ({ Pets }) => model.setZDPetList(Pets));
    this.hearDone(P.S2CPastureReceivePet_ID, ({ Offers }) => {
      if (Offers.length < 2) return;
      model.CanChoicePet = Offers;
      E.I.onE(EId.On_Crs_PetOffers);
    });
    this.relay(P.S2CPastureChoosePet_ID, EId.On_SeizePetChoiceEnd);
    this.hearDone(P.S2CPastureProgress_ID, (progress) => {
      const { UserId, Timestamp } = progress;
      if (Timestamp) model.PlayerTData.set(UserId, { PPBar: progress });
      else model.PlayerTData.delete(UserId);
      if (Timestamp) E.I.onE(EId.On_PlayerProBar, progress);
      else E.I.onE(EId.On_PlayerProBarBreak, UserId);
    });
    this.hearDone(P.S2CPastureFightBoss_ID, ({ ClearCD, PrizeTimes }) => {
      Object.assign(model, { _CrsFightBossCD: ClearCD, CrsBossPrizeTimes: PrizeTimes });
      E.I.onE(EId.On_FightCrsBClearCD);
      E.I.onE(EId.On_Crs_FgtTimes);
    });
    this.relay(P.S2CPastureClearCD_ID, EId.On_FightCrsBClearCD, () => (model._CrsFightBossCD = 0));
    this.relay(P.S2CPastureBossRank_ID, EId.On_Crs_BossRank, (ranking) => (model.CrsBossRank = ranking));
    this.relay(P.S2CPastureBoxes_ID, EId.On_Crs_BoxState, ({ Boxes }) => (model.CrsBossBoxs = Boxes));
    this.relay(P.S2CPastureCatchRecord_ID, EId.On_CrsCatchRecord, ({ Records }) => (model.CrsCatchRecord = Records));
    this.relay(P.S2CPastureSeizeRecord_ID, EId.On_Crs_SeizeRecord, ({ Records }) => (model.SeizeRecord = Records));
  }
}
