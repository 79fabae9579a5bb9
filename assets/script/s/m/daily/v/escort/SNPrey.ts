/*
 * Lists the blessing tiers with their effects and prices, and sends the purchase of one. Tiers
 * count from 1 while nodes and config rows count from 0, so a tier is its index plus 1 throughout.
 * A purchase changes nothing on screen by itself: the window is redrawn when On_S2CWestExp
 * arrives.
 */
import { Color, Label, type Node, RichText } from '#engine';
import { EId } from '#m/net/EId';
import { MsgBox } from '#m/ui/MsgBox';
import { MsgToast } from '#m/ui/MsgToast';
import { UIMgr } from '#m/ui/UIMgr';
import type { WinFS1 } from '#m/ui/WinFS1';
import { WinSm } from '#m/ui/WinSm';
import { String2Item } from '#m/uts/itemTexts';
import { setState } from '#m/uts/sprites';
import { inGreen } from '#m/uts/tints';
import { ensureOne } from '#s/m/bag/costs';
import { ShenVM } from '../../ShenVM';
import { ShenVN } from '../../ShenVN';
import { showPrice } from '../pages';

const REPLACES = '<color=#8d5d2c>祈福该档位会直接</c><color=#ff4242>替换当前祈福效果,</c><color=#8d4a2c>是否祈福？</c>';

/**
 * The share is in hundredths of a percent: 2500 is shown as +25%.
 */
const effect = (name: string, share: number) => `<color=#b87743>${name}</c>  ${inGreen(`+${share / 100}%`)}`;

/** Sells the blessings that guard an escort and raise its reward. */
export class SNPrey extends WinSm<WinFS1> {
  static Show(): void {
    UIMgr.I.showWinFSmall1<SNPrey>({ prefabName: 'p/m/daily/dlyAct/shenNv/SNPrey', title: '女娲祈福' });
  }

  /** By tier, from 1. */
  QfList: Node[] = [];

  override onShow(): void {
    for (const [index, node] of this.QfList.entries())
      UIMgr.I.clk(node.need('BtnPrey'), () => this.pray(index + 1), this);
    this.addE(EId.On_S2CWestExp, this.draw);
    this.draw();
  }

  private draw(): void {
    const bought = ShenVM.I.Westdata?.PrayId ?? 0;
    for (const [index, node] of this.QfList.entries()) {
      const tier = index + 1;
      const row = ShenVM.I.gtHsQiFu()[index];
      node.active = Boolean(row);
      if (!row) continue;
      const price = node.need('price');
      const button = node.need('BtnPrey');
      node.need('Rich1', RichText).string = effect('被截保护', row.Protect);
      node.need('Rich2', RichText).string = effect('护送加成', row.Prize);
      showPrice(price, String2Item(row.Cost));
      // The bought tier shows its mark in place of price and button. Lower tiers keep both but
      // with a grey label, as pray turns them down. With tier 2 bought, tier 1 is grey, tier 2 is
      // marked and tier 3 is for sale.
      price.active = button.active = tier !== bought;
      node.need('SpritePrey').active = tier === bought;
      setState(button.$Sprite, tier < bought);
      button.need('Label', Label).node.color = Color.from(tier < bought ? '#515151' : '#8d4a2c');
    }
  }

  /**
   * The first rule that applies ends the attempt: a lower tier than the bought one, then a cost
   * that is not covered, then a player with neither an escort left nor one under way. A first
   * blessing is sent at once, while replacing one asks first, because the old effect is lost.
   */
  private pray(tier: number): void {
    const { PrayId = 0, Lt = 0, St = 0 } = ShenVM.I.Westdata ?? {};
    const cost = String2Item(ShenVM.I.gtHsQiFu()[tier - 1].Cost);
    const send = () => ShenVN.I.CSPray(tier);
    if (tier < PrayId) MsgToast.ShowWithColor('已祈福更高的档位');
    else if (!ensureOne(cost)) return;
    else if (Lt <= 0 && !St) MsgToast.ShowWithColor('护送次数不足，无需祈福');
    else if (!PrayId) send();
    else MsgBox.Ask(REPLACES, send);
  }
}
