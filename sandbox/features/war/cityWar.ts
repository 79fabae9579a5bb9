/*
 * Runs a weekly war in which families fight for cities in three layers, one layer after another. A
 * head declares a city for the next layer, members join its battle, and points come from kills,
 * crystals, collected spoils and donations. The state of a week lives in `round`; `battleAt` gets
 * or begins the battle of a city from it, and `war` drives the fight on the map and calls back
 * into this code. When the last phase comes, the winner of the last city is honoured and the
 * prizes go out by mail, also to members who never joined.
 */
import { BATTLE_TYPE } from '#m/cfg/battleKinds';
import { CityState, CrystalState, MonsterIID, OCCUPIES, Preparing } from '#s/m/ctyWar/ids';
import { KuaFuFn } from '#s/m/kuaFu/ids';
import { RId } from '#s/m/redDot/RId';
import { FamilyPos } from '#s/m/sect/ids';
import { tellWarOutcome } from '#sandbox/activity/firstWars';
import { setBadges } from '#sandbox/features/badges';
import { lairs, matchedTo } from '#sandbox/features/boss/bosses';
import { takePart } from '#sandbox/features/calendar';
import { enterScene } from '#sandbox/features/sceneAids';
import { honours } from '#sandbox/features/sect/honour';
import { familyOf } from '#sandbox/features/sect/roster';
import type { Scene } from '#sandbox/scene/Scene';
import {
  attrs,
  CAST,
  countOf,
  FAMILIES,
  type Foe,
  feature,
  grant,
  isFighting,
  isOpen,
  type Member,
  matchesFor,
  type Player,
  pay,
  postMail,
  renewed,
  rewardOf,
  sceneOf,
  secondsOf,
  TAG,
  tables,
  timetable,
} from '#sandbox/services';
import { ownId } from '#sandbox/services/people';
import {
  Cfg_CityWarMap as CITIES,
  CITY_HOURS,
  CITY_WAR_ACT,
  Cfg_CityWarLayer as LAYERS,
  SCENE_TAG,
  SPOILS,
} from '#table/crossScenes';
import { ProtoId } from '#types/proto';
import { type Battle, battleFor, type Campaign, newBattle, warScene, waysOut } from './warScene';

type City = (typeof CITIES)[number];

/**
 * The position of a phase is also its layer number: 'declaring' is 0, 'layer1' is 1 and 'decided'
 * is 4. `layerNow` and `begin` both depend on this order.
 */
const PHASES = ['declaring', 'layer1', 'layer2', 'layer3', 'decided'];
/**
 * `unitsOn` takes the position in this list as the layer, so the city table must name the maps in
 * layer order, one map for each layer.
 */
const MAPS = [...new Set(CITIES.map(({ MapId }) => MapId))];
const ABROAD = FAMILIES.slice(-3).map(({ id }) => id);
const POINTS = { monster: 10, crystal: 40, held: 2, collected: 5 };
const CRYSTALS = { ids: [1, 2, 3], yieldMs: 5000 };
const BOARD_MS = [800, 2500];
const RANKED = 20;
const YIELDS: Record<number, number | undefined> = {
  [MonsterIID.CtyCY]: SPOILS.herb,
  [MonsterIID.CtyYB]: SPOILS.silver,
  [MonsterIID.CtyJB]: SPOILS.gold,
};

export const schedule = timetable({
  title: 'City war',
  repeats: 7,
  phases: Object.fromEntries(PHASES.map((phase, at) => [phase, `6 ${CITY_HOURS[at]}`])),
  query: { veteran: 1, family: 'head' },
  onPhase(player, { phase }) {
    // Must be read before `tellWar`, which goes through `battleAt` for every city and can change
    // the answer. Only a player who stands in a battle that was still open gets the announcement
    // here.
    const isCutShort = sceneIn(player) && cityIn(player) && battleOf(player)?.winner === undefined;
    tellWar(player);
    if (isCutShort) announce(player);
    if (phase !== 'decided') return;
    // The last city of the table is the one whose winner is honoured; without a winner the honour
    // is cleared.
    honours(player).familyId = battleAt(player, CITIES[CITIES.length - 1])?.winner ?? '';
    payOut(player);
  },
});

/**
 * All of this is replaced when the timetable enters a new round, so declarations, battles and the
 * paid mark never reach into the next week.
 */
