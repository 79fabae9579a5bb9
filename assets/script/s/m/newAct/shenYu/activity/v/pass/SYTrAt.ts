import type { Label, Node } from '#engine';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { MsgBoxBtnType } from '#m/ui/MbBtn';
import { MsgBox } from '#m/ui/MsgBox';
import { TimeLimitS } from '#m/uts/durations';
import { DAY } from '#m/uts/timeUnits';
import { ShowItems } from '#s/com/item/itemLists';
import { payFor, yuanOf } from '#s/m/exChag/payFor';
import { ShenYM } from '../../../ShenYM';
import { SYActCfg } from '../../SYActCfg';
import { SYActM } from '../../SYActM';
import { SYCptM } from '../../SYCptM';

/** Empty while there is time enough for the tasks. */
function warnOfTasks(): string {
  const { times, getSYServerTimeMS } = ShenYM.I;
  const left = times.ms('NyEnd') - getSYServerTimeMS();
  if (left > 1000 * DAY) return '';
  return left > 0
    ? `占领、祈祷等战令任务将于${SYCptM.I.syTimeStr(8)}结束`
    : '已进入休战期，占领、祈祷等战令任务无法继续完成';
}

/** Sells the season's pass. It closes with the purchase, and with the season. */
export class SYTrAt extends CmpBse {
  prizes!: Node;
  price!: Label;
  timeBlock!: Node;
  time!: Label;

  override onLoad(): void {
    E.I.addE(EId.On_SYAct_Pass_BuyTimesResult, this.colse, this);
    this.price.string = `${yuanOf(SYActCfg.pass?.GoodsId ?? 0) ?? 0}元`;
    ShowItems(this.prizes, SYActCfg.getPassShowReward());
    this.uptPerS();
  }

  override uptPerS(): void {
    const left = SYActM.I.secondsLeft;
    this.timeBlock.active = left !== undefined;
    if (left === undefined) return;
    this.time.string = TimeLimitS(left);
    if (left <= 0) this.colse();
  }

  /** Most tasks of the pass end with the fights, a day before the season does. */
  buy(): void {
    const pay = () => payFor(SYActCfg.pass?.GoodsId ?? 0);
    if (!warnOfTasks()) {
      pay();
      return;
    }
    MsgBox.Show(() => SYActM.I.secondsLeft !== 0 && `<color=#8D5D2C>${warnOfTasks()}\n是否仍要购买战令？</color>`, {
      btnType: MsgBoxBtnType.Cancel_Confirm,
      btnConfirm: { text: '购买', func: pay },
    });
  }
}
