import { Animation, isValid, type Node, stage, type TouchEvent, type TouchType, touches, type Vec2 } from '#engine';
import { AiaCfg } from '#m/cfg/AiaCfg';
import { AudEng, AudioEffectUri } from '#m/mgr/AudEng';
import { GmMgr } from '#m/mgr/GmMgr';
import { single } from '#m/uts/single';
import { Tool } from '#m/uts/Tool';

export type TapHandler<Target> = ((this: Target, event: TouchEvent) => unknown) | null | undefined;
type Binding = [type: TouchType, listener: (event: TouchEvent) => void, owner: unknown];

export const CLICK_SOUND = 1;
export const CLOSE_SOUND = 2;

const NAMED_SOUNDS: Record<number, number> = {
  [CLICK_SOUND]: AudioEffectUri.effect19,
  [CLOSE_SOUND]: AudioEffectUri.effect20,
};
/** In seconds: a tap that follows the last one sooner belongs to it. */
export const DOUBLE_TAP = 0.4;
/** A finger that has strayed less than this has not been moved to something else. */
const SAME_PLACE = 45;
const RIPPLE_SHEET = 'e/btnClk/ui_6118';
const RIPPLE_ORDER = 20;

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
  private lastTap: { control: Node | null; place: Vec2; at: number } = {
    control: null,
    place: { x: 0, y: 0 },
    at: Number.NEGATIVE_INFINITY,
  };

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
    listen('touchend', (event) => taps().pressed === node && this.click(event, onEnd, target));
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
    if (this.isStray(event.currentTarget, event.getLocation())) {
      // Others listen too: a guide must not take it for the step that it waits for.
      touches.refuseTap();
      return;
    }
    this.pressed = event.currentTarget;
    AudEng.I.playEffectMusic(NAMED_SOUNDS[sound] ?? sound);
    this.setClickAnima(event);
  }

  /** A double tap is meant for what its first tap has hit. */
  private isStray(control: Node, place: Vec2): boolean {
    const { lastTap } = this;
    const isDouble = stage.time < lastTap.at + DOUBLE_TAP && isNear(place, lastTap.place);
    this.lastTap = { control: isDouble ? lastTap.control : control, place, at: stage.time };
    return isDouble && control !== lastTap.control;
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

function isNear(place: Vec2, other: Vec2): boolean {
  return Math.hypot(place.x - other.x, place.y - other.y) < SAME_PLACE;
}
