import { isValid, type Label, living, loader, Node } from '#engine';
import { SceneBattle } from '#m/battle/SceneBattle';
import { Config } from '#m/cfg/Config';
import { GmCfg } from '#m/cfg/GmCfg';
import { MapCfg, MapSceneType } from '#m/cfg/MapCfg';
import { rowsOf } from '#m/cfg/table';
import { MapData } from '#m/map/MapData';
import { AudEng } from '#m/mgr/AudEng';
import { DragonBall, DragonBallId } from '#m/mgr/DragonBall';
import { GmMgr } from '#m/mgr/GmMgr';
import type { RoleAttrs } from '#m/mgr/RoleMD';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { NetMgr } from '#m/net/NetMgr';
import { CmpBse } from '#m/ui/CmpBse';
import { UI_PH } from '#m/ui/UICfg';
import { UIMgr } from '#m/ui/UIMgr';
import { Now } from '#m/uts/serverClock';
import type { TimerHandle } from '#m/uts/TaskQueue';
import { FunOpnM } from '#s/m/funOpn/FunOpnM';
import { SetM } from '#s/m/set/SetM';
import { ProtoId, type S2CBattlefieldReport, type S2CChangeMap, type S2CFightCD } from '#types/proto';
import { Bottom1 } from './Bottom1';
import { showCatchNotice } from './catchNotice';
import { showMainView } from './doors';
import { LobbyUIGroup, SCENE_GROUPS, sceneGroupOf } from './LobbyUIGroup';
import { LobFgt } from './LobFgt';
import { LobyCt } from './LobyCt';

export { LobbyUIGroup };

const CLEAN_UP_AFTER_MS = 1000;
/** By then the first picture is whole, and most players have not opened a window yet. */
const RARE_LETTERS_AFTER_SECONDS = 4;
const MUSIC_AFTER_LOGIN_SECONDS = 1;
/** The music of the domain, and elsewhere that of a ground without one of its own. */
const MUSIC_BY_MAP_TYPE: Record<number, number> = {
  [MapSceneType.YW]: 10,
  [MapSceneType.FB]: 13,
  [MapSceneType.SY]: 12,
};

/** The root of the main screen: shows the group of controls that belongs to the current map, and none in a fight. */
export class LobUI extends CmpBse {
  /** From its start on, for then it listens. */
  static override get I(): LobUI | null {
    const lobby = living(LobUI);
    return lobby?.started ? lobby : null;
  }

  static Show(): void {
    showMainView('p/m/main/LobUI', GmMgr.I.fightUI);
  }

  bg0!: Node;
  UIDefault!: Node;
  UIOther!: Node;
  UIDing!: Node;
  fightHolder!: Node;
  cooldown!: Node;
  cooldownText!: Label;
  LobDf: Node | null = null;
  LobyQi: Node | null = null;

  readonly UIGroups = new Map<LobbyUIGroup, Node>();
  readonly lobyUiTyMap = new Map<number, LobbyUIGroup>();
  /** Never `fight`. */
  lastUI: LobbyUIGroup | null = null;
  _fighting = false;

  private cleanFB: TimerHandle | null = null;
  private showsRole = true;
  private nextFightAt = 0;
  private runningFight: S2CBattlefieldReport | null = null;

  override start(): void {
    this.listen();
    DragonBall.I.AddOne(DragonBallId.LobUI, true);
    this.load('p/m/main/LobyQi', this.node, (node) => {
      this.LobyQi = node;
      node.active = this.showsRole;
    });
    this.load('p/m/main/LobDf', this.UIDefault, (node) => {
      this.LobDf = node;
      this.autoSelect();
    });
    this.load('p/m/main/LobFgt', this.fightHolder, () => this.runningFight && LobFgt.I?.begin(this.runningFight));
    NetMgr.I.sendMessage(ProtoId.C2SStagePrize_ID);
    this.initAutoHelper();
    this.scheduleOnce(() => loader.loadSupplements(), RARE_LETTERS_AFTER_SECONDS);
    // The first map may have been quicker than the lobby.
    const { currentMap, firstLoadMapComplete } = MapCfg.I;
    if (currentMap && firstLoadMapComplete) this.onChangBgMusic(currentMap.MapId);
    E.I.onE(EId.On_LobUI_Start);
  }

