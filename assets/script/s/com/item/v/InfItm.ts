import { instantiate, Label, Layout, type Node, RichText, type Sprite } from '#engine';
import { Config } from '#m/cfg/Config';
import { Link } from '#m/mgr/Link';
import { OpenLmtM } from '#m/mgr/OpenLmtM';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { UIMgr } from '#m/ui/UIMgr';
import { Views } from '#m/ui/Views';
import { TimeLimit } from '#m/uts/durations';
import { ConvertNum } from '#m/uts/numbers';
import { getBgImg, gRarity, gSkinR } from '#m/uts/pictures';
import { showRainBowStr } from '#m/uts/rainbow';
import { Now } from '#m/uts/serverClock';
import { setSprite } from '#m/uts/sprites';
import { UtilsCC } from '#m/uts/UtilsCC';
import { GetStr } from '#s/com/attr/attrTexts';
import type { NumSel } from '#s/com/NumSel';
import { BagM, type ItemData_C } from '#s/m/bag/BagM';
import { BagN } from '#s/m/bag/BagN';
import { type ItemRow, ItemType, ShowSrc, SKIN_DETAILS } from '#s/m/bag/itemKinds';
import { CirclM } from '#s/m/circle/CirclM';
import { FuncType } from '#s/m/grade/FuncType';
import { GradeM } from '#s/m/grade/GradeM';
import { ShenYM } from '#s/m/newAct/shenYu/ShenYM';
import { ShenYN } from '#s/m/newAct/shenYu/ShenYN';
import { SYBagM } from '#s/m/newAct/shenYu/SYBagM';
import { PetM } from '#s/m/pet/PetM';
import { PLATE_DETAIL } from '#s/m/rahi/ids';
import { RahiView } from '#s/m/rahi/RahiView';
import { BgItem } from '../BgItem';
import { ShowItemList } from '../itemLists';
import { ItemPopup } from './ItemPopup';
import { showSkills } from './skillRows';

const EXPERIENCE = 4;

/** The information popup of every item that is not equipment. */
export class InfItm extends ItemPopup {
  static override readonly nodeNames = ['panel/labLayout/attrt1', 'panel/labLayout/attrdes'];

  /** `useFunction`: where the use button leads instead of using the item. `jumpLink`: the sources are listed. */
  static Show(
    item: ItemData_C,
    from = 0,
    useFunction: number | string = '0',
    _extra = 0,
    jumpLink = true,
    showSell = false,
  ) {
    ItemPopup.open('p/com/bag/InfItm', InfItm, (popup) => popup.init(item, from, useFunction, jumpLink, showSell));
  }

  titBgSpr!: Sprite;
  sp_Qua!: Sprite;
  sp_Rarity!: Sprite;
  cell!: BgItem;
  t1Itemname!: Label;
  /** The kind of item, and how many the role owns. */
  t1num1!: Label;
  t1num2!: Label;
  ZZLNode!: Node;
  zhanliNum!: Label;
  txtLimitTime!: Label;
  description!: RichText;
  attributes!: Label;
  /** The special line of a skin. */
  labLayout!: Node;
  /** The name plate that the item is a piece of. */
  nSuit!: Node;
  /** What the item opens into. */
  zhanshiNode!: Node;
  iconZhanshi!: Node;
  nde_pASL!: Node;
  nde_pASC!: Node;
  nod_sl!: Node;
  PetBtnLayout!: Node;
  PetBtnContent!: Node;
  Btn_dsgl!: Node;
  sources!: Node;
  linkLayout!: Node;
  numSelect!: NumSel;
  btnLayout!: Node;
  btn_use!: Node;
  btn_zhanshi!: Node;
  btn_preview!: Node;
  sellBtn!: Node;

  private row!: ItemRow;
  private useFunction = 0;

  init(item: ItemData_C, from: number, useFunction: number | string, jumpLink: boolean, showSell: boolean): void {
    const row = item.cfg_Item;
    if (!row) {
      this.node.destroy();
      return;
    }
    this.itemData = item;
    this.row = row;
    this.useFunction = Number(useFunction);
    this.showHead();
    this.showBody();
    this.sources.active = jumpLink;
    if (jumpLink) this.listSources(row.Id, this.sources, this.linkLayout);
    this.showButtons(from === ShowSrc.Bag && this.isHeld, showSell);
    this.updateJj();
    this.uptPerS();
    this.addEach([EId.On_RoleAttr_Change, EId.On_Bag_Item_Change], this.updateJj);
    Layout.updateTree(this.panel);
  }

  /** The figures that depend on the role and the bag. */
  updateJj(): void {
    const fightValue = BagM.I.getFvByItemData_C(this.itemData);
    const count = BagM.I.getNumByIId(this.row.Id) || SYBagM.I.getNumByIId(this.row.Id);
    this.t1num2.string = this.row.Id === EXPERIENCE ? '' : `拥有：${ConvertNum(count)}`;
    if (this.numSelect.node.active) this.numSelect.limitTo(this.held?.itemData.N ?? 0);
    this.ZZLNode.active = fightValue > 0;
    this.zhanliNum.string = ConvertNum(fightValue);
  }

  override uptPerS(): void {
    const end = this.itemData?.itemData?.V ?? 0;
    this.txtLimitTime.node.active = end > 0;
    if (end > 0) this.txtLimitTime.string = end > Now() ? `剩余时间：${TimeLimit(end - Now())}` : '已过期';
  }

