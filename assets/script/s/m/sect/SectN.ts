import { BATTLE_TYPE } from '#m/cfg/battleKinds';
import { CfgPse } from '#m/cfg/CfgPse';
import { RoleM } from '#m/mgr/RoleM';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { NetBse } from '#m/ui/NetBse';
import { UI_PH } from '#m/ui/UICfg';
import { UIMgr } from '#m/ui/UIMgr';
import { Views } from '#m/ui/Views';
import { single } from '#m/uts/single';
import { OwnFights } from '#s/com/fights/OwnFights';
import { SetN } from '#s/m/set/SetN';
import { intoTheScene } from '#s/reg/GameRunTime';
import { ProtoId as P, type RequestId, type SectFigure, type Sent } from '#types/proto';
import { ActId, type ApplyAnswer, type FamilyPos } from './ids';
import { SectM } from './SectM';

type Done = () => void;

function figureOf(record: SectFigure | null | undefined) {
  const role = record?.UserId ? RoleM.I.GetUser(record) : null;
  return [role, role && CfgPse.I.getRoleSkinResID(role.d)] as const;
}

/** The messages of the sect, the family and the parks. */
export class SectN extends NetBse {
  static get I(): SectN {
    return single(SectN);
  }

  override init(): void {
    this.hearSect();
    this.hearContest();
    this.hearMountains();
    this.hearFamily();
    this.hearTrial();
  }

  CJoin(outcomes: { done?: Done; refused?: Done } = {}): void {
    this.ask(P.C2SSectJoin_ID, {}, outcomes);
  }

  CInfo(): void {
    this.send(P.C2SSectInfo_ID);
  }

  CMembers(): void {
    this.send(P.C2SSectMembers_ID);
  }

  CRName(Name: string): void {
    this.ask(P.C2SSectReName_ID, { Name });
  }

  /** The empty text restores the default notice. */
  CRNotice(Notice: string): void {
    this.ask(P.C2SSectReNotice_ID, { Notice });
  }

  CSSectSetSymbol(SymbolId: number): void {
    this.ask(P.C2SSectSetSymbol_ID, { SymbolId });
  }

  CRSReward(Level: number): void {
    this.ask(P.C2SSectLevelReward_ID, { Level });
  }

  CPrestigePrize(Id: number): void {
    this.ask(P.C2SSectPrestigePrize_ID, { Id });
  }

  /** Learns the skill, or raises it by one. */
  c2sLSS(Id: number): void {
    this.ask(P.C2SLevelSectSkill_ID, { Id }, { repeats: true });
  }

  c2sLSSM(): void {
    this.ask(P.C2SLevelSectSkillMaster_ID, {}, { repeats: true });
  }

  // The god beast

  cSGAI(): void {
    this.send(P.C2SSectGodAnimalInfo_ID);
  }

  cSGAPD(): void {
    this.send(P.C2SGodAnimalPlayerData_ID);
  }

  cSGAPRecord(): void {
    this.send(P.C2SGodAnimalPassRecord_ID);
  }

  enterTrial(): void {
    this.ask(P.C2SGodAnimalEnter_ID, {}, intoTheScene);
  }

  /** Summons allies. */
  cGAI(): void {
    this.ask(P.C2SGodAnimalInvite_ID);
  }

  /** Leaves the map of the god-beast trial. */
  cOutAct(): void {
    this.send(P.C2SSectOutAct_ID);
  }

  // The contest

  CSSASTime(): void {
    this.send(P.C2SSectActTime_ID);
  }

  CSLFMRank(): void {
    this.send(P.C2SSectMyRank_ID);
  }

  CSLFRank(): void {
    this.send(P.C2SSectFightRank_ID);
  }

  CSCandi(): void {
    this.send(P.C2SSectCandidate_ID);
  }

  CSJobRank(): void {
    this.send(P.C2SSectJobRank_ID);
  }

  fightBeast(): void {
    this.fight(UI_PH.SWarPan, P.C2SSectBossFight_ID);
  }

  fightRound(): void {
    this.fight(UI_PH.SWarPan, P.C2SSectDuel_ID);
  }

  worship(): void {
    this.ask(P.C2SSectWorship_ID);
  }

  takeTribute(): void {
    this.ask(P.C2SSectTribute_ID);
  }

  // The mountains

  CSSectIMInfo(Mountain: number): void {
    this.send(P.C2SSectIMInfo_ID, { Mountain });
  }

