import type { Protocol } from '#types/proto';
import type { Feature } from '../feature';
import { Player } from './Player';

type Answer = (player: Player, request: object) => void;

/** Everything one sandbox knows: its features, and the players it has met. */
export class World {
  readonly features: readonly Feature[];
  /** By request name. */
  readonly answers = new Map<string, Answer>();
  readonly players = new Map<string, Player>();

  constructor(
    readonly protocol: Protocol,
    features: readonly Feature[],
  ) {
    this.features = features.toSorted((a, b) => (a.order ?? 0) - (b.order ?? 0));
    for (const [name, answer] of features.flatMap((feature) => Object.entries(feature.answers ?? {}))) {
      if (this.answers.has(name)) throw new Error(`two sandbox features answer ${name}`);
      this.answers.set(name, answer as Answer);
    }
  }

  /** The player of that name, who exists from the first time anyone asks. */
  player(name: string): Player {
    const player = this.players.get(name) ?? new Player(this, name, this.players.size + 1);
    this.players.set(name, player);
    return player;
  }
}
