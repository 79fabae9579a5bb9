import { Node, Sprite, stage } from '#engine';
import { GameStart } from '#m/lgn/GameStart';

/** The node "Canvas" with the entry component, which finds its background bound when it loads. */
export function openFirstScene(): void {
  const { canvas } = stage;
  const background = new Node('BgSp');
  canvas.addChild(background);
  canvas.active = false;
  canvas.addComponent(GameStart).BgSp = background.addComponent(Sprite);
  canvas.active = true;
}
