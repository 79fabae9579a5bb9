import { Config } from '#m/cfg/Config';
import { OpenLmtM } from '#m/mgr/OpenLmtM';
import { RoleM } from '#m/mgr/RoleM';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { NetBse } from '#m/ui/NetBse';
import { single } from '#m/uts/single';
import { ProtoId, type S2CAllRank, type S2CRespect } from '#types/proto';
import { RankFn, RankScope, RankType } from './ids';

export { RankType };

type Listener = (reply: S2CAllRank) => void;

const PODIUM = [1, 2, 3];

const flagOf = (scope: number) => (scope === RankScope.cross ? 'RespectUnion' : 'Respect');

/** The rankings' network module: asks for a ranking, keeps the reply and hands it to whoever asked last. */
export class RankN extends NetBse {
  static get I(): RankN {
    return single(RankN);
  }

  static checkCanMoBai(scope = RankScope.server): boolean {
    const isReached = scope === RankScope.server || OpenLmtM.isOpen(RankFn.crossServer);
    return isReached && OpenLmtM.isOpen(RankFn.worship) && RoleM.I.d[flagOf(scope)] !== 1;
  }

  /** By key: for this server, and across servers. */
  readonly AllCallBack = new Map<number, Listener>();
  readonly AllCallBack2 = new Map<number, Listener>();
  readonly AllActData = new Map<number, S2CAllRank>();
  readonly AllActData2 = new Map<number, S2CAllRank>();

  override init(): void {
    this.hear(ProtoId.S2CAllRank_ID, this.UpdateRank);
    this.hearDone(ProtoId.S2CRespect_ID, this.S2CRespect);
    this.hear(ProtoId.S2COtherInfoEquip_ID, EId.On_RankNo1EquipInfo);
  }

  getKey(type: RankType, param: number): number {
    return (type << 16) + param;
  }

  C2SAllRank(Type: RankType, Param: number, FullDataRank: number[], SimpleDataRank: number[], DataType = 0): void {
    this.send(ProtoId.C2SAllRank_ID, { Type, Param, FullDataRank, SimpleDataRank, DataType });
  }

  /** Answers from the cache where it can; `clearAllRankInfo` makes it ask afresh. */
  GetRankInfo(type: RankType, param: number, full: number[], short: number[], callback: Listener, dataType = 0): void {
    const key = this.getKey(type, param);
    const known = this.replies(dataType).get(key);
    if (known) {
      callback(known);
      return;
    }
    this.listeners(dataType).set(key, callback);
    this.C2SAllRank(type, param, full, short, dataType);
  }

  /** The first three places. For `Attr` the parameter names a fight scene. */
  GetFBThreeRankInfo(type: RankType, param: number, callback: Listener, dataType = 0): void {
    const ranking = type === RankType.Attr ? Config.I.getFightSceneRankId(param) : param;
    this.listeners(dataType).set(this.getKey(type, ranking), callback);
    this.C2SAllRank(type, ranking, [], PODIUM, dataType);
  }

  UpdateRank(reply: S2CAllRank): void {
    const key = this.getKey(reply.Type, reply.Param);
    this.listeners(reply.DataType).get(key)?.(reply);
    this.replies(reply.DataType).set(key, reply);
  }

  send_C2SGetActRankInfo(ActId: number): void {
    this.send(ProtoId.C2SGetActRankInfo_ID, { ActId });
  }

  clearAllRankInfo(): void {
    this.AllActData.clear();
    this.AllActData2.clear();
  }

  C2SRespect(Type: RankScope): void {
    this.ask(ProtoId.C2SRespect_ID, { Type });
  }

  private S2CRespect({ Type }: S2CRespect): void {
    RoleM.I.d[flagOf(Type)] = 1;
    E.I.onE(EId.On_Respect, 1);
  }

  private listeners(dataType: number): Map<number, Listener> {
    return dataType ? this.AllCallBack2 : this.AllCallBack;
  }

  replies(dataType: number): Map<number, S2CAllRank> {
    return dataType ? this.AllActData2 : this.AllActData;
  }
}
