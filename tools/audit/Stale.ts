import { isValid, type Node, stage } from '#engine';
import { GmMgr } from '#m/mgr/GmMgr';
import type { Sample } from '#m/ui/samples';
import type { Player } from '#sandbox/feature';
import { shown, textOf } from '../browser/Sight';
import { messageOf } from '../lib/files';
import type { Inspection } from './Finding';
import { nameOf } from './flaws';
import { nameOfWindow } from './Inspector';
import { SampleGame } from './SampleGame';

const WORN = 2;
const MOST_TOLD = 4;
const MUCH = 10_000_000;
const CURRENCIES = ['Coin1', 'Coin3', 'Coin4', 'Coin6', 'Coin7', 'Coin8', 'Coin9', 'Coin10', 'Coin11'] as const;
const FRAME_RATE = 15;
/** Badges are checked at most once a second, a few in each frame. */
const CHANGE_SECONDS = 2.5;
/** The client hears within three seconds of a clock that was set. */
const CLOCK_SECONDS = 3.5;
const BEFORE_MIDNIGHT_SECONDS = CLOCK_SECONDS + 3;
const DAY_SECONDS = 7;

/** The client connects anew by itself, and badges and mail follow the login. */
const LOGIN_SECONDS = 40;
const AFTER_LOGIN_SECONDS = 6;

interface Happening {
  name: string;
  /** Comes while the window is closed. */
  prepare?(player: Player): void;
  happen?(player: Player): void;
  seconds: number;
  /** On a new level all strengths differ, in the lists of others too. */
  changesStrengths?: boolean;
  /** A window opens with what can be done just then, and keeps what the player has chosen. */
  choosesAnew?: boolean;
}

/** Scores and strengths move on in the seconds that it takes. */
const RECONNECT: Happening = { name: 'a reconnect', seconds: 0, changesStrengths: true, choosesAnew: true };

/** Keeps a window open while something happens, and compares it with the same one opened afresh. */
export class Stale extends SampleGame {
  /** Places that change by themselves, or with every opening. */
  private readonly restless = new Set<string>();
  private windows = new Set<string>();

  static async inspect(key: string, sample: Sample): Promise<Pick<Inspection, 'findings' | 'taps'>> {
    const stale = new Stale(key, sample);
    try {
      if (sample.needs !== 'login') await stale.run();
    } catch (error) {
      stale.note({ kind: 'stale', what: `not compared to the end: ${messageOf(error)}` });
    } finally {
      await stale.game?.close();
    }
    // The audit itself looks for all else.
    return { findings: [...stale.findings.values()].filter(({ kind }) => kind === 'stale'), taps: 0 };
  }

  private async run(): Promise<void> {
    await this.newGame();
    await this.open();
    this.windows = new Set(this.own.map(nameOfWindow));
    const first = this.look();
    await this.play(1);
    this.rest(first, this.look());
    this.rest(first, await this.openAgain());
    stage.frameRate = FRAME_RATE;
    const events = await happenings();
    // A scene may be over with the day or with the line, and its windows with it.
    const reconnect = () => this.reconnect().catch(() => '');
    const lost = (await reconnect()) && (await reconnect());
    if (lost) this.note({ kind: 'stale', what: `after ${RECONNECT.name}, ${lost}` });
    const suspects = new Set<Happening>();
    const compare = (event: Happening) => this.compare(event).catch(() => '');
    for (const event of events) if (await compare(event)) suspects.add(event);
    if (suspects.size === 0) return;
    // What others do shows now and then, and seldom twice at the same moment.
    for (const event of events) {
      const what = await compare(event);
      if (what && suspects.has(event)) this.note({ kind: 'stale', what: `after ${event.name}, ${what}` });
    }
  }

  /** All windows close with the line, and show the same when they are opened again. */
  private async reconnect(): Promise<string> {
    await this.play(AFTER_LOGIN_SECONDS);
    const before = await this.openAgain();
    this.game.player.drop();
    await this.game.until('the next login', () => GmMgr.current?.loginUI, LOGIN_SECONDS);
    await this.arrive();
    await this.play(AFTER_LOGIN_SECONDS);
    await this.open();
    return differences(before, this.look(), RECONNECT, this.restless);
  }

  /** How the window that was open differs from a new one, in words. */
  private async compare(event: Happening): Promise<string> {
    await this.openAgain(async () => {
      event.prepare?.(this.game.player);
      if (event.prepare) await this.play(CLOCK_SECONDS);
    });
    event.happen?.(this.game.player);
    // As after a request: what follows from goods and levels.
    this.game.player.runHooks('afterChange');
    await this.play(event.seconds);
    const kept = this.look();
    const fresh = await this.openAgain();
    // It has closed itself, or cannot be opened any more.
    if (kept.length === 0 || fresh.length === 0) return '';
    if (differences(kept, fresh, event, this.restless)) {
      await this.play(event.seconds);
      this.rest(fresh, this.look());
      this.rest(fresh, await this.openAgain());
    }
    return differences(kept, fresh, event, this.restless);
  }

