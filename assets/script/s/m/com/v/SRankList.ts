import type { Label, Node } from '#engine';
import { autoWiget } from '#m/cmp/autoWiget';
import type { List } from '#m/cmp/List';
import { ResMgr } from '#m/mgr/ResMgr';
import { CmpBse } from '#m/ui/CmpBse';
import { AT_RIGHT_EDGE, Fold, type SRKItemData, SRKItemType } from '../sceneRanks';
import { mirrorFoldButtons } from './foldButtons';
import { SRKItem } from './SRKItem';

const ENTRIES = {
  [SRKItemType.Player]: 'p/com/scence/SHRItem',
  [SRKItemType.Monster]: 'p/com/scence/SHRItem2',
  [SRKItemType.Monster_HP_Owner_State]: 'p/com/scence/SHRItem3',
};
const BOTTOM_RIGHT = 3;
const ROWS = { pitch: 80, padding: 4, mostHeight: 336 };

/** A scene's side list of players or monsters. */
export class SRankList extends CmpBse {
  /** The title while folded, and while open. */
  labT1!: Label;
  labT2!: Label;
  labTip!: Label;
  listCpt!: List;
  swhOpen!: Node;
  swhClose!: Node;
  rkBox!: Node;

  listData: readonly SRKItemData[] = [];
  rkNum = 5;
  showType = SRKItemType.Player;

  init(type: SRKItemType, title = '', tip = '', fold: number = Fold.Open, places = 5): void {
    this.showType = type;
    this.rkNum = places;
    this.setFold(fold);
    if (title) this.setTitle(title);
    if (tip) this.setTip(tip);
    ResMgr.I.getPrefab(
      ENTRIES[type],
      (entry) => {
        this.listCpt.setTemplateItem(entry);
        this.uptDt(this.listData);
      },
      this,
    );
  }

  setTitle(text: string): void {
    this.labT1.string = this.labT2.string = text;
  }

  setTip(text: string): void {
    this.labTip.string = text;
  }

  uptDt(entries: readonly SRKItemData[]): void {
    const length = Math.max(entries.length, this.rkNum);
    this.listData = Array.from({ length }, (_, index) => entries[index] ?? { Type: this.showType });
    this.listCpt.numItems = length;
  }

  /** Draws the foot up to the last entry, so that an empty panel does not cover the scene. */
  hugEntries(): void {
    const { rkBox, listCpt } = this;
    const growth = Math.min(ROWS.mostHeight, this.listData.length * ROWS.pitch + ROWS.padding) - listCpt.node.height;
    if (!growth) return;
    listCpt.node.height += growth;
    listCpt.node.y -= growth / 2;
    this.labTip.node.y -= growth;
    for (const child of rkBox.children) child.y += growth / 2;
    // Last, since this also puts the pinned filling back in its place.
    rkBox.height += growth;
    rkBox.y -= growth / 2;
    listCpt.scrollTo(0, 0);
  }

  listRender(item: Node, index: number): void {
    item.need('', SRKItem).uptDt(this.listData[index]);
  }

  fold(): void {
    this.setFold(Fold.Folded);
  }

  unfold(): void {
    this.setFold(Fold.Open);
  }

  setDir(dir: number): void {
    if (dir !== AT_RIGHT_EDGE) return;
    mirrorFoldButtons(this.swhClose, this.swhOpen);
    Object.assign(this.node.getOrAddComponent(autoWiget), { align: BOTTOM_RIGHT }).setPosition();
  }

  private setFold(state: number): void {
    this.rkBox.active = state === Fold.Open;
    this.swhOpen.active = state === Fold.Folded;
  }
}
