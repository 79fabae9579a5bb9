/** What the computer-played people of the four camps do while the player watches: they take land, raid altars and pray. */
import { CAMPS, ReportKind } from '#s/m/newAct/shenYu/ids';
import { appoint } from '#sandbox/features/clock';
import { attrs, draw, luck, type Player, secondsOf, slice } from '#sandbox/services';
import { ProtoId } from '#types/proto';
import {
  campAt,
  frontier,
  type Land,
  landOf,
  ownAltars,
  peopleOf,
  sectionOf,
  sizeOf,
  spread,
  takeCell,
  typeAt,
} from './land';
import { addReport, member, ownCamp } from './member';
import { letPeoplePray, payPrayers } from './prayers';
import { isFought, stageOf } from './season';

const TICK = 20;
/** Of the ticks on which an enemy could, so many attack an altar of the player's. */
const RAID_CHANCE = 0.05;
/** Of the holders of altars who rest, so many begin to pray: when the player comes, and so many seconds later again. */
const PRAYING = { first: 0.5, later: 0.25, every: 600 };

/** An enemy takes an altar of the player's, who gets a report. */
export function raid(player: Player, block: number, camp = (ownCamp(player) % CAMPS.length) + 1): void {
  const land = landOf(player);
  const type = typeAt(land, block);
  const raider = draw(luck(player, 'domain raids'), peopleOf(camp));
  takeCell(player, block, camp, raider.UserId);
  player.send(ProtoId.J2CSZLoseBlock_ID, { Block: block });
  payPrayers(player);
  addReport(player, ReportKind.altar, {
    TitleParams: [sectionOf(type)?.Name ?? ''],
    ContentParams: [sectionOf(type)?.Name ?? ''],
    LeftButtonParams: [String(raider.UserId)],
    // Outer and inner domain number their cells alike.
    RightButtonParams: [String(block), String(stageOf(player))],
  });
}

/** The people hold as much as they do by this day. */
function isFilled(player: Player, land: Land): boolean {
  const own = attrs(player).UserId;
  const others = [...land.owners.values()].filter((owner) => owner !== own);
  return others.length >= CAMPS.length * sizeOf(player, land.stage);
}

/** What they take from day to day while nobody looks. */
function fill(player: Player, land: Land): void {
  const random = luck(player, 'domain people');
  while (!isFilled(player, land)) {
    const taken = CAMPS.map((camp) => spread(land, camp, random, secondsOf(player)));
    if (taken.every((block) => block === undefined)) return;
  }
}

/** One camp takes a cell next to its land: free land as the map fills from day to day, else another camp's. */
function expand(player: Player, camp: number): void {
  const land = landOf(player);
  const now = secondsOf(player);
  const random = luck(player, 'domain people');
  const own = attrs(player).UserId;
  const free = frontier(land, camp).filter((block) => (land.shields.get(block) ?? 0) <= now && block !== land.at);
  const raided = ownAltars(player).find(({ block }) => free.includes(block));
  if (raided && random() < RAID_CHANCE) raid(player, raided.block, camp);
  const isFull = isFilled(player, land);
  const open = free.filter((block) => land.owners.get(block) !== own && (!isFull || campAt(land, block)));
  if (open.length) takeCell(player, draw(random, open), camp, draw(random, peopleOf(camp)).UserId);
}

const play = slice(() => ({
  land: undefined as Land | undefined,
  prayedFor: undefined as Land | undefined,
}));

/** It pays the player's camp, and so goes on wherever he is. */
function letPeopleGoOnPraying(player: Player, land: Land): void {
  appoint(player, PRAYING.every, () => {
    if (play(player).prayedFor !== land || landOf(player) !== land || !isFought(player)) return;
    letPeoplePray(player, PRAYING.later);
    letPeopleGoOnPraying(player, land);
  });
}

function letPeopleBegin(player: Player, land: Land): void {
  if (!isFought(player) || play(player).prayedFor === land) return;
  play(player).prayedFor = land;
  letPeoplePray(player, PRAYING.first);
  letPeopleGoOnPraying(player, land);
}

/** They take land for as long as the player is inside. */
export function letPeoplePlay(player: Player): void {
  const land = landOf(player);
  fill(player, land);
  if (play(player).land === land) return;
  play(player).land = land;
  letPeopleBegin(player, land);
  const next = () => {
    if (!member(player).isInside || landOf(player) !== land) {
      if (play(player).land === land) play(player).land = undefined;
      return;
    }
    if (isFought(player)) for (const camp of CAMPS) expand(player, camp);
    appoint(player, TICK, next);
  };
  appoint(player, TICK, next);
}
