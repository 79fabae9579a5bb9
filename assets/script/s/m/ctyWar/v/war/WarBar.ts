import { instantiate, Label, type Node, Sprite } from '#engine';
import type { AiaPly } from '#m/act/AiaPly';
import { MONSTER_TYPE } from '#m/cfg/battleKinds';
import type { List } from '#m/cmp/List';
import { MapMgr } from '#m/mgr/MapMgr';
import { RoleM } from '#m/mgr/RoleM';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { MsgToast } from '#m/ui/MsgToast';
import { Views } from '#m/ui/Views';
import { Now } from '#m/uts/serverClock';
import { setSprite } from '#m/uts/sprites';
import { setItemIcon } from '#s/com/item/itemIcon';
import type { TimeDw } from '#s/com/TimeDw';
import { PriceTag } from '#s/com/v/PriceTag';
import { SceneOverlay } from '#s/com/v/SceneOverlay';
import { goFor, isInReach, unitsByDistance } from '#s/com/v/sceneTargets';
import { ensure } from '#s/m/bag/costs';
import { isDown, standStill } from '#s/m/boss/roleInScene';
import type { AutoFightBtn } from '#s/m/boss/v/com/AutoFightBtn';
import type { CltPro } from '#s/m/com/v/CltPro';
import type { S2CCityWNearby, S2CUpMonsterInfo, WarEnemy } from '#types/proto';
import { type CdCost, collectSeconds } from '../../warRules';
import { CWNte } from './CWNte';
import { CwPHed } from './CwPHed';

/** What differs between the two wars. */
export interface WarTerms {
  model: { clearCDCheckState: boolean };
  cost: CdCost;
  clearCd(): void;
  leave(): void;
  /** The toast of a hunt that finds nobody, and the pause before it tries again. */
  nobody: string;
  huntAgainMs: number;
  /** An enemy in a new list ends that pause. */
  huntsOnSight?: boolean;
}

export interface ScoreRow {
  name: string;
  score: string;
  isOwn: boolean;
}

const PICTURES = 'i/m/ctyWar/img_zhengduo';
const BEGUN_MS = 2000;
const AFTER_FIGHT_MS = 500;
const NEAREST = 4;
const SIDE_COLORS = { own: '#46ff69', other: '#ffb9a8' };

/** Base of the controls over a war map: countdowns, scores, the hunt for enemies with its cool-down, collecting, revival. */
export abstract class WarBar extends SceneOverlay {
  goBack!: Node;
  autoFtAni!: AutoFightBtn;
  battleCD!: Node;
  batCDTime!: TimeDw;
  clearCDBtn!: Node;
  maskClick!: Node;
  CountDownSpr!: Sprite;
  CountDownLab!: TimeDw;
  FamilyScroe!: Node;
  playerScroll!: List;
  cltPro!: CltPro;
  reviveNd!: Node;
  leftPan!: Node;
  leftOpBtn!: Node;

  protected _batCdState = true;
  protected _playerDataList: readonly WarEnemy[] = [];
  protected _prvUserID = 0;
  /** The unit that is being walked to. */
  protected _prvFigMont = 0;

  /** When the countdown to the end of the layer shows. */
  protected ending: { start: number; end: number } | null = null;

  private hunts = false;
  /** Nobody was found to fight, and the search will begin again. */
  protected nextSearch: ReturnType<WarBar['after']> | null = null;

  protected abstract get terms(): WarTerms;
  /** Sends the role to what the war's own modes choose. */
  protected abstract runModes(): void;
  protected abstract get hasModeOn(): boolean;
  /** The switch for whatever the war is about now. */
  protected abstract switchAuto(on: boolean): void;
  /** The role is on the map, and all that stands there is known. */
  protected abstract entered(): void;
  protected abstract unitEntered(unit: AiaPly): void;
  protected abstract unitTapped(unit: AiaPly, role: RoleM): void;
  /** The map has begun to walk to the unit that was tapped. */
  protected abstract tapEnded(unit: AiaPly, role: RoleM): void;
  /** Beside the unit that was walked to. */
  protected abstract arrived(): void;

  get autoUserBat(): boolean {
    return this.hunts;
  }

  /** Switching it on again restarts the hunt. */
  set autoUserBat(on: boolean) {
    this.hunts = on;
    this.showSwitch();
    this.hunt();
  }

  protected get isBusy(): boolean {
    return RoleM.I.isSimpleFit || RoleM.I.isFighting || isDown();
  }

