import { act, escapeRichText, type Label, Node, Sprite, v2 } from '#engine';
import type { AiaPly } from '#m/act/AiaPly';
import { AiaCfg } from '#m/cfg/AiaCfg';
import { MONSTER_TYPE } from '#m/cfg/battleKinds';
import { Config } from '#m/cfg/Config';
import { MapCfg } from '#m/cfg/MapCfg';
import { MapMove } from '#m/map/MapMove';
import { MapMgr } from '#m/mgr/MapMgr';
import { RoleM } from '#m/mgr/RoleM';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { setTap, showEach } from '#m/ui/cells';
import { MsgBox } from '#m/ui/MsgBox';
import { MsgToast } from '#m/ui/MsgToast';
import { UIMgr } from '#m/ui/UIMgr';
import { Views } from '#m/ui/Views';
import { ConvertNum, randomNum } from '#m/uts/numbers';
import { Now } from '#m/uts/serverClock';
import { setSprite } from '#m/uts/sprites';
import { strClp, WorldStrFormat } from '#m/uts/texts';
import { BgItem } from '#s/com/item/BgItem';
import { GainNews } from '#s/com/notice/GainNews';
import { OwnExit } from '#s/com/SceQut';
import type { TimeDw } from '#s/com/TimeDw';
import { goFor, isInReach, unitsByDistance } from '#s/com/v/sceneTargets';
import { canPay } from '#s/m/bag/costs';
import { standStill } from '#s/m/boss/roleInScene';
import type { MiniMap } from '#s/m/com/v/MiniMap';
import type { CwPHed } from '#s/m/ctyWar/v/war/CwPHed';
import { WarBar, type WarTerms } from '#s/m/ctyWar/v/war/WarBar';
import type { Carsel } from '#s/m/newCht/v/marquee/Carsel';
import type * as proto from '#types/proto';
import { Msg } from '#types/proto';
import { BUILDINGS, FIRST_BUILDING, SECTMonIID, StatueState } from '../../ids';
import { SctM } from '../../SctM';
import { SctN } from '../../SctN';

type Mode = 'autoCollect' | 'autoMons' | 'autoNear' | 'autoDX' | 'autoSS';

/** Of the modes that are on, the first runs. */
const PRIORITY: readonly Mode[] = ['autoCollect', 'autoMons', 'autoNear', 'autoDX', 'autoSS'];
/** The order of the buttons. */
export const BUTTONS: readonly Mode[] = ['autoDX', 'autoSS', 'autoNear', 'autoCollect', 'autoMons'];

const PICTURES = 'i/m/sect/sctWar/';
const BUILDING_PICTURES: Record<number, string> = {
  [SECTMonIID.ZMSS]: 'img_gongjishenshou',
  [SECTMonIID.ZZDX]: 'img_zongzhudiaoxiang',
  [SECTMonIID.NNSJ]: 'img_xianzongshuijing',
};
const MARKER = { name: 'batAni', effect: 'e/player/ui_6574', y: 100 };
const PREY = { name: 'preyAni', effect: 'e/player/ui_6575' };
const EFFECTS = { prize: 'e/sect/sctWar/ui_6561', score: 'e/sect/sctWar/ui_6024' };
const OWN = '#06ff00';
const ENEMY = '#ff3e40';
const SEARCH_AGAIN_MS = 1000;
/** Where the role waits for challengers, in cells from the middle of the statue's court. */
const FROM_MIDDLE = 5;
const LONGEST_NAME = 24;
const COOLING = '挑战CD中...';
const STATUE_TITLE = '战争雕像伤害列表';
const FLIGHT = { scales: [0.8, 0.5, 0.3], x: [-80, 50], y: [-50, 50] } as const;

/** By `CurMonster`, less the first of them. */
const PROGRESS = [
  { all: 'AnimalDamage', own: 'MyAnimalDamage', text: 'SWWarriorDscSS', title: '敌方神兽击破进度' },
  { all: 'LeaderDamage', own: 'MyLeaderDamage', text: 'SWWarriorDscDX', title: '敌方雕像击破进度' },
  { all: 'CrystalDamage', own: 'MyCrystalDamage', text: 'SWWarriorDscJJ', title: '敌方水晶击破进度' },
] as const;