  private look(): string[] {
    return linesOf(this.views().filter((view) => isValid(view) && this.windows.has(nameOfWindow(view))));
  }

  private async openAgain(meanwhile?: () => Promise<void>): Promise<string[]> {
    await this.close();
    await meanwhile?.();
    await this.open();
    return this.look();
  }

  private rest(one: string[], other: string[]): void {
    for (const line of [...less(one, other), ...less(other, one)]) this.restless.add(placeOf(line));
  }
}

async function happenings(): Promise<Happening[]> {
  const { grant, itemsOf, removeItems } = await import('#sandbox/features/bag');
  const { attrs, setAttrs } = await import('#sandbox/features/role');
  const { dayOf, startOfDay } = await import('#sandbox/services/days');
  const setPurse = (player: Player, amount: number) =>
    setAttrs(player, Object.fromEntries(CURRENCIES.map((name) => [name, amount])));
  let taken: { IId: number; N: number }[] = [];
  const ofGoods = { seconds: CHANGE_SECONDS, choosesAnew: true };
  return [
    {
      name: 'a loss of all goods',
      happen(player) {
        const goods = itemsOf(player).filter(({ Pos }) => Pos !== WORN);
        taken = goods.map(({ IId, N }) => ({ IId, N }));
        removeItems(player, goods);
        setPurse(player, 0);
      },
      ...ofGoods,
    },
    {
      name: 'a gain of goods',
      happen(player) {
        grant(player, taken);
        setPurse(player, MUCH);
      },
      ...ofGoods,
    },
    {
      name: 'a new level',
      happen: (player) => setAttrs(player, { Level: attrs(player).Level + 1 }),
      seconds: CHANGE_SECONDS,
      changesStrengths: true,
      choosesAnew: true,
    },
    {
      name: 'a new day',
      // What goes by the hour has gone on before the window is opened.
      prepare: (player) => player.setNow((startOfDay(dayOf(player) + 1) - BEFORE_MIDNIGHT_SECONDS) * 1000),
      seconds: DAY_SECONDS,
    },
  ];
}

/** In words, but for what stands at places that never rest. */
function differences(
  kept: string[],
  fresh: string[],
  { changesStrengths, choosesAnew }: Happening,
  restless: Set<string>,
): string {
  if (choosesAnew && namesOthers(kept, fresh)) return '';
  const plain = (lines: string[]) => (changesStrengths ? lines.map(withoutNumbers) : lines);
  const tell = (lines: string[]) =>
    lines
      .filter((line) => !restless.has(placeOf(line)))
      .slice(0, MOST_TOLD)
      .join('\n  ');
  const old = tell(less(plain(kept), plain(fresh)));
  const now = tell(less(plain(fresh), plain(kept)));
  return old || now ? `open:\n  ${old || '-'}\nafresh:\n  ${now || '-'}` : '';
}

/** What each shown node says, by its place. Countdowns and the mark of new things aside. */
function linesOf(views: Node[]): string[] {
  return views.flatMap(shown).flatMap((node) => {
    const words = textOf(node).replace(/\d+(:\d+)+|\d+(秒|分钟|分|小时|时|天|s\b)/g, '#');
    const path = node.$Sprite?.enabled ? (node.$Sprite.spriteFrame?.path ?? '') : '';
    // Figures and effects move by themselves.
    const picture = path.startsWith('i/') && !path.endsWith('img_font_xin') ? path : '';
    if (!words && !picture) return [];
    return [`${nameOf(node).replace(/\d+\w*/g, '#')}${AT}${words} ${picture}${node.$Sprite?.grey ? ' grey' : ''}`];
  });
}

const AT = ' | ';
const placeOf = (line: string) => line.slice(0, line.indexOf(AT));
const contentOf = (line: string) => line.slice(line.indexOf(AT) + AT.length);
const withoutNumbers = (text: string) => text.replace(/\d+/g, '#');

/** Whether the same places name other things, or a tab is another, or a stepper stands at another amount. */
function namesOthers(kept: string[], fresh: string[]): boolean {
  const contentsOf = (lines: string[]) => {
    const contents = new Map<string, string[]>();
    for (const line of lines) {
      const place = placeOf(line);
      const content = contentOf(line);
      if (/badge-dot|check-mark/.test(content)) continue;
      const told = /steps\/well|\/on\/Label/.test(place) ? content : withoutNumbers(content);
      contents.set(place, [...(contents.get(place) ?? []), told].sort());
    }
    return contents;
  };
  const now = contentsOf(fresh);
  return [...contentsOf(kept)].some(([place, old]) => {
    const others = now.get(place);
    return others?.length === old.length && others.join() !== old.join();
  });
}

/** Those of the first that the others lack. */
function less(lines: string[], others: string[]): string[] {
  const left = new Map<string, number>();
  for (const line of others) left.set(line, (left.get(line) ?? 0) + 1);
  return lines.filter((line) => {
    const count = left.get(line) ?? 0;
    left.set(line, count - 1);
    return count <= 0;
  });
}
