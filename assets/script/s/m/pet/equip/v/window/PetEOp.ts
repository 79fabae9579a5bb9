import type { Toggle } from '#engine';
import { OpenLmtM } from '#m/mgr/OpenLmtM';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import type { CmpBse } from '#m/ui/CmpBse';
import { UIMgr } from '#m/ui/UIMgr';
import type { WinFS1 } from '#m/ui/WinFS1';
import { WinSm } from '#m/ui/WinSm';
import { LockMark } from '#s/com/LockMark';
import { FuncType } from '#s/m/grade/FuncType';
import { RedDot } from '#s/m/redDot/RedDot';
import type { Pet2 } from '#types/proto';
import { EquipTab, PetEquipFn } from '../../ids';
import { PetEqM } from '../../PetEqM';

type Opening = [pet: Pet2, itemId?: string, tab?: EquipTab];

export interface EquipPage extends CmpBse {
  init(pet: Pet2, itemId: string): void;
}

/** The window in which pet equipment is worn, forged, raised, resolved and composed. */
export class PetEOp extends WinSm<WinFS1> {
  declare static readonly I: PetEOp | null;

  /** An open window keeps its pet, and comes to the front. */
  static Show(...[pet, itemId, tab]: Opening): void {
    const open = PetEOp.I;
    if (open) {
      open.onShow([open.petData, itemId, tab]);
      open.insetParentTop();
    } else {
      UIMgr.I.showWinFSmall1<PetEOp>({ prefabName: 'p/m/pet/PetEOp', title: '宠物装备' }, pet, itemId, tab);
    }
  }

  /** In the order of `EquipTab`. */
  toggles: Toggle[] = [];
  pages: EquipPage[] = [];
  petData!: Pet2;

  private readonly functions = [
    FuncType.PetEquip,
    FuncType.PetDuanZao,
    PetEquipFn.petStarUp,
    PetEquipFn.petResolve,
    PetEquipFn.petCompose,
  ];
  private tab = EquipTab.forge;
  /** By tab, the pet that its page was given. */
  private readonly given = new Map<EquipTab, Pet2>();

  override onLoad(): void {
    this.addEach([EId.On_Bag_Item_Change, EId.On_Pet_Update], this.markTabs);
    this.addE(EId.On_PetHedEquipSel, this.takePet);
    for (const [tab, { node }] of this.toggles.entries()) LockMark.Add(this.functions[tab], node);
  }

  override onShow([pet, itemId = '', tab = EquipTab.forge]: Opening): void {
    this.takePet(pet);
    this.showTab(tab in this.pages && OpenLmtM.isOpen(this.functions[tab]) ? tab : EquipTab.forge, itemId);
  }

  onTab({ node }: Toggle): void {
    const tab = Number(node.name);
    if (tab !== this.tab) this.showTab(OpenLmtM.CalcLimit(this.functions[tab]) ? tab : this.tab);
  }

  private takePet(pet: Pet2): void {
    this.petData = pet;
    this.markTabs();
  }

  private showTab(tab: EquipTab, itemId = ''): void {
    E.I.onE(EId.On_Comb_Close);
    this.tab = tab;
    this.toggles[tab].isChecked = true;
    for (const [at, { node }] of this.pages.entries()) node.active = at === tab;
    if (itemId || this.given.get(tab) !== this.petData) this.pages[tab].init(this.petData, itemId);
    this.given.set(tab, this.petData);
  }

  private markTabs(): void {
    const model = PetEqM.I;
    const pet = this.petData;
    const isWanted = pet.B > 0 && model.getPetHasBestEquipParts(pet.Id, true).length > 0;
    const marks = [isWanted, model.hasForgeRedDot(pet), model.hasStarUpRedDot(pet)];
    for (const [tab, isOn] of marks.entries()) RedDot.add1(this.toggles[tab].node, null, isOn);
  }
}
