import { Config, type Row } from '#m/cfg/Config';
import { String2Items } from '#m/uts/itemTexts';
import { Attribute, AttrModel } from '#s/com/attr/AttrModel';
import { canPay } from '#s/m/bag/costs';
import { SkillM, type SkillRecord } from '#s/m/skill/SkillM';
import { FIRST_STRENGTH, WHOLE_SCALE } from './ids';

type CardRow = Row<'Cfg_PhotoBook'>;

/** A card at a star and a strengthening level, whoever's they are. */
export class BookDat {
  readonly id: number;
  readonly ClsId: number;
  readonly n: string;
  readonly q: number;
  readonly type: number;
  readonly AnimId: number;
  readonly act: boolean;
  readonly UnlockItem: number;
  readonly StrengthItem: number;
  readonly extAttr: Attribute;
  readonly skill?: SkillRecord;

  IsMax = false;
  /** For the next star; at the top, what the last one took. The same holds for `StrengItmNum`. */
  ItemNum = 1;
  Attr?: Attribute;
  StrengthLv = 0;

  /** These four stay unset in a class that cannot be strengthened. */
  IsStregMax?: boolean;
  StrengItmNum?: number;
  stregAttr?: Attribute;
  nedStarLv?: number;

  constructor(
    row: CardRow,
    readonly L: number,
    readonly SL = 0,
  ) {
    this.id = row.Id;
    this.ClsId = row.Class;
    this.n = row.Name;
    this.q = row.Quality;
    this.type = row.Type;
    this.AnimId = row.AnimId;
    this.act = L > 0;
    this.UnlockItem = row.UnlockItem;
    this.StrengthItem = row.StrengthItem;
    const extras = String2Items(row.ExtAttr).filter(({ id: star }) => star <= L);
    this.extAttr = Attribute.Sum(extras.map(({ num: setId }) => AttrModel.GetAttribute(setId)));
    if (row.SkillId) this.skill = SkillM.I.describe(row.SkillId);
    this.readStars(row);
    this.readStrength(row);
  }

  get cAct(): boolean {
    return !this.act && this.canStar;
  }

  /** The own bag pays for the activation or the next star. */
  get canStar(): boolean {
    return !this.IsMax && canPay({ id: this.UnlockItem, num: this.ItemNum });
  }

  get canStrengthen(): boolean {
    const { act, IsStregMax, StrengthItem, StrengItmNum } = this;
    return act && !IsStregMax && StrengItmNum !== undefined && canPay({ id: StrengthItem, num: StrengItmNum });
  }

  /** All that the card gives. */
  get fightValue(): number {
    return this.act ? Attribute.Sum([this.Attr, this.stregAttr, this.extAttr]).fightValue : 0;
  }

  private readStars({ Class, Quality, Attr }: CardRow): void {
    const rows = Config.I.Cfg_PhotoBookUp[Class]?.[Quality];
    const now = rows?.[this.L];
    const next = rows?.[this.L + 1];
    if (!this.act) this.Attr = AttrModel.GetAttribute(Attr);
    else if (!now) this.IsMax = true;
    else {
      this.IsMax = !next;
      this.ItemNum = (next ?? now).NeedNum;
      this.Attr = AttrModel.GetAttribute(Attr).mul(now.Attr / WHOLE_SCALE);
      this.StrengthLv = now.NeedStrengthLev;
    }
  }

  private readStrength({ Class, Quality }: CardRow): void {
    const ofClass = Config.I.Cfg_PhotoBookStrength_Data[Class];
    const level = Math.max(this.SL, FIRST_STRENGTH);
    const next = ofClass?.[Quality]?.[level + 1];
    const row = level > FIRST_STRENGTH ? ofClass?.[Quality]?.[level] : next;
    if (!ofClass && level === FIRST_STRENGTH) return;
    this.IsStregMax = !row || !next;
    if (!row) return;
    this.StrengItmNum = (next ?? row).NeedNum;
    this.stregAttr = AttrModel.GetAttribute(row.Attr);
    if (row === next) this.stregAttr.mul(0);
    else this.nedStarLv = row.NeedStarLev;
  }
}
