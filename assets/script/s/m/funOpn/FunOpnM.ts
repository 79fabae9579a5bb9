import { Config, type Row } from '#m/cfg/Config';
import { rowsOf } from '#m/cfg/table';
import { MapData } from '#m/map/MapData';
import { GmMgr } from '#m/mgr/GmMgr';
import { OpenLmtM } from '#m/mgr/OpenLmtM';
import { ownStorage } from '#m/mgr/ownStorage';
import { RoleM } from '#m/mgr/RoleM';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { Game } from '#m/sdk/Game';
import { ModBse } from '#m/ui/ModBse';
import { single } from '#m/uts/single';
import { FUNCTION } from '#s/m/main/functionIds';
import { ShenYM } from '#s/m/newAct/shenYu/ShenYM';
import { FlyIcn } from './FlyIcn';
import { GiftState } from './kinds';

const REWARDS_FLY_SECONDS = 1.6;
const UNSHOWN = 'UnshownFunctions';

/**
 * Function opening: knows which function comes next, and shows each that opens, one at a time and never in a fight.
 *
 * The shows are run here and not by the lobby's tip, which is gone by the time the last function opens.
 */
export class FunOpnM extends ModBse {
  static get I(): FunOpnM {
    return single(FunOpnM);
  }

  /** The slot of the dragon's menu on the divine domain's map. */
  static readonly SL_SY_POS = 100;

  /** Null until the role's data is in: what is open at the login is no news. */
  private closed: number[] | null = null;
  private readonly unshown: number[] = [];
  /** A fight or its result has the screen. */
  private _flying = false;
  /** The opened function whose icon has the screen, or 0. On the field fights go on behind it. */
  private showing = 0;

  override init(): void {
    E.I.addE(EId.On_RoleAttr_Change, this.findOpened, this);
    E.I.addE(EId.On_FnIconFlyTip, this.tryFlight, this);
    E.I.addE(EId.On_FunIconFlyOver, this.onFlown, this);
    E.I.addE(EId.On_FightResult_Close, this.resumeSoon, this);
    E.I.addE(EId.On_InitMonsterToMap, this.onMapEntered, this);
    E.I.addE(EId.On_FIGHT_STAR, this.hold, this);
  }

  /** The functions whose gift can be claimed. */
  get opnArr(): number[] {
    return previewRows()
      .map(({ ID }) => ID)
      .filter((id) => this.gState(id) === GiftState.claimable);
  }

  gState(id: number): GiftState {
    if (!OpenLmtM.isOpen(id)) return GiftState.notReached;
    const isSpent = !Config.I.Cfg_Client_Fn[id]?.Prize || RoleM.I.EntranceOpenGiftsReceived.includes(id);
    return isSpent ? GiftState.claimed : GiftState.claimable;
  }

  isShowSLInSY(id: number): boolean {
    return id === FUNCTION.dragon && ShenYM.I.isShow;
  }

  /** The function that opens next; 0 when all are open. */
  showFn(): number {
    return closedFunctions()[0] ?? 0;
  }

  /** Takes the next function whose opening has not been shown; 0 when there is none. */
  gFlyFn(): number {
    return this.unshown.shift() ?? 0;
  }

  private findOpened(): void {
    const closed = closedFunctions();
    const before = this.closed ?? ownStorage.getJson<number[]>(UNSHOWN) ?? [];
    const opened = before.filter((id) => id in Config.I.Cfg_Client_Fn && !closed.includes(id));
    this.closed = closed;
    this.unshown.push(...opened);
    if (opened.length === 0) return;
    this.keep(this.showing, ...this.unshown);
    E.I.onE(EId.On_FnIconFlyTip);
  }

  /** The player has tapped the show away. */
  noteSeen(): void {
    this.keep(...this.unshown);
  }

  /** What was still to be shown, or stood on the screen, outlives a lost line. */
  private keep(...ids: number[]): void {
    ownStorage.setJson(UNSHOWN, ids.filter(Boolean));
  }

  private tryFlight(): void {
    if (!Game.I.openTipsSwitch) this.unshown.length = 0;
    if (!GmMgr.current || this._flying || this.showing || RoleM.I.isFighting) return;
    while (this.unshown.length > 0 && (MapData.I.isFieldMap || this.isShowSLInSY(this.unshown[0]))) {
      const id = this.gFlyFn();
      if (Config.I.Cfg_Client_Fn[id]?.Animation) continue;
      this.showing = id;
      FlyIcn.show(id, this.isShowSLInSY(id) ? FunOpnM.SL_SY_POS : undefined);
      return;
    }
  }

  private hold(): void {
    this._flying = true;
    GmMgr.I.unschedule(this.resumeWhenClear);
  }

  /** The show's veil would hide the rewards that fly after a fight, and the title of a new map. */
  private resumeSoon(): void {
    GmMgr.current?.scheduleOnce(this.resumeWhenClear, REWARDS_FLY_SECONDS);
  }

  private readonly resumeWhenClear = (): void => {
    if (GmMgr.I.specUI.getChildByName('ChnMap')) this.resumeSoon();
    else this.resume();
  };

  private resume(): void {
    this._flying = false;
    this.tryFlight();
  }

  private onFlown(): void {
    this.showing = 0;
    this.tryFlight();
  }

  private onMapEntered(): void {
    if (MapData.I.isFieldMap) this.tryFlight();
    else [this._flying, this.showing] = [false, 0];
  }
}

/** In the order in which they open. */
export function previewRows(): Row<'Cfg_Client_Fn'>[] {
  return rowsOf(Config.I.Cfg_Client_Fn).sort((a, b) => a.Order - b.Order);
}

function closedFunctions(): number[] {
  return previewRows()
    .map(({ ID }) => ID)
    .filter((id) => !OpenLmtM.isOpen(id));
}
