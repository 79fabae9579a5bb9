import { isDeepStrictEqual } from 'node:util';
import type { Page, Request } from 'playwright-core';
import type { Query } from '#sandbox/feature';
import { GamePage, type Playground } from '../browser/GamePage';
import type { Target } from '../browser/probe';
import { layoutFiles } from '../build/layouts';
import { messageOf } from '../lib/files';
import type { Options, Step } from './options';
import { isPrefab, isScreen, type KeysByFile } from './subjects';

const STEP_PATIENCE_MS = 15_000;
const ANSWER_PATIENCE_MS = 3000;
/** A machine that others share can take this long over a login. */
const LOGIN_PATIENCE_MS = 90_000;

const targetOf = (text: string): Target => (text.startsWith('=') ? { text: text.slice(1) } : text);

/** How a sample's page begins. */
export type Start = [query: Query, isBeforeTheGame: boolean];

/** One page, in which one subject after another is shown and has its picture taken. */
export class Sitting {
  readonly pictures: string[] = [];
  hasFailed = false;
  /** Each line is printed once, under the first subject that it is true of. */
  private readonly told = new Set<string>();
  private game!: GamePage;
  private pages = 0;
  /** What the page was asked for with, beyond the query of the command line. */
  private ownQuery: Query = {};
  private isUsed = false;
  private readonly unanswered = new Set<Request>();

  constructor(
    private readonly playground: Playground,
    private readonly options: Options,
  ) {}

  /** Opens the page as a new player, and brings the samples into it. */
  async begin(ownQuery: Query = {}, isBeforeTheGame = false): Promise<void> {
    const { options } = this;
    const query = { ...ownQuery, ...options.query };
    await this.game?.close();
    const player = options.query.player ?? `guest${this.pages++ || ''}`;
    const game = await GamePage.open(this.playground, {
      player,
      size: options.size,
      density: options.density,
      query,
      before: (_player, page) => this.watchRequests(page),
    });
    this.game = game;
    this.ownQuery = ownQuery;
    this.isUsed = false;
    // Drawing without a graphics card is the dearest part of a page.
    await game.run('__probe.drawsOnlyWhenAsked = true');
    if (options.words.includes('page')) return game.see('root', LOGIN_PATIENCE_MS);
    const { aaa, bbb, samples } = this.playground.site.scripts;
    if (isBeforeTheGame || options.query.kit === '0') {
      await game.see('root', LOGIN_PATIENCE_MS);
      await game.run(aaa + bbb + samples);
      if (!isBeforeTheGame) await this.call('standInForLogin');
    } else {
      await game.inGame(LOGIN_PATIENCE_MS);
      await game.run(samples);
    }
    await this.rest();
    await this.call('noteTheScreen');
  }

  async keysByFile(): Promise<KeysByFile> {
    return (await this.call('sampleKeysByFile')) as KeysByFile;
  }

  /** A subject that fails still gets its picture, which often shows why. `name` is the picture's, below shots/. */
  async take(subject: string, name: string, nameOfStep: (step: string) => string): Promise<void> {
    try {
      await this.makeRoomFor(subject);
      this.isUsed = true;
      await this.show(subject);
      for (const step of this.options.steps) await this.follow(step, nameOfStep);
      await this.rest();
    } catch (error) {
      console.log(`${subject}: stopped: ${messageOf(error)}`);
      this.hasFailed = true;
    }
    await this.record(subject, name);
  }

  async startOf(subject: string): Promise<Start> {
    return [(await this.call('sampleQuery', subject)) as Query, (await this.call('sampleNeeds', subject)) === 'login'];
  }

  /** Samples that want the same state follow each other, and share a login. Those that fit the open page come first. */
  async inOrderOfLogins(keys: string[]): Promise<string[]> {
    const states = new Map<string, string>();
    for (const key of keys) {
      const [query] = await this.startOf(key);
      states.set(key, isDeepStrictEqual(query, this.ownQuery) ? '' : JSON.stringify(query));
    }
    return keys.toSorted((a, b) => states.get(a)!.localeCompare(states.get(b)!));
  }

