import { type Label, type Node, type RichText, type ScrollView, Sprite } from '#engine';
import { AiaCfg } from '#m/cfg/AiaCfg';
import { Config, rowsOf } from '#m/cfg/Config';
import { AiaMgr } from '#m/mgr/AiaMgr';
import { RoleMD } from '#m/mgr/RoleMD';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { showEach } from '#m/ui/cells';
import { UIMgr } from '#m/ui/UIMgr';
import { ConvertNum } from '#m/uts/numbers';
import { showDarkRainBow } from '#m/uts/rainbow';
import { setSprite } from '#m/uts/sprites';
import { Attribute } from '#s/com/attr/AttrModel';
import { GetColorStr1 } from '#s/com/attr/attrTexts';
import type { BgItem } from '#s/com/item/BgItem';
import { BARE } from '#s/com/item/cellOptions';
import { ItemDataDetail } from '#s/com/item/ItemDataDetail';
import type { AttrBlock } from '#s/com/v/AttrBlock';
import type { EqItem } from '#s/com/v/EqItem';
import { showOnlyEffect } from '#s/com/v/oneEffect';
import { WORN } from '#s/m/bag/itemKinds';
import { GemM } from '#s/m/gem/GemM';
import { GemN } from '#s/m/gem/GemN';
import { MarryM } from '#s/m/marry/MarryM';
import { MarryN } from '#s/m/marry/MarryN';
import { ringValues } from '#s/m/marry/rules';
import { showFigure } from '#s/m/role/showFigure';
import { SkillM } from '#s/m/skill/SkillM';
import { detailOf } from '../../equipDetail';
import { SpecialKind } from '../../ids';
import { PInfoM } from '../../PInfoM';
import { PInfoN } from '../../PInfoN';
import { gearFightValue, kingFightValue } from '../../worths';
import type { PSwdCI } from './PSwdCI';
import type { SeqItm } from './SeqItm';

const SOUL_SETS_IN_SIGHT = 9;
const OTHER = 1;

/** What the viewed player wears: equipment, special pieces, sword souls and king suits, each under a folding header. */
export class PEqpPn extends CmpBse {
  rolBtn!: Node;
  speBtn!: Node;
  swdBtn!: Node;
  kngBtn!: Node;
  rolLst!: Node;
  speLst!: Node;
  swdLst!: Node;
  kngLst!: Node;

  coreNd!: Node;
  coreAr: EqItem[] = [];
  coreBat!: Label;
  aniNd!: Node;

  speNd!: Node;
  speAr: SeqItm[] = [];
  speBat!: Label;

  swdNd!: Node;
  swordBat!: Label;
  swordEff!: Node;
  comps: PSwdCI[] = [];
  node_item!: BgItem;
  item_name!: Label;
  item_Desc!: RichText;
  pryNoNod1!: Node;
  pryNoNod2!: Node;
  swrd_Nod!: AttrBlock;
  soulScroll!: ScrollView;
  btn_SL!: Node;

  kngNd!: Node;
  kngBat!: Label;
  kngAni!: Node;
  kngBg!: Sprite;
  kngFigure!: Node;
  kngName!: Label;
  layContent!: Node;
  kngAr: BgItem[] = [];
  clePry!: RichText;
  atvPra!: AttrBlock;
  mgPra!: AttrBlock;
  wingPra!: AttrBlock;
  pryAct1!: Node;
  pryAct2!: Node;
  pryAct3!: Node;

  private readonly model = PInfoM.I;
  /** The fight values of the special pieces, as they arrive. */
  private readonly specialValues = new Map<SpecialKind, number>();
  private cur_select_cellid = 0;
  private curId = 1;

