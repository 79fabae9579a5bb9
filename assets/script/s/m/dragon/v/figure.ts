/** The dragon and its stars, as several pages draw them. */
import { type Node, Sprite } from '#engine';
import { gStarSpr } from '#m/uts/pictures';
import { setSprite } from '#m/uts/sprites';
import { showSkinFigure } from '#s/com/v/skinFigure';
import { FuncType } from '#s/m/grade/FuncType';
import { getSkinInfoById, shownSkin } from '#s/m/grade/gradeSkins';
import { DragonM } from '../DragonM';

export function showDragon(holder: Node, id = shownSkin(FuncType.DrgTrain)): void {
  showSkinFigure(holder, FuncType.DrgTrain, { id, aId: getSkinInfoById(id).animId, goldCInfo: undefined });
}

export function showStars(row: Node, stars: number): void {
  const tier = DragonM.I.levMaxStar;
  for (const [at, slot] of row.children.entries())
    setSprite(slot.need('', Sprite), `i/com/b/${gStarSpr(stars % tier > at ? Math.floor(stars / tier) + 1 : 0)}`);
}

/** The count that begins a tier would light nothing, so the tier's first star is promised instead. */
export const promisedStars = (stars: number) => stars + ((stars + 1) % DragonM.I.levMaxStar === 0 ? 2 : 1);
