import { setImmediate as nextTurn } from 'node:timers/promises';
import { format } from 'node:util';
import { type Clock, install } from '@sinonjs/fake-timers';
import { DESIGN_SIZE, EditBox, loader, type Node, type Size, stage, touches, type Vec2 } from '#engine';
import { swipe } from '#engine/testing';
import { BtlCfg } from '#m/cfg/BtlCfg';
import { GmMgr } from '#m/mgr/GmMgr';
import { DOUBLE_TAP } from '#m/ui/Taps';
import { viewSource } from '#m/ui/Views';
import { World } from '#sandbox/core/World';
import type { Player } from '#sandbox/feature';
import { describeTarget, Sight, shown, type Target, textOf } from '../browser/Sight';
import { signIn } from '../browser/signIn';
import { START_TIME } from '../browser/startTime';
import type { Watcher } from '../laws/Watcher';
import { Arrivals } from './Arrivals';
import { watchDrawing } from './Drawing';
import { openPage } from './openPage';
import { gameParts, type Parts } from './parts';
import { watchSounds } from './Sounds';
import { Swaps } from './Swaps';
import { type Forecast, Weather } from './Weather';
import { Web } from './Web';

/** The query of the hosting page, as a record or as it stands in an address. */
export type Query = Record<string, string | number> | string;

export interface Setting {
  /** Of the window. */
  size?: Size;
  /** Of the line. The environment's `WEATHER` when it is not given. */
  weather?: Forecast;
  /** Runs before the page is asked for: the place for faults and for a player's state. */
  before?(player: Player): unknown;
}

/** An empty town, where nothing happens unasked. */
export const QUIET = { map: 101, crowd: 0, heralds: 0 };
/** Where players stand: on the stage's field, and the role fights on by itself behind the windows. */
export const FIELD = { ...QUIET, map: '', autoStage: 1 };

export function quietly(query: Query): Query {
  return { ...QUIET, ...(typeof query === 'string' ? Object.fromEntries(new URLSearchParams(query)) : query) };
}

const PATIENCE_SECONDS = 20;
/** Whoever plays over a slow line knows it. */
const MORE_PATIENCE_SECONDS = 20;
/** Longer than any window takes to come or go. */
const MOTION_SECONDS = 0.4;
/** A new day brings a hundred messages, and a scene may go on sending. */
const LONGEST_ANSWER_SECONDS = 30;
const BADGES_SECONDS = 1;
/** Real time, and so only against hanging: the first load of a view compiles it, on a machine that may be busy. */
const LONGEST_LOAD_MS = 300_000;
const EAGER_TURNS = 20;
const MOST_LISTED = 60;
const realTimeout = setTimeout;
const realNow = performance.now.bind(performance);

/**
 * The real client against the real sandbox in one process, with the words of `GamePage`. Time passes only while one
 * of its methods is awaited, and all seconds are the game's. Clock and dice are the same in every run.
 */
export class HeadlessGame extends Sight {
  /** Console errors. */
  readonly errors: string[] = [];
  /** Console warnings. */
  readonly warnings: string[] = [];
  /** All that has been played so far. */
  seconds = 0;

  private readonly swaps = new Swaps();
  private watcher?: Watcher;
  /** The browser's local storage. */
  readonly stored = new Map<string, string>();
  private readonly clock: Clock;
  private weather: Weather;
  private readonly arrivals = new Arrivals(() => this.weather.latenessMs());
  /** The toasts that have come since the last tap: over a slow line they may be gone before all that was sent is there. */
  private readonly told = new Map<string, Node>();
  /** How long cuts have kept the player. */
  private away = 0;
  private isBack = false;
  private closePage?: () => void;
  /** The query to which the page itself wants to go. */
  private nextPage?: string;

  private constructor(
    private readonly parts: Parts,
    private readonly web: Web,
    /** The sandbox's side of this game: state, clock, faults, frames. */
    readonly player: Player,
  ) {
    super();
    this.weather = new Weather(player);
    this.clock = install({
      now: START_TIME,
      toFake: ['Date', 'performance', 'setTimeout', 'clearTimeout', 'setInterval', 'clearInterval'],
    });
    this.swaps.later(() => this.clock.uninstall());
    this.swaps.set(Math, { random: dice() });
    this.swaps.set(console, {
      error: (...values: unknown[]) => this.errors.push(format(...values)),
      warn: (...values: unknown[]) => this.warnings.push(format(...values)),
    });
    watchDrawing(this.swaps, (finding) => this.errors.push(finding));
    watchSounds(this.swaps, (finding) => this.errors.push(finding));
  }

