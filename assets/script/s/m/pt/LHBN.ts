import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { NetBse } from '#m/ui/NetBse';
import { single } from '#m/uts/single';
import { ProtoId } from '#types/proto';
import { LHBM } from './LHBM';

/** The requests of the red-packet cash activity. */
export class LHBN extends NetBse {
  static get I(): LHBN {
    return single(LHBN);
  }

  override init(): void {
    this.relay(ProtoId.S2CCpsRPGetCfgInfo_ID, EId.On_S2CCpsRPGetCfgInfo, (config) => (LHBM.I.actCfgInfo = config));
    this.relay(ProtoId.S2CCpsRPPlayerData_ID, EId.On_S2CCpsRPPlayerData, (data) => (LHBM.I.playerData = data));
    this.hearDone(ProtoId.S2CCpsRPPlayerJoin_ID, this.onJoined);
    this.relay(ProtoId.S2CCpsRPPlayerSwitch_ID, EId.On_S2CCpsRPPlayerSwitch);
    this.relay(ProtoId.S2CCpsRPPlayerExchange_ID, EId.On_S2CCpsRPPlayerExchange);
  }

  cfgInfo(): void {
    this.send(ProtoId.C2SCpsRPGetCfgInfo_ID);
  }

  playerJion(): void {
    this.ask(ProtoId.C2SCpsRPPlayerJoin_ID);
  }

  switch(PlayerId: number): void {
    this.ask(ProtoId.C2SCpsRPPlayerSwitch_ID, { PlayerId }, { quiet: true });
  }

  finishTask(TaskId: number): void {
    this.ask(ProtoId.C2SCpsRPPlayerFinishTask_ID, { TaskId }, { quiet: true });
  }

  exchange(ExchangeId: number): void {
    this.ask(ProtoId.C2SCpsRPPlayerExchange_ID, { ExchangeId }, { quiet: true });
  }

  /** The mark outlasts a refusal, so that the next try is a join again. */
  private onJoined(): void {
    LHBM.I.unJoinUid = 0;
    E.I.onE(EId.On_S2CCpsRPPlayerJoin);
  }
}