const templateOf = (unit: AiaPly) => unit.roleModel.userTemplateID;
const isBuilding = (unit: AiaPly) => BUILDINGS.includes(templateOf(unit));
/** The statue in the middle, too. */
const isOfSect = (unit: AiaPly) => isBuilding(unit) || templateOf(unit) === SECTMonIID.ZSDX;
const byId = (a: AiaPly, b: AiaPly) => a.roleModel.userID - b.roleModel.userID;
const nameOf = ({ World, SectName }: { World: string; SectName: string }) => WorldStrFormat(World) + SectName;
const isOwnSect = ({ SectArea }: { SectArea: number }) => SectArea === RoleM.I.d.LoginAreaId;
/** By unit id. */
const units = () => [...MapMgr.I.mapAllMonster.values()].filter(({ isValid }) => isValid).sort(byId);

/** The controls over the sect war's battle map. */
export class SWBat extends WarBar {
  autoBtnLi: Node[] = [];
  DecNode!: Node;
  userWin!: Label;
  userScore!: Label;
  timerDw!: TimeDw;
  topScoreLab!: Label;
  topScoreAni!: Node;
  topPrizeLab!: Label;
  topPrizeAni!: Node;
  DXScoreLi!: Node;
  /** The folded tab, the fold button, and the panel. */
  rightBtn: Node[] = [];
  titles: Label[] = [];
  myFiVal!: Label;
  warrDesc!: Label;
  DecTips!: Label;
  sctName!: Label;
  warriorHead!: CwPHed;
  buffPan!: Node;
  carousel!: Carsel;
  miniMap!: MiniMap;
  prizeEffPan!: Node;
  temBag!: Node;
  enemyPan!: Node;
  checkmark!: Node;

  protected readonly instanceType = OwnExit.SectWar;

  private readonly AutoState: Record<Mode, boolean> = {
    autoCollect: false,
    autoMons: false,
    autoNear: false,
    autoDX: false,
    autoSS: false,
  };
  private _cleanCDAuto = false;
  private _MyPosState = 1;
  private _findMonsIID = 0;
  /** Nothing was found, and a new unit is waited for. */
  private _autoBatState = false;
  private _curDXWarAction = -1;
  private _CurScoreMax = 0;
  private _LocDeadData: proto.S2CSectWarByKilled | null = null;
  private _PrizeReportData: proto.S2CSectWarPrizeReport | null = null;
  private _buffList: readonly proto.SectWarBuff[] | null = null;
  private readonly fullHp = new Map<number, number>();
  private statueCell: { x: number; y: number } | null = null;
  private isSecondSect = false;
  /** From where the enemies in reach are measured, while they are hunted. */
  private searchCentre: { x: number; y: number } | null = null;

  protected get terms(): WarTerms {
    return {
      model: SctM.I,
      cost: SctM.I.gUserCDCfg,
      clearCd: () => SctN.I.s_SWClearPVPCD(),
      leave: () => SctN.I.s_Leave(),
      nobody: '附近没有可攻击的敌人,请稍后...',
      huntAgainMs: 6000,
    };
  }

  protected get hasModeOn(): boolean {
    return PRIORITY.some((mode) => this.AutoState[mode]);
  }

  override onLoad(): void {
    super.onLoad();
    // What waits for a new unit, or for the end of the cool-down, is not asked again.
    this.autoFtAni.attack = () => this._batCdState && !this._autoBatState && this.resume();
    AiaCfg.I.showEffect(EFFECTS.prize, this.topPrizeAni, 'loop');
    this.addE(EId.On_SectWarData, this.showWar);
    this.addE(EId.On_SectWarMapData, this.showSects);
    this.addE(EId.On_SectWarWarrior, this.showStatue);
    this.addE(EId.On_SectWarMyScore, this.showOwnScore);
    this.addE(EId.On_SectWarPVPCD, (end) => this.setCd(end));
    this.addE(EId.On_SctWarGetScoreP, this.flyPrizes);
    this.addE(EId.On_SectDieMostPlayer, this.markPrey);
    this.addE(EId.On_PlayerInMapChange, ({ UserId }) => UserId === SctM.I.DisPlayerId && this.markPrey(UserId));
    this.addE(EId.On_SctWarByKilled, (killer) => {
      this._LocDeadData = killer;
      this.sayKiller();
    });
    this.addE(EId.On_S2CSWPReport, (report) => {
      this._PrizeReportData = report;
      if (!RoleM.I.isSimpleFit) this.sayReport();
    });
    this.addE(EId.On_SectWarWinner, this.decided);
    this.addE(EId.On_SectWarOpenBox, this.collected);
    this.addE(EId.On_SWAutoPrzie, this.sayPrize);
    this.addE(EId.On_MOVE_END, this.walked);
  }

