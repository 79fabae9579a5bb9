/*
 * Builds a two-part sample window: a progress figure with a bag, and a long task list. `Show`
 * passes the tab and the entry count on to `init`, which sizes both lists, draws the progress and
 * then picks the page. The lists call back into `renderCell` and `renderTask` by index.
 */
import { Label, type Node, ProgressBar } from '#engine';
import type { List } from '#m/cmp/List';
import { EId } from '#m/net/EId';
import { setTap } from '#m/ui/cells';
import { MsgToast } from '#m/ui/MsgToast';
import { UIMgr } from '#m/ui/UIMgr';
import { WinBig } from '#m/ui/WinBig';
import { Utils } from '#m/uts/Utils';

const TASKS = ['斩妖除魔', '炼制丹药', '参悟功法', '论道胜场', '为同门护法', '探访秘境'];
const FULL = 1000;

/** A sample big window: a page of figures with a bag, and a page with a long list. */
export class SampleBig extends WinBig {
  declare static readonly I: SampleBig | null;

  static Show(tab = 0, entries = 10_000): void {
    UIMgr.I.showWindowFrameBig({ prefabName: 'p/dev/SampleBig', selectedIndex: tab }, tab, entries);
  }

  pages: Node[] = [];
  bar!: ProgressBar;
  barText!: Label;
  bag!: List;
  tasks!: List;
  private refined = 620;

  override init([tab, entries]: [number, number]): void {
    this.addE(EId.On_Game_Hide, this.showProgress);
    this.bag.numItems = 120;
    this.tasks.numItems = entries;
    this.showProgress();
    this.changeTab(tab);
  }

  override changeTab(tab = 0): void {
    super.changeTab(tab);
    this.pages.forEach((page, index) => {
      page.active = index === tab;
    });
  }

  /**
   * A tab without a page gives a toast and returns false.
   */
  override checkBtnClick(tab: number): boolean {
    if (!this.pages[tab]) MsgToast.Show('暂未开启');
    return tab in this.pages;
  }

  refine(): void {
    // Wraps at 1000: 620 becomes 720, while 920 becomes 20.
    this.refined = (this.refined + 100) % FULL;
    this.showProgress();
  }

  renderCell(cell: Node, index: number): void {
    // Cell pictures run from 8 down to 0 and then repeat.
    Utils.I.setSprite(cell.$Sprite, `i/com/kit/cell-${8 - (index % 9)}`);
    cell.need('count', Label).string = index + 1;
  }

  renderTask(row: Node, index: number): void {
    // The name carries the index from 0 while the texts count from 1, so `task9` announces itself
    // as number 10.
    row.name = `task${index}`;
    row.need('name', Label).string = `${TASKS[index % TASKS.length]} ${index + 1}`;
    row.need('progress', ProgressBar).progress = (index % 5) / 4;
    setTap(row.need('go'), () => MsgToast.Show(`前往第${index + 1}项`));
  }

  private showProgress(): void {
    this.bar.progress = this.refined / FULL;
    this.barText.string = `${this.refined}/${FULL}`;
  }
}
