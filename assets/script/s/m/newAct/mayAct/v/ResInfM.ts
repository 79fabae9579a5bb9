import { act, loader, Node, Sprite } from '#engine';
import { Config } from '#m/cfg/Config';
import { gtSkId } from '#m/uts/pictures';
import { setSprite } from '#m/uts/sprites';
import { GradUI } from '#s/m/grade/GradUI';

const FLOAT = { y: 30, seconds: 1 };
const FIGURE = { y: -35, scale: 0.9 };
/** The first pack shows the smaller cut of a head. */
const FIRST_PACK = 1;

/** The showcase of what lies in a package. */
export class ResInfM {
  static init(node: Node, itemId: number, pack: number): void {
    const item = Config.I.GetCfgItem(itemId);
    if (!item) return;
    const head = `i/m/roleHead/${gtSkId(item.PicID)}${pack === FIRST_PACK ? '1' : ''}`;
    // A head has no detail, as plain goods have none.
    if (!item.DetailType && loader.has('spriteFrame', head)) {
      const picture = new Node('head');
      node.addChild(picture);
      setSprite(picture.addComponent(Sprite), head);
      const bob = [FLOAT.y, 0].map((y) => act.moveTo(FLOAT.seconds, 0, y));
      picture.runAction(act.repeatForever(act.sequence(...bob)));
      return;
    }
    const figure = GradUI.getAniByItemId(itemId);
    if (!figure) return;
    const stand = Object.assign(new Node('stand'), FIGURE);
    stand.addChild(figure);
    node.addChild(stand);
  }
}
