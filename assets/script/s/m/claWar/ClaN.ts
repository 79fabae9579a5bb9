import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { NetMgr } from '#m/net/NetMgr';
import { NetBse } from '#m/ui/NetBse';
import { single } from '#m/uts/single';
import { ProtoId, type S2CGetAllFTList } from '#types/proto';
import { ClaM } from './ClaM';

/** The messages of the clan teams. */
export class ClaN extends NetBse {
  static get I(): ClaN {
    return single(ClaN);
  }

  override init(): void {
    const bus = E.I;
    this.hear(ProtoId.S2CGetAllFTList_ID, this.onList);
    this.hear(ProtoId.S2CGetFTSearch_ID, (reply) => bus.onE(EId.On_S2CGetFTSearch, reply));
    // After a refusal too: the team may have filled up since it was listed.
    this.hear(ProtoId.S2CGetFTApply_ID, () => bus.onE(EId.On_S2CGetFTApply));
    this.hearDone(ProtoId.S2CCreateFT_ID, () => bus.onE(EId.On_S2CCreateFT));
    this.hear(ProtoId.S2CGetFTHaloInfo_ID, (reply) => bus.onE(EId.On_S2CGetFTHaloInfo, reply));
    this.hear(ProtoId.S2CGetFTInfo_ID, (info) => bus.onE(EId.On_S2CGetFTInfo, info));
  }

  gFtList(): void {
    NetMgr.I.sendMessage(ProtoId.C2SGetAllFTList_ID, {});
  }

  gFtInfo(): void {
    NetMgr.I.sendMessage(ProtoId.C2SGetFTInfo_ID, {});
  }

  GetFTSearch(Name: string): void {
    NetMgr.I.sendMessage(ProtoId.C2SGetFTSearch_ID, { Name });
  }

  FTHaloInfo(): void {
    NetMgr.I.sendMessage(ProtoId.C2SGetFTHaloInfo_ID, {});
  }

  JoinFT(Id: number): void {
    this.ask(ProtoId.C2SGetFTApply_ID, { Id }, ProtoId.S2CGetFTApply_ID);
  }

  CreateFT(Name: string, Declaration: string): void {
    this.ask(ProtoId.C2SCreateFT_ID, { Name, Declaration }, ProtoId.S2CCreateFT_ID);
  }

  FTChangeName(Name: string): void {
    this.ask(ProtoId.C2SFTChangeName_ID, { Name }, ProtoId.S2CFTChangeName_ID);
  }

  /** 1 agrees, 2 refuses. */
  AgreeJoinFT(UserId: number, Answer: number): void {
    this.ask(ProtoId.C2SAgreeJoinFT_ID, { UserId, Answer }, ProtoId.S2CAgreeJoinFT_ID);
  }

  ExitFT(): void {
    this.ask(ProtoId.C2SExitFT_ID, {}, ProtoId.S2CExitFT_ID);
  }

  private onList({ FTListInfo }: S2CGetAllFTList): void {
    ClaM.I.sFTListInfo(FTListInfo);
    E.I.onE(EId.On_GetAllFTList);
  }
}
