import { type Vec2, v2 } from '#engine';
import type { AiaPly } from '#m/act/AiaPly';
import { comparFollow, setFollowers } from '#m/act/figure/followerChain';
import { ACTION_DIRECT, AiaCfg, STEPB } from '#m/cfg/AiaCfg';
import { BtlCfg } from '#m/cfg/BtlCfg';
import { CfgPse } from '#m/cfg/CfgPse';
import { GmCfg } from '#m/cfg/GmCfg';
import { MapCfg, MapType } from '#m/cfg/MapCfg';
import { MapMove } from '#m/map/MapMove';
import { AiaMgr } from '#m/mgr/AiaMgr';
import type { MapMgr } from '#m/mgr/MapMgr';
import { RoleM } from '#m/mgr/RoleM';
import { type AttrLists, type RoleAttrs, readAttrLists } from '#m/mgr/RoleMD';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { Tool } from '#m/uts/Tool';
import type { S2CPlayerEnterMap, S2CPlayerLeaveMap } from '#types/proto';
import { DEFAULT_DISGUISE, dressPlayer, hasFollowers, isOnInstance, showsGangs } from './dressing';
import type { Foe } from './events';
import { dismiss, setDepth } from './Figures';
import { givePlayerTouchMode } from './touchModes';

const NAME_COLOR = { ownGang: '#6ce1fc', otherGang: '#ff0000', plain: '#06ff00' };
const FIGHT_MARK_SECONDS = 0.2;
const DISGUISE_SECONDS = 0.1;
const BLOCKS_OF_OTHERS = [STEPB.PBOP, STEPB.PBOH, STEPB.PBWING, STEPB.PBFB, STEPB.PBFZ];

/** The players on the map: they enter, wait for room, change their looks and leave. */
export class MapPlayers {
  /** The cell at which each player entered. */
  readonly mapAllRoleStopTime = new Map<number, Vec2>();
  /** Those for whom the map has no room, oldest first. */
  moreEnterPlayData: S2CPlayerEnterMap[] = [];
  /** While `getOsState` holds: the records from which all players can be put back. */
  readonly SubUserDataMap = new Map<number, S2CPlayerEnterMap>();
  /** The figures that count against the map's limit, the own one included. */
  mapRoleCount = 0;
  EnemyFriend: readonly Foe[] = [];
  /** The server's players stay away from a map that a feature peoples itself. */
  isForMadeUpOnly = false;

  private shownBlocks = '';

  constructor(private readonly map: MapMgr) {}

  /** Whether memory is so scarce that other players leave while a big window covers them. */
  getOsState(): boolean {
    return GmCfg.I.isIOS;
  }

  /** The caller does the counting. */
  removeCharacter(userId: number, destroy = false): void {
    const figure = this.map.getCharacter(userId);
    this.map.mapAllRole.delete(userId);
    this.mapAllRoleStopTime.delete(userId);
    if (!figure) return;
    this.dropFightButtonOf(figure);
    if (destroy) dismiss(figure);
    else for (const member of [figure, ...figure.followers]) member.removeFromParent();
  }

  cleanFightBtn(): void {
    const map = MapCfg.I;
    map.clickRole = null;
    if (map.playerBtn) map.playerBtn.active = false;
  }

  protoEnterMap(record: S2CPlayerEnterMap): void {
    const { UserId, X, Y } = record;
    const limit = MapCfg.I.currentMap?.MaxNum ?? 0;
    const isOwn = UserId === RoleM.I.userID;
    if (!isOwn && !this.map.mapAllRole.has(UserId)) {
      if (limit > 0 && this.mapRoleCount >= limit) {
        this.enqueue(record);
        return;
      }
      this.unqueue(UserId);
      this.mapRoleCount++;
    }
    this.mapAllRoleStopTime.set(UserId, v2(X, Y));
    // The own figure is placed by the map change and dressed from the whole role, of which this record is a part.
    if (!isOwn) this.show(record);
    E.I.onE(EId.On_PlayerInMapChange, record);
  }

  protoLeveaMap(record: S2CPlayerLeaveMap): void {
    const { UserId } = record;
    const wasQueued = this.unqueue(UserId);
    Tool.I.log(`protoLeveaMap:玩家[${UserId}]离开地图${this.map.mapIds}`);
    if (this.takeOff(UserId)) {
      const next = this.mapRoleCount < (MapCfg.I.currentMap?.MaxNum || Infinity) && this.moreEnterPlayData[0];
      if (next) this.protoEnterMap(next);
    } else {
      const text = `离开地图:玩家[${UserId}]还没有进入过场景`;
      if (wasQueued) Tool.I.log(text);
      else this.map.complain(text);
    }
    E.I.onE(EId.On_PlayerInMapChange, record);
  }

