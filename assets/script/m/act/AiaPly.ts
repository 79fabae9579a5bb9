import { instantiate, isValid, type TouchEvent, type WrapMode } from '#engine';
import { ACTION_DIRECT, ACTION_RES_TYPE, ACTION_TYPE, AiaCfg, STEPB } from '#m/cfg/AiaCfg';
import type { FollowerParts, RoleParts } from '#m/cfg/CfgPse';
import { MapCfg } from '#m/cfg/MapCfg';
import { ResMgr } from '#m/mgr/ResMgr';
import { RoleM } from '#m/mgr/RoleM';
import type { RoleAttrs } from '#m/mgr/RoleMD';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { UI_PH } from '#m/ui/UICfg';
import { Tool } from '#m/uts/Tool';
import type { ResId } from './AiaBse';
import type { PartId } from './figure/FigureParts';
import { FigureWalk } from './figure/FigureWalk';
import { ORDER } from './figure/layers';
import { isMirrored, isRunning } from './poses';

/** What a tap on a figure starts. */
export enum FightType {
  None = 0,
  /** Shows the button with which a player is challenged. */
  Player = 1,
  Fight = 2,
  Talk = 3,
}

const { STAND, RUN, SHOWA } = ACTION_TYPE;
const { PET, ROLE } = ACTION_RES_TYPE;
const SAME_FACING = 999;
const DOG_X = 50;
/** The parts by which two followers are told apart. */
const FOLLOWER_PARTS = [
  'horse',
  'circle',
  'soul',
  'fairy',
  'trump',
  'wingMan',
  'marssoul',
  'childFlash',
  'dragon',
] as const;

/** A whole figure on the map, in a battle or in a panel: body, gear, companions, head-up display and followers. */
export class AiaPly extends FigureWalk {
  fightType: FightType = FightType.None;
  /** Whether the role walks up to this figure before it fights. */
  walkType = true;
  /** Figures that the battle scene makes: one at this unit's back, one in its place. */
  backPart: AiaPly | null = null;
  ghostPart: AiaPly | null = null;
  lenX = 70;
  lenY = 5;

  private _dog: AiaPly | null = null;

  constructor(
    resourceID: ResId,
    resourceType: ACTION_RES_TYPE,
    direct: number = ACTION_DIRECT.DEFAULT,
    action = STAND,
    ignoreSettingShow = true,
    isFight = false,
  ) {
    super(ignoreSettingShow, isFight);
    this.offsetRole(resourceID);
    this.initAiaCom(resourceID, resourceType, direct, action);
    ResMgr.I.getPrefab(
      UI_PH.Player,
      (prefab) => {
        this.initLayout(instantiate(prefab));
        this.headUpArrived();
      },
      this,
    );
    this.refreshLayer();
  }

  set clickEnabled(enabled: boolean) {
    this.withHeadUp(() => {
      this.roleAttr?.off('touchend');
      if (enabled) this.roleAttr?.on('touchend', this.onTap, this);
      else this.off('touchstart');
    });
  }

  /** Shows everything of a role's part record but the dragon, which depends on the map. */
  dress(parts: Partial<RoleParts> & { roleResID: number }): void {
    const [id, kind] = parts.roleResIDJXSC ? [parts.roleResIDJXSC, PET] : [parts.roleResID, ROLE];
    this.refreshAnima(id, kind);
    this.initAnimaData(parts);
    this.kingWingResID = parts.kingWingResID;
    this.taoismID = parts.taoismResID;
    this.trumpResID = parts.preciousResID;
    this.soulResID = parts.soulResID;
    if (parts.multTitleResID) this.setMultipleTitle(parts.multTitleResID);
    else this.title = parts.titleResID ?? [];
  }

