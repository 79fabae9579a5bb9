import type { Vec2 } from '#engine';
import { WAR_FIELD } from '#look/maps/landmarks.list';
import { RId } from '#s/m/redDot/RId';
import { SectFn } from '#s/m/sect/ids';
import {
  BUILDINGS,
  EndWay,
  FIRST_BUILDING,
  OCCUPIES,
  SECTMonIID,
  SECTSTATE,
  SRANKTYPE,
  StatueState,
  WAR_MAP,
} from '#s/m/sect/sctWar/ids';
import { tellWarOutcome } from '#sandbox/activity/firstWars';
import { setBadges } from '#sandbox/features/badges';
import { matchedTo } from '#sandbox/features/boss/bosses';
import { terrainOf } from '#sandbox/features/map';
import { enterScene } from '#sandbox/features/sceneAids';
import {
  asFought,
  type Battle,
  battleFor,
  type Campaign,
  newBattle,
  warScene,
  waysOut,
} from '#sandbox/features/war/warScene';
import {
  attrs,
  CAST,
  type Foe,
  feature,
  type Goods,
  grant,
  isFighting,
  isOpen,
  type Member,
  matchesFor,
  ownTeam,
  type Player,
  prizes,
  renewed,
  rewardOf,
  SERVERS,
  sceneOf,
  secondsOf,
  TAG,
  tables,
  timetable,
} from '#sandbox/services';
import { amountsOf } from '#sandbox/services/amounts';
import { ownId, whoIs } from '#sandbox/services/people';
import { cellsApart, roomNear, roomyCells } from '#sandbox/world/places';
import {
  Cfg_SectWarMap as CITIES,
  CONSOLATIONS,
  Cfg_SectWarLayer as LAYERS,
  Cfg_SWScorePrize as THRESHOLDS,
  WAR_HOURS,
  WAR_TAG,
} from '#table/sectWar';
import type { Cell } from '#types/MapFile';
import { ProtoId } from '#types/proto';
import { honours } from './honour';
import { isMember, masterOf, ownSect, sectOf } from './roster';

type City = (typeof CITIES)[number];
type Scene = NonNullable<ReturnType<typeof sceneOf>>;

/** What the own side and the role have dealt. */
interface Hurt {
  total: number;
  own: number;
}

interface SectBattle extends Battle {
  /** The sect that holds the statue; 0 while it is contested. */
  holder: number;
  statue: Map<string, number>;
  ownDamage: number;
  /** How many buildings each side has lost. */
  lost: Map<string, number>;
  /** What was dealt to the enemy's buildings, by building. */
  hurt: Map<number, Hurt>;
  endWay: EndWay;
  buffs: number[];
  falls: Map<number, number>;
  /** When the role is next paid for being there; 0 before its first wait. A broken line doesn't begin the wait anew. */
  paysAt: number;
}

const PHASES = ['declared', 'layer1', 'layer2', 'layer3', 'decided'];
/** The two sects of each city. The own one fights for the first, the fifth and the last. */
const PAIRS = [
  [1, 2],
  [3, 4],
  [2, 3],
  [4, 2],
  [3, 1],
  [2, 4],
  [1, 4],
];
const POINTS = { fallen: 5, collected: 5, monster: 10, statue: 50, building: 80 };
const STATUE = 1;
/** How many fights of the role a unit stands: a city takes about half of its fifteen minutes. */
const FIGHTS = { statue: 150, building: 100, monster: 0.5 };
const BITE = 0.01;
/** What a won duel takes of the statue's strength. */
const BLOW = { own: 1 / 15, others: 1 / 75 };
const PER_CAMP = 3;
const APART = 8;
const BUFF_SHARE = 0.05;
const RANKED = 20;
const SPOILS = '1:500';

