import { WORN } from '#s/m/bag/itemKinds';
import type { Feature, Player } from '#sandbox/feature';
import { type Held, itemsOf } from '#sandbox/features/bag';
import { skipTo } from '#sandbox/features/clock';
import { isFighting, openFights } from '#sandbox/features/fight';
import { attrs, isInGame } from '#sandbox/features/role';
import { sceneOf } from '#sandbox/features/scenes';
import { fightValueNow } from '#sandbox/features/strength';
import type { Amount } from '#sandbox/services/amounts';
import type { Swaps } from '../headless/Swaps';
import { Finger } from './Finger';
import { imagine, photograph } from './imagine';
import type { Begun, Deed, Eve, Law, Moment } from './Law';
import { order } from './order';
import { owed } from './owed';
import type { Photo } from './Photo';
import { endsAhead } from './periods';
import { isLeftToTheGame, power } from './power';
import { lacking, purseOf } from './purse';
import { tries } from './tries';
import { vain } from './vain';

type Answer = (player: Player, message: object) => void;

/** A request that has come in. */
interface Asked {
  /** The request's name, with what tells its kinds apart. */
  kind: string;
  name: string;
  message: object;
  feature: Feature;
  act(): void;
}

const LAWS: readonly Law[] = [order, tries, owed, vain, power];
/** A request that is refused may bring something the next time. */
const MOST_LOOKS = 5;
/** Of strengths that several percentages have gone through. */
const ROUNDING = 2;
/** Fields that tell the kinds of a request apart. */
const TELLING = /Type|Kind|ActId|FuncId/;
/** Begins the fights of all scenes. */
const SCENE_FIGHT = 'C2SStartFight';
const FIGHT_END = 'C2SEndFight';
/** By kind of request, how often any game of the process has looked at it in vain; `MOST_LOOKS` once it was judged. */
const looks = new Map<string, number>();

/** Asks of each kind of request that the process has not seen whether it does what must never happen. */
export class Watcher {
  private lastFight?: Begun;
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
    for (const feature of features) {
      for (const name of Object.keys(feature.answers ?? {})) {
        const answer = world.answers.get(name)!;
        world.answers.set(name, (who, message) => this.answer(name, feature, answer, who, message));
      }
    }
    features.unshift({ onSpent: (_player, cost) => void this.paid.push(...cost) });
    features.push({ afterChange: () => this.weigh() });
  }

  /** Hears of every frame. */
  pass(seconds: number): void {
    this.finger.seconds += seconds;
  }

  private answer(name: string, feature: Feature, answer: Answer, player: Player, message: object): void {
    const act = () => answer(player, message);
    if (this.isImagining || player !== this.player || name === 'C2SPing' || !isInGame(player)) {
      act();
      return;
    }
    if (this.requests.length === 0 && isLeftToTheGame(this.finger))
      this.role = { power: fightValueNow(player), worn: new Set(itemsOf(player).filter(isWorn)) };
    this.requests.push(name);
    if (name === FIGHT_END) this.endFight(message, act);
    else this.ask({ kind: this.kindOf(name, message), name, message, feature, act });
  }

  private ask(asked: Asked): void {
    const { player } = this;
    const { kind, name, message, feature, act } = asked;
    const known = looks.get(kind) ?? 0;
    const wasFighting = isFighting(player);
    const before = known < MOST_LOOKS ? photograph(player) : undefined;
    const purse = before && purseOf(player);
    this.paid = [];
    act();
    const { paid } = this;
    const beginsFight = !wasFighting && isFighting(player);
    if (beginsFight) {
      const fight = openFights(player).at(-1)!.fight.kind;
      this.lastFight = { kind: fight, request: name, message, feature: this.ownerOfScene() ?? feature, before };
    }
    if (!before || !purse) return;
    const gained = lacking(purseOf(player), purse);
    const hasBrought = gained.length + paid.length > 0;
    looks.set(kind, hasBrought || !this.wasRefused() ? MOST_LOOKS : known + 1);
    // What a fight brings is judged at its end.
    if (!hasBrought || (beginsFight && paid.length === 0)) return;
    const repeat = () => {
      this.paid = [];
      act();
      return this.paid;
    };
    this.judge(before, { player, name: kind, feature, paid, gained, repeat });
  }

  /** What counts of a fight is that it began before a period ended. */
  private endFight(message: { Idx?: number }, act: () => void): void {
    const { player, lastFight } = this;
    const ended = openFights(player).find(({ outcome }) => outcome.report.Idx === message.Idx)?.fight.kind;
    const kind = `${FIGHT_END} ${ended}`;
    act();
    // The stage's fights run by themselves, and nobody counts them.
    if (!lastFight?.before || ended !== lastFight.kind || looks.has(kind)) return;
    looks.set(kind, MOST_LOOKS);
    const { answers } = player.world;
    const start = () => answers.get(lastFight.request)?.(player, lastFight.message);
    const repeat = () => {
      const open = openFights(player).at(-1);
      if (open) answers.get(FIGHT_END)?.(player, { Idx: open.outcome.report.Idx });
      return [];
    };
    const { feature } = lastFight;
    this.judge(lastFight.before, {
      player,
      name: kind,
      feature,
      paid: [],
      gained: [],
      fight: lastFight,
      start,
      repeat,
    });
  }

  private judge(before: Photo, deed: Omit<Deed, 'before' | 'eves'>): void {
    let eves: Eve[] | undefined;
    const whole: Deed = {
      ...deed,
      before: momentOf(before),
      eves: () => (eves ??= this.evesOf(before, deed.feature)),
    };
    this.isImagining = true;
    try {
      imagine(this.player, () => {
        for (const law of LAWS) {
          // Whoever plays it again is to find it again.
          if (this.tell(law, law.judge?.(whole))) looks.delete(deed.name);
        }
      });
    } finally {
      this.isImagining = false;
    }
  }

  private evesOf(before: Photo, feature?: Feature): Eve[] {
    const { player } = this;
    const walk = () =>
      endsAhead(player, feature).map((end) => {
        // What lies between is the same for all that is compared from here on.
        skipTo(player, (end - 2) * 1000, true);
        return { end, ...momentOf(photograph(player)) };
      });
    return momentOf(before).play(walk) ?? [];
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

  private ownerOfScene(): Feature | undefined {
    const mapId = sceneOf(this.player)?.mapId ?? 0;
    return this.player.world.features.find(({ scenes = [] }) => scenes.some(({ maps }) => maps.includes(mapId)));
  }
}

const isWorn = ({ Pos }: Held) => Pos === WORN;

function momentOf(photo: Photo): Moment {
  return {
    play(play) {
      photo.putBack();
      try {
        return play();
      } catch {
        return undefined;
      }
    },
  };
}
