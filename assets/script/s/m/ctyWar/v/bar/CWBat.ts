import { act, instantiate, Label, type Node, Sprite } from '#engine';
import type { AiaPly } from '#m/act/AiaPly';
import { MONSTER_TYPE } from '#m/cfg/battleKinds';
import { MapMgr } from '#m/mgr/MapMgr';
import { RoleM } from '#m/mgr/RoleM';
import { EId } from '#m/net/EId';
import { MsgBox } from '#m/ui/MsgBox';
import { MsgToast } from '#m/ui/MsgToast';
import { UIMgr } from '#m/ui/UIMgr';
import { Views } from '#m/ui/Views';
import { throttleFn } from '#m/uts/callGuards';
import { Now } from '#m/uts/serverClock';
import { setSprite } from '#m/uts/sprites';
import { WorldStrFormat } from '#m/uts/texts';
import { OwnExit } from '#s/com/SceQut';
import type { TimeDw } from '#s/com/TimeDw';
import { isInReach, unitsByDistance } from '#s/com/v/sceneTargets';
import { standStill } from '#s/m/boss/roleInScene';
import type * as proto from '#types/proto';
import { CtyM } from '../../CtyM';
import { CtyN } from '../../CtyN';
import { CrystalState, CWLayerNumb, MonsterIID } from '../../ids';
import { CWTip } from '../war/CWTip';
import { WarBar, type WarTerms } from '../war/WarBar';

const BOUNCE = { seconds: 0.8, rise: 25 };
const ARROW_Y = { crystal: 82, monsters: 84, boxes: 87, herbs: 80 };
const FADED = 70;
const OWN_CRYSTAL = '已被本家族占领!';
const NO_TARGET = '未找到符合条件的目标,请稍后...';

const templateOf = (unit: AiaPly) => unit.roleModel.userTemplateID;
const answersTo = (wanted: number, unit: AiaPly) =>
  templateOf(unit) === wanted || (wanted === MonsterIID.CtyJB && templateOf(unit) === MonsterIID.CtyYB);

/** The controls over a city's battle map. */
export class CWBat extends WarBar {
  leftBtn!: Node;
  rightBtn!: Node;
  rightOpBtn!: Node;
  rightPan!: Node;
  DecNode!: Node;
  DecTips!: Label;
  myScore!: Label;
  timerDw!: TimeDw;
  CrystalPNode!: Node;
  MonsterBtn!: Node;
  herbalBtn!: Node;
  BoxesBtn!: Node;
  BusniessBtn!: Node;

  protected readonly instanceType = OwnExit.CityWar;

  private seeks = false;
  private _findMonsIID = 0;
  /** Nothing was found, and a new unit is waited for. */
  private _autoBatState = false;
  private _CurScoreMax = 0;
  private _arowState = false;
  private crystals: readonly proto.CityCrystal[] = [];
  private MonCrystalList: readonly proto.CityCrystal[] = [];
  private readonly boundButtons = new Set<Node>();

  get autoBat(): boolean {
    return this.seeks;
  }

  set autoBat(on: boolean) {
    this.seeks = on;
    this._autoBatState = false;
    this.showSwitch();
    if (on) this.runModes();
    else if (!this.isBusy) standStill();
  }

  protected get hasModeOn(): boolean {
    return this.seeks;
  }

  protected get terms(): WarTerms {
    return {
      model: CtyM.I,
      cost: CtyM.I.getCWCleanCDCost(),
      clearCd: () => CtyN.I.s_CWClearPVPCD(),
      leave: () => CtyN.I.s_Leave(),
      nobody: '未找到符合条件的敌对玩家,请稍后...',
      huntAgainMs: 10_000,
      huntsOnSight: true,
    };
  }

  override onLoad(): void {
    super.onLoad();
    this.addE(EId.On_CityWarSceData, this.showWar);
    this.addE(EId.On_CityWarMapData, this.showFamilies);
    this.addE(EId.On_CityWarCrystal, this.showCrystals);
    this.addE(EId.On_CityWarMyScore, this.showOwnScore);
    this.addE(EId.On_CityWarCleanCd, (end) => this.setCd(end));
    this.addE(EId.On_CityWarByKilled, this.killed);
    this.addE(EId.On_CityWarWinner, this.decided);
    this.addE(EId.On_S2CCityWOpenBox, this.collected);
    this.addE(EId.On_CLICK_MONSTER, ({ userID }) => (CtyM.I.selCrysId = userID));
  }

  override start(): void {
    UIMgr.I.clk(
      this.MonsterBtn,
      throttleFn(() => this.seek(MonsterIID.Monster), 200),
      this,
    );
    UIMgr.I.clk(this.herbalBtn, () => this.seek(MonsterIID.CtyCY), this);
    UIMgr.I.clk(this.BoxesBtn, () => this.seek(MonsterIID.CtyJB), this);
    super.start();
  }