const round = renewed(
  (player) => schedule.at(player).round,
  () => ({
    /** The own family's city, by layer. */
    declared: new Map<number, number>(),
    ...({ battles: new Map(), entered: [] } as Campaign<City>),
    /** The family that the role fights for, by city. It may leave it before the letters come. */
    sides: new Map<number, string>(),
    crystals: new Map<number, { holder: string; hurt: Map<string, number> }>(),
    isPreparing: false,
    isPaid: false,
  }),
);

/** The layer that fights: 0 before the first, 4 after the last. */
const layerNow = (player: Player) => PHASES.indexOf(schedule.at(player).phase);
const sceneIn = (player: Player) => (MAPS.includes(sceneOf(player)?.mapId ?? 0) ? sceneOf(player) : undefined);
/**
 * The city entered last. It stays set after the player has left, so ask `sceneIn` as well to know
 * whether he is there now.
 */
const cityIn = (player: Player) => round(player).entered.at(-1);
/**
 * Only looks a battle up, while `battleAt` may begin one.
 */
const battleOf = (player: Player) => round(player).battles.get(cityIn(player)?.Id ?? 0);
/**
 * The side noted on entering wins over the present family, so a change of family doesn't move
 * points already being fought for.
 */
const ownSide = (player: Player) => round(player).sides.get(cityIn(player)?.Id ?? 0) ?? attrs(player).FamilyId;
/**
 * A member without `who` is the player's own role.
 */
const sideOf = (player: Player, { who }: Member) => who?.FamilyId ?? ownSide(player);
const isHead = (player: Player) =>
  familyOf(player)?.members.some(({ Id, Pos }) => Id === ownId(player) && Pos === FamilyPos.head);

function familyFace(player: Player, FamilyId: string) {
  const who = FamilyId === attrs(player).FamilyId ? attrs(player) : CAST.find((each) => each.FamilyId === FamilyId);
  return { FamilyId, FamilyName: who?.FamilyName ?? '', FamilyWorld: who?.WorldName ?? '' };
}

/** A family that has not chosen when a layer begins is entered for its first city. */
function sidesOf(player: Player, { Id, Layer }: City): string[] {
  // False for a layer that has not begun, which matches no city id. The own family is then listed
  // only where it has declared.
  const fallback = Layer <= layerNow(player) && CITIES.find((city) => city.Layer === Layer)?.Id;
  const takesPart = attrs(player).FamilyId && (round(player).declared.get(Layer) ?? fallback) === Id;
  // Leaves out one of the families from abroad, by city id: with three of them, city 4 gives 4 % 3
  // = 1 and drops the second. Two rivals remain, and the own family may be the third side.
  const rivals = ABROAD.filter((_, at) => at !== Id % ABROAD.length);
  return takesPart ? [attrs(player).FamilyId, ...rivals] : rivals;
}

const battleAt = (player: Player, city: City) =>
  battleFor(player, round(player), city, layerNow(player), () => begin(player, city));

function begin(player: Player, city: City): Battle {
  // Layers count from 1, the rows from 0.
  const { ScoreMax, CountDown } = LAYERS[city.Layer - 1];
  // Fighting starts when the countdown after the beginning of the layer is over.
  const startsAt = schedule.at(player).starts[PHASES[city.Layer]] + CountDown;
  return newBattle(sidesOf(player, city), ScoreMax, startsAt);
}

function recordOf(player: Player, city: City) {
  const battle = battleAt(player, city);
  const underWay = battle?.winner === undefined ? CityState.fighting : CityState.decided;
  // Once there is a battle, its own score table names the sides. Before that they are worked out
  // from the declarations.
  const Familys = [...(battle?.scores.keys() ?? sidesOf(player, city))].map((side) => {
    const { FamilyWorld: World, ...face } = familyFace(player, side);
    return {
      ...face,
      World,
      FamilyScore: battle?.scores.get(side),
      FamilyState: battle?.winner === side ? OCCUPIES : 0,
    };
  });
  return { CityId: city.Id, CityState: battle ? underWay : CityState.declared, Familys };
}

/**
 * Choices are for the layer after the present one: during 'layer1' the cities of layer 2 are open.
 * The list is empty once the family has declared, so a declaration can't be changed.
 */
function declarable(player: Player): number[] {
  const next = layerNow(player) + 1;
  return round(player).declared.has(next) ? [] : CITIES.filter(({ Layer }) => Layer === next).map(({ Id }) => Id);
}

