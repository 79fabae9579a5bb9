import type { Vec2 } from '#engine';
import { WASTE } from '#look/maps/landmarks.list';
import { BATTLE_TYPE } from '#m/cfg/battleKinds';
import { getInt32 } from '#m/uts/packedNumbers';
import { DAY } from '#m/uts/timeUnits';
import { TimeActId } from '#s/m/actNte/kinds';
import {
  BOX_INDEX,
  CHESTS,
  ERROR_ID_BOXMAX,
  ERROR_ID_NOT_MONSTER,
  FB_STATE,
  GATE_FN,
  GATE_MAP,
  MONSTER_CD_KEY,
  MONSTER_TYPE,
  RANK_TYPE,
  REWARD_TYPE,
  SETTING,
} from '#s/m/sect/yjym/YMConfig';
import { BOSS_ROUNDS, matchedTo } from '#sandbox/features/boss/bosses';
import { takePart } from '#sandbox/features/calendar';
import { tellGateTalk } from '#sandbox/features/chat/eventTalk';
import { terrainOf } from '#sandbox/features/map';
import { holdSpoils } from '#sandbox/features/prize';
import { setAttrs } from '#sandbox/features/role';
import { enterScene } from '#sandbox/features/sceneAids';
import { waysOut } from '#sandbox/features/war/warScene';
import { perStay } from '#sandbox/scene/Scene';
import {
  type Amount,
  attrs,
  countOf,
  dayOf,
  type Foe,
  feature,
  grantOrMail,
  healthOf,
  isFighting,
  isOpen,
  type Member,
  matchesFor,
  type Player,
  pay,
  renewed,
  sceneOf,
  secondsOf,
  startOfDay,
  TAG,
  tables,
  timetable,
  whereIs,
} from '#sandbox/services';
import { cellsApart, roomNear } from '#sandbox/world/places';
import {
  GATE_CELLS,
  GATE_HOURS,
  GATE_TAG,
  KEY_MAXIMA,
  KEYS,
  Cfg_YJYM_Monster as MODELS,
  SHIELD,
} from '#table/demonGate';
import { ITEM } from '#table/items';
import { type MessageId, ProtoId as P, type Sent, type YJUnit } from '#types/proto';
import { isMember } from './roster';

type Scene = NonNullable<ReturnType<typeof sceneOf>>;

const { XG, JYG, QMC, TZS, YW } = MONSTER_TYPE;
const STAGES: Record<string, FB_STATE> = {
  one: FB_STATE.ONE,
  two: FB_STATE.TWO,
  three: FB_STATE.THREE,
  four: FB_STATE.FOUR,
  closed: FB_STATE.Normall,
};
const CAMPS = 4;
const CROWD = 12;
/** The monsters of one field in the first stage, and in the third. */
const GROUPS = { one: [101, 102, 201, 301, 401], three: [601, 701, 801, 801] };
const POINTS: Record<number, number> = { [XG]: 1, [JYG]: 3, [QMC]: 2, [TZS]: 2 };
const FIGHTS: Record<number, number> = { [XG]: 0.4, [JYG]: 0.8, [YW]: 6 };
const BITE = { most: 0.03, king: 0.06 };
const LIMITS = {
  [REWARD_TYPE.T1]: 20,
  [REWARD_TYPE.T2]: 10,
  [REWARD_TYPE.T3]: 5,
  [REWARD_TYPE.T4]: 5,
  [REWARD_TYPE.T5]: 10,
};
const REST = { fight: 3, king: 5, defeat: 10 };
/** What keeps the role from the next fight. */
const FIGHT_RESTS = [MONSTER_CD_KEY.Monster, MONSTER_CD_KEY.Boss, MONSTER_CD_KEY.Die];
const RETURNS = { unit: 20, king: 40 };
const KINGS_AFTER = 5;
const KING_PLACES: [number, number][] = [
  [38, 34],
  [58, 34],
  [48, 46],
];
const ANGER = { perHit: 8, full: 100, strength: 1.05 };
const REACH_CELLS = 6;
const LEAVING_MS = 30_000;

