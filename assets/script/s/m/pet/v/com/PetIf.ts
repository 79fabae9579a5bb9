import type { Label, Node, Sprite } from '#engine';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { showRainBowStr } from '#m/uts/rainbow';
import { setSprite } from '#m/uts/sprites';
import { withChildView } from '#s/com/childView';
import type { Pet2 } from '#types/proto';
import { PetM } from '../../PetM';
import { PetN } from '../../PetN';
import { levelText, nameQuality, speciesName } from '../../petTexts';

/** The kind of plate that names the first level of the next rebirth. */
const AFTER_REBIRTH = 2;
const RAINBOW = 7;

/** Writes a pet's name for a dark ground: the top quality in rainbow colours until it is awakened. */
export function showPetName(label: Label, pet: Pick<Pet2, 'IId' | 'Q' | 'Awaken'>): void {
  const rainbowFrom = pet.Awaken ? Number.POSITIVE_INFINITY : RAINBOW;
  showRainBowStr(speciesName(pet.IId), label, nameQuality(pet), rainbowFrom, false);
}

/** A pet's name plate: rarity, name, level and the lock button. */
export class PetIf extends CmpBse {
  static Show(pet: Pet2, parent: Node | null, dark = false, kind = -1): void {
    const plate = { name: 'PetIf', prefab: 'p/m/pet/com/PetIf2', type: PetIf };
    withChildView(parent, plate, (view) => view.init(pet, dark, kind));
  }

  petName!: Label;
  level!: Label;
  rarity!: Sprite;
  lock!: Sprite;

  private petDAt: Pet2 | null = null;

  override onLoad(): void {
    this.addE(EId.On_PetAttrChg, this.follow);
  }

  /** The plate is always dark, so the name has one set of colours. */
  init(pet: Pet2, _dark = false, kind = -1): void {
    this.petDAt = pet;
    this.level.string = levelText(kind === AFTER_REBIRTH ? { R: pet.R + 1, L: 1 } : pet);
    PetM.I.XYS(PetM.I.petCfg(pet.IId)?.Rarity ?? 0, this.rarity);
    showPetName(this.petName, pet);
    setSprite(this.lock, `i/m/pet/img_suo${pet.Lock === 1 ? 1 : 2}`);
  }

  stData(pet: Pet2, _flag = false, kind = -1): void {
    this.init(pet, false, kind);
  }

  flipLock(): void {
    if (this.petDAt) PetN.I.C2SPet2Lock(this.petDAt.Id, this.petDAt.Lock ? 0 : 1);
  }

  private follow(): void {
    const pet = PetM.I.gPById(this.petDAt?.Id ?? '');
    if (pet) this.init(pet);
  }
}
