import type { Row } from '#m/cfg/Config';
import { RoleM } from '#m/mgr/RoleM';
import { Game } from '#m/sdk/Game';
import { numbersOf } from '#m/uts/itemTexts';
import { gtSkId } from '#m/uts/pictures';
import { WZTZM } from '#s/m/role/WZTZ/WZTZM';

export type LeadRow = Row<'Cfg_LeadTo'>;

export const CLAIMABLE = 2;
/** The kinds whose captions, links and buttons have one part for each condition. */
const BY_LEVEL = 7;
const BY_KING_SUIT = 9;

export const iconOf = ({ Icon }: LeadRow) => `i/m/bag/itIcon/${gtSkId(Icon)}`;

/** Of a row's "a|b|c", the part of the first condition that fails; the last one of its kind when all hold. */
export function partOf({ Condition }: LeadRow, parts: string): string {
  const [kind, days, level, suit] = numbersOf(Condition);
  if (kind !== BY_LEVEL && kind !== BY_KING_SUIT) return parts;
  const isHeldBySuit = kind === BY_KING_SUIT && suit > 0 && Boolean(WZTZM.I.gLimit(suit));
  const failing = [Game.I.ServerOpenAge < days, RoleM.I.getSLevel() < level, isHeldBySuit].indexOf(true);
  const given = parts.split('|').slice(0, kind === BY_LEVEL ? 2 : 3);
  return given[failing] ?? given.findLast(Boolean) ?? '';
}