export const schedule = timetable({
  title: 'Sect war',
  repeats: 7,
  phases: Object.fromEntries(PHASES.map((phase, at) => [phase, `5 ${WAR_HOURS[at]}`])),
  onPhase(player, { phase }) {
    const isCutShort = sceneIn(player) && battleOf(player)?.winner === undefined;
    tellWar(player);
    if (isCutShort) announce(player);
    const champion = phase === 'decided' && battleAt(player, CITIES[CITIES.length - 1])?.winner;
    if (champion) honours(player).sectId = Number(champion);
    const { entered } = round(player);
    if (phase === 'decided' && entered.length > 0)
      tellWarOutcome(
        player,
        SectFn.war,
        entered.some((city) => battleAt(player, city)?.winner === ownSide(player)),
      );
  },
});

const roundOf = (player: Player) => schedule.at(player).round;
const round = renewed(roundOf, (): Campaign<City, SectBattle> => ({ battles: new Map(), entered: [] }));

const layerNow = (player: Player) => PHASES.indexOf(schedule.at(player).phase);
const sceneIn = (player: Player) => (sceneOf(player)?.mapId === WAR_MAP ? sceneOf(player) : undefined);
const cityIn = (player: Player) => round(player).entered.at(-1);
const battleOf = (player: Player) => round(player).battles.get(cityIn(player)?.Id ?? 0);
const ownSide = (player: Player) => String(ownSect(player).Id);
const sideOf = (player: Player, { who }: Member) => (who ? String(who.SectId) : ownSide(player));
const sidesOf = ({ Id }: City) => PAIRS[Id - 1].map(String);
const takesPart = (player: Player, city: City) => isMember(player) && sidesOf(city).includes(ownSide(player));
/** Which half of the map the side holds. */
const halfOf = (city: City, side: string) => sidesOf(city).indexOf(side);
const toVec = ([x, y]: Cell): Vec2 => ({ x, y });

function sectFace(player: Player, side: string) {
  const sect = sectOf(player, Number(side));
  return { SectArea: Number(side), ShowAreaId: Number(side), SectName: sect?.Name, World: sect?.World };
}

const battleAt = (player: Player, city: City) =>
  battleFor(player, round(player), city, layerNow(player), () => begin(player, city));

function begin(player: Player, city: City): SectBattle {
  const startsAt = schedule.at(player).starts[PHASES[city.Layer]];
  return {
    ...newBattle(sidesOf(city), LAYERS[city.Layer - 1].ScoreMax, startsAt),
    holder: 0,
    ownDamage: 0,
    endWay: EndWay.time,
    buffs: [],
    statue: new Map(),
    lost: new Map(),
    hurt: new Map(),
    falls: new Map(),
    paysAt: 0,
  };
}

function recordOf(player: Player, city: City) {
  const battle = battleAt(player, city);
  const underWay = battle?.winner === undefined ? SECTSTATE.fight : SECTSTATE.end;
  const Sects = sidesOf(city).map((side) => ({
    ...sectFace(player, side),
    SectScore: battle?.scores.get(side),
    SectState: battle?.winner === side ? OCCUPIES : 0,
  }));
  // The window counts down to the next layer's start, which would be wrong for the cities of a later one.
  const waiting = city.Layer === layerNow(player) + 1 ? SECTSTATE.xuan : SECTSTATE.none;
  const CityState = battle ? underWay : waiting;
  return { CityId: city.Id, CityState, WinnerSect: Number(battle?.winner ?? 0), Sects };
}

const mayEnter = (player: Player, city: City) =>
  takesPart(player, city) && recordOf(player, city).CityState === SECTSTATE.fight;
const ownCity = (player: Player, layer: number) =>
  CITIES.find((city) => city.Layer === layer && takesPart(player, city));

