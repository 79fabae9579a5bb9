import { Config, type Row, rowsOf } from '#m/cfg/Config';
import { ModBse } from '#m/ui/ModBse';
import { single } from '#m/uts/single';
import { ActM } from '#s/m/activy/ActM';
import type { S2CGetWishTreeInfo } from '#types/proto';

export type WishRow = Row<'Cfg_ActWishTree'>;

/** The wish trees: four slots, each with a reward of the player's choice. */
export class ZNXYM extends ModBse {
  static get I(): ZNXYM {
    return single(ZNXYM);
  }

  readonly infoMap = new Map<number, S2CGetWishTreeInfo>();

  setInfo(info: S2CGetWishTreeInfo): void {
    this.infoMap.set(info.ActId, info);
  }

  /** The choice and the state of each slot. */
  slotsOf(actId: number): { id: number; status: number }[] {
    const tree = this.infoMap.get(actId)?.TreeInfo;
    if (!tree) return [];
    return ([1, 2, 3, 4] as const).map((slot) => ({ id: tree[`Item${slot}Id`], status: tree[`Status${slot}`] }));
  }

  /** What a slot of that kind offers on this day of the activity. */
  getCfgByType(actId: number, type: number): WishRow[] {
    const day = ActM.I().getActUnionStartDay(actId);
    return rowsOf(Config.I.Cfg_ActWishTree[actId] ?? {}).filter(
      ({ Type, MinDay, MaxDay }) => Type === type && MinDay <= day && day <= MaxDay,
    );
  }

  getItemCfg(actId: number, id: number): WishRow | undefined {
    return Config.I.Cfg_ActWishTree[actId]?.[id];
  }

  isAllSlt(actId: number): boolean {
    const slots = this.slotsOf(actId);
    return slots.length > 0 && slots.every(({ id }) => id > 0);
  }

  /** The choices are open until the first reward has been received. */
  canSlt(actId: number): boolean {
    return this.slotsOf(actId).every(({ status }) => status <= 0);
  }

  gotAll(actId: number): boolean {
    return this.slotsOf(actId).every(({ status }) => status > 0);
  }
}
