/** A star count on a row of slots. Each full round of the row is one step of a picture; seven steps are a tier. */
import { type Node, Sprite } from '#engine';
import { AiaCfg } from '#m/cfg/AiaCfg';
import { setSprite } from '#m/uts/sprites';

const TIERS = [
  { name: 'star', effect: 8077 },
  { name: 'moon', effect: 8077 },
  { name: 'sun', effect: 8077 },
];
const STEPS = 7;
const FLASH_FRAME_RATE = 12;

/** Round 0 is the empty slot. */
function lookOfRound(round: number) {
  const capped = Math.min(round, TIERS.length * STEPS);
  const tier = Math.max(0, Math.ceil(capped / STEPS) - 1);
  return { ...TIERS[tier], step: capped - tier * STEPS };
}

/** The picture of each slot. */
export function starPictures(stars: number, slots: number): string[] {
  return Array.from({ length: slots }, (_, slot) => {
    const { name, step } = lookOfRound(Math.floor(stars / slots) + Number(slot < stars % slots));
    return `i/com/b/skinUp/${name}${step}`;
  });
}

/** Draws on the row's children; `animate` flashes the newest star. */
export function upStarEvt(stars: number, row: Node, slots = row.childrenCount, animate = false): void {
  starPictures(stars, slots).forEach((path, slot) => {
    setSprite(row.children[slot]?.getComponent(Sprite), path, (sprite) => {
      sprite.enabled = true;
    });
  });
  const newest = animate && stars > 0 ? row.children[(stars - 1) % slots] : undefined;
  if (!newest) return;
  const sheet = `e/skin/ui_${lookOfRound(Math.ceil(stars / slots)).effect}`;
  const place = (flash: Node) => newest.addChild(flash);
  AiaCfg.I.playOnce(sheet, place, newest, FLASH_FRAME_RATE);
}
