import type { Label, Node, Sprite } from '#engine';
import { CmpBse } from '#m/ui/CmpBse';
import { Views } from '#m/ui/Views';
import { setSprite } from '#m/uts/sprites';
import type { HallRank } from '#types/proto';

const ON_MEDAL = '#fffbe8';
const PLAIN = '#8d4a2c';
const BY_LIST = -1;
/** Where the value ends, beside a chest and without one. */
const BESIDE_CHEST = 214;
const AT_EDGE = 274;

export interface RankPlace {
  place: number;
  name: string;
  note?: string;
  value: string;
  /** What the place wins, which a chest shows. */
  prize?: string;
  /** So many of the first places have a medal. */
  medals?: number;
}

/** A place in one of the domain's rankings. */
export class SKRkIt extends CmpBse {
  ground!: Sprite;
  SpriteRank!: Sprite;
  LabelRank!: Label;
  LabelName!: Label;
  LabelSY!: Label;
  LabelZhan!: Label;
  box!: Node;

  private prize = '';

  setData({ Rank, Name, ShenYuId, Military }: HallRank): void {
    this.show({ place: Rank, name: Name, note: ShenYuId, value: String(Military) });
  }

  show({ place, name, note = '', value, prize = '', medals = 3 }: RankPlace): void {
    const hasMedal = place <= medals;
    this.SpriteRank.node.active = hasMedal;
    this.LabelRank.node.active = !hasMedal;
    this.LabelRank.string = String(place);
    if (hasMedal) setSprite(this.SpriteRank, `i/com/g/paiming${place}`);
    setSprite(this.ground, hasMedal ? `i/com/g/paimingdi${place}` : `i/com/g/phb_bg${(place % 2) + 1}`);
    this.LabelName.node.color = this.LabelSY.node.color = this.LabelZhan.node.color = hasMedal ? ON_MEDAL : PLAIN;
    this.LabelName.string = name;
    this.LabelSY.string = note;
    this.LabelZhan.string = value;
    this.LabelZhan.node.x = prize ? BESIDE_CHEST : AT_EDGE;
    this.prize = prize;
    this.box.active = prize !== '';
  }

  showPrize(): void {
    Views.RwdPev.Show(BY_LIST, this.prize);
  }
}