  /** A player that a feature has made up. */
  addVMPlayerToMap(record: S2CPlayerEnterMap, scale = 1): void {
    this.protoEnterMap(record);
    const figure = this.map.getCharacter(record.UserId);
    if (figure) {
      figure.scale = scale;
      figure.exmTmpScale = scale;
      figure.isVM = true;
    }
  }

  hideNotVMPlayer(hidden: boolean): void {
    this.isForMadeUpOnly = hidden;
    if (hidden) for (const [userId, figure] of [...this.map.mapAllRole]) if (!figure.isVM) this.takeOff(userId);
  }

  delVMPlayeToMap(userId: number): void {
    if (!this.takeOff(userId)) this.unqueue(userId);
  }

  /** Puts another player's record on its figure. */
  roleOtherAttrChange(record: RoleAttrs, update?: AttrLists): void {
    if (update) this.resetRoleMsg(update);
    const figure = this.map.getCharacter(record.UserId);
    if (!figure || figure.isOwn) return;
    figure.setRoleModel(record);
    const { d } = figure.roleModel;
    const isDisguised = isOnInstance(MapType.JXSC);
    if (isDisguised) d.JXSC_SkinId ||= DEFAULT_DISGUISE;
    if (!isOnInstance(MapType.SYFB)) d.Shenyu_FBSkikId = 0;
    figure.outfit.dragonID = dressPlayer(figure, d, !isDisguised).dragonResID;
    figure.marks.showHideChou(this.inEnemy(d.UserId));
    if (d.Gang) showGang(figure, d);
    if (hasFollowers()) giveFollowers(figure, d);
    if (d.FightSign === 1) {
      this.map.later(figure, 'fightMark', FIGHT_MARK_SECONDS, () => {
        if (d.FightSign === 1 && d.LifeState < 1) figure.marks.showFightNow();
      });
    } else if (MapCfg.I.settingIsShowOtherRole && !figure.roleModel.isSimpleFit) {
      figure.marks.hideFightNow();
    }
    if (isDisguised) this.map.later(figure, 'disguise', DISGUISE_SECONDS, () => showDisguise(figure, d));
  }

  /** Merges changed attributes into the records of a player who may be shown later. */
  resetRoleMsg({ UserId = 0, A = [], B = [] }: AttrLists): void {
    for (const record of this.recordsOf(UserId)) {
      record.A = merged(record.A, A);
      record.B = merged(record.B, B);
    }
  }

  inEnemy(userId: number): boolean {
    return this.EnemyFriend.some(({ F }) => F?.FId === userId);
  }

  uptEnemyFriend(foes: readonly Foe[]): void {
    this.EnemyFriend = foes;
    if (isOnInstance(MapType.JXSC)) return;
    for (const [id, figure] of this.map.mapAllRole) if (figure.isValid) figure.marks.showHideChou(this.inEnemy(id));
  }

  /** Brings everybody who is shown in line with the display switches. */
  showSwitches(): void {
    const isDisguised = isOnInstance(MapType.JXSC);
    for (const figure of this.map.mapAllRole.values()) {
      if (!figure.isValid) continue;
      if (figure !== MapMove.I.meRole && hasFollowers()) giveFollowers(figure, figure.roleModel.d);
      for (const member of [figure, ...figure.followers]) {
        member.outfit.applySwitches();
        if (!isDisguised) member.plates.setTitle();
      }
    }
  }

  /** The settings window turns its switches without a word to the map. */
  noticeBlocks(): void {
    const blocks = BLOCKS_OF_OTHERS.filter((id) => AiaCfg.I.setting(id)).join();
    if (blocks !== this.shownBlocks) this.showSwitches();
    this.shownBlocks = blocks;
  }

  applyUpdate(update: AttrLists): void {
    const d = this.map.getCharacter(update.UserId ?? 0)?.roleModel.d;
    if (d) this.roleOtherAttrChange({ ...d, ...readAttrLists(update) }, update);
    else this.resetRoleMsg(update);
  }

