import { RId } from '#s/m/redDot/RId';
import type { Feature } from '#s/reg/Feature';
import { SYSearchN } from './SYSearchN';

const PAGES = [
  [RId.SYSearch_Level, RId.SYSearch_Level_Reward],
  [RId.SYSearch_TaskBoss, RId.SYSearch_TaskBoss_Reward],
  [RId.SYSearch_TaskSoulWell, RId.SYSearch_TaskSoulWell_Reward],
  [RId.SYSearch_TaskCollect, RId.SYSearch_TaskCollect_Reward],
];

export default {
  badges: () => [
    ...PAGES.flatMap(([page, reward]) => [
      { id: page, parent: RId.ShenYu_Menu_SYTS },
      { id: reward, parent: page },
    ]),
  ],
  packets: () => [SYSearchN.I],
} satisfies Feature;
