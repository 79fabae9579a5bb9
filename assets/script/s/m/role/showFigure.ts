import type { Node } from '#engine';
import type { Role } from '#m/act/Role';

/** Makes the figure the holder's only one, in its show pose and without the plates that it has on the map. */
export function showFigure(holder: Node, figure: Role, withTitle = true): void {
  holder.clearChildren();
  figure.changeToShow = true;
  figure.plates.userName = '';
  figure.plates.realm = 0;
  figure.outfit.beastID = 0;
  figure.outfit.setFairyLeft();
  figure.plates.showHideTitle(withTitle);
  holder.addChild(figure);
}
