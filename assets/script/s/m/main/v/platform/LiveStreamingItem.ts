import type { Label, Node, Sprite } from '#engine';
import { Config } from '#m/cfg/Config';
import { RoleM } from '#m/mgr/RoleM';
import { EId } from '#m/net/EId';
import { Game } from '#m/sdk/Game';
import type { LiveTask } from '#m/sdk/host';
import { CmpBse } from '#m/ui/CmpBse';
import { MsgToast } from '#m/ui/MsgToast';
import { String2Items } from '#m/uts/itemTexts';
import { setSprite } from '#m/uts/sprites';
import { setItemIcon } from '#s/com/item/itemIcon';

enum PrizeState {
  notMet = 1,
  claimable = 2,
  claimed = 3,
}

/** A row of the live-stream tasks, whose rewards the platform grants. */
export class LiveStreamingItem extends CmpBse {
  la_taskStr!: Label;
  sp_price!: Sprite;
  la_priceNum!: Label;
  img_yilingqu!: Node;
  node_task!: Node;
  sp_bg!: Sprite;
  node_red!: Node;

  itemData: LiveTask | null = null;

  override onLoad(): void {
    this.addE(EId.On_LiveStreaming_TaskChange, (task) => task.id === this.itemData?.id && this.setData(task));
  }

  setData(task: LiveTask): void {
    this.itemData = task;
    const [prize] = String2Items(Config.I.Cfg_XCXTask[task.id]?.Prize);
    if (!prize) return;
    this.la_taskStr.string = task.title ?? this.la_taskStr.string;
    setItemIcon(this.sp_price, prize.id, true);
    this.la_priceNum.string = `x${prize.num}`;
    this.img_yilingqu.active = task.status === PrizeState.claimed;
    this.node_task.active = task.status !== PrizeState.claimed;
    this.node_red.active = task.status === PrizeState.claimable;
    setSprite(this.sp_bg, task.status === PrizeState.claimable ? 'i/m/liveStreaming/btn_1' : 'i/m/liveStreaming/btn_2');
  }

  claim(): void {
    const task = this.itemData;
    if (task?.status === PrizeState.notMet) MsgToast.Show('任务未达成');
    else if (task?.status === PrizeState.claimed) MsgToast.Show('已领取');
    else if (task) {
      const { UserId: role_id, Nick: role_name, LoginAreaId: server_id, AreaName: server_name } = RoleM.I.d;
      Game.I.toLiveTaskReceive({
        live_id: task.id,
        role_id,
        role_name,
        server_id,
        server_name,
        level: RoleM.I.getSLevel(),
      });
    }
  }
}
