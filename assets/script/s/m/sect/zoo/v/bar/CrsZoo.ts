import type { Label, Node, Sprite } from '#engine';
import type { AiaPly } from '#m/act/AiaPly';
import { MONSTER_TYPE, UNIT_TYPE } from '#m/cfg/battleKinds';
import { Config } from '#m/cfg/Config';
import type { List } from '#m/cmp/List';
import { MapMove } from '#m/map/MapMove';
import { MapMgr } from '#m/mgr/MapMgr';
import { RoleM } from '#m/mgr/RoleM';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { Game } from '#m/sdk/Game';
import { setTap, showEach } from '#m/ui/cells';
import { MsgToast } from '#m/ui/MsgToast';
import { showSources } from '#m/ui/showSources';
import { UIMgr } from '#m/ui/UIMgr';
import { numbersOf, String2Item } from '#m/uts/itemTexts';
import { ConvertNum } from '#m/uts/numbers';
import { Now } from '#m/uts/serverClock';
import { setSprite } from '#m/uts/sprites';
import { WorldStrFormat } from '#m/uts/texts';
import { ActComM } from '#s/com/actCom/ActComM';
import { ActComN } from '#s/com/actCom/ActComN';
import { goOnAfterLostLine } from '#s/com/fights/afterLostLine';
import { PetHed } from '#s/com/pet/v/PetHed';
import { OwnExit } from '#s/com/SceQut';
import { TimeDw } from '#s/com/TimeDw';
import { goFor } from '#s/com/v/sceneTargets';
import { BagM } from '#s/m/bag/BagM';
import { ensure } from '#s/m/bag/costs';
import { goForMonster, goForPlayer, isDown, monsterOnMap, standStill } from '#s/m/boss/roleInScene';
import { SceneBossInfo } from '#s/m/boss/SceneBossInfo';
import { loopOn } from '#s/uts/loopingSheet';
import type { PastureRankEntry, PastureTrap, S2CPastureProgress, SeizablePet } from '#types/proto';
import { ActId } from '../../../ids';
import { SectM } from '../../../SectM';
import { SectN } from '../../../SectN';
import { Busy, ParkKind, PetKind, RankTab, TipKind, ZooFn } from '../../ids';
import type { Seizable } from '../../Pasture';
import { shownPet } from '../../parkPets';
import { CrsBox } from '../marks/CrsBox';
import { hang } from '../marks/hang';
import { SpriteCd } from '../marks/SpriteCd';
import { AuoCth } from '../pop/AuoCth';
import { recordWindow } from '../pop/GodPTp';
import { HvPtSl } from '../pop/HvPtSl';
import { ZooRnk } from '../pop/ZooRnk';
import { ZooTip } from '../pop/ZooTip';
import { EventRules, ZSBOSS } from '../pop/ZSBOSS';
import { CItem } from './CItem';
import { ParkBar } from './ParkBar';

/** The first slots share the trap limit. */
const LIMITED_SLOTS = 3;
const TAP_SECONDS = 1;
const CATCH_SECONDS = 5;
const AFTER_CATCH_SECONDS = 0.5;
const SEIZURES = 3;
const FOLD_MS = 1000;
const MOST_ASKS = 6;
const TIMES_MS = 100;
const BAR_Y = 150;
const COUNTDOWN_Y = -70;
const HEAD_Y = 165;
const ICON = { lured: 2, seizable: 3 };
const LIGHTS = { autoTrap: 'e/zoo/ui_8180', catch: 'e/zoo/ui_8181', busy: 'e/zoo/ui_8182', wait: 'e/zoo/ui_8183' };
const AREA = 'i/m/sect/zoo/img_';
const EVENTS = [
  { id: ActId.Act_CrsTJZoo, ahead: '天降珍宠 刷新', running: '天降珍宠 争夺' },
  { id: ActId.Act_CrsZoo, ahead: '珍兽BOSS 刷新', running: '珍兽BOSS 逃跑' },
];

