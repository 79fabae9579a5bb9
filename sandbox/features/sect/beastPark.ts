import { BATTLE_TYPE } from '#m/cfg/battleKinds';
import { MapID } from '#m/cfg/mapKinds';
import { DAY } from '#m/uts/timeUnits';
import { RId } from '#s/m/redDot/RId';
import { Outcome } from '#s/m/result/kinds';
import { ParkBuffId, ParkEvent, SCORE_ITEM, ZooFn } from '#s/m/sect/zoo/ids';
import { setBadges } from '#sandbox/features/badges';
import { BOSS_ROUNDS, matchedTo, rollPrize } from '#sandbox/features/boss/bosses';
import { takePart } from '#sandbox/features/calendar';
import { goOnHosting, hostedNow } from '#sandbox/features/hosting';
import { grantPets } from '#sandbox/features/pet/pets';
import { enterScene, leaveScene } from '#sandbox/features/sceneAids';
import type { Scene } from '#sandbox/scene/Scene';
import {
  attrs,
  CAST,
  countOf,
  draw,
  type Foe,
  feature,
  grant,
  healthOf,
  isFighting,
  isInGame,
  isOpen,
  luck,
  matchesFor,
  NEIGHBOURS,
  ownTeam,
  type Player,
  pay,
  renewed,
  reportPrize,
  sceneOf,
  secondsOf,
  setAttrs,
  slice,
  startFight,
  TAG,
  tables,
  timetable,
} from '#sandbox/services';
import { OWN_PARK_ACT, PARK_HOURS, PARK_TAG, SEARCH_ITEMS } from '#table/park';
import { type ParkBuff, type ParkCatchRecord, type ParkPet, type ParkSearchRecord, ProtoId } from '#types/proto';
import { cellNear, hideUnit, isBeside, showUnit, type Unit } from './parkUnits';

type Found = Unit & { pet: ParkPet };

const GROUP = 1;
const MOST_PETS = 8;
const FIRST_UNIT = 1000;
const SEARCH_MS = 2500;
const BUFF_SECONDS = 600;
const COOL_SECONDS = 30;
const NOTABLE = 4;
const NOTICE_MS = 4000;
/** How many searches in a hundred find a blessing, and how many a pet with an event. */
const LUCK = { blessing: 12, event: 16 };

const park = slice(() => ({
  found: [] as Found[],
  lastUnit: FIRST_UNIT,
  buffs: [] as ParkBuff[],
  records: [] as ParkSearchRecord[],
  best: [] as ParkCatchRecord[],
  /** The items that the automatic search may spend. */
  auto: [] as number[],
  isWalking: false,
  clearCD: 0,
}));

const schedule = timetable({
  title: 'Beast park',
  phases: { out: PARK_HOURS.beast[0], sealed: PARK_HOURS.beast[1] },
  onPhase(player, { phase }) {
    tellBeast(player);
    const scene = sceneIn(player);
    if (!scene) return;
    if (phase === 'out') scene.add(beast(player).foe);
    else scene.remove(beast(player).foe);
  },
});

const beast = renewed(
  (player) => schedule.at(player).round,
  (player) => {
    const [{ MonsterId, MonsterX: x, MonsterY: y }] = Object.values(tables.Cfg_Sect_Animal_Rage_Data) as Rage[];
    const foe: Foe = { id: 1, cell: { x, y }, fighter: matchedTo(player, MonsterId, 4) };
    return { foe };
  },
);
type Rage = NonNullable<(typeof tables.Cfg_Sect_Animal_Rage_Data)[number]>;
const rage = () => tables.Cfg_Sect_Animal_Rage_Data[1] as Rage;

const sceneIn = (player: Player) => (sceneOf(player)?.mapId === MapID.zooBat ? sceneOf(player) : undefined);
const isOut = (player: Player) => schedule.at(player).phase === 'out' && healthOf(beast(player).foe) > 0;
const hasBuff = (player: Player, id: ParkBuffId) =>
  park(player).buffs.some(({ BuffId, Timestamp }) => BuffId === id && Timestamp > secondsOf(player));

function tellBeast(player: Player): void {
  const { phase, until, starts } = schedule.at(player);
  const GodAniTimestamp = isOut(player) ? until : 0;
  player.send(ProtoId.S2CAniParkBeast_ID, { GodAniTimestamp, Next: phase === 'out' ? starts.out + DAY : until });
  setBadges(player, [[RId.Sect_Zoo_Btn, isOpen(player, ZooFn.park) && isOut(player)]]);
}

