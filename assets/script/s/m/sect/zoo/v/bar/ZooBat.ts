import { type Label, Node, type RichText, type ScrollView, Sprite } from '#engine';
import { AiaCom } from '#m/act/AiaCom';
import type { AiaPly } from '#m/act/AiaPly';
import { AiaCfg } from '#m/cfg/AiaCfg';
import { ACTION_RES_TYPE, ACTION_TYPE } from '#m/cfg/actorKinds';
import { Config } from '#m/cfg/Config';
import { MapCfg } from '#m/cfg/MapCfg';
import type { List } from '#m/cmp/List';
import { MapMgr } from '#m/mgr/MapMgr';
import { RoleM } from '#m/mgr/RoleM';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { setTap, showEach } from '#m/ui/cells';
import { MsgToast } from '#m/ui/MsgToast';
import { showSources } from '#m/ui/showSources';
import { UIMgr } from '#m/ui/UIMgr';
import { String2Item } from '#m/uts/itemTexts';
import { Now } from '#m/uts/serverClock';
import { setSprite } from '#m/uts/sprites';
import { goOnAfterLostLine } from '#s/com/fights/afterLostLine';
import type { BgItem } from '#s/com/item/BgItem';
import { PetHed } from '#s/com/pet/v/PetHed';
import { OwnExit } from '#s/com/SceQut';
import { goFor } from '#s/com/v/sceneTargets';
import { BagM } from '#s/m/bag/BagM';
import { ensure } from '#s/m/bag/costs';
import { goForMonster, monsterOnMap, standStill } from '#s/m/boss/roleInScene';
import { GuideM } from '#s/m/guide/GuideM';
import { HostingAnswer, SetM } from '#s/m/set/SetM';
import type { ParkPet } from '#types/proto';
import { SectM } from '../../../SectM';
import { SectN } from '../../../SectN';
import { FIRST_SEARCH_ITEM, ParkBuffId, ParkEvent, ParkKind, SCORE_ITEM, TipKind, ZooFn } from '../../ids';
import type { SearchResult } from '../../Park';
import { shownPet } from '../../parkPets';
import { hang } from '../marks/hang';
import { SpriteCd } from '../marks/SpriteCd';
import { AuoCth } from '../pop/AuoCth';
import { CBfTip } from '../pop/CBfTip';
import { recordWindow } from '../pop/GodPTp';
import { MsAgrT } from '../pop/MsAgrT';
import { ZooTip } from '../pop/ZooTip';
import type { CItem } from './CItem';
import { ParkBar } from './ParkBar';

/** It lies where the divine beast will break out. */
const SEAL = { name: 'zooE8066', sheet: 'e/zoo/ui_8066', touch: { side: 145, y: 30 }, countdownY: -30 };
/** `plain` is a skill's effect, the other is for a pet that an event has brought. */
const CATCH = { plain: 5101, sheet: 'e/zoo/ui_8104', ms: 800 };
const OVER_ALL = 999;
/** The kinds of the icon over a pet's head. */
const ICON = { event: 1, plain: 2 };
const isOfEvent = (event: number) => event === ParkEvent.rampage || event === ParkEvent.king;
const GUIDE_MS = 200;

const rage = () => Config.I.Cfg_Sect_Animal_Rage_Data[1];
const isBeast = (unit: AiaPly) => unit.roleModel.userTemplateID === rage()?.MonsterId;

/** The controls over the sect's own park: searching, catching, and the divine beast. */
export class ZooBat extends ParkBar {
  slots: CItem[] = [];
  ListV!: List;
  record!: RichText;
  recordScroll!: ScrollView;
  buffs!: Node;
  score!: BgItem;
  scoreCount!: Label;

  protected readonly instanceType = OwnExit.BeastPark;

  private pets: ParkPet[] = [];
  /** A pet is being caught. */
  private fightFlag = false;

  protected get coolsUntil(): number {
    return this.getIsAnima() ? SectM.I.park.FightBossClearCD : 0;
  }

  protected get clearingCost() {
    return String2Item(String(Config.I.Cfg_Config_Sect_Data.ClearSectAnimalFightBossCD ?? ''));
  }

