import { BATTLE_TYPE } from '#m/cfg/battleKinds';
import { MapType } from '#m/cfg/mapKinds';
import { Link } from '#m/mgr/Link';
import { RoleM } from '#m/mgr/RoleM';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { NetBse } from '#m/ui/NetBse';
import { tellRefusal } from '#m/ui/OpenRequests';
import { single } from '#m/uts/single';
import { OwnFights } from '#s/com/fights/OwnFights';
import { SetN } from '#s/m/set/SetN';
import type * as proto from '#types/proto';
import { ProtoId } from '#types/proto';
import { BossN, ENTERING } from '../BossN';
import { BossFn } from '../ids';
import { BstLndM } from './BstLndM';
import { Island } from './ids';

/** The messages of beast land. */
export class BstLndN extends NetBse {
  static get I(): BstLndN {
    return single(BstLndN);
  }

  override init(): void {
    this.hear(ProtoId.S2CXLDBossInfo_ID, this.onSpirits);
    this.hear(ProtoId.S2CXsdBossInfo_ID, this.onBosses);
    this.relay(ProtoId.S2CXsdBossPurchase_ID, EId.On_XsdBossPurchase);
    this.hear(ProtoId.S2CXsdJoinScene_ID, this.onJoined);
    this.hearDone(ProtoId.S2CXsdLeaveScene_ID, () => BossN.I.leftScene(BossFn.beastLand));
    this.hear(ProtoId.S2CXsdCollect_ID, EId.On_XsdCollect);
    this.hear(ProtoId.S2CXsdDamageRank_ID, this.onRank);
    this.hear(ProtoId.S2CXsdMyDamage_ID, this.onOwnDamage);
    this.hear(ProtoId.S2CFightRefused_ID, ({ Tag }) => tellRefusal(Tag));
    this.addE(EId.On_Game_ServerAge, () => (BstLndM.I.countedBuys = {}));
    this.addE(EId.On_ExitCurrScene, (type) => type === MapType.XSD && this.c_LeaveScene());
  }

  c_XLDBossList(): void {
    this.send(ProtoId.C2SXLDBossInfo_ID);
  }

  c_XSBossList(): void {
    this.send(ProtoId.C2SXsdBossInfo_ID);
  }

  c_XLDFgt(Id: number): void {
    const hosted = () => SetN.I.s_helpNext();
    const back = () => Link.I.To(BossFn.beastLand);
    const own = { kinds: BATTLE_TYPE.Boss_XLD, back, hosted };
    OwnFights.I.ask(own, ProtoId.C2SXLDFight_ID, { Id }, { refused: hosted });
  }

  c_XLDSweep(Id: number): void {
    this.ask(ProtoId.C2SXLDSweep_ID, { Id });
  }

  c_XLDBuyTms(Id: number): void {
    this.ask(ProtoId.C2SXLDBuyTimes_ID, { Id });
  }

  c_XSDBuyTms(XsdId: Island): void {
    const count = BstLndM.I.getBuyTms(XsdId) + 1;
    const done = () => (BstLndM.I.countedBuys[XsdId] = count);
    this.ask(ProtoId.C2SXsdBossPurchase_ID, { XsdId }, { done });
  }

  c_JoinScene(XsdId: Island, BossId: number): void {
    this.ask(ProtoId.C2SXsdJoinScene_ID, { XsdId, BossId }, ENTERING);
  }

  c_LeaveScene(XsdId = BstLndM.I.FgtDaoId, BossId = BstLndM.I.FgtBossId): void {
    this.ask(ProtoId.C2SXsdLeaveScene_ID, { XsdId, BossId });
  }

  c_startFgt(request: proto.C2SStartFight): void {
    this.send(ProtoId.C2SStartFight_ID, request);
  }

  /** With `Query` 1 it only asks who is collecting. */
  c_collect(XsdId: Island, BossId: number, Query = 0): void {
    if (Query) this.send(ProtoId.C2SXsdCollect_ID, { XsdId, BossId, Query });
    else this.ask(ProtoId.C2SXsdCollect_ID, { XsdId, BossId });
  }

  c_settings(Marks: string): void {
    RoleM.I.d.XsdBoss_Cfg = Marks;
    this.send(ProtoId.C2SXsdSettings_ID, { Marks });
    E.I.onE(EId.On_XsdSettings);
  }

  private onSpirits({ Items }: proto.S2CXLDBossInfo): void {
    BstLndM.I.initTogS(RoleM.I.d.XsdBoss_Cfg);
    BstLndM.I.setXLBoss(Items);
    E.I.onE(EId.On_S2CXLDBossInfo);
  }

  private onBosses({ Items, Bought }: proto.S2CXsdBossInfo): void {
    BstLndM.I.bought = Bought;
    BstLndM.I.setXSBoss(Items);
    E.I.onE(EId.On_XsdBossInfo);
  }

  private onJoined({ Tag, XsdId, BossId }: proto.S2CXsdJoinScene): void {
    if (Tag || !(XsdId in Island)) return;
    BstLndM.I.FgtDaoId = XsdId;
    BstLndM.I.FgtBossId = BossId;
    BstLndM.I.selectDaoId = XsdId;
    BstLndM.I.selectBossId = BossId;
    BstLndM.I.forgetDamage();
  }

  private onRank(rank: proto.S2CXsdDamageRank): void {
    if (rank.XsdId in Island) BstLndM.I.hurtRk[rank.XsdId as Island][rank.BossId] = rank;
    E.I.onE(EId.On_XsdDamageRk);
  }

  private onOwnDamage(own: proto.S2CXsdMyDamage): void {
    if (own.XsdId in Island) BstLndM.I.hurtMyRk[own.XsdId as Island][own.BossId] = own;
    E.I.onE(EId.On_XsdMyDamage);
  }
}
