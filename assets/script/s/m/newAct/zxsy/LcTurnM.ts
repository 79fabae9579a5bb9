import { Config } from '#m/cfg/Config';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { ModBse } from '#m/ui/ModBse';
import { single } from '#m/uts/single';
import type { PrbPevData } from '#s/m/newAct/com/kinds';
import type { S2CGetTRGearInfo, S2CTRGearDraw, TRGearItem } from '#types/proto';

/** The lucky turntable, which recharging turns. It stores only the replies for activities that a page has registered. */
export class LcTurnM extends ModBse {
  static get I(): LcTurnM {
    return single(LcTurnM);
  }

  /** From the request of a turn until its result has been shown. Meanwhile the slots stay as they are. */
  reqResult = false;

  private readonly _listenerActIds = new Set<number>();
  private _GearInfodata: S2CGetTRGearInfo | null = null;
  private _RGearDraw: S2CTRGearDraw | null = null;

  listenerActId(actId: number): void {
    this._listenerActIds.add(actId);
  }

  isValidActId(actId: number): boolean {
    return this._listenerActIds.has(actId);
  }

  getGearMax(actId: number): number {
    return Config.I.Cfg_TRGear_Data.filter(({ ActId }) => ActId === actId).length;
  }

  /** The yuan that the gear asks for. */
  getGearMoney(actId: number, gear: number): number {
    return Config.I.Cfg_TRGear_Data.find(({ ActId, Gear }) => ActId === actId && Gear === gear)?.Amount ?? 0;
  }

  getRebateGTurnInfo(): TRGearItem[] {
    return (this._GearInfodata?.Items ?? []).toSorted((a, b) => a.ShowPos - b.ShowPos);
  }

  setGearInfodata(reply: S2CGetTRGearInfo): void {
    if (!this.isValidActId(reply.ActId) || this.reqResult) return;
    this._GearInfodata = reply;
    E.I.onE(EId.On_S2CZxlcInfo);
  }

  getGearInfodata(): S2CGetTRGearInfo | null {
    return this._GearInfodata;
  }

  setRGearDraw(reply: S2CTRGearDraw): void {
    if (!this.isValidActId(reply.ActId)) return;
    this._RGearDraw = reply;
    E.I.onE(EId.On_S2CZxlcDraw);
  }

  getRGearDraw(): S2CTRGearDraw | null {
    return this._RGearDraw;
  }

  clearRGearDraw(): void {
    this._RGearDraw = null;
  }

  /** The chances of what stands in the slots, the rarest first. */
  getGL(items: readonly Pick<TRGearItem, 'Id' | 'ItemId' | 'ItemNum'>[]): PrbPevData[] {
    const lines = items.flatMap(({ Id, ItemId, ItemNum }) =>
      Config.I.Cfg_TRRT_Data.filter((row) => row.Id === Id && ItemId >= 0).map(({ Odd, OddClient }) => ({
        ItemId,
        count: ItemNum,
        odd: Odd,
        OddClient,
        OddSort: Number.parseFloat(OddClient) || 0,
      })),
    );
    return lines.sort((a, b) => a.OddSort - b.OddSort);
  }
}