  /** The queued record and the kept one. */
  recordsOf(userId: number): S2CPlayerEnterMap[] {
    const queued = this.moreEnterPlayData.find(({ UserId }) => UserId === userId);
    return [queued, this.SubUserDataMap.get(userId)].filter((record) => record !== undefined);
  }

  dropFightButtonOf(figure: AiaPly): void {
    if (MapCfg.I.clickRole === figure) this.cleanFightBtn();
  }

  forgetOtherPlayers(): void {
    for (const userId of this.map.mapAllRole.keys()) this.takeOff(userId);
    this.mapRoleCount = 1;
    this.moreEnterPlayData = [];
    this.SubUserDataMap.clear();
  }

  private show(record: S2CPlayerEnterMap): void {
    const { UserId, X, Y } = record;
    const known = this.map.getCharacter(UserId);
    const figure = known ?? AiaMgr.I.getRoleNode(record);
    const { d } = known ? RoleM.I.GetUser(record) : figure.roleModel;
    const who = `[${UserId},${d.Nick}]`;
    if (known) Tool.I.log(`protoEnterMap：重复添加${who},${this.map.mapIds},${X},${Y}`);
    Tool.I.log(`protoEnterMap：玩家${who}进入地图,${this.map.mapIds},${X},${Y}`);

    this.map.addCharacter(figure);
    figure.walking.clearMoveState();
    figure.addToMap(X, Y);
    figure.cleanAndRefuse(AiaCfg.I.setting(STEPB.PBOP));
    const facing = MapCfg.I.currentMap?.FX;
    if (facing && facing !== ACTION_DIRECT.DEFAULT) figure.playAction(null, facing);
    figure.hidePart = false;
    figure.plates.showHealthBar(false);
    if (this.map.isHideAllMap) figure.opacity = 0;
    figure.active = !BtlCfg.I.isFight;
    this.roleOtherAttrChange(d);
    givePlayerTouchMode(figure);
    figure.walking.initPositionFollower();
    for (const member of [figure, ...figure.followers]) setDepth(member);
    this.map.walks.onPlayerShown(figure);
  }

  private takeOff(userId: number): boolean {
    if (userId === RoleM.I.userID || !this.map.mapAllRole.has(userId)) return false;
    this.removeCharacter(userId, true);
    this.mapRoleCount--;
    return true;
  }

  /** A player who waits already keeps the place in the line. */
  private enqueue(record: S2CPlayerEnterMap): void {
    Tool.I.log(`protoEnterMap：玩家[${record.UserId}]屏蔽`);
    const line = this.moreEnterPlayData;
    const place = line.findIndex(({ UserId }) => UserId === record.UserId);
    line[place < 0 ? line.length : place] = record;
  }

  private unqueue(userId: number): boolean {
    const place = this.moreEnterPlayData.findIndex(({ UserId }) => UserId === userId);
    if (place >= 0) this.moreEnterPlayData.splice(place, 1);
    return place >= 0;
  }
}

function showGang(figure: AiaPly, { Gang, GangName }: RoleAttrs): void {
  const amongGangs = showsGangs();
  const side = Gang === RoleM.I.d.Gang ? 'ownGang' : 'otherGang';
  figure.plates.setGang(GangName, amongGangs);
  figure.plates.setNameColor(NAME_COLOR[amongGangs ? side : 'plain']);
}

function giveFollowers(figure: AiaPly, d: RoleAttrs): void {
  const areHidden = AiaCfg.I.setting(STEPB.PBOP) || AiaCfg.I.setting(STEPB.PBOH);
  const followers = areHidden ? [] : CfgPse.I.getFollowerSkinResID(d);
  Tool.I.log(`其它助战:${followers.length}`);
  if (comparFollow(figure, followers)) return;
  setFollowers(figure, followers, d);
  figure.walking.initPositionFollower();
}

function showDisguise(figure: AiaPly, d: RoleAttrs): void {
  figure.plates.showHideTitle(false);
  figure.marks.showHideChou(false);
  if (d.JXSC_SkinId > 0) figure.plates.changeToTmpRole(d.JXSC_SkinId);
  const key = [d.JXSC_Have_Silverkey, d.JXSC_Have_Goldenkey].findIndex((count) => count > 0);
  if (key >= 0) figure.marks.SJxKey(key);
  else figure.marks.HJxKey();
}

function merged<Attr extends { k: number }>(kept: readonly Attr[], changed: readonly Partial<Attr>[]): Attr[] {
  return [...new Map([...kept, ...changed].map((attr) => [attr.k, attr as Attr])).values()];
}
