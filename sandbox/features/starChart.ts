import type { Keyed } from '#m/cfg/Config';
import { RId } from '#s/m/redDot/RId';
import { STAR_POINTS, STAR_REPORT, STARMAP, STARTYPE, StarFn, StarSkillType, StarState } from '#s/m/xingtu/ids';
import {
  prerequisitesOf,
  resetPrice,
  type StarLevels,
  type StarRow,
  starBadge,
  stateOf,
  totalOf,
  unmetCondition,
} from '#s/m/xingtu/rules';
import {
  type Amount,
  amountsOf,
  attrs,
  countOf,
  feature,
  grant,
  isOpen,
  type Player,
  pay,
  rowsOf,
  type Share,
  secondsOf,
  setAttrs,
  slice,
  sumOf,
  TAG,
  tables,
} from '#sandbox/services';
import { STAR_ITEM, STAR_TAG, starMapId } from '#table/starChart';
import { ProtoId } from '#types/proto';
import { setBadges } from './badges';

const FREE_RESET_EVERY = 3 * 86_400;

export const stars = slice(() => ({
  /** By map. */
  levels: {} as Keyed<StarLevels>,
  /** A gear that has opened stays open. */
  opened: new Set<number>(),
  /** By kind: the position whose skill is used, whenever it is active. */
  chosen: {} as Keyed<StarRow>,
  resets: {} as Keyed<{ times: number; freeAt: number }>,
  /** What the badges were last worked out from. */
  judged: '',
}));

const gearsOf = (type: number) => rowsOf(tables.Cfg_StarLock[type] ?? {});
const allGears = () => rowsOf(tables.Cfg_StarLock).flatMap((gears) => rowsOf(gears));
const gearOf = (mapId: number) => allGears().find(({ Id }) => Id === mapId);
const positionsOf = (mapId: number) => rowsOf(tables.Cfg_StarPos_Data[mapId] ?? {});
const powerOf = ({ PowerId }: StarRow) => tables.Cfg_StarPower[PowerId];
const levelsIn = (player: Player, mapId: number) => stars(player).levels[mapId] ?? {};
const levelAt = (player: Player, { StarMapId, Pos }: StarRow) => levelsIn(player, StarMapId)[Pos] ?? 0;
const activeIn = (player: Player, mapId: number) =>
  Object.keys(levelsIn(player, mapId)).flatMap((pos) => tables.Cfg_StarPos_Data[mapId]?.[pos] ?? []);
const closedTag = (player: Player) => (isOpen(player, StarFn.chart) ? TAG.done : TAG.closed);
const held = (player: Player, itemId: number) =>
  itemId === STAR_POINTS ? attrs(player).His_Star_Max - attrs(player).Cost_Star_Num : countOf(player, itemId);
const pointsIn = (cost: Amount[]) => cost.find(({ IId }) => IId === STAR_POINTS)?.N ?? 0;
const itemsIn = (cost: Amount[]) => cost.filter(({ IId }) => IId !== STAR_POINTS);

function isGearOpen(player: Player, mapId: number): boolean {
  const gear = gearOf(mapId);
  const { opened } = stars(player);
  if (gear && !unmetCondition(gear, levelsIn(player, gear.PreId))) opened.add(mapId);
  return opened.has(mapId);
}

function gearRecords(player: Player, gears: ReturnType<typeof gearsOf>) {
  return gears.map(({ Id, Type, Gear }) => ({
    Type,
    Gear,
    Status: Number(isGearOpen(player, Id)),
    Level: totalOf(levelsIn(player, Id)),
  }));
}

function recordOf(player: Player, row: StarRow) {
  const [{ Id, Type, Gear } = {}, SkillId] = [gearOf(row.StarMapId), powerOf(row)?.SkillId];
  const skill = SkillId ? { SkillId, SkillType: StarSkillType.learned } : {};
  return { Id, Type, Gear, Pos: row.Pos, Level: levelAt(player, row), PrePosArr: prerequisitesOf(row), ...skill };
}