  override start(): void {
    const { userId } = this.model;
    const ofViewed = (show: () => void) => (whose: number) => whose === userId && show();
    AiaCfg.I.showEffect('e/player/ui_8223', this.kngAni, 'loop');
    this.sSuitList();
    for (const [header] of this.sections) UIMgr.I.clk(header, () => this.fold(header), this);
    this.addE(EId.On_OtherInfoEquip, ({ UserId }) => UserId === userId && this.initEp());
    this.addE(
      EId.On_Gem_OthTaskCge,
      ofViewed(() => this.amuFv()),
    );
    this.addE(
      EId.On_Gem_StoneInfo,
      ofViewed(() => this.lgtFv()),
    );
    this.addE(EId.On_WedRing, this.rngFv);
    this.addE(EId.On_Ref_Sword, this.showSword);
    this.addE(EId.On_Sword_Sel, this.onSelectIndex);
    this.initEp();
    GemN.I.CSOtherBWTask(userId);
    PInfoN.I.C2SOtherSwordSoulInfo(userId);
  }

  moreSouls(): void {
    this.soulScroll.scrollToBottom(0.3);
  }

  private get sections(): [header: Node, list: Node][] {
    return [
      [this.rolBtn, this.rolLst],
      [this.speBtn, this.speLst],
      [this.swdBtn, this.swdLst],
      [this.kngBtn, this.kngLst],
    ];
  }

  /** The souls and the king suits each take the whole page. */
  fold(tapped: Node): void {
    for (const [header, list] of this.sections) {
      list.active = header === tapped && !list.active;
      header.need('Sprite').scaleY = list.active ? 1 : -1;
    }
    const souls = this.swdLst.active;
    const kings = this.kngLst.active;
    this.coreNd.active = this.speNd.active = !souls && !kings;
    this.swdNd.active = !kings;
    this.kngNd.active = !souls;
    if (kings) this.shwKngInf();
  }

  private shwBat(label: Label, value: number): void {
    label.string = `战力 ${ConvertNum(Math.floor(value))}`;
  }

  private initEp(): void {
    const { infoEqp, userInfo, userId } = this.model;
    if (!infoEqp) return;
    const detail = Object.assign(detailOf(infoEqp), { roleD: userInfo.d });
    for (const [at, cell] of this.coreAr.entries()) {
      const item = detail.eqpPos[at + 1];
      cell.stData(item?.Pos === WORN ? item : null, detail);
    }
    this.shwBat(this.coreBat, gearFightValue(rowsOf(detail.eqpPos), detail));
    showFigure(this.aniNd, AiaMgr.I.figureOf({ ...userInfo.d, Show_Horse_Skin: 0 }));
    for (const cell of this.speAr)
      cell.stData(
        infoEqp.Specials.find(({ Pos }) => Pos === cell.iType),
        userInfo,
      );
    this.showSpecials();
    if (this.owns(SpecialKind.lamp)) GemN.I.CSAlaLampInfo(userId);
    if (this.owns(SpecialKind.ring)) MarryN.I.CSTarWedRing(userId);
    this.shwBat(this.kngBat, kingFightValue(this.model.kings));
  }

  // Special pieces

  private owns(kind: SpecialKind): boolean {
    return Boolean(this.model.infoEqp?.Specials.some(({ Pos }) => Pos === kind));
  }

  private amuFv(): void {
    this.specialValues.set(SpecialKind.amulet, GemM.I.getZLTTFv(OTHER).FV);
    this.showSpecials();
  }

  private lgtFv(): void {
    this.specialValues.set(SpecialKind.lamp, GemM.I.getLampAttrVSkil(OTHER).attr.fightValue);
    this.showSpecials();
  }

  private rngFv(): void {
    const ring = MarryM.I.M_TarRing_Info;
    if (ring?.UserId !== this.model.userId) return;
    this.specialValues.set(SpecialKind.ring, ringValues(ring).FV);
    this.showSpecials();
  }

  private showSpecials(): void {
    const total = [...this.specialValues].reduce((sum, [kind, value]) => sum + (this.owns(kind) ? value : 0), 0);
    this.shwBat(this.speBat, total);
  }

  // Sword souls