  override uptPerS(): void {
    const seconds = this.nextFightAt - Now();
    this.cooldown.active = seconds > 0 && !this._fighting;
    if (seconds > 0) this.cooldownText.string = `${seconds}秒后可再次战斗`;
  }

  CheckMap(mapId: number, force = false): void {
    this.cancel(this.cleanFB);
    this.cleanFB = this.after(CLEAN_UP_AFTER_MS, () => this.cleanUp(mapId));
    const { group = LobbyUIGroup.default, showsRole = true } = sceneGroupOf(mapId) ?? {};
    if (showsRole) this.showUserInfo();
    else this.hideUserInfo();
    this.lobyUiTyMap.set(mapId, group);
    this.ChangeUI(group, force);
  }

  ChangeUI(group = LobbyUIGroup.default, force = false): void {
    if (!force && group === this.lastUI) return;
    if (group !== LobbyUIGroup.fight) this.lastUI = group;
    if (!this.UIGroups.get(group)?.childrenCount) {
      this.UIGroups.delete(group);
      this.AddUIGroup(group);
    }
    // A map can change under a fight that plays on: its controls wait for the end.
    const shown = this._fighting ? LobbyUIGroup.fight : group;
    for (const [key, node] of this.UIGroups) if (node.name !== 'autoGameMask') node.active = key === shown;
  }

  AddUIGroup(group: LobbyUIGroup, parent: Node | null = null): void {
    if (group === LobbyUIGroup.entranceTip) {
      if (parent && FunOpnM.I.showFn() > 0) UIMgr.I.showPrefab(UI_PH.FunTip, parent);
      return;
    }
    const own = group === LobbyUIGroup.default ? this.LobDf : group === LobbyUIGroup.ding_btn ? this.UIDing : null;
    const node = own ?? this.addSceneGroup(group);
    if (node) this.UIGroups.set(group, node);
  }

  showUserInfo(): void {
    this.showsRole = true;
    if (this.LobyQi) this.LobyQi.active = true;
  }

  hideUserInfo(): void {
    this.showsRole = false;
    if (this.LobyQi) this.LobyQi.active = false;
  }

  showUIChatActive(show: boolean): void {
    if (LobyCt.I) LobyCt.I.node.active = show;
  }

  FIGHT_STAR(report: S2CBattlefieldReport): void {
    this._fighting = true;
    this.enterFight(report);
    this.Telcop(true);
    GmMgr.I.battle.walk((node) => node.name === 'NodeGodPet' && node.clearChildren());
    const showsCooldown = rowsOf(Config.I.Cfg_FightScene_Data).some(
      (scene) => scene.FBType === String(report.T) && scene.ShowFightCD,
    );
    if (showsCooldown) this.invtFightCD(report.NextCanFightTimestamp, true);
  }

  FIGHT_END(): void {
    this._fighting = false;
    this.runningFight = null;
    LobFgt.I?.end();
    this.ChangeUI(this.lastUI ?? LobbyUIGroup.default, true);
    this.Telcop(false);
    this.uptPerS();
  }

  onAniPrkCthT(): void {
    showCatchNotice(this.node.find('UI/AniPrkNode'), this);
  }

  invtFightCD(timestamp: number, show: boolean): void {
    this.nextFightAt = show ? timestamp : 0;
    this.uptPerS();
  }

  private listen(): void {
    this.addE(EId.On_RoleAttr_Change, this.roleCh);
    this.addE(EId.On_FIGHT_STAR, this.FIGHT_STAR);
    this.addE(EId.On_FIGHT_END, this.FIGHT_END);
    this.addE(EId.On_LobyUIBgActive, this.bg0Active);
    this.addEach([EId.On_S2CAniPrkCthT, EId.On_FightResult_Close], this.onAniPrkCthT);
    this.addE(EId.On_Hide_LobUI_Bottom, this.onHideLobUIBottom);
    this.addE(EId.On_Show_LobUI_Bottom, this.onShowLobUIBottom);
    this.addE(EId.On_ChangeMap_Start, this.S2CChangeMap);
    this.addE(EId.On_Change_BgMusic, this.onChangBgMusic);
    E.I.hear(ProtoId.S2CFightCD_ID, this.fightCD, this);
  }

