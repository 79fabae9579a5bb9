import { type Label, type Node, RichText } from '#engine';
import { Config } from '#m/cfg/Config';
import type { List } from '#m/cmp/List';
import { GmMgr } from '#m/mgr/GmMgr';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { UIMgr } from '#m/ui/UIMgr';
import { getDarkNamecolor } from '#m/uts/colors';
import { BgItem } from '#s/com/item/BgItem';
import { POOL_SHARE } from '#s/m/newAct/fndBao/kinds';
import { XBActM } from '#s/m/newAct/fndBao/XBActM';
import { XBActN } from '#s/m/newAct/fndBao/XBActN';
import { OddsKind, type PrbPevData } from '../../kinds';
import { tableOdds } from './tableOdds';

type Args = [id: number, kind: OddsKind, gear?: number, list?: readonly PrbPevData[]];

/** The prizes of a draw with their chances. */
export class PrbPev extends CmpBse {
  static Show(...args: Args): void {
    UIMgr.I.showPrefab('p/m/newAct/com/PrbPev', GmMgr.I.topUI, (node) => node.need('', PrbPev).init(...args));
  }

  /** From "item:count:percent|...". */
  static getGL(text: string): PrbPevData[] {
    return text
      .split('|')
      .map((entry) => entry.split(':').map(Number.parseFloat))
      .filter(([ItemId, , percent]) => ItemId > 0 && percent >= 0)
      .map(([ItemId, count, percent]) => ({ ItemId, count, odd: percent, OddClient: `${percent}%`, OddSort: percent }));
  }

  list!: List;
  note!: Label;

  private lines: readonly PrbPevData[] = [];

  init(...[id, kind, gear = 0, given = []]: Args): void {
    if (kind === OddsKind.hunt) this.showHunt(id);
    else this.show(kind === OddsKind.given ? given : tableOdds(kind, id, gear));
  }

  renderLine(item: Node, index: number): void {
    const { ItemId, count = 0, Alias, OddClient, Qua } = this.lines[index];
    const row = Config.I.GetCfgItem(ItemId);
    const cell = item.need('prize/cell');
    cell.active = ItemId > 0;
    BgItem.of(cell)?.fill({ IId: ItemId, N: count }, { needName: false });
    item.need('prize/name', RichText).string =
      `<color=${getDarkNamecolor(Qua ?? row?.Quality ?? 1)}>${Alias || row?.Name || ''}</c>`;
    item.need('chance', RichText).string = OddClient;
  }

  private showHunt(actId: number): void {
    const draw = () => {
      const rows = Config.I.Cfg_ActXianYuDuoBao[actId];
      const prizes = XBActM.I.getXBInfo(actId)?.XunBaoItem.filter(({ OddClient }) => OddClient) ?? [];
      this.show(
        prizes
          .sort((a, b) => a.SortId - b.SortId)
          .map(({ Id, ItemId, ItemCount, Odd, OddClient, PrizeType }) => {
            const Alias = PrizeType === POOL_SHARE ? `${rows?.[Id]?.PrizeParam ?? 0}%奖池` : '';
            return { ItemId, count: ItemCount, odd: Odd, OddClient, Alias };
          }),
      );
    };
    this.addE(EId.On_S2CGetActXunBaoInfo, draw);
    if (XBActM.I.getXBInfo(actId)) draw();
    else XBActN.I.xb_c_info(actId);
  }

  private show(lines: readonly PrbPevData[]): void {
    this.lines = lines;
    this.list.numItems = lines.length;
    this.note.node.active = lines.length > 0;
  }
}
