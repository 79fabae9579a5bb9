/** The one roster of sects, families and members. Every player has a world of their own, peopled by the cast. */

import { DAY, HOUR } from '#m/uts/timeUnits';
import { postOfPlace } from '#s/m/sect/contest/rules';
import { FamilyPos, SectJob } from '#s/m/sect/ids';
import { couple } from '#sandbox/features/marry/couple';
import {
  attrs,
  CAST,
  FAMILIES,
  isInGame,
  isOpen,
  NEIGHBOURS,
  type Player,
  SERVERS,
  secondsOf,
  setAttrs,
  slice,
  TAG,
  tables,
} from '#sandbox/services';
import { ownId, recordOf, roster, type Who, whoIs } from '#sandbox/services/people';
import { SECT_TAG } from '#table/sect';
import { ProtoId } from '#types/proto';

export interface Sect {
  Id: number;
  Name: string;
  World: string;
  Level: number;
  Exp: number;
  SymbolId: number;
  ReSymbolId: number;
  ReName: number;
  Session: number;
  Notice: string;
  /** By user id, those who hold a post. */
  posts: Map<number, SectJob>;
}

export interface Family {
  Id: string;
  Name: string;
  World: string;
  SectId: number;
  Level: number;
  Exp: number;
  SymbolId: number;
  CreatedTime: number;
  NextChangeNameTime: number;
  AccuseEndTime: number;
  members: { Id: number; Pos: FamilyPos; Exp: number; Accuse: number }[];
}

/** The head of this family has been away for four days. */
export const NEGLECTED_FAMILY = FAMILIES[4].id;
/** A veteran's own. Two of its members lend pets for the totems. */
export const VETERAN_FAMILY = FAMILIES[3].id;
const ABSENT_HEAD = NEIGHBOURS.find(({ FamilyId }) => FamilyId === NEGLECTED_FAMILY)?.UserId;
const SYMBOLS = 6;

const castOf = (sectId: number) => CAST.filter(({ SectId }) => SectId === sectId);

/**
 * What a contest leaves: the seat, which the runner-up has lost, a post for each of the next who were best at the beast,
 * and an honour for the strongest of the others. 0 is nobody.
 */
export function postsAfter(master: number, runnerUp: number, next: readonly number[], strongest: readonly number[]) {
  const posts = new Map<number, SectJob>([
    [master, SectJob.master],
    [runnerUp, SectJob.runnerUp],
    ...next.map((id, at) => [id, postOfPlace(tables, at + 1)] as const),
  ]);
  for (const [id, job] of posts) if (!id || !job) posts.delete(id);
  const honoured = strongest.find((id) => !posts.has(id));
  if (honoured) posts.set(honoured, SectJob.venerable);
  return posts;
}

/** As if they had fought for them in this order. */
export const postsFor = (userIds: readonly number[]) =>
  postsAfter(userIds[0], userIds[1], userIds.slice(3), userIds.slice(2));

/** One on each server. The player joins the first. */
export const sects = slice((): Sect[] =>
  SERVERS.map(({ id, sect, world }, at) => ({
    Id: id,
    Name: sect,
    World: world,
    Level: 3 + (at % 3),
    Exp: 1260,
    SymbolId: at,
    Session: 4,
    ReSymbolId: 0,
    ReName: 0,
    Notice: '',
    posts: postsFor(castOf(id).map(({ UserId }) => UserId)),
  })),
);

/** Thirteen in the own sect, and one in each of the others. */
export const families = slice((player): Family[] =>
  FAMILIES.map(({ id, name }, at) => {
    const kin = CAST.filter(({ FamilyId }) => FamilyId === id);
    const members = kin.map(({ UserId, might }, place) => ({
      Id: UserId,
      Exp: Math.round(900 * might),
      Accuse: 0,
      Pos: [FamilyPos.head, FamilyPos.deputy][place] ?? FamilyPos.member,
    }));
    return {
      Id: id,
      Name: name,
      World: kin[0].WorldName,
      SectId: kin[0].SectId,
      SymbolId: at % SYMBOLS,
      members,
      Level: Math.max(1, 5 - Math.floor(at / 3)),
      Exp: 0,
      CreatedTime: secondsOf(player) - (40 - at) * DAY,
      NextChangeNameTime: 0,
      AccuseEndTime: 0,
    };
  }),
);