const setting = (name: string) => String(Config.I.Cfg_Config_Sect_Data[name] ?? '');
const isRunning = (actId: ActId) => Boolean(ActComM.I.getRunningAct(actId));
/** The holding is final. */
const isHeld = ({ UserId, Timestamp }: SeizablePet) => UserId > 0 && Timestamp <= Now();
const isRareBeast = (unit: AiaPly) => Boolean(SectM.I.pasture.gCfgCrsBoss(unit.roleModel.userTemplateID));
const nameOf = ({ World, Nick }: { World: string; Nick: string }) => WorldStrFormat(World) + Nick;
/** Of the present round or the next; undefined until they are told. */
function timesOf(actId: ActId) {
  const round = ActComM.I.ATime[actId];
  return round && round.timeE > Now() ? round : undefined;
}
const catchSeconds = () => Number(SectM.I.pasture.getCrsCatchTime()) || CATCH_SECONDS;

function unitAt(templateId: number, x: number, y: number): AiaPly | undefined {
  return [...MapMgr.I.mapAllMonster.values()].find(
    ({ isValid, roleModel, roleCellSerial: cell }) =>
      isValid && roleModel.userTemplateID === templateId && cell.x === x && cell.y === y,
  );
}

/** The controls over the pasture: traps, the pets that fall from the sky, and the rare beast. */
export class CrsZoo extends ParkBar {
  traps!: Node;
  leftPanel!: Node;
  leftOpen!: Node;
  leftList!: List;
  rightPanel!: Node;
  rightOpen!: Node;
  rightList!: List;
  ownPet!: Node;
  ownHead!: PetHed;
  ownClock!: TimeDw;
  captions: Label[] = [];
  clocks: TimeDw[] = [];
  ranks!: Node;
  /** The personal ranking, then the sects': the first, his damage, the own place and damage. */
  rankLines: Label[] = [];
  prizeTimes!: Label;
  btnSeizures!: Node;
  btnRank!: Node;
  guide!: Node;
  guideText!: Sprite;

  protected readonly instanceType = OwnExit.CrossPasture;

  /** Traps with a pet in them come first. */
  private YBPet_Data: PastureTrap[] = [];
  private ZDPet_Data: Seizable[] = [];
  /** How many of them are shown as held. */
  private held = 0;
  /** The next full trap begins the walk again. */
  private seachFlag = false;
  private CatchIng = false;
  private catching: ReturnType<CrsZoo['after']> | null = null;
  /** How often each event's times have been asked for in a row. */
  private readonly asks = new Map<ActId, number>();
  /** A trap has just been set. */
  private isSetting = false;
  /** The running events that the role has asked to join. */
  private joined: ActId[] = [];

  protected get coolsUntil(): number {
    return SectM.I.pasture._CrsFightBossCD;
  }

  protected get clearingCost() {
    return String2Item(setting('ClearCrossFightBossCD'));
  }

  protected override get asksFirst(): boolean {
    return numbersOf(setting('CrossBossMaxFightCD'))[0] === 1;
  }

