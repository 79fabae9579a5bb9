import type { EditBox, Label, Sprite } from '#engine';
import { EId } from '#m/net/EId';
import { MsgToast } from '#m/ui/MsgToast';
import { UIMgr } from '#m/ui/UIMgr';
import type { WinFS1 } from '#m/ui/WinFS1';
import { WinSm } from '#m/ui/WinSm';
import { String2Items } from '#m/uts/itemTexts';
import { randomNum } from '#m/uts/numbers';
import { setItemIcon } from '#s/com/item/itemIcon';
import { PriceTag } from '#s/com/v/PriceTag';
import { ensure } from '#s/m/bag/costs';
import { ClaM } from '../ClaM';
import { ClaN } from '../ClaN';
import { checkName, limitBox, screen } from './naming';

const LAST_CURRENCY = 3;

const cost = () => String2Items(ClaM.I.gCfg('FTCreateCoin'))[0] ?? { id: 0, num: 0 };

/** Creates a clan team. */
export class ClCrTm extends WinSm<WinFS1> {
  static Show(): void {
    UIMgr.I.showWinFSmall1<ClCrTm>({ prefabName: 'p/m/claWar/ClCrTm', title: '创建战队' });
  }

  nameBox!: EditBox;
  declarationBox!: EditBox;
  costIcon!: Sprite;
  costLab!: Label;

  override onShow(): void {
    limitBox(this.nameBox, '名称');
    limitBox(this.declarationBox, '宣言');
    const { id, num } = cost();
    setItemIcon(this.costIcon, id, id <= LAST_CURRENCY);
    PriceTag.Show(this.costLab, id, num);
    const presets = ClaM.I.gFtDescLi();
    this.declarationBox.string = presets[randomNum(0, presets.length - 1)]?.Vows ?? '';
    this.addE(EId.On_S2CCreateFT, this.colse);
  }

  create(): void {
    const name = this.nameBox.string;
    const declaration = this.declarationBox.string;
    if (name && !declaration.trim()) MsgToast.ShowWithColor('请输入战队宣言');
    else checkName(name, () => screen(declaration, '宣言', () => this.isValid && this.send(name, declaration)));
  }

  private send(name: string, declaration: string): void {
    if (!ensure(cost())) return;
    ClaN.I.CreateFT(name, declaration);
    this.colse();
  }
}
