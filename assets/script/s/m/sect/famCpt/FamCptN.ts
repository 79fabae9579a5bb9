import { BATTLE_TYPE } from '#m/cfg/battleKinds';
import { E } from '#m/net/E';
import { EId, type EventId } from '#m/net/EId';
import { NetMgr } from '#m/net/NetMgr';
import { comeBack } from '#m/ui/comeBack';
import { NetBse } from '#m/ui/NetBse';
import { Views } from '#m/ui/Views';
import { single } from '#m/uts/single';
import { OwnFights } from '#s/com/fights/OwnFights';
import { MatchTab } from '#s/m/arena/hubTabs';
import { type MessageId, ProtoId as P } from '#types/proto';
import { FamCptM } from './FamCptM';

/** The messages of the family arena. */
export class FamCptN extends NetBse {
  static get I(): FamCptN {
    return single(FamCptN);
  }

  /** A watched series has cleared the screen. */
  private hasLeftHub = false;

  override init(): void {
    const model = FamCptM.I;
    this.relay(P.S2CFamilyJJCData_ID, EId.On_S2CFamilyJJCData, ({ State, Member, Claimed }) =>
      Object.assign(model, { changState: State, familyMem: Member, claimed: Claimed }),
    );
    this.relay(P.S2CFamilyJJCState_ID, EId.On_scFamStat, ({ state }) => (model.famState = state));
    this.relay(P.S2CFamilyJJCRecieveAward_ID, EId.On_scFamGetAward);
    this.relay(P.S2CFamilyJJCAdd_ID, EId.On_S2CFamilyJJCAdd);
    this.relay(P.S2CGetFamilyJJCData_ID, EId.On_S2CGetFamilyJJC);
    this.relay(P.S2CFamilyJJCFight_ID, EId.On_S2CFamilyJJCFight);
    this.relay(P.S2CFamilyJJCRank_ID, EId.On_S2CFamilyJJCRank, (ranking) => model.sSCRnk(ranking));
    this.relay(P.S2CFamilyJJCGetBuyInfo_ID, EId.S2CFamilyJJCGetBuyInfo, (info) => model.sSCBuyIfo(info));
    this.relay(P.S2CFamilyJJCBuyTimes_ID, EId.On_scFamButTimes, ({ Tag }) => {
      model.buyTimes = Tag;
      this.csGetBuyInfo();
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
    this.addE(EId.On_FamGt_Rst, this.comeBack);
  }

  csFamGetAward(Id = 0): void {
    this.ask(P.C2SFamilyJJCRecieveAward_ID, { Id }, P.S2CFamilyJJCRecieveAward_ID);
  }

  csFamButTimes(): void {
    this.ask(P.C2SFamilyJJCBuyTimes_ID, {}, P.S2CFamilyJJCBuyTimes_ID);
  }

  /** Begins the series against the matched team. */
  csFamFight(UserId: number): void {
    this.hasLeftHub = !FamCptM.I.autoQuick;
    const refused = () => {
      this.hasLeftHub = false;
      E.I.onE(EId.On_Cancel_Jzjj_Auto);
    };
    const own = { kinds: BATTLE_TYPE.Family_Fight };
    OwnFights.I.ask(own, P.C2SFamilyJJCFight_ID, { UserId }, P.S2CFamilyJJCFight_ID, { refused });
  }

  csFamAdd(UserId: number, Pos: number): void {
    this.ask(P.C2SFamilyJJCAdd_ID, { UserId, Pos }, P.S2CFamilyJJCAdd_ID);
  }

  csFamJoin(): void {
    this.ask(P.C2SFamilyJJCJoin_ID, {}, P.S2CFamilyJJCJoin_ID);
  }

  csFamRank(): void {
    NetMgr.I.sendMessage(P.C2SFamilyJJCRank_ID, {});
  }

  csGetBuyInfo(): void {
    NetMgr.I.sendMessage(P.C2SFamilyJJCGetBuyInfo_ID, {});
  }

  csGetFamilyJJCData(): void {
    NetMgr.I.sendMessage(P.C2SGetFamilyJJCData_ID, {});
  }

  private relay<M>(id: MessageId<M>, event: EventId<[]>, store?: (reply: NoInfer<M>) => unknown): void {
    const take = (reply: M) => {
      store?.(reply);
      E.I.onE(event);
    };
    this.hear(id, take);
  }

  private comeBack(): void {
    if (!this.hasLeftHub) return;
    this.hasLeftHub = false;
    comeBack(() => Views.MatchP.Show(MatchTab.family));
  }
}