function tellPark(player: Player): void {
  const { found, buffs, records, clearCD: ClearCD } = park(player);
  const Buffs = buffs.filter(({ Timestamp }) => Timestamp > secondsOf(player));
  const Pets = found.map(({ pet }) => pet);
  player.send(ProtoId.S2CAniParkInfo_ID, { GroupId: GROUP, Pets, Buffs, Records: records, ClearCD });
}

function endBuffs(player: Player): void {
  const state = park(player);
  const ended = state.buffs.filter(({ Timestamp }) => Timestamp <= secondsOf(player));
  if (!ended.length) return;
  state.buffs = state.buffs.filter((buff) => !ended.includes(buff));
  for (const buff of ended) player.send(ProtoId.S2CAniParkSearch_ID, { Buff: { ...buff, Flag: 1 } });
}

/** Better bait draws rarer pets. */
function findPet(player: Player, bait: number, Event: ParkEvent): ParkPet {
  const keen = hasBuff(player, ParkBuffId.keenEye) ? 1 : 0;
  const wanted = bait + keen + (Event ? 2 : 0);
  const rows = (Object.values(tables.Cfg_Sect_Pets_Data) as Row[]).filter(({ GroupId }) => GroupId === GROUP);
  const { Id, PetId } = draw(luck(player, 'park'), rows, ({ Rarity }) => 4 ** -Math.abs(Rarity - 1 - wanted));
  const taken = park(player).found.map(({ cell }) => cell);
  const cell = cellNear(player, luck(player, 'park'), [5, 11], taken);
  const pet = { Id, PetId, PointX: cell.x, PointY: cell.y, Event } as ParkPet;
  const unit = { id: ++park(player).lastUnit, templateId: Id, MT: 1, cell, pet };
  park(player).found.push(unit);
  showUnit(player, unit);
  return pet;
}
type Row = NonNullable<(typeof tables.Cfg_Sect_Pets_Data)[number]>;

function bless(player: Player): ParkBuff {
  const BuffId = draw(luck(player, 'park'), [ParkBuffId.doubleScore, ParkBuffId.keenEye]);
  const buff = { BuffId, UserId: attrs(player).UserId, Timestamp: secondsOf(player) + BUFF_SECONDS, Flag: 0 };
  const state = park(player);
  state.buffs = [...state.buffs.filter((held) => held.BuffId !== BuffId), buff as ParkBuff];
  return buff as ParkBuff;
}

function search(player: Player, ItemId: number) {
  const row = tables.Cfg_Sect_Item_Data.find((each) => each.ItemId === ItemId);
  const state = park(player);
  if (!row || !sceneIn(player)) return { Tag: TAG.closed };
  if (state.found.length >= MOST_PETS) return { Tag: PARK_TAG.fullPark };
  const Tag = pay(player, { IId: ItemId, N: row.UseNum });
  if (Tag) return { Tag };
  grant(player, { IId: SCORE_ITEM, N: row.Integral * (hasBuff(player, ParkBuffId.doubleScore) ? 2 : 1) });
  // The first search of all finds a plain pet.
  const chance = state.records.length ? luck(player, 'park')() * 100 : 100;
  const isBlessed = chance < LUCK.blessing;
  const event = draw(luck(player, 'park'), [ParkEvent.rampage, ParkEvent.king]);
  const Event = chance < LUCK.event ? event : ParkEvent.none;
  const found = isBlessed
    ? { Buff: bless(player), Record: { ItemId, Event: ParkEvent.blessing } }
    : withRecord(ItemId, findPet(player, SEARCH_ITEMS.indexOf(ItemId), Event));
  state.records.push(found.Record as ParkSearchRecord);
  return found;
}
const withRecord = (ItemId: number, Pet: ParkPet) => ({
  Pet,
  Record: Pet.Event ? { ItemId, Event: Pet.Event } : { ItemId, PetId: Pet.Id },
});

const isHosted = (player: Player) => hostedNow(player) === ZooFn.park;

/** Hosting lends the right to it. */
function setAuto(player: Player, items: number[]): void {
  const isOn = items.length > 0;
  park(player).auto = items;
  setAttrs(player, { SectPastureAuto: Number(isOn), SectPastureAutoRight: Number(isOn && isHosted(player)) });
}

