import type { Label, Sprite } from '#engine';
import { CmpBse } from '#m/ui/CmpBse';
import { ConvertNum } from '#m/uts/numbers';
import { setSprite } from '#m/uts/sprites';
import type { HallRank } from '#types/proto';

const MEDALS = 3;
const ON_MEDAL = '#fffbe8';
const PLAIN = '#8d4a2c';

/** A place in a season's ranking. */
export class SKRkIt extends CmpBse {
  ground!: Sprite;
  SpriteRank!: Sprite;
  LabelRank!: Label;
  LabelName!: Label;
  LabelSY!: Label;
  LabelZhan!: Label;

  setData({ Rank, Name, ShenYuId, Military }: HallRank): void {
    const hasMedal = Rank <= MEDALS;
    this.SpriteRank.node.active = hasMedal;
    this.LabelRank.node.active = !hasMedal;
    this.LabelRank.string = String(Rank);
    if (hasMedal) setSprite(this.SpriteRank, `i/com/g/paiming${Rank}`);
    setSprite(this.ground, hasMedal ? `i/com/g/paimingdi${Rank}` : `i/com/g/phb_bg${(Rank % 2) + 1}`);
    this.LabelName.node.color = this.LabelSY.node.color = this.LabelZhan.node.color = hasMedal ? ON_MEDAL : PLAIN;
    this.LabelName.string = Name;
    this.LabelSY.string = ShenYuId;
    this.LabelZhan.string = ConvertNum(Military);
  }
}
