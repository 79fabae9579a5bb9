import type { Node, Sprite } from '#engine';
import { GmMgr } from '#m/mgr/GmMgr';
import { Link } from '#m/mgr/Link';
import { OpenLmtM } from '#m/mgr/OpenLmtM';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { setTap, showEach } from '#m/ui/cells';
import { MsgToast } from '#m/ui/MsgToast';
import { UIMgr } from '#m/ui/UIMgr';
import { Views } from '#m/ui/Views';
import { SkillKind } from '#s/com/pet/kinds';
import { PSkBsM } from '#s/com/pet/PSkBsM';
import { PetHed } from '#s/com/pet/v/PetHed';
import type { PetPicker } from '#s/com/pet/v/PetPicker';
import { showSlots } from '#s/com/pet/v/skillSlots';
import type { ZhanLiNode } from '#s/com/ZhanLiNode';
import { BagM } from '#s/m/bag/BagM';
import { type Pet2, ProtoId, type S2CPetAwaken } from '#types/proto';
import { type AwakenCost, SLOT_MARK } from '../../awaken/awakenCosts';
import { awakenCosts, isUniversal } from '../../awaken/awakening';
import { PetFn } from '../../ids';
import { GrowthKind, PetTab } from '../../kinds';
import { PetM } from '../../PetM';
import { PetN } from '../../PetN';
import type { PetAni } from '../com/PetAni';
import type { PetIf } from '../com/PetIf';
import { PetWkI } from '../com/PetWkI';
import { AwkSlot, materialName } from './AwkSlot';
import { PetAkC } from './PetAkC';
import { PetAkT } from './PetAkT';
import { PetMSl } from './PetMSl';

const LARGE_EMBLEM = 1;

/** The awakening page: the pets that may awaken, what the next level changes, and its materials. */
export class PetAwk extends CmpBse {
  picker!: PetPicker;
  figure!: PetAni;
  plate!: PetIf;
  power!: ZhanLiNode;
  emblem!: Sprite;
  notAwakened!: Node;
  beforeMark!: Sprite;
  arrow!: Node;
  afterMark!: Sprite;
  fullMark!: Node;
  changeLayout!: Node;
  skillLayout!: Node;
  costHeading!: Node;
  costLayout!: Node;
  attrBtn!: Node;
  awkBtn!: Node;
  btnEff!: Node;
  htBtn!: Node;
  zhBtn!: Node;

  /** By pet, then by slot: the chosen materials. */
  readonly curCostMap = new Map<string, string[][]>();

  get curPet(): Pet2 | undefined {
    return this.picker.picked[0];
  }

  get netState(): boolean {
    return PetN.I.isAsking(ProtoId.C2SPetAwaken_ID);
  }

  override onLoad(): void {
    this.picker.keepsOne = true;
    this.picker.onChange = ([pet]) => E.I.onE(EId.On_PetHedAwkSel, pet.Id);
    this.picker.draw = (item, pet, chosen) => {
      const head = item.need('', PetHed);
      const onPick = () => this.picker.toggle(pet);
      head.setdat(pet, { showName: true, showLevel: true, showPaizi: true, isCZ: true, chosen, onPick });
      head.redDot.active = Boolean(PetM.I.gAwkRedState(pet));
    };
    const { On_PetAttrBY, On_PetAwkExcha, On_PetAttrChg, On_PetBPos, On_PetLockPus, On_Bag_Item_Change } = EId;
    this.addEach([On_PetAttrBY, On_PetAwkExcha, On_PetAttrChg, On_PetBPos], this.upUi);
    this.addE(On_PetLockPus, (petId) => this.keepMaterials((id) => id !== petId || !PetM.I.gPById(id)?.Lock));
    this.addEach([On_Bag_Item_Change, EId.On_PetHedAwkSel, EId.On_TeamUnit_Change], this.upUi);
    this.addE(EId.On_PetAwkBack, this.forgetChoice);
    this.addE(EId.On_PetAwken, this.r_AwkenHandle);
    this.addE(EId.On_PetHedAwkCostPan, this.selCostPet);
  }

  override onEnable(): void {
    this.htBtn.active = OpenLmtM.canShow(PetFn.undoAwakening);
    this.zhBtn.active = OpenLmtM.canShow(PetFn.conversion);
    // On the other pages a material may have been deployed.
    this.keepMaterials((id) => !PetM.I.gPById(id)?.B);
    this.picker.reveal();
  }

  showAwkAttr(): void {
    const pet = this.curPet;
    if (pet) UIMgr.I.showPrefab('p/m/pet/PetAkT', GmMgr.I.topUI, (node) => node.need('', PetAkT).setData(pet));
  }

  htHandle(): void {
    Link.I.To(PetFn.undoAwakening, this.curPet?.Id);
  }

  zhHandle(): void {
    Link.I.To(PetFn.conversion, this.curPet?.Id);
  }

  awkBtnHandle(): void {
    const pet = this.curPet;
    const materials = pet && this.gAwkState(pet);
    if (!materials) MsgToast.ShowWithColor('觉醒材料不足');
    else if (this.netState) MsgToast.ShowWithColor('稍微等等');
    else {
      PetM.I.PetAwkBefData = PetM.I.newPetById(pet.Id);
      PetAkC.Show(pet, materials);
    }
  }

  private upUi(): void {
    if (!this.node.activeInHierarchy) return;
    PetM.I.upPetAwkList();
    this.picker.show(PetM.I.AwkList);
    const pet = this.curPet;
    if (!pet) {
      // The window may be in the middle of changing to this tab.
      this.scheduleOnce(this.leave);
      return;
    }
    this.dropUnfit(pet);
    this.showPetInfo(pet);
  }

