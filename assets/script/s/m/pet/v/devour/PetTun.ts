import type { Node, RichText } from '#engine';
import { EId } from '#m/net/EId';
import { MsgBox } from '#m/ui/MsgBox';
import { MsgToast } from '#m/ui/MsgToast';
import { Views } from '#m/ui/Views';
import { type DevourChoice, HeadSource } from '#s/com/pet/kinds';
import type { PetHed } from '#s/com/pet/v/PetHed';
import type { PetPicker } from '#s/com/pet/v/PetPicker';
import type { CostRow } from '#s/com/v/CostRow';
import type { ZhanLiNode } from '#s/com/ZhanLiNode';
import type { GA } from '#s/m/guide/events';
import { loopOn } from '#s/uts/loopingSheet';
import type { Pet2 } from '#types/proto';
import { PetFn } from '../../ids';
import { DevourKind } from '../../kinds';
import { PetM } from '../../PetM';
import type { PetAni } from '../com/PetAni';
import { PetPage } from '../com/PetPage';
import type { QualityTabs } from '../com/QualityTabs';
import * as rules from './devourRules';
import { OneKTn } from './OneKTn';
import type { SubPet } from './SubPet';
import { TunDtl } from './TunDtl';

/** The species at which the guide points for the main pet, and for the secondaries. */
const GUIDED_SPECIES = [1001, 1002];

/** The devour page: a main pet eats others of its quality, and rises by one. */
export class PetTun extends PetPage implements DevourChoice {
  declare static readonly I: PetTun | null;

  picker!: PetPicker;
  qualities!: QualityTabs;
  figure!: PetAni;
  nodFgt!: ZhanLiNode;
  noMain!: Node;
  PetMain!: PetHed;
  slots: SubPet[] = [];
  InfoNd!: Node;
  Tipes!: RichText;
  cost!: CostRow;
  BT_TS!: Node;
  Bt_OneKSel!: Node;
  Bt_OneKT!: Node;
  Bt_SDBtn!: Node;
  glows: Node[] = [];

  curDat: Pet2 | null = null;
  curfuDat: Pet2[] = [];
  isChangePage = false;
  /** The filter that holds while there is no main pet. */
  CurQ = 0;
  /** The quality that the list shows; 0 for all. */
  private curPage = 0;
  readonly ptByql = rules.ptByql;
  private guideStep = -1;

  private get needed(): number {
    return rules.secondariesFor(this.curDat?.Q ?? 1);
  }

  override onLoad(): void {
    super.onLoad();
    this.picker.look = () => ({ isSrc: HeadSource.Devour, devour: this });
    this.qualities.onChoose = (quality) => {
      this.CurQ = this.curPage = quality;
      this.petLis();
      this.picker.reveal(this.curDat);
    };
    this.addEach([EId.On_Pet2Devour, EId.On_KeyPet2Devour], this.clear);
    this.addE(EId.On_Tun_Canel, this.takeOut);
    this.addE(EId.On_PetAttrChg, () => this.picker.reveal(this.curDat));
    for (const glow of this.glows) loopOn(glow, 'e/pet/ui_8058', 11);
  }

  /** A chosen pet that has gone, or changed its quality, leaves its slot. */
  draw(): void {
    const main = PetM.I.gPById(this.curDat?.Id ?? '') ?? null;
    this.curDat = main;
    this.curfuDat = this.curfuDat.flatMap(({ Id }) => PetM.I.gPById(Id) ?? []).filter(({ Q }) => Q === main?.Q);
    this.ChangeQ();
  }

  override onEnable(): void {
    // On the other pages a chosen pet may have been locked or deployed.
    this.curfuDat = this.curfuDat.filter(rules.isFree);
    super.onEnable();
  }

  CanFuPet(): Pet2[] {
    return this.curDat ? rules.secondariesOf(this.curDat) : [];
  }

  spliceNd(pet: Pet2): void {
    this.curfuDat = this.curfuDat.filter(({ Id }) => Id !== pet.Id);
  }

