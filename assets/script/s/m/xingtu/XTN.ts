import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { NetMgr } from '#m/net/NetMgr';
import { MsgToast } from '#m/ui/MsgToast';
import { NetBse } from '#m/ui/NetBse';
import { UI_PH } from '#m/ui/UICfg';
import { UIMgr } from '#m/ui/UIMgr';
import { single } from '#m/uts/single';
import { CommonNet } from '#s/com/CommonNet';
import { type MessageId, ProtoId, type S2CStarInfoByType } from '#types/proto';
import { STAR_REPORT } from './ids';
import { XTM } from './XTM';

/** The star chart's requests, and the opening of a gear from a link. */
export class XTN extends NetBse {
  static get I(): XTN {
    return single(XTN);
  }

  protected override readonly isQuiet = true;

  /** What a link waits to open; 0 for nothing. */
  linkOpenType = 0;
  linkOpenGear = 0;

  override init(): void {
    const bus = E.I;
    const onDone = <Reply extends { Tag: number }>(id: MessageId<Reply>, tell: (reply: Reply) => void) =>
      this.hear(id, (reply) => reply.Tag === 0 && tell(reply));
    onDone(ProtoId.S2CStarInfoByType_ID, (reply) => this.onGears(reply));
    onDone(ProtoId.S2CStarMapData_ID, ({ StarMapInfo, StarMapId, StarMapType }) =>
      bus.onE(EId.On_StarMapData, StarMapInfo, StarMapId, StarMapType),
    );
    onDone(ProtoId.S2CStarPosLevelUp_ID, (reply) => {
      MsgToast.Show('升级成功');
      bus.onE(EId.On_StarPosLevUp, reply);
    });
    onDone(ProtoId.S2CStarMapLevel_ID, (reply) => bus.onE(EId.On_StarMapLevel, reply));
    onDone(ProtoId.S2CSelectStarSkill_ID, ({ StarActSkills }) => bus.onE(EId.On_S2CSelectStarSkill, StarActSkills));
  }

  /** With a gear, the reply opens the window on it. */
  gGearInfoByType(Type: number, gear = 0): void {
    if (gear > 0) [this.linkOpenType, this.linkOpenGear] = [Type, gear];
    NetMgr.I.sendMessage(ProtoId.C2SStarInfoByType_ID, { Type });
  }

  gStartMapData(Id: number): void {
    NetMgr.I.sendMessage(ProtoId.C2SStarMapData_ID, { Id });
  }

  /** Also activates. */
  starPosLevelUp(Id: number, Pos: number): void {
    this.ask(ProtoId.C2SStarPosLevelUp_ID, { Id, Pos }, ProtoId.S2CStarPosLevelUp_ID, { repeats: true });
  }

  resetStarMap(Id: number): void {
    const type = XTM.I.getStarLockCfg(Id)?.Type ?? 0;
    if (
      !this.ask(ProtoId.C2SResetStarMap_ID, { Id }, ProtoId.S2CResetStarMap_ID, { alsoBy: [ProtoId.S2CStarMapData_ID] })
    )
      return;
    delete XTM.I.resets[type];
    this.gGearInfoByType(type);
  }

  gStarMapLev(): void {
    NetMgr.I.sendMessage(ProtoId.C2SStarMapLevel_ID, {});
  }

  sltSkill(UseStarMapType: number, ActStarMapId: number, SkillId: number, done?: () => void): void {
    const choice = { UseStarMapType, ActStarMapId, SkillId };
    this.ask(ProtoId.C2SSelectStarSkill_ID, choice, ProtoId.S2CSelectStarSkill_ID, { done });
  }

  gStarPosAttr(mapId: number, type = 0): void {
    CommonNet.I.gAttrInfo([STAR_REPORT, String(type), String(mapId)]);
  }

  private onGears(reply: S2CStarInfoByType): void {
    const { StarMapType: type, StarMapInfo: gears } = reply;
    const gear = this.linkOpenGear;
    XTM.I.resets[type] = { times: reply.ResetTimes, freeAt: reply.ResetTimestamp };
    E.I.onE(EId.On_S2CStarInfoByType, reply);
    if (!gear || type !== this.linkOpenType) return;
    this.linkOpenType = this.linkOpenGear = 0;
    const isOpen = gears.length
      ? gears.some((each) => each.Type === type && each.Gear === gear && each.Status > 0)
      : gear === 1;
    if (isOpen) UIMgr.I.showWindowFrameBig({ prefabName: UI_PH.StarPan }, type, gear, reply);
    else XTM.I.sayLocked(type, gear);
  }
}
