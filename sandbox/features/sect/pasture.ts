import { BATTLE_TYPE } from '#m/cfg/battleKinds';
import { MapID } from '#m/cfg/mapKinds';
import { DAY } from '#m/uts/timeUnits';
import { RId } from '#s/m/redDot/RId';
import { Outcome } from '#s/m/result/kinds';
import { ActId } from '#s/m/sect/ids';
import { Busy, PetKind, RankTab, ZooFn } from '#s/m/sect/zoo/ids';
import type { TimedActivity } from '#sandbox/features/actCommon';
import { setBadges } from '#sandbox/features/badges';
import { BOSS_ROUNDS, lairs, matchedTo } from '#sandbox/features/boss/bosses';
import { takePart } from '#sandbox/features/calendar';
import { grantPets } from '#sandbox/features/pet/pets';
import { showsResult } from '#sandbox/features/prize';
import { enterScene, leaveScene, tellHealth } from '#sandbox/features/sceneAids';
import { isFoe, type Scene } from '#sandbox/scene/Scene';
import {
  appoint,
  attrs,
  CAST,
  countOf,
  daily,
  draw,
  dropOf,
  type Foe,
  feature,
  grant,
  healthOf,
  isFighting,
  isOpen,
  luck,
  type Member,
  matchesFor,
  NEIGHBOURS,
  type Person,
  type Player,
  pay,
  postMail,
  renewed,
  reportPrize,
  sceneOf,
  secondsOf,
  slice,
  TAG,
  tables,
  timetable,
} from '#sandbox/services';
import { ITEM } from '#table/items';
import { PARK_HOURS, PARK_TAG, PARK_UNIT, TRAP_ITEMS } from '#table/park';
import { Msg, type ParkCatchRecord, type PastureTrap, ProtoId, type SeizablePet } from '#types/proto';
import { cellNear, hideUnit, isBeside, showUnit, type Unit } from './parkUnits';

type PetRow = NonNullable<(typeof tables.Cfg_Sect_C_Pets_Data)[number]>;
type Prey = Unit & { pet: SeizablePet };
type Box = Unit & { ItemId: number };

const DOOR = 1;
const BEAST = 2;
const FIRST_UNIT = 1000;
const LURED_AFTER = [12, 10, 8, 4];
const BOX_SECONDS = 3;
const COOL_SECONDS = 30;
const DAILY_PRIZES = 5;
const RIVAL_MS = 7000;
const LOOK_AGAIN_MS = 100;
const RANKING_MS = 5000;
const LEFT_FOR_THE_ROLE = 4;
const ABROAD = CAST.filter((who) => !NEIGHBOURS.includes(who));
const BOX_GOODS = [ITEM.pearl, ITEM.goldChest, ITEM.ingot, TRAP_ITEMS[2]];
/** The beast drops boxes each time that it has lost this share of its health. */
const BOXES = { every: 0.1, count: 2 };
/** Nobody sets upon a role that has just fought. */
const PEACE_SECONDS = 40;
/** The share of the beast's health that the strongest of those out of sight takes. */
const UNSEEN_SHARE = 0.12;

const pasture = slice(() => ({
  traps: [] as { trap: PastureTrap; unit: Unit }[],
  catches: [] as ParkCatchRecord[],
  seizures: [] as ParkCatchRecord[],
  lastUnit: FIRST_UNIT,
  clearCD: 0,
  peaceUntil: 0,
  /** What the role is picking up or opening, and until when by the clock on the wall. */
  work: null as { unit: Unit; until: number } | null,
  /** The pet that waits for the player's choice. */
  offered: null as Prey | null,
}));
const prizes = daily(() => ({ left: DAILY_PRIZES }));

const schedule = timetable({
  title: 'Pasture',
  phases: {
    seizing: PARK_HOURS.seizing[0],
    calm: PARK_HOURS.seizing[1],
    rareBeast: PARK_HOURS.rareBeast[0],
    quiet: PARK_HOURS.rareBeast[1],
  },
  onPhase(player, { phase }, before) {
    if (before.phase === 'seizing') endSeizing(player);
    if (before.phase === 'rareBeast') endHunt(player);
    lightBadge(player);
    const scene = sceneIn(player);
    if (scene && phase === 'seizing') beginSeizing(scene);
    if (!scene || phase !== 'rareBeast') return;
    scene.add(hunt(player).foe);
    tellRanking(scene);
  },
});

