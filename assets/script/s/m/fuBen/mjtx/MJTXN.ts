import { RoleM } from '#m/mgr/RoleM';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { NetBse } from '#m/ui/NetBse';
import { Views } from '#m/ui/Views';
import { single } from '#m/uts/single';
import { SetM } from '#s/m/set/SetM';
import { SetN } from '#s/m/set/SetN';
import { ProtoId, type S2CGetYJFBGuanQiaData, type S2CYJFBGuanQiaTriggerEvent } from '#types/proto';
import { MJTXM } from './MJTXM';

const QUIET = { quiet: true };
/** Hosting cannot go on in a stage where it may not step or act, most often for want of power. */
const ENDS_HOSTING = { refused: () => SetM.I.AutoHelperState && Views.MJMap.I?.close() };

/** The messages of the grid exploration. */
export class MJTXN extends NetBse {
  static get I(): MJTXN {
    return single(MJTXN);
  }

  override init(): void {
    const setIncome = (whId: number, hasIncome: boolean) =>
      whId === MJTXM.I.whId && Object.assign(MJTXM.I, { hasIncome });
    this.relay(ProtoId.S2CGetYJFBData_ID, EId.On_YJFB_AllData, ({ Fb }) => MJTXM.I.setState(Fb));
    this.hear(ProtoId.S2CGetYJFBGuanQiaData_ID, this.entered);
    this.hearDone(ProtoId.S2CYJFBGuanQiaMove_ID, EId.On_YJFB_Move);
    this.hear(ProtoId.S2CYJFBGuanQiaTriggerEvent_ID, this.triggered);
    this.relay(ProtoId.S2CYJFBSweep_ID, EId.On_YJFB_Sweep);
    this.hear(ProtoId.S2CYJFBOutQuanQia_ID, this.putOut);
    this.hearDone(ProtoId.S2CYJFBFirstPass_ID, EId.On_YJFB_Pass);
    this.hear(ProtoId.S2CWareHouseAdd_ID, ({ WhId }) => setIncome(WhId, true));
    this.hear(ProtoId.S2CWareHouseGetInfo_ID, ({ WhId, Items }) => setIncome(WhId, Items.length > 0));
    this.hearDone(ProtoId.S2CWareHouseReceiveItem_ID, ({ WhId }) => setIncome(WhId, false));
  }

  /** A move or an event waits for its reply. */
  get isBusy(): boolean {
    return this.isAsking(ProtoId.C2SYJFBGuanQiaMove_ID) || this.isAsking(ProtoId.C2SYJFBGuanQiaTriggerEvent_ID);
  }

  cGetAllData(): void {
    this.send(ProtoId.C2SGetYJFBData_ID);
  }

  cGetGuanQiaData(FuBenId: number, GuanQiaId: number): void {
    const refused = () => SetN.I.s_helpNext();
    this.ask(ProtoId.C2SGetYJFBGuanQiaData_ID, { FuBenId, GuanQiaId }, { refused });
  }

  cGuanQiaMove(FuBenId: number, GuanQiaId: number, X: number, Y: number): void {
    const request = { FuBenId, GuanQiaId, TargetGrid: { X, Y } };
    this.ask(ProtoId.C2SYJFBGuanQiaMove_ID, request, ENDS_HOSTING);
  }

  cGuanQiaEvent(FuBenId: number, GuanQiaId: number, X: number, Y: number): void {
    const request = { FuBenId, GuanQiaId, TriggerGrid: { X, Y } };
    this.ask(ProtoId.C2SYJFBGuanQiaTriggerEvent_ID, request, { ...QUIET, ...ENDS_HOSTING });
  }

  cSweep(FuBenId = 0, GuanQiaId = 0): void {
    this.ask(ProtoId.C2SYJFBSweep_ID, { FuBenId, GuanQiaId }, QUIET);
  }

  cAddPower(): void {
    this.ask(ProtoId.C2SYJFBExchangeTiLi_ID, {}, QUIET);
  }

  /** The switch changes at once, and goes back if the server does not agree. */
  cAutoUse(Use: number, onChange: () => void): void {
    const before = RoleM.I.d.YJFBAutoUseJuShenDan;
    const set = (value: number) => {
      RoleM.I.d.YJFBAutoUseJuShenDan = value;
      onChange();
    };
    const outcomes = { ...QUIET, refused: () => set(before) };
    if (this.ask(ProtoId.C2SYJFBAutoUseJuShenDan_ID, { Use }, outcomes)) set(Use);
  }

  private entered(reply: S2CGetYJFBGuanQiaData): void {
    if (reply.Tag || !reply.Grids.length || !reply.PlayerGrid) return;
    MJTXM.I.setMapData(reply);
    E.I.onE(EId.On_YJFB_Enter, reply);
  }

  private triggered(reply: S2CYJFBGuanQiaTriggerEvent): void {
    const { Tag, FuBenId, GuanQiaId, TriggerGrid } = reply;
    if (Tag || !TriggerGrid) return;
    const model = MJTXM.I;
    const hasEvent = TriggerGrid.EventId > 0;
    const isSurprise = hasEvent && TriggerGrid.Param > 0;
    model.setFbEventNum(FuBenId, GuanQiaId, reply.TriEventNum);
    model.setFailed(TriggerGrid, hasEvent && !isSurprise);
    model.setNewMapData(FuBenId, GuanQiaId, [TriggerGrid]);
    model.setAutoFind(reply.YJFBHelper);
    if (isSurprise) E.I.onE(EId.On_YJFB_RandEvent, TriggerGrid);
  }

  /** With the new day, whatever the player is at. */
  private putOut(): void {
    this.cGetAllData();
    E.I.onE(EId.On_YJFB_GetOut);
  }
}
