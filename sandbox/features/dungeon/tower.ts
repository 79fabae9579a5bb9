import { DungeonFn } from '#s/m/fuBen/ids';
import { isTower, TOWER_TYPES, TOWERS, TOWERTYPE } from '#s/m/fuBen/paTa/towers';
import { Outcome } from '#s/m/result/kinds';
import { creditPrizes } from '#sandbox/features/prize';
import { enterScene, leaveScene } from '#sandbox/features/sceneAids';
import { WAITS_SECONDS } from '#sandbox/features/scenes';
import {
  amountsOf,
  attrs,
  dayOf,
  feature,
  grantOrMail,
  isFighting,
  isOpen,
  levelOf,
  type Player,
  prizes,
  reportPrize,
  secondsOf,
  setAttrs,
  slice,
  startFight,
  TAG,
  tables,
  whereIs,
} from '#sandbox/services';
import { floorMight } from '#table/tower';
import { ProtoId } from '#types/proto';
import { monster, showMonster } from './shared';

const LAIR = { x: 32, y: 38 };
const OTHERS_REACH = 0.8;

/** `boss` is the unit that stands on the floor; none once it is beaten. */
const run = slice(() => ({ boss: 0, lastUnit: 0, leftAt: 0 }));

const floorsOf = (tower: TOWERTYPE) => tables.Cfg_Instance_Tower_Data[tower] ?? [];
const bestOf = (player: Player, tower: TOWERTYPE) => attrs(player)[TOWERS[tower].best];
const nextFloor = (player: Player, tower: TOWERTYPE) => floorsOf(tower).at(bestOf(player, tower));
const isIn = (player: Player, mapId: number): mapId is TOWERTYPE => isTower(mapId) && whereIs(player).mapId === mapId;

function refusalOf(player: Player, tower: TOWERTYPE): number {
  const floor = nextFloor(player, tower);
  if (!isOpen(player, DungeonFn.tower)) return TAG.closed;
  if (!floor) return TAG.atTop;
  return levelOf(player) < floor.NeedLv ? TAG.lowLevel : TAG.done;
}

function bossOf(player: Player, tower: TOWERTYPE) {
  const { BossId = 0, Id = 1 } = nextFloor(player, tower) ?? {};
  return monster(BossId, floorMight(tower, Id));
}

function placeBoss(player: Player, tower: TOWERTYPE): void {
  if (run(player).boss) player.send(ProtoId.S2CMonsterLeaveMap_ID, { Id: run(player).boss });
  run(player).boss = ++run(player).lastUnit;
  showMonster(player, run(player).boss, bossOf(player, tower), LAIR);
}

function fight(player: Player, MapId: TOWERTYPE) {
  const floor = nextFloor(player, MapId);
  if (!floor || !run(player).boss) return { Tag: TAG.failed };
  creditPrizes(player);
  const milestone = tables.Cfg_Instance_TowerPrize_Data[MapId]?.[floor.Id];
  const outcome = startFight(player, {
    kind: TOWERS[MapId].kind,
    enemies: [bossOf(player, MapId)],
    onEnd({ won, report }) {
      if (won) {
        player.send(ProtoId.S2CMonsterLeaveMap_ID, { Id: run(player).boss });
        run(player).boss = 0;
        setAttrs(player, { [TOWERS[MapId].best]: floor.Id });
        if (milestone) grantOrMail(player, milestone.SepPrize);
      }
      const result = { Type: won ? Outcome.win : Outcome.loss, FBType: report.T, Idx: report.Idx };
      reportPrize(player, result, won ? amountsOf(floor.SP) : []);
    },
  });
  if (!outcome) return { Tag: TAG.failed };
  return { MapId, Win: Number(outcome.won), Milestone: outcome.won ? milestone?.Id : 0 };
}

const daily = prizes({
  name: '剑魂塔每日',
  period: dayOf,
  isOpen: (player) => isOpen(player, DungeonFn.tower),
  reached(player) {
    const prize = tables.Cfg_Instance_SwordTower_Data[bestOf(player, TOWERTYPE.JIANHUN)]?.DayGetPrize;
    return prize ? [{ Id: 1, prize }] : [];
  },
  goods: (_, { prize }) => prize,
  flag: 'SwordSoulTowerDayGetPrize',
});

/** Whoever was cut off for a moment climbs on from the floor that he had reached. */
function comeBack(player: Player): void {
  const { mapId: MapId } = whereIs(player);
  if (!isTower(MapId)) return;
  const isWaitedFor = secondsOf(player) - run(player).leftAt < WAITS_SECONDS;
  if (!isWaitedFor || refusalOf(player, MapId)) {
    leave(player);
    return;
  }
  player.send(ProtoId.S2CTowerEnter_ID, { Tag: TAG.done, MapId });
  placeBoss(player, MapId);
}

function leave(player: Player): void {
  run(player).boss = 0;
  if (isTower(whereIs(player).mapId)) leaveScene(player);
}

/** The five towers. `?floor=4` has cleared so many floors of each; `?floor=-1` all but so many. */
export default feature({
  client: 's/m/fuBen/paTa',
  claims: [daily],
  visits: [
    { title: 'Towers: before a milestone', query: { veteran: 1, floor: 4 } },
    { title: 'Towers: under the top', query: { veteran: 1, floor: -1 } },
  ],
  onVisit(player, { floor }) {
    for (const tower of floor ? TOWER_TYPES : []) {
      const cleared = floorsOf(tower).slice(0, Number(floor)).length;
      setAttrs(player, { [TOWERS[tower].best]: cleared });
    }
  },
  onLeave(player) {
    run(player).leftAt = secondsOf(player);
  },
  onEnter: comeBack,
  hostedRuns: {
    [DungeonFn.tower]: (player, [wanted]) =>
      TOWER_TYPES.filter((tower) => (!wanted || tower === wanted) && !refusalOf(player, tower)).map((tower) => [tower]),
  },
  rankings: TOWER_TYPES.map((tower) => ({
    param: tables.Cfg_Instance_TowerCfg_Data[tower]?.RankAttr ?? 0,
    contest: (player) => ({ own: bestOf(player, tower), others: OTHERS_REACH * floorsOf(tower).length }),
  })),
  answers: {
    C2STowerEnter(player, { MapId }, respond) {
      const hindrance = isFighting(player) ? TAG.fighting : TAG.done;
      const Tag = isTower(MapId) ? refusalOf(player, MapId) || hindrance : TAG.closed;
      respond({ Tag, MapId });
      if (Tag) return;
      enterScene(player, MapId);
      placeBoss(player, MapId);
    },
    C2STowerFight: (player, { MapId }, respond) =>
      respond(isIn(player, MapId) ? fight(player, MapId) : { Tag: TAG.failed }),
    C2STowerNextLayer(player, { MapId }, respond) {
      const Tag = isIn(player, MapId) && !run(player).boss ? refusalOf(player, MapId) : TAG.failed;
      respond({ Tag });
      if (!Tag) placeBoss(player, MapId);
    },
    C2STowerLeave(player, _, respond) {
      respond({ Tag: TAG.done });
      leave(player);
    },
    C2SSwordTowerDayPrize: (player, _, respond) => respond({ Tag: daily.claim(player, 1) }),
  },
});