const pickUpSeconds = () => Number(tables.Cfg_Config_Sect_Data.CrossCatchTime) || 5;
const sceneIn = (player: Player) => (sceneOf(player)?.mapId === MapID.zooKFBat ? sceneOf(player) : undefined);
const isOn = (player: Player, phase: 'seizing' | 'rareBeast') => schedule.at(player).phase === phase;
const roundOf = (player: Player) => schedule.at(player).round;

const hours = (phase: 'seizing' | 'rareBeast', end: 'calm' | 'quiet'): TimedActivity => ({
  functionId: ZooFn.pasture,
  round(player) {
    const { starts } = schedule.at(player);
    const ahead = starts[end] <= secondsOf(player) ? DAY : 0;
    return { Start: starts[phase] + ahead, End: starts[end] + ahead };
  },
  join(player) {
    if (!sceneIn(player)) return TAG.failed;
    tellPets(player);
    tellBoxes(player);
    return TAG.done;
  },
});

function lightBadge(player: Player): void {
  const isDue = isOn(player, 'seizing') || isOn(player, 'rareBeast');
  setBadges(player, [[RId.Sect_CrsZoo_Btn, isOpen(player, ZooFn.pasture) && isDue]]);
}

function tellPasture(player: Player): void {
  const Traps = pasture(player).traps.map(({ trap }) => trap);
  const { clearCD: ClearCD } = pasture(player);
  player.send(ProtoId.S2CPastureInfo_ID, { Traps, PrizeTimes: prizes(player).left, ClearCD });
}

const nameOf = ({ WorldName: World, Nick }: ReturnType<typeof attrs>) => ({ World, Nick });
const faceOf = (player: Player, { who }: Member) => who ?? attrs(player);

// Traps

function lure(player: Player, bait: number): PetRow {
  const rows = Object.values(tables.Cfg_Sect_C_Pets_Data) as PetRow[];
  return draw(luck(player, 'pasture'), rows, ({ Rarity }) => 4 ** -Math.abs(Rarity - 1 - bait));
}

function setTrap(player: Player, ItemId: number): number {
  const state = pasture(player);
  const slot = TRAP_ITEMS.indexOf(ItemId);
  const most = String(tables.Cfg_Config_Sect_Data.CrossPastureTrapPoint).split('|').length;
  if (!sceneIn(player) || slot < 0) return TAG.closed;
  if (slot < 3 && state.traps.length >= most) return PARK_TAG.fullTraps;
  const Tag = pay(player, { IId: ItemId, N: 1 });
  if (Tag) return Tag;
  const taken = state.traps.map(({ unit }) => unit.cell);
  const cell = cellNear(player, luck(player, 'pasture'), [3, 6], taken);
  const Wait = secondsOf(player) + LURED_AFTER[slot];
  const entry = {
    trap: new Msg.PastureTrap({ ItemId, X: cell.x, Y: cell.y, Wait }),
    unit: { id: ++state.lastUnit, templateId: PARK_UNIT.trap + slot, cell } as Unit,
  };
  state.traps.push(entry);
  showUnit(player, entry.unit);
  player.send(ProtoId.S2CPastureTrap_ID, { Trap: entry.trap });
  appoint(player, LURED_AFTER[slot], () => {
    const { Id } = lure(player, slot);
    if (sceneIn(player)) hideUnit(player, entry.unit.id);
    entry.trap.PetId = Id;
    entry.unit = { id: ++state.lastUnit, templateId: Id, MT: PetKind.lured, cell };
    if (!sceneIn(player)) return;
    showUnit(player, entry.unit);
    player.send(ProtoId.S2CPastureTrap_ID, { Trap: entry.trap });
  });
  return TAG.done;
}

/** Sets as many as there is room for. Refused only when the player has nothing to wait for. */
function setTraps(player: Player, items: readonly number[]): number {
  let Tag: number = TAG.fewItems;
  for (const id of TRAP_ITEMS.filter((each) => items.includes(each))) {
    while (countOf(player, id) && pasture(player).traps.length < 3) {
      Tag = setTrap(player, id);
      if (Tag) return Tag;
    }
  }
  return pasture(player).traps.length ? TAG.done : Tag;
}

