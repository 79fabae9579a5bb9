import { act, type Node } from '#engine';
import { Config } from '#m/cfg/Config';
import { RoleM } from '#m/mgr/RoleM';
import { CmpBse } from '#m/ui/CmpBse';
import { MsgToast } from '#m/ui/MsgToast';
import { showEntries } from '#s/com/item/itemLists';
import { ShenYN } from '../../ShenYN';

/** The chest for joining a season: its lid flies off, and the goods are claimed. */
export class SYSJDJ extends CmpBse {
  img_gaizi!: Node;
  layout!: Node;
  Btn!: Node;

  override start(): void {
    const goods = Config.I.Cfg_ShenyuCfg_Data.ShenYuFirstReward?.CfgValue ?? '';
    this.img_gaizi.runAction(
      act.sequence(
        act.moveTo(0.3, 0, 176),
        act.call(() => showEntries(this.layout, goods, { needName: true })),
        act.parallel(act.rotateTo(0.1, -30), act.scaleTo(0.1, 0.9)),
        act.moveTo(0.3, -170, 100),
        act.call(() => {
          this.Btn.active = true;
        }),
      ),
    );
  }

  claim(): void {
    if (RoleM.I.d.SectJob) ShenYN.I.c_C2SShenYuFirstJoinAward();
    else MsgToast.Show('尚未加入仙宗');
    this.colse();
  }
}
