import {
  Animation,
  centreOf,
  isValid,
  type Node,
  stage,
  type TouchEvent,
  type TouchType,
  touches,
  type Vec2,
} from '#engine';
import { AiaCfg } from '#m/cfg/AiaCfg';
import { AudEng, AudioEffectUri } from '#m/mgr/AudEng';
import { GmMgr } from '#m/mgr/GmMgr';
import { single } from '#m/uts/single';
import { Tool } from '#m/uts/Tool';
import { windowLayers } from './createUi';
import { type Meaning, meaningOf, meanTheSame, takesSomething, viewOf } from './meaning';

export type TapHandler<Target> = ((this: Target, event: TouchEvent) => unknown) | null | undefined;
type Binding = [type: TouchType, listener: (event: TouchEvent) => void, owner: unknown];

export const CLICK_SOUND = 1;
export const CLOSE_SOUND = 2;

const NAMED_SOUNDS: Record<number, number> = {
  [CLICK_SOUND]: AudioEffectUri.effect19,
  [CLOSE_SOUND]: AudioEffectUri.effect20,
};
/** In seconds: so long nobody can have read what has just come or changed under his finger, and pays nothing for it. */
const READING_TIME = 0.6;
/** Where a window has gone, the player may not have noticed that his finger is on something else. */
const AFTER_CLOSING = 0.9;
/** A window takes no tap while it comes in: who taps twice on its button would close it again. */
const COMING_IN = 0.3;
const LOOK_EVERY_FRAMES = 3;
const NEVER = Number.NEGATIVE_INFINITY;
/** A finger that has strayed less than this from its last tap has not been moved to something else. */
const SAME_PLACE = 45;
const RIPPLE_SHEET = 'e/btnClk/ui_6118';
const RIPPLE_ORDER = 20;

/** Where the finger has tapped last. */
interface Spot {
  place: Vec2;
  /** Of what has stood there last. */
  meaning: Meaning;
  isOnMain: boolean;
  /** On the stage's clock, with the seconds that it takes to read it. */
  changedAt: number;
  readingTime: number;
  /** Since when no control stands there any more. */
  bareSince: number | null;
}

/** Of taps on one place that follow each other too fast for a look at what the one before has done. */
interface Haste {
  place: Vec2;
  lastTap: TouchEvent;
  /** On the stage's clock. */
  tappedAt: number;
  /** The control takes something from the player. */
  isPaying: boolean;
  /** It does, or it is free only this time. */
  isPriced: boolean;
  /** The requests of the first of these taps that has made any. */
  meant: Set<string>;
  /** Made the requests that are meant. */
  asker: TouchEvent | null;
}

const bindings = new WeakMap<Node, Binding[]>();

/** Binds taps to nodes, with the click sound and the ripple under the finger. Views reach it as `UIMgr.I.clk`. */
export class Taps {
  static get I(): Taps {
    return single(Taps);
  }

  clickAnimaEffect: Node | null = null;
  private rippleAskedFor = false;
  /** The end of a touch bubbles up: a button inside a tappable row must not tap the row as well. */
  private pressed: Node | null = null;
  private spot: Spot | null = null;
  private haste: Haste | null = null;
  /** When each window has come up, on the stage's clock. */
  private readonly arrivals = new Map<Node, number>();

  init(): void {
    const look = () => {
      if (stage.frame % LOOK_EVERY_FRAMES) return;
      this.watchSpot();
      this.watchWindows();
    };
    stage.on('frame-end', look, this);
  }

  onDrop(): void {
    stage.targetOff(this);
  }

  /** Sound and ripple come when the finger goes down, `onEnd` when it is lifted. The target owns the listeners. */
  clk<Target>(
    node: Node | null | undefined,
    onEnd: TapHandler<Target>,
    target: Target,
    onMove: TapHandler<Target> = null,
    _flag = false,
    sound = CLICK_SOUND,
    onStart: TapHandler<Target> = null,
    onCancel: TapHandler<Target> = null,
  ): void {
    if (!isValid(node)) {
      Tool.I.log(`添加点击事件时出错:${target?.constructor.name}`);
      return;
    }
    const listen = (type: TouchType, listener: Binding[1]) => {
      node.on(type, listener, target);
      bindings.set(node, [...(bindings.get(node) ?? []), [type, listener, target]]);
    };
    node.takesTaps = true;
    const taps = () => Taps.I;
    listen('touchstart', (event) => taps().press(event, sound));
    if (onStart) listen('touchstart', (event) => taps().pressed === node && this.click(event, onStart, target));
    if (onCancel) listen('touchcancel', (event) => taps().pressed === node && this.click(event, onCancel, target));
    listen('touchend', (event) => {
      if (taps().pressed !== node) return;
      taps().rememberTap(node, event);
      this.click(event, onEnd, target);
    });
    if (onMove) {
      node.off('touchmove');
      listen('touchmove', (event) => this.click(event, onMove, target));
    }
  }

