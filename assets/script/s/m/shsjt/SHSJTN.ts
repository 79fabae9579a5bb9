import { FUNID } from '#m/mgr/Link';
import { OpenLmtM } from '#m/mgr/OpenLmtM';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { NetBse } from '#m/ui/NetBse';
import { single } from '#m/uts/single';
import { CommonNet } from '#s/com/CommonNet';
import { ProtoId, type S2CSHSJTDataAllGet, type S2CSHSJTDataOneGet } from '#types/proto';
import { SHSJTM } from './SHSJTM';

/** The codex's requests. What they change is pushed, entry by entry. */
export class SHSJTN extends NetBse {
  static get I(): SHSJTN {
    return single(SHSJTN);
  }

  protected override readonly isQuiet = true;

  /** The records of all entries have come. */
  hasRecords = false;

  override init(): void {
    this.hearDone(ProtoId.S2CSHSJTDataAllGet_ID, (reply) => this.onAll(reply));
    this.hear(ProtoId.S2CSHSJTDataOneGet_ID, (reply) => this.onOne(reply));
    this.addE(EId.On_Login_Success, this.askIfOpen);
    this.addE(EId.On_Role_LevelUp, () => this.hasRecords || this.askIfOpen());
  }

  getAllData(): void {
    this.send(ProtoId.C2SSHSJTDataAllGet_ID);
  }

  TJAct(Id: number): void {
    this.ask(ProtoId.C2SSHSJTActive_ID, { Id });
  }

  TJUp(Id: number): void {
    this.ask(ProtoId.C2SSHSJTLev_ID, { Id }, { repeats: true });
  }

  GetRwd(Id: number): void {
    this.ask(ProtoId.C2SSHSJTRewardLev_ID, { Id });
  }

  /** An entry counts only together with its chapter. */
  getFv(chapterId = 0, entryId = 0): void {
    const ids = chapterId ? [chapterId, entryId].filter(Boolean) : [];
    CommonNet.I.gAttrInfo([SHSJTM.FV_KEY, ...ids.map(String)]);
  }

  private askIfOpen(): void {
    if (OpenLmtM.isOpen(FUNID.SHSJT)) this.getAllData();
  }

  private onAll({ PhotoInfo }: S2CSHSJTDataAllGet): void {
    this.hasRecords = true;
    SHSJTM.I.setAllTJData(PhotoInfo);
    E.I.onE(EId.On_S2CSHSJTDataAllGet);
  }

  private onOne({ Tag, PhotoInfo }: S2CSHSJTDataOneGet): void {
    if (Tag || !PhotoInfo) return;
    SHSJTM.I.setAllTJData([PhotoInfo]);
    E.I.onE(EId.On_S2CSHSJTDataOneGet, PhotoInfo);
  }
}
