/*
 * Explores the game in a headless client by always tapping the first button not yet tapped in
 * whatever stands in front. Each step waits until something can be tapped, looks at what is shown,
 * then taps, closes the front window, starts a new game, or follows a remembered route back to a
 * place with buttons left. What has been tapped, seen and gone wrong outlives a new game, so a
 * restart resumes the search. The game must have been begun before walking, and closing also takes
 * back the patch on the shared prototype.
 */
import { isValid, type Node, touches } from '#engine';
import { MapCfg, MapType } from '#m/cfg/MapCfg';
import { GmMgr } from '#m/mgr/GmMgr';
import { RoleM } from '#m/mgr/RoleM';
import { GmPcy } from '#m/pcy/GmPcy';
import { CmpBse } from '#m/ui/CmpBse';
import { shown, textOf } from '../browser/Sight';
import { HeadlessGame, quietly } from '../headless/HeadlessGame';
import { Swaps } from '../headless/Swaps';
import { tappablesOf } from './buttons';
import { onLayers } from './SampleGame';

const HOME = 'lobby';
const TAP_SECONDS = 0.6;
const LONGEST_WAIT_SECONDS = 40;
/**
 * Bounds the returns to one place, so that a route that no longer leads there cannot keep the walk
 * going forever.
 */
const MOST_WAYS_BACK = 2;
/** These end the session. */
const ENDS_IT = /退出登录|切换账号|注销|重新登录|返回登录/;

interface Place {
  /** The buttons that lead here from the lobby. */
  way: string[];
  /**
   * Filled by every look and emptied by taps, so a button that has since vanished from view still
   * counts as left.
   */
  left: Set<string>;
  /**
   * Counts the attempts to come back by the route, whether or not they arrive, and not the
   * ordinary visits.
   */
  visits: number;
}

/** Starts in the lobby and taps every button of every window once, to see how much of the game a finger can reach. */
export class Wanderer {
  private game!: HeadlessGame;
  /**
   * Names rather than nodes, since each new game builds its nodes anew. A view with any other name
   * can count as a window.
   */
  private readonly home = new Set<string>();
  private readonly places = new Map<string, Place>();
  private readonly done = new Set<string>();
  private readonly layouts = new Set<string>();
  private readonly errors = new Set<string>();
  private readonly swaps = new Swaps();
  private taps = 0;

  private constructor(
    private readonly query: string,
    private readonly isMine: (key: string) => boolean,
  ) {}

  /** `share` of `shares` walkers, each of whom begins with other buttons of the lobby. */
  static async create(query: string, share: number, shares: number): Promise<Wanderer> {
    // With three shares, the key "ab" sums to 97 + 98 = 195, and 195 % 3 = 0 gives it to share 0.
    // Shares therefore count from 0. Only lobby buttons are divided; two walkers may still meet in
    // the same window.
    const wanderer = new Wanderer(query, (key) => sumOfCodes(key) % shares === share);
    const { layouts } = wanderer;
    const { refreshNode } = GmPcy.prototype;
    // The original method was taken out beforehand, so the replacement can call it without calling
    // itself.
    wanderer.swaps.set(GmPcy.prototype, {
      refreshNode(this: GmPcy, node: Node) {
        if (node.prefabInfo) layouts.add(node.prefabInfo.fileId);
        refreshNode.call(this, node);
      },
    });
    await wanderer.begin();
    return wanderer;
  }

  /** Gives the ids of all layouts seen so far, and whether anything is left to tap. */
  async walk(mostTaps: number) {
    // The limit is for this call, while the count runs on: after 120 taps, a limit of 50 stops at
    // 170. A route back may overshoot it, as it taps several buttons in one step.
    const end = this.taps + mostTaps;
    let isDone = false;
    while (!isDone && this.taps < end) isDone = !(await this.step());
    return { layouts: [...this.layouts], isDone, taps: this.taps, errors: [...this.errors] };
  }

  async close(): Promise<void> {
    await this.game.close();
    this.swaps.restore();
  }

  private async begin(): Promise<void> {
    await this.game?.close();
    this.game = await HeadlessGame.create();
    await this.game.open(quietly(this.query));
    await this.game.inGame();
    this.home.clear();
    // Taken before the three seconds pass, so a view with a new name that opens by itself
    // meanwhile is treated as a window to tap through and shut.
    for (const { name } of onLayers()) this.home.add(name);
    await this.game.pass(3);
  }

  private async step(): Promise<boolean> {
    if (!(await this.settle())) {
      await this.begin();
      return true;
    }
    const here = this.look();
    // The place is part of the mark, so a button with the same key in another window is still
    // tapped.
    const next = here.buttons.find(([key]) => !this.done.has(`${here.name} ${key}`));
    if (next) {
      await this.tap(here.name, ...next);
    } else if (here.front) {
      await this.shut(here.front);
    } else if (here.name !== HOME) {
      // A scene other than the lobby has no window to shut, so a new game is the way out.
      await this.begin();
    } else {
      return this.goOn();
    }
    return true;
  }

