import type { Node, RichText } from '#engine';
import { Config } from '#m/cfg/Config';
import type { List } from '#m/cmp/List';
import { EId } from '#m/net/EId';
import { UIMgr } from '#m/ui/UIMgr';
import type { WinFS1 } from '#m/ui/WinFS1';
import { WinSm } from '#m/ui/WinSm';
import { inGreen } from '#m/uts/tints';
import { SectM } from '../../SectM';
import { SecPLI } from '../../zongm/v/SecPLI';

/** The member cap, and what each level of the family opens. */
export class FamPgl1 extends WinSm<WinFS1> {
  static show(): void {
    UIMgr.I.showWinFSmall1<FamPgl1>({ prefabName: 'p/m/sect/FamPgl1', title: '家族特权' });
  }

  Scr_list!: List;
  l_tip!: RichText;

  private readonly rights = Config.I.getFamRightInfo().filter(Boolean);

  override onShow(): void {
    this.addE(EId.On_Sect_FamPgl, this.draw);
    this.draw();
  }

  renderRow(item: Node, index: number): void {
    item.need('', SecPLI).setData(this.rights[index]);
  }

  private draw(): void {
    const level = SectM.I.family.getFamInfo()?.Level;
    if (!level) return;
    const [now = 0, next] = [level, level + 1].map((each) => Config.I.Cfg_Family_Level_Data[each]?.MaxNum);
    this.l_tip.string = `家族人数上限${now}${next ? inGreen(`(下级${next})`) : ''}`;
    this.Scr_list.numItems = this.rights.length;
  }
}
