import type { Node, RichText, Sprite } from '#engine';
import { AiaCom } from '#m/act/AiaCom';
import { ACTION_DIRECT, ACTION_RES_TYPE } from '#m/cfg/actorKinds';
import { CfgPse } from '#m/cfg/CfgPse';
import { Config, type Keyed } from '#m/cfg/Config';
import { OpenLmtM } from '#m/mgr/OpenLmtM';
import { RoleM } from '#m/mgr/RoleM';
import { CmpBse } from '#m/ui/CmpBse';
import { MsgBoxBtnType } from '#m/ui/MbBtn';
import { MsgBox } from '#m/ui/MsgBox';
import { MsgToast } from '#m/ui/MsgToast';
import { setSprite } from '#m/uts/sprites';
import { FairyM } from '#s/m/fairy/FairyM';
import { croTTiM, getFuncId } from '#s/m/newAct/crosTTi/croTTiM';
import { croTTiN } from '#s/m/newAct/crosTTi/croTTiN';
import { PLAIN_DRAGON_ITEM } from '#s/m/newAct/crosTTi/ids';
import { getTabIdx, isVacant, WAR_TABS } from '#s/m/newAct/crosTTi/teams';
import { holds, UnitForm, type WarUnitDt } from '#s/m/newAct/crosTTi/units';
import { PetM } from '#s/m/pet/PetM';
import { WarUnitType } from '#s/m/player/info/ids';
import { YanJM } from '#s/m/yanJia/YanJM';
import { Msg, type TTBattleSet } from '#types/proto';
import { PLACE_FIGURES } from './placeFigures';

const ROLE = 0;
const BOY = 1;
const GIRL = 2;
const SIDE_BY_SIDE = [
  { x: -22, y: -8 },
  { x: 24, y: 6 },
];

/** Whether the player has units of the kind at all. */
const ACTIVE: Keyed<() => unknown> = {
  [WarUnitType.Fairy]: () => FairyM.I.getFightFairy(),
  [WarUnitType.Mars]: () => RoleM.I.d.Show_WarriorId,
  [WarUnitType.FyBoy]: () => RoleM.I.d.Show_Kid_Boy || RoleM.I.d.Show_Kid_Girl,
  [WarUnitType.YanJia]: () => YanJM.I.gYJActState(),
  [WarUnitType.Rchi]: () => RoleM.I.d.Show_Alien_Id,
  [WarUnitType.Hero]: () => RoleM.I.d.Show_HeroId,
  [WarUnitType.Drgon]: () => RoleM.I.d.SL_Open,
};

/** The server may still place a pet that is gone. */
const isHeld = (place: TTBattleSet) =>
  !isVacant(place) && (place.UnitType !== WarUnitType.Pet || Boolean(PetM.I.gPById(place.StrId)));

/** One place of a ladder team on the line-up's stage: its unit, and the buttons for the unit chosen in the list. */
export class WarBO extends CmpBse {
  static override readonly settings: readonly string[] = ['PosIdx', 'UnitType'];

  /** A pet's position. */
  PosIdx = 0;
  /** 0 for the role. */
  UnitType = ROLE;
  lockIg!: Node;
  desc!: RichText;
  aniNd!: Node;
  aniNd_Boy!: Node;
  aniNd_Girl!: Node;
  n_Head!: Sprite;
  lodImg!: Node;
  caption!: Node;
  btnBat!: Node;
  btnChg!: Node;
  btnDwn!: Node;
  /** On the buttons to deploy and to change. */
  redDeploy!: Node;
  redChange!: Node;

  private team = 1;
  private _Data: TTBattleSet | undefined;
  private _DataBoy: TTBattleSet | undefined;
  private _DataGirl: TTBattleSet | undefined;
  private _selData: WarUnitDt | undefined;
  private _selUniType = 0;
  private _selZZTab = 0;
  private drawn = '';

  private get isActive(): boolean {
    const isActive = ACTIVE[this.UnitType];
    return !isActive || Boolean(isActive());
  }

