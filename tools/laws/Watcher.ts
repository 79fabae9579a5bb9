import { WORN } from '#s/m/bag/itemKinds';
import type { Feature, Player } from '#sandbox/feature';
import { type Held, itemsOf } from '#sandbox/features/bag';
import { attrs, isInGame } from '#sandbox/features/role';
import { sceneOf } from '#sandbox/features/scenes';
import { fightValueNow } from '#sandbox/features/strength';
import type { Amount } from '#sandbox/services/amounts';
import type { Swaps } from '../headless/Swaps';
import { Finger } from './Finger';
import { imagine, photograph } from './imagine';
import type { Deed, Law } from './Law';
import type { Photo } from './Photo';
import { isLeftToTheGame, power } from './power';
import { hasGained, purseOf } from './purse';
import { vain } from './vain';

const LAWS: readonly Law[] = [vain, power];
/** A request that is refused may bring something the next time. */
const MOST_LOOKS = 5;
/** Of strengths that several percentages have gone through. */
const ROUNDING = 2;
/** Fields that tell the kinds of a request apart. */
const TELLING = /Type|Kind|ActId|FuncId/;
/** Begins the fights of all scenes. */
const SCENE_FIGHT = 'C2SStartFight';
/** By kind of request, how often any game of the process has looked at it in vain; `MOST_LOOKS` once it was judged. */
const looks = new Map<string, number>();

/** Asks of each kind of request that the process has not seen whether it does what must never happen. */
export class Watcher {
  private paid: Amount[] = [];
  private isImagining = false;
  /** Those that are not yet settled. */
  private requests: string[] = [];
  /** The role before them, unless the player has chosen what comes of them. */
  private role?: { power: number; worn: ReadonlySet<Held> };
  private readonly finger: Finger;

  constructor(
    private readonly player: Player,
    swaps: Swaps,
    /** Hears what is wrong. */
    private readonly report: (finding: string) => void,
  ) {
    this.finger = new Finger(swaps);
    const { world } = player;
    const features = world.features as Feature[];
    for (const [name, answer] of world.answers) {
      world.answers.set(name, (who, message) => this.answer(name, message, who, () => answer(who, message)));
    }
    features.unshift({ onSpent: (_player, cost) => void this.paid.push(...cost) });
    features.push({ afterChange: () => this.weigh() });
  }

  /** Hears of every frame. */
  pass(seconds: number): void {
    this.finger.seconds += seconds;
  }

  private answer(name: string, message: object, player: Player, act: () => void): void {
    if (this.isImagining || player !== this.player || name === 'C2SPing' || !isInGame(player)) {
      act();
      return;
    }
    if (this.requests.length === 0 && isLeftToTheGame(this.finger))
      this.role = { power: fightValueNow(player), worn: new Set(itemsOf(player).filter(isWorn)) };
    this.requests.push(name);
    this.ask(this.kindOf(name, message), act);
  }

  private ask(name: string, act: () => void): void {
    const { player } = this;
    const known = looks.get(name) ?? 0;
    const before = known < MOST_LOOKS ? photograph(player) : undefined;
    const purse = before && purseOf(player);
    this.paid = [];
    act();
    if (!before || !purse) return;
    const gains = hasGained(purse, purseOf(player));
    const isPaid = this.paid.length > 0;
    looks.set(name, gains || isPaid || !this.wasRefused() ? MOST_LOOKS : known + 1);
    if (gains || !isPaid) return;
    const repeat = () => {
      this.paid = [];
      act();
      return this.paid;
    };
    this.judge(before, { player, name, repeat });
  }

  private judge(before: Photo, deed: Deed): void {
    this.isImagining = true;
    try {
      imagine(this.player, () => {
        for (const law of LAWS) {
          before.putBack();
          // Whoever plays it again is to find it again.
          if (this.tell(law, law.judge?.(deed))) looks.delete(deed.name);
        }
      });
    } catch {
      // What only an imagined player meets is no fault.
    } finally {
      this.isImagining = false;
    }
  }

  /** Runs when all that has been asked is settled. */
  private weigh(): void {
    if (this.isImagining) return;
    const { role, finger } = this;
    const requests = this.requests.splice(0);
    this.role = undefined;
    const to = attrs(this.player).FightValue;
    if (!role || to >= role.power - ROUNDING) return;
    const putsOn = itemsOf(this.player).some((piece) => isWorn(piece) && !role.worn.has(piece));
    for (const law of LAWS) this.tell(law, law.onFall?.({ requests, from: role.power, to, putsOn, finger }));
  }

  /** Gives how many findings were new. */
  private tell({ name }: Law, findings: Iterable<string> = []): number {
    const told = [...findings].map((what) => `law ${name}: ${what}`).filter((finding) => !this.isMeant(finding));
    for (const finding of told) this.report(finding);
    return told.length;
  }

  private isMeant(finding: string): boolean {
    return this.player.world.features.some(({ meant = {} }) =>
      Object.keys(meant).some((part) => finding.includes(part)),
    );
  }

  private kindOf(name: string, message: object): string {
    const fields = Object.entries(message).flatMap(([field, value]) => (TELLING.test(field) ? [value] : []));
    return [name, ...fields, ...(name === SCENE_FIGHT ? [sceneOf(this.player)?.mapId] : [])].join(' ');
  }

  private wasRefused(): boolean {
    const { message } = this.player.frames.at(-1) ?? {};
    return Boolean((message as { Tag?: number } | undefined)?.Tag);
  }
}

const isWorn = ({ Pos }: Held) => Pos === WORN;