const schedule = timetable({
  title: 'Demon gate',
  repeats: 7,
  phases: Object.fromEntries(Object.keys(STAGES).map((phase, at) => [phase, `4 ${GATE_HOURS[at]}`])),
  onPhase(player, { phase }) {
    tellTimes(player);
    if (phase === 'one') player.send(P.S2CYJOpen_ID, { State: 1 });
    const scene = sceneIn(player);
    if (!scene) return;
    player.send(P.J2CYJState_ID, { YjState: STAGES[phase] });
    scene.clear();
    fill(scene);
    if (phase === 'four') sendOutLater(player, LEAVING_MS);
    if (phase === 'closed') sendOut(player);
  },
});

const round = renewed(
  (player) => schedule.at(player).round,
  () => ({
    points: new Map<number, number>(),
    attacks: new Map<number, number>(),
    gained: new Map<number, number>(),
    opened: 0,
    anger: 0,
    rages: 0,
    fights: 0,
    coolDowns: new Map<string, number>(),
    /** Until when each king cannot be hurt. It happens once in his life, so the time stays when it is over. */
    safeUntil: new Map<number, number>(),
    /** These keep their wounds when the role leaves or logs in again: the kings, and by stage and id the rest. */
    kings: [] as Foe[],
    units: new Map<string, Foe>(),
    /** What the role is collecting or opening. */
    busyWith: 0,
  }),
);

const stageOf = (player: Player) => STAGES[schedule.at(player).phase];
const sceneIn = (player: Player) => (sceneOf(player)?.mapId === GATE_MAP ? sceneOf(player) : undefined);
const { sendOut, sendOutLater, leave } = waysOut(sceneIn, GATE_TAG.fighting, (player, Tag) =>
  player.send(P.S2CLeaveYJYM_ID, { Tag }),
);

const campOf = (userId: number) => 1 + (userId % CAMPS);
const modelOf = (templateId: number) => MODELS.find(({ MonsterId }) => MonsterId === templateId);
const gridOf = ({ x, y }: Vec2) => getInt32(x, y);
const setting = (id: SETTING) => tables.Cfg_YJYM_Data[id]?.IntValue ?? 0;

/** Tells the times of today's gate or, once that is over, of the next week's. */
function tellTimes(player: Player): void {
  const { starts } = schedule.at(player);
  const isPast = startOfDay(dayOf(player)) > starts.four;
  const [StartTime, EndTime] = [starts.one, starts.four].map((time) => time + (isPast ? 7 * DAY : 0));
  player.send(P.S2CYJInfo_ID, { StartTime, EndTime, PrepareStartTime: StartTime - 900, PrepareEndTime: StartTime });
}

// What the scene says

function unitOf(player: Player, foe: Foe): YJUnit {
  const { id: MonsterId, fighter, cell, shield } = foe;
  return {
    MonsterId,
    MonsterModelId: modelOf(fighter.templateId)?.Id ?? 0,
    Grid: gridOf(cell),
    Hp: healthOf(foe),
    MAXHp: Math.round(fighter.hp),
    Shield: shield?.left ?? 0,
    MAXShield: shield?.full ?? 0,
    InvincibleShield: round(player).safeUntil.get(MonsterId) ?? 0,
  };
}

const isKing = ({ fighter }: Foe) => modelOf(fighter.templateId)?.MonsterType === YW;
const foeOf = (player: Player, id: number) => sceneOf(player)?.foes.find((foe) => foe.id === id);

function tellUnits(player: Player, foes: readonly Foe[], IsInit = 0): void {
  const kings = foes.filter(isKing);
  const others = foes.filter((foe) => !isKing(foe));
  const things = IsInit ? (sceneOf(player)?.things ?? []) : [];
  const Monsters = [
    ...others.map((foe) => unitOf(player, foe)),
    ...things.map(({ id, templateId, cell }) => ({
      MonsterId: id,
      MonsterModelId: modelOf(templateId)?.Id,
      Grid: gridOf(cell),
    })),
  ];
  if (Monsters.length || IsInit) player.send(P.J2CYJAppearMonster_ID, { Monsters, IsInit });
  if (kings.length) player.send(P.J2CYJAppearBoss_ID, { Bosses: kings.map((foe) => unitOf(player, foe)) });
}

type Say = (player: Player, message: never) => void;
const say = <M>(id: MessageId<M>, work: (player: Player, message: Sent<M>) => void): [number, Say] => [id, work];

/** While a stage opens, its units are not told one by one but all at once in the end. */
const stay = perStay(() => ({ isOpening: false }));
const isBegun = (player: Player) => {
  const scene = sceneOf(player);
  return !scene || !stay(scene).isOpening;
};

