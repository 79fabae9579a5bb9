/*
 * Draws one place of a damage rank, taken or free, and passes taps to whoever set `onTap`.
 */
import type { Label, Sprite } from '#engine';
import { CmpBse } from '#m/ui/CmpBse';
import { ConvertNum } from '#m/uts/numbers';
import { WorldStrFormat } from '#m/uts/texts';
import { showMedal } from '#s/com/medals';
import { clipped } from '#s/m/com/sceneRanks';
import { TitleIcon } from '#s/uts/TitleIcon';
import type { BossDamage } from '#types/proto';

/**
 * `show` never reads `Fv`, so callers needn't supply it.
 */
export type Dealer = Omit<BossDamage, 'Fv'>;

const NAME_LETTERS = 7;

/** A place in a scene's damage rank. */
export class HmRnIt extends CmpBse {
  SpriteHead!: Sprite;
  SpriteHeadBg!: Sprite;
  SpriteRank!: Sprite;
  LabelBat!: Label;
  value!: Label;

  onTap = () => {};

  /** Without an entry the place is free. `owns` says so in place of the damage. */
  show(index: number, entry: Dealer | undefined, owns: boolean): void {
    TitleIcon.setPlyHead(entry?.ShowHead ?? 0, this.SpriteHead, entry?.ShowHeadFrame ?? 0, this.SpriteHeadBg);
    // Medals count from 1, rows from 0.
    showMedal(this.SpriteRank, index + 1, 'i/com/g/phb_bm_');
    this.LabelBat.string = entry ? clipped(WorldStrFormat(entry.World) + entry.Nick, NAME_LETTERS) : '';
    // Ownership wins over the rest, so an owner's damage isn't shown and even a free place would
    // read as owned. Otherwise an entry shows its damage, and a place without one shows that it is
    // free. The colours below follow the same order.
    this.value.string = owns ? '归属' : entry ? ConvertNum(entry.Damage) : '虚位以待';
    this.value.node.color = owns ? '#f3f049' : entry ? '#ff4242' : '#a9cfc6';
  }

  tapped(): void {
    this.onTap();
  }
}
