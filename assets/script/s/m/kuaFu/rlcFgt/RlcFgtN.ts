import { Config } from '#m/cfg/Config';
import { Link } from '#m/mgr/Link';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { NetBse } from '#m/ui/NetBse';
import { single } from '#m/uts/single';
import { OwnExit, SceQut } from '#s/com/SceQut';
import { instanceType } from '#s/m/boss/roleInScene';
import { intoTheScene } from '#s/reg/GameRunTime';
import type * as proto from '#types/proto';
import { ProtoId } from '#types/proto';
import { KuaFuFn } from '../ids';
import { RlcFgtM } from './RlcFgtM';

/** The messages of the relic contest. */
export class RlcFgtN extends NetBse {
  static get I(): RlcFgtN {
    return single(RlcFgtN);
  }

  protected override readonly isQuiet = true;

  override init(): void {
    const model = RlcFgtM.I;
    const isInRelic = () => instanceType() === OwnExit.RelicContest;
    this.hear(ProtoId.S2CYiJiInfo_ID, ({ Items }) => (model.RlcInfo = Items));
    this.relay(ProtoId.S2CYiJiScoreRank_ID, EId.On_RlcScoreData, (scores) => (RlcFgtM.I.RlcAreaScrData = scores));
    this.hearDone(ProtoId.S2CYiJiJoinScene_ID, this.onJoined);
    this.hearDone(ProtoId.S2CYiJiLeaveScene_ID, this.onLeft);
    this.relay(ProtoId.S2CYiJiNearbyEnemyPlayer_ID, EId.On_RlcEnemyPlayer, ({ Players }) => {
      RlcFgtM.I.RlcEnemyPlayer = Players;
    });
    this.hear(ProtoId.S2CYiJiDamageRank_ID, ({ Items }) => (model.RlcDemageRank = Items));
    this.hear(ProtoId.S2CYiJiOwnerPlayer_ID, (owner) => (model.RlcOwnerPlayer = owner));
    this.hear(ProtoId.S2CMonsterEnterMap_ID, (monster) => model.setRlcBIByEnter(monster));
    this.hear(ProtoId.S2CUpMonsterInfo_ID, (update) => isInRelic() && model.setRlcBIByUp(update));
    this.relay(ProtoId.S2CYiJiFlyPrize_ID, EId.On_FlyItem, ({ Items }) => (RlcFgtM.I.FlyItem = Items));
    this.hear(ProtoId.S2CYiJiActEnd_ID, this.onEnd);
    this.hear(ProtoId.S2CEntrustInfo_ID, this.onCommissions);
  }

  C2SRlcInfo(): void {
    this.send(ProtoId.C2SYiJiInfo_ID);
  }

  C2SRlcAreaScrData(Id: number): void {
    this.send(ProtoId.C2SYiJiScoreRank_ID, { Id });
  }

  C2SRlcJoinScene(Id: number): void {
    const mapId = Config.I.Cfg_YJZDInfo[Id]?.MapId;
    const join = () => this.ask(ProtoId.C2SYiJiJoinScene_ID, { Id }, intoTheScene);
    if (mapId) SceQut.Show(mapId, join);
    else join();
  }

  C2SRlcLeaveScene(Id = RlcFgtM.I.curId): void {
    this.ask(ProtoId.C2SYiJiLeaveScene_ID, { Id });
  }

  C2SRlcCallHelp(Id: number): void {
    this.ask(ProtoId.C2SYiJiCallHelp_ID, { Id });
  }

  C2SRlcGiveUpOwner(Id: number): void {
    this.ask(ProtoId.C2SYiJiGiveUpOwner_ID, { Id });
  }

  private onCommissions(info: proto.S2CEntrustInfo): void {
    if (info.EntrustId === RlcFgtM.I.EntrustId) RlcFgtM.I.entrustInfo = info;
  }

  private onJoined({ Id }: proto.S2CYiJiJoinScene): void {
    RlcFgtM.I.actJoin = true;
    RlcFgtM.I.curId = Id;
    E.I.onE(EId.On_RlcJoinScene);
  }

  private onLeft(): void {
    RlcFgtM.I.resetDt();
    E.I.onE(EId.On_RlcLeaveScene);
    E.I.onE(EId.On_LobyUIBgActive, false);
    Link.I.To(KuaFuFn.relic);
  }

  private onEnd(): void {
    const model = RlcFgtM.I;
    model.actJoin = false;
    model.resetDt();
    model.clearScoreDt();
    model.clearRlcInfo();
    E.I.onE(EId.On_S2CYiJiActEnd);
  }
}