  override start(): void {
    for (const [at, button] of this.autoBtnLi.entries()) UIMgr.I.clk(button, () => this.switchMode(BUTTONS[at]), this);
    super.start();
  }

  flipRight(): void {
    this.rightBtn[2].active = !this.rightBtn[2].active;
  }

  flipEnemies(): void {
    this.enemyPan.active = !this.enemyPan.active;
  }

  flipMap(): void {
    this.miniMap.node.active = !this.miniMap.node.active;
    if (this.miniMap.node.active) this.miniMap.init();
  }

  openTemBag(): void {
    Views.Bag.Show();
  }

  askToLeave(): void {
    MsgBox.Ask('是否退出当前活动场景？', this.here(this.leave), { cross: true });
  }

  askToClearAlways(): void {
    if (this._batCdState || this._cleanCDAuto || !this.canPay()) return;
    MsgBox.Ask('勾选后，则本场争夺内无法取消，是否确认', this.here(this.clearAlways));
  }

  protected override dropModes(): void {
    for (const mode of PRIORITY) this.AutoState[mode] = false;
    this._findMonsIID = 0;
    this._autoBatState = false;
    this.searchCentre = null;
    super.dropModes();
  }

  protected override left(): void {
    super.left();
    for (const holder of [this.FamilyScroe, this.DXScoreLi]) for (const row of holder.children) row.active = false;
    this.markPrey(0);
    SctM.I.SectWarWarrior = null;
    SctM.I.DisPlayerId = 0;
    SctM.I.SctMapData = null;
    this._LocDeadData = this._PrizeReportData = this._buffList = this.statueCell = null;
    this._curDXWarAction = -1;
    this._cleanCDAuto = this.checkmark.active = false;
    this.fullHp.clear();
  }

  protected override showSwitch(): void {
    super.showSwitch();
    for (const [at, button] of this.autoBtnLi.entries()) button.need('tog').active = this.AutoState[BUTTONS[at]];
  }

  protected override showNearby(nearby: proto.S2CCityWNearby | null): void {
    if (nearby?.State !== 1) this.sctName.string = '';
    super.showNearby(nearby);
  }

  protected override attackChosen(enemy: proto.WarEnemy): void {
    if (!this._batCdState && !this.maskClick.active) this.resetWar();
    super.attackChosen(enemy);
  }

  protected override listed(enemies: readonly proto.WarEnemy[]): readonly proto.WarEnemy[] {
    const leader = enemies.findLast(({ IsLeader }) => IsLeader);
    if (leader) this.sctName.string = `${WorldStrFormat(leader.World)}宗主`;
    this.warriorHead.setData(leader);
    return enemies.filter((enemy) => enemy !== leader);
  }

  protected override setCd(end: number, isQuiet = false): void {
    if (!this._cleanCDAuto || end <= Now()) {
      super.setCd(end, isQuiet);
      return;
    }
    const { numb, payName } = SctM.I.gUserCDCfg;
    const done = () => MsgToast.Show(`扣除${payName}${numb},自动清除cd成功`);
    const refused = () => this.coolDown(end);
    if (this.canPay()) SctN.I.s_SWClearPVPCD({ done, refused });
    else refused();
  }

  protected override fightEnded(): void {
    super.fightEnded();
    this.sayReport();
  }

  private sayReport(): void {
    for (const prize of this._PrizeReportData?.Prize ?? []) this.sayPrize(prize);
    this._PrizeReportData = null;
  }

  protected override showLife(): void {
    super.showLife();
    this.sayKiller();
  }