  /** A new sandbox with one player, who has not asked for the page yet. One game at a time; `close` ends it. */
  static async create(): Promise<HeadlessGame> {
    const parts = await gameParts();
    const world = new World(parts.protocol, parts.sandboxFeatures);
    const player = world.player('guest');
    const web = await Web.open(world, (problem) => player.problems.push(`sandbox, on the web: ${problem}`));
    const game = new HeadlessGame(parts, web, player);
    if (process.env.LAWS) await game.watch();
    return game;
  }

  private async watch(): Promise<void> {
    // It needs the sandbox's features, which may only be loaded behind the tables.
    const { Watcher } = await import('#tools/laws/Watcher');
    this.watcher = new Watcher(this.player, this.swaps, (finding) => this.errors.push(finding));
  }

  async open(query: Query, { size = DESIGN_SIZE, weather, before }: Setting = {}): Promise<void> {
    stage.windowSize = { ...size };
    this.weather = new Weather(this.player, weather);
    await before?.(this.player);
    await this.visit(query);
  }

  /** Asks for the page, again with the same storage when it was open before. */
  async visit(query: Query = {}): Promise<void> {
    this.nextPage = undefined;
    await this.leavePage();
    const pairs = new URLSearchParams(query as Record<string, string>);
    pairs.set('player', this.player.name);
    this.player.world.visit(Object.fromEntries(pairs));
    const { parts, player, web, arrivals, weather, stored } = this;
    const navigate = (next: URLSearchParams) => {
      this.nextPage = String(next);
    };
    this.closePage = await openPage({ parts, player, web, arrivals, weather, stored, navigate }, pairs);
  }

  async close(): Promise<void> {
    try {
      await this.leavePage();
    } finally {
      this.swaps.restore();
    }
  }

  /** Console errors, and what the sandbox could not answer. */
  get trouble(): string[] {
    return [...this.errors, ...this.player.problems];
  }

  /** How many time-outs and intervals are running, the sandbox's among them. */
  get pageTimers(): number {
    return this.clock.countTimers();
  }

  /** Takes the errors that a test provokes on purpose off the list, and gives them. */
  takeErrors(pattern: RegExp): string[] {
    const taken = this.errors.filter((error) => pattern.test(error));
    this.errors.splice(0, this.errors.length, ...this.errors.filter((error) => !pattern.test(error)));
    return taken;
  }

  async pass(seconds: number): Promise<void> {
    await this.settled();
    for (const end = this.seconds + seconds - 1e-6; this.seconds < end; ) await this.frame();
  }

  /** The page lies hidden for so long: no frame comes, and each timer runs at most once a second. */
  async hide(seconds: number): Promise<void> {
    for (let second = 0; second < seconds; second++) {
      this.clock.jump(1000);
      await this.settled();
      while (this.arrivals.areWaiting) this.arrivals.next(true);
    }
  }

  /** Plays until `check` answers something truthy, and gives that. */
  async until<T>(what: string | (() => string), check: () => T, seconds = PATIENCE_SECONDS): Promise<NonNullable<T>> {
    await this.settled();
    const end = this.seconds - this.away + seconds + (this.weather.isSlow ? MORE_PATIENCE_SECONDS : 0);
    for (; this.seconds - this.away <= end; await this.frame()) {
      const answer = await check();
      if (answer) return answer;
    }
    const wish = typeof what === 'string' ? what : what();
    const { cutAt } = this.weather;
    const cut = cutAt ? [`The line was cut at ${cutAt}`] : [];
    throw new Error(
      [`Played ${seconds} s in vain for ${wish}`, ...cut, ...this.trouble.slice(0, 5), this.screen()].join('\n'),
    );
  }

  /** A path is names joined by "/", each any depth below the one before: "LoginView/start". */
  see(target: Target, seconds?: number): Promise<Node> {
    return this.until(describeTarget(target), () => this.find(target) ?? this.toldOf(target), seconds);
  }

