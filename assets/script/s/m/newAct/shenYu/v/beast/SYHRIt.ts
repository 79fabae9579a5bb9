import type { Label, Node, Sprite } from '#engine';
import { CmpBse } from '#m/ui/CmpBse';
import { ConvertNum } from '#m/uts/numbers';
import { WorldStrFormat } from '#m/uts/texts';
import { showPlace } from '#s/com/medals';
import type { RHead } from '#s/com/RHead';
import { NodVip } from '#s/com/v/NodVip';
import type { SZHurt } from '#types/proto';

/** A place among those who hurt the beast. */
export class SYHRIt extends CmpBse {
  SpriteRank!: Sprite;
  LabelRank!: Label;
  NodeHead!: RHead;
  LabelName!: Label;
  LabelHarm!: Label;
  SpriteVip!: Node;

  setData(place: number, player: SZHurt): void {
    const { Head, HeadFrame, WorldName, AreaId, MergeWorldName, Nick, Hurt, VIP, HideVIP } = player;
    showPlace(this.SpriteRank, this.LabelRank, place, 'i/com/g/img_jz_pm');
    this.NodeHead.HdOtherS(Head, HeadFrame);
    NodVip.setVipItem(this.SpriteVip, VIP, HideVIP, 0.8);
    this.LabelName.string = WorldStrFormat(WorldName, AreaId, MergeWorldName) + Nick;
    this.LabelHarm.string = ConvertNum(Hurt);
  }
}