  /** A double with the same body, gear and pose. */
  cloneAia(): AiaPly {
    const { resourceID, resourceType, resourceDirect, resourceAction } = this.role;
    const double = new AiaPly(resourceID, resourceType, resourceDirect, resourceAction, true, this.isFightAnima);
    const [weaponResID, horseResID, circleResID, wingResID, preciousResID] = [
      this.weapon,
      this.horse,
      this.circle,
      this.wing,
      this.trump,
    ].map((part) => Number(part?.resourceID ?? 0));
    double.initAnimaData({ weaponResID, horseResID, circleResID, wingResID });
    double.trumpResID = preciousResID;
    return double;
  }

  /** The pet that runs beside the figure; 0 takes it away. */
  setDog(resourceID: PartId, show = true): void {
    if (this._dog?.role.resourceID !== resourceID) {
      this._dog?.destroy();
      this._dog = resourceID
        ? new AiaPly(resourceID, PET, this.role.resourceDirect, STAND, true, this.isFightAnima)
        : null;
      if (this._dog) this.addChild(this._dog, ORDER.body, 'dog');
    }
    if (!this._dog) return;
    this._dog.active = show;
    this.leadDog();
  }

  getDog(): AiaPly | null {
    return isValid(this._dog) ? this._dog : null;
  }

  /** Puts `backPart` at the figure's back, as another pet when an id is given. */
  addAiaBack(resourceID: ResId | null = null, direct = SAME_FACING): void {
    const { backPart } = this;
    if (!isValid(backPart)) return;
    const facing = this.role.resourceDirect;
    if (resourceID) backPart.refreshAnima(resourceID, PET, direct === SAME_FACING ? facing : direct);
    backPart.hidePart = true;
    const inFront = facing > ACTION_DIRECT.LEFT_DOWN;
    backPart.setPosition(inFront ? this.lenX : -this.lenX, inFront ? -this.lenY : this.lenY);
    this.addChild(backPart, inFront ? ORDER.effect + 1 : ORDER.ground);
  }

  /** Lets `ghostPart` stand in for the figure, or step back again. */
  addAiaGhost(show = true): void {
    const { ghostPart } = this;
    if (!isValid(ghostPart)) return;
    this.setAnimaArray(!show);
    ghostPart.active = show;
    this.active = !show;
    if (!show) {
      this.refreshLayer();
      return;
    }
    ghostPart.parent ??= this.parent;
    ghostPart.hidePart = true;
    ghostPart.position = this.position;
    ghostPart.zIndex = this.zIndex;
  }

  /** The chain behind this figure, nearest first. */
  get followers(): AiaPly[] {
    const chain: AiaPly[] = [];
    for (let link = this.follower; isValid(link); link = link.follower) chain.push(link);
    return chain;
  }

  /** Makes the next figure of the chain, or turns the one that is there into another. */
  addFollower(resourceID: ResId, resourceType: ACTION_RES_TYPE, record: RoleAttrs | null = null): AiaPly {
    let { follower } = this;
    if (isValid(follower)) {
      follower.refreshAnima(resourceID, resourceType);
    } else {
      follower = new AiaPly(resourceID, resourceType, this.role.resourceDirect);
      follower.setRoleModel(RoleM.I.GetUser({ UserId: this.roleModel.userID }));
    }
    if (record) Object.assign(follower.roleModel, { userID: record.UserId, d: record });
    this.follower = follower;
    follower.followerFarther = this;
    if (follower.parent !== this.parent) {
      follower.parent = this.parent;
      follower.roleCellSerial = { ...this.roleCellSerial };
      follower.position = this.position;
    }
    if (MapCfg.I.currentMap?.HideFollower === 1) follower.active = false;
    follower.followSwitches();
    return follower;
  }

  /** Whether the chain already shows these followers, and no others. */
  comparFollow(list: readonly FollowerParts[]): boolean {
    const chain = this.followers;
    return chain.length === list.length && chain.every((follower, index) => follower.looksLike(list[index]));
  }