  override onLoad(): void {
    super.onLoad();
    this.addE(EId.On_InitMonsterToMap, this.sceneReady);
    this.addE(EId.On_Bag_Item_Change, this.showYBItem);
    this.addE(EId.On_CrossPastureTrap, this.showRightList);
    this.addE(EId.On_Crs_SeizePet, this.showLeftList);
    this.addE(EId.On_Crs_PetOffers, HvPtSl.Show);
    this.addE(EId.On_CrsZoo_StartFight, this.onFightPet);
    this.addE(EId.On_CrsStartFight, this.fgtReq);
    this.addE(EId.On_CrsMove_Box, this.sendOpenBox);
    this.addE(EId.On_CatchCrossPet, this.goOnTrapping);
    this.addE(EId.On_Crs_TrapPet, this.ShowPetAni);
    this.addE(EId.On_Crs_AutoSch, this.ZDYBState);
    this.addE(EId.On_PlayerProBar, this.upRole);
    this.addE(EId.On_PlayerProBarBreak, this.endBar);
    this.addE(EId.On_PlayerInMapChange, ({ UserId }) => {
      this.showHeld(UserId);
      const busy = SectM.I.pasture.PlayerTData.get(UserId)?.PPBar;
      if (busy) this.upRole(busy);
    });
    this.addE(EId.On_CLICK_CHACTER, this.tapped);
    this.addE(EId.On_MonsterLeaveMap, this.upBeast);
    this.addE(EId.On_FightCrsBClearCD, this.upFightCD);
    this.addE(EId.On_Crs_FgtTimes, this.upPrizeTimes);
    this.addE(EId.On_Crs_BossRank, this.topBossInfo);
    this.addE(EId.On_ActTime_Change, this.followEvents);
    this.addE(EId.On_RoleAttr_Change, this.uRAttr);
    this.addE(EId.On_MOVE_END, this.upPlayerPoint);
    E.I.addE(EId.On_Crpark_Leave, this.QuitScene, this);
    this.addE(EId.On_AutoGameBackMap, () => SectN.I.CSLeaveCPasture());
    this.addE(EId.On_ClickSceneBossInfoHead, this.walkFgtBoss);
    this.addE(EId.On_Click_Ground, (byPlayer) => byPlayer && this.takeTheLead());
    this.autoCatch.active = !Game.I.paymentsAreOff;
    this.beast.hideRwdBtn();
    this.controls.atFgt.onSwitch = (on) => this.ZDFightState(on);
    this.controls.setup({ attack: () => this.starZDFight(), leave: () => this.leave() });
    loopOn(this.autoGlow.need('light'), LIGHTS.autoTrap);
    this.sceneReady();
    const { pasture } = SectM.I;
    const isTrapping = () => pasture.aCrsASch || this.seachFlag;
    goOnAfterLostLine(
      this,
      () => this.isHere && (pasture.aCrsAFgt || isTrapping()) && { traps: isTrapping() && pasture.autoSchItems },
      ({ traps }) => {
        if (traps) {
          pasture.autoSchItems = traps;
          this.ZDYBState(true);
          return;
        }
        // Also during the cool-down, in which it can't be switched on.
        pasture.aCrsAFgt = true;
        this.controls.atFgt.set(true);
      },
    );
  }

  override uptPerS(): void {
    if (this.isHere && SectM.I.pasture.aCrsASch && !this.CatchIng && this.isIdle) this.starZDYB();
    if (this.isHere && this.ZDPet_Data.filter(({ SeizePet }) => isHeld(SeizePet)).length !== this.held)
      this.showSeizables();
  }

  // The panels

  flipLeft(): void {
    this.fold(this.leftPanel, this.leftOpen, !this.leftPanel.active);
  }

  flipRight(): void {
    this.fold(this.rightPanel, this.rightOpen, !this.rightPanel.active);
  }

  showTrapRecords(): void {
    this.showRecords('诱捕记录');
  }

  showSeizures(): void {
    this.showRecords('争夺记录', SEIZURES);
  }

  showSeizingRules(): void {
    ZSBOSS.Show(EventRules.seizing, this.node);
  }

  showBeastRules(): void {
    ZSBOSS.Show(EventRules.rareBeast, this.node);
  }

  showRanking(): void {
    ZooRnk.Show(RankTab.personal);
  }

  renderTrap(item: Node, index: number): void {
    const trap = this.YBPet_Data[index];
    const pet = trap?.PetId ? shownPet(SectM.I.pasture.getCrsPetById(trap.PetId)) : undefined;
    const empty = trap && !trap.PetId ? SectM.I.pasture.gYBItemInfo(trap.ItemId) : undefined;
    item.active = Boolean(pet || empty);
    if (!trap || !item.active) return;
    item.need('head', PetHed).setdat(pet ?? null, { showPaizi: true }, empty?.AnimaID);
    item.need('wait').active = Boolean(empty);
    if (empty) item.need('wait', TimeDw).stTime(Now(), trap.Wait);
    setTap(item, () => this.goTo(() => this.walkFgt(trap)));
  }

