/*
 * Shows who stands at each team position and lets the player fill or clear one. `setData` asks for
 * the units and builds a card for each partner that may go; every change of the units then runs
 * `gTeamUnit`, which redraws the positions, marks the placed cards and chooses the first free one.
 * The chosen card's unit waits in `_selUnit` until a position's button sends it. Positions count
 * from 1, while `aniList` counts from 0.
 */
import { instantiate, Label, type Node, Sprite } from '#engine';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { MsgToast } from '#m/ui/MsgToast';
import { UIMgr } from '#m/ui/UIMgr';
import { showFlatName } from '#m/uts/rainbow';
import { FuncType } from '#s/m/grade/FuncType';
import { PetM } from '#s/m/pet/PetM';
import type { TeamUnit } from '#types/proto';
import { TEAM_POSITIONS } from '../ids';
import { fightingKinds, shownKids } from '../partnerKinds';
import { TePtM } from '../TePtM';
import { TePtN } from '../TePtN';
import { type CardRecord, faceOf } from './cardFaces';
import { TmPtI1 } from './TmPtI1';
import { TmPtI2 } from './TmPtI2';

/** The names over a unit. A pet that has left its battle position has no card, and is looked up. */
function captionsOf({ Id, Type }: TeamUnit) {
  // Names normally come from `PosCfg`, which the cards fill in their `init`. The result has two
  // entries even where there is no girl, so `showSlot` also empties the second label that an
  // earlier unit may have filled.
  const pet = Type === FuncType.Pet ? PetM.I.gPById(Id) : undefined;
  const face = pet && faceOf(Type, pet);
  const girl = Type === FuncType.FairyBoy ? shownKids().at(1) : undefined;
  const { PosCfg } = TePtM.I;
  return [face ? { name: face.name, qua: face.quality } : PosCfg.get(Id), girl && PosCfg.get(String(girl.id))];
}

/** The line-up for team fights: three positions, and the cards of the partners that may take them. */
export class TemPrt extends CmpBse {
  /** The positions, and the sketch of a team's formation; each button leads to the other panel. */
  pannelLi: Node[] = [];
  rightBtnLi: Node[] = [];
  aniList: Node[] = [];
  upPosNode!: Node;
  content!: Node;
  tmpti1!: Node;
  tmpti2!: Node;
  noContent!: Node;
  noTips!: Label;

  private cards: TmPtI1[] = [];
  private _selUnit: TeamUnit | undefined;

  override onLoad(): void {
    // Only the shown panel's own button is visible, so button 0 has to open panel 1, and button 1
    // panel 0.
    for (const [at, button] of this.rightBtnLi.entries()) UIMgr.I.clk(button, () => this.showPanel(1 - at), this);
    for (const [at, slot] of this.aniList.entries()) {
      UIMgr.I.clk(slot.need('Btn2'), () => this.putUp(at + 1), this);
      UIMgr.I.clk(slot.need('Btn1'), () => this.takeDown(at + 1), this);
    }
    this.showPanel(0);
    this.addE(EId.On_TeamUnit_Change, this.gTeamUnit);
  }

  setData(): void {
    TePtN.I.gTeamUnit();
    // The list is drawn at once with the units already held; On_TeamUnit_Change redraws the
    // positions when they change.
    this.initList();
  }

  private showPanel(shown: number): void {
    for (const [at, panel] of this.pannelLi.entries()) panel.active = this.rightBtnLi[at].active = at === shown;
  }

  /**
   * Strongest pets come first, then the other kinds. `gTeamUnit` has to run last, as it marks and
   * chooses among the new cards.
   */
  private initList(): void {
    const pets = PetM.I.FgPet.sort((a, b) => PetM.I.figPt2(b) - PetM.I.figPt2(a));
    this.content.clearChildren();
    this.cards = [
      ...pets.map((pet) => this.addCard(pet, FuncType.Pet)),
      ...fightingKinds().map((kind) => this.addCard({}, kind)),
    ];
    this.noContent.active = this.cards.length === 0;
    this.gTeamUnit();
  }

