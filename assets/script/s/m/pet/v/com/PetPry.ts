import type { Label } from '#engine';
import { CmpBse } from '#m/ui/CmpBse';
import type { Pet2 } from '#types/proto';
import { PetM } from '../../PetM';
import type { TalentBars } from './TalentBars';

/** A pet's attributes, talents and growth. */
export class PetPry extends CmpBse {
  At!: Label;
  Dt!: Label;
  Hp!: Label;
  talents!: TalentBars;

  stData(pet: Pet2, showGround = true): void {
    this.node.need('SpriteBg').active = showGround;
    this.At.string = String(PetM.I.getAttack(pet));
    this.Dt.string = String(PetM.I.getDef(pet));
    this.Hp.string = String(PetM.I.getHp(pet));
    this.talents.show(pet);
  }
}
