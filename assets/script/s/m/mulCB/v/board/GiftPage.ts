import type { Label, Node } from '#engine';
import { Config } from '#m/cfg/Config';
import { Views } from '#m/ui/Views';
import { gEnoughColor } from '#m/uts/colors';
import { String2Items } from '#m/uts/itemTexts';
import { UNRANKED } from '#s/m/activy/rankPrizes';
import { BagAni } from '#s/m/bag/BagAni';
import { BaseActivity } from '#s/m/newAct/com/BaseActivity';
import { MUL_TEXT } from '../../ids';
import { MulM } from '../../MulM';
import type { GiftRank, Theme } from '../../records';
import { GiftCard } from './GiftCard';

/** Base of the pages of a gift ranking: a figure above a list of places, and where the player stands. */
export class GiftPage extends BaseActivity {
  figure!: Node;
  myCaption!: Label;
  myValue!: Label;
  myRank!: Label;

  protected theme: Theme | undefined;
  protected listed: GiftRank[] = [];

  protected get itemName(): string {
    return Config.I.GetCfgItemName(this.theme?.ThemeItemID ?? 0);
  }

  override onLoad(): void {
    if (this.head) this.head.onRules = () => this.showHelpPan();
  }

  showHelpPan(): void {
    Views.Resume.Show(Config.I.getMsgC(MUL_TEXT.help, this.itemName));
  }

  renderRow(item: Node, index: number): void {
    if (this.theme) item.need('', GiftCard).init(this.listed[index], this.theme, this.itemName);
  }

  protected showOwn(actId: number, deed: string): void {
    const { R, SortValue } = MulM.I.gMyData(actId);
    this.myCaption.string = deed + this.itemName;
    this.myValue.string = String(SortValue);
    this.myRank.string = R > 0 ? String(R) : UNRANKED;
    this.myRank.node.color = gEnoughColor(R > 0);
  }

  protected showPrize(first: GiftRank | undefined): void {
    this.figure.clearChildren();
    if (first) this.figure.addChild(BagAni.GetSkinByIdWithCbPan(String2Items(first.bPrize)[0]?.id ?? 0));
  }
}