  private get isPair(): boolean {
    return this.UnitType === WarUnitType.FyBoy;
  }

  /** The place that the chosen unit would take. */
  private get target(): TTBattleSet | undefined {
    if (!this.isPair) return this._Data;
    return this._selZZTab === getTabIdx(WarUnitType.FyBoy, BOY) ? this._DataBoy : this._DataGirl;
  }

  /** The places of the shown team, and what the list shows. */
  setData(team: number, places: readonly TTBattleSet[], chosen: WarUnitDt | undefined, tab: number): void {
    const own = places.filter(({ UnitType }) => UnitType === this.UnitType);
    this.team = team;
    this._DataBoy = this.isPair ? own.find(({ Pos }) => Pos === BOY) : undefined;
    this._DataGirl = this.isPair ? own.find(({ Pos }) => Pos !== BOY) : undefined;
    this._Data = this.isPair ? this._DataBoy : own.find(({ Pos }) => !this.PosIdx || Pos === this.PosIdx);
    this.draw();
    this.refreshBtn(chosen, tab);
  }

  refreshBtn(chosen: WarUnitDt | undefined, tab: number): void {
    for (const button of [this.btnBat, this.btnChg, this.btnDwn]) button.active = false;
    this._selData = chosen;
    this._selUniType = WAR_TABS[tab]?.kind;
    this._selZZTab = tab;
    if (chosen && this._selUniType === this.UnitType && this.isActive) this.offer(chosen);
    this.caption.active = !(this.btnBat.active || this.btnChg.active || this.btnDwn.active);
  }

  deploy(): void {
    const { _selData: unit, team } = this;
    if (!unit) return;
    if (!unit.Team) this.send(0, 0);
    else if (!unit.PetInfo) {
      if (unit.Team !== team) MsgToast.Show(`该单位已在${unit.Team}队中出战!`);
    } else this.sendFrom(unit);
  }

  change(): void {
    const { _selData: unit } = this;
    if (unit?.Team) this.sendFrom(unit);
    else if (unit) this.send(0, 0);
  }

  withdraw(): void {
    if (this.UnitType !== WarUnitType.Pet || this._selUniType !== WarUnitType.Pet || !this._Data) return;
    this.request({ ...this._Data, StrId: '' }, 0, 0);
  }

  private offer(unit: WarUnitDt): void {
    const place = this.target;
    if (!place || isVacant(place)) {
      this.btnBat.active = unit.PetInfo !== undefined || !unit.Team || unit.Team === this.team;
      this.redDeploy.active = !unit.Team;
      return;
    }
    const isHere = holds(place, unit);
    this.btnDwn.active = isHere && unit.PetInfo !== undefined;
    this.btnChg.active = !isHere;
    this.redChange.active = !unit.Team && unit.PetInfo !== undefined && PetM.I.isCanT(unit.PetInfo.Id, place.StrId);
  }

  /** From the other team it is taken only when the player agrees. */
  private sendFrom({ Team, Pos }: WarUnitDt): void {
    if (Team === this.team) {
      this.send(Pos, 0);
      return;
    }
    const from = `${Team}队中`;
    MsgBox.Show(`<color=#8d5d2c>该单位已在${from}出战，继续上阵会把该单位从${from}的下阵，是否继续?`, {
      title: '提示',
      btnType: MsgBoxBtnType.Click_Cancel_Confirm,
      btnCancel: { text: '取消' },
      btnConfirm: { text: '继续', func: () => this.isValid && this.send(Pos, Team) },
    });
  }

  private send(position: number, team: number): void {
    const unit = this._selData;
    if (!unit) return;
    const Pos = this.isPair ? (this._selZZTab === getTabIdx(WarUnitType.FyBoy, BOY) ? BOY : GIRL) : this.PosIdx;
    const empty = { Team: this.team, UnitType: this.UnitType, Pos };
    const place = this.target ?? new Msg.TTBattleSet(empty);
    if (unit.PetInfo) this.request({ ...place, StrId: unit.PetInfo.Id, Param1: 0 }, position, team);
    else if (unit.Type === UnitForm.skin && unit.UnitType !== WarUnitType.Mars) {
      this.request({ ...place, IntId: this.ownerOf(unit.Id), Param1: unit.Id }, position, team);
    } else this.request({ ...place, IntId: unit.Id, Param1: 0 }, position, team);
  }