const says = Object.fromEntries([
  say(P.S2CPlayerEnterMap_ID, (player, { UserId, X = 0, Y = 0, A, B }) =>
    player.send(P.J2CYJAppearPlayer_ID, { Players: [{ UserId, Grid: getInt32(X, Y), show: { A, B } }] }),
  ),
  say(P.S2CPlayerLeaveMap_ID, (player, { UserId = 0 }) => player.send(P.J2CYJDisappearPlayer_ID, { Ids: [UserId] })),
  say(P.S2CPlayerMove_ID, (player, { UserId, Points = [] }) => {
    const Steps = Points.flatMap((x, at) => (at % 2 ? [] : getInt32(x, Points[at + 1])));
    player.send(P.J2CYJMove_ID, { UserId, Steps });
  }),
  say(P.S2COtherInfo_ID, (player, { UserId, A, B }) => player.send(P.J2CYJOther_ID, { UserId, show: { A, B } })),
  say(P.S2CMonsterEnterMap_ID, (player, { Id = 0, IID = 0, X = 0, Y = 0 }) => {
    if (!isBegun(player)) return;
    const foe = foeOf(player, Id);
    if (foe) tellUnits(player, [foe]);
    else {
      const thing = { MonsterId: Id, MonsterModelId: modelOf(IID)?.Id, Grid: getInt32(X, Y) };
      player.send(P.J2CYJAppearMonster_ID, { Monsters: [thing] });
    }
  }),
  say(P.S2CMonsterLeaveMap_ID, (player, { Id = 0 }) => {
    player.send(P.J2CYJDisappearMonster_ID, { Ids: [Id] });
    player.send(P.J2CYJDisappearBoss_ID, { Ids: [Id] });
  }),
  say(P.S2CUpMonsterInfo_ID, (player, { Id = 0 }) => {
    const foe = foeOf(player, Id);
    if (!foe) return;
    if (isKing(foe)) player.send(P.J2CYJBossHp_ID, { Bosses: [unitOf(player, foe)] });
    else player.send(P.J2CYJMonsterHp_ID, { Monsters: [unitOf(player, foe)] });
  }),
]);

// The stages

const idOf = (field: number, at: number) => 10 * (field + 1) + at;

function foeAt(player: Player, id: number, model: number, cell: Vec2): Foe {
  const { MonsterId, MonsterType } = MODELS.find((each) => each.Id === model)!;
  const king = MonsterType === YW;
  const fighter = matchedTo(player, MonsterId, FIGHTS[MonsterType], king ? BITE.king : BITE.most);
  const full = Math.round(fighter.hp / 5);
  const returnsAfter = king ? RETURNS.king : RETURNS.unit;
  return { id, cell, fighter, returnsAfter, ...(king ? { shield: { left: full, full } } : {}) };
}

function place(scene: Scene, id: number, model: number, cell: Vec2): void {
  const { MonsterId, MonsterType } = MODELS.find((each) => each.Id === model)!;
  if (!(MonsterType in FIGHTS)) {
    scene.put({ id, templateId: MonsterId, cell });
    return;
  }
  const { player } = scene;
  const { units } = round(player);
  const key = `${stageOf(player)} ${id}`;
  const foe = units.get(key) ?? foeAt(player, id, model, cell);
  units.set(key, foe);
  scene.add(foe);
}

/** Puts the units of the present stage on the fields. */
function fill(scene: Scene): void {
  const { player } = scene;
  const stage = stageOf(player);
  const group = stage === FB_STATE.ONE ? GROUPS.one : stage === FB_STATE.THREE ? GROUPS.three : [];
  for (const [field, [x, y]] of GATE_CELLS.entries())
    for (const [at, model] of (field < WASTE.fields.length ? group : group.slice(-3)).entries())
      place(scene, idOf(field, at), model, { x, y });
  tellRanking(player);
  if (stage !== FB_STATE.TWO) return;
  const ShowTime = schedule.at(player).starts.two + KINGS_AFTER;
  const wait = ShowTime - secondsOf(player);
  if (wait <= 0) return void bringKings(scene);
  player.send(P.J2CYJBossNotice_ID, { ShowTime });
  player.after(wait * 1000, () => sceneIn(player) === scene && stageOf(player) === FB_STATE.TWO && bringKings(scene));
}

