import { createHash } from 'node:crypto';
import { isDeepStrictEqual } from 'node:util';
import { BlockTouches, census, isValid, type Node, stage, touches } from '#engine';
import { GmMgr } from '#m/mgr/GmMgr';
import { ResMgr } from '#m/mgr/ResMgr';
import { E } from '#m/net/E';
import { GmPcy } from '#m/pcy/GmPcy';
import { MsgToast } from '#m/ui/MsgToast';
import type { Sample } from '#m/ui/samples';
import { WinFrm } from '#m/ui/WinFrm';
import type { Feature } from '#sandbox/feature';
import { shown, textOf } from '../browser/Sight';
import { isImagined } from '../laws/imagine';
import { messageOf } from '../lib/files';
import { fingerprintOf, isTab, promisesAnEffect, tapHasEffect, tappablesOf } from './buttons';
import type { Finding, Inspection } from './Finding';
import { flawsOf, rawTextsOf } from './flaws';
import { lobbyButtons } from './LobbyTaps';
import { RoadBook } from './RoadBook';
import { CLOSING_SECONDS, NO_SUCH, OF_THE_SESSION, SampleGame } from './SampleGame';
import { watchStrength } from './strength';

const TAP_SECONDS = 0.6;
/** A tab, a button on its page, the confirmation. */
const DEEPEST = 3;
const MOST_TAPS = 80;
/** Something may be made once and kept for good. A leak grows in every round. */
const LEAK_ROUNDS = 4;
const MOST_NEIGHBOURS = 3;
const RESET_SECONDS = 0.4;
/** Half the usual rate shows the same, once the sample has been looked at. A login sets the usual one. */
const TAPPING_FRAME_RATE = 15;
/** The gain in strength, told at the login, goes by itself. */
const PASSING = 'ZhanLiUp';
/** The game has a clock of its own. */
const realNow = performance.now.bind(performance);

/** The keys of the buttons that are tapped one after the other. */
type Way = string[];

/** What the screen showed after some taps. */
interface Stand {
  way: Way;
  trail: string[];
  views: Node[];
  fingerprint: string;
}

/** What a tap has led to. */
interface Outcome {
  /** Stands for all that the player then sees and the sandbox knows. */
  sight: string;
  /** The keys of the buttons that can be tapped next. */
  next: string[];
}

/** By the sight before the tap and the button's key. */
export type Outcomes = Map<string, Outcome>;

/** Audits one sample in a headless game: opens it, looks, taps what can be tapped, and counts what closing leaves. */
export class Inspector extends SampleGame {
  private firstButtons: string[] = [];
  /** The windows that lie under what the sample opens. Their own samples tap them. */
  private covered = new Set<string>();
  /** Where the last way led before its last tap. */
  private stand?: Stand;
  /** The game was set back to its start, which may have failed to reach all of it. */
  private isReset = false;
  private requestsWhenSpent?: number;
  /** What the sample shows in a new game. */
  private firstPrint = '';
  /** All that the server has told up to the lobby. */
  private loginData: Uint8Array[] = [];
  private storedAtStart: [string, string][] = [];
  private readonly book = new RoadBook();
  private payments = 0;
  private readonly lobbyButtons: string[] = [];
  private readonly tapped = new Set<string>();
  private readonly untapped = new Set<string>();

  private constructor(
    key: string,
    sample: Sample,
    /** Absent, every tap is made, and no game is used again. */
    private readonly outcomes?: Outcomes,
  ) {
    super(key, sample);
  }

  /** What a tap at the same sight has led to in another sample of these `outcomes` is not tried again. */
  static async inspect(key: string, sample: Sample, outcomes: Outcomes = new Map()): Promise<Inspection> {
    const inspection = await Inspector.play(key, sample, outcomes);
    if (inspection.findings.length === 0) return inspection;
    // Only new games prove a finding. What does not exist is asked for once in a process, and needs no proof.
    const proven = await Inspector.play(key, sample);
    const missing = inspection.findings.filter(({ what }) => what.startsWith(NO_SUCH));
    const isNew = ({ what }: Finding) => !proven.findings.some((other) => other.what === what);
    return { ...proven, findings: [...missing.filter(isNew), ...proven.findings] };
  }

  private static async play(key: string, sample: Sample, outcomes?: Outcomes): Promise<Inspection> {
    const inspector = new Inspector(key, sample, outcomes);
    try {
      await inspector.run();
    } catch (error) {
      inspector.note({ kind: 'error', what: messageOf(error) });
    } finally {
      await inspector.game?.close();
      inspector.book.close();
    }
    const { findings, taps, tapped, untapped, book, lobbyButtons } = inspector;
    return {
      findings: [...findings.values()],
      taps,
      layouts: [...book.layouts],
      roads: book.all,
      lobbyButtons,
      tapped: [...tapped],
      covered: [...untapped],
    };
  }

