import type { Label, Node } from '#engine';
import { UIMgr } from '#m/ui/UIMgr';
import { WinMi } from '#m/ui/WinMi';
import { ShowItemList } from '#s/com/item/itemLists';

type Items = readonly { IId: number; N: number }[];

const SECONDS = 6;

/** A list of rewards that closes by itself. */
export class ShowPrizePanel extends WinMi {
  declare static readonly I: ShowPrizePanel | null;

  static Show(items: Items, title: string): void {
    const size = { width: 720, height: 560 };
    if (!ShowPrizePanel.I)
      UIMgr.I.showWindowFrameMiddle<ShowPrizePanel>({ prefabName: 'p/m/kuafu/ShowPrizePanelUI', size, title }, items);
  }

  content!: Node;
  lbl_btn!: Label;

  private left = SECONDS;

  override onShow([items]: [Items]): void {
    ShowItemList(this.content, [...items], { needLink: true, needName: true, needNum: true });
    this.tick();
    this.schedule(this.tick, 1);
  }

  private tick(): void {
    if (--this.left < 0) this.colse();
    else this.lbl_btn.string = `确定(${this.left}s)`;
  }
}
