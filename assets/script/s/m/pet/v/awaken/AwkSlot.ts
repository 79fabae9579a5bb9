import type { Label, Node, Sprite } from '#engine';
import { CmpBse } from '#m/ui/CmpBse';
import { setSprite, setState } from '#m/uts/sprites';
import type { Pet2 } from '#types/proto';
import { type AwakenCost, asksOwnKind, levelOfCode } from '../../awaken/awakenCosts';
import { PetM } from '../../PetM';

const ENOUGH = '#46ff69';
const SHORT = '#ff4242';
const ANY_HEAD = 999;

/** "本体星耀1神兽", "任意神兽" */
export function materialName(code: number): string {
  const level = levelOfCode(code);
  return `${asksOwnKind(code) ? '本体' : '任意'}${level ? `星耀${level}` : ''}神兽`;
}

/** One entry of an awakening's cost, and what has been chosen for it. */
export class AwkSlot extends CmpBse {
  frame!: Sprite;
  head!: Sprite;
  SpriteType!: Sprite;
  SpriteQua!: Sprite;
  Spriteicon!: Sprite;
  BtnAdd!: Node;
  counter!: Label;
  caption!: Label;

  /** The material picker writes it. */
  selPetList: string[] = [];

  show(pet: Pet2, { code, count }: AwakenCost, chosen: readonly string[]): void {
    const pets = PetM.I;
    const species = pets.petCfg(pet.IId);
    const level = levelOfCode(code);
    const isOwnKind = asksOwnKind(code);
    const isFull = chosen.length >= count;
    const first = pets.gPById(chosen[0]);
    const type = first?.PetType ?? (level ? pet.PetType : (species?.Type ?? 0));
    const filledFrame = first ? pets.qlBySK(first.Q, first.Awaken) : pets.qlBySK(7, 1);
    this.selPetList = [...chosen];
    setSprite(this.frame, `i/com/b/${chosen.length ? filledFrame : pets.qlBySK(level ? 8 : 4)}`);
    setSprite(this.head, `i/m/pHdIcn/${isOwnKind ? pets.getAnimByRarity(pet.IId, type, 1) : ANY_HEAD}`);
    setSprite(this.SpriteType, `i/m/pet/${isOwnKind ? pets.gPetTypeLi()[type] : 'img_renyishenshou'}`);
    pets.XYS(species?.Rarity ?? 0, this.SpriteQua);
    pets.gPetAwkSpr(this.Spriteicon, level);
    for (const sprite of [this.head, this.SpriteType, this.Spriteicon, this.SpriteQua]) setState(sprite, !isFull);
    this.Spriteicon.node.active = level > 0;
    this.BtnAdd.active = chosen.length === 0;
    this.counter.string = `${chosen.length}/${count}`;
    this.counter.node.color = isFull ? ENOUGH : SHORT;
    this.caption.string = materialName(code);
  }
}