  ChangeQ(): void {
    const main = this.curDat;
    if (!main) {
      if (!rules.ptByql(this.CurQ).length) this.CurQ = 0;
      this.curPage = this.CurQ;
    } else if (this.isChangePage) this.curPage = main.Q;
    this.petLis();
    if (this.isChangePage) this.picker.reveal(main);
    this.isChangePage = false;
    const isComplete = this.curfuDat.length >= this.needed;
    this.Bt_OneKT.active = !main && rules.OneTun(true).length > 0;
    this.Bt_OneKSel.active = !!main && !isComplete;
    this.BT_TS.active = !this.Bt_OneKT.active && !this.Bt_OneKSel.active;
    this.Tipes.string = main ? '<color=#46ff69>副宠物</c>' : '<color=#FFE400>主宠物</c>';
    for (const node of [this.figure.node, this.PetMain.node, this.nodFgt.node, this.Bt_SDBtn, this.cost.node]) {
      node.active = Boolean(main);
    }
    this.InfoNd.active = !main;
    this.noMain.active = !main;
    for (const [at, slot] of this.slots.entries()) slot.node.active = !!main && at < this.needed;
    if (main) this.drawChoice(main);
    this.guideOn(main ? 1 + Number(isComplete) : 0);
  }

  clear(): void {
    this.curDat = null;
    this.curfuDat = [];
    this.isChangePage = true;
    this.ChangeQ();
  }

  autoSelect(): void {
    const main = this.curDat;
    if (!main) return;
    const others = rules.ptByql(main.Q).filter((pet) => pet !== main && !this.curfuDat.includes(pet));
    const free = others.filter((pet) => rules.isFree(pet) && !pet.BdjjIds.length).reverse();
    this.curfuDat.push(...free.slice(0, this.needed - this.curfuDat.length));
    this.isChangePage = true;
    this.ChangeQ();
  }

  devour(): void {
    const { curDat: main, curfuDat: secondaries } = this;
    if (!main || secondaries.length < this.needed) {
      MsgToast.ShowWithColor(!main ? '请放入主宠' : secondaries.length ? '所需副宠不足' : '请放入副宠');
      return;
    }
    const goOn = () =>
      rules.MhwMsg(rules.chargeMhw(secondaries), () => TunDtl.Show(DevourKind.pets, main, secondaries));
    if (PetM.I.tunIsCheck || !secondaries.some((pet) => rules.rarityOf(pet) > rules.rarityOf(main))) {
      goOn();
      return;
    }
    MsgBox.Ask('您的副宠中有高稀有度宠物，确定要吞噬吗?', goOn, {
      hasCheck: ({ isChecked }) => (PetM.I.tunIsCheck = isChecked),
    });
  }

  devourAll(): void {
    const groups = rules.OneTun(true);
    rules.MhwMsg(rules.chargeMhw(groups.flatMap(({ Pet }) => Pet)), () => OneKTn.Show(groups));
  }

  usePill(): void {
    if (this.curDat) TunDtl.Show(DevourKind.pill, this.curDat);
  }

  Do(step: number): GA[] {
    if (step === 2) return [{ Node: this.BT_TS, tips: '吞噬', ren: 1 }];
    if (step === 3) return [{ Node: Views.Pet.I?.winframe.btn_back, tips: '返回', NCom: true }];
    const cells = this.picker.pets.flatMap(({ IId }, at) =>
      IId === GUIDED_SPECIES[step] ? { Node: this.picker.list.getItemByListId(at), tips: step ? '副宠' : '主宠' } : [],
    );
    return cells.slice(0, step ? this.needed : undefined);
  }

  /** The main pet leads its quality, followed by the pets that are missed least. */
  private petLis(): void {
    const { curDat: main, curPage: quality } = this;
    let pets = quality ? rules.ptByql(quality) : rules.CanMainPet();
    if (main?.Q === quality) {
      const others = pets.filter((pet) => pet !== main).sort((a, b) => b.Lock - a.Lock);
      pets = [main, ...others.reverse()];
    }
    this.qualities.setTMD(quality);
    this.picker.show(pets);
  }

  private drawChoice(main: Pet2): void {
    const tax = rules.taxOf(main.Q);
    this.figure.stData(main);
    this.nodFgt.updateFP(PetM.I.figVaS(main.Id));
    this.PetMain.setdat(
      main,
      { showPaizi: true, showName: true, changeName: true, onPick: () => this.clear() },
      0,
      0,
      '主宠',
    );
    for (const [at, slot] of this.slots.entries()) {
      slot.setDat(this.curfuDat[at], main);
    }
    this.cost.node.active = Boolean(tax);
    if (tax) this.cost.setData(tax.ItemId, tax.ItemNum);
  }

  private takeOut(pet: Pet2): void {
    this.spliceNd(pet);
    this.ChangeQ();
  }

  private guideOn(step: number): void {
    if (this.guided !== PetFn.devour || step <= this.guideStep) return;
    this.guideStep = step;
    this.after(step ? 55 : 300, () => this.guide([...this.Do(step), ...(step === 2 ? this.Do(3) : [])]));
  }
}
