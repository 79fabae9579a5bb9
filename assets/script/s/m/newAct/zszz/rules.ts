/** What the tournament's tables say. */
import { Config } from '#m/cfg/Config';
import { Now } from '#m/uts/serverClock';
import { TaskQueue } from '#m/uts/TaskQueue';
import type { ZSRegion } from '#types/proto';
import { ZONE_GROUP, type ZsSetting } from './ids';

export const settingOf = (id: ZsSetting): number => Config.I.Cfg_ZSGodAttribute_Data[id]?.IntValue ?? 0;
export const settingText = (id: ZsSetting): string => Config.I.Cfg_ZSGodAttribute_Data[id]?.StringValue ?? '';

/** The items of a reward group, as "id:count|id:count". */
export const gPrizeByGroupId = (group: number): string =>
  Config.I.Cfg_ZS_RewardGroup_AwardId[group]?.[0]?.ShowPrize ?? '';

/** The prizes of the knock-out, best first. */
export const gRewardPreview = () => Config.I.Cfg_ZSFinalPrize_Data.map(({ Prize, Name }) => ({ Prize, Name }));

export const roundName = (round: number): string => Config.I.Cfg_ZSFinalState_Data[round]?.StateName ?? '';

export const zoneGroup = (regionId: number) => Math.floor(regionId / ZONE_GROUP);
export const zoneNumber = (regionId: number) => regionId % ZONE_GROUP;

/** "破军1区" */
export const zoneName = (regionId: number): string =>
  `${Config.I.Cfg_ZSRegion_Data[zoneGroup(regionId)]?.Name ?? ''}${zoneNumber(regionId)}区`;

const layer = (level: number) => `${Math.floor(level / 100)}转${level % 100}重`;

export const levelRange = ({ LevelMin, LevelMax }: ZSRegion) => `${layer(LevelMin)}-${layer(LevelMax)}`;

const LOOK_SECONDS = 60;

/** At that time or a minute from now, as a page may sleep and the server's clock be set: `look` works out where it is. */
export function lookAgain(time: number, look: () => void) {
  return TaskQueue.I.setTimeout(look, 1000 * Math.min(Math.max(time - Now(), 0), LOOK_SECONDS));
}
