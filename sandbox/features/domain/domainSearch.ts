/** The exploration of the divine domain's inner map. */
import { feature } from '#sandbox/services';
import {
  claimLevel,
  claimTask,
  collect,
  enlist,
  keepUp,
  powerOf,
  searchHours,
  takeLevels,
  tellInfo,
  tellRanks,
  tellSearch,
  weakenBoss,
} from './search';

export default feature({
  client: 's/m/newAct/shenYu/search',
  timetables: [searchHours],
  onDomain: tellSearch,
  commands: {
    /** Leaves the first, second or third boss of the exploration this percentage of its health. */
    searchBoss: (player, which, percent) => weakenBoss(player, which - 1, percent),
  },
  // The stage and the day's hours may change in the same second, in either order.
  onSeason: (player) => keepUp(player),
  seasonPrizes: takeLevels,
  answers: {
    C2JSZExploreTaskInfo: (player, { TaskType, Block }) => tellInfo(player, TaskType, Block),
    C2JSZExploreBattleBossRank: (player, { Block }) => tellRanks(player, Block),
    C2JSZReceiveExploreLevelReward: (player, { Level }) => claimLevel(player, Level),
    C2JSZReceiveExploreTaskReward: (player, { TaskType }) => claimTask(player, TaskType),
    C2SSZExploreTaskEnlist: enlist,
    C2JSZExploreCollect: (player, { Block }) => collect(player, Block),
    C2SSZPartnerPower: (player, { PartnerType, PartnerIds }, respond) =>
      respond({
        PartnerType,
        Powers: PartnerIds.map((id) => ({ PartnerId: Number(id), Power: powerOf(player, PartnerType, Number(id)) })),
      }),
  },
});