  renderSeizable(item: Node, index: number): void {
    const { SeizePet: prey, SeiCfg_Pet: row } = this.ZDPet_Data[index] ?? {};
    const pet = shownPet(row);
    item.active = Boolean(pet && prey);
    if (!pet || !prey) return;
    item.name = `pet${prey.PetId}`;
    const options = { showPaizi: true, changeName: true, showName: true };
    item.need('head', PetHed).setdat(pet, options, 0, 0, isHeld(prey) ? nameOf(prey) : '未占有', prey.Fv);
    setTap(item, () => this.goTo(() => (isHeld(prey) ? this.walkUserFgt(prey.UserId) : this.walkFgt(prey))));
  }

  // Traps

  tapAutoTrap(): void {
    if (SectM.I.pasture.aCrsASch) this.ZDYBState(false);
    else if (!this.mayAutoTrap) this.offerMonthCard('解锁自动诱捕');
    else if (!SectM.I.pasture.gYBItemList().some(({ ItemId }) => BagM.I.getNumByIId(ItemId)))
      MsgToast.Show('您没有诱捕宠物的道具');
    else AuoCth.Show();
  }

  protected clearCoolDown(): void {
    SectN.I.CSFightCrsBossClearCD();
  }

  protected dressUnit(unit: AiaPly): void {
    const { userTemplateID: id } = unit.roleModel;
    const { x, y } = unit.roleCellSerial;
    if (unit.MT) {
      const isLured = unit.MT === PetKind.lured;
      const pet = isLured ? SectM.I.pasture.getCrsPetById(id) : SectM.I.pasture.getCrsZDPetById(id);
      if (pet) this.dressPet(unit, pet, isLured ? ICON.lured : ICON.seizable);
    } else if (isRareBeast(unit)) {
      SectM.I.pasture.CrsBossId = id;
      this.upBeast();
      this.ZDFightState(SectM.I.pasture.aCrsAFgt);
    } else if (unit.unitType === MONSTER_TYPE.BSJ_NPC) {
      const trap = SectM.I.pasture.YBTrapList.find((each) => each.X === x && each.Y === y && !each.PetId);
      const until = trap?.Wait ?? 0;
      if (until > Now())
        hang(unit, 'wait', 'p/m/player/CrsTime', BAR_Y / 2, (mark) => {
          mark.need('', SpriteCd).count('', until);
          loopOn(mark.need('light'), LIGHTS.wait);
        });
    } else if (unit.unitType === MONSTER_TYPE.Zoo_NPC) {
      this.countAtDoor(unit);
    }
  }

  private get mayAutoTrap(): boolean {
    return !Config.I.Cfg_Client_Func_Data[ZooFn.autoTrap]?.MontyCard || RoleM.I.d.MonthCard > Now();
  }

  private useTrap(slot: number, itemId: number): void {
    const points = setting('CrossPastureTrapPoint');
    if (this.isSetting) MsgToast.Show('点的太快了！');
    else if (slot < LIMITED_SLOTS && points && SectM.I.pasture.YBTrapList.length >= points.split('|').length)
      MsgToast.Show('诱捕宠物数量已达上限，不允许继续诱捕');
    else if (ensure({ id: itemId, num: 1 }, showSources)) this.setTrap(itemId);
  }

  private setTrap(itemId: number): void {
    SectN.I.CSUserTrap(itemId);
    this.isSetting = true;
    this.after(TAP_SECONDS * 1000, () => (this.isSetting = false));
  }

  private showYBItem(): void {
    showEach(this.traps, SectM.I.pasture.gYBItemList(), (node, { ItemId }, index) => {
      const slot = node.need('', CItem);
      node.name = `slot${index}`;
      slot.onUse = (itemId) => this.useTrap(index, itemId);
      slot.draw(ItemId);
    });
  }

  private showRightList(): void {
    this.YBPet_Data = SectM.I.pasture.YBTrapList.toReversed();
    this.rightList.numItems = this.YBPet_Data.length;
    this.fold(this.rightPanel, this.rightOpen, this.YBPet_Data.length > 0);
    // A trap stands on the map before the list tells how long it waits.
    for (const unit of MapMgr.I.mapAllMonster.values())
      if (unit.isValid && unit.unitType === MONSTER_TYPE.BSJ_NPC) this.dressUnit(unit);
    if (this.seachFlag && this.YBPet_Data[0]?.PetId) this.ZDYBState(true);
  }