  private request(place: TTBattleSet, position: number, team: number): void {
    croTTiM.I.saveTeamData = true;
    croTTiN.I.CSTTPartnerIntoBattle(place, position, team);
  }

  /** The unit that wears the skin. */
  private ownerOf(skinId: number): number {
    const owner = Config.I.Cfg_Skin_Data[skinId]?.BelongToId;
    if (owner) return owner;
    if (this.UnitType === WarUnitType.YanJia) return RoleM.I.d.Show_YanJiaId;
    if (this.UnitType === WarUnitType.Drgon) return 1;
    const form = FairyM.I.HTFormList;
    return (form && FairyM.I.getFairyCfgByIdHTTX(form.Id, form)?.Cfg_Item.PetAId) || 0;
  }

  private draw(): void {
    const { isActive } = this;
    const places = this.isPair ? [this._DataBoy, this._DataGirl] : [this._Data];
    const held = places.map((place) => (place && isActive && isHeld(place) ? place : undefined));
    this.lockIg.active = !isActive;
    this.desc.node.active = !isActive;
    if (!isActive) this.desc.string = this.condition();
    this.lodImg.active = isActive && this.UnitType !== ROLE && !held.some(Boolean);
    const key = JSON.stringify([isActive, held]);
    if (key === this.drawn) return;
    this.drawn = key;
    for (const holder of [this.aniNd, this.aniNd_Boy, this.aniNd_Girl]) holder.clearChildren();
    if (this.UnitType === ROLE) this.drawRole();
    else if (this.UnitType === WarUnitType.Pet) this.drawPet(held[0]);
    else if (this.UnitType === WarUnitType.Drgon) this.drawDragon(held[0]);
    else if (this.isPair) this.drawPair(held);
    else if (held[0]) PLACE_FIGURES[this.UnitType]?.(this.aniNd, held[0]);
  }

  private condition(): string {
    const name = WAR_TABS.find(({ kind }) => kind === this.UnitType)?.name ?? '';
    return OpenLmtM.getLimitMsg(getFuncId(this.UnitType) ?? 0) || `${name}未激活`;
  }

  private drawRole(): void {
    const figure = CfgPse.I.getDefaultRoleData(RoleM.I.d.RoleId)?.AnimID;
    if (!figure) return;
    const actor = new AiaCom(figure, ACTION_RES_TYPE.ROLE, ACTION_DIRECT.LEFT_UP_2);
    actor.setScale(-0.8, 0.8);
    this.aniNd.addChild(actor);
  }

  private drawPet(place: TTBattleSet | undefined): void {
    const pet = place && PetM.I.gPById(place.StrId);
    const figure = pet && PetM.I.gPetNd(pet, ACTION_DIRECT.LEFT_UP);
    if (figure) this.aniNd.addChild(figure);
  }

  private drawDragon(place: TTBattleSet | undefined): void {
    this.n_Head.node.active = Boolean(place);
    const item = Config.I.Cfg_Skin_Data[place?.Param1 ?? 0]?.UnlockItem || PLAIN_DRAGON_ITEM;
    if (place) setSprite(this.n_Head, `i/m/bag/itIcon/${item}`);
  }

  /** One stands in the middle, two side by side. */
  private drawPair(pair: readonly (TTBattleSet | undefined)[]): void {
    const areBoth = pair.every(Boolean);
    for (const [at, holder] of [this.aniNd_Boy, this.aniNd_Girl].entries()) {
      const place = pair[at];
      Object.assign(holder, areBoth ? SIDE_BY_SIDE[at] : { x: 0, y: 0 });
      if (place) PLACE_FIGURES[WarUnitType.FyBoy]?.(holder, place);
    }
  }
}
