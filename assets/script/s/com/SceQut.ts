import { isValid, type Label, type Node } from '#engine';
import { MapCfg } from '#m/cfg/MapCfg';
import { MapType } from '#m/cfg/mapKinds';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { NetMgr } from '#m/net/NetMgr';
import { UIMgr } from '#m/ui/UIMgr';
import type { WinFS1 } from '#m/ui/WinFS1';
import { WinSm } from '#m/ui/WinSm';
import { isKeptByFight } from '#s/com/fights/isKeptByFight';
import { CTeamM } from '#s/m/com/createTeam/CTeamM';
import { HostingAnswer, SetM } from '#s/m/set/SetM';
import { ProtoId } from '#types/proto';

/** The instance types that only their own feature can leave, each with the request that does it. */
export enum OwnExit {
  /** `CSTreaLeave`, when the scene's id is known. */
  TreasureDig = 6,
  /** `cOutAct`. */
  SectActivity = 10,
  /** `sendLeaveS(false)`. */
  Tower = 11,
  /** `leaveScene`. */
  ExtremeSurvival = 23,
  /** `CSLeaveAniPark`. */
  BeastPark = 24,
  /** `C2SRlcLeaveScene`. */
  RelicContest = 27,
  /** `s_Leave`. */
  CityWar = 29,
  /** `outFB(false)`. */
  BossArea = 30,
  /** `s_Leave`, and then `LeaveState` is cleared. */
  SectWar = 32,
  /** `CSLeaveCPasture`. */
  CrossPasture = 33,
}

const backToField = () => E.I.onE(EId.On_AutoGameBackMap);

/** By instance type: what leaves it. A feature adds its own: `sceneExits[OwnExit.Tower] = () => ...`. */
export const sceneExits: Partial<Record<number, () => void>> = {
  [MapType.DRBOSS]: backToField,
  [MapType.JJBOSS]: backToField,
  [MapType.BOSHOME]: backToField,
  [MapType.XSBOSS]: backToField,
  [MapType.SYDT]: () => NetMgr.I.sendMessage(ProtoId.C2SShenYuHallLeave_ID),
};

/** False while a battle keeps the role where it is. */
function leaveScene(): boolean {
  if (isKeptByFight()) return false;
  const type = MapCfg.I.currentMapProtoData?.InstanceType;
  if (type !== undefined) {
    sceneExits[type]?.();
    E.I.onE(EId.On_ExitCurrScene, type);
  }
  return true;
}

/** The way out of the present scene before entering another, and the dialog that asks about it. */
export class SceQut extends WinSm<WinFS1> {
  private static shownLast: SceQut | null = null;

  /** The open dialog. */
  static override get I(): SceQut | null {
    return isValid(SceQut.shownLast) ? SceQut.shownLast : null;
  }

  /** Asks about the team, about hosting and, where the map wants it, about leaving; then leaves and goes on, once. */
  static Show<Data = undefined>(targetMapId: number, callBack?: ((data: Data) => void) | null, data?: Data): void {
    const goOn = () => callBack?.(data as Data);
    const leave = (answer: HostingAnswer) => {
      if (answer === HostingAnswer.Declined) return;
      const map = MapCfg.I.currentMapProtoData;
      if (map?.JumpNFrame && map.MapId !== targetMapId) {
        UIMgr.I.showWinFSmall1({ prefabName: 'p/m/com/SceQut' }, map.Name, goOn);
      } else if (leaveScene()) {
        goOn();
      }
    };
    const askAboutHosting = () => SetM.I.stopAutoHelper(leave);
    CTeamM.I.checkInSceTeam((mayLeave) => mayLeave && askAboutHosting());
  }

  /** Leaves the present scene. That answers an open dialog too, unless it is hosting that moves on. */
  static quitMap(): void {
    if (leaveScene() && !SetM.I.AutoHelperState) SceQut.I?.goOn();
  }

  sceneN!: Label;
  Confirm!: Node;
  /** `cancel` is the timer method of every view. */
  cancelBtn!: Node;

  private callBack: (() => void) | null = null;

  override onShow([mapName, callBack]: [string, () => void]): void {
    SceQut.I?.colse();
    SceQut.shownLast = this;
    this.sceneN.string = mapName;
    this.callBack = callBack;
    UIMgr.I.clk(this.Confirm, () => leaveScene() && this.goOn(), this);
    UIMgr.I.clk(this.cancelBtn, this.colse, this);
  }

  private goOn(): void {
    this.colse();
    this.callBack?.();
  }
}
