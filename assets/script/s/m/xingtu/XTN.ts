import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { MsgToast } from '#m/ui/MsgToast';
import { NetBse } from '#m/ui/NetBse';
import { UI_PH } from '#m/ui/UICfg';
import { UIMgr } from '#m/ui/UIMgr';
import { single } from '#m/uts/single';
import { CommonNet } from '#s/com/CommonNet';
import { ProtoId, type S2CStarInfoByType } from '#types/proto';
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
    this.hearDone(ProtoId.S2CStarInfoByType_ID, (reply) => this.onGears(reply));
    this.hearDone(ProtoId.S2CStarMapData_ID, ({ StarMapInfo, StarMapId, StarMapType }) =>
      bus.onE(EId.On_StarMapData, StarMapInfo, StarMapId, StarMapType),
    );
    this.hearDone(ProtoId.S2CStarPosLevelUp_ID, (reply) => {
      MsgToast.Show('升级成功');
      bus.onE(EId.On_StarPosLevUp, reply);
    });
    this.hearDone(ProtoId.S2CStarMapLevel_ID, EId.On_StarMapLevel);
    this.hearDone(ProtoId.S2CSelectStarSkill_ID, ({ StarActSkills }) =>
      bus.onE(EId.On_S2CSelectStarSkill, StarActSkills),
    );
  }

  /** With a gear, the reply opens the window on it. */
  gGearInfoByType(Type: number, gear = 0): void {
    if (gear > 0) [this.linkOpenType, this.linkOpenGear] = [Type, gear];
    this.send(ProtoId.C2SStarInfoByType_ID, { Type });
  }

  gStartMapData(Id: number): void {
    this.send(ProtoId.C2SStarMapData_ID, { Id });
  }

  /** Also activates. */
  starPosLevelUp(Id: number, Pos: number): void {
    this.ask(ProtoId.C2SStarPosLevelUp_ID, { Id, Pos }, { repeats: true });
  }

  resetStarMap(Id: number): void {
    const type = XTM.I.getStarLockCfg(Id)?.Type ?? 0;
    if (!this.ask(ProtoId.C2SResetStarMap_ID, { Id }, { alsoBy: [ProtoId.S2CStarMapData_ID] })) return;
    delete XTM.I.resets[type];
    this.gGearInfoByType(type);
  }

  gStarMapLev(): void {
    this.send(ProtoId.C2SStarMapLevel_ID);
  }

  sltSkill(UseStarMapType: number, ActStarMapId: number, SkillId: number, done?: () => void): void {
    const choice = { UseStarMapType, ActStarMapId, SkillId };
    this.ask(ProtoId.C2SSelectStarSkill_ID, choice, { done });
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
