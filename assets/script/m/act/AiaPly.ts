import { instantiate, isValid, Node, type TouchEvent, type Vec2, type WrapMode } from '#engine';
import { ACTION_DIRECT, ACTION_RES_TYPE, ACTION_TYPE } from '#m/cfg/AiaCfg';
import type { RoleParts } from '#m/cfg/CfgPse';
import { Config } from '#m/cfg/Config';
import { MapCfg } from '#m/cfg/MapCfg';
import { ResMgr } from '#m/mgr/ResMgr';
import { RoleM } from '#m/mgr/RoleM';
import type { RoleAttrs } from '#m/mgr/RoleMD';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { UI_PH } from '#m/ui/UICfg';
import { Tool } from '#m/uts/Tool';
import { ActorTimers } from './ActorTimers';
import type { Callback, ResId } from './AiaBse';
import type { AiaCom } from './AiaCom';
import { AiaPyC } from './AiaPyC';
import { Companions } from './figure/Companions';
import { FigureMarks } from './figure/FigureMarks';
import { FigurePlates } from './figure/FigurePlates';
import { FigurePose } from './figure/FigurePose';
import { FigureStates } from './figure/FigureStates';
import { FigureWalk } from './figure/FigureWalk';
import { ORDER } from './figure/layers';
import { Outfit } from './figure/Outfit';
import { isRunning } from './poses';

/** What a tap on a figure starts. */
export enum FightType {
  None = 0,
  /** Shows the button with which a player is challenged. */
  Player = 1,
  Fight = 2,
  Talk = 3,
}

const RETARGET_SECONDS = 0.2;
const CLOTHES_ONLY_SUIT = 2;

/** A whole figure on the map, in a battle or in a panel. What it wears, shows and does is kept by its members. */
export class AiaPly extends Node {
  /** Holds the parts that turn with the figure. */
  readonly body = new Node('body');
  readonly timers = new ActorTimers(this);
  readonly outfit = new Outfit(this);
  readonly pose = new FigurePose(this);
  readonly plates = new FigurePlates(this);
  readonly marks = new FigureMarks(this);
  readonly states = new FigureStates(this);
  readonly walking = new FigureWalk(this);
  readonly companions = new Companions(this);
  /** The head-up node. It and all its pieces are null until its prefab is in. */
  roleAttr: Node | null = null;

  isUsed = true;
  /** A monster that the client made up. */
  isVM = false;
  /** The figure stands for no player on the map. */
  hidePart = false;
  /** The player does not want to see it. */
  isRefused = false;
  /** The monster's `MONSTER_TYPE`, and its kind as the server names it. */
  unitType = 0;
  MT = 0;
  exmTmpScale = 1;
  fightType: FightType = FightType.None;
  /** Whether the role walks up to this figure before it fights. */
  walkType = true;

  // The state of a battle unit.
  fightUnitType = 0;
  fightI = 0;
  charm = false;
  reviveState = false;

  /** The next figure of the chain that runs behind this one, and the one before. */
  follower: AiaPly | null = null;
  followerFarther: AiaPly | null = null;
  /** The cell on which the figure stands. */
  roleCellSerial: Vec2 = { x: 0, y: 0 };

  _roleModel: RoleM | null = null;
  private blankModel: RoleM | null = null;
  private awaitingHeadUp: (() => void)[] = [];

  constructor(
    resourceID: ResId,
    resourceType: ACTION_RES_TYPE,
    direct: number = ACTION_DIRECT.DEFAULT,
    action = ACTION_TYPE.STAND,
    public ignoreSettingShow = true,
    readonly isFightAnima = false,
  ) {
    super('figure');
    this.transient = true;
    this.addChild(this.body, ORDER.body);
    this.addComponent(AiaPyC).pNode = this;
    this.outfit.initAiaCom(resourceID, resourceType, direct, action);
    ResMgr.I.getPrefab(UI_PH.Player, (prefab) => this.bindHeadUp(instantiate(prefab)), this);
    this.refreshLayer();
  }

  /** The body. */
  get role(): AiaCom {
    return this.outfit.role;
  }

  /** A blank one until `setRoleModel`. */
  get roleModel(): RoleM {
    if (this._roleModel) return this._roleModel;
    this.blankModel ??= new RoleM();
    return this.blankModel;
  }

