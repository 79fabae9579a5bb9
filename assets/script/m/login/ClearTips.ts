import type { Label, Node } from '#engine';
import { Component } from '#engine';
import type { LoadBar } from '#m/lgn/LoadBar';
import { GameCache } from '#m/pcy/GameCache';
import { Game } from '#m/sdk/Game';
import { page } from '#page/page';

/** Offers to empty the caches while the start-up loading stands still, as it does on a spoiled file. */
export class ClearTips extends Component {
  ClearLabel!: Label;
  Clearbtn_ok!: Node;
  Clearbtn_close!: Node;
  private readonly _clearCacheTime = 10_000;
  private isDismissed = false;

  /** It goes again when the loading moves on: on a line that is merely slow, an empty cache would only cost time. */
  watch(bar: LoadBar): void {
    if (!page.MPQDB && !page.KQSDK?.universal) return;
    bar.every(bar.loadDelay, () => {
      this.node.active = !this.isDismissed && bar.quietMs >= this._clearCacheTime;
    });
  }

  dismiss(): void {
    this.isDismissed = true;
    this.node.active = false;
  }

  clear(): void {
    this.dismiss();
    GameCache.I.doClearCachePt();
    if (page.MPQDB) GameCache.I.doClearCacheH5();
    else Game.I.exitGame();
  }
}