  /** The milliseconds of the longest frame in opening the sample, in a new game whose code has run once before. */
  static async time(key: string, sample: Sample): Promise<number> {
    const inspector = new Inspector(key, sample);
    const frames: number[] = [];
    let lap = stopwatch();
    const onFrameEnd = () => {
      frames.push(lap());
      lap = stopwatch();
    };
    try {
      await inspector.newGame();
      await inspector.open();
      await inspector.newGame();
      stage.on('frame-end', onFrameEnd);
      lap = stopwatch();
      await inspector.open();
    } finally {
      stage.off('frame-end', onFrameEnd);
      await inspector.game?.close();
    }
    return Math.max(...frames);
  }

  private async run(): Promise<void> {
    await this.newGame();
    if (this.sample.needs !== 'login') this.lobbyButtons.push(...lobbyButtons().keys());
    this.book.stand([...this.lobby]);
    this.book.start([], []);
    await this.open();
    this.book.open(this.own);
    this.book.stand(this.own.filter(({ name }) => this.sample.look?.includes(name)));
    this.look();
    if (this.own.length === 0 && !MsgToast.I().curFlyP?.childrenCount) {
      return this.note({ kind: 'empty', what: `the sample shows nothing\n${this.game.screen()}` });
    }
    this.firstButtons = this.ownButtons();
    this.firstPrint = fingerprintOf(this.own);
    this.tellCovered();
    const first = this.sight();
    await this.countLeaks();
    await this.openTall(() => this.look());
    this.markStart();

    const known = new Set(this.firstButtons);
    const ways = this.firstButtons.map((button) => ({ way: [button], sight: first }));
    let tries = 0;
    for (const { way, sight } of ways) {
      if (tries === MOST_TAPS || (this.outcomes && this.findings.size > 0)) break;
      const id = `${sight} ${way[way.length - 1]}`;
      const outcome = this.outcomes?.get(id) ?? (await this.tap(way, id));
      if (!outcome) continue;
      tries++;
      this.outcomes?.set(id, outcome);
      const next = outcome.next.filter((button) => !known.has(button));
      for (const button of next) known.add(button);
      if (way.length < DEEPEST) ways.push(...next.map((button) => ({ way: [...way, button], sight: outcome.sight })));
    }
  }

  /** `origin` is the tap that has changed the sandbox's state, if one has. */
  private sight(origin = ''): string {
    const own = this.own.filter(isValid).map(nameOfWindow);
    const all = [JSON.stringify(this.sample.query), origin, own, fingerprintOf(this.views())];
    return createHash('sha1').update(all.join()).digest('base64');
  }

  /** Gives the buttons that the tap leads on to. Other windows are looked at, but tapped by their own samples. */
  private async tap(way: Way, id: string, mayStay = true): Promise<Outcome | undefined> {
    const stayed = mayStay ? await this.stay(way) : undefined;
    const button = stayed ?? (await this.bringUp(way));
    if (!button) return undefined;
    const name = this.describe(button);
    this.trail.push(name);
    const isPromising = promisesAnEffect(button);
    const hidden = windowBehindPopups();
    const flawsOfStrength = watchStrength(this.views(), name);
    const paidBefore = this.payments;
    const hasEffect = await this.press(button);
    for (const flaw of flawsOfStrength(this.payments > paidBefore)) this.note(flaw);
    const behind = hidden();
    if (behind) this.note({ kind: 'behind', what: `${name} opens ${behind}` });
    // The tap before may have begun a pause that no picture shows.
    if (stayed && isPromising && !hasEffect) return this.tap(way, id, false);
    this.taps++;
    this.look();
    const next = [...tappablesOf(this.views())].filter(
      ([, node]) =>
        node.name === 'confirm' ||
        this.own.some((view) => node.isWithin(view) && !this.covered.has(nameOfWindow(view))),
    );
    const sight = this.sight(this.isSpent() ? id : '');
    if (isPromising && !hasEffect && !(await this.wakes(way, button))) {
      this.trail = [];
      this.note({ kind: 'dead', what: `${name} does nothing` });
    }
    return { sight, next: next.map(([key]) => key) };
  }

