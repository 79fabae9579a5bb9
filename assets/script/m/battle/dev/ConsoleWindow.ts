import { instantiate, type Node } from '#engine';
import { ResMgr } from '#m/mgr/ResMgr';
import { WinBig } from '#m/ui/WinBig';

export const CONSOLE_PREFABS = 'p/com/SimConBat/';

/** Base of the battle console's tabbed windows: a tab's page is loaded when it is first shown, and then stays. */
export class ConsoleWindow<Data = unknown> extends WinBig {
  /** One holder for each tab. */
  tabs: Node[] = [];
  /** The page of each tab, below `CONSOLE_PREFABS`. */
  protected readonly pages: readonly string[] = [];

  override init(): void {
    this.changeTab(0);
  }

  override changeTab(tab = 0, data?: Data): void {
    const holder = this.tabs[tab];
    if (holder?.childrenCount) this.handOver(holder.children[0], data);
    else if (holder && this.pages[tab]) this.loadPage(holder, this.pages[tab], data);
    for (const other of this.tabs) other.active = other === holder;
    super.changeTab(tab);
  }

  jumpTab(tab: number, data?: Data): void {
    this.changeTab(tab, data);
  }

  protected handOver(_page: Node, _data: Data | undefined): void {}

  private loadPage(holder: Node, page: string, data: Data | undefined): void {
    ResMgr.I.getPrefab(
      CONSOLE_PREFABS + page,
      (prefab) => {
        // The tab may have been pressed twice while its page was on the way.
        if (holder.childrenCount === 0) holder.addChild(instantiate(prefab));
        this.handOver(holder.children[0], data);
      },
      holder,
    );
  }
}
