import type { AiaPly } from '#m/act/AiaPly';
import { isTeamUp } from '#m/battle/seats';

type Figures = Readonly<Record<number, AiaPly | undefined>>;

/** The units of one kind that are on the field: their templates and their position numbers, by side. */
export interface BattleBuffData {
  upIds: number[];
  upPos: number[];
  downIds: number[];
  dowPos: number[];
}

/** By unit kind. */
export type BondGroups = Record<number, BattleBuffData>;

export interface BondService {
  /** `side` is 0 at the start, 1 after a death on the enemy's side and 2 after one on the player's. */
  refreshPartnerRelate(side: number, groups: BondGroups, AllUnit: Figures): void;
  refreshRelationEnemyRelate(groups: BondGroups, AllUnit: Figures, killed: boolean, seat?: number): void;
}

/** The feature that knows the bonds between companions plugs in here. */
export const bondSocket: { service: BondService | null } = { service: null };

/** Tells the bond service who stands on which side. */
export function checkRelateBuff(AllUnit: Figures, seat?: number, killed = false): void {
  const { service } = bondSocket;
  if (!service) return;
  const groups: BondGroups = {};
  for (const [key, figure] of Object.entries(AllUnit)) {
    if (!figure?.isUsed) continue;
    groups[figure.fightUnitType] ??= { upIds: [], upPos: [], downIds: [], dowPos: [] };
    const group = groups[figure.fightUnitType];
    const up = isTeamUp(Number(key));
    (up ? group.upIds : group.downIds).push(figure.fightI);
    (up ? group.upPos : group.dowPos).push(Number(key));
  }
  try {
    service.refreshPartnerRelate(seat === undefined ? 0 : isTeamUp(seat) ? 1 : 2, groups, AllUnit);
    service.refreshRelationEnemyRelate(groups, AllUnit, killed, seat);
  } catch (error) {
    console.error('战斗羁绊', error);
  }
}