  private sayKiller(): void {
    const killer = this._LocDeadData;
    if (!killer || !this.reviveNd.active) return;
    MsgToast.Show(`被${escapeRichText(`${nameOf(killer)}-${killer.PlayerName}`)}击杀！获得${killer.Score}积分`);
    this._LocDeadData = null;
  }

  /** The first by id who may be attacked: near the search's centre, or in the statue's zone, while those modes run. */
  protected override chooseEnemy(): AiaPly | undefined {
    const own = RoleM.I.d;
    const { searchCentre } = this;
    const stands = ({ roleModel: { d, isSimpleFit } }: AiaPly) =>
      d.LoginAreaId !== own.LoginAreaId && !d.LifeState && !isSimpleFit && !(d.InvincibleState > 0);
    const isNear = (figure: AiaPly) => {
      if (searchCentre) return Math.hypot(figure.x - searchCentre.x, figure.y - searchCentre.y) <= SctM.I.gFightNearDis;
      return !this.AutoState.autoDX || isAtStatue(figure, this._MyPosState);
    };
    return [...MapMgr.I.mapAllRole]
      .sort(([a], [b]) => a - b)
      .map(([, figure]) => figure)
      .find((figure) => figure.isValid && stands(figure) && isNear(figure));
  }

  protected runModes(): void {
    if (this.isBusy || this.nextSearch) return;
    const mode = PRIORITY.find((each) => this.AutoState[each]);
    if (mode === 'autoCollect') this.search(SECTMonIID.CtyCY);
    else if (mode === 'autoMons') this.search(SECTMonIID.Monster);
    else if (mode === 'autoNear') {
      MsgToast.Show('正在搜索附近玩家...');
      this.searchNearby();
    } else if (mode === 'autoDX') this.contestStatue();
    else if (mode === 'autoSS') this.attackBuildings();
  }

  switchMode(mode: Mode): void {
    this.setMode(mode, !this.AutoState[mode]);
    if (this.AutoState[mode]) this.runModes();
    else if (!this.hasModeOn && !this.isBusy) standStill();
  }

  /** The hunt is one thing, and the modes are another. */
  private setMode(mode: Mode, on: boolean): void {
    if (on && this.autoUserBat) this.resetWar();
    this.AutoState[mode] = on;
    this.searchCentre = null;
    this._autoBatState = false;
    this.cancelSearch();
    this.showSwitch();
  }

  protected switchAuto(on: boolean): void {
    this.resetWar();
    if (on) this.autoUserBat = true;
  }

  private search(templateId: SECTMonIID): void {
    const unit = this.choose(templateId);
    this._findMonsIID = templateId;
    this._autoBatState = !unit;
    if (unit) this.sendTo(unit);
    else standStill();
  }

  /** While buildings are attacked, the lowest id on the enemy's half. */
  private choose(templateId: SECTMonIID): AiaPly | undefined {
    const kind = templateId === SECTMonIID.CtyCY ? MONSTER_TYPE.Goods : MONSTER_TYPE.Monster;
    const isWanted = (unit: AiaPly) => templateOf(unit) === templateId && unit.unitType === kind;
    this.findStatue();
    if (kind === MONSTER_TYPE.Goods || !this.AutoState.autoSS)
      return this.chooseUnit((unit) => isWanted(unit) && this.isOurs(unit));
    return unitsByDistance((unit) => isWanted(unit) && this.isOnEnemyHalf(unit))
      .sort(byId)
      .at(0);
  }

  /** Monsters are fought on the own side of the statue's row, and goods are collected on the own half. */
  private isOurs({ unitType, roleCellSerial: { x, y } }: AiaPly): boolean {
    if (!this.statueCell) return false;
    const ahead = unitType === MONSTER_TYPE.Monster ? y - this.statueCell.y : this.statueCell.x - x;
    return this.isSecondSect ? ahead < 0 : ahead > 0;
  }

  private searchNearby(): void {
    if (this.isBusy || !this.AutoState.autoNear) return;
    if (!this._batCdState) {
      MsgToast.Show(COOLING);
      this.scheduleOnce(() => this.setMode('autoNear', false), 0);
      return;
    }
    const own = MapMove.I.meRole;
    this.searchCentre = own && { x: own.x, y: own.y };
    this.duel(() => this.searchNearby());
  }

