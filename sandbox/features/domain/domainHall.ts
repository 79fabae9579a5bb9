/** The champions of the divine domain's seasons: worship, the daily blessing, the old rankings, and their hall. */

import { HALL } from '#look/maps/landmarks.list';
import { toAttrLists } from '#m/mgr/RoleMD';
import { HallFloor } from '#s/m/newAct/honrFm/ids';
import { DOMAIN_ITEM } from '#s/m/newAct/shenYu/ids';
import { TaskId } from '#s/m/newAct/shenYu/SYConfig';
import { SYStage } from '#s/m/newAct/shenYu/stages';
import { enterScene, leaveScene } from '#sandbox/features/sceneAids';
import type { ScenePlan } from '#sandbox/scene/plan';
import {
  amountsOf,
  attrs,
  CAST,
  daily,
  feature,
  grant,
  type Player,
  sceneOf,
  sendToMap,
  setAttrs,
  slice,
  TAG,
  tables,
  whereIs,
} from '#sandbox/services';
import { whoIs } from '#sandbox/services/people';
import { shownAttrs } from '#sandbox/world/cast';
import { cellsApart } from '#sandbox/world/places';
import { HALL_BOXES, HALL_UNIT } from '#table/domainHall';
import { type HallChampion, ProtoId } from '#types/proto';
import { standingsOf } from './domainRanks';
import { countView } from './domainTasks';
import { member } from './member';
import { meritOf } from './people';
import { stageOf, termOf } from './season';

const LISTED = 20;
/** The ranking that crowns the champion. */
const BY_MERIT = 1;
const BLESSING = `${DOMAIN_ITEM.essence}:50`;

/** So many champions stand in the hall, the oldest on the first pedestal. */
const CHAMPIONS = 22;
const VISITORS = 5;
const GATE_REACH = 8;
const BOX_PRIZE = `${DOMAIN_ITEM.essence}:20|2:500`;
const BOX_RETURNS_AFTER = 60;
const BOX_CELLS = [
  [19, 74],
  [46, 73],
  [28, 58],
  [37, 50],
  [18, 42],
  [46, 34],
];

const visited = slice(() => ({ isFirstSeason: false }));
const today = daily(() => ({ Prayed: false, Blessed: false }));

/** The last season that is decided; 0 for none. */
const lastSeason = (player: Player) =>
  visited(player).isFirstSeason ? 0 : termOf(player) - Number(stageOf(player) < SYStage.SY_OVER);

/** What the player saw decided. */
const decided = slice(() => new Map<number, { UserId: number; merit: number }[]>());

/** Best first. Of the seasons before the player's time, each has another champion than the one before. */
function standings(player: Player, season: number): { UserId: number; merit: number }[] {
  const known = decided(player);
  const isJustDecided = season === termOf(player) && season === lastSeason(player);
  if (isJustDecided && !known.has(season)) {
    const places = standingsOf(player, BY_MERIT).slice(0, LISTED);
    known.set(
      season,
      places.map(({ UserId = 0, RankValue }) => ({ UserId, merit: RankValue })),
    );
  }
  const first = (season * 7) % LISTED;
  const most = meritOf(player, CAST[0].UserId);
  return (
    known.get(season) ??
    [...CAST.slice(first, LISTED), ...CAST.slice(0, first)].map(({ UserId }, at) => ({
      UserId,
      merit: Math.round(most * 0.93 ** at),
    }))
  );
}

const idOf = (userId: number) => `SY${userId}`;

function championOf(player: Player, Season: number): HallChampion | undefined {
  if (Season < 1) return undefined;
  const [{ UserId, merit }] = standings(player, Season);
  const who = whoIs(player, UserId);
  return {
    Season,
    UserId,
    ShenYuId: idOf(UserId),
    RankValue: who.FightValue,
    ShenWei: merit,
    Show: { UserId, ...toAttrLists(shownAttrs(who)) },
  };
}

function tellHall(player: Player): void {
  const Season = lastSeason(player);
  player.send(ProtoId.S2CShenYuHallTopPlayer_ID, { Season, Top: championOf(player, Season), ...today(player) });
}

function doOnce(player: Player, deed: 'Prayed' | 'Blessed', gain = ''): number {
  if (!lastSeason(player)) return TAG.closed;
  if (today(player)[deed]) return TAG.taken;
  today(player)[deed] = true;
  if (gain) grant(player, gain);
  return TAG.done;
}

/** Whoever is let in goes with the client's next word. */
const visit = slice(() => ({ isLetIn: false }));
const isInHall = (player: Player) => whereIs(player).mapId in HallFloor;

function letIn(player: Player): void {
  const from = whereIs(player).mapId;
  const Tag = isInHall(player) ? TAG.failed : TAG.done;
  visit(player).isLetIn = !Tag;
  if (!Tag) countView(player, TaskId.Task15);
  player.send(ProtoId.S2CShenYuHallEnter_ID, { Tag, From: from });
}

