import { BlockTouches, isValid, type Node, stage, touches } from '#engine';
import { GmMgr } from '#m/mgr/GmMgr';
import { RoleM } from '#m/mgr/RoleM';
import { single } from '#m/uts/single';
import { Waiting } from './Waiting';

/** What speaks up by itself, the first before the others. */
export enum Turn {
  result,
  /** What has come while the line was cut. */
  gains,
  level,
  herald,
  tip,
  /** A question whether the role shall set out for something now. */
  challenge,
}

interface Speech {
  turn: Turn;
  speak(): void;
}

const LOOK_EVERY_SECONDS = 0.25;
/** Whoever has not touched the screen for so long has not seen what came up by itself. */
const AWAY_AFTER_SECONDS = 60;

/**
 * Who may speak when. What nobody has asked for (the win of an automatic fight, a new level, an announcement, a quick
 * tip) comes one at a time, in the order of `Turn`, and never over a fight or over a window that the player reads.
 */
export class Floor {
  static get I(): Floor {
    return single(Floor);
  }

  /** Shows that have the middle of the screen, wherever they stand. */
  readonly shows = new Set<Node>();
  /** Short notices in the middle of the screen, which the player sees to their end before an announcement comes. */
  readonly passing = new Set<Node>();
  /** What stands among the windows or popups, but is nothing that is read: a place, or a tip beside the rest. */
  readonly asides = new WeakSet<Node>();
  /** Whether a fight has ended whose result is still to come, or to be closed. */
  awaitsResult: () => boolean = () => false;
  /** Whether an announcement waits for its turn. */
  awaitsHerald: () => boolean = () => false;
  /** In a scene that the player has come to for something: results and tips wait until he is back. */
  isAway: () => boolean = () => false;
  private speeches: Speech[] = [];

  /** A window or popup is open, or comes at once. */
  get isReading(): boolean {
    return this.hasWindow(() => true);
  }

  private hasWindow(counts: (window: Node) => boolean): boolean {
    const layers = GmMgr.current;
    if (!layers) return false;
    if (Waiting.I.isForPlayer) return true;
    const isWindow = (node: Node) => node.active && !this.asides.has(node) && counts(node);
    const isPopup = (node: Node) => isWindow(node) && node.getComponentsInChildren(BlockTouches).length > 0;
    return (
      [layers.sectUI, layers.defaultUI].some(({ children }) => children.some(isWindow)) ||
      [layers.topUI, layers.popOverUI, layers.chatUI, layers.tipsUI].some(({ children }) => children.some(isPopup))
    );
  }

  /** The player has gone, and only what came up by itself stands there. */
  private get isDeserted(): boolean {
    const isAway = stage.time - touches.beganAt > AWAY_AFTER_SECONDS;
    return isAway && !this.hasWindow(({ cameUnasked }) => !cameUnasked);
  }

  isFreeFor(turn: Turn): boolean {
    // He has switched the automatic challenges on for just that time.
    if (turn === Turn.challenge && this.isDeserted) return !RoleM.I.isFighting && !this.awaitsResult();
    const shows = turn === Turn.herald ? [...this.shows, ...this.passing] : [...this.shows];
    const isBehind = turn > Turn.herald && this.awaitsHerald();
    const isTaken =
      this.waitsForLobby(turn) ||
      isBehind ||
      RoleM.I.isFighting ||
      this.awaitsResult() ||
      shows.some((show) => isValid(show) && show.activeInHierarchy) ||
      this.isReading;
    const isNext = !this.speeches.some((speech) => speech.turn < turn && !this.waitsForLobby(speech.turn));
    return GmMgr.current !== null && !isTaken && isNext;
  }

  /** Runs it as soon as its turn comes, at once if that is now. The newest speech of a turn takes the place of the one before. */
  speak(turn: Turn, speak: () => void): void {
    this.speeches = this.speeches.filter((speech) => speech.turn !== turn);
    if (this.isFreeFor(turn)) speak();
    else {
      this.speeches.push({ turn, speak });
      GmMgr.current?.schedule(this.look, LOOK_EVERY_SECONDS);
    }
  }

  private waitsForLobby(turn: Turn): boolean {
    return [Turn.result, Turn.gains, Turn.tip].includes(turn) && this.isAway();
  }

  private readonly look = (): void => {
    const next = this.speeches.find(({ turn }) => this.isFreeFor(turn));
    if (next) {
      this.speeches = this.speeches.filter((speech) => speech !== next);
      next.speak();
    }
    if (this.speeches.length === 0) GmMgr.current?.unschedule(this.look);
  };
}