  /** Walks to the court of the statue, and challenges those who stand there. */
  private contestStatue(): void {
    if (this.isBusy || !this.AutoState.autoDX) return;
    this.findStatue();
    const own = MapMove.I.meRole;
    if (SctM.I.SectWarWarrior?.State) this.setMode('autoDX', false);
    else if (!own || !isAtStatue(own, this._MyPosState)) this.walkToStatue();
    else if (this._batCdState) this.duel(() => this.contestStatue());
    else MsgToast.Show(COOLING);
  }

  /** Each side waits on its own side of the court, wherever the statue stands. */
  private walkToStatue(): void {
    const { cellBlockX, cellBlockY } = MapCfg.I.MAP_CONFIG;
    const team = this._MyPosState;
    const origin = originOf(team);
    const zone = SctM.I.gSWWarXY(team);
    const middle = (side: 'x' | 'y') =>
      origin[side] + zone.reduce((sum, corner) => sum + corner[side], 0) / zone.length;
    const x = Math.round(middle('x') / cellBlockX) + (team === 1 ? -FROM_MIDDLE : FROM_MIDDLE);
    E.I.onE(EId.On_SET_ROLE_MOVE, v2(x, Math.round(middle('y') / cellBlockY)));
  }

  private attackBuildings(): void {
    const target = BUILDINGS.flatMap((id) => this.choose(id) ?? []).at(0);
    this.showTarget(target);
    this._findMonsIID = target ? templateOf(target) : BUILDINGS[0];
    this._autoBatState = !target;
    if (target) {
      this.sendTo(target);
    } else {
      MsgToast.Show('敌方建筑已被摧毁');
      standStill();
    }
  }

  /** With nobody to challenge, the search begins again. */
  private duel(search: () => void): void {
    const enemy = this.chooseEnemy();
    this._prvUserID = enemy?.roleModel.userID ?? 0;
    if (enemy) {
      goFor(enemy);
    } else {
      standStill();
      this.searchAgain(SEARCH_AGAIN_MS, this.here(search));
    }
  }

  protected entered(): void {
    const { gWarData, NearPlayerData, SectWarWarrior, MyScoreData, DisPlayerId } = SctM.I;
    this.findStatue();
    this.showNearby(NearPlayerData);
    const layer = this.layer();
    if (layer) {
      const { AutoPrize, AutoScoreTime, ETime, CountDown } = layer;
      const [itemId, count] = AutoPrize.split(':');
      this.topPrizeLab.string = `${AutoScoreTime}s/${count}${Config.I.Cfg_Item_Data[Number(itemId)]?.Name ?? ''}`;
      this.ending = { start: ETime - CountDown, end: ETime };
      this.timerDw.stTime(Now(), ETime);
    }
    this.maskClick.active = this.CountDownSpr.node.active = false;
    this._curDXWarAction = -1;
    if (SectWarWarrior) this.showStatue(SectWarWarrior);
    else this.drawStatue(new Msg.S2CSectWarWarrior());
    if (gWarData) this.showWar();
    this.showOwnScore(MyScoreData);
    this.miniMap.init();
    const target = this.enemyBuilding();
    this.showTarget(target);
    if (!target) this.autoBtnLi[1].active = false;
    this.markPrey(DisPlayerId);
  }

  private layer() {
    return SctM.I.getCurLayerData((SctM.I.gWarData?.ActState ?? 0) - 1);
  }

  private showWar(): void {
    const layer = this.layer();
    const { SctMapData, gCurCityInfo } = SctM.I;
    if (layer) {
      this.DecTips.string = SctM.I.gSctWarCfg('SWWarriorSubDsc');
      this._CurScoreMax = layer.ScoreMax;
    }
    if (gCurCityInfo) this.showSects(gCurCityInfo);
    else this.showBuffs(SctMapData?.Increase ?? []);
  }