/**
 * Needs a battle that has begun, has no winner yet, and counts the player's present family among
 * its sides.
 */
function mayEnter(player: Player, city: City): boolean {
  const battle = battleAt(player, city);
  return Boolean(battle && battle.winner === undefined && battle.scores.has(attrs(player).FamilyId));
}

function lightBadge(player: Player): void {
  // A function, so that no battle is looked up or begun for a player to whom the city war is still
  // closed.
  const isDue = () =>
    (isHead(player) && declarable(player).length > 0) || CITIES.some((city) => mayEnter(player, city));
  setBadges(player, [[RId.KuaFu_CityWar, isOpen(player, KuaFuFn.cityWar) && isDue()]]);
}

function tellWar(player: Player): void {
  const CityData = CITIES.map((city) => recordOf(player, city));
  // The client's states start at 1, so 'declaring' is sent as 1 and 'decided' as 5.
  player.send(ProtoId.S2CCityWarData_ID, { ActState: layerNow(player) + 1, CityData });
  tellDeclarable(player);
  lightBadge(player);
}

/** Who has no family yet may look for one. A member waits for his head. */
function tellDeclarable(player: Player): void {
  // A player without a family is sent the list as well, but `declare` still turns him down.
  const waits = attrs(player).FamilyId && !isHead(player);
  player.send(ProtoId.S2CCityWarChooseItem_ID, { CityIds: waits ? [] : declarable(player) });
}

function tellScores(player: Player): void {
  const city = cityIn(player);
  if (!city) return;
  player.send(ProtoId.S2CCityWarMapData_ID, { City: recordOf(player, city) });
  player.send(ProtoId.S2CCityWarMyScore_ID, { ...battleOf(player)?.own });
}

/**
 * Stores the crystal on first use, so callers can write to its `hurt` map and find the damage
 * there later.
 */
function crystalOf(player: Player, id: number) {
  const { crystals } = round(player);
  const crystal = crystals.get(id) ?? { holder: '', hurt: new Map<string, number>() };
  crystals.set(id, crystal);
  return crystal;
}

function tellCrystals(player: Player): void {
  const Data = CRYSTALS.ids.map((Id) => {
    const { FamilyId, ...face } = familyFace(player, crystalOf(player, Id).holder);
    const State = FamilyId === attrs(player).FamilyId ? CrystalState.own : CrystalState.enemy;
    // A crystal that nobody holds is sent with its id alone.
    return FamilyId ? { Id, State, ...face } : { Id };
  });
  player.send(ProtoId.S2CCityWarCrystal_ID, { Data });
}

function tellDamage(player: Player, Id: number): void {
  // Puts the own family in with 0 first, so that it is on the board even without damage. A real
  // figure in `hurt` then replaces the 0.
  const hurt = new Map([[attrs(player).FamilyId, 0], ...crystalOf(player, Id).hurt]);
  const Data = [...hurt]
    .sort(([, a], [, b]) => b - a)
    .map(([side, Damange]) => ({ ...familyFace(player, side), Damange }));
  player.send(ProtoId.S2CCityWarCryBat_ID, { Id, Data });
}

const { sendOutLater, leave } = waysOut(sceneIn, SCENE_TAG.fighting, (player, Tag) =>
  player.send(ProtoId.S2CCityWarLeave_ID, { Tag }),
);

function announce(player: Player): void {
  const city = cityIn(player);
  if (!city) return;
  // Counting from 0, the index `city.Layer` is the row of the next layer. After the last layer
  // there is none, and no time is sent.
  const result = { CityName: city.Name, NextTime: LAYERS.at(city.Layer)?.StartTime };
  const winner = battleOf(player)?.winner;
  player.send(ProtoId.S2CCityWarWinner_ID, { ...result, ...(winner ? familyFace(player, winner) : {}) });
  tellWar(player);
  sendOutLater(player);
}