  private ShowPetAni(petId: number): void {
    const row = SectM.I.pasture.getCrsPetById(petId);
    const { Name = '' } = Config.I.GetPetInfoById(row?.PetId ?? 0) ?? {};
    if (row) ZooTip.Show(this.node, TipKind.caught, row.GetPetUIEffect, row.GetPetUIEffect ? Name : '');
  }

  private ZDYBState(on: boolean): void {
    SectM.I.pasture.aCrsASch = on;
    this.seachFlag = false;
    this.showAutoCatch(on, this.mayAutoTrap);
    if (!on) return;
    if (SectM.I.pasture.aCrsAFgt) this.ZDFightState(false);
    if (this.isIdle) this.starZDYB();
  }

  /** Goes to what is caught; with nothing there the server sets traps, and the walk begins again when one is full. */
  private starZDYB(): void {
    if (isDown()) {
      this.ZDYBState(false);
      standStill();
      MsgToast.Show('玩家复活中');
      return;
    }
    const [full] = this.YBPet_Data;
    if (full?.PetId) {
      this.CatchIng = true;
      this.walkFgt(full);
      return;
    }
    this.ZDYBState(false);
    this.seachFlag = true;
    SectN.I.CSAutoCatch(SectM.I.pasture.autoSchItems);
  }

  private goOnTrapping(): void {
    this.CatchIng = false;
  }

  // The pets from the sky

  private showLeftList(): void {
    this.ZDPet_Data = SectM.I.pasture.ZDPetList.filter(({ SeizePet }) => SeizePet.IsSeize !== 1);
    this.showSeizables();
    this.fold(this.leftPanel, this.leftOpen, this.ZDPet_Data.length > 0);
    const own = this.ZDPet_Data.find(({ SeizePet }) => SeizePet.UserId === RoleM.I.d.UserId);
    const pet = shownPet(own?.SeiCfg_Pet);
    this.ownPet.active = Boolean(pet);
    if (pet) this.ownHead.setdat(pet, { showPaizi: true });
    this.showOwnClock();
  }

  private showOwnClock(): void {
    this.ownClock.stTime(Now(), ActComM.I.getRunningAct(ActId.Act_CrsTJZoo)?.OT ?? 0);
  }

  private showSeizables(): void {
    this.held = this.ZDPet_Data.filter(({ SeizePet }) => isHeld(SeizePet)).length;
    this.leftList.numItems = this.ZDPet_Data.length;
    for (const userId of MapMgr.I.mapAllRole.keys()) this.showHeld(userId);
  }

  /** Over whoever holds a pet for good. */
  private showHeld(userId: number): void {
    const figure = MapMgr.I.getCharacter(userId);
    const held = this.ZDPet_Data.find(({ SeizePet }) => SeizePet.UserId === userId && isHeld(SeizePet));
    const pet = shownPet(held?.SeiCfg_Pet);
    if (!figure) return;
    if (!pet) figure.getChildByName('held')?.destroy();
    else
      hang(figure, 'held', 'p/m/com/PetHed', HEAD_Y, (head) => {
        head.scale = 0.5;
        head.need('', PetHed).setdat(pet);
      });
  }

  private upPlayerPoint(): void {
    const { T, B } = SectM.I.pasture.getAreaPoint();
    const { y } = MapMove.I.roleCellSerial;
    this.guide.active = isRunning(ActId.Act_CrsTJZoo) && (y < T || y > B);
    if (this.guide.active) setSprite(this.guideText, AREA + (y < T ? 'zaixia' : 'zaishang'));
  }

  // Walking, and arriving

  /** A choice from a list ends the automatic modes. */
  private goTo(walk: () => void): void {
    this.takeTheLead();
    walk();
  }

  private walkFgt(target: { PetId: number; X: number; Y: number; ItemId?: number }): void {
    this.endCatchHidePro();
    const template = target.PetId || (SectM.I.pasture.gYBItemInfo(target.ItemId ?? 0)?.MonsterId ?? 0);
    const unit = unitAt(template, target.X, target.Y);
    if (unit) goFor(unit);
    else console.log(`所选${target.PetId ? '宠物' : '捕兽夹'}不存在`, template, target.X, target.Y);
  }