  private addCard(record: CardRecord, kind: FuncType): TmPtI1 {
    const isPair = kind === FuncType.FairyBoy;
    const node = Object.assign(instantiate(isPair ? this.tmpti2 : this.tmpti1), { active: true });
    this.content.addChild(node);
    const card: TmPtI1 = isPair ? node.need('', TmPtI2) : node.need('', TmPtI1);
    // `init` gives the card its unit, so the name below, taken from the unit's `Id`, can only be
    // set afterwards.
    card.init(record, kind);
    node.name = `card_${card.getUnitD().Id}`;
    // The mark is read at the moment of the tap, so one handler serves the card both before and
    // after it is placed.
    UIMgr.I.clk(node, () => (card.getClkState() ? MsgToast.Show('不要重复上阵') : this.clkHandle(card)), this);
    return card;
  }

  /**
   * Without a card it clears the choice, and no card stays highlighted.
   */
  private clkHandle(chosen: TmPtI1 | undefined): void {
    this._selUnit = chosen?.getUnitD();
    for (const card of this.cards) card.selHandle(card === chosen);
  }

  private gTeamUnit(): void {
    for (const position of TEAM_POSITIONS) this.showSlot(this.aniList[position - 1], this.unitAt(position));
    TePtM.I.setUpPos(this.upPosNode);
    this.initItemState();
  }

  private showSlot(slot: Node, unit: TeamUnit | undefined): void {
    for (const name of ['NodeNo', 'Btn2']) slot.need(name).active = !unit;
    for (const name of ['Btn1', 'Sprite']) slot.need(name).active = Boolean(unit);
    // The old figure is removed before the early return; otherwise it would stay on a position
    // that has become empty.
    slot.need('NodeAni').clearChildren();
    if (!unit) return;
    TePtM.I.getMaskSpr(unit.Type, slot.need('Sprite/Layout/SpriteMark', Sprite));
    for (const [at, caption] of captionsOf(unit).entries()) {
      const label = slot.need(`Sprite/Layout/Label${at + 1}`, Label);
      showFlatName(caption?.name ?? '', label, caption?.qua);
    }
    slot.need('NodeAni').addChild(TePtM.I.getTmUnitAni(unit));
  }

  /** The first card that is free is chosen. */
  private initItemState(): void {
    const { units } = TePtM.I;
    // There are more partners than placed units. The red dot sits inside `Btn2`, which `showSlot`
    // hides on a taken position, so it is seen on the empty ones.
    const isWanting = units.length < this.cards.length;
    for (const card of this.cards) card.setClkState(TePtM.I.holds(card.getUnitD().Id));
    // Reads the marks that the loop above has just set; in the other order a card placed a moment
    // ago could be chosen again.
    this.clkHandle(this.cards.find((card) => !card.getClkState()));
    for (const slot of this.aniList) slot.need('Btn2/red').active = isWanting;
    this.noTips.string =
      isWanting && units.length < TEAM_POSITIONS.length
        ? '您有未设置的组队出站位置'
        : '3号伙伴站位设置，当玩家为队长时生效';
  }

  private putUp(Pos: number): void {
    // The copy takes the new `Pos`, and the card's own unit keeps its 0.
    if (this._selUnit) this.setPetUp({ ...this._selUnit, Pos });
    else MsgToast.Show('请选择上阵伙伴');
  }

  private takeDown(position: number): void {
    const unit = this.unitAt(position);
    // `Pos` 0 takes the unit out of the line-up. On an empty position nothing is sent.
    if (unit) this.setPetUp({ Id: unit.Id, Type: unit.Type, Pos: 0 });
  }

  /**
   * Both buttons pass through here, so while a change is under way neither can send another.
   */
  private setPetUp(unit: TeamUnit): void {
    if (TePtN.I.isChanging) MsgToast.Show('点击频繁');
    else TePtN.I.setUnit(unit);
  }

  private unitAt(position: number): TeamUnit | undefined {
    return TePtM.I.units.find(({ Pos }) => Pos === position);
  }
}
