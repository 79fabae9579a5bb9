/*
 * Draws one row of the damage ranking, for a real entry or for a vacant place. setData fills the
 * whole row and remembers the user id and the drop id, which the two tap handlers read later. It
 * must therefore run before a tap can open the right prize or player card.
 */
import type { Label, Node, Sprite } from '#engine';
import { CmpBse } from '#m/ui/CmpBse';
import { UI_PH } from '#m/ui/UICfg';
import { Views } from '#m/ui/Views';
import { ConvertNum } from '#m/uts/numbers';
import { setSprite } from '#m/uts/sprites';
import { WorldStrFormat } from '#m/uts/texts';
import { showPlace } from '#s/com/medals';
import type { RHead } from '#s/com/RHead';
import { NodVip } from '#s/com/v/NodVip';
import { openBig } from '#s/uts/openBig';
import type { PastureRankEntry } from '#types/proto';
import { SectM } from '../../../SectM';
import { RankTab } from '../../ids';

/** A place in the damage ranking of the rare beast. */
export class ZooRkI extends CmpBse {
  medal!: Sprite;
  place!: Label;
  head!: RHead;
  nick!: Label;
  sect!: Label;
  vip!: Node;
  family!: Label;
  damage!: Label;
  prize!: Sprite;
  view!: Node;

  private userId = 0;
  private dropId = 0;

  /**
   * Without an entry the row is vacant: user id 0, no VIP mark, damage 0 and placeholder names.
   * Every field is set on both paths, so a row drawn again keeps nothing of its former entry.
   */
  setData(entry: PastureRankEntry | undefined, tab: RankTab, index: number): void {
    const place = index + 1;
    showPlace(this.medal, this.place, place, 'i/com/g/phb_bm_');
    this.userId = entry?.UserId ?? 0;
    this.view.active = this.userId > 0;
    this.head.HdOtherS(entry?.ShowHead ?? 0, entry?.ShowHeadFrame ?? 0);
    this.nick.string = entry ? WorldStrFormat(entry.World) + entry.Nick : '虚位以待';
    this.vip.active = Boolean(entry);
    if (entry) NodVip.setVipItem(this.vip, entry.Vip, entry.HideVIP);
    this.sect.node.active = tab === RankTab.personal;
    this.sect.string = `仙宗:${entry ? WorldStrFormat(entry.SWorld) + entry.SectName : '无'}`;
    this.family.string = `家族:${entry?.Family || '无'}`;
    this.damage.string = `伤害:${ConvertNum(entry?.HurtVal ?? 0)}`;
    // The prize depends on place and tab, not on the entry, so a vacant place shows its prize too.
    const { d_i, priz_S } = SectM.I.pasture.gCrsBossRankP(place, tab);
    this.dropId = priz_S;
    this.prize.node.active = d_i > 0;
    // The digits are appended to the path: a d_i of 3 loads "i/m/bag/itIcon/2400003". At 0 the
    // icon is hidden above.
    if (d_i) setSprite(this.prize, `i/m/bag/itIcon/240000${d_i}`);
  }

  previewPrize(): void {
    Views.RwdPev.Show(this.dropId, '', true);
  }

  openCard(): void {
    if (this.userId) openBig(UI_PH.PInfUI, 0, this.userId);
  }
}
