import { ActFn } from '#s/m/activy/ids';
import { Area, CONTAINER_KIND, Enum_ActivityType } from '#s/m/activy/kinds';
import type { Player } from '#sandbox/feature';
import { serverAge } from '#sandbox/features/login';
import { activity, calendarOf } from './activity';
import { GROUP } from './groupIds';

/** After these days the opening's group has another name, for it goes on with what comes back every week. */
const OPENING_DAYS = 35;
const isServerNew = (player: Player) => serverAge(player).ServerOpenAge <= OPENING_DAYS;

/** More than three rows of entrances hide the map. Without an area, a group is in the panel. */
const SHOWN: [id: number, name: string, area?: Area, when?: (player: Player) => boolean][] = [
  [GROUP.opening, '开服庆典', Area.top, isServerNew],
  [GROUP.opening, '天天有礼', Area.top, (player) => !isServerNew(player)],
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
export const groups = SHOWN.map(([ActId, Name, area, when], index) =>
  activity({
    ActId,
    Name,
    Order: FIRST_ORDER + index,
    functionId: ActFn.activities,
    ...(area ? { area } : { container: GROUP.more }),
    Type: ActId === GROUP.more ? Enum_ActivityType.ActMore : CONTAINER_KIND,
    when: (player) =>
      when?.(player) !== false &&
      calendarOf(player).some((entry) => entry.plan.container === ActId && entry.runs(player)),
  }),
);
