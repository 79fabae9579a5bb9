import type { Label, Node } from '#engine';
import type { Row } from '#m/cfg/Config';
import { CmpBse } from '#m/ui/CmpBse';
import { String2Items } from '#m/uts/itemTexts';
import { ShowItemList } from '#s/com/item/itemLists';
import { SYRGIndex } from '../../SYRGIndex';
import { SYSearchM } from '../SYSearchM';
import { SYSearchN } from '../SYSearchN';

const MOST_STILL = 3;

/** One level of the exploration and its reward. */
export class LevelRow extends CmpBse {
  levelLabel!: Label;
  list!: Node;
  items!: Node;
  progress!: Label;
  btn!: Node;
  taken!: Node;

  private level = 0;

  show({ ID, RewardGroupID }: Row<'Cfg_SYExploreLv'>, own: number): void {
    this.level = ID;
    this.levelLabel.string = `${ID}级`;
    const items = String2Items(SYRGIndex.I.itemsOf(RewardGroupID)).map(({ id, num }) => ({ IId: id, N: num }));
    ShowItemList(this.items, items);
    const scroll = this.list.$ScrollView;
    if (scroll) {
      scroll.enabled = items.length > MOST_STILL;
      scroll.scrollToLeft();
    }
    const isTaken = SYSearchM.I.isLingQuLevelReward(ID);
    this.progress.string = !isTaken && own < ID ? `(${own}/${ID}级)` : '';
    this.btn.active = !isTaken && own >= ID;
    this.taken.active = isTaken;
  }

  claim(): void {
    SYSearchN.I.c_C2JSZReceiveExploreLevelReward(this.level);
  }
}
