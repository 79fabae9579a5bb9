/*
 * Fills a small panel with another player's head, name, power and family, and opens that player's
 * card on request. The id is kept from setD because showCard gets no argument.
 */
import type { Label } from '#engine';
import { CmpBse } from '#m/ui/CmpBse';
import { UI_PH } from '#m/ui/UICfg';
import type { RHead } from '#s/com/RHead';
import { openBig } from '#s/uts/openBig';
import type { EscortRecord } from '#types/proto';
import { fullName } from './looks';

export type Opponent = Pick<EscortRecord, 'Uid' | 'Head' | 'HeadFrame' | 'N' | 'Fv' | 'World'>;

/** The other player of an interception or a revenge. */
export class SNPIfo extends CmpBse {
  head!: RHead;
  PlyNm!: Label;
  PlyFv!: Label;
  JzNm!: Label;

  private userid = 0;

  /**
   * The family comes separately because the callers' records hold it in different fields, Gn and
   * G. Without a family the label stays empty instead of showing a bare prefix.
   */
  setD(who: Opponent, family: string): void {
    this.userid = who.Uid;
    this.head.HdOtherS(who.Head, who.HeadFrame);
    this.PlyNm.string = fullName(who);
    this.PlyFv.string = `战力：${who.Fv}`;
    this.JzNm.string = family && `家族：${family}`;
  }

  showCard(): void {
    openBig(UI_PH.PInfUI, 0, this.userid);
  }
}