  /** Takes an empty seat, or challenges its holder. */
  CSSectIMSeize(Mountain: number, Pos: number, SectName: string): void {
    const seat = { Mountain, Pos, SectName };
    const isHeld = SectM.I.mountains.MonAllPInfo?.Players[Pos - 1]?.UserId;
    if (isHeld) this.fight(UI_PH.SMthPan, P.C2SSectIMSeize_ID, seat);
    else this.ask(P.C2SSectIMSeize_ID, seat);
  }

  CSSectImGiveUp(Mountain: number, Pos: number): void {
    this.ask(P.C2SSectIMGiveUp_ID, { Mountain, Pos });
  }

  // The family

  CFamInfo(): void {
    this.send(P.C2SFamilyInfo_ID);
  }

  CFamList(Page: number, Type: number, NumPerPage: number): void {
    this.send(P.C2SFamilyList_ID, { Page, Type, NumPerPage });
  }

  CFamCreate(Name: string, SymbolId: number): void {
    this.ask(P.C2SFamilyCreate_ID, { Name, SymbolId });
  }

  CSFamCheName(Name: string): void {
    this.ask(P.C2SFamilyChangeName_ID, { Name });
  }

  CSFamCheSymbol(SymbolId: number): void {
    this.ask(P.C2SFamilyChangeSymbol_ID, { SymbolId });
  }

  CFamDel(): void {
    this.ask(P.C2SFamilyDel_ID);
  }

  CFamLeave(): void {
    this.ask(P.C2SFamilyLeave_ID);
  }

  CFamChangePos(UserId: number, Pos: FamilyPos): void {
    this.ask(P.C2SFamilyChangePos_ID, { UserId, Pos });
  }

  CFamAccuse(): void {
    this.ask(P.C2SFamilyAccuse_ID);
  }

  CSAplyJoin(FamilyId: string): void {
    this.ask(P.C2SFamilyApplyJoin_ID, { FamilyId });
  }

  CFamApplyList(): void {
    this.send(P.C2SFamilyApplyList_ID);
  }

  CSAgreJoin(UserId: number, Answer: ApplyAnswer): void {
    this.ask(P.C2SFamilyAgreeJoin_ID, { UserId, Answer });
  }

  CFamDonate(ItemId: number): void {
    this.ask(P.C2SFamilyDonate_ID, { ItemId }, { repeats: true });
  }

  CSFamDonReTimes(): void {
    this.send(P.C2SFamilyDonateTimes_ID);
  }

  CSFamConHalo(): void {
    this.ask(P.C2SFamilyConfirmHalo_ID);
  }

  CFamLevPInfo(): void {
    this.send(P.C2SFamilyLevelPrizeInfo_ID);
  }

  CFamGetLP(Level: number): void {
    this.ask(P.C2SFamilyGetLevelPrize_ID, { Level });
  }

  // The own park

  CSEnterAniPark(): void {
    // Hosting goes on with its next step.
    const refused = () => SetN.I.s_helpNext();
    this.ask(P.C2SEnterAniPark_ID, {}, { ...intoTheScene, refused });
  }

  CSLeaveAniPark(): void {
    this.ask(P.C2SLeaveAniPark_ID);
  }

  CSAniParkSearch(ItemId: number): void {
    this.ask(P.C2SAniParkSearch_ID, { ItemId });
  }

  /** Without items it stops. */
  C2SAutoSearch(ItemIds: number[] = []): void {
    this.ask(P.C2SAniParkAutoSearch_ID, { ItemIds });
  }

  C2SFightBoss(): void {
    this.ask(P.C2SAniParkFightBoss_ID);
  }

  CSFightBossClearCD(): void {
    this.ask(P.C2SAniParkClearCD_ID);
  }

  CSAniParkGo(Id: number, X: number, Y: number): void {
    this.ask(P.C2SAniParkGo_ID, { Id, X, Y });
  }

  C2SBstPetRec(): void {
    this.send(P.C2SAniParkBestPets_ID);
  }

  // The cross-server pasture

  CSEnterCPasture(): void {
    this.ask(P.C2SEnterPasture_ID, {}, intoTheScene);
  }

  CSLeaveCPasture(): void {
    this.ask(P.C2SLeavePasture_ID);
  }

  CSCatchRecord(): void {
    this.send(P.C2SPastureCatchRecord_ID);
  }

  CSSeizeRecord(): void {
    this.send(P.C2SPastureSeizeRecord_ID);
  }

  CSSeizePetChoice(PetId: number, X: number, Y: number, refused: () => void): void {
    this.ask(P.C2SPastureChoosePet_ID, { PetId, X, Y }, { refused });
  }