function ranked(player: Player, layer: number) {
  const city = ownCity(player, layer);
  const own = (city && layer <= layerNow(player) && battleAt(player, city)?.own.Score) || 0;
  const people = CAST.slice(0, RANKED).map((who) => ({ who, Kill: Math.round(60 * layer * who.might ** 3) }));
  return [{ who: attrs(player), Kill: own }, ...(layer <= layerNow(player) ? people : [])]
    .filter(({ Kill }) => Kill)
    .sort((a, b) => b.Kill - a.Kill)
    .map(({ who, Kill }, at) => ({
      Rank: at + 1,
      Kill,
      Id: who.UserId,
      Nick: who.Nick,
      World: who.WorldName,
      AreaId: who.LoginAreaId,
    }));
}

const ownPlace = (player: Player, kind: number) => ranked(player, kind).find(({ Id }) => Id === ownId(player));

function cityPrize(player: Player, layer: number): string {
  const city = ownCity(player, layer);
  const hasWon = city && battleAt(player, city)?.winner === ownSide(player);
  return rewardOf(hasWon ? LAYERS[layer - 1].WinPrize : CONSOLATIONS[layer - 1]);
}

/** '' for a place without one. */
function rankPrize(player: Player, kind: number): string {
  const { Rank = 0 } = ownPlace(player, kind) ?? {};
  const band = tables.Cfg_SWRankPrize.find(({ RankMin, RankMax }) => RankMin <= Rank && Rank <= RankMax);
  return band ? rewardOf([band.Prize1, band.Prize2, band.Prize3][kind - 1]) : '';
}

const isIn = (player: Player) => isMember(player) && isOpen(player, SectFn.war);
const terms = { period: roundOf, isOpen: isIn, onTaken: lightBadges };
/** By layer. */
const cityPrizes = prizes({
  ...terms,
  name: '仙宗争霸',
  reached: (player) =>
    LAYERS.filter(({ Id }) => {
      const city = ownCity(player, Id);
      return city && recordOf(player, city).CityState === SECTSTATE.end;
    }),
  goods: (player, { Id }) => cityPrize(player, Id),
});
const rankPrizes = prizes({
  ...terms,
  name: '仙宗争霸排名',
  reached: (player) =>
    [SRANKTYPE.first, SRANKTYPE.second, SRANKTYPE.third]
      .filter((kind) => kind < layerNow(player) && rankPrize(player, kind))
      .map((Id) => ({ Id })),
  goods: (player, { Id }) => rankPrize(player, Id),
});

function lightBadges(player: Player): void {
  const ranks = rankPrizes.due(player).map(({ Id }) => Id);
  const isDue = CITIES.some((city) => mayEnter(player, city)) || cityPrizes.due(player).length > 0;
  setBadges(player, [
    [RId.Sect_SectWar, isIn(player) && isDue],
    [RId.Sect_SWGetPrize1, ranks.includes(SRANKTYPE.first)],
    [RId.Sect_SWGetPrize2, ranks.includes(SRANKTYPE.second)],
    [RId.Sect_SWGetPrize3, ranks.includes(SRANKTYPE.third)],
  ]);
}

function tellWar(player: Player): void {
  const CityData = CITIES.map((city) => recordOf(player, city));
  const GetWarPrize = [...cityPrizes.taken(player)];
  player.send(ProtoId.S2CSectWarData_ID, { ActState: layerNow(player) + 1, CityData, GetWarPrize });
  lightBadges(player);
}

function tellScores(player: Player): void {
  const city = cityIn(player);
  const battle = battleOf(player);
  if (!city || !battle) return;
  const Increase = battle.buffs.map((I) => ({ I }));
  player.send(ProtoId.S2CSectWarMapData_ID, { City: recordOf(player, city), Increase });
  player.send(ProtoId.S2CSectWarMyScore_ID, { ...battle.own, Team: halfOf(city, ownSide(player)) + 1 });
}

const enemyOf = (player: Player, city: City) => sidesOf(city).find((side) => side !== ownSide(player)) ?? '';