  /** Makes room for a subject and leaves it to the watcher to open it. Every frame of the opening is drawn. */
  async watch(
    subject: string,
    watcher: (game: GamePage, open: () => Promise<void>) => Promise<unknown>,
  ): Promise<void> {
    await this.makeRoomFor(subject);
    this.isUsed = true;
    const { game } = this;
    // What the lobby still fetches, and what has piled up undrawn, is not the subject's.
    await game.evaluate(({ loader }) => loader.loadSupplements());
    await game.until('the loads to end', () => game.ask('isSettled'));
    await game.ask('drawFrame');
    await watcher(game, async () => {
      await game.run('__probe.drawsOnlyWhenAsked = __probe.savesDrawing = false');
      await this.show(subject);
      await this.rest();
      await game.run('__probe.drawsOnlyWhenAsked = true');
    });
  }

  /** Takes the picture, and says why it may be empty. */
  async record(subject: string, name: string): Promise<void> {
    const { game, options } = this;
    this.pictures.push(await game.shot(name));
    if (options.log) console.log(game.log.splice(0).join('\n'));
    const lines = [...game.errors, ...game.player.problems].map((error) => `error: ${error}`);
    if (await game.page.evaluate('!!globalThis.__probe')) {
      const top = isPrefab(subject) ? 'shot' : 'Canvas';
      lines.push(...(await game.ask('doubts', top)));
      if (options.tree) console.log(await game.ask('outline', top));
    }
    for (const line of lines) {
      if (!this.told.has(line)) console.log(`${subject}: ${line}`);
      this.told.add(line);
    }
  }

  private async show(subject: string): Promise<void> {
    if (isScreen(subject)) return;
    if (isPrefab(subject)) {
      if (!layoutFiles().has(subject)) throw new Error('no file of assets/prefab gives this prefab');
      await this.call('showPrefab', subject);
      return;
    }
    await this.call('openSample', subject, this.options.args);
    for (const view of (await this.call('sampleLooksAt', subject)) as string[])
      await this.game.see(view, STEP_PATIENCE_MS);
  }

  /** A sample that wants another state costs a new login, and so does what closing has not undone, such as a fight. */
  private async makeRoomFor(subject: string): Promise<void> {
    if (subject === 'page') return;
    const [query, isBeforeTheGame] = await this.startOf(subject);
    const fits = isDeepStrictEqual(query, this.ownQuery) && (!this.isUsed || (await this.call('restoreTheScreen')));
    if (!fits) await this.begin(query, isBeforeTheGame);
  }

  private watchRequests(page: Page): void {
    const { unanswered } = this;
    unanswered.clear();
    page.on('request', (request) => unanswered.add(request));
    page.on('requestfinished', (request) => unanswered.delete(request));
    page.on('requestfailed', (request) => unanswered.delete(request));
  }

  /** The loader does not know of web requests, and a window that waits for one is empty. */
  private async rest(): Promise<void> {
    await this.call('comeToRest');
    if (this.unanswered.size === 0) return;
    await this.game.until('the answers', () => this.unanswered.size === 0, ANSWER_PATIENCE_MS).catch(() => {});
    await this.call('comeToRest');
  }

  private async follow({ kind, value }: Step, nameOfStep: (step: string) => string): Promise<void> {
    const { game } = this;
    const steps: Record<Step['kind'], () => Promise<unknown>> = {
      see: () => game.see(targetOf(value), STEP_PATIENCE_MS),
      tap: () => game.tap(targetOf(value), STEP_PATIENCE_MS),
      type: () => game.type(targetOf(value.split(':')[0]), value.slice(value.indexOf(':') + 1)),
      wait: () => game.page.waitForTimeout(Number(value)),
      shot: async () => {
        await this.rest();
        this.pictures.push(await game.shot(nameOfStep(value)));
      },
      eval: async () => {
        const result = await game.run(`{ with (__probe.client) eval(${JSON.stringify(value)}) }`);
        if (result !== undefined) console.dir(result, { depth: 2 });
      },
    };
    await steps[kind]();
  }

  private call(name: keyof typeof import('../browser/showcase'), ...args: unknown[]): Promise<unknown> {
    // Not through `client`: gathering every export of the game would count in a measured frame.
    return this.game.run(`__probe.modules['tools/browser/showcase.ts'].${name}(...${JSON.stringify(args)})`);
  }
}
