import { Config } from '#m/cfg/Config';
import { MsgToast } from '#m/ui/MsgToast';
import { getRainBowStr } from '#m/uts/rainbow';
import { jsonList } from '#m/uts/records';
import { stringOutput } from '#m/uts/texts';
import { DName2ColorName } from '#s/com/item/gainToasts';
import { GainNews } from '#s/com/notice/GainNews';
import type { SZPrize } from '#types/proto';
import { DOMAIN_ITEM } from './ids';
import { SYConfig } from './SYConfig';

const RAINBOW = 7;
const GREEN = '#14ef13';

function announcedItems(): number[] {
  const list = jsonList<number | string>(Config.I.Cfg_GodAttribute_Data[SYConfig.key21]?.StringValue);
  return [...list.map(Number), DOMAIN_ITEM.chest];
}

/** Toasts what the domain's server has granted, as far as the domain's list names it. */
export function showJavaRewardToast(prizes: readonly SZPrize[], withPrefix = false): void {
  const announced = announcedItems();
  for (const { ItemId, ItemNum } of prizes) {
    const row = Config.I.Cfg_Item_Data[ItemId];
    if (!row || !announced.includes(ItemId)) continue;
    // What lies in the ordinary bag is not announced there once more.
    GainNews.I.list([{ IId: ItemId, N: ItemNum }]);
    const { Name, Quality } = row;
    const gain =
      Quality >= RAINBOW
        ? getRainBowStr(Name) + stringOutput(`x${ItemNum}`, GREEN)
        : DName2ColorName(Quality, `${Name}x${ItemNum}`, [{ quality: 1, color: GREEN }]);
    MsgToast.ShowItem(`${withPrefix ? '获得 ' : ''}</c>${gain}`, Name.length + 2.5 + String(ItemNum).length / 2);
  }
}
