import { ActFn } from '#s/m/activy/ids';
import { LogOf, RechargeAct, RechargeCounter, RechargeKind } from '#s/m/newAct/smlRcg/kinds';
import {
  activity,
  actPrizes,
  attrs,
  daily,
  dayOf,
  draw,
  feature,
  GROUP,
  isRunning,
  luck,
  NEIGHBOURS,
  type Player,
  perRound,
  randomFor,
  rowsOf,
  secondsOf,
  TAG,
  tables,
} from '#sandbox/services';
import { HUNT_ITEM } from '#table/hunts';
import { ITEM } from '#table/items';
import { GEAR_DRAW } from '#table/rechargeDraws';
import { ProtoId, type RechargeDrawLog, type Sent } from '#types/proto';
import { holdPrizes } from './prize';

const { turntable, dailyReturns } = RechargeAct;
const WEEKLY = { functionId: ActFn.activities, repeats: 7, until: '7 23:59:59' };
const LOG_LINES = 20;
const DRAWS = [0, 1, 10];

type Prize = { ItemId: number; ItemNum: number };

const round = perRound(() => ({ yuan: 0, used: 0, log: [] as Sent<RechargeDrawLog>[] }));
const today = daily(() => ({ yuan: 0, gearsUsed: 0 }));

function note(player: Player, actId: number, prizes: Prize[]): void {
  const { Nick, WorldName: World } = attrs(player);
  const state = round(player, actId);
  const lines = prizes.map((prize) => ({ World, Nick, ...prize, Timestamp: secondsOf(player) }));
  state.log = [...state.log, ...lines].slice(-LOG_LINES);
}

function crowdLog(player: Player, actId: number, pick: (random: () => number) => Prize): Sent<RechargeDrawLog>[] {
  const random = randomFor(`recharge${actId}`);
  const crowd = NEIGHBOURS.slice(0, LOG_LINES).map(({ WorldName: World, Nick }, at) => ({
    World,
    Nick,
    ...pick(random),
    Timestamp: secondsOf(player) - 400 * (LOG_LINES - at),
  }));
  return [...crowd, ...round(player, actId).log].slice(-LOG_LINES);
}

// The turntable

const slots = () => rowsOf(tables.Cfg_ActReTurntabItem_Data);
const perDraw = () => tables.Cfg_ActReTurntab_Data[turntable]?.MoneyCount ?? 1;
const perPoint = () => tables.Cfg_ActReTurntab_Data[turntable]?.MoneyPoint ?? 1;
const drawsLeft = (player: Player) =>
  Math.floor(round(player, turntable).yuan / perDraw()) - round(player, turntable).used;
const wealth = (player: Player) => Math.floor(today(player).yuan / perPoint());
const turn = (player: Player) => draw(luck(player, 'rechargeTurntable'), slots(), ({ Odd }) => Odd) ?? slots()[0];
const leftTurns = actPrizes(turntable, {
  reached: (player) => Array.from({ length: drawsLeft(player) }, (_, Id) => ({ Id })),
  isLater: () => true,
  goods(player) {
    const { ItemId, ItemNum } = turn(player);
    return { IId: ItemId, N: ItemNum };
  },
});
const wealthRewards = actPrizes(turntable, {
  name: '财富值',
  period: dayOf,
  reached: (player) =>
    rowsOf(tables.Cfg_ActReTurntabRewad_Data).filter(({ MoneyPoint }) => MoneyPoint <= wealth(player)),
  goods: (_, { Prize }) => Prize,
});

function tellTurntable(player: Player): void {
  player.send(ProtoId.S2CGetActRechargeTurntabInfo_ID, {
    Tag: isRunning(player, turntable) ? TAG.done : TAG.over,
    ActId: turntable,
    Times: drawsLeft(player),
    MoneyPoint: wealth(player),
    RewardId: [...wealthRewards.taken(player)],
  });
}

// The gears

const gears = () => tables.Cfg_RechargeGear_Data.filter(({ ActId }) => ActId === GEAR_DRAW);
const gearsReached = (player: Player) => gears().filter(({ Amount }) => Amount <= today(player).yuan).length;
const rebateOf = (gear: number, multiple: number) => Math.floor(((gears()[gear]?.Basic ?? 0) * multiple) / 10_000);

function turnGear(player: Player, gear: number) {
  const shares = tables.Cfg_RebateTurntab_Data.filter(({ Gear }) => Gear === gear + 1);
  const Multi = draw(luck(player, 'rechargeGears'), shares, ({ Odd }) => Odd)?.Multiple ?? 0;
  return { Multi, ItemNum: { ItemId: gears()[gear].ItemId, ItemNum: rebateOf(gear, Multi) } };
}

const leftGears = actPrizes(GEAR_DRAW, {
  period: dayOf,
  reached: (player) =>
    gears()
      .slice(0, gearsReached(player))
      .map((_, Id) => ({ Id }))
      .slice(today(player).gearsUsed),
  isLater: () => true,
  goods(player, { Id }) {
    const { ItemId, ItemNum } = turnGear(player, Id).ItemNum;
    return { IId: ItemId, N: ItemNum };
  },
});