  private toldOf(target: Target): Node | undefined {
    if (typeof target === 'string') return undefined;
    return [...this.told].find(([text]) => text.includes(target.text))?.[1];
  }

  async gone(target: Target, seconds?: number): Promise<void> {
    await this.until(`${describeTarget(target)} to go`, () => !this.shows(target), seconds);
  }

  /** Beside a running fight, doors and other fights refuse. */
  async fightEnds(seconds = 60): Promise<void> {
    await this.until('the end of the fight', () => !BtlCfg.I.isFight, seconds);
  }

  /** Plays until the login view has come and gone. */
  async inGame(seconds?: number): Promise<void> {
    const goOn = new URLSearchParams(location.search).has('shell') ? signIn(this) : undefined;
    const isIn = async () => GmMgr.current?.loginUI === null || (await goOn?.());
    await this.until('the login to end', isIn, seconds);
  }

  /** The texts shown at and below a node; everywhere when no path is given. */
  override texts(path = ''): string[] {
    return super.texts(path);
  }

  /** Taps the middle of a node, once it is shown, stands still and has nothing in front of it; or a world point. */
  async tap(target: Target | Vec2, seconds?: number): Promise<void> {
    if (this.weather.isSlow) await this.readOn();
    const point = typeof target === 'object' && 'x' in target ? target : await this.pointOf(target, seconds);
    await this.pause();
    this.told.clear();
    touches.tap(point);
    await this.rest();
  }

  /** The line has been cut, and the client comes back by itself. */
  private async comeBack(): Promise<void> {
    this.isBack = true;
    const since = this.seconds;
    await this.until('the next login', () => GmMgr.current?.loginUI, 60);
    await this.inGame(60);
    await this.pass(2);
    this.away += this.seconds - since;
  }

  /** A tap that follows sooner would belong to the one before. */
  async pause(): Promise<void> {
    while (stage.time <= touches.beganAt + DOUBLE_TAP) await this.frame();
  }

  /** Taps a node, and goes on at that place, as an impatient player does. */
  async tapHurriedly(target: Target, times: number, apartSeconds: number): Promise<void> {
    const point = await this.pointOf(target);
    await this.pause();
    for (let tap = 0; tap < times; tap++) {
      touches.tap(point);
      await this.pass(apartSeconds);
    }
    await this.rest();
  }

  /** Keeps a finger on the middle of a node for a second. */
  async hold(target: Target): Promise<void> {
    const at = await this.pointOf(target);
    await this.pause();
    touches.begin(at, 0);
    await this.pass(1);
    touches.end(at, 1000);
    await this.rest();
  }

  /** Drags from the middle of a node by so many design pixels, y down, and rests before it lets go. */
  async drag(target: Target, dx: number, dy: number, restMs = 200): Promise<void> {
    const from = await this.pointOf(target);
    swipe(from, { x: from.x + dx, y: from.y - dy }, restMs);
    await this.rest();
  }

  /** Taps an edit box, replaces its text, and leaves it. */
  async type(target: Target, text: string): Promise<void> {
    await this.tap(target);
    const box = stage.scene.getComponentsInChildren(EditBox).find((candidate) => candidate.isFocused());
    if (!box) throw new Error(`A tap on ${describeTarget(target)} opens no edit box\n${this.screen()}`);
    box.type(text);
    box.blur();
    await this.frame();
  }

  /** What is on the screen, front first: each view with its texts and with what can be tapped in it. */
  screen(): string {
    const few = (words: string[]) => [...new Set(words)].slice(0, MOST_LISTED).join(' | ');
    const views = (GmMgr.current?.node.drawOrder ?? []).flatMap((layer) => layer.drawOrder).reverse();
    const lines = views.flatMap((view) => {
      const nodes = shown(view);
      const texts = few(nodes.map(textOf).filter(Boolean));
      const buttons = nodes.filter((node) => node.hasListener('touchend') && typeof this.reach(node) !== 'string');
      const taps = few(buttons.map((node) => node.name));
      if (!texts && !taps) return [];
      return [`  ${view.parent?.name}/${view.name}`, texts && `    texts: ${texts}`, taps && `    to tap: ${taps}`];
    });
    const frames = this.player.frames.filter(({ name }) => !name.endsWith('Ping')).slice(-8);
    const last = `Last messages: ${frames.map(({ name }) => name).join(' ')}`;
    return ['On the screen, front first:', ...lines.filter(Boolean), last].join('\n');
  }

