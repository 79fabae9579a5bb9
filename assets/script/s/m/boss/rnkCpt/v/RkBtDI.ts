import type { Label, ProgressBar, RichText } from '#engine';
import { UNIT_TYPE } from '#m/cfg/battleKinds';
import { CmpBse } from '#m/ui/CmpBse';
import { ConvertNum } from '#m/uts/numbers';
import { WorldStrFormat } from '#m/uts/texts';
import { inGreen } from '#m/uts/tints';
import type { BatUnitHead } from '#s/com/pet/v/BatUnitHead';
import type { RHead } from '#s/com/RHead';
import type { BangDanJJRank, BangDanJJUnit } from '#types/proto';

const { Pet, PetA, Warrior, SoulBoy, YanJia, Hero, Dragon, Player } = UNIT_TYPE;

/** One unit's share of a fight's damage. */
export class RkBtDI extends CmpBse {
  playerHead!: RHead;
  unitHead!: BatUnitHead;
  unitName!: Label;
  damage!: RichText;
  bar!: ProgressBar;

  init(unit: BangDanJJUnit, total: number, row: BangDanJJRank): void {
    const isPlayer = unit.UnitType === Player;
    this.playerHead.node.active = isPlayer;
    this.unitHead.node.active = !isPlayer;
    if (isPlayer) this.playerHead.HdOtherS(row.Head, row.HeadFrame);
    else this.showPartner(unit);
    this.unitName.string = isPlayer ? WorldStrFormat(row.World) + row.Nick : this.unitHead.nameLab.string;
    this.damage.string = `伤害${inGreen(ConvertNum(unit.Damage))}`;
    this.bar.progress = total ? unit.Damage / total : 0;
  }

  private showPartner({ UnitType, Id, Quality, Rarity, SkinId, PetType }: BangDanJJUnit): void {
    const of = (kinds: UNIT_TYPE[], value: number) => (kinds.includes(UnitType) ? value : 0);
    const quality = of([PetA, Warrior], Quality);
    const rarity = of([Pet, PetA], Rarity);
    const skin = of([PetA, SoulBoy, YanJia, Hero], SkinId);
    this.unitHead.options = { showType: true, showPetType: true };
    this.unitHead.setDt(UnitType, UnitType === Dragon ? SkinId : Id, '', quality, rarity, skin, of([Pet], PetType));
  }
}