  private async press(button: Node): Promise<boolean> {
    // What follows a frame later: a list is filled or scrolls. Numbers aside, since a countdown runs by itself.
    const stateOf = (node: Node) =>
      node.$ScrollView ? JSON.stringify(node.$ScrollView.getScrollOffset()) : textOf(node).replace(/\d/g, '');
    const words = () => this.views().flatMap(shown).map(stateOf).filter(Boolean).join();
    const state = () => [words(), this.requests(), this.game.trouble.length].join();
    const before = state();
    this.book.leave(button, this.views(), !this.own.some((view) => button.isWithin(view)));
    await this.game.pause();
    const atOnce = tapHasEffect(button);
    await this.play(TAP_SECONDS);
    this.book.arrive(this.views());
    return atOnce || state() !== before;
  }

  /** "Fewer" at the least amount does nothing, and so does the page that is open; after a neighbour they must. */
  private async wakes(way: Way, button: Node): Promise<boolean> {
    const near = button.parent?.parent ?? button;
    const others = [...tappablesOf(this.views())].filter(([, node]) => node !== button && node.isWithin(near));
    others.sort(([, a], [, b]) => Number(b.parent === button.parent) - Number(a.parent === button.parent));
    for (const [other] of others.slice(0, MOST_NEIGHBOURS)) {
      const again = await this.follow([...way.slice(0, -1), other, ...way.slice(-1)]);
      if (again && (await this.press(again))) return true;
    }
    return false;
  }

  /** Many a tap only opens another window or a toast. Once that is closed, the next button needs no new opening. */
  private async stay(way: Way): Promise<Node | undefined> {
    const { stand } = this;
    if (!stand || !isDeepStrictEqual(stand.way, way.slice(0, -1))) return undefined;
    const isAsItStood = () => fingerprintOf(stand.views) === stand.fingerprint;
    if (!isAsItStood() || this.isSpent()) return undefined;
    await this.close(this.newViews().filter((view) => !stand.views.includes(view)));
    if (!isAsItStood() || this.isSpent()) return undefined;
    this.trail = [...stand.trail];
    return tappablesOf(this.views()).get(way[way.length - 1]);
  }

  /** A request may have spent something or begun a fight. */
  private isSpent(): boolean {
    if (![...this.lobby].every(isValid)) return true;
    if (this.requests() === this.requestsAtStart) return false;
    if (this.requests() === this.requestsWhenSpent) return true;
    if (this.findings.size > 0 || !this.stands() || this.server.hasChanged) {
      this.requestsWhenSpent = this.requests();
      return true;
    }
    this.requestsAtStart = this.requests();
    return false;
  }

  private stands(): boolean {
    return [...this.lobby].every((node) => isValid(node) && (node.active || node.name === PASSING));
  }

  /** A login costs more than most taps. Instead the server forgets what has happened, and tells everything once more. */
  private async reset(): Promise<boolean> {
    if (!this.outcomes || !this.stands() || this.findings.size > 0) return false;
    this.isReset = true;
    this.server.restore();
    this.game.stored.clear();
    for (const [key, text] of this.storedAtStart) this.game.stored.set(key, text);
    for (const bytes of this.loginData) this.game.player.sendRaw(bytes);
    await this.game.readAtOnce();
    await this.play(RESET_SECONDS);
    if (this.forgetTrouble()) return false;
    if (this.newViews().length > 0) await this.close();
    return this.stands();
  }

  /** A game that was set back may trip over what no player meets. Gives whether it has. */
  private forgetTrouble(): boolean {
    const { errors, player } = this.game;
    return errors.splice(0).length + player.problems.splice(0).length > 0;
  }

  /** What the sample itself asks for belongs to its start. */
  private markStart(): void {
    if (this.requests() !== this.requestsAtStart) this.server.mark();
    this.requestsAtStart = this.requests();
    this.requestsWhenSpent = undefined;
  }

  /** Opens the sample afresh and gives the last button of the way, with all before it tapped. */
  private async bringUp(way: Way): Promise<Node | undefined> {
    const button = await this.follow(way);
    if (button) return button;
    await this.newGame();
    return this.follow(way);
  }

  private async follow(way: Way): Promise<Node | undefined> {
    await this.close();
    // A standing view is not closed, and a tap may have unfolded it.
    const hasMoved = this.sample.look && !isDeepStrictEqual(this.ownButtons(), this.firstButtons);
    if (hasMoved || (this.isSpent() && !(await this.reset()))) await this.newGame();
    stage.frameRate = TAPPING_FRAME_RATE;
    await this.open();
    if (this.isReset && (this.forgetTrouble() || fingerprintOf(this.own) !== this.firstPrint)) {
      await this.newGame();
      await this.open();
    }
    this.markStart();
    for (const [step, key] of way.entries()) {
      const button = tappablesOf(this.views()).get(key);
      if (!button) return undefined;
      if (step === way.length - 1) {
        const views = this.views();
        this.stand = { way: way.slice(0, -1), trail: [...this.trail], views, fingerprint: fingerprintOf(views) };
        return button;
      }
      this.trail.push(this.describe(button));
      await this.press(button);
    }
    return undefined;
  }

