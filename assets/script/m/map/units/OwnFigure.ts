import { instantiate } from '#engine';
import type { AiaPly } from '#m/act/AiaPly';
import { setFollowers } from '#m/act/figure/followerChain';
import { Tailing } from '#m/act/Tailing';
import { AiaCfg, STEPB } from '#m/cfg/AiaCfg';
import { UNIT_TYPE } from '#m/cfg/battleKinds';
import { CfgPse, type RoleParts } from '#m/cfg/CfgPse';
import { Config } from '#m/cfg/Config';
import { MapCfg, MapType } from '#m/cfg/MapCfg';
import { MapData } from '#m/map/MapData';
import { MapMove } from '#m/map/MapMove';
import { GmMgr } from '#m/mgr/GmMgr';
import { ResMgr } from '#m/mgr/ResMgr';
import { RoleM } from '#m/mgr/RoleM';
import type { RoleAttrs } from '#m/mgr/RoleMD';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { NetMgr } from '#m/net/NetMgr';
import type { CmpBse } from '#m/ui/CmpBse';
import { Views } from '#m/ui/Views';
import { checkAttrsChange } from '#m/uts/records';
import { ProtoId, type S2CSimpleBattleReport } from '#types/proto';
import { DEFAULT_DISGUISE, dressPlayer, hasFollowers, isOnInstance, showsGangs } from './dressing';
import { Figures } from './Figures';

const SIMPLE_FIGHT_MS = 2000;
const DUEL_BANNER = 'p/m/com/SimBat';

/** Attributes that the figure draws, beside the role's own lists. */
const ALSO_SHOWN = [
  'Inspire_State',
  'FamilyName',
  'SectName',
  'Show_PetASX_Grade',
  'Show_GodSkill_Skin',
  'Show_GodSkill_Grade',
  'Show_GodSkill_Level',
];

/** The switch that hides each kind of follower. */
const HIDDEN_BY: Partial<Record<UNIT_TYPE, STEPB>> = {
  [UNIT_TYPE.Pet]: STEPB.PBCW,
  [UNIT_TYPE.PetA]: STEPB.PBTX,
  [UNIT_TYPE.Warrior]: STEPB.PBZS,
  [UNIT_TYPE.SoulBoy]: STEPB.PBXT,
  [UNIT_TYPE.Hero]: STEPB.PBYX,
  [UNIT_TYPE.YanJia]: STEPB.PBYJ,
  [UNIT_TYPE.Alien]: STEPB.PBYS,
};

/** Keeps the own figure and its followers in step with the role, and shows the simple fights on the map. */
export class OwnFigure {
  /** Its listeners and timers end with the scene. */
  constructor(private readonly scene: CmpBse) {
    E.I.addE(EId.On_RoleAttr_Change, (changed) => this.roleAttrChange(changed), scene);
    E.I.addE(EId.On_MAP_DATA_COMPLETE, () => this.roleAttrChange(), scene);
    E.I.addE(EId.On_ChangeScene, (_map) => this.initFollower(), scene);
    E.I.addE(EId.On_ChangeMap_Start, (_change) => this.takeOffMarks(), scene);
    E.I.hear(ProtoId.S2CSimpleBattleReport_ID, (report) => this.SimpleBattle(report), scene);
  }

  /** Without an argument everything counts as changed. */
  roleAttrChange(changed?: Partial<RoleAttrs>): void {
    const role = RoleM.I;
    const { d } = role;
    const figure = MapMove.I.meRole;
    const shown = [...role.getBaseAttrList(), ...role.getSkinAttrList(), ...ALSO_SHOWN];
    if (!figure || !checkAttrsChange(changed, shown)) return;
    d.JXSC_SkinId = isOnInstance(MapType.JXSC) ? d.JXSC_SkinId || DEFAULT_DISGUISE : 0;
    d.Shenyu_FBSkikId = isOnInstance(MapType.SYFB) ? (Config.I.Cfg_Job_Data[d.RoleId - 1]?.Sex ?? 0) : 0;
    figure.setRoleModel(d);
    figure.plates.setGang(d.GangName, d.GangName !== '' && showsGangs());
    this.initFollower();
    if (changesShape(figure, CfgPse.I.getRoleSkinResID(d))) Tailing.I.cleanTail();
    const { dragonResID } = dressPlayer(figure, d);
    figure.outfit.dragonID = MapData.I.isFieldMap && !AiaCfg.I.setting(STEPB.PBSL) ? dragonResID : 0;
    figure.plates.uptVipTit();
  }