  /** The link's third parameter is the item, for a function that leads to what the item unlocks. */
  use(): void {
    // Only the page of the circles is told the item; other routes read their first parameter as a tab.
    const circleItem = CirclM.I.gIcon(CirclM.I.getIdByItemId(this.itemData.cfg_Item?.Id ?? 0));
    if (this.row.Type === ItemType.Choice) {
      Views.ItOpen.Show(this.row.Id, this.itemData.itemData?.Id);
      this.colse();
    } else if (!this.useFunction) this.exchange(1);
    else if (Link.I.To(this.useFunction, circleItem, undefined, this.row.Id)) this.colse();
  }

  preview(): void {
    Views.ItmPv.Show(this.row);
    this.colse();
  }

  show(): void {
    this.showInChat(this.btnLayout.y);
  }

  private showHead(): void {
    const { row } = this;
    setSprite(this.titBgSpr, getBgImg(row.Quality));
    showRainBowStr(row.Name, this.t1Itemname, row.Quality);
    this.cell.fill({ IId: row.Id }, { needLink: false, needName: false });
    const kind = Config.I.Cfg_Item_Map_Data[row.TypeDes]?.Desc;
    this.t1num1.string = kind ? `类型：${kind}` : '';
    const pet = [ItemType.Pet, ItemType.PetEgg].includes(row.Type) ? Config.I.GetPetInfoById(row.DetailId) : undefined;
    if (pet) setSprite(this.sp_Rarity, gRarity(pet.Rarity));
    if (row.Type === ItemType.Skin || SKIN_DETAILS.includes(row.DetailType))
      setSprite(this.sp_Qua, gSkinR(row.Quality));
  }

  private showBody(): void {
    const { row } = this;
    this.description.string = row.Description;
    this.attributes.string = GetStr(this.itemData.attr, 1, '\n');
    this.attributes.node.active = this.attributes.string !== '';
    if (row.Type === ItemType.Skin) this.stGdAt(row.DetailId);

    this.nSuit.active = row.DetailType === PLATE_DETAIL;
    if (this.nSuit.active) RahiView.I.TipsInfo(row.DetailId, this.nSuit);

    const contents = BgItem.getDropByDropId(row.UseDropId).map(({ id, num }) => ({ IId: id, N: num }));
    this.zhanshiNode.active = contents.length > 0;
    ShowItemList(this.iconZhanshi, contents);

    const skills = showSkills(row, this.nde_pASC);
    this.nde_pASL.active = skills > 0;
    this.nod_sl.active = skills > 1;
    if (skills === 1) this.nde_pASL.height = this.nde_pASC.children[0].height + 8;
    this.dsglShow();
  }

  private showButtons(inBag: boolean, showSell: boolean): void {
    const { row } = this;
    const count = this.held?.itemData.N ?? 0;
    const isUsable = inBag && BagM.I.rules.canUse(row.Id);
    const inBatch = isUsable && !this.useFunction && count > 1 && row.Type !== ItemType.Choice;
    this.numSelect.node.active = inBatch;
    if (inBatch) {
      this.numSelect.SetData((chosen) => this.exchange(chosen), count, 1, count);
      UtilsCC.I.set_string('Label', this.numSelect.btnSubmit, '使用');
      this.numSelect.setPreviewBtn(row.ShowItemShapeTBName, () => this.preview());
    }
    this.btn_use.active = !inBatch && (isUsable || (this.useFunction > 0 && this.isHeld));
    this.btn_preview.active = !inBatch && row.ShowItemShape !== '';
    this.btn_zhanshi.active = inBag && !isUsable;
    this.sellBtn.active = showSell && row.SellCon !== '';
    this.btnLayout.active = this.btnLayout.children.some(({ active }) => active);
  }

  private exchange(Count: number): void {
    const request = { ItemID: this.itemData.itemData?.Id, Count, Param1: 0 };
    if (ShenYM.I.isShow) ShenYN.I.c_C2JSZExchange(request);
    else BagN.I.C2SExchange(request);
    this.colse();
  }

  private stGdAt(skinId: number): void {
    const { fId = 0, v = 0 } = GradeM.I.SkinExAttr(skinId) ?? {};
    this.labLayout.active = fId > 0 && v > 0;
    if (!this.labLayout.active) return;
    this.labLayout.need('attrt1', Label).string = '【特技】';
    this.labLayout.need('attrdes', RichText).string = `${GradeM.I.getGradeTypeName(fId)}进阶属性+${v}%`;
  }

  /** A button for each pet that the item can evolve now. */
  private dsglShow(): void {
    const pets = PetM.I;
    const targets = pets
      .chargeEvo(this.row.Id)
      .filter((id) => pets.chargePetEvo(id) && OpenLmtM.CalcLimit(FuncType.DSGL, false) && !pets.chargePetEvoed(id));
    this.PetBtnLayout.active = targets.length > 0;
    if (targets.length === 0) return;
    for (const id of targets) {
      const button = instantiate(this.Btn_dsgl);
      button.active = true;
      button.need('red').active = pets.chargeOnePetEvoRed(id);
      if (pets.getEnIcon(id)) setSprite(button.$Sprite, `i/m/pet/${pets.getEnIcon(id)}`);
      this.PetBtnContent.addChild(button);
      UIMgr.I.clk(button, () => this.evolve(id), this);
    }
    this.PetBtnContent.$Layout?.updateLayout();
    const fits = this.PetBtnContent.width < this.PetBtnLayout.width;
    if (this.PetBtnLayout.$ScrollView) this.PetBtnLayout.$ScrollView.enabled = !fits;
    if (fits) this.PetBtnContent.x = -this.PetBtnContent.width / 2;
  }

  private evolve(petId: number): void {
    Link.I.To(FuncType.DSGL, petId);
    E.I.onE(EId.On_HideFirstPannel);
    this.colse();
  }
}