  /** The others leave their slots. */
  private keepMaterials(isKept: (id: string) => boolean): void {
    const keep = (ids: string[]) => ids.filter(isKept);
    for (const [owner, slots] of this.curCostMap) this.curCostMap.set(owner, slots.map(keep));
    this.upUi();
  }

  private leave(): void {
    if (!this.node.activeInHierarchy) return;
    MsgToast.ShowWithColor('当前没有可以展示的觉醒宠物');
    Views.Pet.I?.changeTab(PetTab.main);
  }

  private showPetInfo(pet: Pet2): void {
    const pets = PetM.I;
    const isFull = pet.Awaken >= awakenCosts().topLevel;
    this.figure.stData(pet);
    this.plate.init(pet, true);
    this.power.show(pets.figVaS(pet.Id));
    for (const emblem of [this.emblem, this.beforeMark]) {
      emblem.node.active = pet.Awaken > 0;
      pets.petAwkSpr(emblem, pet.Awaken, LARGE_EMBLEM);
    }
    pets.petAwkSpr(this.afterMark, isFull ? 0 : pet.Awaken + 1, LARGE_EMBLEM);
    this.notAwakened.active = !pet.Awaken;
    this.fullMark.active = this.skillLayout.active = isFull;
    const onTheWay = [this.arrow, this.afterMark.node, this.changeLayout, this.costHeading, this.costLayout];
    for (const node of [...onTheWay, this.attrBtn, this.awkBtn]) node.active = !isFull;
    const skills = PSkBsM.I.gBSkil(pet.IId, pet.Awaken) ?? [];
    if (isFull) {
      const slots = skills.map((code) => ({ code, kind: SkillKind.base }));
      showSlots(this.skillLayout, pet, slots);
      return;
    }
    this.showSkillInfo(skills, pets.gAwkSkill(`${pet.IId}_${pet.Awaken + 1}`));
    this.showCostPet(pet);
  }

  private showSkillInfo(now: number[], next: number[]): void {
    const pairs =
      now.length === next.length ? now.flatMap((id, at) => (id === next[at] ? [] : `${id}|${next[at]}`)) : [];
    this.changeLayout.active = pairs.length > 0;
    showEach(this.changeLayout, pairs, (cell, pair) => cell.need('', PetWkI).stData(pair));
  }

  private showCostPet(pet: Pet2): void {
    const cost = this.costOf(pet);
    showEach(this.costLayout, cost, (cell, entry, at) => {
      const node = Object.assign(cell, { name: `cost${at}` });
      node.need('', AwkSlot).show(pet, entry, this.choiceOf(pet)[at] ?? []);
      setTap(node, () => this.pickFor(pet, entry, at));
    });
    this.btnEff.active = this.gAwkState(pet) !== '';
  }

  private pickFor(pet: Pet2, entry: AwakenCost, at: number): void {
    const elsewhere = this.choiceOf(pet).flatMap((ids, slot) => (slot === at ? [] : ids));
    const candidates = () => PetM.I.gAwkCostItem(entry.code, pet, elsewhere);
    if (candidates().length) PetMSl.Show(entry, candidates, this.costLayout.children[at].need('', AwkSlot), at);
    else MsgToast.ShowWithColor(`缺少${materialName(entry.code)}`);
  }

  private selCostPet(at: number): void {
    if (!this.curPet) return;
    this.choiceOf(this.curPet)[at] = this.costLayout.children[at].need('', AwkSlot).selPetList;
    this.showCostPet(this.curPet);
  }

  /** The materials as the request names them; empty while a slot is short. */
  private gAwkState(pet: Pet2): string {
    const cost = this.costOf(pet);
    const choice = this.choiceOf(pet);
    if (cost.some(({ count }, at) => count !== (choice[at]?.length ?? 0))) return '';
    return choice.flatMap((ids, at) => ids.map((id) => (isUniversal(id) ? SLOT_MARK + at : id))).join('|');
  }

  /** A material that has been changed or spent meanwhile leaves its slot. */
  private dropUnfit(pet: Pet2): void {
    const costs = awakenCosts();
    const kept = this.costOf(pet).map(({ code, count }, at) => {
      let items = BagM.I.getNumByIId(costs.itemFor(code) ?? 0);
      const isFit = (id: string) => {
        const material = PetM.I.gPById(id);
        return material ? costs.pays(material, code, pet) : isUniversal(id) && items-- > 0;
      };
      return (this.choiceOf(pet)[at] ?? []).filter(isFit).slice(0, count);
    });
    this.curCostMap.set(pet.Id, kept);
  }

  private r_AwkenHandle({ Pet2: awakened }: S2CPetAwaken): void {
    const before = PetM.I.PetAwkBefData;
    const after = PetM.I.gPById(awakened?.Id ?? '');
    if (!after) return;
    this.forgetChoice(after);
    // It may have moved up in the list.
    this.upUi();
    this.picker.reveal();
    if (before?.Id === after.Id) Views.TunSuc.Show([before, after], GrowthKind.awakening);
  }

  private forgetChoice({ Id }: Pet2): void {
    this.curCostMap.delete(Id);
  }

  private costOf(pet: Pet2): AwakenCost[] {
    return awakenCosts().costOf(pet.Awaken + 1) ?? [];
  }

  private choiceOf({ Id }: Pet2): string[][] {
    const choice = this.curCostMap.get(Id) ?? [];
    this.curCostMap.set(Id, choice);
    return choice;
  }
}
