import { randomUUID } from 'node:crypto';
import { join } from 'node:path';
import type { Browser, Page } from 'playwright-core';
import type * as engine from '#engine';
import type { Player } from '#sandbox/feature';
import type { Sandbox } from '#sandbox/startSandbox';
import type { Site } from '../build/buildSite';
import { REGISTRY } from '../build/layers';
import { ROOT } from '../lib/files';
import type { Probe, Target } from './probe';
import { signIn } from './signIn';
import { START_TIME } from './startTime';

/** What `evaluate` hands over: the engine's exports and, by the type given, those of any module of the client. */
export type Client<Exports = unknown> = typeof engine & { screen: engine.Screen } & Exports;

/** What pages are opened in. */
export interface Playground {
  browser: Browser;
  sandbox: Sandbox;
  site: Site;
}

export interface Visit {
  /** A player of their own when absent. */
  player?: string;
  query?: Record<string, string | number>;
  size?: { width: number; height: number };
  /** Screen pixels per CSS pixel. */
  density?: number;
  userAgent?: string;
  /** Runs before the page is asked for: the place for faults and for a player's state. */
  before?(player: Player, page: Page): unknown;
}

type ProbeMethod = {
  [Name in keyof Probe]: Probe[Name] extends (...args: never[]) => unknown ? Name : never;
}[keyof Probe];

const PATIENCE_MS = 30_000;
const SETTLE_PATIENCE_MS = 10_000;
const POLL_MS = 50;
const DRAG_STEPS = 8;
const LOOK_MS = 400;
const SAME_PLACE = 60;

const describe = (target: Target) => (typeof target === 'string' ? `"${target}"` : `the text "${target.text}"`);

/** The game in one browser page, played as a player would: with the real mouse and keyboard, by what is shown. */
export class GamePage {
  /** Console errors and uncaught exceptions. */
  readonly errors: string[] = [];
  /** Every console line. */
  readonly log: string[] = [];
  private last = { x: 0, y: 0, at: 0 };

  private constructor(
    private readonly playground: Playground,
    readonly page: Page,
    /** The sandbox's side of this page: state, clock, faults, frames. */
    readonly player: Player,
  ) {
    page.on('pageerror', (error) => this.errors.push(error.stack ?? error.message));
    page.on('console', (message) => {
      this.log.push(message.text());
      if (message.type() === 'error') this.errors.push(`${message.text()} (${message.location().url})`);
    });
  }

  /** Opens the page in a browser profile of its own. */
  static async open(playground: Playground, visit: Visit = {}): Promise<GamePage> {
    const context = await playground.browser.newContext({
      viewport: visit.size ?? { width: 720, height: 1280 },
      deviceScaleFactor: visit.density,
      userAgent: visit.userAgent,
      locale: 'zh-CN',
    });
    // The TypeScript runner wraps named functions in this helper, also those that are sent to the page as text.
    await context.addInitScript('globalThis.__name = (named) => named;');
    const { world } = playground.sandbox;
    const name = visit.player ?? `p${randomUUID().slice(0, 8)}`;
    const isNew = !world.players.has(name);
    const player = world.player(name);
    // Popups and shops hang on the hour and the weekday.
    if (isNew) player.setNow(START_TIME);
    const game = new GamePage(playground, await context.newPage(), player);
    await visit.before?.(player, game.page);
    await game.visit(visit.query);
    return game;
  }

  /** Asks for the page, again with the same storage and cache when it was open before. */
  async visit(query: Visit['query'] = {}): Promise<void> {
    const pairs = Object.entries({ player: this.player.name, ...query }).map(([key, value]) => [key, String(value)]);
    await this.page.goto(`${this.playground.sandbox.address}/?${new URLSearchParams(pairs)}`);
  }

  close(): Promise<void> {
    return this.page.context().close();
  }

  /** Waits until `check` answers something truthy, and gives that. */
  async until<T>(
    what: string | (() => string),
    check: () => T | Promise<T>,
    ms = PATIENCE_MS,
  ): Promise<NonNullable<T>> {
    for (const deadline = Date.now() + ms; Date.now() < deadline; await this.page.waitForTimeout(POLL_MS)) {
      const answer = await check();
      if (answer) return answer;
    }
    const trouble = [...this.errors, ...this.player.problems].slice(0, 5).map((line) => `\n  ${line}`);
    throw new Error(`Waited ${ms / 1000} s in vain for ${typeof what === 'string' ? what : what()}${trouble.join('')}`);
  }

  /** A path is names joined by "/", each any depth below the one before: "LoginView/start". */
  shows(target: Target): Promise<boolean> {
    return this.ask('shows', target);
  }

  async see(target: Target, ms?: number): Promise<void> {
    await this.until(describe(target), () => this.shows(target), ms);
  }

  async gone(target: Target, ms?: number): Promise<void> {
    await this.until(`${describe(target)} to go`, async () => !(await this.shows(target)), ms);
  }

