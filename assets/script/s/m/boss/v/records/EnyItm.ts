/*
 * Words one death as rich text, with one wording for a killer's first kill and another for later
 * ones.
 */
import { escapeRichText } from '#engine';
import type { Keyed } from '#m/cfg/table';
import { WorldStrFormat } from '#m/uts/texts';
import type { RichTextClick } from '#s/com/RichTextClick';
import type { EnemyRecord } from '#types/proto';
import { DatedRow } from './DatedRow';

const RELICS = '遗迹争夺';
/** By the record's own numbers, which are no battle kinds. */
const KINDS: Keyed<string> = {
  34: '世界BOSS',
  50: '多人BOSS',
  61: 'BOSS之家',
  251: RELICS,
  255: RELICS,
  257: RELICS,
  259: RELICS,
};
const LIST_LINK = "<color=#12a710 click='|11091,4,0,0,0|'><u>查看列表</u></c>";

/** One death of the role by another player's hand. */
export class EnyItm extends DatedRow {
  content!: RichTextClick;

  showI({ Time, InstanceType, World, Nick }: EnemyRecord, isFirst: boolean): void {
    // A kind missing from `KINDS` leaves the place's name blank; the rest of the sentence still
    // stands.
    const during = `<color=#8d4a2c>挑战</c><color=#f16e31>${KINDS[InstanceType] ?? ''}</c>`;
    // World and nickname are escaped together, so their characters can't break the colour tags
    // around them.
    const killer = `<color=#0295e9>${escapeRichText(WorldStrFormat(World) + Nick)}</c>`;
    this.showTime(Time);
    // The first kill tells that the killer joined the enemy list and adds the link to it; later
    // kills call them an enemy already.
    this.content.string(
      isFirst
        ? `${during}<color=#8d4a2c>期间被</c>${killer}<color=#8d4a2c>击杀，已自动将其列入仇人列表。</c>${LIST_LINK}`
        : `${during}<color=#8d4a2c>期间被仇人</c>${killer}<color=#8d4a2c>击杀。</c>`,
    );
  }
}
