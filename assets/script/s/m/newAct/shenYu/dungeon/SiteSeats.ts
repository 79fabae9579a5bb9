import type { DungeonSites } from './DungeonSites';
import type { Point } from './FBGrid';

/** A figure of the map on its place. */
export interface Seated {
  uid: number;
  posIdx: number;
  /** Stands for somebody whom only the server's count knows. */
  isRoboot: boolean;
}

/** Who stands on which place of which site. A place that is left is free again by itself. */
export class SiteSeats {
  /** Free places by site, in the order in which they are handed out. */
  private readonly randomed_list = new Map<number, number[]>();
  private readonly player_siteInfo = new Map<number, Seated[]>();

  constructor(private readonly sites: DungeonSites) {}

  clear(): void {
    this.randomed_list.clear();
    this.player_siteInfo.clear();
  }

  // Places

  private freeOf(site: number): number[] {
    return this.randomed_list.get(site) ?? this.refreshRandomPos(site);
  }

  /** Every place that nobody holds is free. */
  refreshRandomPos(site: number): number[] {
    const taken = this.getSitePlyPosIdxs(site);
    const free = Array.from({ length: this.sites.gMaxPlayer(site) }, (_, index) => index).filter(
      (index) => !taken.includes(index),
    );
    for (let last = free.length - 1; last > 0; last--) {
      const at = Math.floor(Math.random() * (last + 1));
      [free[last], free[at]] = [free[at], free[last]];
    }
    this.randomed_list.set(site, free);
    return free;
  }

  isNoneRandomPosBySite = (site: number): boolean => this.freeOf(site).length === 0;

  /** Takes the next free place. With none free it is any place, which somebody holds. */
  getRandomPosBySite(site: number): number {
    return this.freeOf(site).shift() ?? Math.floor(Math.random() * this.sites.gMaxPlayer(site));
  }

  /** The next free place, which stays free. */
  getSitePosIdx = (site: number): number | undefined => this.freeOf(site)[0];

  putbackRandomIdx(site: number, posIdx: number): void {
    const free = this.freeOf(site);
    if (!free.includes(posIdx) && !this.isUseRandomPosByIndex(site, posIdx)) free.push(posIdx);
  }

  isUseRandomPosByIndex = (site: number, posIdx: number): boolean => !!this.getSitePlyByPoxIdx(site, posIdx);

  getSitePosByIndex(site: number, posIdx: number): Point {
    const [x, y] = (this.sites.getFBGrid(site)?.pos_key_list[posIdx] ?? '').split('_').map(Number);
    return y === undefined ? this.sites.gCoordinateCellPos(site) : { x, y };
  }

  // Figures

  getSitePlys = (site: number): readonly Seated[] => this.player_siteInfo.get(site) ?? [];
  getSitePlyCount = (site: number): number => this.getSitePlys(site).length;
  getSitePlyPosIdxs = (site: number): number[] => this.getSitePlys(site).map(({ posIdx }) => posIdx);
  getSitePlyByUid = (site: number, uid: number) => this.getSitePlys(site).find((each) => each.uid === uid);
  /** Of two, the later one. */
  getSitePlyByPoxIdx = (site: number, posIdx: number) =>
    this.getSitePlys(site).findLast((each) => each.posIdx === posIdx);

  addSitePly(site: number, uid: number, posIdx: number, isRoboot: boolean): void {
    const free = this.freeOf(site);
    if (free.includes(posIdx)) free.splice(free.indexOf(posIdx), 1);
    this.player_siteInfo.set(site, [...this.getSitePlys(site), { uid, posIdx, isRoboot }]);
  }

  /** Takes the one that came first. */
  getSitePlyShift(site: number): Seated | undefined {
    return this.take(site, this.getSitePlys(site)[0]);
  }

  /** @returns the place that is free now */
  removeSitePlyById(site: number, uid: number): number | undefined {
    return this.take(site, this.getSitePlyByUid(site, uid))?.posIdx;
  }

  removeSitePlyByPoxIdx(site: number, posIdx: number): void {
    this.take(site, this.getSitePlyByPoxIdx(site, posIdx));
  }

  removeAllSitePlyByStie(site: number): void {
    this.player_siteInfo.delete(site);
    this.refreshRandomPos(site);
  }

  private take(site: number, figure: Seated | undefined): Seated | undefined {
    if (!figure) return undefined;
    const rest = this.getSitePlys(site).filter((each) => each !== figure);
    this.player_siteInfo.set(site, rest);
    this.putbackRandomIdx(site, figure.posIdx);
    return figure;
  }
}