  /** The first model is adopted; after that, records are copied into it. */
  setRoleModel(model: RoleM | RoleAttrs): void {
    const isModel = model instanceof RoleM;
    const record = isModel ? model.d : model;
    if (this._roleModel) Object.assign(this._roleModel.d, record);
    else this._roleModel = isModel ? model : Object.assign(this.roleModel, { d: record });
    this._roleModel.userID = isModel ? model.userID : record.UserId;
    this.plates.showHealth(false);
  }

  /** Null clears the health; the next value is then the full health, and every later one damage. */
  get hp(): number {
    return Math.max(0, this.roleModel.d.NowHp);
  }

  set hp(value: number | null) {
    const { d } = this.roleModel;
    const before = d.NowHp;
    if (value === null) {
      d.NowHp = -1;
      return;
    }
    if (before < 0) d.Hp = value;
    const left = before < 0 ? value : before - value;
    d.NowHp = left < 1 ? 0 : Math.min(left, d.Hp);
    this.plates.showHealth(before !== 0);
  }

  /** The own role, or one of its followers. */
  get isOwn(): boolean {
    const { UserId } = this.roleModel.d;
    return UserId !== 0 && UserId === RoleM.I.userID;
  }

  /** Whether the display switches apply. Followers are made with the default flags, yet belong to their leader. */
  get obeysSwitches(): boolean {
    return !this.isOwn && (this.followerFarther !== null || this.followsSettings);
  }

  /** Whether the flags of the client switches apply. */
  get obeysFlags(): boolean {
    return this.followsSettings || this.obeysSwitches;
  }

  get rides(): boolean {
    return this.outfit.isRide;
  }

  /** Null keeps the action or the facing. A rider plays the riding form of an action. */
  playAction(
    action: ACTION_TYPE | null,
    direct: number | null = null,
    wrapMode: WrapMode = 'loop',
    endCallback: Callback = null,
    context: unknown = null,
  ): void {
    if (this.isValid) this.pose.play(action, direct, wrapMode, endCallback, context);
  }

  /** Changes the body a moment later, so that several quick changes end in one load. */
  refreshAnima(
    resourceID: ResId,
    resourceType: ACTION_RES_TYPE,
    direct: number | null = null,
    action: ACTION_TYPE | null = null,
  ): void {
    this.isUsed = true;
    this.timers.after('retarget', RETARGET_SECONDS, () => {
      this.role.reset(resourceID, resourceType, direct, action);
      this.outfit.applySwitches();
      this.refreshLayer();
    });
    const suit = Config.I.Cfg_SkinSuit_Data[this.roleModel.d.Show_Role_Skin_Suit];
    const { role } = this;
    if (suit && suit.Type !== CLOTHES_ONLY_SUIT && !isRunning(role.resourceAction)) role.playAction(ACTION_TYPE.STAND);
    role.opacity = 255;
  }

  refreshLayer(): void {
    this.pose.refreshLayer();
  }

  /** The pose for panels. */
  get changeToShow(): boolean {
    return this.pose.isShowStatus;
  }

  set changeToShow(show: boolean) {
    this.pose.delayChangeToShow(show);
  }

  /** Shows everything of a role's part record but the dragon, which depends on the map. */
  dress(parts: Partial<RoleParts> & { roleResID: number }): void {
    const { outfit, plates } = this;
    const [id, kind] = parts.roleResIDJXSC
      ? [parts.roleResIDJXSC, ACTION_RES_TYPE.PET]
      : [parts.roleResID, ACTION_RES_TYPE.ROLE];
    this.refreshAnima(id, kind);
    outfit.initAnimaData(parts);
    outfit.kingWingResID = parts.kingWingResID;
    outfit.taoismID = parts.taoismResID;
    outfit.trumpResID = parts.preciousResID;
    outfit.soulResID = parts.soulResID;
    if (parts.multTitleResID) plates.setMultipleTitle(parts.multTitleResID);
    else plates.title = parts.titleResID ?? [];
  }

