import { escapeRichText, type Label, type Node, type RichText, type Sprite } from '#engine';
import { CmpBse } from '#m/ui/CmpBse';
import { WorldStrFormat } from '#m/uts/texts';
import { inGreen } from '#m/uts/tints';
import { ShowItems } from '#s/com/item/itemLists';
import { showPlace } from '#s/com/medals';
import { VACANT } from '#s/m/activy/rankPrizes';

/** A place, or a range of places. Without a `UserId` nobody holds it. */
export interface HarmRankData {
  RankMin: number;
  RankMax?: number;
  Prize: string;
  /** Before the holder's value. */
  Desc?: string;
  /** In place of the value while nobody holds it. */
  Tip?: string;
  RankValue?: number | string;
  UserId?: number;
  ShowAreaId?: number;
  World?: string;
  Nick?: string;
}

const NAME_ABOVE_VALUE = 17;

/** One place of an activity's ranking, with its holder and its prizes. */
export class HarmRankI extends CmpBse {
  rankSp!: Sprite;
  rankLab!: Label;
  nickLab!: Label;
  rkValueLab!: RichText;
  rwdBox!: Node;

  setDt({ RankMin, RankMax, Prize, Desc = '', Tip = '', RankValue = 0, UserId = 0, World, Nick }: HarmRankData): void {
    const places = RankMax && RankMax !== RankMin ? `${RankMin}-${RankMax}` : String(RankMin);
    showPlace(this.rankSp, this.rankLab, RankMin, 'i/com/g/img_jz_pm', places);
    const line = UserId > 0 ? `${Desc}${inGreen(escapeRichText(String(RankValue)))}` : Tip;
    this.nickLab.string = UserId > 0 ? WorldStrFormat(World) + Nick : VACANT;
    this.nickLab.node.y = line ? NAME_ABOVE_VALUE : 0;
    this.rkValueLab.node.active = line !== '';
    this.rkValueLab.string = line;
    ShowItems(this.rwdBox, Prize);
  }
}
