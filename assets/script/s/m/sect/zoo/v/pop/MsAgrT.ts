/*
 * Splits one configured message at each "|" and hands the parts, in order, to the rich texts of
 * the popup when it loads.
 */
import type { RichText } from '#engine';
import { Config } from '#m/cfg/Config';
import { GmMgr } from '#m/mgr/GmMgr';
import { CmpBse } from '#m/ui/CmpBse';
import { UIMgr } from '#m/ui/UIMgr';
import { PARK_RULES } from '../../ids';

/** The rules of the park's divine beast. */
export class MsAgrT extends CmpBse {
  static Show(): void {
    UIMgr.I.createUi({ prefabName: 'p/m/sect/zoo/MsAgrT', parent: GmMgr.I.topUI });
  }

  texts: RichText[] = [];

  override onLoad(): void {
    const parts = Config.I.getMsgC(PARK_RULES.beast).split('|');
    // With fewer parts than texts nothing is written at all; surplus parts are ignored.
    if (parts.length >= this.texts.length) for (const [index, text] of this.texts.entries()) text.string = parts[index];
  }
}