  override onLoad(): void {
    super.onLoad();
    this.addE(EId.On_MonsterEnterMap, (unit) => isBeast(unit) && this.ZDFightState(!SectM.I.park.aFgtF));
    this.addEach([EId.On_InitMonsterToMap, EId.On_SPark_Join], this.upUi);
    this.addE(EId.On_Spark_GATStampRe, this.upDty);
    this.addE(EId.On_Spark_BossCD, this.upFightCD);
    this.addE(EId.On_Spark_PetOrBuff, this.plyAnim);
    this.addE(EId.On_SPark_SearchRecord, this.upSeach);
    this.addE(EId.On_Spark_GATimes, this.upPetsUi);
    this.addE(EId.On_Spark_StartFight, this.onFightPet);
    this.addE(EId.On_Bag_Item_Change, this.upSIt);
    this.addEach([EId.On_RoleAttr_Change, EId.On_S2CAutoSearch], this.ASeachRe);
    E.I.addE(EId.On_Spark_Leave, this.onSectLeave, this);
    this.addE(EId.On_AutoGameBackMap, () => SectN.I.CSLeaveAniPark());
    this.addE(EId.On_ClickSceneBossInfoHead, this.walkToBeast);
    this.addE(EId.On_Click_Ground, (byPlayer) => byPlayer && this.clkGrd());
    this.beast.onPreview = () => UIMgr.I.showWinFSmall1({ prefabName: 'p/m/sect/zoo/ZooRdV', title: '神兽奖励' });
    this.controls.atFgt.onSwitch = (on) => this.ZDFightState(on);
    this.controls.setup({ attack: () => SectM.I.park.aFgtF && this.walkToBeast(), leave: () => this.leave() });
    for (const slot of this.slots) slot.onUse = (itemId) => this.search(itemId);
    this.upUi();
    goOnAfterLostLine(
      this,
      () => this.isHere && SectM.I.park.aFgtF,
      () => this.ZDFightState(true),
    );
  }

  /** The automatic search goes on whenever the role stands idle. */
  override uptPerS(): void {
    if (this.isHere && SectM.I.park.aSchF && !this.fightFlag && this.isIdle) this.starZDZB();
  }

  renderPet(item: Node, index: number): void {
    const pet = this.pets[index];
    const petData = pet && shownPet(SectM.I.park.getPetById(pet.Id));
    item.active = Boolean(petData);
    if (petData) item.need('head', PetHed).setdat(petData, { showPaizi: true, onPick: () => this.choose(pet) });
  }

  showRecords(): void {
    SectM.I.park.parkType = ParkKind.own;
    UIMgr.I.showWindowFrameSmall(recordWindow('捕获播报'));
  }

  tapAutoSearch(): void {
    SetM.I.stopAutoHelper((answer) => {
      if (answer === HostingAnswer.Declined) return;
      if (SectM.I.park.aSchF) this.autoSechState(false);
      else if (!this.mayAutoSearch) this.offerMonthCard('解锁自动寻兽');
      else if (!this.slots.some(({ itemId }) => BagM.I.getNumByIId(itemId))) MsgToast.Show('您没有寻兽的道具');
      else AuoCth.Show();
    });
  }

  protected clearCoolDown(): void {
    SectN.I.CSFightBossClearCD();
  }

  protected dressUnit(unit: AiaPly): void {
    if (isBeast(unit)) {
      this.upDty();
      return;
    }
    const { userTemplateID: id } = unit.roleModel;
    const park = SectM.I.park.getPetById(id);
    if (!park) return;
    const { x, y } = unit.roleCellSerial;
    const Event = SectM.I.park.getPetByPosAndId(id, x, y)?.Event ?? ParkEvent.none;
    this.dressPet(unit, park, isOfEvent(Event) ? ICON.event : ICON.plain, Event === ParkEvent.king);
  }

  protected upBeast(): void {
    this.upDty();
    SectM.I.park.FightBossInfo = this.getIsAnima() ? this.beast.BossInfo : null;
  }

  private upUi(): void {
    if (!this.isHere) return;
    this.fightFlag = false;
    this.upPetsUi();
    this.upSeach();
    this.upBuf();
    this.upDty();
    this.ASeachRe();
    this.dressAll();
  }

  // Searching

  private get mayAutoSearch(): boolean {
    const { SectPastureAutoRight, MonthCard } = RoleM.I.d;
    return SectPastureAutoRight > 0 || !Config.I.Cfg_Client_Func_Data[ZooFn.autoSearch]?.MontyCard || MonthCard > Now();
  }

