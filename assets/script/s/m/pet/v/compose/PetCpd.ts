import type { Label } from '#engine';
import { Config, rowsOf } from '#m/cfg/Config';
import { MsgToast } from '#m/ui/MsgToast';
import { UIMgr } from '#m/ui/UIMgr';
import type { WinFS1 } from '#m/ui/WinFS1';
import { WinSm } from '#m/ui/WinSm';
import { String2Items } from '#m/uts/itemTexts';
import { ConvertNum } from '#m/uts/numbers';
import type { BgItem } from '#s/com/item/BgItem';
import { BagM } from '#s/m/bag/BagM';
import { BagN } from '#s/m/bag/BagN';

const LACKING = '所需合成道具不足';

/** Composes an item from two materials, as the bag holds them when it opens. */
export class PetCpd extends WinSm<WinFS1> {
  static Show(itemId: number): void {
    UIMgr.I.showWinFSmall1<PetCpd>({ prefabName: 'p/m/pet/PetCpd', title: '合成' }, itemId);
  }

  /** For the first recipe that takes this material, or the first of all. */
  static ShowFor(materialId: number): void {
    const recipes = rowsOf(Config.I.Cfg_BagStick);
    const recipe = recipes.find(({ NeedItem }) => String2Items(NeedItem).some(({ id }) => id === materialId));
    PetCpd.Show((recipe ?? recipes[0])?.ItemId ?? 0);
  }

  materials: BgItem[] = [];
  counts: Label[] = [];
  result!: BgItem;
  input!: Label;

  private inputVal = 0;
  private maxNum = 0;
  private resultId = 0;

  override onShow([itemId]: [number]): void {
    const recipe = Config.I.Cfg_BagStick[itemId];
    if (!recipe) return;
    const times = String2Items(recipe.NeedItem)
      .slice(0, this.materials.length)
      .map(({ id, num }, at) => {
        const held = BagM.I.getNumByIId(id);
        this.materials[at].fill({ IId: id }, { needNum: false });
        this.counts[at].string = `${ConvertNum(held)}/${num}`;
        this.counts[at].node.color = held >= num ? this.color_g : this.color_r;
        return Math.floor(held / num);
      });
    this.resultId = recipe.ItemId;
    this.result.fill({ IId: recipe.ItemId }, { needNum: false });
    this.inputVal = this.maxNum = times.length ? Math.min(...times) : 0;
    this.input.string = String(this.inputVal);
  }

  least(): void {
    this.choose(1, false);
  }

  less(): void {
    this.choose(this.inputVal - 1, false);
  }

  more(): void {
    this.choose(this.inputVal + 1, true);
  }

  most(): void {
    this.choose(this.maxNum, true);
  }

  compose(): void {
    if (!this.maxNum) {
      MsgToast.ShowWithColor(LACKING);
      return;
    }
    BagN.I.CItemStick(this.resultId, this.inputVal);
    this.colse();
  }

  private choose(amount: number, tellsLimit: boolean): void {
    if (!this.maxNum) MsgToast.ShowWithColor(LACKING);
    else if (tellsLimit && amount >= this.maxNum) MsgToast.ShowWithColor('已达最大可合成数量');
    this.inputVal = Math.min(Math.max(amount, 1), this.maxNum);
    this.input.string = String(this.inputVal);
  }
}
