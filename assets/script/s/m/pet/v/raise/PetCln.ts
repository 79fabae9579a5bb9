import type { Label, Node, Toggle } from '#engine';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { UIMgr } from '#m/ui/UIMgr';
import { Views } from '#m/ui/Views';
import { ConvertNum } from '#m/uts/numbers';
import type { BgItem } from '#s/com/item/BgItem';
import { BuyPrp } from '#s/com/item/BuyPrp';
import { held } from '#s/m/bag/BagM';
import { ensureOne, lackOf } from '#s/m/bag/costs';
import type { GA } from '#s/m/guide/events';
import { flash } from '#s/uts/flash';
import type { Pet2 } from '#types/proto';
import { PetFn } from '../../ids';
import { TALENTS } from '../../kinds';
import { PetM } from '../../PetM';
import { PetN } from '../../PetN';
import { holdsWash, isFullyWashed, isPerfect, rarityRowOf } from '../../raisingBadges';
import type { TalentBars } from '../com/TalentBars';
import { ClnTip } from './ClnTip';
import { PYang } from './PYang';
import { RaisingPage } from './RaisingPage';

const FINE = 1;
const QUESTION = '<color=#8d4a2c>继续洗炼有几率变异,是否继续洗炼？</color>';

/** The wash page: raises talents and growth to their caps, and then mutates the pet. */
export class PetCln extends RaisingPage {
  talents!: TalentBars;
  choices: Node[] = [];
  cells: BgItem[] = [];
  counts: Label[] = [];
  btnABy!: Toggle;
  Bt_Xl!: Node;
  CanUpNd!: Node;
  Tipes!: Node;

  /** The plain wash item, and the fine one where the rarity has it. */
  private items: { id: number; need: number }[] = [];
  private selIndex = 0;
  private _autoBuy = false;
  private shownId = '';
  /** The pet as it was before the wash whose reply comes next. */
  private JisonPet: Pet2 | undefined;

  override onLoad(): void {
    this.addE(EId.On_PetAttrChg, this.onWashed);
    super.onLoad();
    for (const [at, node] of this.choices.entries()) UIMgr.I.clk(node, () => this.choose(at), this);
  }

  override onEnable(): void {
    super.onEnable();
    this.chooseHeld();
  }

  override start(): void {
    if (this.guided === PetFn.wash) this.guide(this.Do());
  }

  Do(): GA[] {
    return [
      { Node: this.Bt_Xl, tips: '洗炼', ren: 1 },
      { Node: PYang.I?.winframe.btn_back, tips: '返回', NCom: true },
    ];
  }

  wash(): void {
    const pets = PetM.I;
    const pet = pets.viewed;
    if (!pet) return;
    const send = () => this.isValid && this.canPay() && this.send(pet);
    if (!isFullyWashed(pet) || pets.AutoCln) {
      send();
      return;
    }
    // What lacks of the fine item is offered after the question.
    if (this.selIndex !== FINE && !this.canPay()) return;
    const remember = (ticked: boolean) => {
      pets.AutoCln = ticked;
    };
    const forget = () => remember(false);
    Views.RcdTip.Show({ str: QUESTION, togCall: remember }, send, forget, forget);
  }

  /** The tick comes only with the player's confirmation. */
  onAutoBuy({ isChecked }: Toggle): void {
    if (isChecked === this._autoBuy) return;
    const agree = () => this.isValid && this.setAutoBuy(true);
    this.setAutoBuy(false);
    if (isChecked) Views.BuyTip.Show('PetCln', this.items[0].id, agree, agree);
  }

  protected setDat(pet: Pet2): void {
    const { ItemId = 0, ItemNum = 0, Item2Id = 0, Item2Num = 0 } = rarityRowOf(pet.IId) ?? {};
    // Of another rarity's item the player has read no price.
    if (ItemId !== this.items[0]?.id) this.setAutoBuy(false);
    this.items = [{ id: ItemId, need: ItemNum }, ...(Item2Id ? [{ id: Item2Id, need: Item2Num }] : [])];
    const isOther = pet.Id !== this.shownId;
    if (isOther) this.talents.showGains([]);
    this.shownId = pet.Id;
    this.talents.show(pet);
    this.Tipes.active = isPerfect(pet);
    this.CanUpNd.active = !isPerfect(pet);
    this.Bt_Xl.need('img_hongdian').active = pet.B > 0 && holdsWash(pet);
    for (const [at, node] of this.choices.entries()) node.active = at < this.items.length;
    for (const [at, { id, need }] of this.items.entries()) {
      this.cells[at].fill({ IId: id }, { needLink: false, needLevel: false, needNum: false });
      this.counts[at].string = `${ConvertNum(held(id))}/${need}`;
      this.counts[at].node.color = held(id) >= need ? this.color_g : this.color_r;
    }
    if (isOther) this.chooseHeld();
  }

  /** The item that is there, where only one is. A change of the bag leaves the player's choice alone. */
  private chooseHeld(): void {
    const [plain, fine] = this.items;
    if (!plain) return;
    const hasPlain = held(plain.id) >= plain.need;
    const hasFine = Boolean(fine) && held(fine.id) > 0;
    this.choose(!fine || (hasPlain && !hasFine) ? 0 : !hasPlain && hasFine ? FINE : this.selIndex);
  }

  private choose(index: number): void {
    this.selIndex = index;
    for (const [at, node] of this.choices.entries()) node.need('selKuang').active = at === index;
    this.btnABy.node.active = index !== FINE;
  }

  private setAutoBuy(on: boolean): void {
    this._autoBuy = on;
    this.btnABy.isChecked = on;
  }

  /** Otherwise the player is offered what he lacks. */
  private canPay(): boolean {
    const { id, need } = this.items[this.selIndex];
    const lack = lackOf({ id, num: need });
    const isBought = lack && this._autoBuy && this.selIndex !== FINE && BuyPrp.I.canBuy(id);
    return isBought ? BuyPrp.I.canAfford(id, lack.num) : ensureOne({ id, num: need });
  }

  private send({ Id }: Pet2): void {
    this.JisonPet = PetM.I.newPetById(Id);
    const buys = Number(this._autoBuy && this.selIndex !== FINE);
    PetN.I.C2SPet2RaiseUp(Id, this.items[this.selIndex].id, buys, { quiet: false });
  }

  private onWashed(pet?: Pet2): void {
    const before = this.JisonPet;
    if (!pet || before?.Id !== pet.Id) return;
    this.JisonPet = PetM.I.newPetById(pet.Id);
    if (pet.PetType > before.PetType) {
      ClnTip.Show(before, pet);
      E.I.onE(EId.On_PetAttrBY);
    }
    const gains = TALENTS.map((name) => pet[name] - before[name] - (pet[`Max${name}`] - before[`Max${name}`]));
    this.talents.showGains(gains);
    if (this.selIndex === FINE)
      for (const [at, holder] of this.talents.effects.entries()) if (gains[at] > 0) flash(holder, 'e/realm/ui_8011');
    this.chooseHeld();
  }
}
