import type { Label, Node, Sprite } from '#engine';
import { Config } from '#m/cfg/Config';
import { CmpBse } from '#m/ui/CmpBse';
import { setSprite } from '#m/uts/sprites';
import { PetM } from '#s/m/pet/PetM';
import type { Pet2 } from '#types/proto';

/** The parts that both pet heads have. */
export abstract class PetFace extends CmpBse {
  /** The quality frame. */
  pt_sk!: Sprite;
  pt_Hed!: Sprite;
  /** The badge of the pet's type. */
  nod_BZ!: Sprite;
  /** The rarity. */
  SSSR!: Sprite;
  awakenSpr!: Sprite;
  Lab_Le!: Label;
  MaxBz!: Node;

  protected drawFace(pet: Pet2): void {
    const pets = PetM.I;
    const row = Config.I.GetPetInfoById(pet.IId);
    const kind = pets.gPetTypeLi()[pet.PetType];
    const top = pets.gNLvEx(pet);
    this.Lab_Le.string = `${pet.R}转${pet.L}级`;
    this.MaxBz.active = Boolean(top.b && top.br);
    setSprite(this.pt_sk, `i/com/b/${pets.qlBySK(pet.Q, pet.Awaken)}`);
    this.awakenSpr.node.active = pet.Awaken > 0;
    if (pet.Awaken > 0) pets.gPetAwkSpr(this.awakenSpr, pet.Awaken);
    this.nod_BZ.node.active = Boolean(kind);
    if (kind) setSprite(this.nod_BZ, `i/m/pet/${kind}`);
    this.SSSR.node.active = Boolean(row);
    if (!row) return;
    pets.XYS(row.Rarity, this.SSSR);
    setSprite(this.pt_Hed, `i/m/pHdIcn/${pets.getAnimByRarity(pet.IId, pet.PetType, 1)}`);
  }
}
