import type { Label, Node, Sprite } from '#engine';
import { Config } from '#m/cfg/Config';
import type { List } from '#m/cmp/List';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { setSprite } from '#m/uts/sprites';
import { ShowItems } from '#s/com/item/itemLists';
import { ActTaskItem } from '#s/com/v/ActTaskItem';
import { GradUI } from '#s/m/grade/GradUI';
import { TaskState } from '#s/m/task/TaskType';
import { ClhM, type SuitEntry } from '../ClhM';
import { ClhN } from '../ClhN';
import { CollectFn, FXTYPE } from '../ids';

/** An outfit stands on its feet; anything else is shown larger. */
const SCALES = { [FXTYPE.FX]: 1.1, [FXTYPE.XG]: 1.3 };

/** The suits: each is shown, with its pieces and what they bring. */
export class ClhFX extends CmpBse {
  scenery!: Sprite;
  figure!: Node;
  suitName!: Label;
  pieces!: Node;
  list!: List;

  private index = 0;
  private shown = 0;
  private entries: SuitEntry[] = [];

  private get suits(): number[] {
    return ClhM.I.getFXIdList(ClhM.I.suitsId);
  }

  override onLoad(): void {
    this.addE(EId.On_Task_Change, this.follow);
    this.index = Math.max(0, ClhM.I.getFx(ClhM.I.suitsId, 0).selIndex);
    this.follow();
  }

  back(): void {
    this.turn(-1);
  }

  forward(): void {
    this.turn(1);
  }

  renderTask(item: Node, index: number): void {
    const { max, min, prize, state, itemList } = this.entries[index];
    item.name = `suit${index}`;
    item.need('', ActTaskItem).setData({
      title: `集齐${max}件套装信物`,
      itemList: prize,
      state,
      target: max,
      curr: min,
      reddot: state === TaskState.Done,
      funcId: itemList.length ? CollectFn.gifts : 0,
      rewardCall: () => ClhN.I.getFxPrize(this.entries[index]),
    });
  }

  private turn(by: number): void {
    const count = this.suits.length;
    this.index = (this.index + by + count) % count;
    this.follow();
  }

  private follow(): void {
    this.entries = ClhM.I.getFx(ClhM.I.suitsId, this.index).list;
    this.draw();
  }

  private draw(): void {
    const actId = this.suits[this.index];
    this.list.numItems = this.entries.length;
    if (!actId || this.shown === actId) return;
    this.shown = actId;
    const { aid, type, BgSpr, RolePosY } = ClhM.I.getFXCurD(actId);
    this.suitName.string = Config.I.Cfg_Activity_Data[actId]?.Name ?? '';
    if (BgSpr) setSprite(this.scenery, `i/com/vista/${BgSpr}`);
    ShowItems(this.pieces, this.entries[0]?.itemList.map((id) => `${id}:1`).join('|') ?? '', false);
    this.figure.clearChildren();
    this.figure.y = RolePosY;
    this.figure.scale = SCALES[type];
    const look = GradUI.getAniByItemId(aid);
    if (look) this.figure.addChild(look);
  }
}
