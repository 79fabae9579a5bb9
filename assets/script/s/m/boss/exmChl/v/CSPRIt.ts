import type { Label, Node, Sprite } from '#engine';
import { CmpBse } from '#m/ui/CmpBse';
import { WorldStrFormat } from '#m/uts/texts';
import { ShowItems } from '#s/com/item/itemLists';
import { showMedal, showPlace } from '#s/com/medals';
import type { RHead } from '#s/com/RHead';
import type { LimitFightRankData, SectRankData } from '#types/proto';
import { ExmChlM } from '../ExmChlM';

/** A player's or a sect's place in the extreme challenge. */
export class CSPRIt extends CmpBse {
  ground!: Sprite;
  medal!: Sprite;
  place!: Label;
  nameLine!: Label;
  vacant!: Node;
  value!: Label;
  rewards!: Node;
  /** A player's row has the first, a sect's the second. */
  head: RHead | null = null;
  leader: Label | null = null;

  setDt(row?: LimitFightRankData | SectRankData): void {
    if (!row) return;
    const { Sort } = row;
    showMedal(this.ground, Sort, 'i/com/g/paimingdi');
    showPlace(this.medal, this.place, Sort, 'i/com/g/paiming');
    this.value.string = row.Value;
    if ('UserId' in row) {
      this.head?.HdOtherS(row.Head, row.HeadFrame);
      this.show(row.UserId > 0, WorldStrFormat(row.World) + row.Nick, ExmChlM.I.getPersonPrize(Sort)?.ShowItemStr);
    } else {
      if (this.leader)
        this.leader.string = row.SectLeaderName ? WorldStrFormat(row.World) + row.SectLeaderName : '虚位以待';
      this.show(
        row.ShowAreaId > 0,
        WorldStrFormat(row.SectWorld) + row.SectName,
        ExmChlM.I.getSectPrize(Sort)?.ItemStr,
      );
    }
  }

  private show(isTaken: boolean, name: string, rewards = ''): void {
    this.nameLine.string = name;
    this.nameLine.node.parent!.active = isTaken;
    this.vacant.active = !isTaken;
    ShowItems(this.rewards, rewards);
  }
}
