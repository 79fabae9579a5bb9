import type { Label, Node, RichText, Toggle } from '#engine';
import { Config } from '#m/cfg/Config';
import type { CombBox } from '#m/cmp/CombBox';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { MsgToast } from '#m/ui/MsgToast';
import { showSources } from '#m/ui/showSources';
import { Views } from '#m/ui/Views';
import { getDarkNamecolor } from '#m/uts/colors';
import { String2Items } from '#m/uts/itemTexts';
import { showRainBowStr } from '#m/uts/rainbow';
import { stringOutput } from '#m/uts/texts';
import { AttrModel } from '#s/com/attr/AttrModel';
import type { BgItem } from '#s/com/item/BgItem';
import type { ItemNeed } from '#s/com/v/ItemNeed';
import { canPay, ensure, ensureOne } from '#s/m/bag/costs';
import { wrapItem } from '#s/m/bag/ItemData_C';
import { type ItemRow, ShowSrc } from '#s/m/bag/itemKinds';
import { RedDot } from '#s/m/redDot/RedDot';
import type { Pet2 } from '#types/proto';
import { ForgeKind, type LuckStuff, NO_EFFECT, PARTS } from '../../ids';
import { PetEqIndex } from '../../PetEqIndex';
import { PetEqM } from '../../PetEqM';
import { PetEqN } from '../../PetEqN';
import { showPiece } from '../com/pieceLooks';
import { PetEqS } from './PetEqS';

/** One value for each possible result, in the colour of its quality. */
function byResult(results: readonly ItemRow[], textOf: (result: ItemRow, at: number) => string | number): string {
  return results.map((row, at) => stringOutput(String(textOf(row, at)), getDarkNamecolor(row.Quality))).join('/');
}

function attrLines(results: readonly ItemRow[]): string {
  const sets = results.map(({ AttrId }) => AttrModel.GetAttrPet(AttrId).attrs);
  const names = new Map(sets.flat().map(({ attrType, name }) => [attrType, name]));
  const lines = [...names]
    .sort(([a], [b]) => a - b)
    .map(([type, name]) => {
      const values = byResult(results, (_, at) => sets[at].find(({ attrType }) => attrType === type)?.value ?? 0);
      return `<color=#8D4A2C>${name}：${values}</c>`;
    });
  return lines.join('\n');
}

/** The forge page: a new piece for a part, the better with an optional material. */
export class PetEFrg extends CmpBse {
  partToggles: Toggle[] = [];
  ndEquip!: BgItem;
  lblName!: Label;
  rtQualityDesc!: RichText;
  rtAttrs!: RichText;
  rtAttachAttrDesc!: RichText;
  rtExclusiveAttrDesc!: RichText;
  cbExclusive!: CombBox;
  necessary: ItemNeed[] = [];
  optional!: ItemNeed;
  ndOptionalEmpty!: Node;

  private petData: Pet2 | undefined;
  private part = 1;
  private luckStuffItem: LuckStuff | undefined;
  /** The additional attributes in the words of the preview. */
  private additions = '';

  private get kind(): ForgeKind {
    return this.luckStuffItem?.kind ?? ForgeKind.plain;
  }

  override onLoad(): void {
    this.cbExclusive.initList(['自选', ...PetEqIndex.I.getEffectNames()].map((Title) => ({ Title, Quity: 0 })));
    this.addE(EId.On_PetEqpForgeLuckStuffChanged, this.onPetEqpForgeLuckStuffChanged);
    this.addE(EId.On_Bag_Item_Change, this.markParts);
  }

  init(pet: Pet2): void {
    this.petData = pet;
    this.part = PARTS.find((part) => this.isCanForge(part)) ?? 1;
    this.partToggles[this.part - 1].isChecked = true;
    this.updateUI();
  }

  onPart({ node }: Toggle): void {
    this.part = Number(node.name) + 1;
    this.updateUI();
  }

  chooseStuff(): void {
    PetEqS.Show(this.luckStuffItem?.id);
  }

  preview(): void {
    const record = wrapItem({ IId: this.ndEquip.itemData?.IId });
    Views.InfPEq.Show(record, ShowSrc.BuildPreView, { string: this.additions });
  }

  build(): void {
    const row = this.rowOf(this.part);
    const choosesEffect = this.kind === ForgeKind.chosenEffect;
    const effectId = (choosesEffect && PetEqIndex.I.getEffectIds()[this.cbExclusive.getIndex() - 1]) || NO_EFFECT;
    if (!row?.CostList) MsgToast.Show('缺少必备的打造材料！');
    else if (!ensureOne(row.CostList)) return;
    else if (this.luckStuffItem && !ensure(this.optional.amount, showSources)) return;
    else if (choosesEffect && effectId === NO_EFFECT) MsgToast.Show('请选择装备专属效果');
    else PetEqN.I.c_C2SPetEquipBuild(row.Id, effectId);
  }

  private onPetEqpForgeLuckStuffChanged(stuff?: LuckStuff): void {
    this.luckStuffItem = stuff;
    this.updateUI();
  }

  private rowOf(part: number) {
    return PetEqM.I.getEquipForgeConfigByKind()[this.kind]?.[part];
  }

  private isCanForge(part: number): boolean {
    const stuff = this.luckStuffItem;
    const hasStuff = !stuff || canPay({ id: stuff.id, num: stuff.need });
    const cost = this.rowOf(part)?.CostList;
    return !!this.petData?.B && hasStuff && !!cost && canPay(cost);
  }

  private markParts(): void {
    for (const part of PARTS) RedDot.add1(this.partToggles[part - 1].node, null, this.isCanForge(part));
  }

  private updateUI(): void {
    const stuff = this.luckStuffItem;
    this.optional.node.active = !!stuff;
    this.ndOptionalEmpty.active = !stuff;
    if (stuff) {
      this.optional.setData(stuff.id, stuff.need);
      showPiece(this.optional.cell, { IId: stuff.id }, { needLink: false });
    }
    this.markParts();
    const row = this.rowOf(this.part);
    if (!row) return;
    const costs = String2Items(row.CostList);
    for (const [at, need] of this.necessary.entries()) need.setData(costs[at]?.id ?? 0, costs[at]?.num ?? 0);
    this.showResults(
      String2Items(row.RandomItemList).flatMap(({ id }) => Config.I.GetCfgItem(id) ?? []),
      row.Desc.split('/'),
    );
    this.cbExclusive.node.active = this.kind === ForgeKind.chosenEffect;
    this.rtExclusiveAttrDesc.node.active = this.kind < ForgeKind.chosenEffect;
    this.rtExclusiveAttrDesc.string =
      this.kind === ForgeKind.withEffect ? '必定附加专属效果' : '<color=#ff3e40>红品</c>装备概率附加';
  }

  private showResults(results: ItemRow[], qualities: string[]): void {
    const best = results.at(-1);
    const counts = String2Items(Config.I.Cfg_PetEquip_Config.RandomAttrItem?.CfgValue);
    const count = byResult(results, ({ Quality }) => counts.find(({ id }) => id === Quality)?.num ?? 0);
    this.additions = `随机生成${count}${qualities.length > 1 ? '条属性，对应打造装备的品质' : '条属性'}`;
    showPiece(this.ndEquip, best && { IId: best.Id }, { needLink: false });
    showRainBowStr(best?.Name ?? '', this.lblName, best?.Quality);
    this.rtQualityDesc.string = `装备品质：${byResult(results, (_, at) => qualities[at] ?? '')}`;
    this.rtAttrs.string = attrLines(results);
    this.rtAttachAttrDesc.string = this.additions;
  }
}
