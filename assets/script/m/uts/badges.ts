/*
 * Draws two kinds of badge from plain nodes: rows of stars and the order badge of a fairy. Both
 * star functions come from starRow and differ just in how a number of stars becomes a picture. A
 * row keeps its slots as children of the container, adds to them when needed and hides the
 * surplus, so it can be drawn again with other numbers.
 */
import { instantiate, Label, LabelOutline, Node, Sprite, type Vec2 } from '#engine';
import { AiaCfg } from '#m/cfg/AiaCfg';
import { num2Word } from '#m/uts/numbers';
import { gStarSpr, gStarSpr1 } from '#m/uts/pictures';
import { setSprite } from '#m/uts/sprites';

const MOST_SLOTS = 10;
const NEW_STAR_EFFECT = 'e/skin/ui_8077';
const NEW_STAR_FRAME_RATE = 12;
/**
 * The next call finds the old badge by this name.
 */
const ORDER_BADGE = 'fairyOrder';

type OnShown = ((sprite: Sprite) => void) | null;

function spriteNode(name: string): Node {
  const node = new Node(name);
  node.addComponent(Sprite);
  return node;
}

function starRow(pictureOf: (stars: number) => string) {
  return (container: Node, stars = 0, slots = 5, animate = false, onDone: OnShown = null): void => {
    const count = Math.min(slots, MOST_SLOTS);
    while (container.childrenCount < count) {
      // Later slots are copies of the first, so a first child that is already there sets the look
      // of the row.
      container.addChild(container.childrenCount ? instantiate(container.children[0]) : spriteNode('star'));
    }
    for (const [index, slot] of container.children.entries()) {
      // A reused cell may have had more slots.
      slot.active = index < count;
      // With 7 stars in 5 slots each slot holds 1, and the 7 % 5 = 2 leading ones hold one more.
      const held = Math.floor(stars / count) + (index < stars % count ? 1 : 0);
      // onDone goes along with each visible slot, not once for the row.
      if (slot.active) setSprite(slot.$Sprite, `i/com/b/${pictureOf(held)}`, onDone);
    }
    // The slot that got the last star sparkles: (7 + 5 - 1) % 5 is 1, the second one.
    if (animate && count > 0) sparkle(container.children[(stars + count - 1) % count]);
  };
}

function sparkle(slot: Node): void {
  const place = (effect: Node) => {
    effect.y = 1;
    slot.addChild(effect);
  };
  AiaCfg.I.playOnce(NEW_STAR_EFFECT, place, slot, NEW_STAR_FRAME_RATE);
}

/** Deals stars out over a row of slots in turns: 7 stars in 5 slots are 2, 2, 1, 1, 1. */
export const upStar = starRow(gStarSpr);
export const upStar1 = starRow(gStarSpr1);

/** Puts the badge of a fairy's order under a node, in place of the one that was there. */
export function createFairyOrderNode({ lv, aimParent, pos }: { lv: number; aimParent: Node; pos?: Vec2 }): Node {
  aimParent.getChildByName(ORDER_BADGE)?.destroy();
  const badge = spriteNode(ORDER_BADGE);
  setSprite(badge.$Sprite, 'i/com/g/img_order');
  if (pos) badge.position = pos;

  const text = new Node('Label');
  text.color = '#ffe6a0';
  const label = text.addComponent(Label);
  label.fontSize = 20;
  label.string = `${num2Word(lv)}阶`;
  text.addComponent(LabelOutline).color = '#4a0d0a';
  badge.addChild(text);
  aimParent.addChild(badge);
  return badge;
}