  private async countLeaks(): Promise<void> {
    const round = async () => {
      for (const tab of [...tappablesOf(this.own).values()].filter(isTab)) {
        await this.game.pause();
        if (tab.activeInHierarchy) touches.tap(tab);
        await this.play(CLOSING_SECONDS);
      }
      await this.close();
      return this.counts();
    };
    let last = await round();
    let growing = Object.keys(last) as (keyof typeof last)[];
    let gains: string[] = [];
    for (let rounds = 0; rounds < LEAK_ROUNDS && growing.length > 0; rounds++) {
      await this.open();
      const now = await round();
      growing = growing.filter((kind) => now[kind] > last[kind]);
      gains = growing.map((kind) => `${kind} +${now[kind] - last[kind]}`);
      last = now;
    }
    if (gains.length > 0) this.note({ kind: 'leak', what: `each opening leaves ${gains.join(', ')}` });
    this.markStart();
  }

  private counts() {
    const sum = (numbers: number[]) => numbers.reduce((total, number) => total + number, 0);
    const { nodes, listeners, timers, actions } = census;
    return {
      nodes: nodes - GmPcy.I.labelPool.size(),
      listeners,
      timers,
      actions,
      busListeners: E.I.listenerCount,
      pageTimers: this.game.pageTimers,
      prefabUses: sum([...ResMgr.I.uses.resCount.values()].map(({ use }) => use)),
      pictureUses: sum([...ResMgr.I.uses.sfUseCount.values()].map(({ use }) => use)),
    };
  }

  protected override async newGame(): Promise<void> {
    await super.newGame();
    const features = this.game.player.world.features as Feature[];
    features.push({ onSpent: () => void (isImagined() || this.payments++) });
    this.isReset = false;
    const told = this.game.player.frames.filter(({ from, name }) => from === 'server' && !OF_THE_SESSION.test(name));
    this.loginData = told.map(({ bytes }) => bytes);
    this.storedAtStart = [...this.game.stored];
  }

  protected override async open(): Promise<void> {
    this.stand = undefined;
    await super.open();
  }

  private ownButtons(): string[] {
    return [...tappablesOf(this.own.filter(isValid)).keys()];
  }

  /** A popup closes at a tap, and then the whole window below would be tapped once more for each popup. */
  private tellCovered(): void {
    const reached = [...tappablesOf(this.own).values()];
    const hasButton = (view: Node) => reached.some((node) => node.isWithin(view));
    for (const [place, view] of this.own.entries()) {
      const isCovered = !hasButton(view) && this.own.slice(place + 1).some(hasButton);
      if (isCovered) this.covered.add(nameOfWindow(view));
      const seen = isCovered ? [view, ...pagesOf(view)] : shown(view);
      for (const { prefabInfo } of seen) {
        if (prefabInfo) (isCovered ? this.untapped : this.tapped).add(prefabInfo.fileId);
      }
    }
  }

  private look(): void {
    const toasts = MsgToast.I().curFlyP;
    for (const flaw of [...this.views().flatMap(flawsOf), ...(toasts ? rawTextsOf(toasts) : [])]) this.note(flaw);
    this.noteTrouble();
  }
}

/** Call the result after a tap: names the window that it has opened behind a popup of before. */
function windowBehindPopups(): () => string | undefined {
  const { topUI, defaultUI } = GmMgr.I;
  const isShown = (node: Node) => isValid(node) && node.active;
  const popups = topUI.children.filter(
    (node) => isShown(node) && node.getComponentsInChildren(BlockTouches).length > 0,
  );
  const known = new Set(defaultUI.children.filter(isShown));
  return () => {
    const window = defaultUI.children.find(
      (node) => isShown(node) && !known.has(node) && node.getComponentsInChildren(WinFrm).length > 0,
    );
    const over = popups.find((popup) => isShown(popup) && popup.parent === topUI);
    return window && over && `${nameOfWindow(window)} behind ${nameOfWindow(over)}`;
  };
}

/** Frames are all called the same, and are told apart by their page. */
export function nameOfWindow(view: Node): string {
  return [view, ...pagesOf(view)].map(({ name }) => name).join();
}

function pagesOf(view: Node): readonly Node[] {
  return view.getComponent(WinFrm)?.content.children ?? [];
}

/** The clock also counts other programs, and the processor time also the compiler's threads: the lesser is nearer. */
function stopwatch(): () => number {
  const time = realNow();
  const usage = process.cpuUsage();
  return () => {
    const { user, system } = process.cpuUsage(usage);
    return Math.min(realNow() - time, (user + system) / 1000);
  };
}
