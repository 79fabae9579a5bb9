/*
 * Writes one drop record as coloured rich text and remembers its item, so that a tap can open the
 * item's details.
 */
import { escapeRichText, type Node, type RichText } from '#engine';
import { Config } from '#m/cfg/Config';
import { getDarkNamecolor } from '#m/uts/colors';
import { WorldStrFormat } from '#m/uts/texts';
import { BagInf } from '#s/m/bag/BagInf';
import type { GoodDrop } from '#types/proto';
import { DatedRow } from './DatedRow';

/**
 * Items up to quality 5 ignore the tap; quality 6 and above open.
 */
const LAST_PLAIN_QUALITY = 5;

/** Who beat which boss, and what it left. */
export class DrpItm extends DatedRow {
  content!: RichText;
  upImg!: Node;

  private itemId = 0;

  showI({ Time, IT, World, Nick, Item }: GoodDrop, isPinned: boolean): void {
    // An item missing from config gets an empty name and no stars.
    const { Name = '', Quality = 0, Star = 0 } = Config.I.GetCfgItem(Item) ?? {};
    // Both texts go into markup, where a `<` in a nickname would otherwise be read as a tag.
    const [winner, boss] = [WorldStrFormat(World) + Nick, IT].map(escapeRichText);
    this.itemId = Item;
    this.upImg.active = isPinned;
    this.showTime(Time);
    this.content.string =
      `<color=#0295e9>${winner}</c><color=#8d4a2c>击败</c><color=#f16e31>${boss}</c><color=#8d4a2c>后，掉落了</c>` +
      `<color=${getDarkNamecolor(Quality)}>${Name}${Star ? `(${Star}星)` : ''}</c>`;
  }

  tapped(): void {
    if ((Config.I.GetCfgItem(this.itemId)?.Quality ?? 0) > LAST_PLAIN_QUALITY) BagInf.Show({ IId: this.itemId, N: 1 });
  }
}
