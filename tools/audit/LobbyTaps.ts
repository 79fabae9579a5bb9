import { isValid, type Node, touches } from '#engine';
import type { Sample } from '#m/ui/samples';
import { shown } from '../browser/Sight';
import { tappablesOf } from './buttons';
import { RoadBook } from './RoadBook';
import { onLayers, SampleGame } from './SampleGame';

const TAP_SECONDS = 0.6;

/** Taps each button of a lobby once, also those that a tap unfolds, and writes down where they lead. */
export class LobbyTaps extends SampleGame {
  private readonly book = new RoadBook();

  /** Those whose tap only unfolds others. */
  private readonly menus: Set<string>;

  private constructor(query: Sample['query'], menus: string[]) {
    super('lobby', { query, open() {} });
    this.menus = new Set(menus);
  }

  /** The buttons that lobbies of other queries have too are left out, but their menus are unfolded. */
  static async tap(query: Sample['query'], known: string[], menus: string[]) {
    const lobby = new LobbyTaps(query, menus);
    try {
      await lobby.tapAll(new Set(known));
    } finally {
      await lobby.game?.close();
      lobby.book.close();
    }
    return {
      findings: [...lobby.findings.values()],
      roads: lobby.book.all,
      taps: lobby.taps,
      menus: [...lobby.menus],
    };
  }

  private async tapAll(done: Set<string>): Promise<void> {
    await this.newGame();
    this.book.stand(onLayers());
    for (let next = await this.nextOf(done); next; next = await this.nextOf(done)) {
      const [key, node] = next;
      const before = lobbyButtons();
      done.add(key);
      this.taps++;
      this.book.leave(node, onLayers(), false);
      await this.game.pause();
      touches.tap(node);
      await this.game.pass(TAP_SECONDS);
      this.book.arrive(onLayers());
      await this.close();
      if ([...lobbyButtons().keys()].some((button) => !before.has(button) && !done.has(button))) this.menus.add(key);
    }
  }

  /** What was unfolded last comes first. A menu folds when something of it is tapped. */
  private async nextOf(done: Set<string>): Promise<[string, Node] | undefined> {
    for (const menu of ['', ...this.menus]) {
      const isIntact = [...this.lobby].every((node) => isValid(node) && node.active);
      if (!isIntact) await this.newGame();
      const button = lobbyButtons().get(menu);
      if (button) {
        await this.game.pause();
        touches.tap(button);
        await this.game.pass(TAP_SECONDS);
      }
      const next = [...lobbyButtons()].find(([key]) => !done.has(key));
      if (next) return next;
    }
    return undefined;
  }
}

/** Two entries may differ in nothing but their picture. */
export function lobbyButtons(): Map<string, Node> {
  const pictureOf = (node: Node) => shown(node).find(({ $Sprite }) => $Sprite?.spriteFrame)?.$Sprite?.spriteFrame?.path;
  return new Map([...tappablesOf(onLayers())].map(([key, node]) => [`${key} ${pictureOf(node)}`, node]));
}