  flipRight(): void {
    this.rightOpBtn.active = this.rightBtn.active;
    this.rightBtn.active = !this.rightBtn.active;
    this.rightPan.opacity = this.rightBtn.active ? 255 : FADED;
  }

  goToMerchant(): void {
    const [merchant] = unitsByDistance((unit) => templateOf(unit) === MonsterIID.Trader);
    this.resetWar();
    if (merchant) this.sendTo(merchant);
    else MsgToast.Show(NO_TARGET);
  }

  askToLeave(): void {
    if (CtyM.I.outSenState) {
      this.leave();
      return;
    }
    MsgBox.Ask('是否退出当前活动场景？', () => this.leave(), {
      cross: true,
      hasCheck: ({ isChecked }) => (CtyM.I.outSenState = isChecked),
    });
  }

  protected override dropModes(): void {
    this.seeks = this._autoBatState = false;
    this._findMonsIID = 0;
    super.dropModes();
  }

  protected runModes(): void {
    if (!this.seeks || this.isBusy) return;
    const wanted = this._findMonsIID;
    const unit = wanted
      ? this.chooseUnit((each) => answersTo(wanted, each))
      : (this.chooseUnit(({ unitType }) => unitType === MONSTER_TYPE.Goods) ??
        this.chooseUnit((each) => templateOf(each) === MonsterIID.Monster) ??
        this.chooseUnit((each) => templateOf(each) === MonsterIID.Crystal && this.mayAttack(each.roleModel.userID)));
    if (!unit && wanted && !this._autoBatState) MsgToast.Show(NO_TARGET);
    this._autoBatState = !unit;
    if (unit) this.sendTo(unit);
  }

  protected switchAuto(on: boolean): void {
    this.resetWar();
    if (on) this.autoUserBat = true;
    this.seeks = on;
    this.showSwitch();
    if (!this._prvUserID) this.runModes();
  }

  seek(templateId: number): void {
    this.resetWar();
    this.hideArrows();
    this._findMonsIID = templateId;
    this.autoBat = true;
  }

  protected entered(): void {
    const { State, NearPlayerData, MyScoreData, CrystalData } = CtyM.I;
    const layer = CtyM.I.getCurLayerData(State - 1);
    this._arowState = false;
    this.BoxesBtn.active = State < CWLayerNumb.LAYER3;
    this.herbalBtn.active = State < CWLayerNumb.LAYER2;
    this.showNearby(NearPlayerData);
    if (!layer) return;
    this.ending = { start: layer.EndStrTime - layer.CountDown, end: layer.EndStrTime };
    this.showOwnScore(MyScoreData);
    this.countToStart(layer.StartStrTime + layer.CountDown, () => (this.autoUserBat = true));
    this.timerDw.stTime(Now(), layer.EndStrTime);
    this.showWar();
    if (CrystalData) this.showCrystals(CrystalData);
  }

  private showWar(): void {
    const model = CtyM.I;
    const layer = model.getCurLayerData(model.gCityCfg(model.CurrCity)?.Layer ?? model.State - 1);
    if (!layer) return;
    this.DecNode.need('MapName', Label).string = model.gCityName(model.CurrCity);
    this.DecNode.need('MapBelong', Label).string = '空';
    this.DecTips.string = `优先得${layer.ScoreMax}积分胜出！`;
    this._CurScoreMax = layer.ScoreMax;
    this.showFamilies(model.gCityData(model.CurrCity));
  }

  private showFamilies(city?: proto.CityRecord): void {
    if (!city) return;
    const cap = this._CurScoreMax || (CtyM.I.getCurLayerData(CtyM.I.State - 1)?.ScoreMax ?? 0);
    this.showScores(
      city.Familys.map(({ World, FamilyName, FamilyScore, FamilyId }) => ({
        name: `${WorldStrFormat(World)}${FamilyName}家族积分`,
        score: `${FamilyScore}/${cap}`,
        isOwn: FamilyId === RoleM.I.d.FamilyId,
      })),
    );
  }

  private showOwnScore(own: proto.S2CCityWarMyScore | null): void {
    this.myScore.string = `我的积分 ${own?.Score ?? 0}  击败 ${own?.Kill ?? 0}`;
    this.setCd(own?.PVPCD ?? 0, true);
  }