  private showSects({ Sects }: proto.SectCity): void {
    const cap = this._CurScoreMax || (this.layer()?.ScoreMax ?? 0);
    const rows = Sects.map((sect) => ({
      name: `${nameOf(sect)}仙宗积分`,
      score: `${sect.SectScore}/${cap}`,
      isOwn: isOwnSect(sect),
    }));
    const enemy = Sects.find((sect) => !isOwnSect(sect));
    this.showScores(rows);
    this.sctName.string = enemy ? strClp(`${nameOf(enemy)}宗主`, LONGEST_NAME) : '';
    this.showBuffs(SctM.I.SctMapData?.Increase ?? []);
  }

  private showBuffs(buffs: readonly proto.SectWarBuff[]): void {
    const known = this._buffList;
    const fresh = known === buffs ? undefined : buffs.find(({ I }) => !known?.some((old) => old.I === I));
    this._buffList = buffs;
    this.buffPan.active = buffs.length > 0;
    showEach(this.buffPan, buffs, (icon, buff) => {
      const row = SctM.I.gSctWarBuffD(buff.I);
      icon.active = Boolean(row);
      if (!row) return;
      setSprite(icon.need('', Sprite), `i/m/sklIcn/sklIcn/${row.Icon}`);
      setTap(icon, () => Views.CBfTip.Show(row));
      if (buff !== fresh) return;
      icon.opacity = 0;
      icon.runAction(act.fadeIn(1));
    });
  }

  private showStatue(statue: proto.S2CSectWarWarrior): void {
    const { State } = statue;
    const wasSeen = this._curDXWarAction >= 0;
    if (State !== this._curDXWarAction) {
      this._curDXWarAction = State;
      if (State) this.statueTaken(wasSeen);
      else this.statueContested();
    }
    if (State) this.nameStatue(statue);
    this.drawStatue(statue);
  }

  private drawStatue(statue: proto.S2CSectWarWarrior): void {
    const { State } = statue;
    const [contest] = this.autoBtnLi;
    contest.need('yifang').active = State === StatueState.own;
    contest.need('difang').active = State === StatueState.enemy;
    if (State) this.showBreaking(statue);
    else this.showContest(statue);
  }

  private statueContested(): void {
    this.setMode('autoDX', true);
    this.autoBtnLi[1].active = false;
    this.carousel.playData('战争雕像已经出现，请前往地图中心争夺');
  }

  private statueTaken(isNews: boolean): void {
    this.setMode('autoDX', false);
    for (const unit of units()) if (isOfSect(unit)) unit.plates.showHealthBar(false);
    if (isNews) this.carousel.playData('宗门的守护神兽已出现在地图内');
    else this.autoBtnLi[1].active = Boolean(this.enemyBuilding());
  }

  private nameStatue({ Score }: proto.S2CSectWarWarrior): void {
    const best = Score.reduce<proto.SectWarScore | undefined>(
      (top, sect) => (top && top.Score >= sect.Score ? top : sect),
      undefined,
    );
    const unit = units().find((each) => templateOf(each) === SECTMonIID.ZSDX);
    if (!best || !unit) return;
    unit.plates.userName = nameOf(best);
    unit.plates.setNameColor(OWN);
  }

  private showBreaking(statue: proto.S2CSectWarWarrior): void {
    const index = statue.CurMonster - FIRST_BUILDING;
    const stage = PROGRESS.at(index);
    const isKnown = index >= 0 && stage !== undefined;
    for (const label of this.titles) label.string = isKnown ? stage.title : STATUE_TITLE;
    this.rightBtn[0].active = isKnown;
    if (!isKnown) {
      this.rightBtn[2].active = false;
      return;
    }
    const score = `进度值:${ConvertNum(statue[stage.all])}/${this.hpOf(BUILDINGS[index])}`;
    this.showScores([{ name: '', score, isOwn: true }], this.DXScoreLi);
    this.myFiVal.string = ConvertNum(statue[stage.own]);
    this.warrDesc.string = SctM.I.gSctWarCfg(stage.text);
  }

