/** Which fights in a dragon vein still bring a reward today. Help is sold for no others, by the client and by the sandbox. */
import type { Config } from '#m/cfg/Config';
import { VEIN_TAG, VeinSetting } from './ids';

type Tables = Pick<Config, 'Cfg_SYLM_Attribute'>;

export interface VeinPath {
  NormalKillNum: number;
  ElitePartakeNum: number;
  EliteKillNum: number;
  NormalMonster: readonly { Kill: number }[];
  EliteMonster: readonly { Kill: number; ChallengeNum: number }[];
}

const isLeft = (tables: Tables, setting: VeinSetting, used: number) =>
  used < (tables.Cfg_SYLM_Attribute[setting]?.IntValue ?? 0);

/** Of any normal monster. */
export const paysNormals = (tables: Tables, { NormalKillNum }: Pick<VeinPath, 'NormalKillNum'>) =>
  isLeft(tables, VeinSetting.normalRewards, NormalKillNum);

/** Why nobody should pay to be stronger now: a tag, and 0 while a fight can still bring something. */
export function refusalOfStrength(tables: Tables, path: VeinPath): number {
  const hasNormals = path.NormalMonster.some(({ Kill }) => Kill !== 1);
  const elites = path.EliteMonster.filter(({ Kill }) => Kill !== 1);
  const hasElites = elites.some(({ ChallengeNum }) => ChallengeNum > 0);
  if (!hasNormals && !hasElites) return elites.length > 0 ? VEIN_TAG.noChallenges : VEIN_TAG.slain;
  // One pays for the fight, and once more when it falls.
  const paysElites =
    isLeft(tables, VeinSetting.eliteRewards, path.ElitePartakeNum) ||
    isLeft(tables, VeinSetting.eliteKillRewards, path.EliteKillNum);
  return (hasNormals && paysNormals(tables, path)) || (hasElites && paysElites) ? 0 : VEIN_TAG.noRewards;
}
