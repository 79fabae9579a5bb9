import { centreOf, clamp, Label, type Node, type Rect, RichText, stage, touches, type Vec2 } from '#engine';
import { GmMgr } from '#m/mgr/GmMgr';
import { CmpBse } from '#m/ui/CmpBse';
import { windowLayers } from '#m/ui/createUi';
import { Views } from '#m/ui/Views';
import { LobyCt } from '#s/m/main/LobyCt';
import { loopOn } from '#s/uts/loopingSheet';

const TIP_PADDING = 44;
const EDGE = 12;
/** Entrances come and go; a tip that lies on one moves away this soon. */
const LOOK_EVERY_SECONDS = 1;
/** Nearer to the edge of the screen than this, the hand would be cut off. */
const HAND_ROOM = 88;
/** Where the tip may stand, the nearest first. */
const TIP_PLACES = [104, -104, 150, -150, 200, -200, 260, -260, 330, 380]
  .flatMap((y) => [0, 110, 220, 330].flatMap((x) => [-x, x]).map((x) => ({ x, y })))
  .sort((a, b) => Math.hypot(a.x, a.y) - Math.hypot(b.x, b.y));

/** A hand with a tip, which keep on the screen wherever they point. */
export class GuidePointer extends CmpBse {
  pointer!: Node;
  ring!: Node;
  hand!: Node;
  tip!: Node;
  tipText!: Label;

  private target: Node | undefined;
  private isTipPlaced = false;

  override start(): void {
    loopOn(this.ring, 'e/guide/ring');
    this.schedule(this.lookUnderTip, LOOK_EVERY_SECONDS);
  }

  protected write(text: string): void {
    this.tipText.string = text;
    this.tip.active = text !== '';
    this.tip.width = this.tipText.node.width + TIP_PADDING;
  }

  protected place(target: Node, offset: Vec2 = { x: 0, y: 0 }): void {
    const centre = this.node.toLocal(centreOf(target));
    const [x, y] = [centre.x + offset.x, centre.y + offset.y];
    const [right, top] = [stage.size.width / 2 - EDGE, stage.size.height / 2 - EDGE];
    this.hand.scaleX = x + HAND_ROOM > right ? -1 : 1;
    this.hand.scaleY = y - HAND_ROOM < -top ? -1 : 1;
    if (this.isTipPlaced && x === this.pointer.x && y === this.pointer.y && target === this.target) return;
    this.isTipPlaced = true;
    this.target = target;
    this.pointer.setPosition(x, y);
    const reachX = right - this.tip.width / 2;
    const reachY = top - this.tip.height / 2;
    const places = TIP_PLACES.map((place) => ({ x: clamp(x + place.x, -reachX, reachX), y: y + place.y }));
    const inSight = places.filter((place) => Math.abs(place.y) < reachY);
    const texts = textsToRead();
    const free = inSight.find((place) => this.isOpenGround(place, texts));
    // Where there is no room for words, the hand alone says enough.
    this.tip.active = this.tipText.string !== '' && free !== undefined;
    if (free) this.tip.setPosition(free.x - x, free.y - y);
  }

  private lookUnderTip(): void {
    if (this.tip.active) this.isTipPlaced = this.isOpenGround(this.node.toLocal(centreOf(this.tip)), textsToRead());
  }

  /** Nothing to tap or to read would lie under a tip that stands there. */
  private isOpenGround({ x, y }: Vec2, texts: readonly Rect[]): boolean {
    const { width, height } = this.tip;
    const centre = this.node.toWorld({ x, y });
    const hides = (text: Rect) =>
      Math.abs(text.x + text.width / 2 - centre.x) < (text.width + width) / 2 &&
      Math.abs(text.y + text.height / 2 - centre.y) < (text.height + height) / 2;
    if (texts.some(hides)) return false;
    return [-1, -0.75, -0.5, -0.25, 0, 0.25, 0.5, 0.75, 1].every((across) =>
      [-1, 1].every((up) => {
        const hit = touches.hitTest(this.node.toWorld({ x: x + (across * width) / 2, y: y + (up * height) / 2 }));
        return !hit || mayBeCovered(hit);
      }),
    );
  }
}

/** The map, the chat that runs through the lobby by itself, and the ground of windows and of the domain's map. */
function mayBeCovered(hit: Node): boolean {
  const { map, mapSY } = GmMgr.I;
  if (hit.isWithin(map) || (LobyCt.I && hit.isWithin(LobyCt.I.ChatP))) return true;
  // A tap beside a window closes it: that too is ground.
  const isGround = hit.width >= stage.size.width || !(hit.takesTaps || hit.$Button);
  return isGround && [mapSY, ...windowLayers()].some((layer) => hit.isWithin(layer));
}

/** In windows and over the domain's map. */
function textsToRead(): Rect[] {
  const texts = [...windowLayers(), Views.SYMain.I?.node].flatMap((node) =>
    node ? [...node.getComponentsInChildren(Label), ...node.getComponentsInChildren(RichText)] : [],
  );
  return texts
    .filter(({ node, string }) => string && node.activeInHierarchy)
    .map(({ node }) => node.getBoundingBoxToWorld());
}

/** It is shown, and nothing lies over it. */
export function isInReach(target: Node): boolean {
  return target.activeInHierarchy && touches.reaches(target);
}