function collect(player: Player, PetId: number, X: number, Y: number): number {
  const state = pasture(player);
  const entry = state.traps.find(({ trap }) => trap.PetId === PetId && trap.X === X && trap.Y === Y);
  if (!entry || !sceneIn(player) || !isBeside(player, entry.unit.cell)) return PARK_TAG.gone;
  state.traps = state.traps.filter((each) => each !== entry);
  hideUnit(player, entry.unit.id);
  const row = tables.Cfg_Sect_C_Pets_Data[PetId] as PetRow;
  grantPets(player, [row.PetId], { fields: { PetType: row.Type, Q: row.Quality } });
  catchesOf(player).push(new Msg.ParkCatchRecord({ ...nameOf(attrs(player)), PetId }));
  return TAG.done;
}

function catchesOf(player: Player) {
  const { catches } = pasture(player);
  if (!catches.length) {
    const rows = Object.values(tables.Cfg_Sect_C_Pets_Data) as PetRow[];
    const past = ABROAD.slice(0, 12).map((who, at) => ({ ...nameOf(who), PetId: rows[at % rows.length].Id }));
    catches.push(...past.map((record) => new Msg.ParkCatchRecord(record)));
  }
  return catches;
}

// The pets that fall from the sky

const fallen = renewed(roundOf, () => {
  const cells = lairs(MapID.zooKFBat, 9).slice(1);
  return (Object.values(tables.Cfg_Sect_C_Seize_Data) as PetRow[]).map(({ Id }, at): Prey => {
    const { x: X, y: Y } = cells[at % cells.length];
    const pet = new Msg.SeizablePet({ PetId: Id, X, Y });
    return { id: 100 + at, templateId: Id, MT: PetKind.seizable, cell: { x: X, y: Y }, pet };
  });
});

const heldBy = (player: Player, userId: number) =>
  fallen(player).find(({ pet }) => pet.UserId === userId && pasture(player).offered?.pet !== pet);

function tellPets(player: Player): void {
  const Pets = isOn(player, 'seizing') ? fallen(player).map(({ pet }) => pet) : [];
  player.send(ProtoId.S2CPastureSeizables_ID, { Pets });
}

function hold(player: Player, prey: Prey, holder: ReturnType<typeof attrs> | Person): void {
  const { UserId, FightValue: Fv } = holder;
  Object.assign(prey.pet, { UserId, ...nameOf(holder), Fv, Timestamp: secondsOf(player) });
  hideUnit(player, prey.id);
  tellPets(player);
}

function drop(player: Player, prey: Prey): void {
  prey.pet.UserId = 0;
  prey.pet.World = '';
  prey.pet.Nick = '';
  prey.pet.Fv = 0;
  prey.pet.Timestamp = 0;
  showUnit(player, prey);
}

/** Whoever holds one already must choose; a rival keeps what he has. */
function win(player: Player, prey: Prey, from?: ReturnType<typeof attrs> | Person): SeizablePet[] {
  const role = attrs(player);
  const held = heldBy(player, role.UserId);
  hold(player, prey, role);
  noteSeizure(player, role, prey.pet.PetId, from);
  if (!held) return [];
  pasture(player).offered = prey;
  return [held.pet, prey.pet];
}

function noteSeizure(player: Player, who: ReturnType<typeof attrs>, PetId: number, from?: ReturnType<typeof attrs>) {
  const loser = from && { TagUserId: from.UserId, TagWorld: from.WorldName, TagNick: from.Nick };
  pasture(player).seizures.push(new Msg.ParkCatchRecord({ ...nameOf(who), PetId, ...loser }));
}

/** Asks the player to choose between two pets; again when he comes back without having chosen. */
function offer(player: Player): void {
  const { offered } = pasture(player);
  const held = heldBy(player, attrs(player).UserId);
  if (offered && held) player.send(ProtoId.S2CPastureReceivePet_ID, { Offers: [held.pet, offered.pet] });
}

/** Under the result of the fight for the second pet, the time to choose would run out. */
function offerBehindResult(player: Player): void {
  if (showsResult(player)) player.after(LOOK_AGAIN_MS, () => offerBehindResult(player));
  else offer(player);
}

function choose(player: Player, PetId: number): number {
  const state = pasture(player);
  const held = heldBy(player, attrs(player).UserId);
  const { offered } = state;
  if (!offered || !held || ![offered, held].some(({ pet }) => pet.PetId === PetId)) return PARK_TAG.gone;
  state.offered = null;
  drop(player, offered.pet.PetId === PetId ? held : offered);
  tellPets(player);
  return TAG.done;
}

