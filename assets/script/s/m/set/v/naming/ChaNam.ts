import type { EditBox, Label, Node, Sprite } from '#engine';
import { Config } from '#m/cfg/Config';
import { RoleM } from '#m/mgr/RoleM';
import { EId } from '#m/net/EId';
import { MsgToast } from '#m/ui/MsgToast';
import { UIMgr } from '#m/ui/UIMgr';
import type { WinFS1 } from '#m/ui/WinFS1';
import { WinSm } from '#m/ui/WinSm';
import { gEnoughColor } from '#m/uts/colors';
import { String2Item } from '#m/uts/itemTexts';
import { setItemIcon } from '#s/com/item/itemIcon';
import { BagM } from '#s/m/bag/BagM';
import { ensureOne } from '#s/m/bag/costs';
import { checkName } from '../../nameCheck';
import { SetN } from '../../SetN';
import { tick } from '../ticks';

const MALE = 1;
const FEMALE = 2;

const cost = () => String2Item(Config.I.Cfg_Config_Chat.Changeconsumption);
const presentSex = () => (Config.I.Cfg_JobMap_Data[RoleM.I.d.RoleId]?.Sex === MALE ? MALE : FEMALE);

/** Changes the role's name, its sex or both, for an item. */
export class ChaNam extends WinSm<WinFS1> {
  static Show(): void {
    UIMgr.I.showWinFSmall1<ChaNam>({ prefabName: 'p/m/set/ChaNam', title: '修改资料' });
  }

  boy!: Node;
  girl!: Node;
  input!: EditBox;
  count!: Label;
  bg!: Sprite;

  sex = MALE;

  override onShow(): void {
    this.choose(presentSex());
    setItemIcon(this.bg, cost().id, true);
    this.addE(EId.On_Bag_Item_Change, this.showCount);
  }

  chooseBoy(): void {
    this.choose(MALE);
  }

  chooseGirl(): void {
    this.choose(FEMALE);
  }

  submit(): void {
    const { sex } = this;
    const name = this.input.string;
    if (!ensureOne(cost())) return;
    if (sex === presentSex() && (!name || name === RoleM.I.d.Nick)) MsgToast.Show('未修改任何内容');
    else checkName(name, () => SetN.I.ChgNik(name, sex));
  }

  private choose(sex: number): void {
    this.sex = sex;
    tick(this.boy, sex === MALE);
    tick(this.girl, sex === FEMALE);
    this.showCount();
  }

  private showCount(): void {
    const { id, num } = cost();
    const held = BagM.I.getNumByIId(id);
    this.count.string = `${held}/${num}`;
    this.count.node.color = gEnoughColor(held >= num);
  }
}
