/** The computer-played people of the four camps: how they look, and what they do while the player watches. */

import { toAttrLists } from '#m/mgr/RoleMD';
import { isAltar } from '#s/m/newAct/shenYu/gridTypes';
import { ReportKind } from '#s/m/newAct/shenYu/ids';
import { whoIs } from '#sandbox/contests/shared';
import { attrs, draw, luck, type Player, secondsOf } from '#sandbox/services';
import { shownAttrs } from '#sandbox/world/cast';
import { ProtoId } from '#types/proto';
import { frontier, type Land, landOf, ownAltars, peopleOf, sectionOf, takeCell, typeAt } from './land';
import { addReport, member, ownCamp } from './member';
import { isFought } from './season';

const CAMPS = [1, 2, 3, 4];
const TICK_MS = 20_000;
/** Of the ticks on which an enemy could, so many attack an altar of the player's. */
const RAID_CHANCE = 0.05;
const STANDING = 24;

/** A person as the domain's lists and its map show them. */
export function showOf(player: Player, userId: number) {
  const who = whoIs(player, userId);
  const isSelf = userId === attrs(player).UserId;
  return {
    ...{ UserId: userId, Nick: who.Nick, AreaId: who.ShowAreaId, WorldName: who.WorldName, RoleId: who.RoleId },
    ...{ Xianzong: who.SectName, Head: who.Show_Head, HeadFrame: who.Show_HeadFrame, VIP: who.VipLevel },
    ...{ Power: who.FightValue, Military: meritOf(player, userId), Zongzhu: who.SectJob },
    GodLevel: isSelf ? member(player).position : 1 + Math.floor(7 * ('might' in who ? Number(who.might) : 0)),
    ...toAttrLists(shownAttrs(who)),
  };
}

/** The war merit of this season, and the relic essence. */
export const meritOf = (player: Player, userId: number) =>
  userId === attrs(player).UserId
    ? attrs(player).Shenyu_Military
    : Math.ceil(whoIs(player, userId).FightValue ** 0.5 * 8);

/** Where they stand: each on a cell that is theirs. */
export function standing(player: Player): { UserId: number; position: number }[] {
  const land = landOf(player);
  const places = new Map<number, number>();
  for (const [block, owner] of land.owners) {
    if (owner !== attrs(player).UserId && !isAltar(typeAt(land, block))) places.set(owner, block);
  }
  return [...places].slice(0, STANDING).map(([UserId, position]) => ({ UserId, position }));
}

/** An enemy takes an altar of the player's, who gets a report. */
export function raid(player: Player, block: number, camp = (ownCamp(player) % CAMPS.length) + 1): void {
  const land = landOf(player);
  const type = typeAt(land, block);
  const raider = draw(luck(player, 'domain raids'), peopleOf(camp));
  takeCell(player, block, camp, raider.UserId);
  player.send(ProtoId.J2CSZLoseBlock_ID, { Block: block });
  addReport(player, ReportKind.altar, {
    TitleParams: [sectionOf(type)?.Name ?? ''],
    ContentParams: [sectionOf(type)?.Name ?? ''],
    LeftButtonParams: [String(raider.UserId)],
    RightButtonParams: [String(block)],
  });
}

/** One camp takes a cell next to its land. */
function expand(player: Player, camp: number): void {
  const land = landOf(player);
  const now = secondsOf(player);
  const random = luck(player, 'domain people');
  const own = attrs(player).UserId;
  const free = frontier(land, camp).filter((block) => (land.shields.get(block) ?? 0) <= now && block !== land.at);
  const raided = ownAltars(player).find(({ block }) => free.includes(block));
  if (raided && random() < RAID_CHANCE) raid(player, raided.block, camp);
  const open = free.filter((block) => land.owners.get(block) !== own);
  if (open.length) takeCell(player, draw(random, open), camp, draw(random, peopleOf(camp)).UserId);
}

const played = new WeakMap<Player, Land>();

/** They go on for as long as the player is inside. */
export function letPeoplePlay(player: Player): void {
  const land = landOf(player);
  if (played.get(player) === land) return;
  played.set(player, land);
  const next = () => {
    if (!member(player).isInside || landOf(player) !== land) {
      if (played.get(player) === land) played.delete(player);
      return;
    }
    if (isFought(player)) for (const camp of CAMPS) expand(player, camp);
    player.after(TICK_MS, next);
  };
  player.after(TICK_MS, next);
}
