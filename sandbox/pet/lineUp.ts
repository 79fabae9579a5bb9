/** The partners that go with the player into team fights. */
import type { FuncType } from '#s/m/grade/FuncType';
import { type Player, slice } from '#sandbox/services';

export interface LinedUp {
  Id: string;
  Type: number;
  Pos: number;
}

export const lineUp = slice(() => ({ units: [] as LinedUp[] }));

const offers = new Map<number, (player: Player) => unknown>();

/** Lets a kind of partner other than pets join; `hasOne` says whether the player has one that fights. */
export function offerPartner(type: FuncType, hasOne: (player: Player) => unknown): void {
  offers.set(type, hasOne);
}

export const hasPartner = (player: Player, type: number) => Boolean(offers.get(type)?.(player));

/** Nothing is sent: the client does the same when it hears of a reset. */
export function leaveLineUp(player: Player, unitId: string): void {
  lineUp(player).units = lineUp(player).units.filter(({ Id }) => Id !== unitId);
}
