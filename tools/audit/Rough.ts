import { centreOf, isValid, type Node, touches } from '#engine';
import { GmMgr } from '#m/mgr/GmMgr';
import { RoleM } from '#m/mgr/RoleM';
import { GENERAL_REFUSAL, MsgToast } from '#m/ui/MsgToast';
import { OpenRequests, type Outcomes, replyOf } from '#m/ui/OpenRequests';
import type { Sample } from '#m/ui/samples';
import type { LoggedFrame } from '#sandbox/core/Player';
import type { MessageId, RequestId } from '#types/proto';
import { shown } from '../browser/Sight';
import { Swaps } from '../headless/Swaps';
import { messageOf } from '../lib/files';
import { isTab, promisesAnEffect, tappablesOf } from './buttons';
import type { Inspection } from './Finding';
import { obeyedMarkupOf } from './flaws';
import { OF_THE_SESSION, SampleGame } from './SampleGame';

const MOST_BUTTONS = 40;
/** The first few people also stand in samples, written by hand. */
const FAMOUS = 5;
const MOST_QUESTIONS = 2;
const IMPATIENT_TAPS = 3;
const BETWEEN_TAPS_SECONDS = 0.2;
/** More than the client waits for any answer. */
const LONGEST_WAIT_SECONDS = 32;
/** In which the page may tell that none has come. */
const TELLING_SECONDS = 2;
const REPLY_SECONDS = 1;
const SETTLING_SECONDS = 0.5;
const RETURN_SECONDS = 90;
const SUCCESS = /成功|恭喜/;

/** The keys of a tab, if need be, and of a button on its page. */
type Way = string[];

interface Asked {
  request: MessageId;
  reply: MessageId;
}

/**
 * Opens one sample while server and line misbehave: replies fail to come, refuse, come twice or empty, and people have
 * markup in their names.
 */
export class Rough extends SampleGame {
  /** Many samples open the same window, each at another page. */
  static readonly tried = new Set<string>();
  /** The spending requests that have gone out since the last look. */
  private readonly asked: Asked[] = [];
  /** They go out with every tap. */
  private readonly steps = new Set<MessageId>();
  private readonly toasts: string[] = [];
  /** The server is deaf to all taps, so its state changes only when a request is tried out on it. */
  private isSpent = false;
  /** Of the computer-played people, who all have markup in theirs. */
  private readonly names = new Set<string>();

  static async inspect(key: string, sample: Sample): Promise<Pick<Inspection, 'findings' | 'taps'>> {
    const rough = new Rough(key, sample);
    const swaps = await rough.listen();
    try {
      if (sample.needs !== 'login') await rough.run();
    } catch (error) {
      rough.note({ kind: 'error', what: messageOf(error) });
    } finally {
      await rough.game?.close();
      swaps.restore();
    }
    return { findings: [...rough.findings.values()], taps: rough.taps };
  }

  private async listen(): Promise<Swaps> {
    const swaps = new Swaps();
    const { asked, steps, toasts } = this;
    const { ask } = OpenRequests.prototype;
    swaps.set(OpenRequests.prototype, {
      ask(this: OpenRequests, request: RequestId, message: never, outcomes?: Outcomes<never>) {
        const isSent = ask.call(this, request, message, outcomes);
        if (isSent) asked.push({ request, reply: replyOf(request) });
        if (outcomes?.repeats) steps.add(request);
        return isSent;
      },
    });
    const { ShowItem } = MsgToast;
    swaps.set(MsgToast, {
      ShowItem(text: string, len?: number) {
        toasts.push(text);
        ShowItem(text, len);
      },
    });
    // Imported at the top, it would run before the modules that it stands on.
    const { CAST } = await import('#sandbox/world/cast');
    for (const person of CAST.slice(FAMOUS)) {
      this.names.add(person.Nick);
      swaps.set(person, { Nick: `${person.Nick[0]}<u>${person.Nick.slice(1)}</u>` });
    }
    return swaps;
  }

  private async run(): Promise<void> {
    await this.newGame();
    await this.open();
    this.findMarkup();
    for (const way of (await this.waysToButtons()).slice(0, MOST_BUTTONS)) await this.tryButton(way);
    await this.reopen();
    await this.cutLine();
    await this.repeatMessages();
  }