  private showContest({ Score, MyDamage }: proto.S2CSectWarWarrior): void {
    const others = SctM.I.gCurCityInfo?.Sects.filter(
      ({ SectArea }) => !Score.some((sect) => sect.SectArea === SectArea),
    );
    const sects = Score.length < 2 ? [...Score, ...(others ?? []).map((sect) => ({ ...sect, Score: 0 }))] : Score;
    const full = this.hpOf(SECTMonIID.ZSDX);
    const rows = sects.map((sect) => ({
      name: WorldStrFormat(sect.World) + sect.SectName,
      score: `进度值:${ConvertNum(sect.Score)}/${full}`,
      isOwn: isOwnSect(sect),
    }));
    this.rightBtn[0].active = true;
    for (const label of this.titles) label.string = STATUE_TITLE;
    this.warrDesc.string = SctM.I.gSctWarCfg('SWWarriorDsc');
    this.myFiVal.string = ConvertNum(MyDamage);
    this.showScores(rows, this.DXScoreLi);
  }

  private hpOf(templateId: SECTMonIID): number {
    const known =
      this.fullHp.get(templateId) ?? units().find((unit) => templateOf(unit) === templateId)?.roleModel.MHp ?? 0;
    if (known) this.fullHp.set(templateId, known);
    return known;
  }

  private showOwnScore(own: proto.S2CSectWarMyScore | null): void {
    const kills = own?.Kill ?? 0;
    const score = own?.Score ?? 0;
    this.userWin.string = String(kills);
    this.userScore.string = String(score);
    this.topScoreLab.string = `${score}/${SctM.I.gMapScoPri(score) || (this.layer()?.WarriorMax ?? 0)}`;
    this._MyPosState = own?.Team || 1;
    this.setCd(own?.PVPCD ?? 0, true);
  }

  private canPay(): boolean {
    const { pay, numb } = SctM.I.gUserCDCfg;
    return canPay({ id: pay, num: numb });
  }

  private clearAlways(): void {
    MsgToast.Show('开启自动清除cd');
    this._cleanCDAuto = this.checkmark.active = true;
    SctN.I.s_SWClearPVPCD();
  }

  /** It isn't paid off any more. */
  private coolDown(end: number): void {
    this._cleanCDAuto = this.checkmark.active = false;
    if (this.autoUserBat) this.autoUserBat = false;
    this.setCd(end);
  }

  /** The statue's column parts the map between the two sects. */
  private findStatue(): void {
    if (this.statueCell) return;
    const statue = units().find((unit) => templateOf(unit) === SECTMonIID.ZSDX);
    if (!statue) return;
    this.statueCell = statue.roleCellSerial;
    this.isSecondSect = SctM.I.gCurCityInfo?.Sects.findIndex(isOwnSect) === 1;
    for (const unit of units()) this.dress(unit);
  }

  private isOnEnemyHalf({ roleCellSerial: { x } }: AiaPly): boolean {
    if (!this.statueCell) return false;
    return this.isSecondSect ? x < this.statueCell.x : x > this.statueCell.x;
  }

  private enemyBuilding(): AiaPly | undefined {
    return units().find((unit) => isBuilding(unit) && unit.roleModel.Hp > 0 && this.isOnEnemyHalf(unit));
  }

  private showTarget(target?: AiaPly): void {
    const picture = BUILDING_PICTURES[target ? templateOf(target) : SECTMonIID.ZMSS];
    setSprite(this.autoBtnLi[1].need('icon', Sprite), PICTURES + picture);
  }

  /** Health bar, name, and the mark of a building that may be attacked. */
  private dress(unit: AiaPly): void {
    if (!isOfSect(unit)) return;
    unit.plates.showHealthBar(true);
    if (!isBuilding(unit)) return;
    const isEnemys = this.isOnEnemyHalf(unit);
    const sect = SctM.I.gCurCityInfo?.Sects.find((each) => isOwnSect(each) !== isEnemys);
    if (sect && templateOf(unit) !== SECTMonIID.ZMSS) {
      unit.plates.userName = nameOf(sect) + (templateOf(unit) === SECTMonIID.ZZDX ? '宗主' : '');
      unit.plates.setNameColor(isEnemys ? ENEMY : OWN);
    }
    if (isEnemys) mark(unit, MARKER.name, MARKER.effect, MARKER.y);
  }

  protected unitEntered(unit: AiaPly): void {
    this.findStatue();
    this.dress(unit);
    if (isBuilding(unit) && this.isOnEnemyHalf(unit)) {
      this.showTarget(this.enemyBuilding());
      this.autoBtnLi[1].active = true;
    }
    if (this._autoBatState && this._findMonsIID) this.resume();
  }

