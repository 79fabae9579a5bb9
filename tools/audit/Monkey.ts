/*
 * Plays a headless game by random taps and gathers what goes wrong. Rounds of random taps
 * alternate with a walk back to the lobby, which picks its taps by name and wording instead of
 * chance. Both record their taps in one trail and drain the game's errors and unanswered requests
 * after each step, so a finding can tell what led up to it. The names of the views seen at the
 * start decide later what counts as a window in front of the lobby.
 */
import { EditBox, type Node, stage, touches } from '#engine';
import { MapCfg, MapType } from '#m/cfg/MapCfg';
import { GmMgr } from '#m/mgr/GmMgr';
import { RoleM } from '#m/mgr/RoleM';
import { shown, textOf } from '../browser/Sight';
import { HeadlessGame } from '../headless/HeadlessGame';
import { messageOf } from '../lib/files';
import { isTab, tappablesOf } from './buttons';
import type { Finding } from './Finding';
import { onLayers } from './SampleGame';

const LOBBY_SECONDS = 3;
/** After so many taps the player wants to go back to the lobby. */
const TAPS_BEFORE_HOME = 25;
const MOST_STEPS_HOME = 60;
const LONGEST_FIGHT_SECONDS = 300;
const LONGEST_LOGIN_SECONDS = 90;
/** The last taps that a finding names. */
const TOLD_TAPS = 8;
const STACK_LINES = 5;
/** Of the taps, the share that hits anything at all, also where nothing is. */
const BLIND_SHARE = 0.05;
const MOST_SECONDS_BETWEEN = 0.8;
const TYPED = ['<color=#ff0000>名</c>', '7', '', '&lt;b>"\\n'];
/**
 * The lookbehind keeps "playback" from passing for a way back, while "btnBack" and "closeBtn"
 * match.
 */
const WAY_BACK = /(?<!play)back|clos|quit|cancel|exit|^x$|^btnX$/i;
/**
 * Matches a hint such as "点击空白处关闭", which itself stands where a tap is wanted.
 */
const BESIDE = /^点击.*(空白|屏幕|任意)/;
const WORDS_OF_LEAVING = /^(关闭|返回|取消|知道了|我知道了|稍后|离开|退出|确定|确认|领取|继续|点击|进入)/;

/** A veteran who taps at random: the same taps for the same seed. */
export class Monkey {
  private readonly findings = new Map<string, Finding>();
  private readonly trail: string[] = [];
  /** The names of the views that belong to the lobby. */
  private home = new Set<string>();
  /** By key, so that what was seldom tapped comes first. */
  private readonly counts = new Map<string, number>();
  private taps = 0;
  /** The last tap asked to leave a scene or to stop the hosting, which has to be confirmed. */
  private isLeaving = false;
  private state: number;

  private constructor(
    private readonly game: HeadlessGame,
    private readonly seed: number,
  ) {
    // A state of 0 would stay 0 at each multiplication, so seed 0 starts from 1; seed 1 starts
    // from 7919.
    this.state = (seed * 7919) % 0x7fffffff || 1;
  }

  static async play(seed: number, taps: number): Promise<{ findings: Finding[]; taps: number }> {
    const monkey = new Monkey(await HeadlessGame.create(), seed);
    try {
      await monkey.begin();
      // With 60 taps the rounds are 25, 25 and 10. The taps on the way home are not counted. An
      // error thrown in between ends the run but keeps the findings so far.
      while (monkey.taps < taps) {
        for (let tap = 0; tap < TAPS_BEFORE_HOME && monkey.taps < taps; tap++) await monkey.tapAnything();
        await monkey.goHome();
      }
    } catch (error) {
      monkey.note('error', messageOf(error));
    } finally {
      await monkey.game.close();
    }
    return { findings: [...monkey.findings.values()], taps: monkey.taps };
  }

  private async begin(): Promise<void> {
    await this.game.open({ veteran: 1 });
    await this.game.inGame();
    await this.game.pass(LOBBY_SECONDS);
    // Taken only after the lobby has had time to settle: a view that is missing here would later
    // count as a window to be closed.
    this.home = new Set(onLayers().map((node) => node.name));
  }

  private async tapAnything(): Promise<void> {
    const buttons = [...tappablesOf(onLayers())];
    this.taps++;
    if (buttons.length === 0 || this.random() < BLIND_SHARE) {
      const { width, height } = stage.size;
      const point = { x: this.random() * width, y: this.random() * height };
      this.trail.push(`${Math.round(point.x)},${Math.round(point.y)}`);
      touches.tap(point);
    } else {
      // Half of the time only the least tapped buttons stand for choice: with counts 0, 2 and 0
      // the second one is left out. Otherwise all have the same chance.
      const least = Math.min(...buttons.map(([key]) => this.counts.get(key) ?? 0));
      const isFresh = this.random() < 0.5;
      const choices = isFresh ? buttons.filter(([key]) => (this.counts.get(key) ?? 0) === least) : buttons;
      const [key, node] = choices[Math.floor(this.random() * choices.length)];
      this.counts.set(key, (this.counts.get(key) ?? 0) + 1);
      this.tap(node);
    }
    await this.game.pass(this.random() * MOST_SECONDS_BETWEEN);
    this.typeSomething();
    this.noteTrouble();
  }

  private tap(node: Node): void {
    const words = wordsOf(node).slice(0, 12);
    this.trail.push(words ? `${node.name} "${words}"` : node.name);
    touches.tap(node);
  }

