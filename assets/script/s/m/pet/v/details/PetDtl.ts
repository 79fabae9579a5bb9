import type { Label, Node, ScrollView, Sprite } from '#engine';
import type { RoleAttrs } from '#m/mgr/RoleMD';
import { UIMgr } from '#m/ui/UIMgr';
import { Views } from '#m/ui/Views';
import type { WinFS1 } from '#m/ui/WinFS1';
import { WinSm } from '#m/ui/WinSm';
import type { BgItem } from '#s/com/item/BgItem';
import { ShowSourceItemMultiByFromID } from '#s/com/item/sourceLinks';
import { allSlots, showSlots } from '#s/com/pet/v/skillSlots';
import type { AttrBlock } from '#s/com/v/AttrBlock';
import type { ZhanLiNode } from '#s/com/ZhanLiNode';
import type { ItemData, Pet2 } from '#types/proto';
import { PetEqM } from '../../equip/PetEqM';
import { PetAttrPerType } from '../../ids';
import { PetM } from '../../PetM';
import { levelText } from '../../petTexts';
import type { PetAni } from '../com/PetAni';
import { showPetName } from '../com/PetIf';
import type { PetPry } from '../com/PetPry';
import { showPetPiece } from '../com/shownPiece';

/** The pieces and the owner come with another player's pet. */
export interface ShownPet {
  petData: Pet2;
  petEquips?: ItemData[];
  role?: { d: RoleAttrs };
}

const SHOWN_PET = 1;
const SKILLS_IN_SIGHT = 8;
const ATTRS_IN_SIGHT = 6;
const SCROLL_SECONDS = 0.5;

/** Everything about one pet, whoever owns it. */
export class PetDtl extends WinSm<WinFS1> {
  /** `isZS` offers to show an own pet in the chat. */
  static Show(shown: ShownPet, isZS = false): void {
    UIMgr.I.showWinFSmall1<PetDtl>({ prefabName: 'p/m/pet/PetDtl', title: '宠物详情' }, shown, isZS);
  }

  PetAnim!: PetAni;
  PetLv!: Label;
  LabelName!: Label;
  awakenSp!: Sprite;
  ZLnd!: ZhanLiNode;
  linkLayout!: Node;
  Btn_ZS!: Node;
  attributes!: PetPry;
  svSkills!: ScrollView;
  Cnt!: Node;
  ndSkillJt!: Node;
  layEquips: Node[] = [];
  cells: BgItem[] = [];
  svAttrs!: ScrollView;
  gearAttrs!: AttrBlock;
  ndAttrsJt!: Node;
  tips!: Node;

  private shown!: ShownPet;

  override onShow([shown, isZS]: [ShownPet, boolean?]): void {
    const { petData: pet, petEquips, role } = shown;
    this.shown = shown;
    this.Btn_ZS.active = Boolean(isZS && !role && PetM.I.gPById(pet.Id));
    this.AniS(pet);
    this.attributes.stData(pet, false);
    this.SKilS(pet);
    this.ZLnd.updateFP(PetM.I.figPt2(pet, PetAttrPerType.All, petEquips, role?.d));
    const pieces = petEquips ?? (role ? [] : PetEqM.I.getEquipsByPetId(pet.Id).map(({ itemData }) => itemData));
    const wearer = { RoleMD: role?.d, ItemDatas: pieces, pet };
    for (const [at, slot] of this.layEquips.entries()) showPetPiece(slot, this.cells[at], at + 1, wearer);
    this.updateAttr(pet, pieces);
  }

  showInChat(): void {
    const { IId, Id } = this.shown.petData;
    Views.PrbShw.Show(SHOWN_PET, IId, Id, { x: -272, y: 145 });
  }

  moreSkills(): void {
    this.svSkills.scrollToRight(SCROLL_SECONDS);
  }

  moreAttrs(): void {
    this.svAttrs.scrollToBottom(SCROLL_SECONDS);
  }

  private AniS(pet: Pet2): void {
    this.PetAnim.stData(pet);
    this.PetAnim.post.active = false;
    this.PetAnim.node_circle.active = !this.shown.role;
    this.PetLv.string = levelText(pet);
    showPetName(this.LabelName, pet);
    PetM.I.petAwkSpr(this.awakenSp, pet.Awaken, 1);
    const { FromID = '' } = PetM.I.petCfg(pet.IId) ?? {};
    const close = (hasJumped: boolean) => hasJumped !== false && this.colse();
    ShowSourceItemMultiByFromID(FromID, this.linkLayout, close);
  }

  private SKilS(pet: Pet2): void {
    const slots = allSlots(pet);
    showSlots(this.Cnt, pet, slots);
    this.ndSkillJt.active = slots.length > SKILLS_IN_SIGHT;
  }

  private updateAttr(pet: Pet2, pieces: ItemData[]): void {
    const set = PetEqM.I.getEquipAllAttr(pet, pieces);
    this.gearAttrs.show(set);
    this.tips.active = !set.attrs.length;
    this.svAttrs.node.active = set.attrs.length > 0;
    this.ndAttrsJt.active = set.attrs.length > ATTRS_IN_SIGHT;
  }
}