  private showSword(): void {
    this.showSolts();
    this.setSwordPry();
    this.shwBat(this.swordBat, this.model.getZHAndMstFightValue());
    showOnlyEffect(this.swordEff, 'e/grade/ui_8173');
  }

  private showSolts(): void {
    for (const [at, slot] of this.comps.entries()) slot.updateShow(at + 1);
    this.onSelectIndex(this.cur_select_cellid || this.comps.findIndex(({ soulId }) => soulId) + 1);
  }

  private setSwordPry(): void {
    const sets = this.model.getSoulAllAttrs();
    const hasSouls = this.model.getSwordCell() > 0;
    this.pryNoNod1.active = this.pryNoNod2.active = !hasSouls;
    if (this.item_Desc.node.parent) this.item_Desc.node.parent.active = hasSouls;
    this.swrd_Nod.show(Attribute.Sum(sets));
    this.btn_SL.active = sets.length > SOUL_SETS_IN_SIGHT;
  }

  private onSelectIndex(slot: number): void {
    this.cur_select_cellid = slot;
    for (const cell of this.comps) {
      if (cell.cellid === slot) cell.select();
      else cell.unselect();
    }
    this.updateSelectSoulInfo();
  }

  private updateSelectSoulInfo(): void {
    const soul = this.model.getItemDataById(this.model.getSwordSoulCellByCellId(this.cur_select_cellid)?.ItemId);
    if (!soul) return;
    const { Id, Name, Quality } = soul.cfg_Item;
    const level = soul.itemData.Lev || 1;
    this.node_item.fill({ IId: Id }, { ...BARE, needLink: false });
    showDarkRainBow(`${Name} Lv.${level}`, this.item_name, Quality);
    this.item_Desc.string = GetColorStr1(this.model.getSwordSoulAttr(Id, level), 1, '\n', '#b87743', '#12a710', '+');
  }

  // King suits

  private sSuitList(): void {
    const suits = rowsOf(Config.I.Cfg_King_Suit_Data);
    showEach(this.layContent, suits, (entry, { Id }) => {
      entry.name = `suit${Id}`;
      setSprite(entry.need('icon', Sprite), `i/m/role/wztz/icon_${Id}`);
      UIMgr.I.clk(entry, () => this.shwKngInf(Id), this);
    });
  }

  /** A suit that the player lacks shows empty, not as the one before. */
  private shwKngInf(suit = this.curId): void {
    const { kings, userInfo } = this.model;
    const row = Config.I.Cfg_King_Suit_Data[suit];
    const record = kings.gInfo(suit);
    this.curId = suit;
    for (const entry of this.layContent.children) entry.children[0].active = entry.name === `suit${suit}`;
    for (const [at, cell] of this.kngAr.entries()) {
      const itemdata = this.model.getItemDataById(kings.gPartEquip(suit, at + 1))?.itemData;
      cell.fill(itemdata && Object.assign(new ItemDataDetail(), { itemdata, kings }), BARE);
    }
    const look = { RoleId: userInfo.d.RoleId, Show_kingSuit: suit, Show_KingSuit_Wing: kings.hasWing(suit) ? suit : 0 };
    showFigure(this.kngFigure, AiaMgr.I.figureOf(new RoleMD(look)));
    setSprite(this.kngBg, `i/m/role/wztz/bg_suit_${suit}`);
    this.kngName.string = `${row?.Name ?? ''} ${record?.SuitLev ? `${record.SuitLev}阶` : '未激活'}`;
    this.clePry.string = SkillM.I.gDesc(row?.SuitSkillId ?? 0, record?.SuitLev || 1);
    this.showAttr(kings.gCollectAttr(suit), this.atvPra, this.pryAct1);
    this.showAttr(this.model.gMGAttr(suit), this.mgPra, this.pryAct2);
    this.showAttr(this.model.gWingAttr(suit), this.wingPra, this.pryAct3);
  }

  private showAttr(set: Attribute, block: AttrBlock, notice: Node): void {
    notice.active = set.fightValue <= 0;
    block.show(notice.active ? null : set);
  }
}
