import type { Goods, Player } from '#sandbox/services';

export interface EntrustRules {
  /** Takes what asking somebody costs, such as a challenge of that target. A tag above 0 refuses. */
  take?(player: Player, target: number): number;
  /** Gives it back: the player has ended the commission early. */
  giveBack?(player: Player, target: number): void;
  /** What each time of a commission that was carried out brings, by mail. */
  prize?(player: Player, target: number): Goods;
}
