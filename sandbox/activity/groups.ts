import { ActFn } from '#s/m/activy/ids';
import { Area, CONTAINER_KIND, Enum_ActivityType } from '#s/m/activy/kinds';
import { activity, calendarOf } from './activity';
import { GROUP } from './groupIds';

const SHOWN: [id: number, name: string, area: Area][] = [
  [GROUP.opening, '开服庆典', Area.top],
  [GROUP.festival, '仙缘盛典', Area.top],
  [GROUP.wheels, '幸运转盘', Area.second],
  [GROUP.games, '仙境探秘', Area.second],
  [GROUP.contests, '万仙争鸣', Area.top],
  [GROUP.gifts, '超值礼包', Area.second],
  [GROUP.rebates, '充值返利', Area.second],
  [GROUP.more, '更多活动', Area.top],
];
/** Entrances without an `Order` stand before the groups, and the panel is the last. */
const FIRST_ORDER = 10;

/** Each is listed while something in it runs. */
export const groups = SHOWN.map(([ActId, Name, area], index) =>
  activity({
    ...{ ActId, Name, area, Order: FIRST_ORDER + index, functionId: ActFn.activities },
    Type: ActId === GROUP.more ? Enum_ActivityType.ActMore : CONTAINER_KIND,
    when: (player) => calendarOf(player).some((entry) => entry.plan.container === ActId && entry.runs(player)),
  }),
);
