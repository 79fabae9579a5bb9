import { ActFn } from '#s/m/activy/ids';
import { Area, CONTAINER_KIND, Enum_ActivityType } from '#s/m/activy/kinds';
import { activity, calendarOf } from './activity';
import { GROUP } from './groupIds';

/** More than three rows of entrances hide the map. Without an area, a group is in the panel. */
const SHOWN: [id: number, name: string, area?: Area][] = [
  [GROUP.opening, '开服庆典', Area.top],
  [GROUP.festival, '仙缘盛典', Area.top],
  [GROUP.wheels, '幸运转盘'],
  [GROUP.games, '仙境探秘'],
  [GROUP.contests, '万仙争鸣'],
  [GROUP.gifts, '超值礼包'],
  [GROUP.rebates, '充值返利'],
  [GROUP.more, '更多活动', Area.top],
];
/** Entrances without an `Order` stand before the groups, and the panel is the last. */
const FIRST_ORDER = 10;

/** Each is listed while something in it runs. */
export const groups = SHOWN.map(([ActId, Name, area], index) =>
  activity({
    ActId,
    Name,
    Order: FIRST_ORDER + index,
    functionId: ActFn.activities,
    ...(area ? { area } : { container: GROUP.more }),
    Type: ActId === GROUP.more ? Enum_ActivityType.ActMore : CONTAINER_KIND,
    when: (player) => calendarOf(player).some((entry) => entry.plan.container === ActId && entry.runs(player)),
  }),
);
