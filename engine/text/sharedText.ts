/** Copies of a list cell show the same texts: each is measured once and drawn once. */
import type { SpriteFrame } from '../assets/SpriteFrame';
import { destroyTextFrame, drawText, type TextBlock } from './drawText';

const MOST_BLOCKS = 512;

const blocks = new Map<string, TextBlock>();
const pictures = new Map<string, { frame: SpriteFrame; holders: number }>();

export function measuredOnce(key: string, measure: () => TextBlock): TextBlock {
  let block = blocks.get(key);
  if (!block) {
    if (blocks.size >= MOST_BLOCKS) blocks.clear();
    block = measure();
    blocks.set(key, block);
  }
  return block;
}

/** The picture of a text, until `releasePicture` is called with the block's key. */
export function holdPicture(block: TextBlock): SpriteFrame {
  const picture = pictures.get(block.key) ?? { frame: drawText(block), holders: 0 };
  pictures.set(block.key, picture);
  picture.holders++;
  return picture.frame;
}

export function releasePicture(key: string): void {
  const picture = pictures.get(key);
  if (!picture || --picture.holders > 0) return;
  pictures.delete(key);
  destroyTextFrame(picture.frame);
}
