/*
 * Shows one bond's array with its current and next attributes, its progress and the cost of the
 * next level, and sends the requests to raise it. The level decides nearly everything: 0 means not
 * activated, and a level with no following config row is the highest. draw paints the whole
 * window, while a bag change repaints just the red dots. The raise buttons share one path that
 * checks level and cost before anything goes to the server.
 */
import { type Label, type Node, type ProgressBar, RichText } from '#engine';
import { Config } from '#m/cfg/Config';
import { EId } from '#m/net/EId';
import { MsgToast } from '#m/ui/MsgToast';
import { showSources } from '#m/ui/showSources';
import { UIMgr } from '#m/ui/UIMgr';
import { Views } from '#m/ui/Views';
import { inGreen } from '#m/uts/tints';
import { ItemNeed } from '#s/com/v/ItemNeed';
import { ensure } from '#s/m/bag/costs';
import { canRaiseArray, canRaiseSpecial } from '../../chances';
import { HeroM } from '../../HeroM';
import { HeroN } from '../../HeroN';
import { HERO_STATUS } from '../../ids';
import { setOfRow } from '../sets';
import { BondDialog } from './BondDialog';

const MANY = 5;
/**
 * The coloured state word and the bottom tip for each status. draw takes the pair apart unchecked,
 * so every status the model can return needs an entry.
 */
const STATES = {
  [HERO_STATUS.USE]: [inGreen('上阵'), '战阵随出战英雄的变更而自动切换使用'],
  [HERO_STATUS.IDLE]: [inGreen('闲置'), '未出战任意英雄，战阵处于闲置状态'],
  [HERO_STATUS.UNUSE]: ['<color=#ff3333>未激活</c>', '激活战阵内的全部三个英雄可自动激活战阵'],
};

/** The battle array (战阵) of a bond: its three heroes, its state and its level. */
export class HoBatA extends BondDialog {
  declare static readonly I: HoBatA | null;

  static Show(bondId = 0): void {
    UIMgr.I.showWinFSmall1<HoBatA>({ prefabName: 'p/m/hero/HoBatA', title: '战阵' }, bondId);
  }

  static Close(): void {
    HoBatA.I?.colse();
  }

  circleName!: Label;
  circleDesc!: RichText;
  role1!: Node;
  role2!: Node;
  role3!: Node;
  btnFeatrue!: Node;
  curAtrr!: Node;
  nextAtrr!: Node;
  arrow!: Node;
  btnUp1!: Node;
  btnUp2!: Node;
  btnActive!: Node;
  iconList!: Node;
  probar!: ProgressBar;
  probarText!: Label;
  level!: Label;
  full!: Node;
  bottomTips!: RichText;

  /**
   * A bond without an array record counts as level 0.
   */
  private get lev(): number {
    return HeroM.I.arrays.get(this.bondId)?.Lev ?? 0;
  }

  override onLoad(): void {
    // Items in the bag do not alter the level, so the dots alone are redrawn.
    this.addE(EId.On_Bag_Item_Change, this.drawDots);
  }

  onFeature(): void {
    Views.HroBAT.Show(this.bondId);
  }

  onActive(): void {
    MsgToast.Show(`激活${HeroM.I.gBondNames(this.bondId)}自动激活此战阵`);
  }

  onUp1(): void {
    this.raise(1);
  }

  onUp2(): void {
    this.raise(MANY);
  }

  protected askServer(): void {
    HeroN.I.cBondInfo(this.bondId);
  }

  protected draw(): void {
    const { lev, bondId } = this;
    const [state, tips] = STATES[HeroM.I.getBondStatus(bondId)];
    HeroM.I.showThreeRole(this, bondId);
    this.circleName.string = Config.I.Cfg_HeroBond[bondId]?.Name ?? '';
    this.circleDesc.string = `<color=#8D4A2C>该战阵处于${state}状态</c>`;
    this.bottomTips.string = tips;

    const next = this.rowAt(lev + 1);
    const write = (block: Node, level: number, times: number) => {
      const lines = setOfRow(this.rowAt(level))?.attrs.map(({ name, value }) => `${name}+${value * times}`);
      block.need('RichDesc', RichText).string = lines?.join('\n') ?? '';
    };
    // At level 0 this reads row 1 and multiplies by Math.sign(0), so a value of 50 is written as
    // +0. At level 3 it reads row 3 times 1.
    write(this.curAtrr, lev || 1, Math.sign(lev));
    write(this.nextAtrr, lev + 1, 1);
    this.arrow.active = this.nextAtrr.active = this.iconList.active = Boolean(next);

    const exp = HeroM.I.arrays.get(bondId)?.LevExp ?? 0;
    this.level.string = `LV${lev}`;
    // With 30 of 120 points the bar stands at 0.25 and reads 30/120. At the highest level there is
    // no ExpMax to divide by, so it is simply full.
    this.probar.progress = next ? exp / next.ExpMax : 1;
    this.probarText.string = next ? `${exp}/${next.ExpMax}` : '100/100';
    // One of three cases holds: raise buttons above level 0, the activation button at level 0, or
    // the full mark when no next row exists.
    this.btnUp1.active = this.btnUp2.active = Boolean(next) && lev > 0;
    this.btnActive.active = Boolean(next) && lev === 0;
    this.full.active = !next;
    if (next) ItemNeed.ShowList(this.iconList, next.ItemData);
    this.drawDots();
  }

  private drawDots(): void {
    this.btnUp1.need('img_hongdian').active = canRaiseArray(this.bondId);
    this.btnUp2.need('img_hongdian').active = canRaiseArray(this.bondId, MANY);
    this.btnFeatrue.need('img_hongdian').active = canRaiseSpecial(this.bondId);
  }

  /**
   * Rows are keyed by bond and level, so bond 3 at level 2 is "3_2". A missing row is how the end
   * of the levels is noticed.
   */
  private rowAt(level: number) {
    return Config.I.Cfg_HeroBondLevelUp[`${this.bondId}_${level}`];
  }

  /**
   * Level 0 gets the activation hint instead of a request. Otherwise the next level's items are
   * checked, and the number of levels is passed on to the server.
   */
  private raise(levels: number): void {
    if (this.lev < 1) this.onActive();
    else if (ensure(this.rowAt(this.lev + 1)?.ItemData, showSources)) HeroN.I.cBondUp(this.bondId, levels);
  }
}
