/*
 * Lets the player pick one of the hero's equipment parts and a kind of work, and shows what that
 * work would bring and cost. The current tab and part are the page's own state; changing either
 * refreshes the page. WORKS holds the rules of each tab: offer supplies what is drawn, and perform
 * carries out the tap. Server events for hero equipment come back through onLoad, where forging
 * opens an award and the other two refresh the page and make the icon pulse.
 */
import { act, type Label, type Node, type ProgressBar, type Sprite, type Toggle, type TouchEvent } from '#engine';
import { Config } from '#m/cfg/Config';
import { EId } from '#m/net/EId';
import { Views } from '#m/ui/Views';
import { gEnoughColor } from '#m/uts/colors';
import { getBorderImg } from '#m/uts/pictures';
import { showRainBowStr } from '#m/uts/rainbow';
import { setSprite } from '#m/uts/sprites';
import { CEquipM } from '#s/com/equip/CEquipM';
import { setItemIcon } from '#s/com/item/itemIcon';
import { ItemNeed } from '#s/com/v/ItemNeed';
import type { ZhanLiNode } from '#s/com/ZhanLiNode';
import { BagInf } from '#s/m/bag/BagInf';
import { FuncType } from '#s/m/grade/FuncType';
import { RedDot } from '#s/m/redDot/RedDot';
import { HeroM } from '../../HeroM';
import { EquipWork, HERO_RULES } from '../../ids';
import { type AttrNext, AttrNextInfo } from '../AttrNext';
import { HeroPage } from '../HeroPage';
import { PIECE_DOT, showPieces } from '../slots';
import { HEqAward } from './HEqAward';
import { type Target, WORKS } from './works';

/**
 * Each title belongs to the set at the same position in draw's list, so the two orders must match.
 */
const SECTIONS = ['装备基础属性', '装备强化属性', '装备精炼属性'];

/** The equipment page of the hero window: forging, strengthening and refining the viewed hero's four parts. */
export class HroEqp extends HeroPage {
  nFv!: ZhanLiNode;
  equipList: Node[] = [];
  workTabs!: Node;
  iIcon!: Sprite;
  iBorder!: Sprite;
  tName!: Label;
  effect!: AttrNext;
  nNoEquip!: Node;
  nStep!: Node;
  tLimit!: Label;
  progJL!: ProgressBar;
  tProgress!: Label;
  nNeed!: Node;
  /** The buttons of each tab. */
  panels: Node[] = [];
  nFull!: Node;

  /**
   * Counts from 0 as an index into WORKS and panels. Calls that expect a kind of work get curTab +
   * 1.
   */
  curTab = 0;
  /**
   * Counts from 1, so part 1 is the slot at index 0.
   */
  curPart = 1;

  protected override readonly follows = [EId.On_Bag_Item_Change, EId.On_RoleAttr_Change, EId.On_EquipInfo];

  /**
   * Built anew at each reading, so it follows the chosen hero and part. A piece without an item id
   * is turned into undefined, and users need to test only piece.
   */
  private get target(): Target {
    const piece = CEquipM.I.gPartEquip(this.curPart, FuncType.Hero, this.heroId);
    return { heroId: this.heroId, part: this.curPart, piece: piece?.ItemId ? piece : undefined };
  }

  /**
   * An empty part shows the hero's default item instead; part 2 reads index 1 of that list.
   */
  private get shownItem(): number {
    return this.target.piece?.ItemId ?? HeroM.I.gDefaultEquip(this.heroId)[this.curPart - 1];
  }

  override onLoad(): void {
    // The FuncId test ignores events about equipment of other functions, and a forging event
    // without an item opens no award.
    this.addE(EId.On_EquipForge, ({ FuncId, Item }) => FuncId === FuncType.Hero && Item && HEqAward.Show(Item.IId));
    this.addE(EId.On_EquipLevelUp, ({ FuncId }) => FuncId === FuncType.Hero && this.celebrate());
    this.addE(EId.On_EquipRefine, ({ FuncId }) => FuncId === FuncType.Hero && this.celebrate());
  }

