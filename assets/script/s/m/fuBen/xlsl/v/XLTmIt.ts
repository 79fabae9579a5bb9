import type { Label, Node, ProgressBar } from '#engine';
import { CmpBse } from '#m/ui/CmpBse';
import { ConvertNum } from '#m/uts/numbers';
import { UNIT_KINDS } from '#s/com/batUnits';
import type { BatUnitHead } from '#s/com/pet/v/BatUnitHead';
import type { JhFightHpData } from '#types/proto';
import { FULL_LIFE } from '../ids';

/** A position of a forest team: its unit and the life that it has left. */
export class XLTmIt extends CmpBse {
  head!: BatUnitHead;
  filled!: Node;
  vacant!: Node;
  kind!: Label;
  fvLab!: Label;
  life!: ProgressBar;
  lifeText!: Label;
  chosen!: Node;

  setDt(unit: JhFightHpData, isChosen = false): void {
    const { UnitType, Id, IdStr, Quality, Rarity, SkinId, PetType, Fv, HpPercent } = unit;
    this.filled.active = Id > 0;
    this.vacant.active = !Id;
    this.chosen.active = isChosen;
    this.kind.string = UNIT_KINDS.find(({ type }) => type === UnitType)?.name ?? '';
    if (!Id) return;
    this.head.options = { showName: true, showType: true };
    this.head.setDt(UnitType, Id, IdStr, Quality, Rarity, SkinId, PetType);
    this.fvLab.string = `战力 ${ConvertNum(Fv)}`;
    this.life.progress = HpPercent / FULL_LIFE;
    this.lifeText.string = HpPercent ? `${HpPercent}%` : '已阵亡';
  }
}
