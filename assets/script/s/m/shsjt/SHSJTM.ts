import { Config, type Keyed, type Row, rowsOf } from '#m/cfg/Config';
import { FUNID, Link } from '#m/mgr/Link';
import { OpenLmtM } from '#m/mgr/OpenLmtM';
import { RoleM } from '#m/mgr/RoleM';
import { ModBse } from '#m/ui/ModBse';
import { type ItemCount, String2Items } from '#m/uts/itemTexts';
import { single } from '#m/uts/single';
import { BagM } from '#s/m/bag/BagM';
import { FairyTab } from '#s/m/fairy/ids';
import { GradeM } from '#s/m/grade/GradeM';
import type { PhotoInfo } from '#types/proto';
import { CODEX_REPORT, SHSJT_TYPE } from './ids';

export { SHSJT_TYPE };
export type Entry = Row<'Cfg_ImgView'>;

/** A skin that is not announced stays a secret until the player holds it. */
function isSecret({ Type, PartnerId }: Entry): boolean {
  const skin = Type === SHSJT_TYPE.WarriorSkin ? Config.I.Cfg_Skin_Data[PartnerId] : undefined;
  if (!skin || skin.IsShow || !skin.UnlockItem) return false;
  return !BagM.I.getNumByIId(skin.UnlockItem) && !RoleM.I.gSkin(PartnerId);
}

/** The codex's records. Its rules take the record, so they serve anybody's. */
export class SHSJTM extends ModBse {
  static readonly FV_KEY = CODEX_REPORT;

  static get I(): SHSJTM {
    return single(SHSJTM);
  }

  private readonly records: Keyed<PhotoInfo> = {};

  setAllTJData(records: readonly PhotoInfo[]): void {
    for (const record of records) this.records[record.Id] = record;
  }

  getTJDataById(entryId: number): PhotoInfo | undefined {
    return this.records[entryId];
  }

  stepOf(entryId: number, level: number): Row<'Cfg_ImgViewUpgrade'> | undefined {
    return Config.I.Cfg_ImgViewUpgrade[entryId]?.[level];
  }

  getMaxLv(entryId: number): number {
    return Math.max(0, ...rowsOf(Config.I.Cfg_ImgViewUpgrade[entryId] ?? {}).map(({ Level }) => Level));
  }

  entriesOf(chapterId: number): Entry[] {
    return rowsOf(Config.I.Cfg_ImgView)
      .flatMap((chapters) => rowsOf(chapters).flat())
      .filter((entry) => entry.ViewSubId === chapterId && !isSecret(entry))
      .sort((a, b) => a.Order - b.Order);
  }

  /** Whether the entry can be activated or raised. */
  canGrow(record: PhotoInfo | undefined): boolean {
    if (!record) return false;
    const next = this.stepOf(record.Id, record.Lev + 1);
    return !record.Active || (next !== undefined && record.CurPoint >= next.NeedCount);
  }

  hasRewards(record: PhotoInfo | undefined): boolean {
    return record !== undefined && record.Lev > record.RewardLev && OpenLmtM.isOpen(FUNID.SHSJT_Chapter);
  }

  hasWork(record: PhotoInfo | undefined): boolean {
    return this.canGrow(record) || this.hasRewards(record);
  }

  /** The rewards of all unclaimed levels, each item once. */
  rewardsOf({ Id, Lev, RewardLev }: PhotoInfo): ItemCount[] {
    const sums = new Map<number, number>();
    for (let level = RewardLev + 1; level <= Lev; level++) {
      for (const { id, num } of String2Items(this.stepOf(Id, level)?.Rewards)) sums.set(id, (sums.get(id) ?? 0) + num);
    }
    return [...sums].map(([id, num]) => ({ id, num }));
  }

  /** Leads to where the entry's points are earned, and answers whether that opens. */
  linkTo(type: SHSJT_TYPE, functionId: number, partnerId: number): boolean {
    if (type === SHSJT_TYPE.WarriorSkin)
      return OpenLmtM.CalcLimit(functionId) && GradeM.I.showPartnerSkinWin(functionId, partnerId, 0);
    if (type === SHSJT_TYPE.Fairy) return Link.I.To(functionId, FairyTab.star, partnerId);
    if (type === SHSJT_TYPE.Hero) return Link.I.To(functionId, 0, partnerId);
    if (type === SHSJT_TYPE.Beast) return Link.I.To(functionId, 0, 0, partnerId);
    return Link.I.To(functionId);
  }
}
