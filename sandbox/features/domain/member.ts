/** What a player is and has in the domain: camp, god position, action points, buffs, reports and the domain's bag. */

import { DOMAIN_ITEM, DOMAIN_TAG, DomainBuff, type ReportKind } from '#s/m/newAct/shenYu/ids';
import type { TipsRecord } from '#s/m/newAct/shenYu/marks';
import { effortOf, isFeasible } from '#s/m/newAct/shenYu/rules';
import type { GuideTag } from '#s/m/newAct/shenYu/SYConfig';
import { useStack } from '#sandbox/features/bag';
import { type Amount, attrs, isVeteran, type Player, secondsOf, slice, TAG, tables } from '#sandbox/services';
import { type C2JSZExchange, ProtoId, type SZReport } from '#types/proto';
import { countDeed, Deed } from './deeds';
import { isFought, perSeason, termOf } from './season';

const CAMPS = 4;
const BAG_SIZE = 200;

/**
 * `?domain=new` comes for the first time: nothing was shown yet, and the guide is due. `silent`: no heartbeat is answered.
 * With `heralds=0` the season's popups count as seen.
 */
export const visited = slice(() => ({ isNew: false, isSilent: false, isQuiet: false }));

const knowsDomain = (player: Player) => isVeteran(player) && !visited(player).isNew;

export const member = perSeason((player) => ({
  isInside: false,
  marks: (knowsDomain(player) || (visited(player).isQuiet && !visited(player).isNew)
    ? [0, 1, 2, 3, 4, 5, 6]
    : []) as TipsRecord[],
  guides: (knowsDomain(player) ? [1, 2, 3, 4] : []) as GuideTag[],
  hasChest: knowsDomain(player),
  position: 1,
  points: { value: tables.Cfg_ShenWei_Data[1]?.Strength ?? 0, since: secondsOf(player) },
  buffs: [] as { BuffId: number; ExpireTime: number; Value: number }[],
  reports: [] as SZReport[],
  reportsMade: 0,
}));

/** The domain's bag outlives its seasons. */
const bag = slice(() => ({ items: new Map<number, number>() }));

/** What was earned in this season until it was settled. The rankings go by it. */
export const fame = perSeason(() => ({ merit: 0, essence: 0 }));

export function noteGain(player: Player, { IId, N }: Amount): void {
  if (!isFought(player)) return;
  if (IId === DOMAIN_ITEM.merit) fame(player).merit += N;
  if (IId === DOMAIN_ITEM.essence) fame(player).essence += N;
}

export const campOf = (userId: number) => (userId % CAMPS) + 1;
export const ownCamp = (player: Player) => campOf(attrs(player).UserId);

export const positionOf = (player: Player) => tables.Cfg_ShenWei_Data[member(player).position]!;

// Action points

export function pointsOf(player: Player): number {
  const { points } = member(player);
  const { Strength, RecoverTime } = positionOf(player);
  const gain = Number(tables.Cfg_ShenyuCfg_Data.RecoverValue?.CfgValue);
  const steps = Math.floor((secondsOf(player) - points.since) / RecoverTime);
  if (points.value >= Strength) points.since = secondsOf(player);
  else if (steps > 0) {
    points.value = Math.min(Strength, points.value + steps * gain);
    points.since += steps * RecoverTime;
  }
  return points.value;
}

export function tellPoints(player: Player): void {
  const Value = pointsOf(player);
  player.send(ProtoId.J2CSZGodAction_ID, { Value, RecoverTime: member(player).points.since });
}

export function addPoints(player: Player, amount: number): void {
  pointsOf(player);
  member(player).points.value += amount;
  tellPoints(player);
  if (amount < 0) countDeed(player, Deed.effort, -amount);
}

/** Under the player's buffs. Land that is taken with too few points takes what there is. */
export function costNow(player: Player, cost: number, isLand: boolean): { cost: number; isFeasible: boolean } {
  const holds = (buff: DomainBuff) => hasBuff(player, buff);
  const effort = effortOf(cost, holds, tables.Cfg_GodBuff_Data[DomainBuff.thrifty]);
  const left = pointsOf(player);
  return { cost: Math.min(effort, left), isFeasible: isFeasible(effort, left, isLand, holds) };
}

