import type { Node, RichText } from '#engine';
import { Config } from '#m/cfg/Config';
import { UIMgr } from '#m/ui/UIMgr';
import type { WinFS1 } from '#m/ui/WinFS1';
import { WinSm } from '#m/ui/WinSm';
import { inGreen } from '#m/uts/tints';
import { attrNameOf } from '#s/com/attr/Attribute';
import { attrKey } from '#s/com/attr/attrKinds';
import { SkillM } from '#s/m/skill/SkillM';
import { RAISES_ATTRIBUTE } from '../ids';

/** What the blessings of this hunt add up to. */
export class XLWish extends WinSm<WinFS1> {
  static Show(skillIds: readonly number[]): void {
    UIMgr.I.showWinFSmall1<XLWish>({ prefabName: 'p/m/fuBen/xlsl/XLWish', title: '仙林祝福' }, skillIds);
  }

  richTxt!: RichText;
  noDtTip!: Node;

  override onShow([skillIds]: [readonly number[]]): void {
    const sums = new Map<number, number>();
    for (const id of skillIds.toSorted((a, b) => a - b)) {
      const buff = Config.I.Cfg_Buff_Data[SkillM.I.gSkDt(id)?.Param1 ?? ''];
      if (buff?.BuffEffect === RAISES_ATTRIBUTE && buff.Param1)
        sums.set(buff.Param1, (sums.get(buff.Param1) ?? 0) + buff.Param2);
    }
    this.noDtTip.active = skillIds.length === 0;
    this.richTxt.string = [...sums]
      .map(([type, sum]) => `<color=#8D4A2C>${attrNameOf(attrKey(type))}${inGreen(` +${sum / 100}%`)}</c>`)
      .join('\n');
  }
}
