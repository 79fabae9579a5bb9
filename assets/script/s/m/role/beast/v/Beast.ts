/*
 * Shows a list of beasts beside the details of the selected one: attributes, stars, pieces, skills
 * and the costs of the next steps. Taps are checked against BeastM and the player's items, and
 * then go out through BeastN or open a popup. The page does not change its data itself; beast, bag
 * and level events lead back to updateUI, which redraws from the model. selectedId decides what is
 * drawn, and two maps remember earlier states so that awakenings and level gains can be noticed.
 */
import { Label, type Node, Sprite } from '#engine';
import type { Keyed } from '#m/cfg/Config';
import type { List } from '#m/cmp/List';
import { RoleM } from '#m/mgr/RoleM';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { setTap } from '#m/ui/cells';
import { MsgToast } from '#m/ui/MsgToast';
import { showSources } from '#m/ui/showSources';
import { UIMgr } from '#m/ui/UIMgr';
import { Views } from '#m/ui/Views';
import { getB, getR } from '#m/uts/packedNumbers';
import { showFlatName } from '#m/uts/rainbow';
import { setSprite } from '#m/uts/sprites';
import { Attribute } from '#s/com/attr/Attribute';
import { BgItem } from '#s/com/item/BgItem';
import { BARE } from '#s/com/item/cellOptions';
import { itemIconPath } from '#s/com/item/itemIcon';
import type { AttrBlock } from '#s/com/v/AttrBlock';
import type { CostRow } from '#s/com/v/CostRow';
import { SkItem } from '#s/com/v/SkItem';
import type { ZhanLiNode } from '#s/com/ZhanLiNode';
import { ShowSrc } from '#s/m/bag/BagM';
import { ensure } from '#s/m/bag/costs';
import { wrapItem } from '#s/m/bag/ItemData_C';
import { RedDot } from '#s/m/redDot/RedDot';
import { flash } from '#s/uts/flash';
import { type BeastInfo, BeastM } from '../BeastM';
import { BeastN } from '../BeastN';
import { BEAST_PARTS, BeastPieceMode, beastBadge, beastPicture } from '../kinds';
import { BestGt } from './BestGt';
import { BestLt } from './BestLt';
import { BsAwST } from './BsAwST';
import { BsSkUp } from './BsSkUp';

const RISE_EFFECT = 'e/com/ui_6032';
const LOCKED = '当前凶兽未解锁';
const SCROLL = { entries: 5, seconds: 0.5 };

/**
 * The condition packs two numbers, taken apart by getR and getB for the text. unlock and showFoot
 * compare the packed number directly with the role's Level.
 */
const conditionText = ({ condition }: BeastInfo) => `角色达到${getR(condition)}转${getB(condition)}重后解锁`;

/** The beast page of the role window. */
export class Beast extends CmpBse {
  scroll_list!: List;
  tName!: Label;
  nFV!: ZhanLiNode;
  nAvatar!: Sprite;
  nRise!: Node;
  /** The lit stars. */
  starNod: Node[] = [];
  nEquipList: Node[] = [];
  nAwakeSkill!: SkItem;
  nSkillList: Node[] = [];
  nAttrList!: AttrBlock;
  bWear!: Node;
  nWeared!: Node;
  btnSX!: Node;
  fulNod!: Node;
  /** The foot of an unlocked beast, and of a locked one. */
  nOwned!: Node;
  starCost!: CostRow;
  levelCost!: CostRow;
  bOKEquip!: Node;
  bOKImprove!: Node;
  bStar!: Node;
  nLocked!: Node;
  tOpenLmt!: Label;
  unlockCost!: CostRow;
  bActive!: Node;

  /**
   * Stays 0 until init has picked a beast from the list.
   */
  selectedId = 0;

  private beast_ids: number[] = [];
  /**
   * Whether each beast was awakened when last drawn, by beast id.
   */
  private readonly currAwakeState: Keyed<boolean> = {};
  /** The strengthening level last seen, by item id. */
  private readonly equipLvMap: Keyed<number> = {};

