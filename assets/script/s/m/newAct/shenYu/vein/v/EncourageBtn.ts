import type { Label, Node } from '#engine';
import { Config } from '#m/cfg/Config';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { MsgBox } from '#m/ui/MsgBox';
import { MsgToast } from '#m/ui/MsgToast';
import { sayLacking } from '#m/ui/showSources';
import { TimeSpanFormat2 } from '#m/uts/durations';
import { String2Items } from '#m/uts/itemTexts';
import { inGreen } from '#m/uts/tints';
import { ensure } from '#s/m/bag/costs';
import { DragM } from '../DragM';
import { DragN } from '../DragN';
import { VeinSetting } from '../ids';
import { settingOf } from './monsterPanels';

/** Makes the player stronger until the vein ends. A mask counts down while it lasts. */
export class EncourageBtn extends CmpBse {
  text!: Label;
  mask!: Node;
  label_cd!: Label;

  override onLoad(): void {
    this.addEach([EId.On_SYLM_GuWuResult, EId.On_SYLM_Update], this.uptPerS);
    this.uptPerS();
  }

  override uptPerS(): void {
    const left = DragM.I.getLmEndLeftTime();
    this.mask.active = DragM.I.getGuwuCount() > 0 && left > 0;
    this.text.node.active = !this.mask.active;
    if (this.mask.active) this.label_cd.string = TimeSpanFormat2(left, 'i:s');
  }

  onTap(): void {
    if (this.mask.active) {
      MsgToast.Show('鼓舞已生效');
      return;
    }
    const [price] = String2Items(settingOf(VeinSetting.encouragePrice)?.StringValue);
    const cost = price ? `花费${inGreen(price.num + Config.I.GetCfgItemName(price.id))}` : '';
    const left = TimeSpanFormat2(DragM.I.getLmEndLeftTime(), 'i:s');
    const question = `是否${cost}进行鼓舞？\n龙脉开启期间实力提升，剩余${left}`;
    const isPayable = () => !price || ensure(price, sayLacking);
    MsgBox.Ask(question, () => isPayable() && DragN.I.c_C2SSZLMGuwu(), { yes: '鼓舞' });
  }
}