  /** Those of the first page, and those that only another tab shows. */
  private async waysToButtons(): Promise<Way[]> {
    const buttons = () => [...tappablesOf(this.own)].filter(([, node]) => promisesAnEffect(node) && !isTab(node));
    const ways = new Map(buttons().map(([key]): [string, Way] => [key, [key]]));
    const tabs = [...tappablesOf(this.own)].filter(([, node]) => isTab(node));
    for (const [tab, node] of tabs) {
      if (!isValid(node)) break;
      await this.game.pause();
      touches.tap(node);
      await this.game.pass(SETTLING_SECONDS);
      for (const [key] of buttons()) if (!ways.has(key)) ways.set(key, [tab, key]);
    }
    return [...ways.values()];
  }

  /** Taps a button as an impatient player does, first with no answer and then with refusals. */
  private async tryButton(way: Way): Promise<void> {
    const id = way[way.length - 1];
    if (Rough.tried.has(id)) return;
    Rough.tried.add(id);
    const button = await this.bringUp(way);
    if (!button) return;
    this.trail = [this.describe(button)];
    this.taps++;
    const sent = await this.tapImpatiently(button);
    this.findMarkup();
    if (this.asked.length > 0) {
      await this.expectRefusal(() => this.outwait(), 'that gets no answer');
      await this.expectAnother(way);
    }
    delete this.game.player.faults.deaf;
    this.findDoubles(sent);
  }

  /**
   * Nothing is answered from here on. The buttons of a dialog that comes up are tapped like the button itself. Gives the
   * requests that went out.
   */
  private async tapImpatiently(button: Node): Promise<LoggedFrame[]> {
    const { faults, frames } = this.game.player;
    faults.deaf = true;
    const from = frames.length;
    const known = new Set(this.views());
    this.asked.length = this.toasts.length = 0;
    const tapAll = async (node: Node) => {
      const point = centreOf(node);
      await this.game.pause();
      for (let tap = 0; tap < IMPATIENT_TAPS; tap++) {
        // What a tap has opened lies in front of the button, and the next tap is its own.
        if (isValid(node) && touches.hitTest(point) === node) touches.tap(point);
        await this.game.pass(BETWEEN_TAPS_SECONDS);
      }
    };
    await tapAll(button);
    // Behind the button's own question there may be another.
    for (let question = 0; question < MOST_QUESTIONS; question++) {
      const dialogs = this.views().filter((view) => !known.has(view));
      const confirm = dialogs.flatMap(shown).find(({ name }) => name === 'confirm');
      if (!confirm) break;
      for (const dialog of dialogs) known.add(dialog);
      await tapAll(confirm);
    }
    return frames.slice(from).filter((frame) => frame.from === 'client' && frame.name !== 'C2SPing');
  }

  /** The player must never be told of a success. */
  private async expectRefusal(refuse: () => Promise<void>, how: string): Promise<void> {
    const names = this.asked.map(({ request }) => this.nameOf(request)).join(', ');
    await refuse();
    const success = this.toasts.find((toast) => SUCCESS.test(toast));
    if (success) this.note({ kind: 'untrue', what: `${names} ${how}: the player reads ${success}` });
  }

  private findMarkup(): void {
    const flaws = this.views().flatMap((view) => obeyedMarkupOf(view, this.names));
    if (flaws.length === 0) return;
    // A few of the server's own samples call somebody by the plain name.
    const sent = JSON.stringify(this.game.player.frames.filter(({ from }) => from === 'server'));
    const marked = new Set([...this.names].filter((name) => !sent.includes(name)));
    for (const flaw of this.views().flatMap((view) => obeyedMarkupOf(view, marked))) this.note(flaw);
  }

  private isWaiting(): boolean {
    return this.asked.some(({ request }) => OpenRequests.I.has(request));
  }

  /** Plays until the client has given up on its requests. */
  private async outwait(): Promise<void> {
    for (let second = 0; second < LONGEST_WAIT_SECONDS && this.isWaiting(); second++) await this.game.pass(1);
    await this.game.pass(TELLING_SECONDS);
  }

  /** After an answer that never came, the same button must ask again; this time it is refused. */
  private async expectAnother(way: Way): Promise<void> {
    const before = this.asked.map(({ request }) => request);
    // A refusal may have led to a request of its own.
    if (this.isWaiting()) await this.outwait();
    const last = tappablesOf(this.views()).get(way[way.length - 1]);
    // A question that stays open for the next purchase lies over its button.
    const isFree = last && touches.hitTest(centreOf(last)) === last;
    const button = isFree ? last : await this.bringUp(way);
    if (!button) return;
    // Nothing is sold while the page still asks for the next price.
    if (this.isWaiting()) await this.outwait();
    await this.tapImpatiently(button);
    const again = this.asked.filter(({ request }) => before.includes(request));
    if (again.length === 0) {
      const names = before.map((request) => this.nameOf(request)).join(', ');
      this.note({ kind: 'stuck', what: `after ${names} got no answer, the button does not ask again` });
      return;
    }
    const refusals = again.filter(({ reply }) => this.refuse(reply));
    if (refusals.length > 0) await this.expectRefusal(() => this.game.pass(REPLY_SECONDS), 'that is refused');
  }