function skillsOf(player: Player, type: number) {
  const as = (SkillType: StarSkillType) => (row: StarRow) => ({
    SkillType,
    Skill: { I: powerOf(row)?.SkillId, L: levelAt(player, row) },
  });
  const learned = gearsOf(type).flatMap(({ Id }) => activeIn(player, Id).filter((row) => powerOf(row)?.SkillId));
  return [
    ...learned.map(as(StarSkillType.learned)),
    ...learned.filter((row) => row === stars(player).chosen[type]).map(as(StarSkillType.chosen)),
  ];
}

function sendMap(player: Player, StarMapId: number): void {
  const StarMapType = gearOf(StarMapId)?.Type;
  const StarMapInfo = activeIn(player, StarMapId).map((row) => recordOf(player, row));
  player.send(ProtoId.S2CStarMapData_ID, {
    Tag: StarMapType ? closedTag(player) : TAG.failed,
    StarMapInfo,
    StarMapId,
    StarMapType,
  });
}

function obstacleTo(player: Player, row: StarRow): number {
  if (stateOf(row, levelsIn(player, row.StarMapId)) === StarState.locked) return STAR_TAG.unreached;
  return levelAt(player, row) >= (powerOf(row)?.MaxLevel ?? 0) ? TAG.atTop : TAG.done;
}

function setLevel(player: Player, { StarMapId, Pos }: StarRow, level: number): void {
  stars(player).levels[StarMapId] = { ...levelsIn(player, StarMapId), [Pos]: level };
}

function levelUp(player: Player, row: StarRow): number {
  const cost = amountsOf(row.LevelItems);
  if (!isGearOpen(player, row.StarMapId)) return STAR_TAG.gearShut;
  const tag =
    closedTag(player) ||
    obstacleTo(player, row) ||
    (held(player, STAR_POINTS) < pointsIn(cost) ? TAG.fewItems : pay(player, itemsIn(cost)));
  if (tag) return tag;
  if (pointsIn(cost)) setAttrs(player, { Cost_Star_Num: attrs(player).Cost_Star_Num + pointsIn(cost) });
  setLevel(player, row, levelAt(player, row) + 1);
  return TAG.done;
}

function reset(player: Player, mapId: number): number {
  const state = stars(player);
  const type = gearOf(mapId)?.Type ?? 0;
  const active = activeIn(player, mapId);
  if (active.length === 0) return STAR_TAG.nothingSpent;
  const { times, freeAt } = state.resets[type] ?? { times: 0, freeAt: 0 };
  const isFree = freeAt <= secondsOf(player);
  const price = resetPrice(tables, times);
  const tag = isFree || !price ? TAG.done : pay(player, price);
  if (tag) return tag;
  const spent = amountsOf(active.map((row) => amountsOf(row.LevelItems, levelAt(player, row))));
  grant(player, itemsIn(spent));
  if (pointsIn(spent)) setAttrs(player, { Cost_Star_Num: attrs(player).Cost_Star_Num - pointsIn(spent) });
  state.resets[type] = { times: times + 1, freeAt: isFree ? secondsOf(player) + FREE_RESET_EVERY : freeAt };
  delete state.levels[mapId];
  sendMap(player, mapId);
  return TAG.done;
}

function shareOf(player: Player, mapId: number): Share {
  const chosen = Object.values(stars(player).chosen);
  return activeIn(player, mapId).map((row) =>
    sumOf(
      [powerOf(row)?.AttrId, sumOf(powerOf(row)?.LevelAttrId, levelAt(player, row) - 1)],
      chosen.includes(row) ? 2 : 1,
    ),
  );
}

