import { isValid, Node, Sprite, type Vec2 } from '#engine';
import { AiaCfg } from '#m/cfg/AiaCfg';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { DOT, dotOf } from '#m/ui/dotOf';
import { setSprite } from '#m/uts/sprites';
import { RDM } from './RDM';
import { RId } from './RId';

export const DOT_PICTURE = 'i/com/kit/badge-dot';
const GLOW = 'EffectDot';
const GLOW_SHEET = 'e/com/ui_8069';
const CORNER_INSET = 11;
/** Tabs and small buttons: their letters leave room for a dot on the very corner only, and for a smaller one. */
const LOW = { height: 56, inset: 4, scale: 0.8 };
const POOL_SIZE = 30;
const CENTRE: Vec2 = { x: 0, y: 0 };

/** Made on the spot and not from a prefab, so that a second `Add` or an `Rm` never races a load. */
function dotNode(): Node {
  const node = new Node(DOT);
  node.transient = true;
  setSprite(node.addComponent(Sprite), DOT_PICTURE);
  return node;
}

function glowNode(): Node {
  const node = new Node(GLOW);
  node.transient = true;
  AiaCfg.I.showEffect(GLOW_SHEET, node, 'loop');
  return node;
}

function cornerOf({ width, height, anchorX, anchorY }: Node, inset: number): Vec2 {
  return { x: width * (1 - anchorX) - inset, y: height * (1 - anchorY) - inset };
}

/** Puts a dot where it was asked for, as long as it hides no letter there. */
function put(dot: Node, target: Node, wanted: Vec2 | null | undefined, scale: number): void {
  const isLow = target.width > target.height && target.height > 0 && target.height <= LOW.height;
  const keepsCorner = isLow && (!wanted || (wanted.x > 0 && wanted.y > 0));
  dot.position = keepsCorner ? cornerOf(target, LOW.inset) : (wanted ?? cornerOf(target, CORNER_INSET * scale));
  dot.scale = keepsCorner ? Math.min(scale, LOW.scale) : scale;
}

/** The red dot on a button: it shows while its badge in the tree does, and needs no further care. */
export class RedDot extends CmpBse {
  static readonly RedDotPool: RedDot[] = [];

  /** Binds the target's one dot to a badge; by default it sits in the top right corner. `withEffect` adds a glow. */
  static Add(
    id: number,
    target: Node | null | undefined,
    position?: Vec2 | null,
    scale = 1,
    withEffect = false,
    effectPosition = CENTRE,
  ): void {
    if (!isValid(target)) return;
    if (withEffect) {
      const glow = target.getChildByName(GLOW) ?? glowNode();
      glow.getOrAddComponent(RedDot).setins(id, target, effectPosition, scale);
      glow.setSiblingIndex(0);
    }
    const dot = dotOf(target) ?? RedDot.RedDotPool.shift()?.node ?? dotNode();
    dot.getOrAddComponent(RedDot).setins(id, target, position ?? CENTRE, scale);
    put(dot, target, position, scale);
  }

  static Rm(target: Node | null | undefined): void {
    if (isValid(target)) for (const name of [DOT, GLOW]) target.getChildByName(name)?.destroy();
  }

  /** A dot outside the tree, which its caller switches. */
  static add1(target: Node | null | undefined, position?: Vec2 | null, show = true): void {
    if (!isValid(target)) return;
    const dot = dotOf(target) ?? (show ? dotNode() : null);
    if (!dot) return;
    dot.active = show;
    if (!show) return;
    if (!dot.parent) target.addChild(dot);
    put(dot, target, position, 1);
  }

  /** Prepares one more dot, for an idle frame. */
  static setPool(): void {
    if (RedDot.RedDotPool.length <= POOL_SIZE) RedDot.RedDotPool.push(dotNode().addComponent(RedDot));
  }

  badgeId = 0;

  override onLoad(): void {
    this.init();
  }

  setins(id: number, parent: Node, position = CENTRE, scale = 1): void {
    this.badgeId = id;
    this.node.position = position;
    this.node.scale = scale;
    if (this.node.parent !== parent) parent.addChild(this.node);
    this.init();
  }

  init(): void {
    this.regE();
    this.updateState();
  }

  regE(): void {
    this.addE(EId.On_RedDot_State_Change, this.updateState);
  }

  updateState(): void {
    // The bag changes under the player's eyes, so its tab does not wait for the next check.
    if (this.badgeId === RId.Bag_Item) RDM.I.recheck(this.badgeId);
    this.node.active = RDM.I.isRed(this.badgeId);
  }
}
