import type { Label, Node, Sprite } from '#engine';
import { CmpBse } from '#m/ui/CmpBse';
import { setTap } from '#m/ui/cells';
import { MsgToast } from '#m/ui/MsgToast';
import { showDarkRainBow } from '#m/uts/rainbow';
import { setSprite } from '#m/uts/sprites';
import { PetM } from '../../PetM';
import type { SlotPet } from '../../totem/totemRules';

/** Why a pet cannot be chosen: a picture below "i/m/pet/", and the toast. */
export interface PetTag {
  picture: string;
  refusal: string;
}

export interface ToteHedOptions {
  /** Set where the head only shows: no card, no tap. */
  state?: number;
  /** In place of the species' name. */
  showName?: string;
  isActive?: boolean;
  /** It would improve the slot. */
  isBetter?: boolean;
  tag?: PetTag;
  onPick?(): void;
}

/** A pet's head in a totem, among the lent pets and in their pickers. */
export class ToteHed extends CmpBse {
  Bg!: Node;
  headBord!: Sprite;
  headSpr!: Sprite;
  petType!: Sprite;
  petQua!: Sprite;
  awaken!: Sprite;
  showName!: Label;
  tag!: Sprite;
  avtiveTag!: Node;
  lockTag!: Node;
  redS!: Node;

  init(
    { IId, Q, Awaken, PetType }: SlotPet,
    { state, showName, isActive, isBetter, tag, onPick }: ToteHedOptions,
  ): void {
    const pets = PetM.I;
    const species = pets.petCfg(IId);
    const type = PetType || (species?.Type ?? 1);
    this.Bg.active = !state;
    setSprite(this.headBord, `i/com/b/${pets.qlBySK(Q, Awaken)}`);
    setSprite(this.headSpr, `i/m/pHdIcn/${pets.getAnimByRarity(IId, type, 1)}`);
    setSprite(this.petType, `i/m/pet/${pets.gPetTypeLi()[type]}`);
    pets.XYS(species?.Rarity ?? 0, this.petQua);
    pets.gPetAwkSpr(this.awaken, Awaken);
    this.awaken.node.active = Awaken > 0;
    showDarkRainBow(showName ?? species?.Name ?? '', this.showName, Q + Number(Awaken > 0));
    this.avtiveTag.active = Boolean(isActive);
    this.redS.active = Boolean(isBetter && !isActive && !tag);
    this.tag.node.active = this.lockTag.active = Boolean(tag);
    if (tag) setSprite(this.tag, `i/m/pet/${tag.picture}`);
    setTap(this.node, !state && (() => (tag ? MsgToast.Show(tag.refusal) : onPick?.())));
  }
}