  /** Waits until the login view has come and gone. */
  async inGame(ms?: number): Promise<void> {
    const goOn = new URL(this.page.url()).searchParams.has('shell') ? signIn(this) : undefined;
    const isIn = async () => ((await this.shows('root')) && !(await this.shows('root/loginUI'))) || (await goOn?.());
    await this.until('the login to end', isIn, ms);
  }

  /** The texts shown at and below a node; everywhere when no path is given. */
  texts(path = ''): Promise<string[]> {
    return this.ask('texts', path);
  }

  /** Clicks the middle of a node, once it is shown, stands still and has nothing in front of it. */
  async tap(target: Target, ms?: number): Promise<void> {
    const { x, y } = await this.pointOf(target, ms);
    const { last } = this;
    // The game takes a second tap in the same place for a slip of the finger, unless the player has had time to look.
    const early = last.at + LOOK_MS - Date.now();
    if (early > 0 && Math.hypot(x - last.x, y - last.y) < SAME_PLACE) await this.page.waitForTimeout(early);
    this.last = { x, y, at: Date.now() };
    await this.page.mouse.click(x, y);
  }

  /** Drags from the middle of a node by so many window pixels, y down, and rests before it lets go. */
  async drag(target: Target, dx: number, dy: number, restMs = 200): Promise<void> {
    const { x, y } = await this.pointOf(target);
    await this.page.mouse.move(x, y);
    await this.page.mouse.down();
    await this.page.mouse.move(x + dx, y + dy, { steps: DRAG_STEPS });
    await this.page.waitForTimeout(restMs);
    await this.page.mouse.up();
  }

  /** Taps an edit box, replaces its text as an input method would, and leaves it. */
  async type(target: Target, text: string): Promise<void> {
    await this.tap(target);
    const field = this.page.locator('input:focus, textarea:focus');
    await field.selectText();
    await this.page.keyboard.insertText(text);
    await field.blur();
  }

  /** Runs in the page, so it sees nothing of the test but `argument`: `({ RoleM }: Client<typeof import(...)>) => ...`. */
  async evaluate<Exports, Result, Argument = undefined>(
    run: (client: Client<Exports>, argument: Argument) => Result,
    argument?: Argument,
  ): Promise<Awaited<Result>> {
    return this.run(`(${run})(__probe.client, ${JSON.stringify(argument)})`) as Promise<Awaited<Result>>;
  }

  /** Calls a method of the probe. */
  ask<Name extends ProbeMethod>(
    name: Name,
    ...args: Parameters<Probe[Name]>
  ): Promise<Awaited<ReturnType<Probe[Name]>>> {
    return this.run(`__probe.${name}(...${JSON.stringify(args)})`) as Promise<Awaited<ReturnType<Probe[Name]>>>;
  }

  /** Evaluates an expression in the page, once the engine script has run. */
  async run(expression: string): Promise<unknown> {
    const hasProbe = await this.page.evaluate('!!globalThis.__probe').catch(() => false);
    if (!hasProbe) {
      const hasEngine = () => this.page.evaluate(`globalThis.${REGISTRY}?.scripts.main`).catch(() => false);
      await this.until('the engine script', hasEngine);
      await this.page.evaluate(this.playground.site.scripts.probe);
    }
    return this.page.evaluate(expression);
  }

  /** Writes shots/<name>.png, once nothing is loading and all texts are drawn, and gives its path. */
  async shot(name: string): Promise<string> {
    const path = join(ROOT, 'shots', `${name}.png`);
    if (
      await this.page.evaluate(
        `globalThis.${REGISTRY}?.modules['assets/script/page/IndexGlobal.ts'].IndexGlobal.mainSceneInited`,
      )
    ) {
      await this.until('the loads to end', () => this.ask('isSettled'), SETTLE_PATIENCE_MS).catch(() => {});
      await this.ask('drawFrame');
    }
    await this.page.screenshot({ path });
    return path;
  }

  /** Takes the errors that a test provokes on purpose off the list, and gives them. */
  takeErrors(pattern: RegExp): string[] {
    const taken = this.errors.filter((error) => pattern.test(error));
    this.errors.splice(0, this.errors.length, ...this.errors.filter((error) => !pattern.test(error)));
    return taken;
  }

  private pointOf(target: Target, ms?: number): Promise<engine.Vec2> {
    let last: engine.Vec2 | string = '';
    const isStill = async () => {
      const before = last;
      last = await this.ask('tapPoint', target);
      if (typeof last === 'string' || typeof before === 'string') return undefined;
      return Math.hypot(last.x - before.x, last.y - before.y) < 2 ? last : undefined;
    };
    const why = () => `a tap on ${describe(target)}: ${typeof last === 'string' ? last : 'it keeps moving'}`;
    return this.until(why, isStill, ms);
  }
}