/** Searches anew when all that was found is caught, and stops when the bait is gone. */
function goOnSearching(player: Player): void {
  const state = park(player);
  if (state.isWalking || !sceneIn(player)) return;
  if (!state.found.length && !isFighting(player)) {
    const bait = state.auto.find((id) => countOf(player, id) > 0);
    if (bait) player.send(ProtoId.S2CAniParkSearch_ID, search(player, bait));
    else if (state.auto.length) setAuto(player, []);
  }
  const hasStopped = attrs(player).SectPastureAutoRight > 0 && !isHosted(player);
  if (hasStopped) setAuto(player, []);
  if (!state.auto.length) {
    if (isHosted(player)) goOnHosting(player);
    return;
  }
  state.isWalking = true;
  player.after(SEARCH_MS, () => searchAgain(player));
}

function searchAgain(player: Player): void {
  park(player).isWalking = false;
  goOnSearching(player);
}

function mayHost(player: Player): boolean {
  const { MonthCard, SectPastureAutoRight } = attrs(player);
  const needsCard = tables.Cfg_Client_Func_Data[ZooFn.autoSearch]?.MontyCard;
  return !needsCard || MonthCard > secondsOf(player) || SectPastureAutoRight > 0;
}

function note(player: Player, PetId: number, Quality: number): void {
  const { Rarity = 0 } = tables.Cfg_Pet2_D[PetId] ?? {};
  const { WorldName: World, Nick } = attrs(player);
  if (Rarity >= NOTABLE) best(player).push({ World, Nick, PetId, Rarity, Quality } as ParkCatchRecord);
}

/** The neighbours have not been idle. */
function best(player: Player): ParkCatchRecord[] {
  const { best: list } = park(player);
  if (list.length) return list;
  const rare = Object.values(tables.Cfg_Pet2_D).filter((row) => row && row.Rarity >= NOTABLE) as Species[];
  for (const [at, { WorldName: World, Nick }] of NEIGHBOURS.slice(0, 12).entries()) {
    const { PetId, Rarity, Quality } = rare[at % rare.length];
    list.push({ World, Nick, PetId, Rarity, Quality, Module: at % 4 === 3 ? 2 : 0 } as ParkCatchRecord);
  }
  return list;
}
type Species = NonNullable<(typeof tables.Cfg_Pet2_D)[number]>;

function capture(player: Player, Id: number, X: number, Y: number): number {
  const state = park(player);
  const unit = state.found.find(({ pet }) => pet.Id === Id && pet.PointX === X && pet.PointY === Y);
  if (!sceneIn(player) || !unit || !isBeside(player, unit.cell)) return PARK_TAG.gone;
  if (isFighting(player)) return PARK_TAG.busy;
  const row = tables.Cfg_Sect_Pets_Data[Id] as Row;
  const { Name = '', AnimId = 0 } = tables.Cfg_Pet2_D[row.PetId] ?? {};
  const [role] = ownTeam(player);
  state.found = state.found.filter((each) => each !== unit);
  startFight(player, {
    kind: BATTLE_TYPE.Zoo_PVE,
    allies: [role],
    enemies: [{ hp: 1, atk: 0, def: 0, name: Name, look: AnimId, templateId: row.PetId }],
    onEnd({ report }) {
      hideUnit(player, unit.id);
      const [pet] = grantPets(player, [row.PetId], { fields: { PetType: row.Type, Q: row.Quality }, quiet: true });
      note(player, row.PetId, row.Quality);
      const prize = [{ IId: SCORE_ITEM, N: 5 * row.Rarity }];
      const Data = [row.PetId, pet?.PetType ?? row.Type, row.Quality];
      reportPrize(player, { Type: Outcome.win, FBType: BATTLE_TYPE.Zoo_PVE, Idx: report.Idx, Data }, prize);
    },
  });
  return TAG.done;
}

function fightBeast(player: Player) {
  const scene = sceneIn(player);
  const state = park(player);
  if (!scene || !isOut(player)) return { Tag: PARK_TAG.sealed, ClearCD: state.clearCD };
  if (state.clearCD > secondsOf(player)) return { Tag: PARK_TAG.coolingDown, ClearCD: state.clearCD };
  scene.attack(scene.role, beast(player).foe);
  if (isFighting(player)) takePart(player, OWN_PARK_ACT);
  return { Tag: isFighting(player) ? TAG.done : PARK_TAG.gone, ClearCD: state.clearCD };
}

function clearCoolDown(player: Player): number {
  if (!isOut(player) || park(player).clearCD <= secondsOf(player)) return TAG.failed;
  const Tag = pay(player, String(tables.Cfg_Config_Sect_Data.ClearSectAnimalFightBossCD));
  if (!Tag) park(player).clearCD = 0;
  return Tag;
}