  private load(prefabName: string, parent: Node, callFunc: (node: Node) => void): void {
    UIMgr.I.createUi({ prefabName, parent, callFunc });
  }

  private autoSelect(): void {
    // Listed even where another group is shown, or nothing would hide it.
    this.AddUIGroup(LobbyUIGroup.default);
    const map = MapCfg.I.currentMap;
    if (map) this.CheckMap(map.MapId, true);
    else this.ChangeUI(LobbyUIGroup.default, true);
  }

  private addSceneGroup(group: LobbyUIGroup): Node | null {
    const scene = SCENE_GROUPS.find((entry) => entry.group === group);
    if (!scene) return null;
    this.initAutoHelper();
    const name = `fbNode${group}`;
    const holder = this.UIOther.getChildByName(name) ?? new Node(name);
    holder.parent = this.UIOther;
    // Groups that share a layout share its one instance, which would else stay behind in the hidden holder.
    UIMgr.I.showPrefab(scene.prefab, holder, (controls) => {
      if (group === this.lastUI && isValid(holder)) controls.parent = holder;
    });
    return holder;
  }

  /** Field maps keep the groups for the next visit, except where memory is scarce. */
  private cleanUp(mapId: number): void {
    const onField = Config.I.Cfg_Map_Data[mapId]?.MapType === MapSceneType.YW;
    if (onField && !GmCfg.I.isIOS) return;
    for (const [group, node] of this.UIGroups) {
      if (group === LobbyUIGroup.default || (!onField && group === this.lobyUiTyMap.get(mapId))) continue;
      this.UIGroups.delete(group);
      if (node === this.UIDing) continue;
      LobyCt.I?.takeBack(node);
      node.destroy();
    }
  }

  private enterFight(report: S2CBattlefieldReport): void {
    this.runningFight = report;
    this.ChangeUI(LobbyUIGroup.fight);
    LobFgt.I?.begin(report);
  }

  private Telcop(fold: boolean): void {
    E.I.onE(EId.On_Telcop, fold);
  }

  private initAutoHelper(): void {
    const battleLayer = SceneBattle.instance?.node.parent;
    if (battleLayer) SetM.I.showAutoMask(battleLayer, true);
  }

  private S2CChangeMap({ MapId }: S2CChangeMap): void {
    this.bg0Active(false);
    this.CheckMap(MapId);
  }

  private fightCD({ NextCanFightTimestamp }: S2CFightCD): void {
    this.invtFightCD(NextCanFightTimestamp, true);
  }

  /** The map is dark while the role lies dead. */
  private roleCh({ LifeState }: Partial<RoleAttrs>): void {
    if (LifeState === 0) this.bg0Active(false);
  }

  private bg0Active(shown: boolean): void {
    this.bg0.active = shown;
  }

  private onHideLobUIBottom(): void {
    GmMgr.I.bottomUI.active = false;
  }

  /** Whoever goes straight from the gate into the domain, or back, leaves the first only then. */
  private onShowLobUIBottom(): void {
    GmMgr.I.bottomUI.active = Bottom1.isWanted;
  }

  private onChangBgMusic(mapId: number): void {
    // As large as all pictures of the first screen, and so fetched after them.
    if (GmMgr.I.loginUI) {
      this.scheduleOnce(() => this.onChangBgMusic(MapData.I.currentMap?.MapId ?? mapId), MUSIC_AFTER_LOGIN_SECONDS);
      return;
    }
    const { MapType = 0, ResId = 0 } = Config.I.Cfg_Map_Data[mapId] ?? {};
    const hasOwn = MapType !== MapSceneType.SY && Config.I.Cfg_MapBgm_Data[ResId];
    const music = hasOwn ? ResId : MUSIC_BY_MAP_TYPE[MapType];
    if (music !== undefined) AudEng.I.playBgMusic(music);
  }
}
