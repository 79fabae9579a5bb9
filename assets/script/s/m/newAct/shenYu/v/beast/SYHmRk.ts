import type { Label, Node } from '#engine';
import type { List } from '#m/cmp/List';
import { RoleM } from '#m/mgr/RoleM';
import { EId } from '#m/net/EId';
import { UIMgr } from '#m/ui/UIMgr';
import type { WinFS1 } from '#m/ui/WinFS1';
import { WinSm } from '#m/ui/WinSm';
import { ConvertNum } from '#m/uts/numbers';
import { SyMapM } from '../../SyMapM';
import { SYHRIt } from './SYHRIt';

const LISTED = 10;

/** Who has hurt the camp's beast most. */
export class SYHmRk extends WinSm<WinFS1> {
  static Show(): void {
    UIMgr.I.showWinFSmall1<SYHmRk>({ prefabName: 'p/m/newAct/shenYu/v/SYHmRk', title: '伤害排行' });
  }

  scrollview!: List;
  SpriteNo!: Node;
  LabelRank!: Label;
  LabelHarm!: Label;

  override onShow(): void {
    this.addE(EId.On_SYMap_UpdateBossHurtRank, this.draw);
    this.LabelHarm.string = ConvertNum(SyMapM.I.beast.getMyBossHurt());
    this.draw();
  }

  private draw(): void {
    const { beast } = SyMapM.I;
    const ranks = beast.getBossHurtRank().slice(0, LISTED);
    const place = ranks.findIndex(({ UserId }) => UserId === RoleM.I.d.UserId) + 1;
    this.LabelRank.string = place || '未上榜';
    this.SpriteNo.active = ranks.length === 0;
    if (ranks.length) this.scrollview.numItems = ranks.length;
  }

  onRenderItem(row: Node, index: number): void {
    const entry = SyMapM.I.beast.getBossHurtRank()[index];
    if (entry) row.need('', SYHRIt).setData(index + 1, entry);
  }
}
