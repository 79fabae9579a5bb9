/** What a formation gives, for the client and the sandbox alike. */
import type { Config } from '#m/cfg/Config';
import { WHOLE } from '#m/uts/numbers';
import type { ZhenFa } from '#types/proto';
import { FormationState, PositionState } from './ids';

type Tables = Pick<Config, 'Cfg_QMDJ_ZhenFa_Data' | 'Cfg_QMDJ_ZhenFaLevel_Data' | 'Cfg_QMDJ_ZhenWei_Data'>;
export type Share = [setId: number, times: number];

/** From its stars, its level and its open positions. One that is not activated counts as at level 1. */
export function baseShares(tables: Tables, { Id, Lev, Star, ZhenWei }: ZhenFa): Share[] {
  const open = ZhenWei.flatMap(({ Active }, Pos) =>
    Active === PositionState.open ? (tables.Cfg_QMDJ_ZhenWei_Data[`${Id}_${Pos}`] ?? []) : [],
  );
  return [
    [tables.Cfg_QMDJ_ZhenFa_Data[Id]?.AttrId ?? 0, 1 + Star],
    [tables.Cfg_QMDJ_ZhenFaLevel_Data[`${Id}_${Lev || 1}`]?.AttrId ?? 0, 1],
    ...open.map(({ AttrId }): Share => [AttrId, 1]),
  ];
}

/** The base raised by the level's bonus, and the pills. */
export function allShares(tables: Tables, formation: ZhenFa): Share[] {
  const { Id, Lev, DrugLevel } = formation;
  const bonus = (tables.Cfg_QMDJ_ZhenFaLevel_Data[`${Id}_${Lev}`]?.AttrPresent ?? 0) / WHOLE;
  return [
    ...baseShares(tables, formation).map(([setId, times]): Share => [setId, times * (1 + bonus)]),
    [tables.Cfg_QMDJ_ZhenFa_Data[Id]?.DrugAttrId ?? 0, DrugLevel],
  ];
}

/** What it adds only while it is in use. */
export function shareInUse(tables: Tables, { Id, Active, Star }: ZhenFa): Share {
  return [tables.Cfg_QMDJ_ZhenFa_Data[Id]?.UseAttrId ?? 0, Active === FormationState.inUse ? 1 + Star : 0];
}
