import { type Player, sumOf } from '#sandbox/services';
import { lineShare } from './grade';
import { skinsShare } from './skin';

/** The fight value of a line as its own page shows it, with its skins; 0 while it is closed. Rankings and rushes go by it. */
export function lineWorth(player: Player, type: number): number {
  const line = lineShare(player, type);
  return line ? sumOf([line, skinsShare(player, type)]).FightValue : 0;
}