function settle({ player }: Scene, Idx: number): void {
  const ClearCD = secondsOf(player) + COOL_SECONDS;
  park(player).clearCD = ClearCD;
  player.send(ProtoId.S2CAniParkFightBoss_ID, { ClearCD });
  const { KillPrize, ShowPrize } = rage();
  const isKill = !healthOf(beast(player).foe);
  const prize = [...rollPrize(player, ShowPrize), ...(isKill ? rollPrize(player, KillPrize) : [])];
  reportPrize(player, { Type: Outcome.win, FBType: BATTLE_TYPE.Zoo_Beast, Idx }, prize);
}

function announceCatch(player: Player): void {
  const { WorldName: World, Nick } = draw(luck(player, 'park'), CAST);
  const row = draw(
    luck(player, 'park'),
    Object.values(tables.Cfg_Sect_Pets_Data) as Row[],
    ({ Rarity }) => Rarity ** 2,
  );
  player.send(ProtoId.S2CAniParkCatch_ID, { World, Nick, Pet2: { IId: row.PetId, PetType: row.Type, Q: row.Quality } });
}

function leave(player: Player): number {
  if (!sceneIn(player)) return TAG.failed;
  if (isFighting(player)) return PARK_TAG.fighting;
  leaveScene(player);
  player.after(NOTICE_MS, () => announceCatch(player));
  return TAG.done;
}

/** The sect's own beast park. */
export default feature({
  client: 's/m/sect/zoo',
  timetables: [schedule],
  scenes: [
    {
      maps: [MapID.zooBat],
      fights: BATTLE_TYPE.Zoo_Beast,
      rounds: BOSS_ROUNDS,
      othersDeal: 0.03,
      people: (player) => matchesFor(attrs(player).FightValue, 4, NEIGHBOURS),
      foes: (player) => (isOut(player) ? [beast(player).foe] : []),
      onStart({ player }) {
        for (const unit of park(player).found) showUnit(player, unit);
        tellPark(player);
        tellBeast(player);
        if (isHosted(player)) setAuto(player, [...SEARCH_ITEMS]);
        // After a dropped line the search goes on.
        park(player).isWalking = park(player).auto.length > 0;
        if (park(player).isWalking) player.after(SEARCH_MS, () => searchAgain(player));
      },
      onGivenUp({ player }) {
        setAuto(player, []);
        player.send(ProtoId.S2CLeaveAniPark_ID, {});
      },
      onFought: (scene, _, { Idx }) => Idx && settle(scene, Idx),
      onSlain: ({ player }) => tellBeast(player),
    },
  ],
  onVeteran: (player) =>
    grant(
      player,
      [...SEARCH_ITEMS, SCORE_ITEM].map((IId) => ({ IId, N: 200 })),
    ),
  onLogin(player) {
    if (!isOpen(player, ZooFn.park)) return;
    tellPark(player);
    tellBeast(player);
  },
  onOpened(player, functionId) {
    if (functionId !== ZooFn.park || !isInGame(player)) return;
    tellPark(player);
    tellBeast(player);
  },
  afterChange: endBuffs,
  partIn: [OWN_PARK_ACT],
  answers: {
    C2SEnterAniPark(player, _, respond) {
      const Tag = isOpen(player, ZooFn.park) ? (isFighting(player) ? TAG.failed : TAG.done) : TAG.closed;
      if (!Tag) enterScene(player, MapID.zooBat);
      respond({ Tag });
    },
    C2SLeaveAniPark(player, _, respond) {
      // Whoever goes is told so, whichever way he takes.
      const Tag = leave(player);
      if (Tag) respond({ Tag });
    },
    C2SAniParkSearch(player, { ItemId }, respond) {
      const reply = park(player).auto.length ? { Tag: PARK_TAG.searching } : search(player, ItemId);
      respond(reply);
    },
    C2SAniParkAutoSearch(player, { ItemIds }, respond) {
      const bait = SEARCH_ITEMS.filter((id) => ItemIds.includes(id));
      const Tag = bait.length && !(sceneIn(player) && mayHost(player)) ? TAG.closed : TAG.done;
      if (!Tag) setAuto(player, bait);
      respond({ Tag });
      goOnSearching(player);
    },
    C2SAniParkGo: (player, { Id, X, Y }, respond) => respond({ Tag: capture(player, Id, X, Y), Id, X, Y }),
    C2SAniParkFightBoss: (player, _, respond) => respond(fightBeast(player)),
    C2SAniParkClearCD: (player, _, respond) => respond({ Tag: clearCoolDown(player) }),
    C2SAniParkBestPets: (player, _, respond) => respond({ Records: best(player) }),
  },
});
