/*
 * Fills one codex card from a config row and the player's record of that entry, which may be
 * missing, and opens the entry's page on a tap. The tap passes on the id that init stored, so init
 * has to run first.
 */
import type { Label, Node, Sprite } from '#engine';
import type { Row } from '#m/cfg/Config';
import { CmpBse } from '#m/ui/CmpBse';
import { getHBkBg } from '#m/uts/pictures';
import { showRainBowStr } from '#m/uts/rainbow';
import { setSprite } from '#m/uts/sprites';
import { upStarEvt } from '#s/m/skin/starRow';
import type { HSPhotoBookData } from '#types/proto';
import { HSM } from '../../HSM';
import { HSTJUp } from './HSTJUp';

/** A card of the illusion beasts' codex. */
export class HSTJItem extends CmpBse {
  iFrame!: Sprite;
  iPicture!: Sprite;
  tName!: Label;
  nMask!: Node;
  nStars!: Node;
  tFv!: Label;
  red!: Node;

  private entryId = 0;

  init({ Id, Name, Quality, Picid }: Row<'Cfg_HS_PhotoBook'>, owned?: HSPhotoBookData): void {
    this.entryId = Id;
    // The name is split into characters joined by line breaks, so it reads downwards: AB becomes A
    // over B.
    showRainBowStr([...Name].join('\n'), this.tName, Quality);
    setSprite(this.iPicture, `i/m/rahi/huanShou/phbook/${Picid}`, null, 'jpg');
    setSprite(this.iFrame, getHBkBg(Quality));
    // The mask covers an entry without a record as well as one whose record is not active yet.
    this.nMask.active = !owned?.Active;
    this.nStars.active = Boolean(owned?.Active);
    upStarEvt(owned?.Star ?? 0, this.nStars);
    this.tFv.string = `战力 ${owned?.Fv ?? 0}`;
    this.red.active = HSM.I.canRaiseEntry(Id);
  }

  onTap(): void {
    HSTJUp.Show(this.entryId);
  }
}
