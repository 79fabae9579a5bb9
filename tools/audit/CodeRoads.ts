import { type Code, isOfClass, type Place, readCode, type Step } from './codeSteps';

/** The engine and the framework call these by name. */
const CALLED = [
  'onAttach',
  'onBuilt',
  'onLoad',
  'onEnable',
  'start',
  'update',
  'lateUpdate',
  'onDisable',
  'onDestroy',
  'init',
  'initFrame',
  'initRedDot',
  'uptPerS',
  'onDrop',
];

/** The engine's first scene brings the login, and the features begin after it. */
const START = /\/feature\.ts#default$|\/page\/firstScene\.ts#/;

const MOST_OWNERS = 2;
/** Opened by a key, for developers. */
const HIDDEN = /^p\/(dev|com\/SimConBat)\//;
/** From the console's commands one gets anywhere. */
const CONSOLE = /^p\/m\/com\/GM/;

/**
 * Follows the client's code to the layouts that it opens, from what runs by itself (`feature.ts`: messages, timers, the
 * ends of fights) and from the views that the player has reached. It knows no types: a value may be of any class that
 * its module names. So it may find a road that nothing takes, but to what it does not find there is none.
 */
export class CodeRoads {
  private readonly code: Code;
  private readonly heirs = new Map<string, string[]>();
  /** The classes that have a member of this name. */
  private readonly owners = new Map<string, string[]>();
  private readonly cameFrom = new Map<Place, Place>();
  private readonly queue: Place[] = [];
  private readonly made = new Set<string>();
  /** The members that are called on classes without an instance. */
  private readonly awaited = new Map<string, Map<string, Place>>();
  private readonly called = new Set<string>();
  private readonly folders = new Set<string>();
  private readonly rests = new Set<string>();

  constructor(
    sources: Iterable<[file: string, text: string]>,
    private readonly layouts: ReadonlyMap<string, string>,
    keys: Readonly<Record<string, string>> = {},
  ) {
    this.code = readCode(sources, layouts, keys);
    for (const [name, { base, members }] of this.code.classes) {
      for (const member of members) this.owners.set(member, [...(this.owners.get(member) ?? []), name]);
      if (base) this.heirs.set(base, [...(this.heirs.get(base) ?? []), name]);
    }
    for (const place of this.code.steps.keys()) if (START.test(place)) this.add(place, 'the start');
    for (const jump of this.code.jumps) if (this.code.steps.has(jump)) this.add(jump, 'a table or a link');
  }

  /** All layouts to which code leads once the player has reached these. */
  reach(places: Iterable<Place>): Place[] {
    for (const place of places) this.add(place, 'taps');
    // It grows meanwhile.
    for (const place of this.queue) for (const step of this.code.steps.get(place) ?? []) this.take(step, place);
    this.queue.length = 0;
    return [...this.layouts.keys()].filter((path) => this.cameFrom.has(path));
  }

  /** The way to a place, backwards. */
  wayTo(place: Place): Place[] {
    const from = this.cameFrom.get(place);
    return from ? [place, ...this.wayTo(from)] : [place];
  }

  private add(place: Place, from: Place): void {
    if (this.cameFrom.has(place) || HIDDEN.test(place)) return;
    this.cameFrom.set(place, from);
    if (!CONSOLE.test(place)) this.queue.push(place);
  }

  private take(step: Step, from: Place): void {
    if ('to' in step) this.add(step.to, from);
    else if ('made' in step) this.make(step.made, from);
    else if ('member' in step) for (const name of this.ownersOf(step)) this.call(name, step.member, from);
    else if ('inherited' in step) this.callOwn(step.from, step.inherited, from);
    else if ('folder' in step) this.join(this.folders, step.folder, this.rests, (rest) => step.folder + rest, from);
    else this.join(this.rests, step.rest, this.folders, (folder) => folder + step.rest, from);
  }

  private join(
    known: Set<string>,
    half: string,
    others: Set<string>,
    pathWith: (other: string) => string,
    from: Place,
  ) {
    if (known.has(half)) return;
    known.add(half);
    for (const path of [...others].map(pathWith)) if (this.layouts.has(path)) this.add(path, from);
  }

  private make(name: string, from: Place): void {
    if (this.made.has(name)) return;
    this.made.add(name);
    for (let part: string | undefined = name; part; part = this.code.classes.get(part)?.base) {
      this.callOwn(part, 'constructor', from);
    }
    for (const member of CALLED) this.callOwn(name, member, from);
    for (const [member, caller] of this.awaited.get(name) ?? []) this.callOwn(name, member, caller);
    this.awaited.delete(name);
  }

  /** A value of this class may be of any heir. What has no instance is called when it has one. */
  private call(name: string, member: string, from: Place): void {
    if (this.called.has(`${name}.${member}`)) return;
    this.called.add(`${name}.${member}`);
    if (isOfClass(member)) this.callOwn(name, member, from);
    else {
      for (const each of [name, ...this.heirsOf(name)]) {
        if (this.made.has(each)) this.callOwn(each, member, from);
        else this.awaited.set(each, (this.awaited.get(each) ?? new Map()).set(member, from));
      }
    }
  }

  /** The class's member, or the one that it inherits. */
  private callOwn(name: string, member: string, from: Place): void {
    const parts = this.code.classes.get(name);
    if (parts?.members.has(member)) this.add(`${name}.${member}`, from);
    else if (parts?.base) this.callOwn(parts.base, member, from);
  }

  /** Of a value that a class hands on nothing is known but its members' names. A rare name says enough. */
  private ownersOf({ member, of }: { member: string; of: readonly string[] }): readonly string[] {
    const owners = this.owners.get(member) ?? [];
    const isKnown = of.some((name) =>
      [name, ...this.basesOf(name), ...this.heirsOf(name)].some((each) => owners.includes(each)),
    );
    return isKnown || owners.length > MOST_OWNERS ? of : owners;
  }

  private basesOf(name: string): string[] {
    const base = this.code.classes.get(name)?.base;
    return base ? [base, ...this.basesOf(base)] : [];
  }

  private heirsOf(name: string): string[] {
    return (this.heirs.get(name) ?? []).flatMap((heir) => [heir, ...this.heirsOf(heir)]);
  }
}