/** The domain goes on without the player, who comes back to it from the ordinary world. */
function bringIn(player: Player): void {
  if (!visit(player).isLetIn) return;
  visit(player).isLetIn = false;
  member(player).isInside = false;
  enterScene(player, HallFloor.first);
}

function leave(player: Player): void {
  const Tag = isInHall(player) ? TAG.done : TAG.failed;
  player.send(ProtoId.S2CShenYuHallLeave_ID, { Tag });
  if (!Tag) leaveScene(player);
}

function passGate(player: Player, monsterId: number): void {
  const [x, y] = HALL.gate;
  const gate = Object.values(tables.Cfg_SYDT_Gate).find((row) => row?.GateId === monsterId);
  const isThere = gate?.GateMapId === whereIs(player).mapId && cellsApart({ x, y }, whereIs(player)) <= GATE_REACH;
  player.send(ProtoId.S2CShenYuHallTransfer_ID, { Tag: isThere ? TAG.done : TAG.failed });
  if (isThere) sendToMap(player, gate.TargetMapId, { x, y: y + 3 });
}

function openBox(player: Player, id: number): void {
  const opened = attrs(player).Shenyu_HallBox;
  const isTaken = isInHall(player) && opened < HALL_BOXES && sceneOf(player)?.take(id, true);
  if (isTaken) {
    setAttrs(player, { Shenyu_HallBox: opened + 1 });
    grant(player, BOX_PRIZE);
  }
  const Award = isTaken ? amountsOf(BOX_PRIZE) : [];
  player.send(ProtoId.S2CCollectBox_ID, { Tag: isTaken ? TAG.done : TAG.failed, Award });
}

const hall: ScenePlan = {
  maps: [HallFloor.first, HallFloor.second],
  fights: 'short',
  people: (_, mapId) => CAST.slice(LISTED + VISITORS * (mapId - HallFloor.first)).slice(0, VISITORS),
  things(_, mapId) {
    const [x, y] = HALL.gate;
    const templateId = mapId === HallFloor.first ? HALL_UNIT.gateUp : HALL_UNIT.gateDown;
    const boxes = BOX_CELLS.map(([x, y], at) => ({
      id: at + 2,
      templateId: HALL_UNIT.box,
      cell: { x, y },
      returnsAfter: BOX_RETURNS_AFTER,
    }));
    return [{ id: 1, templateId, cell: { x, y } }, ...boxes];
  },
  onStart: ({ player }) => tellChampions(player),
};

function tellChampions(player: Player): void {
  const last = lastSeason(player);
  const seasons = Array.from({ length: CHAMPIONS }, (_, at) => last - CHAMPIONS + 1 + at);
  player.send(ProtoId.S2CShenYuHallTopList_ID, {
    Player: seasons.flatMap((season) => championOf(player, season) ?? []),
  });
}

export default feature({
  client: 's/m/newAct/honrFm',
  visits: [
    { title: 'Divine domain: no champion yet', query: { veteran: 1, hall: 'new' } },
    { title: 'Divine domain: the hall of champions', query: { veteran: 1, map: HallFloor.first } },
  ],
  onVisit(player, { hall }) {
    if (hall) visited(player).isFirstSeason = hall === 'new';
  },
  scenes: [hall],
  onDomain: tellHall,
  onNewDay: tellHall,
  onSeason(player, now, before) {
    tellHall(player);
    if (now.phase === 'truce' && isInHall(player)) tellChampions(player);
    // Whoever was away for long comes back in the middle of a season, and has not seen it begin.
    if (now.round !== before.round) setAttrs(player, { Shenyu_HallBox: 0 });
  },
  answers: {
    C2SShenYuHallTopPlayer: tellHall,
    C2SShenYuHallEnter: letIn,
    C2SShenYuTriggerEnterMapEvent: bringIn,
    C2SShenYuHallLeave: leave,
    C2SShenYuHallTransfer: (player, { monsterId }) => passGate(player, monsterId),
    C2SCollectBox: (player, { Id }) => openBox(player, Id),
    C2SShenYuHallPray(player, { Season }, respond) {
      const Tag = Season === lastSeason(player) ? doOnce(player, 'Prayed') : TAG.failed;
      respond({ Tag });
    },
    C2SShenYuHallBless: (player, _, respond) => respond({ Tag: doOnce(player, 'Blessed', BLESSING) }),
    C2SShenYuHallSeasonRank(player, { Season }, respond) {
      const Ranks = standings(player, Season).map(({ UserId, merit }, at) => ({
        Rank: at + 1,
        Name: whoIs(player, UserId).Nick,
        ShenYuId: idOf(UserId),
        Military: merit,
      }));
      respond({ Season, Ranks });
    },
    C2SShenYuHallSeasonTop: (player, _, respond) => respond({ Top: championOf(player, lastSeason(player)) }),
  },
});
