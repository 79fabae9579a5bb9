/** Who holds which cell of the domain's map. Each player has a world of their own, in which the cast plays too. */

import { DAY } from '#m/uts/timeUnits';
import { gidToCfgId, isAltar, isBoss, isCity, isGrass } from '#s/m/newAct/shenYu/gridTypes';
import { CAMPS } from '#s/m/newAct/shenYu/ids';
import { type Building, blockOf, cellOf, type DomainMap, type MapCell } from '#s/m/newAct/shenYu/main/domainMap';
import { GridType } from '#s/m/newAct/shenYu/main/mapTiles';
import { SYStage } from '#s/m/newAct/shenYu/stages';
import { appoint } from '#sandbox/features/clock';
import { attrs, CAST, draw, luck, type Player, type Random, renewed, secondsOf, tables } from '#sandbox/services';
import { ProtoId } from '#types/proto';
import { domainMap } from './mapFiles';
import { campOf, member, ownCamp } from './member';
import { season, seasonOf, stageOf } from './season';

/** What each camp holds when a map opens, and after each further day. It is so whether the player watches or not. */
const FIRST_CELLS = 40;
const CELLS_A_DAY = 12;
const MOST_CELLS = 180;
const STEPS = [
  { x: -1, y: 0 },
  { x: 1, y: 0 },
  { x: 0, y: -1 },
  { x: 0, y: 1 },
];

export interface Altar {
  block: number;
  /** Who holds it, 0 while a monster guards it; and when the hold lapses. */
  holder: number;
  heldUntil: number;
  /** The share of its health that the guard has lost, and when it is whole again. */
  wound: number;
  healsAt: number;
}

/** Over with its time, or as soon as the altar changes hands. Past ones are kept: what they brought may still wait. */
export interface Prayer {
  block: number;
  camp: number;
  miner: number;
  partner: { id: string; type: number };
  from: number;
  until: number;
  /** Its yield has been granted at its end. */
  isPaid?: boolean;
}

export interface Land {
  stage: SYStage;
  map: DomainMap;
  camps: Map<number, number>;
  owners: Map<number, number>;
  /** When the protection of a cell ends. */
  shields: Map<number, number>;
  altars: Map<number, Altar>;
  prayers: Prayer[];
  /** Cells that nobody can take, because something else lies over them for a time. */
  closed: Set<number>;
  /** Where the player stands. */
  at: number;
}

export const sectionOf = (type: number) => tables.Cfg_SectionMap_Data[gidToCfgId(type) ?? 0];
export const typeAt = ({ map }: Land, block: number) => map.typeAt(cellOf(block).x, cellOf(block).y);
export const campAt = ({ camps }: Land, block: number) => camps.get(block) ?? 0;
export const peopleOf = (camp: number) => CAST.filter(({ UserId }) => campOf(UserId) === camp);

const besides = (cell: MapCell) => STEPS.map(({ x, y }) => ({ x: cell.x + x, y: cell.y + y }));

/** The cells of the building that stands there, or the cell alone. */
export function footprint({ map }: Land, block: number): number[] {
  const building = map.buildings.find(({ cells }) => cells.some((cell) => blockOf(cell) === block));
  return building?.cells.map(blockOf) ?? [block];
}

export function borders(land: Land, block: number, camp: number): boolean {
  return footprint(land, block).some((each) =>
    besides(cellOf(each)).some((cell) => cell.x >= 0 && cell.y >= 0 && campAt(land, blockOf(cell)) === camp),
  );
}

/** Land and altars that a camp could take next. */
export function frontier(land: Land, camp: number): number[] {
  const found = new Set<number>();
  for (const [block, holder] of land.camps) {
    if (holder !== camp) continue;
    for (const cell of besides(cellOf(block))) {
      const type = land.map.typeAt(cell.x, cell.y);
      const isFree =
        land.map.isOpen(cell.x, cell.y) && (isGrass(type) || isAltar(type)) && !land.closed.has(blockOf(cell));
      if (isFree && campAt(land, blockOf(cell)) !== camp) found.add(blockOf(cell));
    }
  }
  return [...found];
}

export function altarAt(land: Land, block: number): Altar {
  const known = land.altars.get(block);
  if (known) return known;
  const altar = { block, holder: 0, heldUntil: 0, wound: 0, healsAt: 0 };
  land.altars.set(block, altar);
  return altar;
}

/** The prayer that goes on at an altar. */
export const prayerAt = ({ prayers }: Land, block: number, now: number) =>
  prayers.findLast((prayer) => prayer.block === block && prayer.from <= now && now < prayer.until);

/** Gives a cell to a person of the camp, without telling anybody. */
export function settleCell(land: Land, block: number, camp: number, owner: number, now: number): void {
  const ended = prayerAt(land, block, now);
  if (ended) ended.until = now;
  land.camps.set(block, camp);
  if (owner) land.owners.set(block, owner);
  else land.owners.delete(block);
  if (!isAltar(typeAt(land, block))) return;
  land.altars.delete(block);
  if (owner) Object.assign(altarAt(land, block), { holder: owner, heldUntil: now + DAY });
}