function bringKings(scene: Scene): void {
  const { player } = scene;
  const { kings } = round(player);
  if (!kings.length)
    for (const [at, [x, y]] of KING_PLACES.entries())
      kings.push(foeAt(player, at + 1, 501 + at, roomNear(terrainOf(GATE_MAP), { x, y })));
  for (const king of kings) scene.add(king);
}

function standings(player: Player) {
  const isByKings = stageOf(player) === FB_STATE.TWO;
  const book = isByKings ? round(player).attacks : round(player).points;
  const Ranking = [...book].map(([RankKey, RankValue]) => ({ RankKey, RankValue, RankTime: secondsOf(player) }));
  return { Ranking, RankingId: isByKings ? RANK_TYPE.BOSS_DAMAGE : RANK_TYPE.MONSTER_POINT };
}

const tellRanking = (player: Player) => player.send(P.J2CYJRanking_ID, standings(player));

function score(player: Player, userId: number, points: number): void {
  const { attacks, points: scores } = round(player);
  const book = stageOf(player) === FB_STATE.TWO ? attacks : scores;
  const camp = campOf(userId);
  book.set(camp, (book.get(camp) ?? 0) + points);
  const { Ranking, RankingId } = standings(player);
  player.send(P.J2CYJRankingChange_ID, { Ranking: Ranking.find(({ RankKey }) => RankKey === camp), RankingId });
}

// Rewards

/** The prize of such a unit, unless the player has had enough of that kind. */
function reward(player: Player, type: MONSTER_TYPE, RewardType: REWARD_TYPE): Amount[] {
  const state = round(player);
  const Num = (state.gained.get(RewardType) ?? 0) + 1;
  if (Num > (LIMITS[RewardType as keyof typeof LIMITS] ?? Infinity)) return [];
  state.gained.set(RewardType, Num);
  player.send(P.J2CYJDrop_ID, { Drop: { RewardType, Num } });
  const key = type === XG ? BOX_INDEX.TBX : type === JYG || type === QMC ? BOX_INDEX.YBX : BOX_INDEX.JBX;
  const silver = { IId: ITEM.silver, N: 500 * RewardType };
  if (countOf(player, KEYS[key]) < KEY_MAXIMA[key]) return [{ IId: KEYS[key], N: 1 }, silver];
  player.send(P.S2CYJKeyTip_ID, { Index: key });
  return [silver];
}

function tellOwn(player: Player): void {
  const { gained, opened } = round(player);
  const counts = (entries: Iterable<readonly [unknown, number]>) =>
    [...entries].map(([type, Num]) => ({ RewardType: Number(type), Num }));
  const MaxRewards = counts(Object.entries(LIMITS));
  player.send(P.J2CYJDrops_ID, { Drops: counts(gained) });
  player.send(P.J2CYJPlayer_ID, { MaxRewards, OpenNum: opened, MaxOpenNum: setting(SETTING.mostChests) });
}

function rest(player: Player, key: MONSTER_CD_KEY, seconds: number): void {
  round(player).coolDowns.set(key, secondsOf(player) + seconds);
  tellCoolDowns(player);
}

function tellCoolDowns(player: Player): void {
  const Cooldowns = [...round(player).coolDowns].map(([Key, EndTime]) => ({ Key, EndTime }));
  player.send(P.J2CYJCooldown_ID, { Cooldowns });
}

// What the role does

const restsUntil = (player: Player) => Math.max(...FIGHT_RESTS.map((key) => round(player).coolDowns.get(key) ?? 0));

function attack(player: Player, id: number): number {
  const scene = sceneIn(player);
  const foe = scene?.foes.find((each) => each.id === id);
  if (!scene || !foe || !healthOf(foe)) return ERROR_ID_NOT_MONSTER;
  if (restsUntil(player) > secondsOf(player)) return GATE_TAG.cooling;
  if (isFighting(player) || round(player).busyWith) return GATE_TAG.busy;
  scene.attack(scene.role, foe);
  return isFighting(player) ? TAG.done : GATE_TAG.busy;
}

