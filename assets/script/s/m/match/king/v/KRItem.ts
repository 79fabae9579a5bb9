import type { Label, Sprite } from '#engine';
import { CmpBse } from '#m/ui/CmpBse';
import { MsgBoxBtnType } from '#m/ui/MbBtn';
import { ConvertNum } from '#m/uts/numbers';
import { WorldStrFormat } from '#m/uts/texts';
import { showPlace } from '#s/com/medals';
import type { RHead } from '#s/com/RHead';
import { showPlayer } from '#s/m/player/info/showPlayer';
import type { KingPlace } from '#types/proto';
import { openSmall } from '../../com/v/contestants';
import { KingM } from '../KingM';
import type { LevelMark } from './LevelMark';

/** A line of the king contest's ranking. */
export class KRItem extends CmpBse {
  medal!: Sprite;
  rank!: Label;
  head!: RHead;
  nick!: Label;
  wins!: Label;
  power!: Label;
  level!: LevelMark;

  private entry!: KingPlace;

  upt(entry: KingPlace): void {
    this.entry = entry;
    showPlace(this.medal, this.rank, entry.Sort, 'i/com/g/phb_bm_');
    this.level.showStars(entry.KingRank);
    this.head.HdOtherS(entry.Head, entry.HeadFrame);
    this.nick.string = WorldStrFormat(entry.World) + entry.Nick;
    this.wins.string = `净胜场${entry.Win}场`;
    this.power.string = `战力${ConvertNum(entry.FV)}`;
  }

  openPrize(): void {
    openSmall('wzzb/WZRkRd', '奖励', MsgBoxBtnType.Close, this.entry, KingM.I.getKingRank(this.entry.KingRank).cfg);
  }

  openPlayer(): void {
    showPlayer(this.entry.Id);
  }
}