function beginSeizing(scene: Scene): void {
  const { player } = scene;
  takePart(player, ActId.Act_CrsTJZoo);
  for (const prey of fallen(player)) if (!prey.pet.UserId) showUnit(player, prey);
  tellPets(player);
  player.after(RIVAL_MS, () => rivalPicksUp(scene));
}

function rivalPicksUp(scene: Scene): void {
  const { player } = scene;
  if (sceneIn(player) !== scene || !isOn(player, 'seizing')) return;
  player.after(RIVAL_MS, () => rivalPicksUp(scene));
  const free = fallen(player).filter(({ pet }) => !pet.UserId);
  const rival = scene.members.find(({ who, health }) => who && health && !heldBy(player, who.UserId))?.who;
  if (!rival || free.length <= LEFT_FOR_THE_ROLE) return;
  const prey = free[free.length - 1];
  tellWork(player, rival.UserId, prey, pickUpSeconds(), Busy.pickUp);
  player.after(pickUpSeconds() * 1000, () => {
    if (sceneIn(player) !== scene || prey.pet.UserId || !isOn(player, 'seizing')) return;
    hold(player, prey, rival);
    noteSeizure(player, rival, prey.pet.PetId);
  });
}

function endSeizing(player: Player): void {
  const held = heldBy(player, attrs(player).UserId);
  // As the window does when its time runs out.
  if (held) choose(player, held.pet.PetId);
  const all = fallen(player);
  if (sceneIn(player)) for (const { id, pet } of all) if (!pet.UserId) hideUnit(player, id);
  player.send(ProtoId.S2CPastureSeizables_ID, { Pets: [] });
  for (const { pet } of all) pet.IsSeize = 1;
  if (!held) return;
  held.pet.UserId = 0;
  const row = tables.Cfg_Sect_C_Seize_Data[held.pet.PetId] as PetRow;
  grantPets(player, [row.PetId], { fields: { PetType: row.Type, Q: row.Quality } });
  const goods = String(tables.Cfg_Config_Sect_Data.CrossTJBossGetReward);
  postMail(player, { title: '天降珍宠奖励', text: '你在天降珍宠中守住了珍宠，请查收奖励。', goods });
}

// The rare beast

const hunt = renewed(roundOf, (player) => ({
  foe: {
    id: BEAST,
    fighter: matchedTo(player, PARK_UNIT.rareBeast, 8, 0.12),
    fights: BATTLE_TYPE.Cross_Boss_Pet,
    cell: lairs(MapID.zooKFBat, 1)[0],
  } as Foe,
  hurt: new Map<number, number>(),
  dropped: 0,
  boxes: [] as Box[],
  isPaid: false,
}));

function tellBoxes(player: Player): void {
  const Boxes = hunt(player).boxes.map(({ templateId: MonsterId, cell, ItemId }) => ({
    MonsterId,
    X: cell.x,
    Y: cell.y,
    ItemId,
  }));
  player.send(ProtoId.S2CPastureBoxes_ID, { Boxes });
}

function dropBoxes(player: Player): void {
  const state = hunt(player);
  const { wounds = 0, fighter } = state.foe;
  const due = Math.floor(wounds / fighter.hp / BOXES.every);
  for (; state.dropped < due; state.dropped++) {
    for (let at = 0; at < BOXES.count; at++) {
      const taken = state.boxes.map(({ cell }) => cell);
      const cell = cellNear(player, luck(player, 'pasture'), [4, 9], taken);
      const ItemId = draw(luck(player, 'pasture'), BOX_GOODS);
      const box = { id: ++pasture(player).lastUnit, templateId: PARK_UNIT.box, cell, ItemId };
      state.boxes.push(box);
      showUnit(player, box);
    }
  }
  tellBoxes(player);
}

const entryOf = ({ UserId, WorldName: World, Nick, ...who }: ReturnType<typeof attrs>, HurtVal: number) => ({
  UserId,
  World,
  Nick,
  SWorld: World,
  SectName: who.SectName,
  Family: who.FamilyName,
  HurtVal,
  ShowHead: who.Show_Head,
  ShowHeadFrame: who.Show_HeadFrame,
  Vip: who.VipLevel,
  HideVIP: who.PingBi_SelfVipLevel,
});

