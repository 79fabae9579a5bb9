import type { Row } from '#m/cfg/Config';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { UIMgr } from '#m/ui/UIMgr';
import { type Candidate, ChoiceDialog } from './ChoiceDialog';

type Wish = Candidate & { param: { actId: number; id: number; type: number } };
type Args = [markedId: number, tableName: string, rows: readonly (Row<'Cfg_ActWishTree'> | undefined)[]];

/** Picks one of the opener's rows, and announces it as `On_SelectRwd`. */
export class SelRwd extends ChoiceDialog<Wish> {
  static Show(...args: Args): void {
    UIMgr.I.showWinFSmall1<SelRwd>({ prefabName: 'p/m/newAct/com/SelRwd', title: '自选奖励' }, ...args);
  }

  override onShow([markedId, tableName, rows]: Args): void {
    if (tableName !== 'Cfg_ActWishTree') return;
    const wishes = (rows ?? []).flatMap((row) =>
      row ? { itemId: row.ItemId, count: row.ItemNum, param: { actId: row.ActId, id: row.Id, type: row.Type } } : [],
    );
    this.offer(wishes, ({ param }) => param.id === markedId);
  }

  protected take({ itemId, count, param }: Wish): void {
    if (itemId > 0 && count > 0) E.I.onE(EId.On_SelectRwd, itemId, count, param);
  }
}
