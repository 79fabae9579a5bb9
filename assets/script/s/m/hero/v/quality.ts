import { Label, type Sprite } from '#engine';
import { getQualityName } from '#m/uts/colors';
import { gHeroQ } from '#m/uts/pictures';
import { setSprite } from '#m/uts/sprites';

/** Fills a `QualityMark`. */
export function showQuality(mark: Sprite, quality: number): void {
  setSprite(mark, gHeroQ(quality));
  const word = mark.node.getChildByName('word')?.getComponent(Label);
  if (word) word.string = getQualityName(quality);
}
