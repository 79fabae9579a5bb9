import { ActFn } from '#s/m/activy/ids';
import { ChargeFn } from '#s/m/exChag/ids';
import { OpeningKind, TOMORROW } from '#s/m/newAct/opnAct/kinds';
import { CounterType } from '#s/m/task/TaskType';
import { TIMED } from '#sandbox/activity/timedDays';
import { activity, attrs, count, feature, GROUP, TAG, tables } from '#sandbox/services';
import { ITEM } from '#table/items';
import { LEVEL_PRIZES, OPENING, OpeningCounter, prizeAt, SINGLE_RECHARGES, steps } from '#table/openingActs';
import { WELFARE } from '#table/welfare';

/** They stand before the pages that stay. */
const IN_WINDOW = { ...TIMED.opening, container: GROUP.opening, functionId: ActFn.activities };
const IN_WELFARE = { container: WELFARE.window, functionId: ActFn.activities, Type: OpeningKind.levelGift };
const { recharged, vipLevel, never, single } = OpeningCounter;

/** The same every day: who is here today, and what tomorrow brings. */
const LOGIN_GIFTS = [
  ...steps(OPENING.loginGift, vipLevel, '今日登录可领', [[0, prizeAt(0)]]),
  ...[1, 4, 7, 11].map((level, at) => ({
    ...steps(OPENING.loginGift, vipLevel, `${level > 10 ? `SVIP${level - 10}` : `VIP${level}`}登录可领`, [
      [level, prizeAt(at + 1, 30)],
    ])[0],
    Id: 10 * OPENING.loginGift + at + 1,
  })),
  {
    ...steps(OPENING.loginGift, never, TOMORROW, [[1, `${ITEM.goldChest}:1|${ITEM.jade}:30`]])[0],
    Id: 10 * OPENING.loginGift + 9,
  },
];

/** The pages of the first days, the prizes for levels, and what a turntable holds. */
export default feature({
  client: 's/m/newAct/opnAct',
  activities: [
    activity({
      ...IN_WINDOW,
      ActId: OPENING.loginGift,
      Type: OpeningKind.loginGift,
      Name: '登录有礼',
      Order: -4,
      daily: true,
      tasks: LOGIN_GIFTS,
    }),
    activity({
      ...IN_WINDOW,
      ActId: OPENING.fightPower,
      Type: OpeningKind.fightPower,
      Name: '战力达人',
      Order: -3,
      tasks: steps(
        OPENING.fightPower,
        CounterType.FightValue,
        '战力达到{0}',
        [1000, 5000, 20_000, 60_000, 150_000, 400_000, 1_000_000].map((power, at) => [power, prizeAt(at)]),
      ),
    }),
    activity({
      ...IN_WINDOW,
      ActId: OPENING.dailyRecharge,
      Type: OpeningKind.dailyRecharge,
      Name: '累充豪礼',
      Order: -2,
      tasks: steps(
        OPENING.dailyRecharge,
        recharged,
        '累计充值{0}元',
        [6, 30, 68, 128, 328, 648].map((yuan, at) => [yuan, prizeAt(at, 60)]),
        ChargeFn.recharge,
      ),
    }),
    activity({
      ...IN_WINDOW,
      ActId: OPENING.oneRecharge,
      Type: OpeningKind.oneRecharge,
      Name: '单笔好礼',
      Order: -1,
      tasks: SINGLE_RECHARGES.map((yuan, at) => ({
        ...steps(OPENING.oneRecharge, single + at, `单笔充值${yuan}元`, [[1, prizeAt(at, 80)]], ChargeFn.recharge)[0],
        Id: 10 * OPENING.oneRecharge + at,
      })),
    }),
    activity({ ...IN_WELFARE, ActId: OPENING.levels, Name: '等级奖励', tasks: LEVEL_PRIZES.low }),
    activity({ ...IN_WELFARE, ActId: OPENING.highLevels, Name: '等级豪礼', tasks: LEVEL_PRIZES.high }),
  ],
  gauges: { [vipLevel]: (player) => attrs(player).VipLevel },
  onCharged(player, yuan) {
    count(player, recharged, yuan);
    for (const [at, least] of SINGLE_RECHARGES.entries()) if (yuan >= least) count(player, single + at);
  },
  answers: {
    C2SGetActTurntabInfo(_player, { ActId }, respond) {
      const Slots = tables.Cfg_ActTurntabItem.filter((slot) => slot.ActId === ActId);
      const Cost = tables.Cfg_ActTurntab[ActId]?.UnitPriceOfTurntable;
      respond({ Tag: Cost ? TAG.done : TAG.closed, ActId, Cost, Slots });
    },
    // The turntables here keep their prizes: no slot is ever used up.
    C2SGetActTurntabData(_player, { ActId }, respond) {
      const slots = tables.Cfg_ActTurntabItem.filter((slot) => slot.ActId === ActId);
      respond({
        Tag: slots.length ? TAG.done : TAG.closed,
        ActId,
        PlayerTurntabItem: slots.map(({ SortId }) => ({ SortId })),
      });
    },
  },
});
