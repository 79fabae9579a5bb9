import type { EditBox, Label, Node, Sprite } from '#engine';
import { Config } from '#m/cfg/Config';
import { EId } from '#m/net/EId';
import { MsgToast } from '#m/ui/MsgToast';
import { UIMgr } from '#m/ui/UIMgr';
import type { WinFS1 } from '#m/ui/WinFS1';
import { WinSm } from '#m/ui/WinSm';
import { String2Item } from '#m/uts/itemTexts';
import { setItemIcon } from '#s/com/item/itemIcon';
import { PriceTag } from '#s/com/v/PriceTag';
import { checkText } from '#s/m/set/nameCheck';
import { SectM } from '../../SectM';
import { SectN } from '../../SectN';

/** The master renames the sect. */
export class SecMNm extends WinSm<WinFS1> {
  static show(): void {
    UIMgr.I.showWinFSmall1<SecMNm>({ prefabName: 'p/m/sect/SecMNm', title: '修改仙宗名称' });
  }

  e_SName!: EditBox;
  s_ItemS!: Sprite;
  n_Free!: Node;
  n_Charge!: Node;
  la_Num!: Label;

  override onShow(): void {
    const { id, num } = String2Item(Config.I.Cfg_Config_Sect_Data.SectReName);
    this.n_Free.active = !SectM.I.SectInfo?.ReName;
    this.n_Charge.active = !this.n_Free.active;
    setItemIcon(this.s_ItemS, id, true);
    PriceTag.Show(this.la_Num, id, num);
    this.addE(EId.On_Sect_ChangName, this.colse);
  }

  submit(): void {
    const name = this.e_SName.string.trim();
    if (name) checkText(name, '仙宗名称含有违法违规内容，请重新输入', () => SectN.I.CRName(name));
    else MsgToast.Show('名称不能为空');
  }
}
