import { altarAt, landOf, takeCell, typeAt } from '#sandbox/features/domain/land';
import { ownCamp } from '#sandbox/features/domain/member';
import { attrs, type Player } from '#sandbox/services';
import { type HeadlessGame, playHeadless } from '#tests/support/headless';
import { isAltar } from './gridTypes';
import { blockOf } from './main/domainMap';
import { ShenYM } from './ShenYM';

/** Without a tap, for what is not about the way in. */
export async function enterDomain(query: Record<string, string | number> = {}): Promise<HeadlessGame> {
  const game = await playHeadless({ veteran: 1, ...query });
  ShenYM.I.enterShenYu();
  await game.until('the domain', () => ShenYM.I.isShow);
  await game.rest();
  return game;
}

/** Altars without a holder, from the lowest grade on. */
export function freeAltars(player: Player): number[] {
  const land = landOf(player);
  const cells = Array.from({ length: land.map.width * land.map.height }, (_, at) =>
    blockOf({ x: at % land.map.width, y: Math.floor(at / land.map.width) }),
  );
  const free = cells.filter((block) => isAltar(typeAt(land, block)) && !altarAt(land, block).holder);
  return free.sort((a, b) => typeAt(land, a) - typeAt(land, b));
}

/** Gives the player a cell of the map. */
export const own = (player: Player, block: number) => takeCell(player, block, ownCamp(player), attrs(player).UserId);
