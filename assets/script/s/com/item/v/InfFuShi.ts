import { type Label, Layout, type Node, type RichText, type Sprite } from '#engine';
import { Config } from '#m/cfg/Config';
import { numbersOf } from '#m/uts/itemTexts';
import { getBgImg } from '#m/uts/pictures';
import { showRainBowStr } from '#m/uts/rainbow';
import { setSprite } from '#m/uts/sprites';
import { AttrModel } from '#s/com/attr/AttrModel';
import { FeatureM } from '#s/com/equip/FeatureM';
import { BagM, ItemData_C } from '#s/m/bag/BagM';
import type { BgItem } from '../BgItem';
import { BARE } from '../cellOptions';
import { ItemPopup } from './ItemPopup';

/** The information popup of a rune. One that the player does not hold lists the features that it may roll. */
export class InfFuShi extends ItemPopup {
  static Show(itemId = 0, instanceId = '', showSell = false): void {
    ItemPopup.open('p/com/bag/InfFuShi', InfFuShi, (popup) => popup.init(itemId, instanceId, showSell));
  }

  iBg!: Sprite;
  cell!: BgItem;
  tName!: Label;
  tType!: Label;
  tNum!: Label;
  richDesc!: RichText;
  tAttr!: Label;
  features!: Node;
  tFTips!: Label;
  tFeature!: RichText;
  sources!: Node;
  nSource!: Node;
  sellBtn!: Node;

  init(itemId: number, instanceId: string, showSell: boolean): void {
    const held = BagM.I.getItemDataById(instanceId);
    const row = held?.cfg_Item ?? Config.I.GetCfgItem(itemId);
    if (!row) {
      console.error('道具信息错误');
      this.node.destroy();
      return;
    }
    this.itemData = held ?? new ItemData_C();
    this.sellBtn.active = !!held && showSell && row.SellCon !== '';
    showRainBowStr(row.Name, this.tName, row.Quality);
    setSprite(this.iBg, getBgImg(row.Quality));
    this.cell.fill({ IId: row.Id, N: 1 }, { ...BARE, needLink: false });
    const kind = Config.I.Cfg_Item_Map_Data[row.TypeDes]?.Desc;
    this.tType.string = kind ? `类型：${kind}` : '';
    this.tNum.string = '数量：1';
    this.richDesc.string = row.Description;
    this.tAttr.string = AttrModel.GetStr(AttrModel.GetAttribute(row.AttrId), 1, '\n');

    const rolled = Config.I.Cfg_WordsFeature_D[`${row.Quality}_${row.EquipPart}`]?.FeaturePrefab;
    const features = held?.itemData.FeatureId ?? numbersOf(rolled);
    this.features.active = features.length > 0;
    this.tFeature.string = features.map((id) => FeatureM.I.gDesc(id)).join('\n');
    this.tFTips.string = held ? '' : `(随机生成${features.length}条特技)`;
    this.listSources(row.Id, this.sources, this.nSource);
    Layout.updateTree(this.panel);
  }
}