  private get beast(): BeastInfo | undefined {
    return BeastM.I.gInfo(this.selectedId);
  }

  /**
   * Parts count from 1 and the node arrays from 0, hence part - 1.
   */
  override start(): void {
    for (const part of BEAST_PARTS) {
      UIMgr.I.clk(this.nEquipList[part - 1], () => this.tapSlot(part), this);
      UIMgr.I.clk(this.nSkillList[part - 1], () => BsSkUp.Show(this.selectedId, part), this);
    }
    this.addEach([EId.On_BeastList, EId.On_Beast, EId.On_Bag_Item_Change, EId.On_Role_LevelUp], this.updateUI);
    this.addE(EId.On_BeastWear, () => MsgToast.Show('幻化成功'));
    this.addE(EId.On_BeastSelfUp, () => flash(this.nRise, RISE_EFFECT));
    this.updateUI();
  }

  /**
   * The node is renamed after the beast it shows now, so the name follows the id and not the row.
   * Badge and tap handler are set for that id too.
   */
  renderBeast(node: Node, index: number): void {
    const id = this.beast_ids[index];
    const entry = node.need('', BestLt);
    node.name = `beast${id}`;
    entry.setData(id);
    entry.uptSel(id === this.selectedId);
    RedDot.Add(beastBadge(id), node);
    setTap(node, () => this.selLeft(id));
  }

  /**
   * The choice is written to the model as well, before the list and the details are redrawn from
   * it.
   */
  selLeft(beastId: number): void {
    this.selectedId = beastId;
    BeastM.I._selBeast = beastId;
    this.scroll_list.updateAll();
    this.updateUI();
  }

  scrollUp(): void {
    this.scrollBy(-SCROLL.entries);
  }

  scrollDown(): void {
    this.scrollBy(SCROLL.entries);
  }

  /**
   * Sends only if the bag holds something better. A beast with no pieces at all gets the sources
   * of its first piece instead; one that is already dressed as well as possible gets no response.
   */
  wearBest(): void {
    const { beast, selectedId } = this;
    if (!beast?.IsUnlock) MsgToast.Show(LOCKED);
    else if (BeastM.I.rEquip(selectedId)) BeastN.I.cOneKeyEquip(selectedId);
    else if (beast.BeastEquips.length === 0) showSources(BeastM.I.gPartEquip(selectedId, 1));
  }

  /**
   * The step is looked up for the lowest level among the beast's pieces, and its cost is checked
   * before the request for the whole beast goes out.
   */
  strengthen(): void {
    const { beast, selectedId } = this;
    const { isMax, item, num } = BeastM.I.gImproveCfg(BeastM.I.gEqpMinLv(selectedId));
    if (!beast?.IsUnlock) MsgToast.Show(LOCKED);
    else if (beast.BeastEquips.length === 0) MsgToast.Show('当前凶兽未穿戴装备');
    else if (isMax) MsgToast.Show('当前凶兽已满级');
    else if (ensure({ id: item, num })) BeastN.I.cOKStength(selectedId);
  }

  showStarUp(): void {
    Views.BeaUps.Show(this.selectedId);
  }

  showAwakening(): void {
    BsAwST.Show(this.selectedId);
  }

  /**
   * The level is checked before the item, so a role that is too low sees the condition and not the
   * item's sources. A beast without an unlockItem needs the level alone.
   */
  unlock(): void {
    const { beast } = this;
    if (!beast) return;
    if (RoleM.I.d.Level < beast.condition) MsgToast.Show(conditionText(beast));
    else if (!beast.unlockItem || ensure({ id: beast.unlockItem, num: 1 }, showSources)) BeastN.I.cUnlock(beast.id);
  }

  takeLook(): void {
    if (this.beast?.IsAwaken) BeastN.I.cWear(this.selectedId);
    else MsgToast.Show('穿戴5件装备激活凶兽才可幻化');
  }