export const isMember = (player: Player) => attrs(player).SectJob > 0;
/** The sect that the player is in, or would join. */
export const ownSect = (player: Player) => sects(player)[0];
export const sectOf = (player: Player, sectId: number) => sects(player).find(({ Id }) => Id === sectId);
export const jobIn = ({ posts }: Sect, userId: number) => posts.get(userId) ?? SectJob.member;
/** 0 while the seat is vacant. */
export const masterOf = ({ posts }: Sect) => [...posts].find(([, job]) => job === SectJob.master)?.[0] ?? 0;

/** A tag, unless the player is a member who has reached the function. */
export function refusalOf(player: Player, functionId?: number): number {
  if (!isMember(player)) return SECT_TAG.noSect;
  return functionId && !isOpen(player, functionId) ? TAG.closed : TAG.done;
}

export const familyOf = (player: Player, userId = ownId(player)) =>
  families(player).find(({ members }) => members.some(({ Id }) => Id === userId));

roster.standingOf = (player, { SectId, UserId }) => {
  const sect = sectOf(player, SectId);
  const family = familyOf(player, UserId);
  const post = sect && { SectName: sect.Name, SectJob: jobIn(sect, UserId) };
  return { ...post, FamilyId: family?.Id ?? '', FamilyName: family?.Name ?? '' };
};

function peopleIn(player: Player, sect: Sect): Who[] {
  return attrs(player).SectId === sect.Id ? [...castOf(sect.Id), attrs(player)] : castOf(sect.Id);
}

/** By post, then by fight value; the player is among them. */
export function membersOf(player: Player, sect = ownSect(player)): Who[] {
  const members = peopleIn(player, sect).map(({ UserId }) => whoIs(player, UserId));
  return members.sort((a, b) => a.SectJob - b.SectJob || b.FightValue - a.FightValue);
}

const met = slice(() => new Set<number>());

/** For somebody whom the player has just seen: they are online. */
export const meet = (player: Player, userId: number) => met(player).add(userId);

/** When they went offline; 0 for a third of the people, who are online. Every list of people asks this. */
export function offlineTimeOf(player: Player, userId: number): number {
  const isPartner = userId === attrs(player).MarryPartner;
  if (isPartner) return couple(player).isPartnerOnline ? 0 : secondsOf(player) - HOUR;
  if (userId === ownId(player) || met(player).has(userId)) return 0;
  if (userId === ABSENT_HEAD) return secondsOf(player) - 4 * DAY;
  return userId % 3 === 0 ? 0 : secondsOf(player) - ((userId * 7) % 40) * HOUR - 300;
}

export const fightValueOf = (player: Player, sect: Sect) =>
  peopleIn(player, sect).reduce((sum, { FightValue }) => sum + FightValue, 0);

/** Call it after any change of the own sect: the role's attributes and the client's record follow. */
export function tellSect(player: Player): void {
  const sect = ownSect(player);
  const SectJob = jobIn(sect, ownId(player));
  const Leader = masterOf(sect);
  const Fv = fightValueOf(player, sect);
  setAttrs(player, { SectId: sect.Id, SectName: sect.Name, SectJob, Gang: String(sect.Id), GangName: sect.Name });
  if (!isInGame(player)) return;
  const { posts: _, ...record } = sect;
  const Rank = 1 + sects(player).filter((other) => fightValueOf(player, other) > Fv).length;
  player.send(ProtoId.S2CSectInfo_ID, {
    Info: { ...record, Leader, Rank, Fv, MemberNum: peopleIn(player, sect).length },
    Leader: Leader ? recordOf(whoIs(player, Leader)) : undefined,
  });
}

/** Takes anybody out of their family and, unless it is null, into this one. */
export function moveToFamily(player: Player, userId: number, family: Family | null, Pos = FamilyPos.member): void {
  const former = familyOf(player, userId);
  if (former) former.members = former.members.filter(({ Id }) => Id !== userId);
  family?.members.push({ Id: userId, Pos, Exp: 0, Accuse: 0 });
  if (userId === ownId(player)) setAttrs(player, { FamilyId: family?.Id ?? '', FamilyName: family?.Name ?? '' });
}
