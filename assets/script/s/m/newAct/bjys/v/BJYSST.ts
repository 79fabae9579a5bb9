import type { Node, RichText } from '#engine';
import { Config } from '#m/cfg/Config';
import { UIMgr } from '#m/ui/UIMgr';
import type { WinFS1 } from '#m/ui/WinFS1';
import { WinSm } from '#m/ui/WinSm';
import { USE_RULES } from '../ids';
import { getNowWorshipIdx, setWorshipIdx } from '../useSettings';

/** How many items a tap uses. */
export class BJYSST extends WinSm<WinFS1> {
  static Show(actId: number): void {
    const size = { width: 650, height: 740 };
    UIMgr.I.showWinFSmall1<BJYSST>({ prefabName: 'p/m/newAct/bjys/BJYSST', title: '使用设置', size }, actId);
  }

  /** One child for each of `USE_COUNTS`. */
  typeNd!: Node;
  ruleRichTxt!: RichText;

  private actId = 0;

  override onShow([actId]: [number]): void {
    this.actId = actId;
    this.ruleRichTxt.string = Config.I.getMsgC(USE_RULES);
    for (const [index, option] of this.typeNd.children.entries()) UIMgr.I.clk(option, () => this.choose(index), this);
    this.mark(getNowWorshipIdx(actId));
  }

  private choose(index: number): void {
    setWorshipIdx(this.actId, index);
    this.mark(index);
  }

  private mark(chosen: number): void {
    for (const [index, option] of this.typeNd.children.entries()) option.need('checkmark').active = index === chosen;
  }
}
