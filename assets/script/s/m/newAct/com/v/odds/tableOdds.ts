import { Config, rowsOf } from '#m/cfg/Config';
import { CURRENCY } from '#s/m/shop/ids';
import { OddsKind, type PrbPevData } from '../../kinds';

interface OddsRow {
  ItemId: number;
  ItemNum: number;
  Odd: number;
  OddClient: string;
}

const asLine = ({ ItemId, ItemNum, Odd, OddClient }: OddsRow): PrbPevData => ({
  ItemId,
  count: ItemNum,
  odd: Odd,
  OddClient,
});

/** What a gear of the recharge rebate pays, each a share of the gear's base. */
function rebates(gear: number, actId: number): PrbPevData[] {
  const isIts = (row: { ActId: number; Gear: number }) => row.ActId === actId && row.Gear === gear;
  const inJade = Config.I.Cfg_RechargeGear_Data.find(isIts)?.ItemId === CURRENCY.jade;
  return Config.I.Cfg_RebateTurntab_Data.filter(isIts).map(({ Multiple, Odd, OddClient }) => ({
    ItemId: inJade ? CURRENCY.jade : CURRENCY.ingot,
    odd: Odd,
    OddClient,
    Alias: `${Multiple / 100}%返利`,
  }));
}

/** The chances that stand in tables: of the recharge turntable, of a gear of the recharge rebate, and of the ruins. */
export function tableOdds(kind: OddsKind, id: number, actId: number): PrbPevData[] {
  if (kind === OddsKind.rechargeDraw) return rowsOf(Config.I.Cfg_ActReTurntabItem_Data).map(asLine);
  if (kind === OddsKind.rechargeGear) return rebates(id || 1, actId);
  const isShown = ({ ActId }: { ActId: number }) => !ActId || ActId === id;
  return rowsOf(Config.I.Cfg_Ruins_Odd_Data).filter(isShown).map(asLine);
}