function tellStatue(player: Player): void {
  const city = cityIn(player);
  const battle = battleOf(player);
  if (!city || !battle) return;
  const held = battle.holder === Number(ownSide(player)) ? StatueState.own : StatueState.enemy;
  const [beast, statue, crystal] = BUILDINGS.map((id) => battle.hurt.get(id));
  player.send(ProtoId.S2CSectWarWarrior_ID, {
    State: battle.holder ? held : StatueState.contested,
    Score: [...battle.statue].map(([side, Score]) => ({ ...sectFace(player, side), Score })),
    MyDamage: battle.ownDamage,
    CurMonster: battle.holder ? FIRST_BUILDING + (battle.lost.get(enemyOf(player, city)) ?? 0) : 0,
    AnimalDamage: beast?.total,
    MyAnimalDamage: beast?.own,
    LeaderDamage: statue?.total,
    MyLeaderDamage: statue?.own,
    CrystalDamage: crystal?.total,
    MyCrystalDamage: crystal?.own,
  });
}

const { sendOutLater, leave } = waysOut(sceneIn, WAR_TAG.fighting, (player, Tag) =>
  player.send(ProtoId.S2CSectWarLeave_ID, { Tag }),
);

function announce(player: Player): void {
  const city = cityIn(player);
  const battle = battleOf(player);
  if (!city || !battle) return;
  // It names the winner of a layer whose time is up.
  recordOf(player, city);
  player.send(ProtoId.S2CSectWarWinner_ID, {
    ...(battle.winner ? sectFace(player, battle.winner) : {}),
    CityName: city.Name,
    EndWay: battle.endWay,
    IsMySect: Number(battle.winner === ownSide(player)),
    NextTime: LAYERS.at(city.Layer)?.StartTime,
  });
  lightBadges(player);
  sendOutLater(player);
}

const unitId = (half: number, building: number) => 10 * (half + 1) + building;

function buildingOf(player: Player, half: number, index: number): Foe {
  const { guardian, statue, crystal } = WAR_FIELD.camps[half];
  const cell = roomNear(terrainOf(WAR_MAP), toVec([guardian, statue, crystal][index]));
  const fighter = matchedTo(player, BUILDINGS[index], FIGHTS.building, BITE);
  return asFought(battleOf(player), { id: unitId(half, index), cell, fighter });
}

/** Free places of a camp, well apart; the monsters' lie in front of it, where its sect fights them. */
function around(half: number, count: number): Vec2[] {
  const home = toVec(WAR_FIELD.camps[half].start);
  const [x, y] = WAR_FIELD.middle;
  const isOwn = (cell: Vec2) => (half ? cell.x > x + 2 && cell.y < y - 2 : cell.x < x - 2 && cell.y > y + 2);
  const found = Object.values(WAR_FIELD.camps[half]).map(toVec);
  const first = found.length;
  for (const cell of roomyCells(terrainOf(WAR_MAP)).toSorted((a, b) => cellsApart(a, home) - cellsApart(b, home))) {
    if (found.length === first + count) break;
    if (isOwn(cell) && found.every((taken) => cellsApart(taken, cell) >= APART)) found.push(cell);
  }
  return found.slice(first);
}

const PLACES = [0, 1].flatMap((half) =>
  around(half, 2 * PER_CAMP).map((cell, at) => ({ id: 100 * (half + 1) + at, cell, at })),
);

/** The master fights with no more than the strength of those he leads. */
function fighters(player: Player, city: City) {
  return sidesOf(city).flatMap((side) => {
    const master = masterOf(sectOf(player, Number(side)) ?? ownSect(player));
    const kin = CAST.filter(({ SectId, UserId }) => String(SectId) === side && UserId !== master);
    const [equal, ...others] = matchesFor(attrs(player).FightValue / 2, 4, kin);
    const leader = CAST.find(({ UserId }) => UserId === master);
    const { Hp, Atk, Def, FightValue, might, pets } = equal;
    return side === ownSide(player) || !leader
      ? others
      : [{ ...leader, Hp, Atk, Def, FightValue, might, pets }, ...others.slice(1)];
  });
}