function killers(player: Player) {
  const row = (
    { UserId: Id, Nick, WorldName: World, LoginAreaId: AreaId }: ReturnType<typeof attrs>,
    Kill: number,
  ) => ({
    Id,
    Nick,
    World,
    AreaId,
    Kill,
  });
  // The phase 'decided' counts no further than the last layer. Before the first layer the factor
  // is 0, so nobody of the cast has kills.
  const layers = Math.min(layerNow(player), LAYERS.length);
  const ownKills = [...round(player).battles.values()].reduce((sum, { own }) => sum + own.Kill, 0);
  // Invented kills grow with the layers and steeply with might: in layer 2 a might of 1 gives 8,
  // and 0.5 gives 0.5, rounded to 1.
  const others = CAST.slice(0, RANKED).map((who) => row(who, Math.round(4 * layers * who.might ** 4)));
  // Whoever has no kills is left out before the ranks are given, so `ownPlace` may find nothing.
  return [row(attrs(player), ownKills), ...others]
    .filter(({ Kill }) => Kill)
    .sort((a, b) => b.Kill - a.Kill)
    .map((entry, at) => ({ ...entry, Rank: at + 1 }));
}

const ownPlace = (player: Player) => killers(player).find(({ Id }) => Id === ownId(player));

/** What a family has won is for all of its members, also for those who were not there. */
function payOut(player: Player): void {
  const state = round(player);
  if (state.isPaid || !isOpen(player, KuaFuFn.cityWar)) return;
  // Set before any letter is written, so that another call in the same round pays nothing.
  state.isPaid = true;
  const won = CITIES.filter((city) => {
    const winner = battleAt(player, city)?.winner;
    // The side noted on entering decides, so a role that has left the family still gets its
    // letter. For cities never entered, the present family counts.
    return winner && winner === (state.sides.get(city.Id) ?? attrs(player).FamilyId);
  });
  // Compares objects, which works because `entered` holds the rows of `CITIES` themselves.
  const hasWon = won.some((city) => state.entered.includes(city));
  if (state.entered.length) tellWarOutcome(player, KuaFuFn.cityWar, hasWon);
  for (const city of won) {
    const goods = rewardOf(LAYERS[city.Layer - 1].WinPrize);
    postMail(player, { title: '城池占领奖励', text: `你的家族占领了${city.Name}，请查收奖励。`, goods });
  }
  // Without kills the rank is 0, and there is a letter only if a band of the table includes it.
  const { Rank = 0 } = ownPlace(player) ?? {};
  const band = tables.Cfg_CityWarKillPrize.find(({ RankMin, RankMax }) => RankMin <= Rank && Rank <= RankMax);
  if (band) postMail(player, { title: '城池击败排名奖励', text: `你位列第${Rank}名。`, goods: rewardOf(band.Prize) });
}

function declare(player: Player, cityId: number): number {
  if (!attrs(player).FamilyId) return SCENE_TAG.noFamily;
  if (!isHead(player)) return SCENE_TAG.notHead;
  if (!isOpen(player, KuaFuFn.cityWar) || !declarable(player).includes(cityId)) return TAG.closed;
  // The key is the next layer, the same that `declarable` looks for. That closes the choice for
  // this layer.
  round(player).declared.set(layerNow(player) + 1, cityId);
  tellWar(player);
  return TAG.done;
}

function note(player: Player, city: City): void {
  // Crystal ids repeat from city to city, so holders and damage must go when another city is
  // entered. This has to come before the push, which changes what `cityIn` returns. Coming back to
  // the same city keeps them.
  if (cityIn(player) !== city) round(player).crystals.clear();
  round(player).entered.push(city);
  round(player).sides.set(city.Id, attrs(player).FamilyId);
}

function join(player: Player, cityId: number): number {
  const city = CITIES.find(({ Id }) => Id === cityId);
  if (!isOpen(player, KuaFuFn.cityWar)) return TAG.closed;
  if (!city || !mayEnter(player, city)) return SCENE_TAG.notAtWar;
  if (isFighting(player)) return TAG.failed;
  // Noted before the scene is entered, because the callbacks of the scene read the city and the
  // side from the round.
  note(player, city);
  enterScene(player, city.MapId);
  return TAG.done;
}

/** The city whose battle map this is. A role that logs in there is entered for it, too. */
function cityFor(player: Player, mapId: number): City | undefined {
  // Cities may share a map, so the map alone doesn't settle it: the city must also have a battle
  // that the player may enter.
  const city = CITIES.find((each) => each.MapId === mapId && mayEnter(player, each));
  if (city && cityIn(player) !== city) note(player, city);
  return city;
}

