import type { Label, Node } from '#engine';
import { EId } from '#m/net/EId';
import { MsgToast } from '#m/ui/MsgToast';
import { SetGrey } from '#m/uts/sprites';
import { BaseActivity } from '#s/m/newAct/com/BaseActivity';
import { RedDot } from '#s/m/redDot/RedDot';
import type { XYItem } from './XYItem';
import { ZNXYM } from './ZNXYM';
import { ZNXYN } from './ZNXYN';

/** The wish tree: a wish hangs in each of its four slots. */
export class ZNXY extends BaseActivity {
  slot1!: XYItem;
  slot2!: XYItem;
  slot3!: XYItem;
  slot4!: XYItem;
  btnGet!: Node;
  getTxt!: Label;
  note!: Label;

  override onLoad(): void {
    const ask = ({ ActId }: { ActId: number }) => ActId === this.actId && ZNXYN.I.getInfo(ActId);
    this.addE(EId.On_S2CGetWishTreeInfo, ({ ActId }) => ActId === this.actId && this.draw());
    this.addE(EId.On_S2CSelectWishTreeReward, ask);
    this.addE(EId.On_S2CReceiveWishTreeReward, ask);
    const choose = (_item: number, _count: number, wish: { actId: number; id: number; type: number }) =>
      wish.actId === this.actId && ZNXYN.I.sltRwd(wish.actId, wish.type, wish.id);
    this.addE(EId.On_SelectRwd, choose);
  }

  override Show(actId: number): void {
    super.Show(actId);
    for (const [at, slot] of this.slots.entries()) slot.init(at + 1, `wish-${at + 1}`, actId);
    this.draw();
    ZNXYN.I.getInfo(actId);
  }

  receive(): void {
    const model = ZNXYM.I;
    if (!model.isAllSlt(this.actId)) MsgToast.Show('请先许下四个心愿');
    else if (model.gotAll(this.actId)) MsgToast.Show('心愿奖励已全部领取');
    else ZNXYN.I.getRwd(this.actId);
  }

  private get slots(): XYItem[] {
    return [this.slot1, this.slot2, this.slot3, this.slot4];
  }

  private draw(): void {
    const model = ZNXYM.I;
    const states = model.slotsOf(this.actId);
    for (const [at, slot] of this.slots.entries()) {
      const { id = 0, status = 0 } = states[at] ?? {};
      const { ItemId = 0, ItemNum = 0 } = model.getItemCfg(this.actId, id) ?? {};
      slot.setItem(id, ItemId, ItemNum, this.actId);
      slot.State = status;
    }
    const isReady = model.isAllSlt(this.actId);
    const isDone = isReady && model.gotAll(this.actId);
    this.getTxt.string = isDone ? '已领取' : '领取心愿';
    SetGrey(this.btnGet, !isReady || isDone);
    RedDot.add1(this.btnGet, null, isReady && !isDone);
    this.note.string = model.canSlt(this.actId) ? '领取之前，心愿可以随时更换' : '心愿已经实现，不能再更换';
  }
}