  /** Back to a window that was left with buttons untapped. */
  private async goOn(): Promise<boolean> {
    const open = [...this.places].find(([, { left, visits }]) => left.size > 0 && visits < MOST_WAYS_BACK);
    if (!open) return false;
    const [name, place] = open;
    place.visits++;
    // Replays the keys from the lobby, though they are already done. It stops early on arrival or
    // when a button is missing; the next step carries on from wherever that is.
    for (const key of place.way) {
      if (!(await this.settle())) break;
      const here = this.look();
      const button = here.buttons.find(([each]) => each === key);
      if (here.name === name || !button) break;
      await this.tap(here.name, ...button);
    }
    return true;
  }

  /** Fights are skipped, and journeys and pictures waited for. */
  private async settle(): Promise<boolean> {
    for (let seconds = 0; seconds < LONGEST_WAIT_SECONDS; seconds++) {
      if (GmMgr.current?.loginUI) await this.game.inGame(60);
      if (!RoleM.I.isFighting && tappablesOf(onLayers()).size > 0) return true;
      const skip = this.game.find('btn_skip');
      if (skip && typeof this.game.reach(skip) !== 'string') touches.tap(skip);
      await this.game.pass(1);
    }
    return false;
  }

  private look() {
    // Takes the last such view in layer order. One without anything to tap is passed over, or it
    // would hide the buttons behind it.
    const front = onLayers().findLast((view) => !this.home.has(view.name) && tappablesOf([view]).size > 0);
    const isInScene = (MapCfg.I.currentMap?.InstanceType ?? MapType.Default) !== MapType.Default;
    const name = front ? nameOf(front) : isInScene ? `map ${MapCfg.I.currentMap?.MapId}` : HOME;
    // Digits are dropped so that rows of a list share one key: "item3" and "item12" both become
    // "item#", and one tap settles both.
    const buttons = [...tappablesOf(front ? [front] : onLayers())]
      .map(([key, node]): [string, Node] => [key.replace(/\d+/g, '#'), node])
      .filter(([, node]) => !ENDS_IT.test(wordsOf(node)))
      .filter(([key]) => name !== HOME || this.isMine(key));
    const place = this.places.get(name) ?? { way: [], left: new Set(), visits: 0 };
    this.places.set(name, place);
    for (const [key] of buttons) if (!this.done.has(`${name} ${key}`)) place.left.add(key);
    return { front, name, buttons };
  }

  private async tap(from: string, key: string, node: Node): Promise<void> {
    // Marked before the tap, so a button that ends in a stuck game is not tried again after the
    // restart.
    this.done.add(`${from} ${key}`);
    this.places.get(from)?.left.delete(key);
    this.taps++;
    await this.game.pause();
    touches.tap(node);
    await this.game.pass(TAP_SECONDS);
    this.noteErrors(`${from} > ${key}`);
    if (!(await this.settle())) return;
    const { name } = this.look();
    const place = this.places.get(name);
    // The first route found is kept. A lobby button "a" gives its window the way [a], and "b"
    // tapped in there gives the next one [a, b].
    if (place && name !== HOME && place.way.length === 0) place.way = [...(this.places.get(from)?.way ?? []), key];
  }

  private noteErrors(where: string): void {
    const { errors, player } = this.game;
    // Emptying both lists ties each error to the tap just made, instead of reporting it again
    // after later ones.
    for (const error of [...errors.splice(0), ...player.problems.splice(0)]) {
      this.errors.add(`${where}\n${error.split('\n').slice(0, 4).join('\n')}`);
    }
  }

  private async shut(view: Node): Promise<void> {
    view.getComponent(CmpBse)?.colse();
    // Closing may already have destroyed the view, hence the check before destroying it.
    if (view.hideOnClose) view.active = false;
    else if (isValid(view)) view.destroy();
    await this.game.pass(0.3);
  }
}

/** Frames are all called the same, and are told apart by their pages. */
function nameOf(view: Node): string {
  // A frame "F" showing layouts "P" and "Q" becomes "F/P/Q", so another page in the same frame is
  // a place of its own.
  const layouts = shown(view).filter((node) => node.prefabInfo);
  return [...new Set([view, ...layouts].map(({ name }) => name))].slice(0, 4).join('/');
}

function wordsOf(node: Node): string {
  return shown(node).map(textOf).join('');
}

/** Shares out the lobby's buttons, whatever their order. */
function sumOfCodes(text: string): number {
  return [...text].reduce((sum, letter) => sum + letter.charCodeAt(0), 0);
}
