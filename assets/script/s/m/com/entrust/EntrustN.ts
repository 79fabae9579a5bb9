import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { NetBse } from '#m/ui/NetBse';
import { single } from '#m/uts/single';
import type * as msg from '#types/proto';
import { ProtoId } from '#types/proto';

/** The messages of commissions: the wall, and the list from which a player is asked directly. */
export class EntrustN extends NetBse {
  static get I(): EntrustN {
    return single(EntrustN);
  }

  override init(): void {
    this.hear(ProtoId.S2CEntrustInfo_ID, EId.On_WT_Info);
    this.hear(ProtoId.S2CGetEntrustWallList_ID, this.onWall);
    this.hear(ProtoId.S2CGetMyEntrustList_ID, EId.On_WT_RelData);
    this.hearDone(ProtoId.S2CEntrustToWall_ID, ({ EntrustId }) => this.askAgain(EntrustId));
    this.hear(ProtoId.S2CReceiveEntrust_ID, ({ EntrustId }) => EntrustId && this.askAgain(EntrustId));
    this.hearDone(ProtoId.S2CCancelEntrust_ID, this.onCancel);
    this.hearDone(ProtoId.S2CEntrustRed_ID, ({ EntrustId }) => this.wt_info(EntrustId));
    this.hear(ProtoId.S2CEntrustList_ID, EId.On_EntrustUptInfo);
    this.hear(ProtoId.S2CEntrustUptData_ID, EId.On_EntrustUptData);
    this.hearDone(ProtoId.S2CEntrustReq_ID, EId.On_EntrustReq);
    this.hear(ProtoId.S2CEntrustResponse_ID, EId.On_EntrustResponse);
  }

  wt_info(EntrustId: number): void {
    this.send(ProtoId.C2SEntrustInfo_ID, { EntrustId });
  }

  wt_wallDt(EntrustId: number): void {
    this.send(ProtoId.C2SGetEntrustWallList_ID, { EntrustId });
  }

  wt_relDt(EntrustId: number): void {
    this.send(ProtoId.C2SGetMyEntrustList_ID, { EntrustId });
  }

  wt_toWall(EntrustId: number, EntrustTimes: number): void {
    this.ask(ProtoId.C2SEntrustToWall_ID, { EntrustId, EntrustTimes });
  }

  wt_receive(EntrustId: number, UserId: number): void {
    this.ask(ProtoId.C2SReceiveEntrust_ID, { EntrustId, UserId });
  }

  wt_cancel(EntrustId: number, UserId: number): void {
    this.ask(ProtoId.C2SCancelEntrust_ID, { EntrustId, UserId });
  }

  wt_RedPush(EntrustId: number, Push: number): void {
    this.ask(ProtoId.C2SEntrustRed_ID, { EntrustId, Push });
  }

  c_list(EntrustId: number, Target: number): void {
    this.send(ProtoId.C2SEntrustList_ID, { EntrustId, Target });
  }

  c_request(EntrustId: number, Target: number, UserId: number): void {
    this.ask(ProtoId.C2SEntrustReq_ID, { EntrustId, Target, UserId });
  }

  private askAgain(entrustId: number): void {
    this.wt_wallDt(entrustId);
    this.wt_info(entrustId);
  }

  private onWall(reply: msg.S2CGetEntrustWallList): void {
    E.I.onE(EId.On_WT_WallData, reply);
    if (reply.List.length) this.wt_relDt(reply.EntrustId);
  }

  private onCancel(reply: msg.S2CCancelEntrust): void {
    E.I.onE(EId.On_WT_Cancel, reply);
    if (reply.EntrustId) this.wt_relDt(reply.EntrustId);
  }
}
