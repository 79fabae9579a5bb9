import type { Label, Sprite } from '#engine';
import { CmpBse } from '#m/ui/CmpBse';
import { ConvertNum } from '#m/uts/numbers';
import { setSprite } from '#m/uts/sprites';
import { WorldStrFormat } from '#m/uts/texts';
import type { RHead } from '#s/com/RHead';
import type { SZHurt } from '#types/proto';

const MEDALS = 3;

/** A place among those who hurt the beast. */
export class SYHRIt extends CmpBse {
  SpriteRank!: Sprite;
  LabelRank!: Label;
  NodeHead!: RHead;
  LabelName!: Label;
  LabelHarm!: Label;

  setData(place: number, { Head, HeadFrame, WorldName, Nick, Hurt }: SZHurt): void {
    this.SpriteRank.node.active = place <= MEDALS;
    if (place <= MEDALS) setSprite(this.SpriteRank, `i/com/g/img_jz_pm${place}`);
    this.LabelRank.string = place <= MEDALS ? '' : place;
    this.NodeHead.HdOtherS(Head, HeadFrame);
    this.LabelName.string = WorldStrFormat(WorldName) + Nick;
    this.LabelHarm.string = ConvertNum(Hurt);
  }
}