  /** Makes the chain show these followers. */
  setFollowers(list: readonly FollowerParts[], record: RoleAttrs | null = null): void {
    if (this.comparFollow(list)) return;
    let last: AiaPly = this;
    for (const parts of list) {
      last = last.addFollower(parts.roleResID, PET, record);
      last.dressFollower(parts);
      last.opacity = this.opacity;
    }
    for (const surplus of last.followers) {
      surplus.isUsed = false;
      surplus.follower = surplus.followerFarther = null;
      surplus.release(true);
    }
    last.follower = null;
  }

  protected playCompanions(action: ACTION_TYPE | null, direct: number | null, wrapMode: WrapMode): void {
    this.playChangeAction(action, direct, wrapMode);
    this.leadDog();
    const { kingWing, role } = this;
    if (!kingWing || !this.showANow || kingWing.resourceAction === SHOWA) return;
    // It grows from the back, so it must act as the body does.
    kingWing.playAction(action, role.resourceDirect, wrapMode);
    kingWing.keepInStepWith(role);
  }

  /** Followers are made with the default flags, yet belong to their leader. */
  protected override get obeysSwitches(): boolean {
    return this.followerFarther ? !this.isOwn : super.obeysSwitches;
  }

  protected override followSwitches(): void {
    const isShownFollower = this.followerFarther && MapCfg.I.currentMap?.HideFollower !== 1;
    if (isShownFollower && !this.isOwn) this.cleanAndRefuse(AiaCfg.I.setting(STEPB.PBOP));
    super.followSwitches();
  }

  private leadDog(): void {
    const dog = this._dog;
    if (dog?.parent !== this) return;
    const { resourceAction, resourceDirect } = this.role;
    dog.x = isMirrored(resourceDirect) ? DOG_X : -DOG_X;
    dog.playAction(isRunning(resourceAction) ? RUN : STAND, resourceDirect);
  }

  private looksLike(parts: FollowerParts): boolean {
    const { role } = this;
    const shownId = (name: (typeof FOLLOWER_PARTS)[number]) => Number(this[name]?.resourceID ?? 0);
    return (
      Number(role.resourceID) === parts.roleResID &&
      FOLLOWER_PARTS.every((name) => shownId(name) === (parts[`${name}ResID`] || 0)) &&
      role._heroSknBondId === parts.heroSknBondId &&
      role._heroSknGrade === parts.heroSknGrade &&
      role._zhujiaId === parts.yanJiaZhuZhao &&
      this.titleArray[0] === parts.titleResID[0]
    );
  }

  private dressFollower(parts: FollowerParts): void {
    // The setters keep these when the id is 0, and the figure may have been another companion a moment ago.
    for (const name of ['soul', 'fairy', 'trump', 'wingMan'] as const) if (!parts[`${name}ResID`]) this.takeOff(name);
    this.setDog(parts.petFollowResID);
    this.setZhujia(parts.yanJiaZhuZhao);
    this.setHeroSknExt(parts.heroSknBondId, parts.heroSknGrade);
    this.initAnimaData(parts);
    this.title = parts.titleResID;
    this.trumpResID = parts.trumpResID;
    this.soulResID = parts.soulResID;
    this.fairyResID = parts.fairyResID;
    this.wingManResID = parts.wingManResID;
    this.awakenID = parts.awakenResID;
    this.marssoulID = parts.marssoulResID;
    this.childFlashID = parts.childFlashResID;
    this.dragonID = parts.dragonResID;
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
      if (map.playerBtn) Object.assign(map.playerBtn, { active: true, position: this.position });
    } else if (fightType !== FightType.None) {
      Tool.I.log(`点击物体[${roleModel.userID}]`);
      const id = fightType === FightType.Fight ? EId.On_CHACT_CLICK : EId.On_CHACT_CLICK_WALK;
      E.I.onE(id, this.role.resourceType, roleModel, this.walkType);
    }
    E.I.onE(EId.On_CLICK_CHACTER_END, this, roleModel);
  }
}
