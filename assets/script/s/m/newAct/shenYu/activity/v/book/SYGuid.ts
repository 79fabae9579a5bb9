import type { Node, Toggle } from '#engine';
import type { List } from '#m/cmp/List';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { RedDot } from '#s/m/redDot/RedDot';
import { ShenYM } from '../../../ShenYM';
import { ZNPage } from '../../../stages';
import { SYGuIt } from './SYGuIt';

/** The guide book: a chapter for each part of a season, and a reward for reading it. */
export class SYGuid extends CmpBse {
  chapters: Toggle[] = [];
  list!: List;

  private page = ZNPage.WY;

  override onLoad(): void {
    this.addE(EId.On_ShenYu_Help_Reward, this.refresh);
    this.refresh();
  }

  choose({ node }: Toggle): void {
    this.page = Number(node.name) + 1;
    this.refresh();
    this.list.scrollTo(0, 0);
  }

  renderEntry(item: Node, index: number): void {
    item.need('', SYGuIt).setDt(ShenYM.I.guideBook.entries(this.page)[index], index, this.page);
  }

  private refresh(): void {
    const { guideBook } = ShenYM.I;
    for (const [index, { node }] of this.chapters.entries()) {
      RedDot.add1(node, null, guideBook.gEveryPageRedP(index + 1));
    }
    this.list.numItems = guideBook.gZNMax(this.page) + 1;
  }
}