/** Besides those in sight, others hunt the beast, and do more the longer it is out. */
function rankings(player: Player, elapsed: number) {
  const { hurt, foe } = hunt(player);
  const unseen = ({ UserId, might }: Person) =>
    hurt.get(UserId) ?? Math.round(foe.fighter.hp * UNSEEN_SHARE * elapsed * might ** 2);
  const people = [
    ...CAST.slice(0, 24).map((who) => entryOf(who, unseen(who))),
    ...(hurt.get(attrs(player).UserId) ? [entryOf(attrs(player), hurt.get(attrs(player).UserId) ?? 0)] : []),
  ];
  const PersonalRank = people.filter(({ HurtVal }) => HurtVal > 0).sort((a, b) => b.HurtVal - a.HurtVal);
  const sects = new Map<string, (typeof people)[number]>();
  for (const entry of PersonalRank) {
    const key = entry.SWorld + entry.SectName;
    const sect = sects.get(key);
    if (sect) sect.HurtVal += entry.HurtVal;
    else sects.set(key, { ...entry });
  }
  const own = attrs(player);
  const SectRank = [...sects.values()].sort((a, b) => b.HurtVal - a.HurtVal);
  for (const sect of SectRank)
    if (hurt.has(own.UserId) && sect.SWorld + sect.SectName === own.WorldName + own.SectName) sect.UserId = own.UserId;
  return { PersonalRank, SectRank };
}

function rankingsNow(player: Player) {
  if (!isOn(player, 'rareBeast')) return { PersonalRank: [], SectRank: [] };
  const { from, until } = schedule.at(player);
  return rankings(player, (secondsOf(player) - from) / (until - from));
}

function tellRanking(scene: Scene): void {
  const { player } = scene;
  if (sceneIn(player) !== scene || !isOn(player, 'rareBeast')) return;
  player.send(ProtoId.S2CPastureBossRank_ID, rankingsNow(player));
  player.after(RANKING_MS, () => tellRanking(scene));
}

function fightBeast(player: Player): number {
  const scene = sceneIn(player);
  const { foe } = hunt(player);
  if (!scene || !isOn(player, 'rareBeast') || !healthOf(foe)) return PARK_TAG.notNow;
  if (pasture(player).clearCD > secondsOf(player)) return PARK_TAG.coolingDown;
  scene.attack(scene.role, foe);
  if (!isFighting(player)) return PARK_TAG.gone;
  takePart(player, ActId.Act_CrsZoo);
  return TAG.done;
}

function tellHunt(player: Player, Tag = 0): void {
  const { clearCD: ClearCD } = pasture(player);
  player.send(ProtoId.S2CPastureFightBoss_ID, { Tag, ClearCD, PrizeTimes: prizes(player).left });
}

function clearCoolDown(player: Player): number {
  const isHunted = isOn(player, 'rareBeast') && healthOf(hunt(player).foe) > 0;
  if (!isHunted || pasture(player).clearCD <= secondsOf(player)) return TAG.failed;
  const Tag = pay(player, String(tables.Cfg_Config_Sect_Data.ClearCrossFightBossCD));
  if (!Tag) pasture(player).clearCD = 0;
  return Tag;
}

function endHunt(player: Player): void {
  const { foe, boxes, hurt, isPaid } = hunt(player);
  sceneIn(player)?.remove(foe);
  if (sceneIn(player)) for (const { id } of boxes.splice(0)) hideUnit(player, id);
  tellBoxes(player);
  const ownId = attrs(player).UserId;
  if (isPaid || !hurt.has(ownId)) return;
  hunt(player).isPaid = true;
  const { PersonalRank, SectRank } = rankings(player, 1);
  for (const [kind, title, who, ranking] of [
    [RankTab.personal, '珍兽个人排名奖励', '你', PersonalRank],
    [RankTab.sect, '珍兽仙宗排名奖励', '你的仙宗', SectRank],
  ] as const) {
    const place = 1 + ranking.findIndex(({ UserId }) => UserId === ownId);
    const band = tables.Cfg_Sect_C_BossRank_Data.find(
      ({ Type, From, To }) => Type === kind && From <= place && place <= To,
    );
    if (band) postMail(player, { title, text: `${who}在围猎珍兽中位列第${place}名。`, goods: dropOf(band.DropId) });
  }
}

// What takes time

function tellWork(player: Player, UserId: number, { templateId, cell }: Unit, seconds: number, Type: Busy): void {
  const Timestamp = seconds && secondsOf(player) + seconds;
  player.send(ProtoId.S2CPastureProgress_ID, { UserId, Timestamp, MonsterId: templateId, X: cell.x, Y: cell.y, Type });
}