  CSSectCrsBossRank(): void {
    this.send(P.C2SPastureBossRank_ID);
  }

  CSFightCrsBossClearCD(): void {
    this.ask(P.C2SPastureClearCD_ID);
  }

  CSUserTrap(ItemId: number): void {
    this.ask(P.C2SPastureUseTrap_ID, { ItemId });
  }

  CSAutoCatch(ItemIds: number[]): void {
    this.ask(P.C2SPastureAutoCatch_ID, { ItemIds });
  }

  CSCCPet(Id: number, X: number, Y: number): void {
    this.ask(P.C2SPastureCatchPet_ID, { Id, X, Y });
  }

  CSPickupPetStart(Id: number, X: number, Y: number): void {
    this.ask(P.C2SPastureSeizePet_ID, { Id, X, Y });
  }

  /** The time of picking it up has run. */
  CSPickupPetEnd(PetId: number, X: number, Y: number): void {
    this.ask(P.C2SPastureReceivePet_ID, { PetId, X, Y });
  }

  CSFightSectCrsBoss(): void {
    this.ask(P.C2SPastureFightBoss_ID);
  }

  CSStartBox(MonsterId: number, X: number, Y: number): void {
    this.ask(P.C2SPastureStartBox_ID, { MonsterId, X, Y });
  }

  CSRecBoxReward(ItemId: number, X: number, Y: number, MonsterId: number): void {
    this.ask(P.C2SPastureOpenBox_ID, { ItemId, X, Y, MonsterId });
  }

  /** Its result leads back to the window. */
  private fight<Q>(window: string, request: RequestId<Q>, message?: Sent<NoInfer<Q>>): void {
    const back = () => {
      Views.SScene.Show();
      UIMgr.I.showWindowFrameBig({ prefabName: window }, 0);
    };
    OwnFights.I.ask({ kinds: [BATTLE_TYPE.sect_Boss, BATTLE_TYPE.sect_PVP], back }, request, message);
  }

  private hearSect(): void {
    const model = SectM.I;
    const amend = (fields: object) => model.SectInfo && Object.assign(model.SectInfo, fields);
    this.relay(P.S2CSectInfo_ID, EId.On_SectInfo, ({ Info, Leader }) => {
      model.SectInfo = Info ?? null;
      [model.LeaderInfo, model.StatueInfo] = figureOf(Leader);
    });
    // A count of 0 is one that the server does not tell.
    this.relay(P.S2CSectReName_ID, EId.On_Sect_ChangName, ({ Name, ReName }) =>
      amend(ReName ? { Name, ReName } : { Name }),
    );
    this.relay(P.S2CSectReNotice_ID, EId.On_Sect_ChangNoc, ({ Notice }) => amend({ Notice }));
    this.relay(P.S2CSectSetSymbol_ID, EId.On_SectSetSymbolId, ({ SymbolId, ReSymbolId }) =>
      amend(ReSymbolId ? { SymbolId, ReSymbolId } : { SymbolId }),
    );
    this.relay(P.S2CSectLevelReward_ID, EId.On_Sect_LevelPrize);
    this.relay(P.S2CSectMembers_ID, EId.On_Sect_Members, ({ Members }) => (model.members = Members));
    this.relay(P.S2CSectPrestige_ID, EId.On_Sect_Prestige, (prestige) => (model.prestige = prestige));
    this.relay(P.S2CLevelSectSkill_ID, EId.On_LevelSectSkill);
    this.relay(P.S2CLevelSectSkillMaster_ID, EId.On_LevelSectSkillMaster);
  }

  private hearContest(): void {
    const model = SectM.I.contest;
    this.hearDone(P.S2CSectActTime_ID, (times) => {
      const known = model.TStamp;
      // Of the next contest, the server may tell only the end.
      const sign = times.StartTime ? 'StartTime' : 'OverTime';
      const isAnother = times[sign] > 0 && known?.[sign] !== times[sign];
      if (isAnother) {
        model.CandiInfo = null;
        model.CandiSkin = null;
        model.duel = [];
      } else {
        // A time of 0 is one that the server does not tell anew.
        for (const name of ['StartTime', 'FirstOverTime', 'SecondStartTime', 'OverTime'] as const)
          times[name] ||= known?.[name] ?? 0;
      }
      model.TStamp = times;
      E.I.onE(EId.On_Sect_TimeSam, times);
      if (known && isAnother) E.I.onE(EId.On_ActivityKuaFuIconChange, ActId.Act_SFight);
    });
    this.hear(P.S2CSectMyRank_ID, EId.On_Sect_MyRank);
    this.hear(P.S2CSectFightRank_ID, EId.On_Sect_FightRank);
    this.relay(P.S2CSectCandidate_ID, EId.On_Sect_StateChange, ({ Candidate }) => {
      [model.CandiInfo, model.CandiSkin] = figureOf(Candidate);
    });
    this.hearDone(P.S2CSectFightReports_ID, (duel) => {
      model.duel = duel.SectFightReports;
      E.I.onE(EId.On_Sect_FReports, duel);
    });
    this.relay(P.S2CSectJobRank_ID, EId.On_Sect_JobRank, (ranking) => (model._s2cJobRank = ranking));
    for (const id of [P.S2CSectWorship_ID, P.S2CSectTribute_ID]) this.relay(id, EId.On_Sect_WorSOrTrib);
  }