function yieldPoints(scene: Scene): void {
  const { player } = scene;
  // Ends the chain of timers once the player has left or stands in another scene; otherwise each
  // visit would add a further source of points.
  if (sceneIn(player) !== scene) return;
  // Each crystal held pays on its own: a family with two of them gets 2 * 2 = 4 points every 5
  // seconds.
  for (const { holder } of round(player).crystals.values()) if (holder) war.credit(player, holder, POINTS.held);
  player.after(CRYSTALS.yieldMs, () => yieldPoints(scene));
}

/** The merchant comes first, so that he stands at the entrance. */
function unitsOn(mapId: number) {
  const { Trader, CtyCY, CtyYB, CtyJB, Monster, Crystal } = MonsterIID;
  const layer = MAPS.indexOf(mapId) + 1;
  // Spoils grow scarcer by layer: four in layer 1, two in layer 2 and none in layer 3. With the
  // merchant, four monsters and three crystals that makes 12, 10 and 8 units.
  const spoils = [...(layer < 2 ? [CtyCY, CtyCY] : []), ...(layer < 3 ? [CtyYB, CtyJB] : [])];
  const templates = [Trader, ...spoils, Monster, Crystal, Monster, Crystal, Monster, Crystal, Monster];
  // A copy, since `shift` below takes the ids out one by one and would empty the shared list.
  const crystalIds = [...CRYSTALS.ids];
  // Crystals get the ids 1 to 3 and the other units 100 plus their position. `things` and `foes`
  // both call this, so the ids must come out the same each time.
  return lairs(mapId, templates.length).map((cell, at) => ({
    id: (templates[at] === Crystal && crystalIds.shift()) || 100 + at,
    templateId: templates[at],
    cell,
  }));
}

/**
 * Splits the units: these become foes, the rest things to use or collect.
 */
const fightsBack = (templateId: number) => templateId === MonsterIID.Monster || templateId === MonsterIID.Crystal;
const isCrystal = ({ id }: Foe) => CRYSTALS.ids.includes(id);

const war = warScene({
  maps: MAPS,
  battleOf,
  sideOf,
  tell: tellScores,
  onDecided: announce,
  people(player, mapId) {
    // Also notes the entry of a role that is on the map without having joined through a request.
    const city = cityFor(player, mapId);
    const kinOf = (side: string) => CAST.filter(({ FamilyId }) => FamilyId === side);
    return city
      ? sidesOf(player, city).flatMap((side) => matchesFor(attrs(player).FightValue / 2, 2, kinOf(side)))
      : [];
  },
  things: (_, mapId) =>
    unitsOn(mapId).flatMap((unit) => (fightsBack(unit.templateId) ? [] : { ...unit, returnsAfter: 8 })),
  foes: (player, mapId) =>
    unitsOn(mapId).flatMap(({ id, templateId, cell }): Foe[] => {
      if (!fightsBack(templateId)) return [];
      const fights = templateId === MonsterIID.Crystal ? BATTLE_TYPE.CityWar_Crystal : undefined;
      // Crystals are matched at 1.5 and monsters at 0.5.
      return [{ id, cell, fights, fighter: matchedTo(player, templateId, fights ? 1.5 : 0.5, 0.01), returnsAfter: 5 }];
    }),
  // Nobody attacks a crystal that his own side holds.
  spares: (attacker, foe, { player }) =>
    isCrystal(foe) && crystalOf(player, foe.id).holder === sideOf(player, attacker),
  onStart(scene) {
    const { player } = scene;
    const city = cityFor(player, scene.mapId);
    // There is no open battle here for this player, so he is shown out after a second instead of
    // being entered.
    if (!city) return sendOutLater(player, 1000);
    takePart(player, CITY_WAR_ACT);
    player.send(ProtoId.S2CCityWarJoin_ID, { CityId: city.Id });
    tellWar(player);
    tellScores(player);
    tellCrystals(player);
    player.after(CRYSTALS.yieldMs, () => yieldPoints(scene));
  },
  onAttack({ player }, foeId) {
    // The damage board follows an attack twice, after 800 and 2500 ms, so that it can show hits
    // landed in the meantime.
    if (CRYSTALS.ids.includes(foeId)) for (const ms of BOARD_MS) player.after(ms, () => tellDamage(player, foeId));
  },
  onHit({ player }, attacker, foe, damage) {
    if (!isCrystal(foe)) return;
    const { hurt } = crystalOf(player, foe.id);
    // Damage is added up by family, not by fighter.
    hurt.set(sideOf(player, attacker), (hurt.get(sideOf(player, attacker)) ?? 0) + damage);
  },
  onSlain(scene, killer, foe) {
    const { player } = scene;
    if (isCrystal(foe)) {
      // Whoever strikes the last blow takes the crystal for his side, whatever the others have
      // dealt. The damage starts again from nothing.
      round(player).crystals.set(foe.id, { holder: sideOf(player, killer), hurt: new Map() });
      tellCrystals(player);
    }
    war.win(scene, killer, isCrystal(foe) ? POINTS.crystal : POINTS.monster);
  },
  onKilled(player, killer) {
    const { FamilyWorld: World, FamilyName } = familyFace(player, sideOf(player, killer));
    player.send(ProtoId.S2CCityWarByKilled_ID, { World, FamilyName, PlayerName: killer.who?.Nick });
  },
});

