import { Node, Sprite } from '#engine';
import { Config } from '#m/cfg/Config';
import { numbersOf } from '#m/uts/itemTexts';
import { setSprite } from '#m/uts/sprites';
import { showOnlyEffect } from '#s/com/v/oneEffect';
import { GradUI } from '#s/m/grade/GradUI';

/** `ModelType`: a display actor, a looping sheet, else a picture. */
const ACTOR = 1;
const SHEET = 2;

/** Shows an event on its cell; 0 takes it away. */
export function showEventModel(holder: Node, eventId: number): void {
  const row = Config.I.GetSDEventById(eventId);
  holder.clearChildren();
  if (!row) return;
  const [x = 0, y = 0] = numbersOf(row.ModelPos);
  const model = Object.assign(new Node('figure'), { x, y, scale: (row.ModelScale || 100) / 100 });
  holder.addChild(model);
  if (row.ModelType === ACTOR) GradUI.getAvatar(model, row.AniType, Number(row.Model), { isOne: true });
  else if (row.ModelType === SHEET) showOnlyEffect(model, row.Model);
  else setSprite(model.addComponent(Sprite), row.Model);
}