/** The thing is the role's once its time is over. */
function collect(player: Player, id: number): number {
  const state = round(player);
  const scene = sceneIn(player);
  const thing = scene?.things.find((each) => each.id === id);
  const model = thing && modelOf(thing.templateId);
  if (!scene || !thing || !model) return ERROR_ID_NOT_MONSTER;
  const kind: MONSTER_TYPE = model.MonsterType;
  const chest = CHESTS.indexOf(kind);
  if (state.busyWith || isFighting(player) || cellsApart(thing.cell, whereIs(player)) > REACH_CELLS)
    return GATE_TAG.busy;
  if (chest >= 0 && state.opened >= setting(SETTING.mostChests)) return ERROR_ID_BOXMAX;
  if (chest >= 0 && !countOf(player, KEYS[chest])) return GATE_TAG.noKey;
  const seconds = setting(
    chest >= 0 ? SETTING.chestSeconds : kind === QMC ? SETTING.herbSeconds : SETTING.stoneSeconds,
  );
  state.busyWith = id;
  rest(player, chest >= 0 ? MONSTER_CD_KEY.BOX : MONSTER_CD_KEY.CJ, seconds);
  player.after(seconds * 1000, () => {
    state.busyWith = 0;
    if (sceneIn(player) !== scene || !scene.things.includes(thing)) return;
    if ((chest >= 0 && pay(player, { IId: KEYS[chest], N: 1 })) || !scene.take(id)) return;
    if (chest >= 0) openChest(player, chest);
    else {
      grantOrMail(player, reward(player, kind, model.RewardType));
      score(player, attrs(player).UserId, POINTS[kind]);
    }
    const stage = stageOf(player);
    player.after(RETURNS.unit * 1000, () => sceneIn(player) === scene && stageOf(player) === stage && scene.put(thing));
  });
  return TAG.done;
}

function openChest(player: Player, chest: BOX_INDEX): void {
  const worth = 3 - chest;
  round(player).opened++;
  const rare = [ITEM.trueFire, ITEM.goldPill, ITEM.forgeStone][chest];
  grantOrMail(player, [
    { IId: rare, N: worth },
    { IId: ITEM.ingot, N: 30 * worth },
  ]);
  tellOwn(player);
}

function enrage(player: Player, king: Foe): void {
  const state = round(player);
  state.anger += ANGER.perHit;
  if (state.anger >= ANGER.full) {
    state.anger = 0;
    state.rages++;
    king.fighter.atk *= ANGER.strength;
    player.send(P.J2CYJBossAddition_ID, { Addition: state.rages });
  }
  player.send(P.J2CYJBossAnger_ID, { Anger: state.anger, Level: state.rages });
}

function join(player: Player): number {
  const stage = stageOf(player);
  if (!isMember(player) || !isOpen(player, GATE_FN) || !stage || stage === FB_STATE.FOUR) return TAG.closed;
  if (isFighting(player)) return TAG.failed;
  enterScene(player, GATE_MAP);
  return TAG.done;
}

function clearCoolDown(player: Player): number {
  if (!sceneIn(player) || stageOf(player) === FB_STATE.FOUR || restsUntil(player) <= secondsOf(player))
    return TAG.failed;
  const Tag = pay(player, tables.Cfg_YJYM_Data[SETTING.clearCost]?.StringValue ?? '');
  if (!Tag) for (const key of FIGHT_RESTS) round(player).coolDowns.set(key, 0);
  return Tag;
}