  click<Target>(event: TouchEvent, handler: TapHandler<Target>, target: Target): void {
    handler?.call(target, event);
  }

  /** Takes off what `clk` has put on the node, and nothing else. */
  removeNodeClick(node: Node | null | undefined): void {
    if (!node) return;
    for (const [type, listener, owner] of bindings.get(node) ?? []) node.off(type, listener, owner);
    bindings.delete(node);
    node.takesTaps = false;
  }

  /** For a control that acts on other things from now on, though it says the same; or for all of them. */
  hasChanged(control?: Node): void {
    const { spot } = this;
    if (!spot || (control && this.controlAt(spot.place) !== control)) return;
    spot.changedAt = stage.time;
    spot.readingTime = READING_TIME;
  }

  /** The tap that is being handled was made on something that says what it takes. */
  get isPaying(): boolean {
    const { haste } = this;
    return Boolean(haste?.isPaying) && touches.heard === haste?.lastTap;
  }

  /** Like `isPaying`, but also of what is free only this time. */
  get isPriced(): boolean {
    const { haste } = this;
    return Boolean(haste?.isPriced) && touches.heard === haste?.lastTap;
  }

  /**
   * Whether the tap that is being handled may ask for this. A button can say the same price and take other things each
   * time, so a hurried tap on it asks only for what the first one has asked for. No hurried tap asks again for what is to
   * be had `onlyOnce`.
   */
  mayAsk(request: string, onlyOnce = false): boolean {
    const { haste } = this;
    if (!haste || touches.heard !== haste.lastTap) return true;
    haste.asker ??= haste.lastTap;
    const isFirst = haste.asker === haste.lastTap;
    if (isFirst) haste.meant.add(request);
    if (isFirst || (!onlyOnce && (!haste.isPaying || haste.meant.has(request)))) return true;
    this.hasChanged();
    return false;
  }

  /** For a player who is played: he has looked at what his last tap has done, so the next one is not a hurried one. */
  hasLooked(): void {
    this.haste = null;
    this.spot = null;
  }

  /** Whether a tap there would hit what the player has not had the time to read. */
  isUnread(place: Vec2): boolean {
    if (this.hasJustChanged(place)) return true;
    const control = this.controlAt(place);
    const window = control && viewOf(control);
    const cameAt = (window && this.arrivals.get(window)) ?? NEVER;
    // What nobody has tapped for surprises the finger wherever it is.
    return stage.time < cameAt + (window?.cameUnasked ? READING_TIME : COMING_IN);
  }

  /** For what lies bare behind the windows, as the ground does: whether the finger still taps for a control that has gone. */
  isForGone(place: Vec2): boolean {
    this.watchSpot();
    const { spot } = this;
    if (!spot || spot.bareSince === null || !isNear(place, spot.place)) return false;
    if (stage.time >= spot.bareSince + AFTER_CLOSING) return false;
    spot.bareSince = stage.time;
    return true;
  }

  /** What the finger has tapped last has become something else. */
  private hasJustChanged(place: Vec2): boolean {
    this.watchSpot();
    const { spot } = this;
    return spot !== null && isNear(place, spot.place) && stage.time < spot.changedAt + spot.readingTime;
  }

  setClickAnima(event: TouchEvent): void {
    const layer = GmMgr.current?.tipsUI;
    const ripple = this.clickAnimaEffect;
    if (!layer) return;
    if (isValid(ripple)) {
      ripple.position = layer.toLocal(event.getLocation());
      ripple.active = true;
      ripple.getComponent(Animation)?.play('default');
    } else if (!this.rippleAskedFor) {
      this.loadRipple(layer);
    }
  }

  private press(event: TouchEvent, sound: number): void {
    event.stopPropagation();
    this.pressed = null;
    const place = this.aimOf(event, event.currentTarget);
    if (this.isUnread(place)) {
      this.beginReadingAnew(place);
      // Others listen too: a guide must not take it for the step that it waits for.
      touches.refuseTap();
      return;
    }
    this.spot = null;
    this.pressed = event.currentTarget;
    AudEng.I.playEffectMusic(NAMED_SOUNDS[sound] ?? sound);
    this.setClickAnima(event);
  }