  private walkUserFgt(userId: number): void {
    if (userId !== RoleM.I.d.UserId) goForPlayer(userId);
  }

  private fgtReq(Type: UNIT_TYPE, Id: number): void {
    if (Type === UNIT_TYPE.Player && Id !== RoleM.I.d.UserId) MapMgr.I.approach.fightNet({ Type, Id });
  }

  private onFightPet(unit: AiaPly): void {
    const { userTemplateID: id } = unit.roleModel;
    const { x, y } = unit.roleCellSerial;
    const isHere = (each: { PetId: number; X: number; Y: number }) => each.PetId === id && each.X === x && each.Y === y;
    if (this.ZDPet_Data.some(({ SeizePet }) => isHere(SeizePet))) {
      standStill();
      SectN.I.CSPickupPetStart(id, x, y);
    } else if (SectM.I.pasture.YBTrapList.some(isHere) && SectM.I.pasture.getCrsPetById(id)) {
      this.catchPet(unit);
    } else if (isRareBeast(unit)) {
      SectN.I.CSFightSectCrsBoss();
    } else {
      console.log('灵兽园 数据异常 未找到', id);
    }
  }

  private catchPet(unit: AiaPly): void {
    const { userTemplateID: id } = unit.roleModel;
    const { x, y } = unit.roleCellSerial;
    const seconds = catchSeconds();
    this.endCatchHidePro();
    this.CatchIng = true;
    this.fillBar(unit, 'catch', seconds, Now() + seconds);
    this.catching = this.after((seconds + AFTER_CATCH_SECONDS) * 1000, () => {
      this.endCatchHidePro();
      if (this.isHere) SectN.I.CSCCPet(id, x, y);
    });
  }

  private fillBar(figure: AiaPly, name: 'catch' | 'busy', seconds: number, until: number): void {
    hang(figure, name, 'p/m/player/CrsBox', BAR_Y, (bar) => {
      bar.need('', CrsBox).run(seconds, until);
      loopOn(bar.need('light'), LIGHTS[name]);
    });
  }

  /** The role leaves what it is busy with for another unit. */
  private tapped(figure: AiaPly, { userID }: RoleM): void {
    if (MapMgr.I.mapAllMonster.get(userID) === figure) this.endCatchHidePro();
  }

  private endCatchHidePro(): void {
    this.cancel(this.catching);
    this.catching = null;
    this.CatchIng = false;
    for (const unit of MapMgr.I.mapAllMonster.values()) unit.getChildByName('catch')?.destroy();
    MapMove.I.meRole?.getChildByName('busy')?.destroy();
  }

  private sendOpenBox(unit: AiaPly): void {
    const { x, y } = unit.roleCellSerial;
    standStill();
    SectN.I.CSStartBox(unit.roleModel.userTemplateID, x, y);
  }

  /** What anybody is busy with; the own bar leads to its fruit. */
  private upRole(progress: S2CPastureProgress): void {
    const { UserId, Timestamp, MonsterId, X, Y, Type } = progress;
    const figure = MapMgr.I.getCharacter(UserId);
    if (figure) SectM.I.pasture.PlayerTData.delete(UserId);
    const box = (Config.I.Cfg_Monster_Data[MonsterId]?.CollectTimes ?? 0) / 1000;
    const seconds = Type === Busy.box ? box || CATCH_SECONDS : catchSeconds();
    if (figure && Timestamp > Now()) this.fillBar(figure, 'busy', seconds, Timestamp);
    if (UserId !== RoleM.I.d.UserId) return;
    this.cancel(this.catching);
    this.catching = this.after(Math.max(0, Timestamp - Now()) * 1000 + 200, () => {
      if (Type === Busy.box) this.openBox(MonsterId, X, Y);
      else SectN.I.CSPickupPetEnd(MonsterId, X, Y);
    });
  }

  private endBar(userId: number): void {
    if (userId === RoleM.I.d.UserId) this.endCatchHidePro();
    else MapMgr.I.getCharacter(userId)?.getChildByName('busy')?.destroy();
  }