/** Thursday's battle of four camps against the demon kings. */
export default feature({
  client: 's/m/sect/yjym',
  timetables: [schedule],
  scenes: [
    {
      maps: [GATE_MAP],
      fights: BATTLE_TYPE.YM_XG,
      kindOfFight(foe) {
        const kind = modelOf(foe.fighter.templateId)?.MonsterType;
        return kind === YW ? BATTLE_TYPE.YM_BOSS : kind === JYG ? BATTLE_TYPE.YM_JYG : BATTLE_TYPE.YM_XG;
      },
      rounds: BOSS_ROUNDS,
      othersDeal: 0.2,
      says,
      people: (player) => matchesFor(attrs(player).FightValue, CROWD),
      spares: (_, { id }, { player }) => (round(player).safeUntil.get(id) ?? 0) > secondsOf(player),
      onOpen(scene) {
        const { player } = scene;
        const { starts, round: Term } = schedule.at(player);
        const entry = { Camp: campOf(attrs(player).UserId), WorldLevel: attrs(player).Level, YjState: stageOf(player) };
        stay(scene).isOpening = true;
        round(player).busyWith = 0;
        player.send(P.S2CEnterYJYM_ID, { ...entry, Grid: gridOf(whereIs(player)) });
        player.send(P.J2CYJRelogin_ID, {});
        player.send(P.J2CYJRound_ID, {
          Term,
          ReadyStartTime: starts.one - 900,
          ReadyEndTime: starts.one,
          StartTime: starts.one,
          FirstEndTime: starts.two,
          SecondEndTime: starts.three,
          EndTime: starts.four,
          ServerTime: secondsOf(player),
        });
      },
      onStart(scene) {
        const { player } = scene;
        const stage = stageOf(player);
        if (!stage || stage === FB_STATE.FOUR) return sendOutLater(player, 1000);
        takePart(player, TimeActId.YJ);
        fill(scene);
        stay(scene).isOpening = false;
        tellUnits(player, scene.foes, 1);
        tellGateTalk(player);
        tellOwn(player);
        tellCoolDowns(player);
        player.send(P.J2CYJBossAnger_ID, { Anger: round(player).anger, Level: round(player).rages });
        player.send(P.J2CYJBossAddition_ID, { Addition: round(player).rages });
      },
      reports({ player }, other, { report, won, outOfRounds, damage }) {
        const foe = other as Foe;
        const model = modelOf(foe.fighter.templateId);
        const isWon = won || (outOfRounds && isKing(foe));
        const prize = isWon && model ? reward(player, model.MonsterType, model.RewardType) : [];
        report.Win = Number(isWon);
        holdSpoils(player, prize);
        const Prize = prize.map(({ IId, N }) => ({ ItemId: IId, ItemNum: N }));
        player.send(P.J2CYJFightInit_ID, { Report: report, Prize, MyDamage: Math.round(damage) });
      },
      onFought({ player }, other, { won }) {
        const king = isKing(other as Foe);
        if (won || king)
          rest(player, king ? MONSTER_CD_KEY.Boss : MONSTER_CD_KEY.Monster, king ? REST.king : REST.fight);
        else rest(player, MONSTER_CD_KEY.Die, REST.defeat);
      },
      onHit({ player }, attacker: Member, foe) {
        if (!isKing(foe)) return;
        const { safeUntil } = round(player);
        score(player, attacker.id, 1);
        enrage(player, foe);
        const [share, seconds] = SHIELD;
        const isLow = healthOf(foe) > 0 && (100 * healthOf(foe)) / foe.fighter.hp <= share;
        if (isLow && !safeUntil.has(foe.id)) safeUntil.set(foe.id, secondsOf(player) + seconds);
      },
      onSlain({ player }, killer, foe) {
        const kind = modelOf(foe.fighter.templateId)?.MonsterType ?? 0;
        round(player).safeUntil.delete(foe.id);
        if (kind !== YW) score(player, killer.id, POINTS[kind]);
        else if (foe.shield) foe.shield.left = foe.shield.full;
      },
    },
  ],
  onVeteran: (player) =>
    grantOrMail(
      player,
      KEYS.map((IId) => ({ IId, N: 1 })),
    ),
  partIn: [TimeActId.YJ],
  answers: {
    C2SYJInfo: tellTimes,
    C2SEnterYJYM(player, _, respond) {
      // An admission is told when the scene opens.
      const Tag = join(player);
      if (Tag) respond({ Tag });
    },
    C2SLeaveYJYM: leave,
    C2JYJHeart: (player, _, respond) => respond({ ServerTime: secondsOf(player) }),
    C2JYJMove() {},
    C2JYJStop(player, { Grid }) {
      const cell = { x: Grid >> 16, y: Grid & 0xffff };
      if (sceneIn(player) && terrainOf(GATE_MAP).isFree(cell)) setAttrs(player, { MapX: cell.x, MapY: cell.y });
    },
    C2JYJAttackMonster: (player, { MonsterId }, respond) => respond({ Tag: attack(player, MonsterId), MonsterId }),
    C2JYJAttackBoss: (player, { MonsterId }, respond) => respond({ Tag: attack(player, MonsterId), MonsterId }),
    C2JYJCollect: (player, { MonsterId }, respond) => respond({ Tag: collect(player, MonsterId), MonsterId }),
    C2JYJChest: (player, { MonsterId }, respond) => respond({ Tag: collect(player, MonsterId), MonsterId }),
    C2JYJClearCD(player, _, respond) {
      const Tag = clearCoolDown(player);
      respond({ Tag });
      if (!Tag) tellCoolDowns(player);
    },
  },
});
