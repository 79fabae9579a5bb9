import { escapeRichText } from '#engine';
import { Config } from '#m/cfg/Config';
import { MsgToast, Speed } from '#m/ui/MsgToast';
import { getNamecolor } from '#m/uts/colors';
import { getRainBowStr } from '#m/uts/rainbow';
import { stringOutput } from '#m/uts/texts';
import type { HeldItem } from '#s/m/bag/ItemData_C';
import { ConstItem, type ItemRow } from '#s/m/bag/itemKinds';
import { FuncType } from '#s/m/grade/FuncType';
import { ShenYM } from '#s/m/newAct/shenYu/ShenYM';
import { PetEqM } from '#s/m/pet/equip/PetEqM';
import type { ItemData } from '#types/proto';

const RAINBOW = 7;
const TOAST_COLOR = '#fef4df';
const GAIN_GREEN = '#14ef13';
const ACTION_POINTS = 2501013;
const CURRENCY_COLORS: Record<number, string | undefined> = {
  [ConstItem.Coin3]: '#ff933d',
  [ConstItem.Coin4]: '#ff933d',
  [ConstItem.Coin1]: '#ff933d',
  [ConstItem.Exp]: '#46FF69',
};

/** The text as rich text in the name colour of the quality, unless an override names another. */
export function DName2ColorName(quality: number, text: string, overrides: { quality: number; color: string }[] = []) {
  return stringOutput(text, overrides.find((each) => each.quality === quality)?.color ?? getNamecolor(quality));
}

function announce(name: string, quality: number, count: number, rainbowName: string): void {
  const gain =
    quality === RAINBOW
      ? rainbowName + stringOutput(`x${count}`, GAIN_GREEN)
      : DName2ColorName(quality, `${name}x${count}`, [{ quality: 1, color: GAIN_GREEN }]);
  MsgToast.ShowItem(stringOutput('获得 ', TOAST_COLOR) + gain, name.length + 2.5 + String(count).length / 2);
}

export function ShowBagChangeToast(count: number, { Id, Name, Quality }: ItemRow): void {
  if (!(count > 0)) return;
  const color = CURRENCY_COLORS[Id];
  if (color) MsgToast.Show(`${Name}x${count}`, Speed.normal, 0, color);
  else announce(Name, Quality, count, getRainBowStr(Name));
}

/** Of the gains that name an instance, only pet equipment is announced: it carries its maker's name. */
export function toastGain({ Id, IId, N }: ItemData, held: HeldItem | null): void {
  if (Id) {
    if (held?.cfg_Item.ObjType !== FuncType.PetEquip) return;
    const { Name, Quality } = held.cfg_Item;
    const name = escapeRichText(PetEqM.I.getMakeName(held.itemData, Name));
    announce(name, Quality, N, name);
    return;
  }
  const row = Config.I.GetCfgItem(IId);
  if (!row || N <= 0) return;
  if (IId === ACTION_POINTS) {
    const points = stringOutput(`+${ShenYM.I.points.gBuyXDZGetTiLi(1) * N}`, TOAST_COLOR);
    MsgToast.ShowItem(stringOutput('购买成功！', TOAST_COLOR) + stringOutput('行动值', '#ff3e40') + points);
  } else {
    ShowBagChangeToast(N, row);
  }
}
