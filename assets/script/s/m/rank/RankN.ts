import { Config } from '#m/cfg/Config';
import { E } from '#m/net/E';
import { NetMgr } from '#m/net/NetMgr';
import { NetBse } from '#m/ui/NetBse';
import { single } from '#m/uts/single';
import { ProtoId, type S2CAllRank } from '#types/proto';

export enum RankType {
  Attr = 1,
  Active = 50,
  ActRecharge = 51,
  ActConsume = 52,
  JJC = 60,
  Pet = 70,
  Family = 80,
  Sect = 90,
}

type Listener = (reply: S2CAllRank) => void;

const PODIUM = [1, 2, 3];

/** The rankings' network module: asks for a ranking and hands the reply to whoever asked last. */
export class RankN extends NetBse {
  static get I(): RankN {
    return single(RankN);
  }

  /** By key: for this server, and across servers. */
  readonly AllCallBack = new Map<number, Listener>();
  readonly AllCallBack2 = new Map<number, Listener>();

  override init(): void {
    E.I.addNE(ProtoId.S2CAllRank_ID, this.UpdateRank, this);
  }

  getKey(type: RankType, param: number): number {
    return (type << 16) + param;
  }

  C2SAllRank(Type: RankType, Param: number, FullDataRank: number[], SimpleDataRank: number[], DataType = 0): void {
    NetMgr.I.sendMessage(ProtoId.C2SAllRank_ID, { Type, Param, FullDataRank, SimpleDataRank, DataType });
  }

  /** The first three places. For `Attr` the parameter names a fight scene. */
  GetFBThreeRankInfo(type: RankType, param: number, callback: Listener, dataType = 0): void {
    const ranking = type === RankType.Attr ? Config.I.getFightSceneRankId(param) : param;
    this.listeners(dataType).set(this.getKey(type, ranking), callback);
    this.C2SAllRank(type, ranking, [], PODIUM, dataType);
  }

  UpdateRank(reply: S2CAllRank): void {
    this.listeners(reply.DataType).get(this.getKey(reply.Type, reply.Param))?.(reply);
  }

  private listeners(dataType: number): Map<number, Listener> {
    return dataType ? this.AllCallBack2 : this.AllCallBack;
  }
}
