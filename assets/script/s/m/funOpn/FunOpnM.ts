import { Config, type Row } from '#m/cfg/Config';
import { rowsOf } from '#m/cfg/table';
import { MapData } from '#m/map/MapData';
import { GmMgr } from '#m/mgr/GmMgr';
import { OpenLmtM } from '#m/mgr/OpenLmtM';
import { RoleM } from '#m/mgr/RoleM';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { Game } from '#m/sdk/Game';
import { ModBse } from '#m/ui/ModBse';
import { single } from '#m/uts/single';
import { DragonFn } from '#s/m/dragon/ids';
import { ShenYM } from '#s/m/newAct/shenYu/ShenYM';
import { FlyIcn } from './FlyIcn';
import { GiftState } from './kinds';

/** The new level is told first, and the rewards of a fight fly to their places. */
const FOLLOWS_SECONDS = 1.6;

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
  /** An icon, a fight or its result has the screen. */
  private _flying = false;

  override init(): void {
    this.addE(EId.On_RoleAttr_Change, this.findOpened);
    this.addE(EId.On_FnIconFlyTip, this.tryFlight);
    this.addE(EId.On_FunIconFlyOver, this.onFlown);
    this.addE(EId.On_FightResult_Close, this.onResultClosed);
    this.addE(EId.On_InitMonsterToMap, this.onMapEntered);
    this.addE(EId.On_FIGHT_STAR, this.hold);
  }

  /** The functions whose gift can be claimed. */
  get opnArr(): number[] {
    return previewRows()
      .map(({ ID }) => ID)
      .filter((id) => this.gState(id) === GiftState.claimable);
  }

  gState(id: number): GiftState {
    if (!OpenLmtM.isOpen(id)) return GiftState.notReached;
    return RoleM.I.EntranceOpenGiftsReceived.includes(id) ? GiftState.claimed : GiftState.claimable;
  }

  isShowSLInSY(id: number): boolean {
    return id === DragonFn.advent && ShenYM.I.isShow;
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
    const isShown = (id: number) => Config.I.Cfg_Client_Fn[id]?.Animation === 0 && !closed.includes(id);
    const opened = this.closed?.filter(isShown) ?? [];
    this.closed = closed;
    this.unshown.push(...opened);
    if (opened.length > 0) this.flySoon();
  }

  private flySoon(): void {
    GmMgr.current?.scheduleOnce(() => E.I.onE(EId.On_FnIconFlyTip), FOLLOWS_SECONDS);
  }

  private tryFlight(): void {
    if (!Game.I.openTipsSwitch) this.unshown.length = 0;
    const [next] = this.unshown;
    if (!next || !GmMgr.current || this._flying || RoleM.I.isFighting) return;
    // The popup of a new pet closes like a fight's result, also during a show.
    if (GmMgr.I.topUI.getChildByName('FlyIcn')) return;
    if (!MapData.I.isFieldMap && !this.isShowSLInSY(next)) return;
    this._flying = true;
    FlyIcn.show(this.gFlyFn());
  }

  private hold(): void {
    this._flying = true;
  }

  private onFlown(): void {
    this._flying = false;
    this.tryFlight();
  }

  private onResultClosed(): void {
    this._flying = false;
    this.flySoon();
  }

  private onMapEntered(): void {
    if (MapData.I.isFieldMap) this.tryFlight();
    else this._flying = false;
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