  private hearMountains(): void {
    const model = SectM.I.mountains;
    this.relay(P.S2CSectIMInfo_ID, EId.On_Sect_Seats, (seats) => {
      if (seats.Mountain === model.selecInx) model.MonAllPInfo = seats;
    });
    this.relay(P.S2CSectIMOwn_ID, EId.On_Sect_Seats, ({ Mountain, Pos, Timestamp, FightTstamp }) =>
      Object.assign(model, { myMountain: Mountain, MyMonPos: Pos, Timestamp, FightTstamp }),
    );
    this.relay(P.S2CSectIMRobbed_ID, EId.On_SM_BeiQiang, (robbery) => (model.robbery = robbery));
  }

  private hearTrial(): void {
    const model = SectM.I.trial;
    this.hearDone(P.S2CSectGodAnimalInfo_ID, EId.On_Sect_SSInfo);
    this.hearDone(P.S2CGodAnimalPassRecord_ID, ({ Records }) => E.I.onE(EId.On_SS_GAPRecord, Records));
    this.relay(P.S2CGodAnimalPlayerData_ID, EId.On_SS_GAPdata, ({ Layer }) => {
      model.trialLayer = Layer ?? model.trialLayer;
    });
    this.relay(P.S2CSectGodAnimalData_ID, EId.On_S2CSectGodAnimalData, ({ Allies }) => (model.trialAllies = Allies));
  }

  private hearFamily(): void {
    const model = SectM.I.family;
    const stale = EId.On_Sect_FanRefresh;
    this.hearDone(P.S2CFamilyInfo_ID, (family) => {
      model._s2cFamInfo = family;
      E.I.onE(EId.On_Sect_FamInfo);
      E.I.onE(EId.On_Sect_FamPgl);
    });
    this.relay(P.S2CFamilyList_ID, EId.On_Sect_FamList, (page) => (model.famList = page));
    this.relay(P.S2CFamilyApplyList_ID, EId.On_Sect_FamApply, ({ List }) => (model.famApplies = List));
    this.relay(P.S2CFamilyCreate_ID, EId.On_Sect_CreatFam);
    this.relay(P.S2CFamilyChangeSymbol_ID, EId.On_SectSetSymbolId);
    this.relay(P.S2CFamilyChangeSymbol_ID, stale);
    const changes = [P.S2CFamilyChangeName_ID, P.S2CFamilyChangePos_ID, P.S2CFamilyAccuse_ID, P.S2CFamilyAgreeJoin_ID];
    for (const id of [...changes, P.S2CFamilyDonate_ID, P.S2CFamilyConfirmHalo_ID]) this.relay(id, stale);
    const forget = () => {
      Object.assign(model, { _s2cFamInfo: null, _GetLevelPrize: [], famApplies: [] });
      E.I.onE(EId.On_Sect_FamInfo);
    };
    this.addE(RoleM.I.getAttrEId('FamilyId'), (now) => now || forget());
    this.relay(P.S2CFamilyApplyJoin_ID, EId.On_Sect_FamList, ({ FamilyId }) => {
      const applied = model.famList?.FamilyListInfo.find(({ Id }) => Id === FamilyId);
      if (applied) applied.IsApply = 1;
    });
    this.relay(P.S2CFamilyDonateTimes_ID, EId.On_Sect_FamDnt, ({ Times }) => (model._FamDonTimes = Times));
    this.relay(P.S2CFamilyLevelPrizeInfo_ID, EId.On_Fam_LevelPrize, ({ Levels }) => (model._GetLevelPrize = Levels));
    this.relay(P.S2CFamilyGetLevelPrize_ID, EId.On_Fam_LevelPrize, ({ Level }) => model._GetLevelPrize.push(Level));
  }
}
