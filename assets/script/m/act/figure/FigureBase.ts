import { instantiate, isValid, Node, type ProgressBar } from '#engine';
import { ACTION_RES_TYPE, type ACTION_TYPE, AiaCfg, STEPB } from '#m/cfg/AiaCfg';
import { MapCfg } from '#m/cfg/MapCfg';
import { ResMgr } from '#m/mgr/ResMgr';
import { RoleM } from '#m/mgr/RoleM';
import { ActorTimers } from '../ActorTimers';
import type { ResId } from '../AiaBse';
import { AiaCom } from '../AiaCom';
import { AiaPyC } from '../AiaPyC';
import { ORDER, PART_NAMES, type PartName, type WornName } from './layers';

/** The switch that hides a part of other players, beside `PBOP`, which hides them all. */
const HIDDEN_BY: Partial<Record<PartName, STEPB>> = {
  wing: STEPB.PBWING,
  kingWing: STEPB.PBWING,
  taoism: STEPB.PBWING,
  trump: STEPB.PBFB,
  wingMan: STEPB.PBFB,
  circle: STEPB.PBFZ,
  awaken: STEPB.PBOP,
  soul: STEPB.PBOP,
};
/** The flag of the client switches without which a part does not show, on the own figure either. */
const SHOWN_BY: Partial<Record<PartName, Extract<keyof MapCfg, `settingIsShow${string}`>>> = {
  wing: 'settingIsShowWing',
  kingWing: 'settingIsShowWing',
  circle: 'settingIsShowCricle',
  fairy: 'settingIsShowFairy',
  wingMan: 'settingIsShowFairy',
  soul: 'settingIsShowMonsterSoul',
};
/** What a refused figure goes without. Its wings have a switch of their own. */
const REFUSED_WITH_FIGURE: readonly PartName[] = ['role', 'weapon', 'horse', 'horseHead', 'circle', 'soul'];

/** The first layer of `AiaPly`: whose figure it is, which parts it has, and which of them the player wants to see. */
export abstract class FigureBase extends Node {
  /** Holds the parts that turn with the figure. */
  readonly body = new Node('body');
  role!: AiaCom;
  weapon: AiaCom | null = null;
  horse: AiaCom | null = null;
  horseHead: AiaCom | null = null;
  wing: AiaCom | null = null;
  circle: AiaCom | null = null;
  trump: AiaCom | null = null;
  soul: AiaCom | null = null;
  fairy: AiaCom | null = null;
  wingMan: AiaCom | null = null;
  taoism: AiaCom | null = null;
  kingWing: AiaCom | null = null;
  awaken: AiaCom | null = null;
  marssoul: AiaCom | null = null;
  childFlash: AiaCom | null = null;
  beast: AiaCom | null = null;
  dragon: AiaCom | null = null;
  /** The parts that take the figure's action and facing. */
  animaArray: AiaCom[] = [];

  /** The head-up node. It and all its pieces are null until its prefab is in. */
  roleAttr: Node | null = null;
  healthBar: ProgressBar | null = null;
  imageTitle: Node | null = null;
  /** The silhouette that stands in for a refused figure. */
  roleDouble: Node | null = null;
  shadow: Node | null = null;

  isUsed = true;
  /** A monster that the client made up. */
  isVM = false;
  isRide = false;
  isShowStatus = false;
  /** The figure stands for no player on the map. */
  hidePart = false;
  /** The monster's `MONSTER_TYPE`, and its kind as the server names it. */
  unitType = 0;
  MT = 0;
  initScale = 1;
  exmTmpScale = 1;

  // The state of a battle unit.
  fightUnitType = 0;
  fightI = 0;
  canRelive = false;
  charm = false;
  reviveState = false;
  isProtect = false;

  protected readonly timers = new ActorTimers(this);
  protected isRefused = false;
  protected _roleModel: RoleM | null = null;
  private blankModel: RoleM | null = null;
  private awaitingHeadUp: (() => void)[] = [];

  constructor(
    public ignoreSettingShow: boolean,
    readonly isFightAnima: boolean,
  ) {
    super('figure');
    this.transient = true;
    this.addChild(this.body, ORDER.body);
    this.addComponent(AiaPyC).pNode = this;
  }

  /** A blank one until `setRoleModel`. */
  get roleModel(): RoleM {
    if (this._roleModel) return this._roleModel;
    this.blankModel ??= new RoleM();
    return this.blankModel;
  }

  /** The own role, or one of its followers. */
  get isOwn(): boolean {
    const { UserId } = this.roleModel.d;
    return UserId !== 0 && UserId === RoleM.I.userID;
  }

