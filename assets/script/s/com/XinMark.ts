import { isValid, Node, Sprite, type Vec2 } from '#engine';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { setSprite } from '#m/uts/sprites';
import { CountActTaskN } from '#s/m/activy/CountActTaskN';

const MARK = 'img_kuanghuan';
const PICTURE = 'i/m/xinFCB/chongbang';

/** A corner mark on a button, shown while one of its activities wants it. */
export class XinMark extends CmpBse {
  static A(node: Node | null | undefined, actIds: readonly number[], functionId: number, position?: Vec2): void {
    if (isValid(node)) node.getOrAddComponent(XinMark).setData(actIds, functionId, position);
  }

  actid: readonly number[] = [];
  functionId = 0;
  pos: Vec2 = { x: 0, y: 0 };

  override onEnable(): void {
    this.addE(EId.On_CorenrMark_Change, this.check);
    this.check();
  }

  override onDisable(): void {
    E.I.remE(EId.On_CorenrMark_Change, this.check, this);
  }

  setData(actIds: readonly number[], functionId: number, position = this.pos): void {
    this.actid = actIds;
    this.functionId = functionId;
    this.pos = position;
    this.check();
  }

  check(): void {
    const wanted = !!this.actid[0] && this.actid.some((id) => CountActTaskN.I.isCorenrMarkShow(id));
    const mark = this.node.getChildByName(MARK) ?? (wanted ? this.addMark() : null);
    if (!mark) return;
    mark.active = wanted;
    mark.position = this.pos;
  }

  private addMark(): Node {
    const mark = new Node(MARK);
    this.node.addChild(mark);
    setSprite(mark.addComponent(Sprite), PICTURE);
    return mark;
  }
}
