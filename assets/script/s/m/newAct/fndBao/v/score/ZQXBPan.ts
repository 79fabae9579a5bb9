import type { Label, Node, RichText } from '#engine';
import { Config } from '#m/cfg/Config';
import { Link } from '#m/mgr/Link';
import { numbersOf } from '#m/uts/itemTexts';
import { inGreen } from '#m/uts/tints';
import { ShowItemList } from '#s/com/item/itemLists';
import { ActM } from '#s/m/activy/ActM';
import { ACTIVITY_ROUTE } from '#s/m/activy/kinds';
import type { S2CActXunBaoDraw, S2CGetActXunBaoInfo, XunBaoLogEntry } from '#types/proto';
import { inQuality, prizesOf, winner } from '../../drawn';
import { ScoreHunt } from './ScoreHunt';

/** How many prizes each holder of the showcase takes. */
const SHOWCASE = [2, 6, 6];

/** The hunt for score: its draw items come from the recharge activity that it leads to. */
export class ZQXBPan extends ScoreHunt {
  holders: Node[] = [];
  richText!: RichText;
  goToTip!: Label;

  /** To the first recharge activity that runs. */
  goToRecharge(): void {
    const functionId = numbersOf(Config.I.Cfg_Activity_Data[this.actId]?.FuncId1 ?? '').find((id) => {
      const row = Config.I.Cfg_Client_Func_Data[id];
      return row?.UI === ACTIVITY_ROUTE && ActM.I().getAcvitityData(row.Param1).ActId > 0;
    });
    if (functionId) Link.I.To(functionId);
  }

  protected override onInfo({ XunBaoItem, OneTimeItemId, Score }: S2CGetActXunBaoInfo): void {
    const prizes = XunBaoItem.filter(({ PrizeType }) => !PrizeType).sort((a, b) => a.Id - b.Id);
    for (const [at, count] of SHOWCASE.entries()) {
      const cells = prizes.splice(0, count).map(({ ItemId, ItemCount }) => ({ IId: ItemId, N: ItemCount }));
      ShowItemList(this.holders[at], cells);
    }
    this.richText.string = `寻宝1次加${inGreen(Score)}积分`;
    this.goToTip.string = `每日累充活动可获得大量${Config.I.GetCfgItemName(OneTimeItemId)}`;
  }

  protected override onDrawn({ Tag, DrawPrize }: S2CActXunBaoDraw): void {
    if (!Tag) this.showWon(prizesOf(DrawPrize));
  }

  protected override logLine(entry: XunBaoLogEntry): string {
    const item = inQuality({ ...entry, ItemNum: 0 });
    return `<color=#ffffff>天赐洪福[${winner(entry)}]获得了</c>${item}`;
  }
}
