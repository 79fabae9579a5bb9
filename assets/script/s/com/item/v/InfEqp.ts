import { instantiate, type Label, Layout, type Node, type ScrollView, type Sprite } from '#engine';
import type { Keyed } from '#m/cfg/Config';
import { ResMgr } from '#m/mgr/ResMgr';
import { RoleM } from '#m/mgr/RoleM';
import { EId } from '#m/net/EId';
import { showEach } from '#m/ui/cells';
import { MsgToast } from '#m/ui/MsgToast';
import { gPName } from '#m/uts/gameTexts';
import { ConvertNum } from '#m/uts/numbers';
import { getBgImg } from '#m/uts/pictures';
import { showRainBowStr } from '#m/uts/rainbow';
import { setSprite } from '#m/uts/sprites';
import { UtilsCC } from '#m/uts/UtilsCC';
import { Attribute } from '#s/com/attr/Attribute';
import { AmeN } from '#s/m/ameTip/AmeN';
import { ItemData_C } from '#s/m/bag/BagM';
import type { WornItems } from '#s/m/bag/BagRules';
import { type ItemRow, ShowSrc, WORN } from '#s/m/bag/itemKinds';
import { wearLevelText } from '#s/m/bag/rules';
import { FuncType } from '#s/m/grade/FuncType';
import { GhostM } from '#s/m/role/ghost/GhostM';
import type { BgItem } from '../BgItem';
import type { Owner } from '../ItemDataDetail';
import { EqpSrcItm } from '../sourceLinks';
import { Detail, type ForgeLevel } from './Detail';
import { addSections, EquipMode, ownEquipment } from './equipSections';
import { ItemPopup } from './ItemPopup';

/** From top to bottom, under the base attributes. */
const SECTIONS = ['nAdd', 'nRfn', 'nStone', 'dAdd', 'SdAdd', 'jAdd', 'zAdd', 'nSuit'] as const;
const TALLEST = 800;
const TOO_HIGH = '#ff6b62';

/** The information popup of the role's and the spirit companion's equipment. */
export class InfEqp extends ItemPopup {
  static Show(item: ItemData_C, mode: number, detail: Owner, showSell = false): void {
    ItemPopup.open('p/com/bag/InfEqp/InfEqp', InfEqp, (popup) => popup.init(item, mode, detail, showSell));
  }

  iBg!: Sprite;
  /** The mark of a worn piece. */
  iEqpd!: Node;
  nTitle!: Node;
  itmNam!: Label;
  cell!: BgItem;
  tPart!: Label;
  tLv!: Label;
  tFV!: Label;
  bHelp!: Node;
  SVCent!: ScrollView;
  /** The column of sections. */
  nLayout!: Node;
  /** Holds a row for each base attribute. */
  nAttr!: Node;
  /** Says that the column goes on below. */
  nMore!: Node;
  nSrc!: Node;
  srcList!: Node;
  buttons!: Node;
  bShow!: Node;
  bEquip!: Node;
  bSell!: Node;

  mode = 0;
  showSell = false;
  /** What the owner wears. */
  eqpPos: WornItems = {};
  /** The fight values that sections have worked out. */
  dicFv: Keyed<number> = {};
  sdLv: ForgeLevel = { lv: 0, grade: 0, isformOther: false };
  /** Of a piece that the companion wears. */
  hlEqpedFV: [total: number, base: number] | null = null;

  private readonly sections = new Map<string, Node>();

  /** Of all sections together. */
  get centerHeight(): number {
    return this.nLayout.height;
  }

  init(item: ItemData_C, mode: number, detail: Owner, showSell: boolean): void {
    const row = item.cfg_Item;
    if (!row) {
      this.node.destroy();
      return;
    }
    const owner = detail ?? ownEquipment();
    this.itemData = item;
    this.mode = mode;
    this.showSell = showSell;
    this.eqpPos = owner.eqpPos;
    this.hlEqpedFV = (row.ObjType === FuncType.Zorvan && GhostM.I.wornFightValues(item)) || null;
    // First, as the soul's section adds to it, and may come at once.
    const level = item.itemData?.Lev;
    showRainBowStr(row.Name + (level ? ` Lv.${level}` : ''), this.itmNam, row.Quality);
    addSections(this, row, owner);
    this.showHead(row, detail);
    this.showAttributes();

    EqpSrcItm(row.Id, this.srcList, (opened) => opened && this.colse());
    this.nSrc.active = this.srcList.children.some(({ active }) => active);
    this.showUses();
    this.updSVH();
    this.addE(EId.On_Bag_Equip_Change, this.showUses);
  }

