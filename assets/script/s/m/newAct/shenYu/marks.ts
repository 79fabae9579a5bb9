import { ShenYN } from './ShenYN';

/** What the player has been shown this season. */
export enum TipsRecord {
  /** The season is known. */
  TERM_ID,
  OPEN_YG,
  OPEN_SJ,
  OPEN_GK,
  OPEN_TG,
  OPEN_NY,
  OVER_SJ,
  /** The opening is not to be shown again. */
  OPEN_SJ_TIPS,
}

/** The marks of one season. The server keeps them, so that they survive a restart. */
export class Marks {
  private readonly set = new Set<TipsRecord>();
  /** Whose marks these are; 0 while that is not known. */
  private term = 0;

  load(marks: readonly TipsRecord[], term = 0): void {
    this.term = term;
    this.set.clear();
    for (const mark of marks) this.set.add(mark);
  }

  /** A season that the player has not seen yet forgets all marks of the one before. */
  beginSeason(term: number): void {
    const isNext = term > 0 && this.term > 0 && term !== this.term;
    if (!isNext && this.getTipsRecordByKey(TipsRecord.TERM_ID)) return;
    this.load([TipsRecord.TERM_ID], term);
    ShenYN.I.c_C2SShenYuSaveTigs([], true);
  }

  getTipsRecordByKey(key: TipsRecord): number {
    return Number(this.set.has(key));
  }

  setTipsRecordByKey(key: TipsRecord): void {
    if (this.set.has(key)) return;
    this.set.add(key);
    ShenYN.I.c_C2SShenYuSaveTigs([...this.set], false);
  }
}
