import { Config, rowsOf } from '#m/cfg/Config';

/** Lookups in the tables of the advancement lines. */
export class GCfg {
  /** The item whose icon stands in an empty slot: the line's lowest piece of that part. 0 without one. */
  static GetEqauipImgByTypePart_S(type: number, part: number): number {
    const lowest = rowsOf(Config.I.Cfg_Grade_Part_Item_Data[type]?.[part]).at(0);
    return (lowest ?? Config.I.Cfg_Grade_Part_Item_Data_S[type]?.[part])?.Id ?? 0;
  }

  /** The row of its first star speaks for a level. */
  static levelRow(type: number, level: number) {
    return Config.I.Cfg_Grade_Data[type]?.[level]?.[1];
  }
}