  /** Tells whether such a reply can refuse at all. */
  private refuse(reply: MessageId): boolean {
    const { player } = this.game;
    player.send(reply as MessageId<object>, { Tag: GENERAL_REFUSAL });
    const sent = player.frames.at(-1)?.message as { Tag?: number };
    return sent.Tag === GENERAL_REFUSAL;
  }

  /** The same request twice matters only if the server would do it twice. */
  private findDoubles(sent: LoggedFrame[]): void {
    const counts = new Map<string, LoggedFrame[]>();
    for (const frame of sent) {
      if (this.steps.has(frame.id as unknown as MessageId)) continue;
      const id = `${frame.name} ${JSON.stringify(frame.message)}`;
      counts.set(id, [...(counts.get(id) ?? []), frame]);
    }
    const { player } = this.game;
    const deliver = ({ name, message }: LoggedFrame) => {
      player.quietly(() => player.world.answers.get(name)?.(player, message));
      return this.server.hasChanged;
    };
    const changes = (frame: LoggedFrame) => {
      this.server.mark();
      return deliver(frame);
    };
    for (const [twin, ...others] of counts.values()) {
      if (others.length === 0 || !changes(twin)) continue;
      this.isSpent = true;
      // A third one leaves a switch as the first did.
      if (changes(twin) && deliver(twin)) {
        this.note({ kind: 'doubled', what: `${twin.name} goes out ${others.length + 1} times` });
      }
    }
  }

  /** Every message that the server has sent comes once more, and then every kind of message without content. */
  private async repeatMessages(): Promise<void> {
    await this.reopen();
    const { player } = this.game;
    this.trail = ['every message again'];
    const last = new Map(player.frames.filter(({ from }) => from === 'server').map((frame) => [frame.id, frame]));
    for (const { id, name, message } of last.values()) {
      if (!OF_THE_SESSION.test(name)) player.send(id as MessageId<object>, message);
    }
    await this.game.readAtOnce();
    await this.game.pass(SETTLING_SECONDS);
    this.noteTrouble();
    await this.reopen();
    this.trail = ['every message empty'];
    for (const [id, name] of Object.entries(player.world.protocol.msgIds)) {
      if (name.startsWith('S2C') && !OF_THE_SESSION.test(name))
        this.game.player.send(Number(id) as MessageId<object>, {});
    }
    await this.game.readAtOnce();
    await this.game.pass(SETTLING_SECONDS);
    this.noteTrouble();
  }

  protected override noteTrouble(): void {
    // A message opens a window, and what it stands on is closed before it has arrived.
    this.game.takeErrors(/父级已清除/);
    super.noteTrouble();
  }

  private async cutLine(): Promise<void> {
    this.trail = ['the line is cut'];
    const { player } = this.game;
    const logins = () => player.frames.filter(({ name }) => name === 'C2SLoginStart').length;
    const before = logins();
    player.drop();
    const isBack = () => logins() > before && GmMgr.current?.loginUI === null;
    await this.game.until('the way back into the game', isBack, RETURN_SECONDS);
    await this.game.pass(SETTLING_SECONDS);
    this.noteTrouble();
    this.lookAround();
  }

  private async bringUp(way: Way): Promise<Node | undefined> {
    await this.reopen();
    for (const tab of way.slice(0, -1)) {
      const node = tappablesOf(this.own).get(tab);
      if (node) {
        await this.game.pause();
        touches.tap(node);
      }
      await this.game.pass(SETTLING_SECONDS);
    }
    return tappablesOf(this.own).get(way[way.length - 1]);
  }

  private async reopen(): Promise<void> {
    // On a field a fight begins unasked. Closed like a window, it would never give the scene's controls back.
    const { isFighting } = RoleM.I;
    await this.close();
    const hasMoved = ![...this.lobby].every((node) => isValid(node) && node.active);
    if (hasMoved || isFighting || this.isSpent) await this.newGame();
    this.isSpent = false;
    try {
      await this.open();
    } catch {
      // A guardian that has been beaten meanwhile, or a line that is lost already, is there again only in a new game.
      await this.newGame();
      await this.open();
    }
  }

  private nameOf(id: MessageId): string {
    return this.game.player.world.protocol.msgIds[id as unknown as number];
  }
}