  /** Calls back once the body shows, or cannot be had. */
  whenReady(callback: () => void): void {
    this.role.whenReady(callback);
  }

  /** Hides or shows the whole figure. */
  showHide(visible: boolean): void {
    this.active = visible;
  }

  setAnimaArray(visible: boolean): void {
    for (const part of this.animaArray) part.active = visible;
  }

  /** The playing speed of all parts, from their next action on. */
  setFPSRate(rate: number): void {
    for (const name of PART_NAMES) this[name]?.changeSpeed(rate);
  }

  /** A refused player is a silhouette, and holds no sheets. */
  cleanAndRefuse(refuse: boolean): void {
    if (this.isRefused === refuse) return;
    this.isRefused = refuse;
    this.applySwitches();
    this.withHeadUp(() => this.showRefusal());
  }

  /** Gives back the sheets of all parts and stops the figure's timers. */
  doRelease(destroyToo = false): void {
    this.timers.clear();
    for (const name of PART_NAMES) this[name]?.release(destroyToo);
    for (const part of this.animaArray.splice(0)) part.destroy();
  }

  override release(destroyToo = false): void {
    this.doRelease(destroyToo);
    if (destroyToo) this.destroy();
  }

  protected abstract showRefusal(): void;

  /** Whether the display switches apply. */
  protected get obeysSwitches(): boolean {
    return !this.ignoreSettingShow && !this.isShowStatus && !this.isOwn;
  }

  /** Whether the flags of the client switches apply. */
  protected get obeysFlags(): boolean {
    return this.obeysSwitches || (!this.ignoreSettingShow && !this.isShowStatus);
  }

  protected isSwitchedOff(id: STEPB): boolean {
    return (AiaCfg.I.setting(STEPB.PBOP) || AiaCfg.I.setting(id)) && this.obeysSwitches;
  }

  /** The one place that decides which parts are refused, so that no rule undoes another. */
  applySwitches(): void {
    for (const name of PART_NAMES) {
      const part = this[name];
      if (part) part.cleanAndRefuse = this.refuses(name);
    }
  }

  /** Makes the part, or turns the one that is worn into another. */
  protected wear(name: WornName, id: ResId, kind: ACTION_RES_TYPE, direct: number, action: ACTION_TYPE): AiaCom {
    const worn = this[name];
    if (!isValid(worn)) {
      const part = this.makePart(name, id, kind, direct, action);
      this[name] = part;
      return part;
    }
    if (String(worn.resourceID) !== String(id)) {
      worn.active = true;
      worn.reset(id, kind, direct, action);
    }
    return worn;
  }

  protected makePart(name: PartName, id: ResId, kind: ACTION_RES_TYPE, direct: number, action: ACTION_TYPE): AiaCom {
    const speed = this.role?.frameSetRate;
    const part = new AiaCom(id, kind, direct, action, 'loop', null, null, this.isFightAnima, speed);
    part.cleanAndRefuse = this.refuses(name);
    if (name === 'beast' || name === 'dragon') this.addChild(part, ORDER.body, name);
    else this.body.addChild(part, 0, name);
    return part;
  }

  protected takeOff(name: WornName): void {
    const part = this[name];
    if (!part) return;
    part.destroy();
    this[name] = null;
    this.animaArray = this.animaArray.filter((other) => other !== part);
  }

  /** Runs now, or when the head-up node has come. */
  protected withHeadUp(work: () => void): void {
    if (this.roleAttr) work();
    else this.awaitingHeadUp.push(work);
  }

  protected headUpArrived(): void {
    for (const work of this.awaitingHeadUp.splice(0)) work();
  }

  /** Hands over a new instance, provided that it is still wanted when its prefab has come. */
  protected spawn(path: string, isWanted: () => boolean, place: (node: Node) => void): void {
    ResMgr.I.getPrefab(path, (prefab) => isWanted() && place(instantiate(prefab)), this);
  }

  private refuses(name: PartName): boolean {
    if (this.isRefused && REFUSED_WITH_FIGURE.includes(name)) return true;
    const isPetCircle = name === 'circle' && this.role.resourceType === ACTION_RES_TYPE.PET;
    const flag = isPetCircle ? 'settingIsShowPetCricle' : SHOWN_BY[name];
    if (flag && !MapCfg.I[flag] && this.obeysFlags) return true;
    const id = HIDDEN_BY[name];
    return id !== undefined && this.isSwitchedOff(id);
  }
}