  initFollower(): void {
    const isWanted = ({ t }: { t: UNIT_TYPE }) => {
      const hiddenBy = HIDDEN_BY[t];
      return hiddenBy === undefined || !AiaCfg.I.setting(hiddenBy);
    };
    const areShown = hasFollowers() && RoleM.I.d.PingBi_OwnHelp !== 1;
    const followers = areShown ? CfgPse.I.getFollowerSkinResID().filter(isWanted) : [];
    const { meRole } = MapMove.I;
    if (meRole) setFollowers(meRole, followers, RoleM.I.d);
  }

  SimpleBattle(report: S2CSimpleBattleReport): void {
    const { AtkId: atkId, TargetId: tarId, AtkUnitType, TargetUnitType, Idx } = report;
    const role = RoleM.I;
    const sides = [
      { id: atkId, isPlayer: AtkUnitType === UNIT_TYPE.Player },
      { id: tarId, isPlayer: TargetUnitType === UNIT_TYPE.Player },
    ];
    const takesPart = sides.some(({ id, isPlayer }) => isPlayer && id === role.userID);
    const markFighters = (fighting: boolean) => {
      for (const { id, isPlayer } of sides) mark(isPlayer ? Figures.I.player(id) : Figures.I.unit(id), fighting);
    };
    if (takesPart) {
      role.isSimpleFit = true;
      E.I.onE(EId.On_SIMFIGHT_STAR);
      MapMove.I.moveStop();
      if (sides.every(({ isPlayer }) => isPlayer)) this.showBanner(report);
    }
    markFighters(true);
    this.scene.after(SIMPLE_FIGHT_MS, () => {
      markFighters(false);
      if (takesPart) {
        NetMgr.I.sendMessage(ProtoId.C2SEndFight_ID, { Idx });
        role.isSimpleFit = false;
        E.I.onE(EId.On_SIMFIGHT_END, { tarId, atkId });
      }
      E.I.onE(EId.On_CHECKMON_LEACE, { tarId, atkId });
    });
  }

  /** The figure outlives the map, the marks that its features have put on it must not. */
  private takeOffMarks(): void {
    const figure = MapMove.I.meRole;
    if (!figure) return;
    E.I.onE(EId.On_CLIENT_MEROLE_REFRESH_BEGAN);
    figure.marks.HTreaS();
    figure.marks.HJxKey();
    figure.marks.HArrow();
    figure.marks.HTipsNode();
    figure.scale = MapCfg.I.SCALE;
  }

  private showBanner(report: S2CSimpleBattleReport): void {
    ResMgr.I.getPrefab(
      DUEL_BANNER,
      (prefab) => {
        const banner = instantiate(prefab);
        Views.SimBat.of(banner)?.init(report);
        GmMgr.I.topUI.addChild(banner);
      },
      this.scene,
    );
  }
}

function changesShape(figure: AiaPly, parts: RoleParts): boolean {
  return (['role', 'horse', 'weapon', 'wing'] as const).some((name) => {
    const worn = figure.outfit[name];
    return worn !== null && Number(worn.resourceID) !== parts[`${name}ResID`];
  });
}

function mark(figure: AiaPly | null, fighting: boolean): void {
  if (!figure) return;
  figure.roleModel.isSimpleFit = fighting;
  if (fighting) figure.marks.showNewFightNow();
  else figure.marks.hideFightNow();
}
