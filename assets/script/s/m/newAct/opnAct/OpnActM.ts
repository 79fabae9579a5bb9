import { Config } from '#m/cfg/Config';
import { ModBse } from '#m/ui/ModBse';
import { single } from '#m/uts/single';
import { ActComM } from '#s/com/actCom/ActComM';
import { CLAIMABLE_FIRST, type TaskItem } from '#s/com/actCom/records';
import type { ActGoods } from '#s/com/giftPk/ActGoods';
import { GiftPkM } from '#s/com/giftPk/GiftPkM';
import { ActM } from '#s/m/activy/ActM';
import { TaskState } from '#s/m/task/TaskType';
import { RushN } from '#s/m/xinFCB/RushN';
import type { PlayerTurntabItem, S2CGetActTurntabData } from '#types/proto';

export type { TaskItem };

const place = ({ State }: TaskItem) => CLAIMABLE_FIRST.indexOf(State);

/** The opening activities: their task lists and goods, and the slots of their turntable. */
export class OpnActM extends ModBse {
  static get I(): OpnActM {
    return single(OpnActM);
  }

  /** The turntable's slots as last reported, in their order on the wheel. */
  turnItemMap: PlayerTurntabItem[] = [];

  /** Claimable, running, claimed; each by task id. */
  taskItemList(actId: number): TaskItem[] {
    return ActComM.I.gTaskInf(actId).sort((a, b) => place(a) - place(b) || a.Id - b.Id);
  }

  LoGift(actId: number): TaskItem[] {
    return this.taskItemList(actId);
  }

  dyToRg(actId: number): TaskItem[] {
    return this.taskItemList(actId);
  }

  oneRcg(actId: number): TaskItem[] {
    return this.taskItemList(actId);
  }

  /** Whether something waits to be claimed. */
  hadAct(actId: number): boolean {
    return this.taskItemList(actId).some(({ State }) => State === TaskState.Done);
  }

  gEndTime(actId: number): number {
    return ActM.I().getAcvitityData(actId).EndTime;
  }

  /** The goods come as `On_ActShopData`, and then `giftPk` has them. */
  prGift(actId: number): void {
    RushN.I.CActShop(actId);
  }

  giftPk(actId: number): ActGoods[] {
    return GiftPkM.I.gGoods(actId);
  }

  /** The item of the title for the newly wed. */
  gTitId(): number {
    return Number.parseInt(String(Config.I.Cfg_ActCfg.OpnAct_Title), 10) || 0;
  }

  turnDt({ PlayerTurntabItem }: Pick<S2CGetActTurntabData, 'PlayerTurntabItem'>): void {
    this.turnItemMap = PlayerTurntabItem.toSorted((a, b) => a.SortId - b.SortId);
  }

  /** The steps from a slot to the next one that is not drawn yet; undefined when all are. */
  gtIndx(position: number): number | undefined {
    const slots = this.turnItemMap;
    const from = position % 12;
    const onward = [...slots.slice(from), ...slots.slice(0, from)];
    const step = onward.findIndex(({ State }) => State === 0);
    return step < 0 ? undefined : step + 1;
  }
}