  /** A double with the same body, gear and pose. */
  cloneAia(): AiaPly {
    const { role, weapon, horse, circle, wing, trump } = this.outfit;
    const { resourceID, resourceType, resourceDirect, resourceAction } = role;
    const double = new AiaPly(resourceID, resourceType, resourceDirect, resourceAction, true, this.isFightAnima);
    const idOf = (part: AiaCom | null) => Number(part?.resourceID ?? 0);
    double.outfit.initAnimaData({
      weaponResID: idOf(weapon),
      horseResID: idOf(horse),
      circleResID: idOf(circle),
      wingResID: idOf(wing),
    });
    double.outfit.trumpResID = idOf(trump);
    return double;
  }

  /** Hides or shows the whole figure. */
  showHide(visible: boolean): void {
    this.active = visible;
  }

  /** A refused player is a silhouette, and holds no sheets. */
  cleanAndRefuse(refuse: boolean): void {
    if (this.isRefused === refuse) return;
    this.isRefused = refuse;
    this.outfit.applySwitches();
    this.withHeadUp(() => this.plates.showRefusal());
  }

  addToMap(cellX: number, cellY: number): void {
    this.resetMapPos(cellX, cellY);
    this.addToMapByOffset(this.position);
  }

  /** At a position of the actor layer. */
  addToMapByOffset(offset: Vec2): void {
    this.position = offset;
    MapCfg.I.actionLayer?.addChild(this);
    if (isValid(this.follower) && this.follower.parent !== this.parent) this.follower.addToMapByOffset(offset);
  }

  resetMapPos(cellX: number, cellY: number): void {
    this.roleCellSerial = { x: cellX, y: cellY };
    this.position = MapCfg.I.getPosByCell(cellX, cellY);
    // A step that was aimed from the old place would miss its cell.
    this.walking.moveToCellSerial = null;
  }

  /** The chain behind this figure, nearest first. */
  get followers(): AiaPly[] {
    const chain: AiaPly[] = [];
    for (let link = this.follower; isValid(link); link = link.follower) chain.push(link);
    return chain;
  }

  set clickEnabled(enabled: boolean) {
    this.withHeadUp(() => {
      this.roleAttr?.off('touchend');
      if (enabled) this.roleAttr?.on('touchend', this.onTap, this);
      else this.off('touchstart');
    });
  }

  /** Gives back the sheets of all parts and stops the figure's timers. */
  doRelease(destroyToo = false): void {
    this.timers.clear();
    this.outfit.release(destroyToo);
  }

  override release(destroyToo = false): void {
    this.doRelease(destroyToo);
    if (destroyToo) this.destroy();
  }

  /** Runs now, or when the head-up node has come. */
  withHeadUp(work: () => void): void {
    if (this.roleAttr) work();
    else this.awaitingHeadUp.push(work);
  }

  /** Hands over a new instance, provided that it is still wanted when its prefab has come. */
  spawn(path: string, isWanted: () => boolean, place: (node: Node) => void): void {
    ResMgr.I.getPrefab(path, (prefab) => isWanted() && place(instantiate(prefab)), this);
  }

  private get followsSettings(): boolean {
    return !this.ignoreSettingShow && !this.pose.isShowStatus;
  }

  private bindHeadUp(root: Node): void {
    this.roleAttr = root;
    this.addChild(root, ORDER.headUp);
    for (const member of [this.plates, this.marks, this.states]) member.initLayout(root);
    for (const work of this.awaitingHeadUp.splice(0)) work();
  }

  private onTap(touch: TouchEvent): void {
    touch.stopPropagation();
    const map = MapCfg.I;
    const { roleModel, fightType } = this;
    map.clickRole = null;
    if (map.playerBtn) map.playerBtn.active = false;
    E.I.onE(EId.On_CLICK_CHACTER, this, roleModel);
    if (fightType === FightType.Player) {
      map.clickRole = this;
      if (map.playerBtn) {
        map.playerBtn.active = true;
        map.playerBtn.position = this.position;
      }
    } else if (fightType !== FightType.None) {
      Tool.I.log(`点击物体[${roleModel.userID}]`);
      const id = fightType === FightType.Fight ? EId.On_CHACT_CLICK : EId.On_CHACT_CLICK_WALK;
      E.I.onE(id, this.role.resourceType, roleModel, this.walkType);
    }
    E.I.onE(EId.On_CLICK_CHACTER_END, this, roleModel);
  }
}