  /**
   * A beast without a StarItemId skips the item check and the request is sent right away.
   */
  raiseStar(): void {
    const { beast } = this;
    if (!beast?.IsUnlock) MsgToast.Show('凶兽解锁后开启');
    else if (!beast.StarItemId || ensure({ id: beast.StarItemId, num: BeastM.I.gStarProp(beast.id) }, showSources))
      BeastN.I.cBeastUp(beast.id);
  }

  /**
   * Moves on from the first entry that has a cell and clamps the result to the list. With 8 beasts
   * and entry 4 first, down aims at 9 and stops at 7; from entry 2, up aims at -3 and stops at 0.
   */
  private scrollBy(entries: number): void {
    const first = this.beast_ids.findIndex((_, at) => this.scroll_list.getItemByListId(at));
    this.scroll_list.scrollTo(Math.max(0, Math.min(this.beast_ids.length - 1, first + entries)), SCROLL.seconds);
  }

  /** Once the beasts are in: a beast that can be unlocked now is chosen first. */
  private init(): void {
    const model = BeastM.I;
    this.beast_ids = model.gList();
    // Recorded before the first drawing, so a beast that was awakened earlier does not bring up
    // BestGt when the page opens.
    for (const id of this.beast_ids) this.currAwakeState[id] = model.gInfo(id)?.IsAwaken === 1;
    this.selectedId = this.beast_ids.find((id) => model.rUnlock(id)) ?? this.beast_ids[0] ?? 0;
    model._selBeast = this.selectedId;
    this.scroll_list.numItems = this.beast_ids.length;
    this.scroll_list.scrollTo(this.beast_ids.indexOf(this.selectedId), 0);
  }

  private updateUI(): void {
    const model = BeastM.I;
    // The list starts empty, so init runs as soon as the model has beasts, and again if their
    // number changes.
    if (model.gList().length !== this.beast_ids.length) this.init();
    const { beast } = this;
    if (!beast) return;
    const own = model.ownAttr(beast);
    showFlatName(beast.name, this.tName, beast.quality);
    setSprite(this.nAvatar, beastPicture(beast.spineId));
    // A locked beast shows the fight value of its own attributes, an unlocked one its stored Fv.
    this.nFV.updateFP(beast.IsUnlock ? beast.Fv : own.fightValue);
    this.nAttrList.show(Attribute.add1(own, model.getEqpAttr()));
    // At BeastStar 3, the nodes 0, 1 and 2 are lit.
    for (const [at, star] of this.starNod.entries()) star.active = at < beast.BeastStar;
    this.nWeared.active = beast.IsWear === 1;
    this.bWear.active = beast.IsWear !== 1;
    this.showEquip(beast);
    this.showSkills(beast);
    this.showFoot(beast);
    // Opens the popup only when the state turns from not awakened to awakened. The new state is
    // stored afterwards; storing it first would hide the change.
    if (beast.IsAwaken && !this.currAwakeState[beast.id]) BestGt.Show(beast.id);
    this.currAwakeState[beast.id] = beast.IsAwaken === 1;
  }

  /**
   * Names and shadow icons come from the configured pieces, while level and star come from the
   * piece worn in that slot, if there is one.
   */
  private showEquip({ id }: BeastInfo): void {
    for (const [at, row] of (BeastM.I.gEquip(id) ?? []).slice(0, this.nEquipList.length).entries()) {
      const slot = this.nEquipList[at];
      const worn = BeastM.I.gPartEquiped(id, at + 1);
      const cell = BgItem.of(slot.need('SpriteIcon'));
      cell?.fill(worn && { IId: worn.ItemId, Star: worn.Star }, { ...BARE, needLink: false, src: ShowSrc.List });
      cell?.sLv1(worn?.Level ?? 0);
      slot.need('shadow').active = !worn;
      setSprite(slot.need('shadow', Sprite), itemIconPath(row.Id));
      showFlatName(row.Name, slot.need('LabelName', Label), row.Quality);
      RedDot.add1(slot, { x: 36, y: 48 }, BeastM.I.rEquip(id, at + 1));
      if (!worn) continue;
      // Flashes a slot whose level rose since it was last drawn: 3 before and 4 now flashes. A
      // piece not seen yet falls back to its present level, so it does not flash.
      if ((this.equipLvMap[row.Id] ?? worn.Level) < worn.Level) flash(slot.need('flash'), RISE_EFFECT);
      this.equipLvMap[row.Id] = worn.Level;
    }
  }

