import { ActKinds } from '#s/m/activy/ActKinds';
import { ActM } from '#s/m/activy/ActM';
import { openActivity } from '#s/m/activy/EntranceByType';
import { RushM } from '#s/m/xinFCB/RushM';
import type { Feature } from '#s/reg/Feature';
import { MulFn, MulKind } from './ids';
import { MulM } from './MulM';

/** A shout names only the player's id; the ranking may know their name. */
function giveToShouter(actId: number, UserId: number): void {
  const theme = MulM.I.gThemeCfg(actId);
  if (!theme || !ActM.I().isOpenById(actId)) {
    openActivity(actId);
    return;
  }
  const known = RushM.I.rData.get(actId)?.SimpleDataRank.find(({ Id }) => Id === UserId);
  const receiver = { ...known, UserId, World: known?.World ?? '', Nick: known?.Name ?? '喊话的道友' };
  MulM.I.opnRecPan(receiver, theme.ThemeItemID, theme.ActId);
}

/** Gift rankings (鲜花榜). */
export default {
  models() {
    ActKinds.I.add(MulKind.board, { page: 'p/m/mulCB/MCBMain' });
    ActKinds.I.add(MulKind.preview, { page: 'p/m/mulCB/MCBRPv' });
  },
  routes: { [MulFn.giveToShouter]: ({ param1, param2 }) => giveToShouter(Number(param1), Number(param2)) },
} satisfies Feature;