  /**
   * Does nothing unless the last tap has put the focus into a box. Only then is a random number
   * drawn, so the focus also shapes the taps that follow.
   */
  private typeSomething(): void {
    const box = stage.scene.getComponentsInChildren(EditBox).find((candidate) => candidate.isFocused());
    box?.type(TYPED[Math.floor(this.random() * TYPED.length)]);
    box?.blur();
  }

  /** By taps alone, as a player does who wants nothing else. */
  private async goHome(): Promise<void> {
    const tried = new Map<Node, number>();
    for (let step = 0; step < MOST_STEPS_HOME; step++) {
      if (await this.isHome()) return;
      const way = this.wayOut(tried);
      if (way) {
        tried.set(way, (tried.get(way) ?? 0) + 1);
        this.tap(way);
      }
      await this.game.pass(way ? 0.5 : 2);
      this.noteTrouble();
    }
    // Reached when all steps are used up. A new visit brings the lobby back, so that the next
    // round can start there.
    this.note('stuck', `the lobby cannot be reached\n${this.game.screen()}`);
    await this.game.visit({ veteran: 1 });
    await this.game.inGame(LONGEST_LOGIN_SECONDS);
    await this.game.pass(LOBBY_SECONDS);
  }

  /**
   * More than a question: it logs in again if the login view is up and waits for a running fight
   * to end, since neither can be left by closing windows.
   */
  private async isHome(): Promise<boolean> {
    if (!GmMgr.current || GmMgr.I.loginUI) {
      const start = this.game.find('LoginView/start');
      if (start) this.tap(start);
      await this.game.inGame(LONGEST_LOGIN_SECONDS);
      await this.game.pass(LOBBY_SECONDS);
    }
    if (RoleM.I.isFighting) await this.sitOutFight();
    return !this.front() && !RoleM.I.isFighting && isOnField();
  }

  private async sitOutFight(): Promise<void> {
    const end = this.game.seconds + LONGEST_FIGHT_SECONDS;
    while (RoleM.I.isFighting && this.game.seconds < end) {
      const skip = this.game.find('btn_skip');
      // `reach` gives a string when the button cannot be tapped; the loop then just waits another
      // second.
      if (skip && typeof this.game.reach(skip) !== 'string') touches.tap(skip);
      await this.game.pass(1);
    }
  }

  /**
   * The last matching view is the topmost. Views without anything to tap are passed over, as they
   * cannot be closed by a tap.
   */
  private front(): Node | undefined {
    const isInFront = (view: Node) => view.active && !this.home.has(view.name) && tappablesOf([view]).size > 0;
    return onLayers().findLast(isInFront);
  }

  /** What closes the front window or leaves the scene, the least tried first. */
  private wayOut(tried: Map<Node, number>): Node | undefined {
    const front = this.front();
    const nodes = [...tappablesOf(front ? [front] : onLayers()).values()].filter((node) => !isTab(node));
    // The sort is stable, so equals keep their order. A node tapped three times drops out, so that
    // a button without effect cannot use up all steps: of tries 3, 1 and 0 the third node is
    // taken.
    const least = (candidates: Node[]) =>
      candidates.sort((a, b) => (tried.get(a) ?? 0) - (tried.get(b) ?? 0)).find((node) => (tried.get(node) ?? 0) < 3);
    // Reads the flag of the previous call before the next line sets it for the following one.
    // Swapped, a confirm button would be taken for the answer to a tap not yet made.
    const confirm = this.isLeaving && nodes.find(({ name }) => name === 'confirm');
    this.isLeaving = !front || front.name === 'LobAst';
    if (confirm) return confirm;
    const leadsOut = (node: Node) => WAY_BACK.test(node.name) || WORDS_OF_LEAVING.test(wordsOf(node));
    const isBlank = (node: Node) => node.width >= stage.size.width * 0.9;
    // "Tap beside it": the middle of the screen, where the other nodes are tapped, may be the popup itself.
    const hints = front ? shown(front).filter((node) => BESIDE.test(textOf(node))) : [];
    // From the surest to the vaguest: names and words of leaving, hints, nodes nearly as wide as
    // the screen, then anything. Without a front window only the first applies, and `goHome` waits
    // if it finds nothing.
    return least(nodes.filter(leadsOut)) ?? least(hints) ?? (front && (least(nodes.filter(isBlank)) ?? least(nodes)));
  }

  private noteTrouble(): void {
    const { errors, player } = this.game;
    // `splice(0)` empties the game's own list, so the same entry is not read again after the next
    // tap.
    for (const error of errors.splice(0)) this.note('error', error.split('\n').slice(0, STACK_LINES).join('\n'));
    for (const problem of player.problems.splice(0)) this.note('unanswered', problem);
  }

  private note(kind: Finding['kind'], what: string): void {
    // Digits are dropped and only the first line counts, so "item 12 missing" and "item 7 missing"
    // are one finding, told with the trail of the first.
    const id = `${kind} ${what.split('\n')[0].replace(/\d+/g, '')}`;
    if (this.findings.has(id)) return;
    const where = `--random ${this.taps} --seed ${this.seed}: ${this.trail.slice(-TOLD_TAPS).join(' > ')}`;
    this.findings.set(id, { kind, what, where });
  }

  private random(): number {
    // The product stays below 2^47, so it is exact in a double. The state never reaches the
    // modulus, which keeps the result below 1 and an index made from it within its array.
    this.state = (this.state * 48_271) % 0x7fffffff;
    return this.state / 0x7fffffff;
  }
}

function isOnField(): boolean {
  return (MapCfg.I.currentMap?.InstanceType ?? MapType.Default) === MapType.Default;
}

function wordsOf(node: Node): string {
  // Joined without a gap; the patterns anchored at the start therefore test the first text shown.
  return shown(node).map(textOf).join('');
}
