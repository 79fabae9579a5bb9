import type { Label, Node } from '#engine';
import { OpenLmtM } from '#m/mgr/OpenLmtM';
import { UIMgr } from '#m/ui/UIMgr';
import { Views } from '#m/ui/Views';
import { BuyPrp } from '#s/com/item/BuyPrp';
import { BarText, type PrgBase } from '#s/com/PrgBase';
import type { PetPrp } from '#s/com/v/PetPrp';
import { held } from '#s/m/bag/BagM';
import { FuncType } from '#s/m/grade/FuncType';
import type { GA } from '#s/m/guide/events';
import { GuideM } from '#s/m/guide/GuideM';
import { RedDot } from '#s/m/redDot/RedDot';
import type { Pet2 } from '#types/proto';
import { PetFn } from '../../ids';
import { PetTab, RaisingTab } from '../../kinds';
import { PetM } from '../../PetM';
import { PetN } from '../../PetN';
import { badgesAt, nextRebirthOf } from '../../raisingBadges';
import type { PetPry } from '../com/PetPry';
import { PYang } from './PYang';
import { RaisingPage } from './RaisingPage';

const FEEDING_GUIDE = 2;
const BADGE_AT = { x: 104, y: 28 };

/** The level-up page: feeds experience items. */
export class PetLvPg extends RaisingPage {
  attributes!: PetPry;
  exp!: PrgBase;
  level!: Label;
  cells: PetPrp[] = [];
  feeding!: Node;
  useButtons: Node[] = [];
  atStageEnd!: Node;
  endText!: Label;
  btnRebirth!: Node;
  btnGo!: Node;

  private items: number[] = [];
  private seleId = 0;
  /** The pet and its experience as last drawn, to notice a meal. */
  private shown = { id: '', progress: '' };

  override onLoad(): void {
    super.onLoad();
    this.items = this.cells.map((_, at) => PetM.I.gPLvIm(at + 1));
    this.seleId = this.items.find((id) => held(id) > 0) ?? this.items[0];
    for (const [at, { node }] of this.cells.entries()) {
      node.active = this.items[at] > 0;
      UIMgr.I.clk(node, () => this.choose(this.items[at]), this);
    }
  }

  override start(): void {
    this.guide(this.Do());
  }

  Do(): GA[] {
    const frame = PYang.I?.winframe;
    if (this.guided === PetFn.wash) return [{ Node: frame?.btns[RaisingTab.wash], tips: '洗炼' }];
    const type = GuideM.I.getZT()?.GuideType;
    if (this.guided !== FuncType.Pet || (type && type !== FEEDING_GUIDE)) return [];
    return [
      { Node: this.useButtons[1], tips: '一键使用', ren: 1 },
      { Node: frame?.btn_back, tips: '返回', NCom: true },
    ];
  }

  useOne(): void {
    this.use(1, 1);
  }

  useAll(): void {
    const pet = PetM.I.viewed;
    const exp = PetM.I.gPfos(this.seleId)?.Exp;
    if (pet && exp) this.use(held(this.seleId), Math.ceil((PetM.I.gNLvEx(pet).e - pet.E) / exp));
  }

  toSkills(): void {
    Views.Pet.Show(PetTab.skills);
  }

  toRebirth(): void {
    if (OpenLmtM.CalcLimit(PetFn.rebirth)) PYang.Show(RaisingTab.rebirth);
  }

  protected setDat(pet: Pet2): void {
    const { b: isAtEnd, e, mlv } = PetM.I.gNLvEx(pet);
    const canBeReborn = Boolean(nextRebirthOf(pet));
    this.attributes.stData(pet, false);
    this.level.string = `${pet.L}/${mlv}级`;
    this.exp.uptPrg(isAtEnd ? e : pet.E, e, BarText.Share);
    this.feeding.active = !isAtEnd;
    this.atStageEnd.active = isAtEnd;
    this.endText.string = canBeReborn ? '已达本阶段最高等级，转生后可继续升级' : '已达最高等级，学习技能可继续变强';
    this.btnRebirth.active = canBeReborn;
    this.btnGo.active = !canBeReborn;
    const last = this.shown;
    const progress = `${pet.L}/${pet.E}`;
    this.shown = { id: pet.Id, progress };
    for (const [at, cell] of this.cells.entries()) {
      const id = this.items[at];
      cell.stData(id);
      cell.stSel(id === this.seleId);
      cell.stDesc(`经验*${PetM.I.gPfos(id)?.Exp ?? 0}`);
      if (id === this.seleId && !isAtEnd && last.id === pet.Id && last.progress !== progress) cell.playEf();
    }
    this.addRd(pet);
  }

  private addRd({ B }: Pet2): void {
    for (const button of this.useButtons) {
      if (B) RedDot.Add(badgesAt(B).tabs[RaisingTab.level], button, BADGE_AT);
      else RedDot.Rm(button);
    }
  }

  private choose(itemId: number): void {
    this.seleId = itemId;
    this.draw();
  }

  private use(count: number, toBuy: number): void {
    if (held(this.seleId) > 0) PetN.I.p2LvUp(PetM.I.viewedId, this.seleId, count, { quiet: false });
    else BuyPrp.I.buyPrp(this.seleId, toBuy);
  }
}