  override onLoad(): void {
    const { pay, numb } = this.terms.cost;
    setItemIcon(this.battleCD.need('SpriteProp', Sprite), pay, true);
    PriceTag.Show(this.battleCD.need('LabelProp', Label), pay, numb);
    this.autoFtAni.attack = () => this.resume();
    this.autoFtAni.onSwitch = (on) => this.switchAuto(on);
    this.addE(EId.On_InitMonsterToMap, this.entered);
    this.addE(EId.On_MonsterEnterMap, this.unitEntered);
    this.addE(EId.On_CLICK_CHACTER, this.unitTapped);
    this.addE(EId.On_CLICK_CHACTER_END, this.tapEnded);
    this.addE(EId.On_CityWMoveEnd, this.arrived);
    this.addE(EId.On_CityWNearbyTar, this.showNearby);
    this.addE(EId.On_CityWNearbyItem, this.attackChosen);
    this.addE(EId.On_CityWFightEnd, ({ Score }) => this.sayGain(Score));
    this.addE(EId.On_RoleAttr_Change, (changed) => 'ReviveTime' in changed && this.showLife());
    this.addE(EId.On_SIMFIGHT_STAR, () => this.cltPro.hide());
    this.addE(EId.On_SIMFIGHT_END, this.fightEnded);
    this.addE(EId.On_MonsterLeaveMap, this.unitGone);
    this.addE(EId.On_UptMonsterInfo, this.unitHurt);
    this.addE(EId.On_Click_Ground, (byPlayer) => byPlayer && this.dropModes());
    E.I.addE(EId.On_CityWarLeave, this.left, this);
  }

  override start(): void {
    if (this.isHere) this.entered();
  }

  /** The lobby hides the controls during a long fight. */
  override onEnable(): void {
    if (this.isHere) this.scheduleOnce(this.showLife, 0);
  }

  override uptPerS(): void {
    if (!this.ending || Now() < this.ending.start || !this.isHere) return;
    if (Now() < this.ending.end) this.countToEnd(this.ending.end);
    this.ending = null;
  }

  flipLeft(): void {
    this.leftOpBtn.active = this.leftPan.active;
    this.leftPan.active = !this.leftPan.active;
  }

  renderEnemy(item: Node, index: number): void {
    item.need('', CwPHed).setData(this._playerDataList[index]);
  }

  askToClearCd(): void {
    const { model, cost, clearCd } = this.terms;
    if (model.clearCDCheckState) clearCd();
    else if (ensure({ id: cost.pay, num: cost.numb }))
      Views.RcdTip.Offer(`是否确认消耗${cost.payName}清除挑战CD？`, (ticked) => {
        model.clearCDCheckState = ticked;
        clearCd();
      });
  }

  protected leave(): void {
    if (RoleM.I.isSimpleFit || RoleM.I.isFighting) MsgToast.Show('正在战斗中，无法退出场景');
    else this.terms.leave();
  }

  /** Goes on with what is switched on, unless the player is collecting. */
  protected resume(): void {
    if (!this.isHere || this.isBusy || this.maskClick.active || this.cltPro.node.active) return;
    if (this.hunts && !this.nextSearch) this.hunt();
    if (!this.hunts || !this._prvUserID) this.runModes();
  }

  /** Switches everything automatic off, and lets the role walk on. */
  protected dropModes(): void {
    this.hunts = false;
    this._prvUserID = this._prvFigMont = 0;
    this.cancelSearch();
    this.cltPro.hide();
    this.showSwitch();
  }

  protected resetWar(): void {
    this.dropModes();
    standStill();
  }

  /** The city has a winner. */
  protected conclude(show: (notice: CWNte) => void): void {
    this.resetWar();
    this.ending = null;
    CWNte.Show(show);
  }

  protected left(): void {
    this.ending = null;
    this.dropModes();
    this.showNearby(null);
    this.setCd(0);
    this.reviveNd.active = false;
  }

  protected showSwitch(): void {
    this.autoFtAni.set(this.hunts || this.hasModeOn);
  }

  /** One of the nearest, so that a crowd spreads out. */
  protected chooseUnit(qualifies: (unit: AiaPly) => boolean): AiaPly | undefined {
    const nearest = unitsByDistance(qualifies).slice(0, NEAREST);
    return nearest[Math.floor(Math.random() * nearest.length)];
  }

  protected chooseEnemy(): AiaPly | undefined {
    return this._playerDataList
      .flatMap(({ Id }) => MapMgr.I.getCharacter(Id) ?? [])
      .find(({ roleModel }) => !roleModel.d.LifeState && !roleModel.isSimpleFit);
  }

  protected sendTo(unit: AiaPly): void {
    this._prvFigMont = unit.roleModel.userID;
    goFor(unit);
  }

  protected collect(unit: AiaPly, prepares: boolean, take: (unitId: number) => void): void {
    const { userID, userTemplateID } = unit.roleModel;
    const done = () => {
      take(userID);
      this.cltPro.hide();
    };
    if (!this.cltPro.node.active) this.cltPro.init(collectSeconds(userTemplateID), done, 0, null, prepares);
  }

  protected collected({ Tag, Score }: { Tag: number; Score: number }): void {
    if (!Tag) this.sayGain(Score);
    this.resume();
  }

  /** Calls off the map's walk where the tap needed none. Players have no unit type. */
  protected stopAtGoods(unit: AiaPly): void {
    if (unit.unitType && unit.unitType !== MONSTER_TYPE.Monster && isInReach(unit)) standStill();
  }

  protected sayGain(score: number): void {
    if (score) MsgToast.Show(`积分+${score}`);
  }

