import { isValid, type Node, touches } from '#engine';
import type { Sample } from '#m/ui/samples';
import { shown } from '../browser/Sight';
import { tappablesOf } from './buttons';
import type { Inspection } from './Finding';
import { RoadBook } from './RoadBook';
import { onLayers, SampleGame } from './SampleGame';

const TAP_SECONDS = 0.6;

/** Taps each button of a lobby once, also those that a tap unfolds, and writes down where they lead. */
export class LobbyTaps extends SampleGame {
  private readonly book = new RoadBook();

  /** The buttons that lobbies of other queries have too are left out. */
  static async tap(query: Sample['query'], known: string[]): Promise<Pick<Inspection, 'findings' | 'roads' | 'taps'>> {
    const lobby = new LobbyTaps('lobby', { query, open() {} });
    try {
      await lobby.tapAll(new Set(known));
    } finally {
      await lobby.game?.close();
      lobby.book.close();
    }
    return { findings: [...lobby.findings.values()], roads: lobby.book.all, taps: lobby.taps };
  }

  private async tapAll(done: Set<string>): Promise<void> {
    await this.newGame();
    this.book.stand(onLayers());
    for (let next = await this.nextOf(done); next; next = await this.nextOf(done)) {
      const [key, node] = next;
      done.add(key);
      this.taps++;
      this.book.leave(node, onLayers(), false);
      touches.tap(node);
      await this.game.pass(TAP_SECONDS);
      this.book.arrive(onLayers());
      await this.close();
    }
  }

  /** What was unfolded last comes first. */
  private async nextOf(done: Set<string>): Promise<[string, Node] | undefined> {
    const isIntact = [...this.lobby].every((node) => isValid(node) && node.active);
    if (!isIntact) await this.newGame();
    return [...lobbyButtons()].find(([key]) => !done.has(key));
  }
}

/** Two entries may differ in nothing but their picture. */
export function lobbyButtons(): Map<string, Node> {
  const pictureOf = (node: Node) => shown(node).find(({ $Sprite }) => $Sprite?.spriteFrame)?.$Sprite?.spriteFrame?.path;
  return new Map([...tappablesOf(onLayers())].map(([key, node]) => [`${key} ${pictureOf(node)}`, node]));
}
