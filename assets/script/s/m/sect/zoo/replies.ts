import { E } from '#m/net/E';
import { EId, type EventId } from '#m/net/EId';
import { type MessageId, ProtoId as P } from '#types/proto';
import { SectM } from '../SectM';

/** `hear` of `SectN`: stores what is no refusal, and then announces it. */
type Hear = <M extends object>(id: MessageId<M>, events: EventId<[]>[], store?: (reply: NoInfer<M>) => unknown) => void;

function hearOwnPark(hear: Hear): void {
  const model = SectM.I;
  hear(P.S2CAniParkInfo_ID, [EId.On_SPark_Group, EId.On_SPark_Join], ({ GroupId, Pets, Buffs, Records, ClearCD }) =>
    Object.assign(model, { parkGId: GroupId, Pets, Buffs, SearchRecords: Records, FightBossClearCD: ClearCD }),
  );
  hear(P.S2CLeaveAniPark_ID, [EId.On_Spark_Leave]);
  hear(P.S2CAniParkBeast_ID, [], ({ GodAniTimestamp, Next }) => {
    model.GodAniTimestamp = GodAniTimestamp;
    model.CollapseTimestamp = Next;
    E.I.onE(EId.On_Spark_GATStampRe, GodAniTimestamp);
  });
  hear(P.S2CAniParkSearch_ID, [EId.On_SPark_SearchRecord], ({ Pet, Buff, Record }) => {
    if (Record) model.SearchRecords.push(Record);
    model.setSeachPet({ Pet, Buff });
  });
  hear(P.S2CAniParkAutoSearch_ID, [EId.On_S2CAutoSearch]);
  hear(P.S2CAniParkFightBoss_ID, [EId.On_Spark_BossCD], ({ ClearCD }) => (model.FightBossClearCD = ClearCD));
  hear(P.S2CAniParkClearCD_ID, [EId.On_Spark_BossCD], () => (model.FightBossClearCD = 0));
  hear(P.S2CAniParkGo_ID, [EId.On_Spark_GATimes], ({ Id, X, Y }) => {
    const gone = model.getPetByPosAndId(Id, X, Y);
    model.Pets = model.Pets.filter((pet) => pet !== gone);
  });
  hear(P.S2CAniParkBestPets_ID, [EId.On_S2CBstPetRec], ({ Records }) => (model.BstPetRec = Records));
  hear(P.S2CAniParkCatch_ID, [EId.On_S2CAniPrkCthT], ({ World, Nick, Pet2 }) => {
    if (Pet2) model.AniPrkCthT = { World, Nick, Pet2 };
  });
}

function hearPasture(hear: Hear): void {
  const model = SectM.I;
  hear(
    P.S2CPastureInfo_ID,
    [EId.On_CrossPastureTrap, EId.On_Crs_FgtTimes, EId.On_FightCrsBClearCD],
    ({ Traps, PrizeTimes, ClearCD }) => {
      model.YBTrapList = Traps.sort((a, b) => a.PetId - b.PetId);
      model.CrsBossPrizeTimes = PrizeTimes;
      model._CrsFightBossCD = ClearCD;
    },
  );
  hear(P.S2CLeavePasture_ID, [EId.On_Crpark_Leave]);
  hear(P.S2CPastureTrap_ID, [], ({ Trap }) => {
    if (!Trap) return;
    model.setAddYBTrapList(Trap);
    if (Trap.PetId) E.I.onE(EId.On_Crs_TrapPet, Trap.PetId);
  });
  hear(P.S2CPastureCatchPet_ID, [EId.On_CrossPastureTrap, EId.On_CatchCrossPet], ({ Id, X, Y }) => {
    model.YBTrapList = model.YBTrapList.filter((trap) => trap.PetId !== Id || trap.X !== X || trap.Y !== Y);
  });
  hear(P.S2CPastureSeizables_ID, [], ({ Pets }) => model.setZDPetList(Pets));
  hear(P.S2CPastureReceivePet_ID, [], ({ Offers }) => {
    if (Offers.length < 2) return;
    model.CanChoicePet = Offers;
    E.I.onE(EId.On_Crs_PetOffers);
  });
  hear(P.S2CPastureChoosePet_ID, [EId.On_SeizePetChoiceEnd]);
  hear(P.S2CPastureProgress_ID, [], (progress) => {
    const { UserId, Timestamp } = progress;
    if (Timestamp) model.PlayerTData.set(UserId, { PPBar: progress });
    else model.PlayerTData.delete(UserId);
    if (Timestamp) E.I.onE(EId.On_PlayerProBar, progress);
    else E.I.onE(EId.On_PlayerProBarBreak, UserId);
  });
  hear(P.S2CPastureFightBoss_ID, [EId.On_FightCrsBClearCD, EId.On_Crs_FgtTimes], ({ ClearCD, PrizeTimes }) =>
    Object.assign(model, { _CrsFightBossCD: ClearCD, CrsBossPrizeTimes: PrizeTimes }),
  );
  hear(P.S2CPastureClearCD_ID, [EId.On_FightCrsBClearCD], () => (model._CrsFightBossCD = 0));
  hear(P.S2CPastureBossRank_ID, [EId.On_Crs_BossRank], (ranking) => (model.CrsBossRank = ranking));
  hear(P.S2CPastureBoxes_ID, [EId.On_Crs_BoxState], ({ Boxes }) => (model.CrsBossBoxs = Boxes));
  hear(P.S2CPastureCatchRecord_ID, [EId.On_CrsCatchRecord], ({ Records }) => (model.CrsCatchRecord = Records));
  hear(P.S2CPastureSeizeRecord_ID, [EId.On_Crs_SeizeRecord], ({ Records }) => (model.SeizeRecord = Records));
}

/** What the server tells of the two parks. */
export function hearParks(hear: Hear): void {
  hearOwnPark(hear);
  hearPasture(hear);
}
