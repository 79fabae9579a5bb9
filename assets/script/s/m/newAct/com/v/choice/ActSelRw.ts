import { Config } from '#m/cfg/Config';
import { UIMgr } from '#m/ui/UIMgr';
import { String2Items } from '#m/uts/itemTexts';
import type { ExtraSlot } from '#s/com/actCom/records';
import { ActivityNet } from '#s/m/activy/ActivityNet';
import { LcTurnN } from '#s/m/newAct/zxsy/LcTurnN';
import { type Candidate, ChoiceDialog } from './ChoiceDialog';

type Args = [groupId: number, taskId: number, order: number, markedItemId?: number, extra?: ExtraSlot | null];

/** Picks one prize of a group, for a task or for a slot of a wheel. */
export class ActSelRw extends ChoiceDialog {
  static Show(...args: Args): void {
    UIMgr.I.showWinFSmall1<ActSelRw>({ prefabName: 'p/m/newAct/com/ActSelRw', title: '自选奖励' }, ...args);
  }

  private args: Args = [0, 0, 0];

  override onShow(args: Args): void {
    this.args = args;
    const [groupId, , , markedItemId, extra] = args;
    const group = Config.I.Cfg_ChoosePrizeGroup[extra ? Math.abs(extra.GroupId) : groupId];
    const items = String2Items(group?.Items).filter(({ id }) => id > 0);
    this.offer(
      items.map(({ id, num }) => ({ itemId: id, count: num })),
      ({ itemId }) => itemId === markedItemId,
    );
  }

  protected take({ itemId, count }: Candidate): void {
    const [, taskId, order, , extra] = this.args;
    if (!extra) ActivityNet.I().C2STaskChoosePrize(taskId, order, { ItemId: itemId, ItemNum: count }, { quiet: false });
    else {
      const choose = extra.func ?? ((...slot) => LcTurnN.I.sendChoosePrize(...slot));
      choose(extra.ActId ?? 0, extra.Pos ?? 0, itemId);
    }
  }
}