  protected unitTapped(unit: AiaPly, { userID, isDelayLeave, d }: RoleM): void {
    if (MapMgr.I.mapAllMonster.get(userID) !== unit) return;
    if (RoleM.I.d.LifeState || d?.LifeState) MsgToast.Show('复活中...');
    else if (isDelayLeave) MsgToast.Show('挑战中...');
    else {
      this.resetWar();
      // The map itself walks to a tapped unit.
      this._prvFigMont = userID;
      this.arrived();
    }
  }

  protected tapEnded(unit: AiaPly, _: RoleM): void {
    this.stopAtGoods(unit);
  }

  protected arrived(): void {
    const unit = MapMgr.I.mapAllMonster.get(this._prvFigMont);
    if (unit?.unitType === MONSTER_TYPE.Goods && isInReach(unit))
      this.collect(unit, false, (id) => SctN.I.s_OpenBox(id));
  }

  /** Somebody may stand on the statue's court. */
  private walked(): void {
    const own = MapMove.I.meRole;
    if (!own || !this.AutoState.autoDX || !this._batCdState || this._prvFigMont || this._prvUserID) return;
    if (isAtStatue(own, this._MyPosState)) this.resume();
    // The way is barred, and a new walk would end at once.
    else this.searchAgain(SEARCH_AGAIN_MS, () => this.resume());
  }

  private markPrey(userId: number): void {
    for (const figure of MapMgr.I.mapAllRole.values()) figure.roleAttr?.getChildByName(PREY.name)?.destroy();
    const figure = MapMgr.I.mapAllRole.get(userId);
    if (figure) mark(figure, PREY.name, PREY.effect, MARKER.y);
  }

  private sayPrize({ ItemId, ItemNum }: proto.SectWarPrize): void {
    GainNews.I.list([{ IId: ItemId, N: ItemNum }]);
    MsgToast.Show(`获得${Config.I.Cfg_Item_Data[ItemId]?.Name ?? ''}x${ItemNum}`);
  }

  private flyPrizes({ Prize }: proto.S2CSectWarScorePrize): void {
    AiaCfg.I.showEffect(EFFECTS.score, this.topScoreAni);
    const [from, to] = [this.topScoreAni, this.temBag].map((node) =>
      this.prizeEffPan.toLocal(node.parent!.toWorld(node.position)),
    );
    const [first, second, last] = FLIGHT.scales;
    for (const { ItemId, ItemNum } of Prize) {
      BgItem.Show(this.prizeEffPan, ItemId, ItemNum, (cell) => {
        cell.scale = first;
        cell.position = from;
        const [x, y] = [from.x + randomNum(...FLIGHT.x), from.y + randomNum(...FLIGHT.y)];
        const scatter = act.parallel(act.scaleTo(0.7, second), act.moveTo(0.7, x, y, 'expoInOut'));
        const fly = act.sequence(act.moveTo(0.35, to.x, to.y, 'sineIn'), act.destroySelf());
        cell.runAction(act.sequence(scatter, act.parallel(act.scaleTo(1.5, last), fly)));
      });
    }
  }

  private decided(result: proto.S2CSectWarWinner): void {
    this.conclude((notice) => notice.setData2(result, result.NextTime));
  }
}

/** Both teams fight on the same court, but that of the second is measured from its own origin, in pixels of the map. */
const originOf = (team: number) => (team === 1 ? { x: 0, y: 0 } : { x: 8192, y: 4096 });

function isAtStatue({ roleCellSerial: { x, y } }: AiaPly, team: number): boolean {
  const { cellBlockX, cellBlockY } = MapCfg.I.MAP_CONFIG;
  const origin = originOf(team);
  return SctM.I.findRolePoint({ x: x * cellBlockX - origin.x, y: y * cellBlockY - origin.y }, team);
}

function mark(figure: AiaPly, name: string, effect: string, y: number): void {
  const { roleAttr } = figure;
  if (!roleAttr || roleAttr.getChildByName(name)) return;
  const holder = new Node(name);
  holder.y = y;
  roleAttr.addChild(holder);
  AiaCfg.I.showEffect(effect, holder, 'loop');
}