  protected showScores(rows: readonly ScoreRow[], holder = this.FamilyScroe): void {
    while (holder.childrenCount < rows.length) holder.addChild(instantiate(holder.children[0]));
    for (const [index, node] of holder.children.entries()) {
      const row = rows.at(index);
      node.active = Boolean(row);
      if (!row) continue;
      for (const key of ['name', 'score'] as const) {
        const label = node.need(key, Label);
        label.string = row[key];
        label.node.color = row.isOwn ? SIDE_COLORS.own : SIDE_COLORS.other;
      }
    }
  }

  protected showNearby(nearby: S2CCityWNearby | null): void {
    this._playerDataList = this.listed(nearby?.State === 1 ? nearby.Items : []);
    this.playerScroll.numItems = this._playerDataList.length;
    const prey = this._prvUserID;
    if (nearby?.Items.some(({ Id }) => Id === prey)) return;
    this._prvUserID = 0;
    if (!this.hunts || nearby?.State !== 1 || this.isBusy) return;
    if (!prey && !(this.terms.huntsOnSight && this.chooseEnemy())) return;
    standStill();
    this.cancelSearch();
    this.resume();
  }

  /** Those in the list of enemies. */
  protected listed(enemies: readonly WarEnemy[]): readonly WarEnemy[] {
    return enemies;
  }

  /** Quietly, what is switched on isn't asked to go on. */
  protected setCd(end: number, isQuiet = false): void {
    this._batCdState = end <= Now();
    this.battleCD.active = !this._batCdState;
    if (!this._batCdState) this.batCDTime.stTime(Now(), end, () => this.setCd(0));
    else if (!isQuiet) this.resume();
  }

  protected countToStart(start: number, begin: () => void): void {
    const waits = Now() < start;
    this.maskClick.active = this.CountDownSpr.node.active = this.CountDownLab.node.active = waits;
    if (!waits) {
      begin();
      return;
    }
    setSprite(this.CountDownSpr, `${PICTURES}kaishidaojishi`);
    this.CountDownLab.stTime(Now(), start, () => {
      this.maskClick.active = this.CountDownLab.node.active = false;
      begin();
      setSprite(this.CountDownSpr, `${PICTURES}kaishi`);
      this.after(BEGUN_MS, () => (this.CountDownSpr.node.active = false));
    });
  }

  protected countToEnd(end: number): void {
    const show = (shown: boolean) => (this.CountDownSpr.node.active = this.CountDownLab.node.active = shown);
    show(true);
    setSprite(this.CountDownSpr, `${PICTURES}jieshudaojishi`);
    this.CountDownLab.stTime(Now(), end, () => show(false));
  }

  private hunt(): void {
    this.cancelSearch();
    if (this.isBusy || !this.isHere) return;
    if (!this.hunts) {
      standStill();
    } else if (!this._batCdState) {
      MsgToast.Show('挑战CD中...');
      this.autoUserBat = false;
    } else {
      const enemy = this.chooseEnemy();
      this._prvUserID = enemy?.roleModel.userID ?? 0;
      if (enemy) {
        goFor(enemy);
        return;
      }
      MsgToast.Show(this.terms.nobody);
      this.searchAgain(this.terms.huntAgainMs, () => this.resume());
    }
  }

  protected searchAgain(ms: number, search: () => void): void {
    this.cancelSearch();
    this.nextSearch = this.after(ms, () => {
      this.nextSearch = null;
      search();
    });
  }

  private unitHurt({ Id, LifeState }: S2CUpMonsterInfo): void {
    if (LifeState) this.unitGone(Id);
  }

  private unitGone(unitId: number): void {
    if (unitId !== this._prvFigMont) return;
    this._prvFigMont = 0;
    this.cltPro.hide();
    if (!this.isBusy) standStill();
    this.resume();
  }

  protected cancelSearch(): void {
    this.cancel(this.nextSearch);
    this.nextSearch = null;
  }

  protected attackChosen({ Id }: WarEnemy): void {
    if (this.maskClick.active) return;
    if (!this._batCdState) {
      MsgToast.Show('挑战CD中...');
      return;
    }
    this.resetWar();
    const figure = MapMgr.I.getCharacter(Id);
    if (!figure) return;
    if (figure.roleModel.d.LifeState) MsgToast.Show('该玩家正在复活中...');
    else if (figure.roleModel.isSimpleFit) MsgToast.Show('该玩家正在战斗中...');
    else goFor(figure);
  }

  protected fightEnded(): void {
    this._prvUserID = 0;
    if (isDown()) this.showLife();
    else this.after(AFTER_FIGHT_MS, () => this.resume());
  }

  protected showLife(): void {
    const { isSimpleFit, isFighting, d } = RoleM.I;
    if (isSimpleFit || isFighting) return;
    this.reviveNd.active = Boolean(d.LifeState && d.ReviveTime);
    if (this.reviveNd.active) {
      this.cltPro.hide();
    } else if (!isDown()) {
      E.I.onE(EId.On_LobyUIBgActive, false);
      this.resume();
    }
  }
}