  private search(itemId: number): void {
    const cost = { id: itemId, num: SectM.I.park.getSeachInfo(itemId).needNum };
    if (ensure(cost, showSources)) SectN.I.CSAniParkSearch(itemId);
  }

  private upSIt(): void {
    for (const [index, slot] of this.slots.entries()) {
      const itemId = FIRST_SEARCH_ITEM + index;
      const { integral, needNum } = SectM.I.park.getSeachInfo(itemId);
      slot.draw(itemId, `灵兽积分+${integral}`, needNum);
    }
    this.score.fill({ IId: SCORE_ITEM, N: 1 }, { needName: false, needNum: false });
    this.scoreCount.string = String(BagM.I.getNumByIId(SCORE_ITEM));
  }

  private upSeach(): void {
    const lines = SectM.I.park.SearchRecords.toReversed().map((record) => SectM.I.park.getSeachRInit(record));
    this.record.string = lines.join('\n');
    this.recordScroll.scrollToTop();
  }

  private upPetsUi(): void {
    this.pets = SectM.I.park.Pets.toReversed();
    this.ListV.numItems = this.pets.length;
    if (this.pets.length) this.ListV.scrollTo(0, 0);
    this.upSIt();
    if (!this.pets.length || GuideM.I.funcId !== ZooFn.park || GuideM.I.getTaskS()) return;
    this.after(GUIDE_MS, () =>
      E.I.onE(EId.On_XSYD, [{ Node: this.ListV.node, tips: '点击灵兽，前往捕捉', NCom: true }]),
    );
  }

  private plyAnim({ Pet, Buff }: SearchResult): void {
    if (Pet?.Id) this.upPetsUi();
    if (!Buff?.BuffId) return;
    this.upBuf();
    if (Buff.Flag || RoleM.I.d.SectPastureAuto) return;
    if (Buff.BuffId === ParkBuffId.doubleScore) ZooTip.Show(this.node, TipKind.allGain, Buff.BuffId);
    else if (Buff.UserId === RoleM.I.d.UserId) ZooTip.Show(this.node, TipKind.ownGain, Buff.BuffId);
  }

  private upBuf(): void {
    showEach(this.buffs, SectM.I.park.Buffs, (icon, buff) => {
      setSprite(icon.need('icon', Sprite), `i/m/sklIcn/sklIcn/${SectM.I.park.getParkBuffInfo(buff.BuffId)?.Icon}`);
      setTap(icon, () => CBfTip.Show(buff));
    });
  }

  // Catching

  private choose(pet: ParkPet): void {
    SetM.I.stopAutoHelper((answer) => {
      if (answer === HostingAnswer.Declined) return;
      this.clkGrd();
      this.walkFgt(pet);
    });
  }

  private walkFgt({ Id, PointX, PointY }: ParkPet): void {
    const unit = [...MapMgr.I.mapAllMonster.values()].find(
      ({ isValid, roleModel, roleCellSerial: { x, y } }) =>
        isValid && roleModel.userTemplateID === Id && x === PointX && y === PointY,
    );
    if (unit) goFor(unit);
    else console.log('所选宠物不存在', Id, PointX, PointY);
  }

  private onFightPet(unit: AiaPly): void {
    if (this.fightFlag) return;
    if (isBeast(unit)) {
      if (SectM.I.park.FightBossClearCD > Now()) MsgToast.Show('神兽CD中，无法挑战');
      else SectN.I.C2SFightBoss();
      return;
    }
    const { userTemplateID: id } = unit.roleModel;
    const { x, y } = unit.roleCellSerial;
    const pet = SectM.I.park.getPetByPosAndId(id, x, y);
    if (!pet) {
      console.log('灵兽园 数据异常 未找到', id);
      return;
    }
    this.fightFlag = true;
    const net = new AiaCom(CATCH.plain, ACTION_RES_TYPE.SKILL, undefined, ACTION_TYPE.DEFAULT, 'once');
    if (isOfEvent(pet.Event)) AiaCfg.I.showEffect(CATCH.sheet, unit, 'once');
    else unit.addChild(net, OVER_ALL);
    this.after(CATCH.ms, () => {
      net.destroy();
      this.fightFlag = false;
      if (this.isHere) SectN.I.CSAniParkGo(id, x, y);
    });
  }

  /** The player has taken the lead. */
  private clkGrd(): void {
    this.autoSechState(false);
    this.ZDFightState(false);
  }

