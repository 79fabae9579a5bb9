import type { Label } from '#engine';
import { CmpBse } from '#m/ui/CmpBse';
import { Views } from '#m/ui/Views';
import type { RHead } from '#s/com/RHead';
import { MatchTab } from '#s/m/arena/hubTabs';
import type { TTPlayer } from '#types/proto';
import { croTTiM } from '../croTTiM';
import { croTTiN } from '../croTTiN';
import { nameOf } from './ladderPlayers';

/** The first three at the end of a season. */
export class TTiEndRnk extends CmpBse {
  /** By place. */
  n_head: RHead[] = [];
  lbl_name: Label[] = [];

  override onDestroy(): void {
    croTTiM.I.isEndOpen = false;
    croTTiN.I.CSTTStateInfo();
  }

  updateUI(top: readonly TTPlayer[]): void {
    for (const player of top) {
      this.n_head[player.NowRank - 1]?.HdOtherS(player.Head, player.HeadFrame);
      const name = this.lbl_name[player.NowRank - 1];
      if (name) name.string = nameOf(player);
    }
  }

  goto(): void {
    Views.MatchP.Show(MatchTab.ladder);
    this.colse();
  }
}
