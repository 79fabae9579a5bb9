import type { Label, Node } from '#engine';
import { Config, type Row } from '#m/cfg/Config';
import { CmpBse } from '#m/ui/CmpBse';
import { MsgToast } from '#m/ui/MsgToast';
import { getStrokeColor } from '#m/uts/colors';
import { ConvertNum } from '#m/uts/numbers';
import type { BgItem } from '#s/com/item/BgItem';
import { askUnlessTicked } from '#s/com/unasked';
import { BagM } from '#s/m/bag/BagM';
import { canPay, ensureOne } from '#s/m/bag/costs';
import { SectM } from '../../SectM';
import { SectN } from '../../SectN';
import { GREEN, RED } from '../../texts';

type Donation = Row<'Cfg_Family_Donate_Data'>;

const JADE = 1;
const LINE = 13;

/** What is given without limit can be given one by one. */
const leastGift = ({ ItemId, ItemNum, LimitTimesId }: Donation) => ({ id: ItemId, num: LimitTimesId ? ItemNum : 1 });

/** One kind of donation. */
export class DntItm extends CmpBse {
  s_icon!: BgItem;
  l_Dname!: Label;
  l_DDesc!: Label;
  l_HavNum!: Label;
  red!: Node;
  _data: Donation | null = null;
  haveNum = 0;

  setData(kind: Donation): void {
    const { ItemId, ItemNum, ItemDesc, LimitTimesId } = kind;
    const item = Config.I.GetCfgItem(ItemId);
    const held = BagM.I.getNumByIId(ItemId);
    this._data = item ? kind : null;
    if (!item) return;
    const most = Config.I.Cfg_LimitTimes_Data[LimitTimesId]?.MaxTimes;
    this.haveNum = SectM.I.family.donationsLeft(ItemId);
    this.s_icon.fill({ IId: ItemId, N: ItemNum }, { needName: false, needNum: LimitTimesId > 0 });
    this.l_Dname.string = item.Name;
    this.l_Dname.node.color = getStrokeColor(item.Quality);
    this.l_DDesc.string = ItemDesc.length > LINE ? `${ItemDesc.slice(0, LINE)}\n${ItemDesc.slice(LINE)}` : ItemDesc;
    this.l_HavNum.node.color = held > 0 ? GREEN : RED;
    if (LimitTimesId) this.l_HavNum.string = most ? `剩余 ${this.haveNum}/${most}` : '';
    else this.l_HavNum.string = `(拥有${ConvertNum(held)})`;
    this.red.active = canPay(leastGift(kind)) && (!LimitTimesId || this.haveNum > 0);
  }

  donate(): void {
    if (!this._data) return;
    const { ItemId, ItemNum, LimitTimesId } = this._data;
    const give = () => SectN.I.CFamDonate(ItemId);
    if (LimitTimesId && this.haveNum <= 0) MsgToast.Show('捐献次数不足');
    else if (!ensureOne(leastGift(this._data))) return;
    else if (ItemId !== JADE) give();
    else askUnlessTicked({ key: 'DntItm', text: `您是否确定捐献${ItemNum}仙玉?` }, give);
  }
}
