import { BATTLE_TYPE } from '#m/cfg/battleKinds';
import { RoleM } from '#m/mgr/RoleM';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { comeBack } from '#m/ui/comeBack';
import { NetBse } from '#m/ui/NetBse';
import { Views } from '#m/ui/Views';
import { single } from '#m/uts/single';
import { OwnFights } from '#s/com/fights/OwnFights';
import { MatchTab } from '#s/m/arena/hubTabs';
import { ProtoId as P } from '#types/proto';
import { FamCptM } from './FamCptM';

/** The messages of the family arena. */
export class FamCptN extends NetBse {
  static get I(): FamCptN {
    return single(FamCptN);
  }

  override init(): void {
    const model = FamCptM.I;
    this.relay(P.S2CFamilyJJCData_ID, EId.On_S2CFamilyJJCData, ({ State, Member, Claimed }) => {
      Object.assign(model, { changState: State, familyMem: Member });
      if (Claimed.length) model.claimed = Claimed;
    });
    this.addE(RoleM.I.getAttrEId('FamilyJJC_Times'), (times) => {
      if (!times) model.claimed = [];
    });
    this.relay(P.S2CFamilyJJCState_ID, EId.On_scFamStat, ({ state }) => (model.famState = state));
    this.hear(P.S2CFamilyJJCRecieveAward_ID, () => E.I.onE(EId.On_scFamGetAward));
    this.hear(P.S2CFamilyJJCAdd_ID, () => E.I.onE(EId.On_S2CFamilyJJCAdd));
    this.hear(P.S2CGetFamilyJJCData_ID, () => E.I.onE(EId.On_S2CGetFamilyJJC));
    this.hear(P.S2CFamilyJJCFight_ID, () => E.I.onE(EId.On_S2CFamilyJJCFight));
    this.relay(P.S2CFamilyJJCRank_ID, EId.On_S2CFamilyJJCRank, (ranking) => model.sSCRnk(ranking));
    this.relay(P.S2CFamilyJJCGetBuyInfo_ID, EId.S2CFamilyJJCGetBuyInfo, (info) => model.sSCBuyIfo(info));
    this.hear(P.S2CFamilyJJCBuyTimes_ID, ({ Tag }) => {
      model.buyTimes = Tag;
      this.csGetBuyInfo();
      E.I.onE(EId.On_scFamButTimes);
    });
    this.hear(P.S2CFamilyJJCJoin_ID, (reply) => {
      const { Tag, Self, Enemy, SelfSymbolId: selfSymbolId, TargetSymbolId: targetSymbolId } = reply;
      if (!Tag) {
        model.familyMem = Self;
        model.otherMem = Enemy;
        model.selfSymbolId = selfSymbolId;
        model.targetSymbolId = targetSymbolId;
      }
      E.I.onE(EId.On_S2CFamilyJJCJoin, reply);
    });
    this.addE(EId.On_AddFamFgt, () => Views.FamFgt.Show());
  }

  csFamGetAward(Id = 0): void {
    // The reply doesn't say what has been claimed.
    const done = () => {
      FamCptM.I.claimed.push(Id);
      E.I.onE(EId.On_scFamGetAward);
    };
    this.ask(P.C2SFamilyJJCRecieveAward_ID, { Id }, { done });
  }

  csFamButTimes(): void {
    this.ask(P.C2SFamilyJJCBuyTimes_ID);
  }

  /** Begins the series against the matched team. */
  csFamFight(UserId: number): void {
    const refused = () => E.I.onE(EId.On_Cancel_Jzjj_Auto);
    const back = () => {
      // The arena's own result says so, too; another panel doesn't.
      E.I.onE(EId.On_FamGt_Rst);
      // A watched series has cleared the screen.
      comeBack(() => Views.MatchP.Show(MatchTab.family));
    };
    const own = { kinds: BATTLE_TYPE.Family_Fight, back };
    OwnFights.I.ask(own, P.C2SFamilyJJCFight_ID, { UserId }, { refused });
  }

  csFamAdd(UserId: number, Pos: number): void {
    this.ask(P.C2SFamilyJJCAdd_ID, { UserId, Pos });
  }

  csFamJoin(): void {
    this.ask(P.C2SFamilyJJCJoin_ID);
  }

  csFamRank(): void {
    this.send(P.C2SFamilyJJCRank_ID);
  }

  csGetBuyInfo(): void {
    this.send(P.C2SFamilyJJCGetBuyInfo_ID);
  }

  csGetFamilyJJCData(): void {
    this.send(P.C2SGetFamilyJJCData_ID);
  }
}