  private showCrystals({ Data }: proto.S2CCityWarCrystal): void {
    const holder = this.CrystalPNode;
    this.crystals = Data.toSorted((a, b) => a.Id - b.Id);
    this.MonCrystalList = this.crystals.filter(({ State }) => State);
    while (holder.childrenCount < Data.length) holder.addChild(instantiate(holder.children[0]));
    for (const [index, button] of holder.children.entries()) {
      const crystal = this.crystals.at(index);
      button.active = Boolean(crystal);
      if (!crystal) continue;
      setSprite(button.need('', Sprite), `i/m/ctyWar/img_shuijing${index + 1}`);
      button.children[0].active = crystal.State === CrystalState.own;
      button.children[1].active = crystal.State === CrystalState.enemy;
      if (!this.boundButtons.has(button)) UIMgr.I.clk(button, () => this.goForCrystal(this.crystals[index].Id), this);
      this.boundButtons.add(button);
      nameCrystal(crystal);
    }
    this.showArrows();
  }

  private goForCrystal(unitId: number): void {
    if (this.maskClick.active) return;
    if (!this.mayAttack(unitId)) {
      MsgToast.Show(OWN_CRYSTAL);
      return;
    }
    const unit = MapMgr.I.mapAllMonster.get(unitId);
    this.resetWar();
    this.hideArrows();
    if (unit) this.sendTo(unit);
  }

  private mayAttack(unitId: number): boolean {
    return !this.MonCrystalList.some(({ Id, State }) => Id === unitId && State === CrystalState.own);
  }

  private arrows(): [button: Node, y: number][] {
    return [
      ...this.CrystalPNode.children.map((button): [Node, number] => [button, ARROW_Y.crystal]),
      [this.MonsterBtn, ARROW_Y.monsters],
      [this.BoxesBtn, ARROW_Y.boxes],
      [this.herbalBtn, ARROW_Y.herbs],
    ];
  }

  private hideArrows(): void {
    for (const [button] of this.arrows()) {
      button.need('tips').stopAllActions();
      button.need('tips').active = false;
    }
  }

  private showArrows(): void {
    this.hideArrows();
    if (this._arowState) return;
    this._arowState = true;
    for (const [button, y] of this.arrows()) {
      if (!button.active || button.getChildByName('own')?.active) continue;
      const arrow = Object.assign(button.need('tips'), { active: true, y: y + BOUNCE.rise });
      const moves = [y, y + BOUNCE.rise].map((height) => act.moveTo(BOUNCE.seconds, 0, height));
      arrow.runAction(act.repeatForever(act.sequence(...moves)));
    }
  }

  protected unitTapped(unit: AiaPly, { userID }: RoleM): void {
    if (MapMgr.I.mapAllMonster.get(userID) !== unit) return;
    if (!this.mayAttack(userID)) {
      MsgToast.Show(OWN_CRYSTAL);
      return;
    }
    this.resetWar();
    // The map itself walks to a tapped unit.
    this._prvFigMont = userID;
    if (unit.unitType !== MONSTER_TYPE.Monster) this.arrived();
  }

  protected tapEnded(unit: AiaPly, { userID }: RoleM): void {
    if (this.mayAttack(userID)) this.stopAtGoods(unit);
    else standStill();
  }

  protected arrived(): void {
    const unit = MapMgr.I.mapAllMonster.get(this._prvFigMont);
    if (!unit || !isInReach(unit)) return;
    if (unit.unitType === MONSTER_TYPE.Goods) {
      this.collect(unit, templateOf(unit) !== MonsterIID.CtyJB, (id) => CtyN.I.s_openBox(id));
    } else if (templateOf(unit) === MonsterIID.Trader) {
      this._prvFigMont = 0;
      Views.CWDnMr.Show(CtyM.I.State || CWLayerNumb.LAYER1);
    }
  }

  protected unitEntered(unit: AiaPly): void {
    if (templateOf(unit) === MonsterIID.Crystal) this.crystals.forEach(nameCrystal);
    if (this._autoBatState && (!this._findMonsIID || answersTo(this._findMonsIID, unit))) this.resume();
  }

  private killed({ World, FamilyName, PlayerName }: proto.S2CCityWarByKilled): void {
    CWTip.Show(`你被${WorldStrFormat(World)}${FamilyName}的${PlayerName}击败了`);
  }

  private decided(result: proto.S2CCityWarWinner): void {
    this.conclude((notice) => notice.setData(result, result.NextTime));
  }
}

function nameCrystal({ Id, State, FamilyWorld, FamilyName }: proto.CityCrystal): void {
  const unit = MapMgr.I.mapAllMonster.get(Id);
  if (!unit || templateOf(unit) !== MonsterIID.Crystal) return;
  unit.plates.showHealthBar(true);
  if (!State) return;
  unit.plates.userName = WorldStrFormat(FamilyWorld) + FamilyName;
  unit.plates.setNameColor(State === CrystalState.own ? '#06ff00' : '#ff3e40');
}
