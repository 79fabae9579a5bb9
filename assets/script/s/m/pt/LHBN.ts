import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { NetMgr } from '#m/net/NetMgr';
import { NetBse } from '#m/ui/NetBse';
import { single } from '#m/uts/single';
import { ProtoId, type S2CCpsRPGetCfgInfo, type S2CCpsRPPlayerData } from '#types/proto';
import { LHBM } from './LHBM';

/** The requests of the red-packet cash activity. */
export class LHBN extends NetBse {
  static get I(): LHBN {
    return single(LHBN);
  }

  override init(): void {
    const bus = E.I;
    this.hear(ProtoId.S2CCpsRPGetCfgInfo_ID, this.onConfig);
    this.hear(ProtoId.S2CCpsRPPlayerData_ID, this.onPlayers);
    this.hearDone(ProtoId.S2CCpsRPPlayerJoin_ID, this.onJoined);
    this.hearDone(ProtoId.S2CCpsRPPlayerSwitch_ID, () => bus.onE(EId.On_S2CCpsRPPlayerSwitch));
    this.hearDone(ProtoId.S2CCpsRPPlayerExchange_ID, () => bus.onE(EId.On_S2CCpsRPPlayerExchange));
  }

  cfgInfo(): void {
    NetMgr.I.sendMessage(ProtoId.C2SCpsRPGetCfgInfo_ID, {});
  }

  playerJion(): void {
    this.ask(ProtoId.C2SCpsRPPlayerJoin_ID, {}, ProtoId.S2CCpsRPPlayerJoin_ID, { quiet: true });
  }

  switch(PlayerId: number): void {
    this.ask(ProtoId.C2SCpsRPPlayerSwitch_ID, { PlayerId }, ProtoId.S2CCpsRPPlayerSwitch_ID, { quiet: true });
  }

  finishTask(TaskId: number): void {
    this.ask(ProtoId.C2SCpsRPPlayerFinishTask_ID, { TaskId }, ProtoId.S2CCpsRPPlayerFinishTask_ID, { quiet: true });
  }

  exchange(ExchangeId: number): void {
    this.ask(ProtoId.C2SCpsRPPlayerExchange_ID, { ExchangeId }, ProtoId.S2CCpsRPPlayerExchange_ID, { quiet: true });
  }

  private onConfig(config: S2CCpsRPGetCfgInfo): void {
    LHBM.I.actCfgInfo = config;
    E.I.onE(EId.On_S2CCpsRPGetCfgInfo);
  }

  private onPlayers(data: S2CCpsRPPlayerData): void {
    LHBM.I.playerData = data;
    E.I.onE(EId.On_S2CCpsRPPlayerData);
  }

  /** The mark outlasts a refusal, so that the next try is a join again. */
  private onJoined(): void {
    LHBM.I.unJoinUid = 0;
    E.I.onE(EId.On_S2CCpsRPPlayerJoin);
  }
}