/** The city that the role fights for. Whoever logs in on the battle map is entered for it, too. */
function cityNow(player: Player): City | undefined {
  const city = CITIES.find((each) => mayEnter(player, each));
  if (city && cityIn(player) !== city) round(player).entered.push(city);
  return city;
}

function payThresholds(player: Player, before: number): void {
  const score = battleOf(player)?.own.Score ?? 0;
  for (const { Score, Prize } of THRESHOLDS) {
    if (before >= Score || score < Score) continue;
    grant(player, Prize);
    player.send(ProtoId.S2CSectWarScorePrize_ID, { Prize: shown(Prize) });
  }
}

const shown = (goods: Goods) => amountsOf(goods).map(({ IId, N }) => ({ ItemId: IId, ItemNum: N }));

function earn(scene: Scene, member: Member, points: number, byFight = true): void {
  const before = battleOf(scene.player)?.own.Score ?? 0;
  if (byFight) war.win(scene, member, points);
  else war.earn(scene, member, points);
  payThresholds(scene.player, before);
}

function payByTheClock(scene: Scene): void {
  const { player } = scene;
  const battle = battleOf(player);
  if (!battle) return;
  const layer = LAYERS[(cityIn(player)?.Layer ?? 1) - 1];
  battle.paysAt ||= secondsOf(player) + layer.AutoScoreTime;
  player.after(Math.max(battle.paysAt - secondsOf(player), 0) * 1000, () => {
    if (sceneIn(player) !== scene || !war.running(player)) return;
    battle.paysAt = 0;
    grant(player, layer.AutoPrize);
    player.send(ProtoId.S2CSectWarAutoPrize_ID, shown(layer.AutoPrize)[0]);
    payByTheClock(scene);
  });
}

/** The statue never falls: whoever has hurt it most when its strength is spent holds it, and the beasts appear. */
function hitStatue(scene: Scene, attacker: Member, statue: Foe, damage: number): void {
  const { player } = scene;
  const battle = battleOf(player);
  if (!battle) return;
  const side = sideOf(player, attacker);
  battle.statue.set(side, (battle.statue.get(side) ?? 0) + damage);
  if (attacker === scene.role) battle.ownDamage += damage;
  if ((statue.wounds ?? 0) >= statue.fighter.hp) {
    statue.wounds = 0;
    const [[best]] = [...battle.statue].sort(([, a], [, b]) => b - a);
    battle.holder = Number(best);
    if (best === ownSide(player)) battle.buffs.push(1);
    war.credit(player, best, POINTS.statue);
    // Health bars go with the statue, and the beasts bring theirs.
    tellStatue(player);
    for (const half of [0, 1]) scene.add(buildingOf(player, half, 0));
  }
  tellStatue(player);
}

function hitBuilding(scene: Scene, attacker: Member, templateId: number, damage: number): void {
  const { player, role } = scene;
  const battle = battleOf(player);
  if (!battle || sideOf(player, attacker) !== ownSide(player)) return;
  const hurt = battle.hurt.get(templateId) ?? { total: 0, own: 0 };
  battle.hurt.set(templateId, { total: hurt.total + damage, own: hurt.own + (attacker === role ? damage : 0) });
  tellStatue(player);
}

/** When a building falls, its sect's next one appears; with the crystal the city falls. */
function breakBuilding(scene: Scene, killer: Member, { id, fighter }: Foe): void {
  const { player } = scene;
  const city = cityIn(player);
  const battle = battleOf(player);
  if (!city || !battle) return;
  const half = Math.floor(id / 10) - 1;
  const loser = sidesOf(city)[half];
  const index = BUILDINGS.indexOf(fighter.templateId);
  battle.lost.set(loser, index + 1);
  if (loser !== ownSide(player) && index < 2) battle.buffs.push(index + 2);
  if (index < BUILDINGS.length - 1) {
    scene.add(buildingOf(player, half, index + 1));
    earn(scene, killer, POINTS.building);
    tellStatue(player);
    return;
  }
  battle.winner = sideOf(player, killer);
  battle.endWay = EndWay.crystal;
  tellScores(player);
  announce(player);
}

