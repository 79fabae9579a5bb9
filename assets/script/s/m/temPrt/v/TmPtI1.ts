/*
 * Draws one partner's card from the face that `faceOf` builds, and holds the unit that a line-up
 * sends for it. `init` comes first: it sets the unit and records the partner's name and quality in
 * `PosCfg`, where the line-up finds them later. The placed and chosen states live only in the
 * `active` flags of their nodes.
 */
import type { Label, Node, Sprite } from '#engine';
import { CmpBse } from '#m/ui/CmpBse';
import { ConvertNum } from '#m/uts/numbers';
import { showDarkRainBow } from '#m/uts/rainbow';
import { setSprite, setState } from '#m/uts/sprites';
import { FuncType } from '#s/m/grade/FuncType';
import { PetM } from '#s/m/pet/PetM';
import type { Pet2, TeamUnit } from '#types/proto';
import { TePtM } from '../TePtM';
import { type CardRecord, faceOf } from './cardFaces';

/** The card of one partner of any kind, in a line-up's list or a partner picker. */
export class TmPtI1 extends CmpBse {
  frame!: Sprite;
  icon!: Sprite;
  qua!: Sprite;
  petType!: Sprite;
  awakening!: Sprite;
  caption!: Label;
  petMask!: Sprite;
  petFT!: Label;
  selActive!: Node;
  /** It stands in the line-up. */
  placedMark!: Node;

  protected _unit: TeamUnit = { Id: '', Type: 0, Pos: 0 };
  private showFightValue = true;
  private showPartnerType = true;

  init(record: CardRecord, kind: number): void {
    const face = faceOf(kind, record);
    const pet = kind === FuncType.Pet ? (record as Pet2) : undefined;
    // A pet is known by its own id, any other partner by its kind, as one of each kind goes. This
    // is set before the early return, so the unit is right even without a face.
    this._unit = { Id: pet?.Id ?? String(kind), Type: kind, Pos: 0 };
    if (!face) return;
    TePtM.I.PosCfg.set(this._unit.Id, { name: face.name, qua: face.quality });
    setSprite(this.frame, face.frame);
    setSprite(this.icon, face.icon);
    setState(this.icon, Boolean(face.isMissing));
    // A hero's power is shown even where fight values are switched off. A face without `power`
    // falls to the default 0, which hides the label.
    this.setFightValue(this.showFightValue || kind === FuncType.Hero ? face.power : 0);
    this.petMask.node.active = this.showPartnerType;
    TePtM.I.getMaskSpr(kind, this.petMask);
    this.petType.node.active = Boolean(pet);
    this.awakening.node.active = Boolean(pet?.Awaken);
    // A pet with R 2 and L 35 reads "2转35级"; other partners show their name.
    const caption = pet ? `${pet.R}转${pet.L}级` : face.name;
    showDarkRainBow(caption, this.caption, face.quality);
    if (pet) this.showPetMarks(pet);
    else setSprite(this.qua, face.mark);
  }

  getUnitD(): TeamUnit {
    return this._unit;
  }

  setClkState(isPlaced: boolean): void {
    this.placedMark.active = isPlaced;
  }

  getClkState(): boolean {
    return this.placedMark.active;
  }

  selHandle(isChosen: boolean): void {
    this.selActive.active = isChosen;
  }

  /** As the next, it holds from the next `init` on. */
  setFightValueActive(shows: boolean): void {
    this.showFightValue = shows;
  }

  setPartnerTypeActive(shows: boolean): void {
    this.showPartnerType = shows;
  }

  setFightValue(value = 0): void {
    this.petFT.node.active = value > 0;
    this.petFT.string = ConvertNum(value);
  }

  private showPetMarks({ IId, PetType, Awaken }: Pet2): void {
    const pets = PetM.I;
    // A pet's mark follows the rarity of its species, not the quality of its face as with the
    // other kinds.
    pets.XYS(pets.petCfg(IId)?.Rarity ?? 0, this.qua);
    pets.gPetAwkSpr(this.awakening, Awaken);
    setSprite(this.petType, `i/m/pet/${pets.gPetTypeLi()[PetType]}`);
  }
}