  private openBox(monsterId: number, x: number, y: number): void {
    for (const { MonsterId, X, Y, ItemId } of SectM.I.pasture.CrsBossBoxs)
      if (MonsterId === monsterId && X === x && Y === y) SectN.I.CSRecBoxReward(ItemId, X, Y, MonsterId);
  }

  // The rare beast

  /** While there is no hunt, in full health. */
  protected upBeast(): void {
    const unit = [...MapMgr.I.mapAllMonster.values()].find((each) => each.isValid && isRareBeast(each));
    const [BossId] = Object.keys(Config.I.Cfg_Sect_C_Boss_Data).map(Number);
    if (isRunning(ActId.Act_CrsZoo)) this.showBeast(unit && unit.roleModel.Hp > 0 ? unit : undefined);
    else this.beast.uptUI(new SceneBossInfo({ InstanceType: this.instanceType, BossId, Hp: 1, MHp: 1 }));
    this.upFightCD();
  }

  private ZDFightState(on: boolean): void {
    const wasOn = SectM.I.pasture.aCrsAFgt;
    if (on && !wasOn && this.coolsUntil > Now()) {
      MsgToast.Show('挑战冷却中');
      return;
    }
    SectM.I.pasture.aCrsAFgt = on;
    this.controls.atFgt.set(on);
    if (on && (SectM.I.pasture.aCrsASch || this.seachFlag)) this.ZDYBState(false);
    if (on && this.isIdle) this.starZDFight();
    else if (!on && wasOn) standStill();
  }

  private starZDFight(): void {
    if (SectM.I.pasture.aCrsAFgt && this.coolsUntil <= Now()) this.walkFgtBoss();
  }

  private walkFgtBoss(): void {
    const { CrsBossId } = SectM.I.pasture;
    if (CrsBossId && monsterOnMap(CrsBossId)) goForMonster(CrsBossId);
    else if (!SectM.I.pasture.aCrsAFgt || !isRunning(ActId.Act_CrsZoo)) {
      this.ZDFightState(false);
      MsgToast.Show('珍兽尚未降临');
    }
  }

  private upPrizeTimes(): void {
    this.prizeTimes.string = `今日剩余奖励次数：${SectM.I.pasture.CrsBossPrizeTimes}`;
  }

  private topBossInfo(): void {
    const ranking = SectM.I.pasture.CrsBossRank;
    if (!ranking) return;
    for (const [at, list] of [ranking.PersonalRank, ranking.SectRank].entries()) this.showTop(at, list);
  }

  private showTop(at: number, list: PastureRankEntry[]): void {
    const [first] = list;
    const own = list.findIndex(({ UserId }) => UserId === RoleM.I.d.UserId);
    const leader = first && (at ? WorldStrFormat(first.SWorld) + first.SectName : nameOf(first));
    this.rankLines[2 * at].string = first ? `${leader} ${ConvertNum(first.HurtVal)}` : '虚位以待';
    this.rankLines[2 * at + 1].string = own < 0 ? '我：未上榜' : `我：第${own + 1}名 ${ConvertNum(list[own].HurtVal)}`;
  }

  // The times of the events

  /** One has begun, ended or been told anew. */
  private followEvents(): void {
    const [isSeizing, isHunting] = EVENTS.map(({ id }) => isRunning(id));
    for (const { id } of EVENTS) this.askTimes(id);
    if (!isHunting) SectM.I.pasture.endHunt();
    else if (!SectM.I.pasture.CrsBossRank) SectN.I.CSSectCrsBossRank();
    if (!isSeizing && ActComM.I.ATime[ActId.Act_CrsTJZoo]) {
      SectM.I.pasture.endSeizing();
      HvPtSl.I?.end();
    }
    this.join();
    this.showTimes();
  }

