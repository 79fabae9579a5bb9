import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import type { CmpBse } from '#m/ui/CmpBse';
import { MsgToast } from '#m/ui/MsgToast';
import { GainNews } from '#s/com/notice/GainNews';

/** For a page that says itself, while it is seen, that a task's prize has been granted. */
export function tellClaims(page: CmpBse): void {
  const onGranted = () => {
    if (!page.node.activeInHierarchy) return;
    MsgToast.ShowWithColor('领取成功');
    GainNews.I.claimed();
  };
  E.I.addE(EId.On_YaoQianShu_Box, onGranted, page);
}
