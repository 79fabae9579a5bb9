import type { Label, Node, RichText, Sprite } from '#engine';
import { AiaCfg } from '#m/cfg/AiaCfg';
import { Config } from '#m/cfg/Config';
import type { List } from '#m/cmp/List';
import { EId } from '#m/net/EId';
import { sayLacking } from '#m/ui/showSources';
import { WinMi } from '#m/ui/WinMi';
import { String2Item } from '#m/uts/itemTexts';
import { inGreen } from '#m/uts/tints';
import { setItemIcon } from '#s/com/item/itemIcon';
import { ShowItems } from '#s/com/item/itemLists';
import { PriceTag } from '#s/com/v/PriceTag';
import { ensure } from '#s/m/bag/costs';
import type { S2CYJFXYunGongInfo, YJFXYunGong } from '#types/proto';
import { YJFXN } from '../../YJFXN';
import { YjYGIt } from './YjYGIt';

/** Members give of their strength, and the sword flies faster. */
export class YjYunG extends WinMi {
  aniBox!: Node;
  itemBox!: Node;
  richTxt!: RichText;
  list1!: List;
  cost!: Node;
  costSp!: Sprite;
  costLab!: Label;
  btnState1!: Node;
  btnState2!: Node;

  private readonly price = String2Item(Config.I.Cfg_Config_YJFX.YunGongCost);
  private listData: YJFXYunGong[] = [];

  override start(): void {
    const { YunGongEachPerson, YunGongGet } = Config.I.Cfg_Config_YJFX;
    AiaCfg.I.showEffect('e/yjfx/ui_8250', this.aniBox, 'loop', (effect) => (effect.scale = 0.5));
    setItemIcon(this.costSp, this.price.id, true);
    PriceTag.Show(this.costLab, this.price.id, this.price.num);
    this.richTxt.string = `运功可增加飞剑${inGreen(`${YunGongEachPerson}%`)}的速度`;
    ShowItems(this.itemBox, YunGongGet);
    this.addE(EId.On_YJFX_YGInfo, this.setData);
    YJFXN.I.getYGInfo();
  }

  setData({ ShowYunGongInfo, PlayerYunGong }: S2CYJFXYunGongInfo): void {
    this.listData = ShowYunGongInfo;
    this.list1.numItems = ShowYunGongInfo.length;
    this.btnState1.active = this.cost.active = !PlayerYunGong;
    this.btnState2.active = PlayerYunGong;
  }

  render(row: Node, index: number): void {
    row.need('', YjYGIt).setData(this.listData[index]);
  }

  channel(): void {
    if (ensure(this.price, sayLacking)) YJFXN.I.yunGong();
  }
}