function begin(player: Player, unit: Unit | undefined, seconds: number, type: Busy): number {
  if (!sceneIn(player) || !unit || !isBeside(player, unit.cell)) return PARK_TAG.gone;
  if (isFighting(player)) return PARK_TAG.busy;
  pasture(player).work = { unit, until: player.now() / 1000 + seconds };
  tellWork(player, attrs(player).UserId, unit, seconds, type);
  return TAG.done;
}

function finish(player: Player, unit: Unit | undefined): boolean {
  const { work } = pasture(player);
  pasture(player).work = null;
  return Boolean(unit && work?.unit === unit && work.until <= player.now() / 1000 + 1 && isBeside(player, unit.cell));
}

const isAt = ({ cell }: Unit, X: number, Y: number) => cell.x === X && cell.y === Y;
const preyAt = (player: Player, id: number, X: number, Y: number) =>
  isOn(player, 'seizing')
    ? fallen(player).find((prey) => prey.templateId === id && !prey.pet.UserId && isAt(prey, X, Y))
    : undefined;
const boxAt = (player: Player, X: number, Y: number) => hunt(player).boxes.find((box) => isAt(box, X, Y));

function receive(player: Player, PetId: number, X: number, Y: number) {
  const prey = preyAt(player, PetId, X, Y);
  if (!prey || !finish(player, prey)) return { Tag: PARK_TAG.gone };
  return { Offers: win(player, prey) };
}

function openBox(player: Player, X: number, Y: number): number {
  const box = boxAt(player, X, Y);
  if (!box || !finish(player, box)) return PARK_TAG.gone;
  hunt(player).boxes = hunt(player).boxes.filter((each) => each !== box);
  hideUnit(player, box.id);
  grant(player, { IId: box.ItemId, N: box.ItemId === ITEM.ingot ? 50 : 1 });
  tellBoxes(player);
  return TAG.done;
}

function leave(player: Player): number {
  if (!sceneIn(player)) return TAG.failed;
  if (isFighting(player)) return PARK_TAG.fighting;
  leaveScene(player);
  return TAG.done;
}

