import { DESIGN_SIZE, loader, type Node, type Size, stage } from '#engine';
import { GmMgr } from '#m/mgr/GmMgr';
import { CmpBse } from '#m/ui/CmpBse';
import { MsgToast } from '#m/ui/MsgToast';
import type { Sample } from '#m/ui/samples';
import { shown, textOf } from '../browser/Sight';
import { HeadlessGame, quietly } from '../headless/HeadlessGame';
import type { Finding, Flaw } from './Finding';
import { nameOf } from './flaws';
import { ServerState } from './ServerState';

const OPENING_SECONDS = 1;
export const CLOSING_SECONDS = 0.4;
/** Long enough for the clouds to part, and for the pool of spare text nodes to fill. */
const LOBBY_SECONDS = 2;
const STACK_LINES = 4;
/** So begins what names a missing file. */
export const NO_SUCH = 'there is no';
const TALL_PHONE: Size = { width: 390, height: 844 };
/** These end or begin a session, so a server never sends them to a player who is in the game. */
export const OF_THE_SESSION = /^S2C(Login|LoginDone|LoginStart|ReLogin|Ping|ChangeMap)$/;

/** One sample in a headless game of its own: opens and closes it, and keeps what is found. */
export class SampleGame {
  protected game!: HeadlessGame;
  /** What lay on the layers before the sample was opened. */
  protected lobby = new Set<Node>();
  /** The views that the sample itself has opened. */
  protected own: Node[] = [];
  protected server!: ServerState;
  protected requestsAtStart = 0;
  /** The taps since the opening, in words. */
  protected trail: string[] = [];
  protected readonly findings = new Map<string, Finding>();
  protected taps = 0;

  protected constructor(
    protected readonly key: string,
    protected readonly sample: Sample,
  ) {}

  protected async newGame(): Promise<void> {
    if (this.game) this.noteTrouble();
    await this.game?.close();
    this.trail = [];
    this.own = [];
    this.game = await HeadlessGame.create();
    await this.game.open(quietly(this.sample.query ?? {}));
    await this.arrive();
    this.server = new ServerState(this.game.player);
    this.requestsAtStart = this.requests();
  }

  protected async arrive(): Promise<void> {
    if (this.sample.needs === 'login') await this.game.see('root');
    else await this.game.inGame();
    await this.play(LOBBY_SECONDS);
    this.lookAround();
  }

  /** A look is worth nothing while the client still reads what it is to show. */
  protected async play(seconds: number): Promise<void> {
    await this.game.pass(seconds);
    await this.game.readOn();
  }

  /** What stands now is the lobby. */
  protected lookAround(): void {
    this.lobby = new Set(onLayers().filter((node) => node.active));
  }

  protected async open(): Promise<void> {
    this.trail = [];
    // Not awaited: it may itself be waiting for frames.
    void (async () => this.sample.open())().catch((error) => console.error('the sample threw:', error));
    const named: Node[] = [];
    for (const path of this.sample.look ?? []) named.push(await this.game.see(path));
    await this.play(OPENING_SECONDS);
    this.own = [...new Set([...named, ...this.newViews()])];
  }

  protected async close(views = this.newViews()): Promise<void> {
    for (const view of views) {
      view.getComponent(CmpBse)?.colse();
      if (view.hideOnClose) view.active = false;
      else view.destroy();
    }
    MsgToast.I().msgList.length = 0;
    MsgToast.I().curFlyP?.clearChildren();
    await this.play(CLOSING_SECONDS);
    this.noteTrouble();
  }

  /** There a window has room to fill, and what stands beside the lobby another place. */
  protected async openTall(look: () => void): Promise<void> {
    const fit = (size: Size) => {
      stage.windowSize = { ...size };
      stage.emit('window-resize');
    };
    fit(TALL_PHONE);
    await this.open();
    this.trail = [`at ${TALL_PHONE.width} x ${TALL_PHONE.height}`];
    look();
    await this.close();
    fit(DESIGN_SIZE);
  }

  protected newViews(): Node[] {
    return onLayers().filter((node) => node.active && !node.forever && !this.lobby.has(node));
  }

  protected views(): Node[] {
    return [...new Set([...this.own.filter((view) => view.activeInHierarchy), ...this.newViews()])];
  }

  protected noteTrouble(): void {
    const { errors, player } = this.game;
    for (const error of errors.splice(0)) {
      if (!error.includes('no feature answers')) {
        this.note({ kind: 'error', what: error.split('\n').slice(0, STACK_LINES).join('\n') });
      }
    }
    for (const what of player.problems.splice(0)) this.note({ kind: 'unanswered', what });
    for (const missing of loader.missing) {
      this.note({ kind: missing.startsWith('prefab') ? 'no layout' : 'stand-in', what: `${NO_SUCH} ${missing}` });
    }
    loader.missing.clear();
  }

  protected note(flaw: Flaw): void {
    const isMeant = this.sample.except?.some(({ kind, at }) => kind === flaw.kind && flaw.what.includes(at));
    // Once for all rows of a list, and for all seconds of a countdown.
    const id = `${flaw.kind} ${flaw.what.replace(/"[^"]*"|\d+/g, '')}`;
    if (isMeant || this.findings.has(id)) return;
    this.findings.set(id, { ...flaw, where: [this.key, ...this.trail].join(' > ') });
  }

  protected describe(button: Node): string {
    const text = shown(button).map(textOf).find(Boolean);
    return text ? `${nameOf(button)} "${text.slice(0, 12)}"` : nameOf(button);
  }

  protected requests(): number {
    const { frames, webRequests } = this.game.player;
    const sent = frames.filter(({ from, name }) => from === 'client' && name !== 'C2SPing');
    return sent.length + webRequests.filter(({ path }) => !path.startsWith('/r/')).length;
  }
}

/** Not the map's layers: name plates walk over each other and off the screen, as do the lines of the chat. */
export function onLayers(): Node[] {
  const root = GmMgr.current;
  const layers = root?.node.children.filter((layer) => ![root.map, root.mapMJ, root.mapSY].includes(layer));
  return layers?.flatMap((layer) => layer.children).filter(({ name }) => name !== 'Danmu') ?? [];
}