  private showTimes(): void {
    for (const [at, { id, ahead, running }] of EVENTS.entries()) {
      const round = timesOf(id);
      if (!round) continue;
      const isOn = round.timeS <= Now();
      this.captions[at].string = isOn ? running : ahead;
      this.clocks[at].stTime(Now(), isOn ? round.timeE : round.timeS, () => this.after(TIMES_MS, this.followEvents));
    }
    this.showOwnClock();
    const [isSeizing, isHunting] = EVENTS.map(({ id }) => isRunning(id));
    this.btnSeizures.active = isSeizing;
    this.ranks.active = this.btnRank.active = this.controls.atFgt.node.active = isHunting;
    this.upBeast();
    this.upPlayerPoint();
    this.topBossInfo();
    for (const unit of MapMgr.I.mapAllMonster.values())
      if (unit.isValid && unit.unitType === MONSTER_TYPE.Zoo_NPC) this.countAtDoor(unit);
  }

  /** Once for each event that runs while the role is here, and one after the other: a second request would not go out. */
  private join(): void {
    this.joined = this.joined.filter(isRunning);
    const AId = EVENTS.map(({ id }) => id).find((id) => isRunning(id) && !this.joined.includes(id));
    const next = () => this.isValid && this.isHere && this.join();
    if (AId && ActComN.I.C2SJoinActive({ AId }, { done: next, refused: next })) this.joined.push(AId);
  }

  private askTimes(actId: ActId): void {
    const asked = timesOf(actId) ? 0 : (this.asks.get(actId) ?? 0) + 1;
    this.asks.set(actId, asked);
    if (asked > 0 && asked <= MOST_ASKS) this.after(TIMES_MS, () => ActComN.I.CSGetActTimes(actId));
  }

  private countAtDoor(door: AiaPly): void {
    const { timeS = 0 } = ActComM.I.ATime[ActId.Act_CrsZoo] ?? {};
    if (timeS <= Now()) door.getChildByName('SpriteCd')?.destroy();
    else
      hang(door, 'SpriteCd', 'p/m/sect/zoo/SpriteCd', COUNTDOWN_Y, (panel) =>
        panel.need('', SpriteCd).count('距离珍兽降临还有', timeS),
      );
  }

  // The stay

  private sceneReady(): void {
    if (!this.isHere) return;
    this.asks.clear();
    this.joined = [];
    this.seachFlag = false;
    this.endCatchHidePro();
    this.showYBItem();
    this.showRightList();
    this.showLeftList();
    this.upFightCD();
    this.upPrizeTimes();
    this.uRAttr();
    this.upBeast();
    this.followEvents();
    this.dressAll();
    HvPtSl.Show();
    E.I.onE(EId.On_HeadHS, false);
    this.after(
      FOLD_MS,
      this.here(() => {
        E.I.onE(EId.On_Telcop, true);
        // A new bar's cure button would not hear it earlier.
        E.I.onE(EId.On_AutoCState);
      }),
    );
  }

  private uRAttr(): void {
    this.showAutoCatch(SectM.I.pasture.aCrsASch, this.mayAutoTrap);
    if (!isDown()) return;
    this.endCatchHidePro();
    if (SectM.I.pasture.aCrsASch) this.ZDYBState(false);
  }

  private takeTheLead(): void {
    this.endCatchHidePro();
    if (SectM.I.pasture.aCrsASch || this.seachFlag) this.ZDYBState(false);
    if (SectM.I.pasture.aCrsAFgt) this.ZDFightState(false);
  }

  private fold(panel: Node, opener: Node, isOpen: boolean): void {
    panel.active = isOpen;
    opener.active = !isOpen;
  }

  private showRecords(title: string, mode = 0): void {
    SectM.I.park.parkType = ParkKind.pasture;
    UIMgr.I.showWindowFrameSmall(recordWindow(title), mode);
  }

  private leave(): void {
    this.endCatchHidePro();
    SectN.I.CSLeaveCPasture();
  }

  private QuitScene(): void {
    this.endCatchHidePro();
    E.I.onE(EId.On_Telcop, false);
    SectM.I.pasture.aCrsAFgt = false;
    SectM.I.pasture.aCrsASch = false;
    SectM.I.pasture.CrsBossId = 0;
    SectM.I.pasture.CanChoicePet = [];
    this.seachFlag = false;
    this.controls.atFgt.set(false);
  }
}