/** The pasture that several servers share. */
export default feature({
  client: 's/m/sect/zoo',
  timetables: [schedule],
  scenes: [
    {
      maps: [MapID.zooKFBat],
      fights: BATTLE_TYPE.Cross_Boss_Pet,
      duels: BATTLE_TYPE.CrossBossPVP,
      rounds: BOSS_ROUNDS,
      othersDeal: 0.02,
      reviveAfter: 40,
      people: (player) => matchesFor(attrs(player).FightValue * 0.5, 5, ABROAD),
      foes: (player) => (isOn(player, 'rareBeast') && healthOf(hunt(player).foe) ? [hunt(player).foe] : []),
      onStart(scene) {
        const { player } = scene;
        const { traps } = pasture(player);
        const door = cellNear(player, luck(player, 'door'), [6, 9], [hunt(player).foe.cell]);
        showUnit(player, { id: DOOR, templateId: PARK_UNIT.door, cell: door });
        for (const unit of [...traps.map((entry) => entry.unit), ...hunt(player).boxes]) showUnit(player, unit);
        tellPasture(player);
        tellBoxes(player);
        if (isOn(player, 'seizing')) beginSeizing(scene);
        else tellPets(player);
        offer(player);
        tellRanking(scene);
      },
      onChange: tellHealth,
      onGivenUp: ({ player }) => player.send(ProtoId.S2CLeavePasture_ID, {}),
      // They want a pet back only from a role that has taken one by force.
      attacks: (attacker, target, { player, role }) =>
        isOn(player, 'seizing') &&
        target === role &&
        role.kills > 0 &&
        pasture(player).peaceUntil < secondsOf(player) &&
        Boolean(heldBy(player, role.id)) &&
        !heldBy(player, attacker.id),
      admits({ player }, target) {
        return isFoe(target) || (isOn(player, 'seizing') && Boolean(heldBy(player, target.id)));
      },
      onHit({ player }, { id }, _, damage) {
        const { hurt } = hunt(player);
        hurt.set(id, (hurt.get(id) ?? 0) + damage);
        dropBoxes(player);
      },
      onFought({ player }, other, { won, Idx }) {
        if (!Idx) return;
        const [FBType, Type] = isFoe(other)
          ? [BATTLE_TYPE.Cross_Boss_Pet, Outcome.win]
          : [BATTLE_TYPE.CrossBossPVP, won ? Outcome.win : Outcome.loss];
        if (isFoe(other)) pasture(player).clearCD = secondsOf(player) + COOL_SECONDS;
        const isPrized = isFoe(other) && prizes(player).left > 0;
        if (isPrized) prizes(player).left--;
        const text = String(tables.Cfg_Config_Sect_Data.CrossBossFightReward);
        const items = text.split('|').map((pair) => pair.split(':').map(Number));
        const goods = items.map(([IId, N]) => ({ IId, N }));
        reportPrize(player, { Type, FBType, Idx }, isPrized ? goods : []);
        tellHunt(player);
        if (!isFoe(other)) offerBehindResult(player);
      },
      onSlain({ player }, { id }) {
        if (id !== attrs(player).UserId) return;
        const goods = String(tables.Cfg_Config_Sect_Data.CrossBossKillDropReward);
        postMail(player, { title: '珍兽击败奖励', text: '你给予了珍兽最后一击，请查收奖励。', goods });
      },
      onDuel({ player, role }, winner, loser) {
        const prey = heldBy(player, loser.id);
        if ([winner, loser].includes(role)) pasture(player).peaceUntil = secondsOf(player) + PEACE_SECONDS;
        if (!prey || !isOn(player, 'seizing')) return;
        const from = faceOf(player, loser);
        if (winner === role) win(player, prey, from);
        else if (!heldBy(player, winner.id)) {
          hold(player, prey, faceOf(player, winner));
          // What he was offered is the one that he holds now.
          if (loser === role) pasture(player).offered = null;
        }
      },
    },
  ],
  onVeteran: (player) =>
    grant(
      player,
      TRAP_ITEMS.map((IId) => ({ IId, N: 50 })),
    ),
  onLogin: lightBadge,
  onNewDay: (player) => sceneIn(player) && tellHunt(player),
  timedActivities: {
    [ActId.Act_CrsTJZoo]: hours('seizing', 'calm'),
    [ActId.Act_CrsZoo]: hours('rareBeast', 'quiet'),
  },
  partIn: [ActId.Act_CrsTJZoo, ActId.Act_CrsZoo],
  answers: {
    C2SEnterPasture(player, _, respond) {
      const Tag = isOpen(player, ZooFn.pasture) ? (isFighting(player) ? TAG.failed : TAG.done) : TAG.closed;
      if (!Tag) enterScene(player, MapID.zooKFBat);
      respond({ Tag });
    },
    C2SLeavePasture(player, _, respond) {
      // Whoever goes is told so, whichever way he takes.
      const Tag = leave(player);
      if (Tag) respond({ Tag });
    },
    C2SPastureUseTrap: (player, { ItemId }, respond) => respond({ Tag: setTrap(player, ItemId) }),
    C2SPastureAutoCatch: (player, { ItemIds }, respond) => respond({ Tag: setTraps(player, ItemIds) }),
    C2SPastureCatchPet: (player, { Id, X, Y }, respond) => respond({ Tag: collect(player, Id, X, Y), Id, X, Y }),
    C2SPastureSeizePet(player, { Id, X, Y }, respond) {
      const Tag = begin(player, preyAt(player, Id, X, Y), pickUpSeconds(), Busy.pickUp);
      respond({ Tag });
    },
    C2SPastureReceivePet: (player, { PetId, X, Y }, respond) => respond(receive(player, PetId, X, Y)),
    C2SPastureChoosePet: (player, { PetId }, respond) => respond({ Tag: choose(player, PetId) }),
    C2SPastureFightBoss: (player) => tellHunt(player, fightBeast(player)),
    C2SPastureClearCD: (player, _, respond) => respond({ Tag: clearCoolDown(player) }),
    C2SPastureBossRank: (player, _, respond) => respond(rankingsNow(player)),
    C2SPastureStartBox: (player, { X, Y }, respond) =>
      respond({ Tag: begin(player, boxAt(player, X, Y), BOX_SECONDS, Busy.box) }),
    C2SPastureOpenBox: (player, { X, Y }, respond) => respond({ Tag: openBox(player, X, Y) }),
    C2SPastureCatchRecord: (player, _, respond) => respond({ Records: catchesOf(player) }),
    C2SPastureSeizeRecord: (player, _, respond) => respond({ Records: pasture(player).seizures }),
  },
});
