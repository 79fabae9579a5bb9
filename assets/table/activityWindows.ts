import type { Sample } from '#m/cfg/tables/index';
import { HonourAct } from '#s/m/sect/honrFm/ids';
import { VOTE } from './campVotes';

const CONTESTS = 119_005;
const MORE = 119_006;

/** The window of the contests has its tabs in a fixed order. */
export const Cfg_WinAct: Sample<'Cfg_WinAct_Data'> = [
  { ActivityId: VOTE.heat, Title: '热度对决' },
  { ActivityId: VOTE.worship, Title: '仙子祈福' },
  { ActivityId: HonourAct.family, Title: '荣耀家族' },
  { ActivityId: HonourAct.champion, Title: '最强仙宗' },
].map((tab) => ({ WinId: CONTESTS, ...tab }));

/** Its entrance wears a ring, and those in its panel wear the icons that they have there. */
export const Cfg_ActMore: Sample<'Cfg_ActMore_Data'> = [{ Id: MORE, Pos: MORE, PosCircle: 1 }];