// Buffs

export function buffsOf(player: Player) {
  const own = member(player);
  own.buffs = own.buffs.filter(({ ExpireTime }) => ExpireTime > secondsOf(player));
  return own.buffs;
}

export const hasBuff = (player: Player, id: DomainBuff) => buffsOf(player).some(({ BuffId }) => BuffId === id);

/** One that is held lasts longer. */
export function giveBuff(player: Player, BuffId: number): void {
  const row = tables.Cfg_GodBuff_Data[BuffId];
  if (!row) return;
  const held = buffsOf(player).find((each) => each.BuffId === BuffId);
  const buff = held ?? { BuffId, ExpireTime: secondsOf(player), Value: 0 };
  buff.ExpireTime += row.Round;
  if (!held) buffsOf(player).push(buff);
  player.send(ProtoId.J2CSZBuffs_ID, { Buffs: [buff] });
}

// Reports

export function addReport(player: Player, kind: ReportKind, about: Partial<SZReport>): void {
  const own = member(player);
  const report = {
    ReportId: 1000 * termOf(player) + ++own.reportsMade,
    IsRead: 0,
    ReportTime: secondsOf(player),
    ReportTplId: kind,
    TitleParams: [],
    ContentParams: [],
    LeftButtonParams: [],
    RightButtonParams: [],
    ...about,
  };
  own.reports.push(report);
  if (player.isOnline) player.send(ProtoId.J2CSZReports_ID, { Reports: [report] });
}

// The bag

const instanceOf = (itemId: number) => `sz${itemId}`;
const held = (IId: number, N: number) => ({ Id: instanceOf(IId), IId, N });
export const domainItems = (player: Player) => [...bag(player).items].map(([IId, N]) => held(IId, N));
export const heldInDomain = (player: Player, itemId: number) => bag(player).items.get(itemId) ?? 0;

export function tellBag(player: Player): void {
  player.send(ProtoId.J2CSZBag_ID, { Size: BAG_SIZE, Items: domainItems(player) });
}

const OWN_ITEMS: readonly number[] = [
  DOMAIN_ITEM.smallOrder,
  DOMAIN_ITEM.greatOrder,
  DOMAIN_ITEM.tirelessness,
  DOMAIN_ITEM.horn,
  DOMAIN_ITEM.swiftness,
  DOMAIN_ITEM.thrift,
];

/** True takes what belongs into the domain's bag. */
export function takesItem(player: Player, { IId, N }: Amount): boolean {
  if (!OWN_ITEMS.includes(IId)) return false;
  change(player, IId, N);
  return true;
}

function change(player: Player, IId: number, amount: number): void {
  const { items } = bag(player);
  const before = items.get(IId) ?? 0;
  const N = before + amount;
  if (N > 0) items.set(IId, N);
  else items.delete(IId);
  if (!player.isOnline) return;
  player.send(ProtoId.J2CSZBagChange_ID, { Changes: [{ T: N <= 0 ? 2 : Number(before > 0), Item: held(IId, N) }] });
}

const RESTORES = { [DOMAIN_ITEM.smallOrder]: 10, [DOMAIN_ITEM.greatOrder]: 50 };

/** What lies in the ordinary bag can be used here too. */
export function useItem(player: Player, { ItemID, Count: count, Param1 }: C2JSZExchange): { Tag: number; IId: number } {
  const IId = [...bag(player).items.keys()].find((id) => instanceOf(id) === ItemID) ?? 0;
  if (!IId) return { Tag: useStack(player, ItemID, count, Param1), IId };
  if (!Number.isInteger(count) || count < 1 || heldInDomain(player, IId) < count) {
    return { Tag: TAG.fewItems, IId };
  }
  const buff = Object.values(tables.Cfg_GodBuff_Data).find((row) => row?.Itmid === IId);
  const restored = RESTORES[IId] ?? 0;
  if (!buff && !restored) return { Tag: TAG.failed, IId };
  if (!isFought(player)) return { Tag: DOMAIN_TAG.truce, IId };
  change(player, IId, -count);
  if (restored) addPoints(player, restored * count);
  for (let each = 0; buff && each < count; each++) giveBuff(player, buff.BuffId);
  return { Tag: TAG.done, IId };
}
