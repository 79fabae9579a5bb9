import type { Label, Node, ScrollView } from '#engine';
import { RoleM } from '#m/mgr/RoleM';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { setTap } from '#m/ui/cells';
import { Views } from '#m/ui/Views';
import type { BgItem } from '#s/com/item/BgItem';
import type { PetHed } from '#s/com/pet/v/PetHed';
import { allSlots, showSlots } from '#s/com/pet/v/skillSlots';
import type { ZhanLiNode } from '#s/com/ZhanLiNode';
import { FuncType } from '#s/m/grade/FuncType';
import { PetAttrPerType, PetM } from '#s/m/pet/PetM';
import { levelText } from '#s/m/pet/petTexts';
import type { PetAni } from '#s/m/pet/v/com/PetAni';
import { showPetName } from '#s/m/pet/v/com/PetIf';
import { showPetPiece } from '#s/m/pet/v/com/shownPiece';
import type { ItemData, Pet2, S2COtherInfoGradeInfo, S2COtherTotemInfo, S2COwnerInfo } from '#types/proto';
import { PInfoM } from '../../PInfoM';
import { PInfoN } from '../../PInfoN';
import { PetPTp } from './PetPTp';
import { PTotem } from './PTotem';

const SHOWN_PET = 1;
const SKILLS_IN_SIGHT = 8;
const SCROLL_SECONDS = 0.5;

/** The viewed player's pets in battle, one at a time, with the ways to the beast spirit and the totems. */
export class PetOthP extends CmpBse {
  PetAnim!: PetAni;
  LabelName!: Label;
  PetLv!: Label;
  ZLnd!: ZhanLiNode;
  SV!: ScrollView;
  Cnt!: Node;
  Bt_Jt!: Node;
  Btn_ZS!: Node;
  /** By battle position. */
  petZ: Node[] = [];
  heads: PetHed[] = [];
  EquipLayout!: Node;
  cells: BgItem[] = [];
  /** What shows only with a pet, and what only without. */
  ofPet: Node[] = [];
  noPet: Node[] = [];

  private _user!: S2COwnerInfo;
  private curPet?: Pet2;

  setData(user: S2COwnerInfo): void {
    this._user = user;
  }

  override start(): void {
    this.addE(EId.On_Info_Pet, this.showPets);
    this.addE(EId.On_Info_Grade, this.opnGrade);
    this.addE(EId.On_Info_Totem, this.opnTotem);
    this.showPets();
  }

  moreSkills(): void {
    this.SV.scrollToBottom(SCROLL_SECONDS);
  }

  showInChat(): void {
    if (this.curPet) Views.PrbShw.Show(SHOWN_PET, this.curPet.IId, this.curPet.Id, { x: -231, y: 254 });
  }

  askSpirit(): void {
    PInfoN.I.C2SOtherInfoGradeInfo(this._user.UserId, FuncType.ShouLing);
  }

  askTotems(): void {
    PInfoN.I.C2SOtherTotemInfo(this._user.UserId);
  }

  private get IsSelf(): boolean {
    return this._user.UserId === RoleM.I.userID;
  }

  private opnGrade(reply: S2COtherInfoGradeInfo): void {
    if (reply.GradeId === FuncType.ShouLing) Views.PetSho.Show(reply, this._user);
  }

  private opnTotem({ Pets }: S2COtherTotemInfo): void {
    PTotem.Show(Pets);
  }

  private showPets(): void {
    const _petAr = PInfoM.I.pets?.Pets ?? [];
    for (const [at, button] of this.petZ.entries()) {
      const pet = _petAr.find(({ B }) => B === at + 1);
      button.active = Boolean(pet);
      if (!pet) continue;
      this.heads[at].setdat(pet);
      setTap(button, () => pet !== this.curPet && this.refDt(pet));
    }
    for (const node of this.ofPet) node.active = _petAr.length > 0;
    for (const node of this.noPet) node.active = _petAr.length === 0;
    this.Btn_ZS.active = _petAr.length > 0;
    if (_petAr.length > 0) this.refDt(_petAr[0]);
  }

  private refDt(pet: Pet2): void {
    this.curPet = pet;
    this.setSel(pet.B - 1);
    this.AniS(pet);
    this.Zl(pet);
    this.SKilS(pet);
    this.initEquips(pet);
  }

  private setSel(position: number): void {
    for (const [at, { Selbg }] of this.heads.entries()) Selbg.active = at === position;
  }

  private getPetEquips(petId: string): ItemData[] {
    return PInfoM.I.pets?.Equips.filter(({ PetId }) => PetId === petId) ?? [];
  }

  private AniS(pet: Pet2): void {
    this.PetAnim.stData(pet);
    this.PetAnim.post.active = false;
    this.PetAnim.node_circle.active = this.IsSelf;
    this.PetLv.string = levelText(pet);
    showPetName(this.LabelName, pet);
  }

  private Zl(pet: Pet2): void {
    const numFP = PetM.I.figPt2(pet, PetAttrPerType.All, this.getPetEquips(pet.Id), PInfoM.I.userInfo.d);
    this.ZLnd.show(numFP, numFP > 0 && (() => PetPTp.Show(pet, '宠物')));
  }

  private SKilS(pet: Pet2): void {
    const slots = allSlots(pet);
    showSlots(this.Cnt, pet, slots);
    this.Bt_Jt.active = slots.length > SKILLS_IN_SIGHT;
  }

  private initEquips(pet: Pet2): void {
    const wearer = { RoleMD: PInfoM.I.userInfo.d, ItemDatas: this.getPetEquips(pet.Id), pet };
    for (const [at, slot] of this.EquipLayout.children.entries()) showPetPiece(slot, this.cells[at], at + 1, wearer);
  }
}