  /**
   * The awakening skill has its own cell, lit by IsAwaken. The other cells are hidden where the
   * beast has no skill for the part, and lit from level 1 on.
   */
  private showSkills({ id, IsAwaken }: BeastInfo): void {
    const model = BeastM.I;
    const { SkillName, IconID, Quality } = model.gAwarkSkill(id) ?? {};
    this.nAwakeSkill.fill({ Name: SkillName, Icon: IconID, Quality, Level: 0, Active: IsAwaken === 1 });
    for (const part of BEAST_PARTS) {
      const slot = this.nSkillList[part - 1];
      const skill = model.gSkillPart(id, part);
      slot.active = skill !== undefined;
      if (!skill) continue;
      const { SkillName: Name, IconID: Icon, Level } = skill;
      slot.need('SkItem', SkItem).fill({ Name, Icon, Level, Quality: skill.Quality, Active: Level > 0 });
      RedDot.add1(slot, null, model.rSkill(id, part));
    }
  }

  /**
   * A star cost of 0 means there is no further step, so fulNod replaces the button. The dots are
   * redrawn here too, as each depends on the beast shown.
   */
  private showFoot(beast: BeastInfo): void {
    const model = BeastM.I;
    const { id } = beast;
    const step = model.gImproveCfg(model.gEqpMinLv(id));
    const starCost = model.gStarProp(id);
    this.nOwned.active = beast.IsUnlock > 0;
    this.nLocked.active = !beast.IsUnlock;
    this.fulNod.active = starCost === 0;
    this.btnSX.active = starCost > 0;
    // A row without an item or with a need of 0 is hidden and keeps its old data.
    for (const [row, itemId, need] of [
      [this.starCost, beast.StarItemId, starCost],
      [this.levelCost, step.item, step.num],
      [this.unlockCost, beast.unlockItem, 1],
    ] as const) {
      row.node.active = itemId > 0 && need > 0;
      if (row.node.active) row.setData(itemId, need);
    }
    const isReached = RoleM.I.d.Level >= beast.condition;
    this.tOpenLmt.string = isReached ? `解锁${beast.name}，即可获得以上属性` : conditionText(beast);
    this.tOpenLmt.node.color = isReached ? '#8d4a2c' : this.color_r;
    RedDot.add1(this.bActive, null, model.rUnlock(id));
    RedDot.add1(this.bOKEquip, null, model.rEquip(id));
    RedDot.add1(this.bOKImprove, null, model.rImprove(id));
    RedDot.add1(this.bStar, null, model.rStarUp3(id));
    RedDot.add1(this.btnSX, null, model.rBeastUp(id));
  }

  /**
   * A worn piece opens its details, even before the lock is looked at. An empty slot needs an
   * unlocked beast and one matching piece; without the piece, ensure is given showSources to fall
   * back on.
   */
  private tapSlot(part: number): void {
    const id = this.selectedId;
    const worn = BeastM.I.gPartEquiped(id, part);
    const itemId = BeastM.I.gPartEquip(id, part);
    if (worn)
      Views.InfEqpB.Show(wrapItem({ IId: worn.ItemId, N: 1, Star: worn.Star }), BeastPieceMode.worn, worn.Level);
    else if (!this.beast?.IsUnlock) MsgToast.Show(LOCKED);
    else if (ensure({ id: itemId, num: 1 }, showSources)) BeastN.I.cEquip(id, part);
  }
}