  /** What falls just beside a small control is meant for it. */
  private aimOf(event: TouchEvent, control: Node): Vec2 {
    const finger = event.getLocation();
    return this.controlAt(finger) === control ? finger : centreOf(control);
  }

  /** Who goes on tapping has not begun to read: neither what has changed under his finger, nor the question that came up there. */
  private beginReadingAnew(place: Vec2): void {
    if (this.spot && this.hasJustChanged(place)) {
      this.spot.changedAt = stage.time;
      return;
    }
    const control = this.controlAt(place);
    if (!control || !viewOf(control).cameUnasked) return;
    const meaning = meaningOf(control);
    if (takesSomething(meaning))
      this.spot = {
        place,
        meaning,
        isOnMain: isOnMain(meaning),
        changedAt: stage.time,
        readingTime: READING_TIME,
        bareSince: null,
      };
  }

  /** Before its handler changes anything. */
  private rememberTap(control: Node, event: TouchEvent): void {
    const finger = event.getLocation();
    const place = this.aimOf(event, control);
    const meaning = meaningOf(control);
    this.spot = { place, meaning, isOnMain: isOnMain(meaning), changedAt: NEVER, readingTime: 0, bareSince: null };
    const { meant = new Set<string>(), asker = null } = this.hasteAt(finger) ?? {};
    const isPaying = takesSomething(meaning);
    const { isPriced } = meaning;
    this.haste = { place: finger, lastTap: event, tappedAt: stage.time, isPaying, isPriced, meant, asker };
  }

  /** Notes when something else comes up where the finger has tapped, whoever has put it there. */
  private watchSpot(): void {
    const { spot } = this;
    if (!spot) return;
    const control = this.controlAt(spot.place);
    spot.bareSince = control ? null : (spot.bareSince ?? stage.time);
    if (!control) return;
    const { view } = spot.meaning;
    const meaning = meaningOf(control);
    const isOpen = isValid(view) && view.active;
    // Whoever taps on in a window that has gone does not mean the main screen behind it.
    const isBehind = !isOpen && !spot.isOnMain && isOnMain(meaning);
    if (isBehind || !meanTheSame(spot.meaning, meaning)) {
      spot.changedAt = stage.time;
      spot.readingTime = isOpen ? READING_TIME : AFTER_CLOSING;
    }
    spot.meaning = meaning;
    spot.isOnMain = isOnMain(meaning);
  }

  private watchWindows(): void {
    const windows = windowLayers().flatMap(({ children }) => children);
    // A covered window was read before. One that came by itself may step aside and come back.
    const isKnown = (window: Node) => windows.includes(window) && (window.active || !window.cameUnasked);
    for (const window of this.arrivals.keys()) if (!isKnown(window)) this.arrivals.delete(window);
    for (const window of windows)
      if (window.active && !this.arrivals.has(window)) this.arrivals.set(window, stage.time);
  }

  private hasteAt(place: Vec2): Haste | null {
    const { haste } = this;
    if (!haste || stage.time >= haste.tappedAt + READING_TIME || !isNear(place, haste.place)) return null;
    return this.controlAt(place) === this.controlAt(haste.place) ? haste : null;
  }

  private controlAt(place: Vec2): Node | null {
    let node = touches.hitTest(place);
    while (node && !bindings.has(node)) node = node.parent;
    return node;
  }

  private loadRipple(layer: Node): void {
    this.rippleAskedFor = true;
    const arrived = (ripple: Node) => {
      this.rippleAskedFor = false;
      this.clickAnimaEffect = ripple;
      ripple.active = false;
      ripple.forever = true;
      layer.addChild(ripple, RIPPLE_ORDER);
    };
    const played = () => {
      if (this.clickAnimaEffect) this.clickAnimaEffect.active = false;
    };
    AiaCfg.I.createAnimaForSheet(RIPPLE_SHEET, arrived, layer, 'once', played);
  }
}

/** On the lobby or the controls of a scene, which lie behind all windows. */
function isOnMain({ view }: Meaning): boolean {
  const layers = GmMgr.current;
  return layers !== null && [layers.fightUI, layers.headUI, layers.bottomUI].some((layer) => layer === view.parent);
}

function isNear(place: Vec2, other: Vec2): boolean {
  return Math.hypot(place.x - other.x, place.y - other.y) < SAME_PLACE;
}