  /** Lets a motion end, and the messages that have come by then be read: one a frame. Every touch does it. */
  async rest(): Promise<void> {
    await this.pass(MOTION_SECONDS);
    await this.readOn();
  }

  /** Plays until the client has read what has come. */
  async readOn(): Promise<void> {
    if (this.weather.isSlow) return this.readSlowly();
    for (const end = this.seconds + LONGEST_ANSWER_SECONDS; this.arrivals.areWaiting && this.seconds < end; )
      await this.frame();
  }

  /** Something is always on its way: he waits for what has been sent by now, and for the badges that follow from it. */
  private async readSlowly(): Promise<void> {
    const { sent, read } = this.arrivals;
    if (read === sent) return;
    while (this.arrivals.areWaiting && this.arrivals.read < sent) {
      await this.frame();
      const toasts = GmMgr.current?.tipsUI.getChildByName('tipsNode');
      for (const node of toasts ? shown(toasts) : []) if (textOf(node)) this.told.set(textOf(node), node);
    }
    await this.pass(BADGES_SECONDS);
  }

  /** Has the client read all that has come in one frame, as it does at a login. */
  async readAtOnce(): Promise<void> {
    await this.settled();
    while (this.arrivals.areWaiting) {
      this.arrivals.next(true);
      if (!this.arrivals.areWaiting) await this.settled();
    }
  }

  /** The phone's clock is set by so much, while the server's runs on. */
  setDeviceClock(byMs: number): void {
    this.clock.setSystemTime(this.clock.now + byMs);
    this.player.hands.offset -= byMs;
  }

  private pointOf(target: Target, seconds?: number): Promise<Vec2> {
    let last: Vec2 | string = '';
    const isStill = () => {
      const before = last;
      last = this.reach(target);
      if (typeof last === 'string' || typeof before === 'string') return undefined;
      return Math.hypot(last.x - before.x, last.y - before.y) < 2 ? last : undefined;
    };
    const why = () => `a tap on ${describeTarget(target)}: ${typeof last === 'string' ? last : 'it keeps moving'}`;
    return this.until(why, isStill, seconds);
  }

  private async frame(): Promise<void> {
    if (this.nextPage !== undefined) await this.visit(this.nextPage);
    const seconds = 1 / stage.frameRate;
    this.clock.tick(seconds * 1000);
    this.arrivals.next();
    stage.step(seconds);
    this.seconds += seconds;
    await this.settled();
    this.watcher?.pass(seconds);
    if (this.weather.cutAt && !this.isBack) await this.comeBack();
  }

  /** Loads and replies take no time on the game's clock, unless a fault holds them back. */
  private async settled(): Promise<void> {
    const deadline = realNow() + LONGEST_LOAD_MS;
    let turns = 0;
    do {
      // A module that is being compiled takes its time, and needs the processor more than this loop does.
      await (turns++ < EAGER_TURNS ? nextTurn() : new Promise((resolve) => realTimeout(resolve, 2)));
      if (realNow() > deadline) throw new Error(`A load or a web request never ends\n${this.screen()}`);
    } while (
      loader.pending + viewSource.pending > 0 ||
      this.player.isUnsettled ||
      (this.web.pending > 0 && !this.player.faults.delayMs)
    );
  }

  private async leavePage(): Promise<void> {
    if (!this.closePage) return;
    await this.settled();
    this.closePage();
    this.closePage = undefined;
    this.player.drop();
    this.arrivals.drop();
    // The timers go with the page; the time stays.
    const { now } = this.clock;
    this.clock.reset();
    this.clock.setSystemTime(now);
    await nextTurn();
  }
}

/** A stand-in for `Math.random` that always throws the same. */
function dice(): () => number {
  let state = 20_250_611;
  return () => {
    state = (state * 48_271) % 0x7fffffff;
    return state / 0x7fffffff;
  };
}