  /** Loads a section, has it filled and puts it in its place, whenever it arrives. */
  addSection(name: (typeof SECTIONS)[number], path: string, fill: (section: Node) => void): void {
    const add = (section: Node) => {
      this.nLayout.addChild(section, 0, name);
      this.sections.set(name, section);
      fill(section);
      this.updSVH();
    };
    ResMgr.I.getPrefab(path, (prefab) => add(instantiate(prefab)), this);
  }

  updSVH(): void {
    for (const name of SECTIONS) this.sections.get(name)?.setSiblingIndex(this.nLayout.childrenCount);
    Layout.updateTree(this.nLayout);
    this.updateScrollHeight();
    Layout.updateTree(this.panel);
  }

  updateScrollHeight(): void {
    const height = Math.min(TALLEST, this.centerHeight);
    this.SVCent.node.height = height;
    this.SVCent.node.need('view').height = height;
    this.SVCent.scrollToTop();
    this.nMore.active = this.centerHeight >= TALLEST;
  }

  showMore(): void {
    this.SVCent.scrollToBottom(0.3);
  }

  show(): void {
    this.showInChat(this.nSrc.y + 145);
  }

  wear(): void {
    const { cfg_Item, itemData } = this.itemData;
    if (!cfg_Item || !itemData) return;
    if (cfg_Item.Level > RoleM.I.d.Level) {
      MsgToast.ShowWithColor('没有达到穿戴等级，装备无法穿戴');
      return;
    }
    AmeN.I.C2SWearOneEqupReq([itemData.Id]);
    this.colse();
  }

  explainFightValue(): void {
    const y = this.bHelp.toNode(this.node).y - this.bHelp.height / 2;
    Detail.Show(this.asValued(), y, this.dicFv, this.sdLv, this.eqpPos);
  }

  /** What the role can do with it. Better gear is put on by itself, also behind the popup. */
  private showUses(): void {
    const row = this.itemData.cfg_Item;
    if (!row) return;
    const held = this.mode === EquipMode.OtherPlayer ? null : this.held;
    const isWorn = (held ?? this.itemData).itemData?.Pos === WORN;
    const isSpare = held !== null && !isWorn;
    const isOfRole = row.ObjType === FuncType.RoleEquip;
    this.iEqpd.active = isWorn;
    this.bShow.active = this.buttons.active = held !== null;
    this.bEquip.active = isSpare && this.mode === ShowSrc.Bag && isOfRole;
    this.bSell.active = isSpare && this.showSell && row.SellCon !== '';
  }

  /** On a copy, because the record may be the bag's own. */
  private asValued(): ItemData_C {
    if (!this.hlEqpedFV) return this.itemData;
    return new ItemData_C().set({ ...this.itemData, attr: new Attribute({ fightValue: this.hlEqpedFV[1] }) });
  }

  private showHead(row: ItemRow, detail: Owner): void {
    const item = detail ?? this.itemData.itemData ?? { IId: row.Id };
    setSprite(this.iBg, getBgImg(row.Quality));
    this.cell.fill(item, { needLink: false, needName: false, needLevel: false });
    this.tPart.string = `部位：${gPName(row.EquipPart, row.EquipType)}`;
    this.tLv.string = `等级：${wearLevelText(row.Level, '')}`;
    if (row.ObjType === FuncType.RoleEquip && row.Level > RoleM.I.d.Level) this.tLv.node.color = TOO_HIGH;
    const lines = Detail.lines(this.itemData, this.dicFv, this.sdLv, this.eqpPos);
    this.tFV.string = ConvertNum(this.hlEqpedFV?.[0] ?? lines.reduce((sum, { fv }) => sum + fv, 0));
  }

  private showAttributes(): void {
    const attrs = this.itemData.attr?.attrs ?? [];
    this.nAttr.active = attrs.length > 0;
    showEach(this.nAttr, attrs, (cell, { name, showValue }) => {
      UtilsCC.I.set_string('tName', cell, name);
      UtilsCC.I.set_string('tAttr', cell, '+%s', showValue);
    });
  }
}