const isBuilding = ({ fighter }: Foe) => BUILDINGS.includes(fighter.templateId);

const war = warScene({
  maps: [WAR_MAP],
  battleOf,
  sideOf,
  tell: tellScores,
  onDecided(player) {
    const battle = battleOf(player);
    if (battle) battle.endWay = EndWay.score;
    announce(player);
  },
  people(player) {
    const city = cityNow(player);
    return city ? fighters(player, city) : [];
  },
  team(player) {
    const strength = 1 + BUFF_SHARE * (battleOf(player)?.buffs.length ?? 0);
    return ownTeam(player).map((each) => ({ ...each, atk: each.atk * strength }));
  },
  things: () =>
    PLACES.filter(({ at }) => at % 2).map(({ id, cell }) => ({
      id,
      cell,
      templateId: SECTMonIID.CtyCY,
      returnsAfter: 8,
    })),
  foes(player) {
    const city = cityNow(player);
    const battle = battleOf(player);
    if (!city || !battle) return [];
    const cell = roomNear(terrainOf(WAR_MAP), toVec(WAR_FIELD.middle));
    const statue = { id: STATUE, cell, fighter: matchedTo(player, SECTMonIID.ZSDX, FIGHTS.statue, BITE) };
    const monsters = PLACES.filter(({ at }) => at % 2 === 0).map((place) => ({
      id: place.id,
      cell: place.cell,
      returnsAfter: 5,
      fighter: matchedTo(player, SECTMonIID.Monster, FIGHTS.monster, BITE),
    }));
    const buildings = sidesOf(city).flatMap((side, half) =>
      battle.holder ? buildingOf(player, half, battle.lost.get(side) ?? 0) : [],
    );
    return [statue, ...monsters, ...buildings];
  },
  spares(attacker, foe, { player }) {
    if (foe.id === STATUE) return Boolean(battleOf(player)?.holder);
    const city = cityIn(player);
    return Boolean(city && isBuilding(foe) && halfOf(city, sideOf(player, attacker)) === Math.floor(foe.id / 10) - 1);
  },
  isLeader: (player, { who }) => Boolean(who && masterOf(sectOf(player, who.SectId) ?? ownSect(player)) === who.UserId),
  onStart(scene) {
    const { player } = scene;
    const city = cityNow(player);
    if (!city) return sendOutLater(player, 1000);
    player.send(ProtoId.S2CSectWarJoin_ID, { CityId: city.Id });
    tellWar(player);
    tellScores(player);
    tellStatue(player);
    payByTheClock(scene);
  },
  onHit(scene, attacker, foe, damage) {
    if (foe.id === STATUE) hitStatue(scene, attacker, foe, damage);
    else if (isBuilding(foe)) hitBuilding(scene, attacker, foe.fighter.templateId, damage);
  },
  onSlain(scene, killer, foe) {
    if (isBuilding(foe)) return breakBuilding(scene, killer, foe);
    earn(scene, killer, POINTS.monster);
    if (killer !== scene.role) return;
    grant(scene.player, SPOILS);
    scene.player.send(ProtoId.S2CSectWarPrizeReport_ID, { Prize: shown(SPOILS) });
  },
  onDuel(scene, winner, loser) {
    const { player, foes, role } = scene;
    const battle = battleOf(player);
    const statue = foes.find(({ id }) => id === STATUE);
    if (statue && !battle?.holder)
      scene.hit(winner, statue, statue.fighter.hp * (winner === role ? BLOW.own : BLOW.others));
    const falls = battle?.falls;
    if (!falls || !loser.who || sideOf(player, loser) === ownSide(player)) return;
    falls.set(loser.id, (falls.get(loser.id) ?? 0) + 1);
    const [[PlayerId]] = [...falls].sort(([, a], [, b]) => b - a);
    player.send(ProtoId.S2CSectWarDieMost_ID, { PlayerId });
  },
  onKilled(player, killer) {
    const { World, SectName } = sectFace(player, sideOf(player, killer));
    player.send(ProtoId.S2CSectWarByKilled_ID, { World, SectName, PlayerName: killer.who?.Nick, Score: POINTS.fallen });
    const scene = sceneIn(player);
    if (scene) earn(scene, scene.role, POINTS.fallen, false);
  },
});