function tellGears(player: Player): void {
  const { gearsUsed } = today(player);
  const shares = tables.Cfg_RebateTurntab_Data.filter(({ Gear }) => Gear === 1);
  const rebate = (random: () => number) => {
    const share = draw(random, shares, ({ Odd }) => Odd)?.Multiple ?? 0;
    return { ItemId: ITEM.jade, ItemNum: Math.max(1, rebateOf(Math.floor(random() * gears().length), share)) };
  };
  player.send(ProtoId.S2CGetRechargeGearData_ID, {
    Tag: isRunning(player, GEAR_DRAW) ? TAG.done : TAG.over,
    ActId: GEAR_DRAW,
    ReturnDetail: Array.from({ length: gearsReached(player) }, (_, at) => ({ Have: at < gearsUsed })),
    RechargeGearLog: crowdLog(player, GEAR_DRAW, rebate),
    MyLog: round(player, GEAR_DRAW).log,
  });
}

const returned = (at: number, Target: number, Prize: string) => ({
  Id: 120_510 + at,
  Name: `今日充值${Target}元`,
  CounterType: RechargeCounter.today,
  Target,
  Prize,
});

function tellDraws(player: Player): void {
  tellTurntable(player);
  tellGears(player);
}

/** Draws and rewards that recharges earn. */
export default feature({
  client: 's/m/newAct/smlRcg',
  activities: [
    activity({
      ActId: turntable,
      Type: RechargeKind.turntable,
      Name: '充值转盘',
      container: GROUP.more,
      ...WEEKLY,
      lit: (player) => drawsLeft(player) > 0,
      claims: [wealthRewards, leftTurns],
    }),
    activity({
      ActId: dailyReturns,
      Type: RechargeKind.dailyReturns,
      Name: '每日返利',
      container: turntable,
      ...WEEKLY,
      daily: true,
      tasks: [
        returned(1, 6, `${ITEM.jade}:30|${ITEM.peach}:2|${HUNT_ITEM.compass}:5`),
        returned(2, 30, `${ITEM.jade}:100|${ITEM.pearl}:2|${HUNT_ITEM.compass}:10`),
        returned(3, 98, `${ITEM.jade}:300|${ITEM.goldPill}:2|${HUNT_ITEM.compass}:20`),
        returned(4, 198, `${ITEM.jade}:600|${ITEM.trueFire}:1|${HUNT_ITEM.compass}:40`),
      ],
    }),
    activity({
      ActId: GEAR_DRAW,
      Type: RechargeKind.gearDraw,
      Name: '返利盛典',
      container: GROUP.rebates,
      ...WEEKLY,
      lit: (player) => gearsReached(player) > today(player).gearsUsed,
      claims: [leftGears],
    }),
  ],
  gauges: { [RechargeCounter.today]: (player) => today(player).yuan },
  onCharged(player, yuan) {
    today(player).yuan += yuan;
    for (const actId of [turntable, GEAR_DRAW]) if (isRunning(player, actId)) round(player, actId).yuan += yuan;
    tellDraws(player);
  },
  onNewDay: tellDraws,
  answers: {
    C2SGetActRechargeTurntabInfo: tellTurntable,
    C2SActRechargeTurntabItem(player, { ActId, Type }, respond) {
      const times = DRAWS[Type] ?? 0;
      const isOpen = ActId === turntable && isRunning(player, turntable) && times > 0;
      const Tag = isOpen ? (drawsLeft(player) >= times ? TAG.done : TAG.noTimes) : TAG.closed;
      if (Tag) return respond({ Tag, ActId });
      round(player, turntable).used += times;
      const won = Array.from({ length: times }, () => turn(player));
      const Prize = won.map(({ ItemId, ItemNum }) => ({ ItemId, ItemNum }));
      holdPrizes(
        player,
        won.map(({ ItemId, ItemNum }) => ({ IId: ItemId, N: ItemNum })),
      );
      note(player, turntable, Prize);
      respond({ ActId, Id: won.at(-1)?.Id, Prize });
    },
    C2SActRechargeTurntabReward(player, { ActId, Id }, respond) {
      const Tag = wealthRewards.claim(player, Id);
      respond({
        Tag,
        ActId,
        RewardId: [...wealthRewards.taken(player)],
      });
    },
    C2SGetRechargeTurntabLog(player, { ActId, Type }, respond) {
      const prize = (random: () => number) => {
        const { ItemId, ItemNum } = draw(random, slots(), ({ Odd }) => Math.sqrt(Odd)) ?? slots()[0];
        return { ItemId, ItemNum };
      };
      const Logs = Type === LogOf.own ? round(player, turntable).log : crowdLog(player, turntable, prize);
      respond({ ActId, Type, Logs });
    },
    C2SGetRechargeGearData: tellGears,
    C2SRechargeGearDraw(player, { ActId }, respond) {
      const state = today(player);
      const isOpen = ActId === GEAR_DRAW && isRunning(player, GEAR_DRAW);
      const Tag = isOpen ? (gearsReached(player) > state.gearsUsed ? TAG.done : TAG.noTimes) : TAG.closed;
      if (Tag) return respond({ Tag, ActId });
      const { Multi, ItemNum } = turnGear(player, state.gearsUsed++);
      holdPrizes(player, [{ IId: ItemNum.ItemId, N: ItemNum.ItemNum }]);
      note(player, GEAR_DRAW, [ItemNum]);
      respond({ ActId, Multi, ItemNum });
    },
  },
});
