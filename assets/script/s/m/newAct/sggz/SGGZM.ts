import { Config, type Row, rowsOf } from '#m/cfg/Config';
import { ModBse } from '#m/ui/ModBse';
import { single } from '#m/uts/single';
import type { S2CPlayDice } from '#types/proto';

/** The dice boards, by activity id. */
export class SGGZM extends ModBse {
  static get I(): SGGZM {
    return single(SGGZM);
  }

  readonly boards = new Map<number, S2CPlayDice>();

  /** The cells of the loop, in walking order. */
  getItems(actId: number): Row<'Cfg_PlayDice_Item'>[] {
    return (Config.I.Cfg_PlayDice_Item[actId] ?? []).toSorted((a, b) => a.Id - b.Id);
  }

  getMarks(actId: number): Row<'Cfg_PlayDice_Item'>[] {
    return this.getItems(actId).filter(({ IsImprint }) => IsImprint);
  }

  /** What the layers give, lowest first. */
  getLayerRwd(actId: number): Row<'Cfg_PlayDice_Reward'>[] {
    return rowsOf(Config.I.Cfg_PlayDice_Reward[actId]).sort((a, b) => a.Layer - b.Layer);
  }
}
