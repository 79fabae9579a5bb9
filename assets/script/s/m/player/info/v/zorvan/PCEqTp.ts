import { type Label, Layout, type Node, RichText, type ScrollView, type Sprite } from '#engine';
import { gPName } from '#m/uts/gameTexts';
import { ConvertNum, WHOLE } from '#m/uts/numbers';
import { getBgImg } from '#m/uts/pictures';
import { showRainBowStr } from '#m/uts/rainbow';
import { setSprite } from '#m/uts/sprites';
import { stringOutput } from '#m/uts/texts';
import { type Attribute, AttrModel } from '#s/com/attr/AttrModel';
import type { BgItem } from '#s/com/item/BgItem';
import { BARE } from '#s/com/item/cellOptions';
import { ItemPopup } from '#s/com/item/v/ItemPopup';
import { BagM } from '#s/m/bag/BagM';
import type { HeldItem } from '#s/m/bag/ItemData_C';
import { WORN } from '#s/m/bag/itemKinds';
import { wearLevelText } from '#s/m/bag/rules';
import { FuncType } from '#s/m/grade/FuncType';
import { setOfRow } from '#s/m/hero/v/sets';
import { starOf } from '#s/m/role/ghost/GhostM';
import { starRow } from '#s/m/role/ghost/rows';
import { PInfoM } from '../../PInfoM';

const MOST_HEIGHT = 800;

/** The information popup of a piece that another player's spirit companion, or one of that player's lines, wears. */
export class PCEqTp extends ItemPopup {
  static Show(item: HeldItem, type = 0, extra: Attribute | null = null, zvIndex = 0): void {
    ItemPopup.open('p/m/player/info/PCEqTp', PCEqTp, (popup) => popup.init(item, type, extra, zvIndex));
  }

  iBg!: Sprite;
  iEqpd!: Node;
  itmNam!: Label;
  nItm!: BgItem;
  tPart!: Label;
  tLv!: Label;
  tFV!: Label;
  SVCent!: ScrollView;
  nLayout!: Node;
  nAttr!: Node;
  nAdd!: Node;
  nSuit!: Node;
  nSrc!: Node;
  srcList!: Node;
  nMore!: Node;

  zvIndex = 0;
  centerHeight = 30;

  /** `extra` stands in for what the piece has beyond its base: its own additions, or a line's refinement. */
  init(item: HeldItem, type: number, extra: Attribute | null, zvIndex: number): void {
    const { cfg_Item: row, itemData } = item;
    const isCompanion = type === FuncType.Zorvan;
    const raised = isCompanion && starOf(item) > 1 && starRow(zvIndex + 1, starOf(item));
    const base = AttrModel.GetAttribute(row.AttrId).mul(raised ? raised.AttrInc / WHOLE : 1);
    const refinement = isCompanion ? undefined : BagM.I.rules.getHJCfgData(row.ObjType, row.EquipPart, itemData.HJLev);
    const added = extra ?? (refinement ? setOfRow(refinement) : item.additionAttrEx);
    const [ofCompanion] = PInfoM.I.ghosts.oneEqpFV({ ItemId: row.Id, SItemId: itemData.Id }, item);
    this.itemData = item;
    this.zvIndex = zvIndex;
    showRainBowStr(row.Name + (refinement ? `+${refinement.Level}` : ''), this.itmNam, row.Quality);
    setSprite(this.iBg, getBgImg(row.Quality));
    this.nItm.fill({ IId: row.Id, Star: itemData.Star }, { ...BARE, needLink: false });
    this.iEqpd.active = itemData.Pos === WORN;
    this.tPart.string = isCompanion ? `部位：${gPName(row.EquipPart)}` : `类型：${PInfoM.I.getGradeTypeName(type)}装备`;
    this.tLv.string = `等级：${wearLevelText(row.Level, '') || 0}`;
    this.tFV.string = ConvertNum(isCompanion ? ofCompanion : base.fightValue + (added?.fightValue ?? 0));
    write(this.nAttr, AttrModel.GetStr(base, 1, '\n'));
    write(this.nAdd, AttrModel.GetStr(added, 1, '\n'));
    write(this.nSuit, isCompanion ? this.suitText(item) : '');
    this.listSources(row.Id, this.nSrc, this.srcList);
    this.updSVH();
    this.updateScrollHeight();
  }

  updSVH(): void {
    Layout.updateTree(this.nLayout);
    this.centerHeight = this.nLayout.height;
  }

  updateScrollHeight(): void {
    const list = this.SVCent.node;
    list.height = list.need('view').height = Math.min(MOST_HEIGHT, this.centerHeight);
    this.nMore.active = this.centerHeight >= MOST_HEIGHT;
    this.SVCent.scrollToTop();
    Layout.updateTree(this.panel);
  }

  toEnd(): void {
    this.SVCent.scrollToBottom(0.3);
  }

  private suitText({ cfg_Item }: HeldItem): string {
    const { ghosts } = PInfoM.I;
    const worn = ghosts.gZVEquipsByIdx(this.zvIndex);
    const line = (count: number, set: Attribute) =>
      stringOutput(`【${count}件】${AttrModel.GetStr(set, 1, ' ')}`, worn >= count ? '#46ff69' : '#a9b4b4');
    return ghosts
      .suitOf(cfg_Item)
      .map(({ Count, Attr }) => line(Count, Attr))
      .join('\n');
  }
}

function write(block: Node, text: string): void {
  block.active = text !== '';
  block.need('words', RichText).string = text;
}