function collect(player: Player, id: number) {
  const scene = war.running(player) && sceneIn(player);
  const templateId = scene?.things.find((thing) => thing.id === id)?.templateId ?? 0;
  const item = YIELDS[templateId];
  // Gold can be taken at once; herbs and silver need the preparation that the client has reported
  // as begun.
  const isPrepared = templateId === MonsterIID.CtyJB || round(player).isPreparing;
  // `take` stands last, so the thing stays on the map when an earlier condition fails.
  if (!scene || !item || !isPrepared || !scene.take(id)) return { Tag: SCENE_TAG.gone };
  grant(player, { IId: item, N: 1 });
  war.earn(scene, scene.role, POINTS.collected);
  return { Score: POINTS.collected };
}

function donate(player: Player) {
  const scene = war.running(player) && sceneIn(player);
  if (!scene) return { Tag: TAG.closed };
  // Each layer has its own donation items. All that the player holds of them is given in one go,
  // and kinds he doesn't have are dropped.
  const held = tables.Cfg_CityWarGive.filter(({ Id }) => Id === layerNow(player))
    .map(({ ItemId: IId, Score }) => ({ IId, N: countOf(player, IId), Score }))
    .filter(({ N }) => N);
  const Tag = held.length ? pay(player, held) : TAG.fewItems;
  // Three items worth 10 and two worth 50 make 130 points. If the payment fails, the score is 0
  // and the battle gains nothing.
  const Score = Tag ? 0 : held.reduce((sum, each) => sum + each.N * each.Score, 0);
  if (Score) war.earn(scene, scene.role, Score);
  return { Tag, Score };
}

/** The families' war for the cities, every Saturday. */
export default feature({
  client: 's/m/ctyWar',
  timetables: [schedule],
  scenes: [war.plan],
  onLogin: lightBadge,
  partIn: [CITY_WAR_ACT],
  onAttrs(player, changes) {
    // A change of family in the midst of a war ends the stay on the map. The side noted for the
    // city remains, and `payOut` uses it later.
    if ('FamilyId' in changes && sceneIn(player)) sendOutLater(player, 0);
  },
  answers: {
    C2SCityWarData: tellWar,
    C2SCityWarChooseItem: tellDeclarable,
    C2SCityWarChoose: (player, { CityId }, respond) => respond({ Tag: declare(player, CityId) }),
    C2SCityWarJoin(player, { CityId }, respond) {
      // An admission is told when the scene starts.
      const Tag = join(player, CityId);
      if (Tag) respond({ Tag });
    },
    C2SCityWarLeave: leave,
    C2SCityWarRank: (player, _, respond) => respond({ List: killers(player), MyData: ownPlace(player) }),
    C2SCityWarGive: (player, _, respond) => respond(donate(player)),
    C2SCityWOpenBox: (player, { Id }, respond) => respond(collect(player, Id)),
    C2SCityWarPrepare(player, { State }) {
      // Kept until the client reports another state; `collect` reads it.
      round(player).isPreparing = State === Preparing.begun;
    },
    C2SCityWarClearCD(player, _, respond) {
      const Tag = war.clearCoolDown(player, tables.Cfg_Config_CityWar.CWFightCleanCDCost);
      respond({ Tag });
      // After a successful payment the cooldown is sent as ending now.
      if (!Tag) player.send(ProtoId.S2CCityWarPVPCD_ID, { Time: secondsOf(player) });
    },
  },
});