  onTab({ node }: Toggle): void {
    // The toggle's node name must be the tab index: a node named "1" selects WORKS[1].
    this.curTab = Number(node.name);
    this.refresh();
  }

  onSlot({ currentTarget }: TouchEvent): void {
    this.curPart = this.equipList.indexOf(currentTarget) + 1;
    this.refresh();
  }

  /**
   * Differs from onAtOnce only in the flag given to perform.
   */
  onOnce(): void {
    WORKS[this.curTab].perform(this.target, false);
  }

  onAtOnce(): void {
    WORKS[this.curTab].perform(this.target, true);
  }

  onIcon(): void {
    BagInf.Show({ IId: this.shownItem, Id: this.target.piece?.SItemId });
  }

  onHelp(): void {
    Views.Resume.ShowId(HERO_RULES.equipment);
  }

  protected draw(): void {
    const { heroId } = this;
    const model = HeroM.I;
    // Read when the details are opened, so they show the values of that moment.
    const sets = () => [model.hEqpAttr(heroId), model.hSthAttr(heroId), model.hJLAttr(heroId)];
    this.nFv.show(model.hEqpAllAttr(heroId)?.fightValue ?? 0, () =>
      Views.AttrDetail.Show(sets(), '英雄装备属性', SECTIONS),
    );
    this.uptEqp();
    this.uptWork();
    this.uptRed();
  }

  private uptEqp(): void {
    const { Name = '', Quality = 0 } = Config.I.GetCfgItem(this.shownItem) ?? {};
    showPieces(this.equipList, this.heroId, false);
    for (const [at, slot] of this.equipList.entries()) slot.need('nSel').active = at + 1 === this.curPart;
    setItemIcon(this.iIcon, this.shownItem);
    setSprite(this.iBorder, getBorderImg(Quality));
    // The border is visible on the strengthening tab alone.
    this.iBorder.node.active = this.curTab + 1 === EquipWork.strengthen;
    showRainBowStr(Name, this.tName, Quality);
  }

  private uptWork(): void {
    const { target } = this;
    // Effect and cost are judged separately: no effect brings up nNoEquip, no cost brings up
    // nFull.
    const { effect, cost, limit = 0, progress } = WORKS[this.curTab].offer(target);
    this.effect.node.active = Boolean(effect);
    this.nNoEquip.active = !effect;
    this.effect.setData(effect && new AttrNextInfo(effect));
    this.nStep.active = Boolean(cost);
    this.nFull.active = !cost;
    for (const [tab, panel] of this.panels.entries()) panel.active = tab === this.curTab;
    this.tLimit.string = limit ? `等级要求：${limit}级` : '';
    // A missing piece counts as level 0, which still meets a limit of 0.
    this.tLimit.node.color = gEnoughColor((target.piece?.SL ?? 0) >= limit);
    this.progJL.node.active = Boolean(progress);
    // A progress of [3, 10] fills the bar to 0.3 and reads 3/10.
    this.progJL.progress = progress ? progress[0] / progress[1] : 0;
    this.tProgress.string = progress?.join('/') ?? '';
    if (cost) ItemNeed.ShowList(this.nNeed, cost);
  }

  private uptRed(): void {
    const { heroId, curTab } = this;
    // Answers for the current tab's work. Slots ask for their own part, the open panel's buttons
    // for the chosen part, while each tab asks about its own kind of work.
    const can = (part: number) => HeroM.I.rEquipTPart(heroId, curTab + 1, part);
    for (const [at, slot] of this.equipList.entries()) RedDot.add1(slot, PIECE_DOT, can(at + 1));
    for (const [at, tab] of this.workTabs.children.entries())
      RedDot.add1(tab, null, HeroM.I.rEquipType(heroId, at + 1));
    for (const button of this.panels[curTab].children) RedDot.add1(button, null, can(this.curPart));
  }

  /**
   * The refresh comes before the pulse, which swells the icon to 1.25 in 0.1 seconds and brings it
   * back to 1 in 0.2.
   */
  private celebrate(): void {
    this.refresh();
    this.iIcon.node.runAction(act.sequence(act.scaleTo(0.1, 1.25), act.scaleTo(0.2, 1)));
  }
}
