/** What a skill cell shows. Any record of a skill, buff or talent with these fields will do as its source. */
export class SkilDt {
  Id = 0;
  Name = '';
  Icon: number | string = '';
  /** Not shown when empty or 0. */
  Level: number | string = '';
  Quality = 0;
  /** The flash quality of the shimmer. */
  Circle = 0;
  /** False greys the cell. */
  Active = true;
  Lock = false;
  /** An active skill, not a passive one. */
  TypeS = false;
  /** Shows the mark of a transformed skill. */
  isShowHS = false;

  constructor(source: Partial<SkilDt> | null = null) {
    for (const field of Object.keys(this) as (keyof SkilDt)[]) {
      Object.assign(this, { [field]: source?.[field] ?? this[field] });
    }
  }
}