function lightBadges(player: Player): void {
  const state = stars(player);
  const counts = Object.fromEntries([...Object.values(STAR_ITEM), STAR_POINTS].map((id) => [id, held(player, id)]));
  const facts = JSON.stringify([counts, state.levels]);
  if (facts === state.judged) return;
  state.judged = facts;
  const canRise = (row: StarRow) =>
    !obstacleTo(player, row) && amountsOf(row.LevelItems).every(({ IId, N }) => counts[IId] >= N);
  setBadges(
    player,
    allGears().map(({ Id, Type, Gear }) => [
      Type === STARTYPE.SUPSTAR ? RId.StarRoad_SuperStar : starBadge(Type, Gear),
      isGearOpen(player, Id) && positionsOf(Id).some(canRise),
    ]),
  );
}

/** The star maps of all kinds: levels, gears, skills and resets. */
export default feature({
  client: 's/m/xingtu',
  strength: (player) => Object.keys(stars(player).levels).map((mapId) => shareOf(player, Number(mapId))),
  takes(player, { IId, N }) {
    if (IId === STAR_POINTS) setAttrs(player, { His_Star_Max: attrs(player).His_Star_Max + N });
    return IId === STAR_POINTS;
  },
  onVeteran: (player) => grant(player, `${STAR_ITEM.dust}:5000|${STAR_ITEM.core}:60|${STAR_POINTS}:60`),
  visits: [{ title: 'Star chart, codex and cards: half way', query: { veteran: 1, collector: 1 } }],
  onVisit(player, { collector }) {
    if (!collector || Object.keys(stars(player).levels).length) return;
    for (const mapId of [starMapId(STARTYPE.ROLE, 1), STARMAP.SUPSTAR]) {
      for (let round = 0; round < 4; round++) {
        const next = positionsOf(mapId).filter((row) => !obstacleTo(player, row));
        for (const row of next) setLevel(player, row, levelAt(player, row) + 1);
      }
    }
    const spent = totalOf(levelsIn(player, STARMAP.SUPSTAR));
    setAttrs(player, { His_Star_Max: attrs(player).His_Star_Max + spent, Cost_Star_Num: spent });
  },
  afterChange: (player) => isOpen(player, StarFn.chart) && lightBadges(player),
  attrReports: {
    [STAR_REPORT]: (player, [name, type, mapId]) =>
      gearsOf(Number(type))
        .filter(({ Id }) => (mapId === undefined || Number(mapId) === Id) && stars(player).levels[Id])
        .map(({ Id }) => ({ Key: [name, type, String(Id)], share: shareOf(player, Id) })),
  },
  answers: {
    C2SStarInfoByType(player, { Type }, respond) {
      const { times, freeAt } = stars(player).resets[Type] ?? {};
      respond({
        Tag: closedTag(player),
        StarMapType: Type,
        ResetTimes: times,
        ResetTimestamp: freeAt,
        StarMapInfo: gearRecords(player, gearsOf(Type)),
        Skills: skillsOf(player, Type),
      });
    },
    C2SStarMapData: (player, { Id }) => sendMap(player, Id),
    C2SStarMapLevel: (player, _, respond) => respond({ StarMapInfo: gearRecords(player, allGears()) }),
    C2SStarPosLevelUp(player, { Id, Pos }, respond) {
      const row = tables.Cfg_StarPos_Data[Id]?.[Pos];
      respond({
        Tag: row ? levelUp(player, row) : TAG.failed,
        StarInfo: row && recordOf(player, row),
      });
    },
    C2SSelectStarSkill(player, { UseStarMapType: StarMapType, ActStarMapId, SkillId }, respond) {
      const isOwn = SkillId && StarMapType !== STARTYPE.SUPSTAR && gearOf(ActStarMapId)?.Type === StarMapType;
      const row = isOwn && activeIn(player, ActStarMapId).find((each) => powerOf(each)?.SkillId === SkillId);
      if (!row) return respond({ Tag: STAR_TAG.notLearned });
      stars(player).chosen[StarMapType] = row;
      const skill = { StarMapType, SkillType: StarSkillType.chosen, SkillId, Level: levelAt(player, row) };
      respond({ StarActSkills: [skill] });
    },
    C2SResetStarMap: (player, { Id }, respond) => respond({ Tag: reset(player, Id) }),
  },
});
