import { Node, Sprite } from '#engine';
import { OpenLmtM } from '#m/mgr/OpenLmtM';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { setSprite } from '#m/uts/sprites';

const LOCK = 'lock';
const PICTURE = 'i/com/kit/lock';
/** On the corner of a tab, where it hides no letter. */
const ON_TAB = { scale: 0.5, right: 6, up: 10 };

/** Shows its child "lock" for as long as a function is closed. */
export class LockMark extends CmpBse {
  static override readonly settings: readonly string[] = ['functionId'];
  static override readonly nodeNames = [LOCK];

  /** For the tabs inside a page, beside their badges: the lower tabs of a window have `gateOf`. */
  static Add(functionId: number, tab: Node): void {
    if (!tab.getChildByName(LOCK)) {
      const lock = new Node(LOCK);
      lock.transient = true;
      lock.scale = ON_TAB.scale;
      lock.position = { x: tab.width / 2 - ON_TAB.right, y: ON_TAB.up - tab.height / 2 };
      setSprite(lock.addComponent(Sprite), PICTURE);
      tab.addChild(lock);
    }
    const mark = tab.getOrAddComponent(LockMark);
    mark.functionId = functionId;
    mark.draw();
  }

  functionId = 0;

  override start(): void {
    this.addEach([EId.On_RoleAttr_Change, EId.On_Game_ServerAge], this.draw);
    this.draw();
  }

  private draw(): void {
    this.node.need(LOCK).active = !OpenLmtM.CalcLimit(this.functionId, false);
  }
}