function join(player: Player, cityId: number): number {
  const city = CITIES.find(({ Id }) => Id === cityId);
  if (!isOpen(player, SectFn.war)) return TAG.closed;
  if (!city || !mayEnter(player, city)) return WAR_TAG.notAtWar;
  if (isFighting(player)) return TAG.failed;
  enterScene(player, WAR_MAP, toVec(WAR_FIELD.camps[halfOf(city, ownSide(player))].start));
  return TAG.done;
}

function claimRank(player: Player, kind: number): number {
  if (kind >= layerNow(player)) return WAR_TAG.running;
  return rankPrizes.claim(player, kind) && WAR_TAG.notRanked;
}

function collect(player: Player, id: number) {
  const scene = war.running(player) && sceneIn(player);
  if (!scene?.take(id)) return { Tag: WAR_TAG.gone };
  earn(scene, scene.role, POINTS.collected, false);
  return { Score: POINTS.collected };
}

/** The sects' war for the cities, every Friday. */
export default feature({
  client: 's/m/sect/sctWar',
  timetables: [schedule],
  claims: [cityPrizes, rankPrizes],
  scenes: [war.plan],
  onLogin: lightBadges,
  onSectJoined: lightBadges,
  answers: {
    C2SSectWarData: tellWar,
    C2SSectWarJoin(player, { CityId }, respond) {
      // An admission is told when the scene starts.
      const Tag = join(player, CityId);
      if (Tag) respond({ Tag });
    },
    C2SSectWarLeave: leave,
    C2SSectWarCityPrize: (player, { Layer }, respond) =>
      respond({ Tag: cityPrizes.claim(player, Layer) && WAR_TAG.notRanked, Layer }),
    C2SSectWarRank(player, { Type }, respond) {
      const own = ownPlace(player, Type);
      const MyData = { Rank: own?.Rank, Kill: own?.Kill, GetRankPrize: [...rankPrizes.taken(player)] };
      respond({ Type, List: ranked(player, Type), MyData });
    },
    C2SSectWarRankPrize: (player, { Type }, respond) => respond({ Tag: claimRank(player, Type), Type }),
    C2SSectWarLeader(player, _, respond) {
      const Data = SERVERS.flatMap(({ id }) => {
        const sect = sectOf(player, id);
        const who = sect && masterOf(sect) ? whoIs(player, masterOf(sect)) : undefined;
        if (!sect || !who) return [];
        return {
          Id: who.UserId,
          Nick: who.Nick,
          Head: who.Show_Head,
          HeadFrame: who.Show_HeadFrame,
          FV: who.FightValue,
          FamilyNick: who.FamilyName,
          World: sect.World,
          SectNick: sect.Name,
          VIP: who.VipLevel,
          HideVIP: who.PingBi_SelfVipLevel,
        };
      });
      respond({ Data: Data.sort((a, b) => b.FV - a.FV) });
    },
    C2SSectWarClearCD(player, _, respond) {
      const Tag = war.clearCoolDown(player, tables.Cfg_Config_SectWar.SWFightCleanCDCost);
      respond({ Tag });
      if (!Tag) player.send(ProtoId.S2CSectWarPVPCD_ID, { Time: secondsOf(player) });
    },
    C2SSectWarOpenBox: (player, { Id }, respond) => respond(collect(player, Id)),
  },
});
