import { Label, type Node, Sprite, type Toggle, type TouchEvent } from '#engine';
import { Config } from '#m/cfg/Config';
import type { List } from '#m/cmp/List';
import { EId } from '#m/net/EId';
import { showEach } from '#m/ui/cells';
import { MsgToast } from '#m/ui/MsgToast';
import { showSources } from '#m/ui/showSources';
import { Views } from '#m/ui/Views';
import { timeToClock } from '#m/uts/durations';
import { String2Item } from '#m/uts/itemTexts';
import { showRainBowStr } from '#m/uts/rainbow';
import { Now } from '#m/uts/serverClock';
import { setSprite } from '#m/uts/sprites';
import type { CostRow } from '#s/com/v/CostRow';
import { held } from '#s/m/bag/BagM';
import { OddsKind } from '#s/m/newAct/com/kinds';
import { RedDot } from '#s/m/redDot/RedDot';
import type { HSData } from '#types/proto';
import { RAHI_RULES } from '../../ids';
import { RahiPage } from '../../v/RahiPage';
import { chancesOf } from '../figures';
import { HSM } from '../HSM';
import { HSN } from '../HSN';
import { breeding } from '../rules';
import { showHead } from './heads';

const MANY = 10;

/** The egg page: hatching above, breeding below. */
export class HSDan extends RahiPage {
  nEggs!: Node;
  tRoom!: Label;
  bHatch!: Node;
  tHatch!: Label;
  skip!: Toggle;
  list!: List;
  nNoBeasts!: Node;
  tPair!: Label;
  tOdds!: Label;
  cost!: CostRow;
  tBreed!: Label;

  protected readonly follows = [EId.On_HSData, EId.On_Bag_Item_Change];
  private eggId = 0;
  private beasts: HSData[] = [];
  private parentIds: number[] = [];

  override start(): void {
    const { eggIds, HSXGJDState } = HSM.I;
    const { id, num } = String2Item(Config.I.Cfg_Config_HS.BreedCost);
    this.eggId = eggIds.findLast(held) ?? eggIds[0] ?? 0;
    this.skip.isChecked = Boolean(HSXGJDState);
    this.cost.setData(id, num);
    super.start();
  }

  override uptPerS(): void {
    const left = HSM.I.BreedTime - Now();
    this.tBreed.string = left > 0 ? timeToClock(left) : '繁殖';
  }

  renderBeast(cell: Node, index: number): void {
    const { Id } = this.beasts[index];
    showHead(cell, this.beasts[index], this.parentIds.includes(Id), () => {
      const others = this.parentIds.filter((id) => id !== Id);
      this.parentIds = others.length < this.parentIds.length ? others : [...others, Id].slice(-2);
      this.refresh();
    });
  }

  onEgg({ currentTarget }: TouchEvent): void {
    this.eggId = HSM.I.eggIds[currentTarget?.getSiblingIndex() ?? 0];
    this.refresh();
  }

  onSkip({ isChecked }: Toggle): void {
    HSM.I.HSXGJDState = Number(isChecked);
  }

  onHelp(): void {
    Views.Resume.ShowId(RAHI_RULES.eggs);
  }

  onOdds(): void {
    Views.PrbPev.Show(this.eggId, OddsKind.given, 0, HSM.I.gHSRankCreateList(this.eggId));
  }

  onStars(): void {
    Views.HsEggTips.Show();
  }

  onHatch(): void {
    this.hatch(1);
  }

  onHatchMany(): void {
    this.hatch(MANY);
  }

  onBreed(): void {
    if (HSM.I.BreedTime > Now()) MsgToast.Show('繁殖冷却中');
    else if (this.parentIds.length < 2) MsgToast.Show('请选择两只幻兽');
    else if (this.cost.ensure()) HSN.I.s_breed(this.parentIds);
  }

  protected draw(): void {
    const model = HSM.I;
    showEach(this.nEggs, model.eggIds, (nest, id) => {
      const { Name = '', Quality = 0 } = Config.I.GetCfgItem(id) ?? {};
      nest.name = `egg${id}`;
      setSprite(nest.need('image', Sprite), `i/m/rahi/huanShou/egg_${id}`);
      showRainBowStr(Name, nest.need('name', Label), Quality);
      nest.need('count', Label).string = `拥有 ${held(id)}`;
      nest.need('chosen').active = id === this.eggId;
      nest.need('image').scale = id === this.eggId ? 1.25 : 0.9;
    });
    this.tHatch.string = `孵化${Config.I.GetCfgItem(this.eggId)?.Name ?? ''}`;
    this.tRoom.string = `幻兽背包 ${model.HSData.length}/${model.BagSize}`;
    RedDot.add1(this.bHatch, null, model.room > 0 && held(this.eggId) > 0);
    this.drawBreeding();
  }

  private drawBreeding(): void {
    const parents = this.parentIds.flatMap((id) => HSM.I.gHSDataById(id) ?? []);
    this.parentIds = parents.map(({ Id }) => Id);
    this.beasts = HSM.I.sorted;
    this.list.numItems = this.beasts.length;
    this.nNoBeasts.active = this.beasts.length === 0;
    this.uptPerS();
    this.tPair.string = `请选择两只幻兽(${parents.length}/2)`;
    this.tOdds.string = '双亲不会消失，进化越高，繁殖星级越高';
    if (parents.length < 2) return;
    const { star, seconds, eggs } = breeding(Config.I, parents);
    const chances = chancesOf(eggs.map(({ weight }) => weight));
    this.tPair.string = `繁殖星级 ${star}星    冷却 ${timeToClock(seconds)}`;
    this.tOdds.string = eggs.map(({ eggId }, at) => `${Config.I.GetCfgItem(eggId)?.Name} ${chances[at]}%`).join('   ');
  }

  private hatch(most: number): void {
    if (!held(this.eggId)) showSources(this.eggId);
    else if (!HSM.I.room) MsgToast.Show('幻兽背包已满');
    else HSN.I.s_hatch(this.eggId, Math.min(most, held(this.eggId), HSM.I.room));
  }
}