  private ASeachRe(): void {
    if (!this.mayAutoSearch) {
      // While the attribute still says that the search runs, or the server is not told.
      if (SectM.I.park.aSchF) this.autoSechState(false);
      RoleM.I.d.SectPastureAuto = 0;
    }
    const isOn = RoleM.I.d.SectPastureAuto > 0;
    if (isOn !== SectM.I.park.aSchF) this.autoSechState(isOn);
    this.showAutoCatch(isOn, this.mayAutoSearch);
    if (SectM.I.park.aFgtF) this.ZDFightState(true);
  }

  private autoSechState(on: boolean): void {
    const model = SectM.I.park;
    if (!on && model.aSchF && RoleM.I.d.SectPastureAuto) SectN.I.C2SAutoSearch();
    model.aSchF = on;
    this.showAutoCatch(on, this.mayAutoSearch);
    if (!on) return;
    this.ZDFightState(false);
    if (this.isIdle) this.starZDZB();
  }

  /** The newest first; the server searches on when all are caught. */
  private starZDZB(): void {
    const [pet] = this.pets;
    if (pet) this.walkFgt(pet);
  }

  // The divine beast

  private getIsAnima(): boolean {
    const unit = monsterOnMap(rage()?.MonsterId ?? 0);
    return SectM.I.park.GodAniTimestamp > Now() && Boolean(unit && unit.roleModel.Hp > 0);
  }

  private upDty(): void {
    this.setAnimalRage();
    this.drawBeast();
  }

  private drawBeast(): void {
    const { GodAniTimestamp: out, CollapseTimestamp: next } = SectM.I.park;
    const isSealed = out <= Now();
    this.beast.setTimeOut(isSealed ? '距离神兽冲破封印还有' : '击败神兽，得丰厚奖励', isSealed ? next : out);
    this.showBeast(this.getIsAnima() ? monsterOnMap(rage()?.MonsterId ?? 0) : undefined);
    this.upFightCD();
  }

  private setAnimalRage(): void {
    const { GodAniTimestamp: out, CollapseTimestamp: next } = SectM.I.park;
    const seal = MapCfg.I.actionLayer?.getChildByName(SEAL.name);
    if (out > Now()) seal?.destroy();
    else
      hang(seal ?? this.laySeal(), 'SpriteCd', 'p/m/sect/zoo/SpriteCd', SEAL.countdownY, (panel) =>
        panel.need('', SpriteCd).count('距离神兽冲破封印还有', next),
      );
  }

  private laySeal(): Node {
    const { MonsterX = 0, MonsterY = 0 } = rage() ?? {};
    const seal = new Node(SEAL.name);
    const touch = new Node('touch');
    this.ZDFightState(false);
    touch.setContentSize(SEAL.touch.side, SEAL.touch.side);
    touch.y = SEAL.touch.y;
    setTap(touch, () => MsAgrT.Show());
    seal.position = MapCfg.I.getPosByCell(MonsterX, MonsterY);
    seal.addChild(touch);
    AiaCfg.I.showEffect(SEAL.sheet, seal, 'loop');
    MapCfg.I.actionLayer?.addChild(seal);
    return seal;
  }

  private ZDFightState(on: boolean): void {
    const wasOn = SectM.I.park.aFgtF;
    SectM.I.park.aFgtF = on;
    this.controls.atFgt.set(on);
    if (on && SectM.I.park.aSchF) this.autoSechState(false);
    if (on && this.isIdle) this.walkToBeast();
    else if (!on && wasOn) standStill();
  }

  private walkToBeast(): void {
    if (!this.getIsAnima()) {
      if (SectM.I.park.aFgtF) this.ZDFightState(false);
      MsgToast.Show('神兽仍在封印之中');
    } else if (SectM.I.park.FightBossClearCD <= Now()) goForMonster(rage()?.MonsterId);
    else if (!SectM.I.park.aFgtF) MsgToast.Show('神兽CD中，无法挑战');
  }

  private leave(): void {
    SetM.I.stopAutoHelper((answer) => answer !== HostingAnswer.Declined && SectN.I.CSLeaveAniPark(), true);
  }

  private onSectLeave(): void {
    SectM.I.park.aFgtF = false;
    SectM.I.park.aSchF = false;
    this.fightFlag = false;
    this.controls.atFgt.set(false);
    this.showAutoCatch(false, this.mayAutoSearch);
  }
}
