import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { NetBse } from '#m/ui/NetBse';
import { single } from '#m/uts/single';
import { ProtoId } from '#types/proto';
import { ClaM } from './ClaM';

/** The messages of the clan teams. */
export class ClaN extends NetBse {
  static get I(): ClaN {
    return single(ClaN);
  }

  override init(): void {
    const bus = E.I;
    this.relay(ProtoId.S2CGetAllFTList_ID, EId.On_GetAllFTList, ({ FTListInfo }) => ClaM.I.sFTListInfo(FTListInfo));
    this.hear(ProtoId.S2CGetFTSearch_ID, EId.On_S2CGetFTSearch);
    // After a refusal too: the team may have filled up since it was listed.
    this.hear(ProtoId.S2CGetFTApply_ID, () => bus.onE(EId.On_S2CGetFTApply));
    this.relay(ProtoId.S2CCreateFT_ID, EId.On_S2CCreateFT);
    this.hear(ProtoId.S2CGetFTHaloInfo_ID, EId.On_S2CGetFTHaloInfo);
    this.hear(ProtoId.S2CGetFTInfo_ID, EId.On_S2CGetFTInfo);
  }

  gFtList(): void {
    this.send(ProtoId.C2SGetAllFTList_ID);
  }

  gFtInfo(): void {
    this.send(ProtoId.C2SGetFTInfo_ID);
  }

  GetFTSearch(Name: string): void {
    this.send(ProtoId.C2SGetFTSearch_ID, { Name });
  }

  FTHaloInfo(): void {
    this.send(ProtoId.C2SGetFTHaloInfo_ID);
  }

  JoinFT(Id: number): void {
    this.ask(ProtoId.C2SGetFTApply_ID, { Id });
  }

  CreateFT(Name: string, Declaration: string): void {
    this.ask(ProtoId.C2SCreateFT_ID, { Name, Declaration });
  }

  FTChangeName(Name: string): void {
    this.ask(ProtoId.C2SFTChangeName_ID, { Name });
  }

  /** 1 agrees, 2 refuses. */
  AgreeJoinFT(UserId: number, Answer: number): void {
    this.ask(ProtoId.C2SAgreeJoinFT_ID, { UserId, Answer });
  }

  ExitFT(): void {
    this.ask(ProtoId.C2SExitFT_ID);
  }
}
