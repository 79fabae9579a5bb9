import type { Vec2 } from '#engine';
import { Config } from '#m/cfg/Config';
import { MAP_CONFIG, MapID } from '#m/cfg/MapCfg';
import { ownStorage } from '#m/mgr/ownStorage';
import { toAttrLists } from '#m/mgr/RoleMD';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { ModBse } from '#m/ui/ModBse';
import { Views } from '#m/ui/Views';
import { isToday } from '#m/uts/calendar';
import { Now } from '#m/uts/serverClock';
import { single } from '#m/uts/single';
import type {
  HallChampion,
  HallRank,
  HallShow,
  ItemData,
  S2CShenYuHallSeasonRank,
  S2CShenYuHallTopList,
  S2CShenYuHallTopPlayer,
} from '#types/proto';
import { ShenYM } from '../shenYu/ShenYM';
import { SYDTN } from './SYDTN';

/** A champion with the season that he won. */
export interface HallRecord {
  Season: number;
  Top: HallChampion | null;
}

/** What the player does for the champion once a day. */
type Deed = 'Prayed' | 'Blessed';
const keyOf = (deed: Deed) => `SYDT_${deed}`;

/** The hall of the season's champions: who stands there, and what the player may do for them. */
export class SYDTM extends ModBse {
  static get I(): SYDTM {
    return single(SYDTM);
  }

  /** The pedestal that the role walks to through a gate; 0 for none. */
  curIndex = 0;

  private info: S2CShenYuHallTopPlayer | undefined;
  private scene: S2CShenYuHallTopList = { Player: [] };
  private ranking: S2CShenYuHallSeasonRank | undefined;
  /** Whoever has lost the line in the hall has come from the domain, too. */
  private from: number = MapID.ShenYu;

  sendEnterSYDT = () => SYDTN.I.c_C2SShenYuHallEnter();
  sendQuitSYDT = () => SYDTN.I.c_C2SShenYuHallLeave();
  sendSYDTPlayerInfo = () => SYDTN.I.c_S2CShenYuHallTopPlayer();
  sendPrayNet = (season: number) => SYDTN.I.c_C2SShenYuHallPray(season);
  sendBlessNet = () => SYDTN.I.c_C2SShenYuHallBless();

  getSYDTInfo = () => this.info;
  getSYDTSceneInfo = () => this.scene;

  setSYDTInfo(info: S2CShenYuHallTopPlayer): void {
    this.info = info;
    E.I.onE(EId.On_SYDT_REFUI_INFO);
  }

  setSYDTSceneInfo(scene: S2CShenYuHallTopList): void {
    this.scene = scene;
    E.I.onE(EId.On_SYDT_SCENE_INOF);
  }

  setSYDTRankInfo(ranking: S2CShenYuHallSeasonRank): void {
    this.ranking = ranking;
    E.I.onE(EId.On_SYDT_RANK);
  }

  /** Nothing until that season's ranking has come. */
  getSYDTRanks(season: number): readonly HallRank[] | undefined {
    return this.ranking?.Season === season ? this.ranking.Ranks : undefined;
  }

  setSYDTFrom(mapId: number): void {
    this.from = mapId;
  }

  /** Whoever came from the domain returns there. Those who leave the hall for another scene do not ask for it. */
  goBack(): void {
    if (this.from === MapID.ShenYu) ShenYM.I.enterShenYu();
  }

  setSYDT_CurIndex(index: number): void {
    this.curIndex = index;
  }

  private did(deed: Deed): void {
    if (this.info) this.info[deed] = true;
    ownStorage.set(keyOf(deed), Now());
  }

  private isDone(deed: Deed): boolean {
    return this.info?.[deed] ?? isToday(Number(ownStorage.get(keyOf(deed))));
  }

  prayed(): void {
    this.did('Prayed');
    E.I.onE(EId.On_SYDT_PRAY_SUC);
  }

  blessed(): void {
    this.did('Blessed');
    E.I.onE(EId.On_SYDT_REFUI_INFO);
  }

  onGetRewardResult(award: readonly ItemData[]): void {
    if (award.length) Views.Reward1.Show(award.map(({ IId, N }) => ({ Itemid: IId, Itemnum: N })));
  }

  /** For a figure in the plain dress of its role. */
  createMVPlayData(roleId: number): { Show: HallShow } {
    return { Show: { UserId: 0, ...toAttrLists({ RoleId: roleId }) } };
  }

  /** Once a day, and only the latest champion. */
  isCanPray(record: HallRecord): boolean {
    return this.isLatest(record) && !this.isDone('Prayed');
  }

  isShowBlessBtn(record: HallRecord): boolean {
    return this.isLatest(record);
  }

  isCanBless(): boolean {
    return this.getNowSeason() > 0 && !this.isDone('Blessed');
  }

  getNowSeason(): number {
    return this.info?.Season ?? 0;
  }

  getNpcTitle(season: number): string {
    return this.getSYDTCfg(season)?.RankTitle || `第${season}赛季神王`;
  }

  getUITitlePath(season: number): string | undefined {
    return this.getSYDTCfg(season)?.UITitle || undefined;
  }

  getSYDTInfoByIndex(index: number): HallRecord | undefined {
    const Top = this.scene.Player[index - 1];
    return Top && { Season: Top.Season, Top };
  }

  getSYDTCfg = (id: number) => Config.I.Cfg_SYDT_Map_Data[id];
  getNpcDir = (id: number) => this.getSYDTCfg(id)?.Dir ?? 0;

  getNPCPosPix(id: number): Vec2 {
    const { x, y } = cellOf(this.getSYDTCfg(id)?.Pos);
    return { x: x * MAP_CONFIG.cellBlockX, y: y * MAP_CONFIG.cellBlockY };
  }

  /** Where one stands to look at the champion. */
  getNpcFindCellPos = (id: number) => cellOf(this.getSYDTCfg(id)?.FindPos);

  getShenyuCfgValue = (name: string) => Number(Config.I.Cfg_ShenyuCfg_Data[name]?.CfgValue) || 0;

  private isLatest({ Season, Top }: HallRecord): boolean {
    return Season > 0 && Season === this.getNowSeason() && Boolean(Top);
  }
}

function cellOf(text = ''): Vec2 {
  const [x = 0, y = 0] = text.split(',').map(Number);
  return { x, y };
}
