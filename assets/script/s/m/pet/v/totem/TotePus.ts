import { escapeRichText, instantiate, Label, type Node } from '#engine';
import { EId } from '#m/net/EId';
import { UIMgr } from '#m/ui/UIMgr';
import type { WinFS1 } from '#m/ui/WinFS1';
import { WinSm } from '#m/ui/WinSm';
import { dateFormat } from '#m/uts/calendar';
import { getDarkNamecolor } from '#m/uts/colors';
import { StringFormatArray } from '#m/uts/placeholders';
import { getDarkRainBowStr } from '#m/uts/rainbow';
import { WorldStrFormat } from '#m/uts/texts';
import { inBrown } from '#m/uts/tints';
import { RichTextClick } from '#s/com/RichTextClick';
import type { TotemNotice } from '#types/proto';
import { PetFn } from '../../ids';
import { PetM } from '../../PetM';
import { PetN } from '../../PetN';
import { TotemLoss } from '../../totem/ids';

const RAINBOW = 7;
const TEXTS: Record<number, string | undefined> = {
  [TotemLoss.LentPetLeft]: '<color=#04C5FD>{1}</c>的外援宠物{0}已下阵',
  [TotemLoss.OwnPetLeft]: '{0}宠物已下阵',
  [TotemLoss.LentPetWeakened]: '<color=#04C5FD>{1}</c>的外援宠物{0}品质降低',
  [TotemLoss.OwnPetWeakened]: '{0}宠物品质降低',
};

/** The rainbow colours each letter by itself, so it gets no sign that rich text would read. */
const inColour = (name: string, quality: number) =>
  quality >= RAINBOW
    ? getDarkRainBowStr(name.replace(/[<>&]/g, ''))
    : `<color=${getDarkNamecolor(quality)}>${escapeRichText(name)}</c>`;

function lineOf({ OpType, DownPetName, DownPetQuality, DownPetPlayerName, World, TotemId }: TotemNotice): string {
  const { TotemName = '', TotemQuality = 0 } = PetM.I.gTotemCfgId(TotemId) ?? {};
  const names = [inColour(DownPetName, DownPetQuality), escapeRichText(WorldStrFormat(World) + DownPetPlayerName)];
  const loss = `${StringFormatArray(TEXTS[OpType] ?? '', names)},${inColour(TotemName, TotemQuality)}战力下降。`;
  return `${inBrown(loss)} <color=#12a710 click='|${PetFn.totems},5,${TotemId},0,0|'><u>前往查看</u></c>`;
}

/** Lists the pets that totems have lost without the player's doing. */
export class TotePus extends WinSm<WinFS1> {
  declare static readonly I: TotePus | null;

  static Show(): void {
    if (!TotePus.I) UIMgr.I.showWinFSmall1<TotePus>({ prefabName: 'p/m/pet/TotePus/TotePus', title: '图腾推送' });
  }

  content!: Node;
  item!: Node;

  override onLoad(): void {
    this.addE(EId.On_PetTotemNotLi, this.addLines);
    PetN.I.s_totemNotice();
  }

  private addLines(notices: TotemNotice[]): void {
    for (const notice of notices) {
      const line = Object.assign(instantiate(this.item), { active: true });
      this.content.addChild(line);
      line.need('day', Label).string = dateFormat(notice.TimeStamp, 'm月d日');
      line.need('time', Label).string = dateFormat(notice.TimeStamp, 'H时i分s秒');
      line.need('bg/desc', RichTextClick).string(lineOf(notice));
    }
  }
}