const cityOf = ({ buildings }: DomainMap, camp: number): Building | undefined =>
  buildings.find(({ type }) => type === GridType.Feng + camp - 1);

/** How much the people of each camp hold by now. */
export function sizeOf(player: Player, stage: SYStage): number {
  const { starts } = season.at(player);
  const days = Math.max(0, secondsOf(player) - (stage === SYStage.WY ? starts.outer : starts.inner)) / DAY;
  return Math.min(MOST_CELLS, FIRST_CELLS + CELLS_A_DAY * Math.floor(days));
}

function startLand(player: Player, stage: SYStage): Land {
  const scene = tables.Cfg_GodScene_Data.find(({ Stage }) => Stage === stage);
  const map = domainMap(scene?.ResId ?? '');
  const land: Land = {
    stage,
    map,
    camps: new Map(),
    owners: new Map(),
    shields: new Map(),
    altars: new Map(),
    prayers: [],
    closed: new Set(),
    at: 0,
  };
  for (const { type, cells } of map.buildings) {
    const camp = isCity(type) ? type - GridType.Feng + 1 : isBoss(type) ? type - GridType.Boss1 + 1 : 0;
    if (camp) for (const cell of cells) land.camps.set(blockOf(cell), camp);
  }
  const now = secondsOf(player);
  const size = sizeOf(player, stage);
  const random = luck(player, `land ${stage}`);
  for (let each = 0; each < size; each++) for (const camp of CAMPS) spread(land, camp, random, now);
  placePlayer(player, land);
  return land;
}

/** Gives a camp free land next to its own, without telling anybody. */
export function spread(land: Land, camp: number, random: Random, now: number): number | undefined {
  const free = frontier(land, camp).filter((block) => !campAt(land, block));
  if (!free.length) return undefined;
  const block = draw(random, free);
  settleCell(land, block, camp, draw(random, peopleOf(camp)).UserId, now);
  return block;
}

/** On land of the own camp, next to its city. */
function placePlayer(player: Player, land: Land): void {
  const camp = ownCamp(player);
  const gates = (cityOf(land.map, camp)?.cells ?? []).flatMap(besides).map(blockOf);
  const isHome = (block: number) => campAt(land, block) === camp && isGrass(typeAt(land, block));
  // Before the city, not behind it.
  land.at = gates.findLast(isHome) ?? [...land.camps.keys()].find(isHome) ?? 0;
  land.owners.set(land.at, attrs(player).UserId);
}

const lands = renewed(seasonOf, () => new Map<SYStage, Land>());
export const landsOf = (player: Player) => [...lands(player).values()];

/** The map of a stage; without one, of the season's present. The truce keeps the inner domain as it was. */
export function landOf(player: Player, asked = stageOf(player)): Land {
  const stage = asked === SYStage.WY ? SYStage.WY : SYStage.NY;
  const land = lands(player).get(stage) ?? startLand(player, stage);
  lands(player).set(stage, land);
  return land;
}

export const ownAltars = (player: Player) =>
  [...landOf(player).altars.values()].filter(({ holder }) => holder === attrs(player).UserId);

/** The player's own that go on. */
export const prayersOf = (player: Player) =>
  landOf(player).prayers.filter(({ miner, until }) => miner === attrs(player).UserId && until > secondsOf(player));

export function occupyOf(land: Land, block: number) {
  return { Block: block, UserId: land.owners.get(block), Protect: land.shields.get(block) };
}

/** The hold of an altar lapses after a day. */
function letLapse(player: Player, land: Land, block: number): void {
  const now = secondsOf(player);
  const { holder, heldUntil } = altarAt(land, block);
  if (holder !== attrs(player).UserId || heldUntil > now) return;
  settleCell(land, block, 0, 0, now);
  if (member(player).isInside && landOf(player) === land) player.send(ProtoId.J2CSZLoseBlock_ID, { Block: block });
}

/** A cell changes hands, and the player sees it. */
export function takeCell(player: Player, block: number, camp: number, owner: number): void {
  const land = landOf(player);
  const now = secondsOf(player);
  settleCell(land, block, camp, owner, now);
  if (owner === attrs(player).UserId && isAltar(typeAt(land, block))) {
    appoint(player, DAY, () => letLapse(player, land, block));
  }
  const protection = sectionOf(typeAt(land, block))?.ProtectTime ?? 0;
  if (owner && protection) land.shields.set(block, now + protection);
  if (!member(player).isInside) return;
  player.send(ProtoId.J2CSZOneBlock_ID, { Block: block, Camp: camp, Occupy: occupyOf(land, block) });
}
