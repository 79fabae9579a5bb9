import type { Node } from '#engine';
import type { List } from '#m/cmp/List';
import { UIMgr } from '#m/ui/UIMgr';
import type { WinFS1 } from '#m/ui/WinFS1';
import { WinSm } from '#m/ui/WinSm';
import { WorldStrFormat } from '#m/uts/texts';
import { SKRkIt } from '../../../../honrFm/v/SKRkIt';
import { ShenYM } from '../../../ShenYM';
import { SYGXZDM } from '../../../SYGXZDM';
import { SYFBStage } from '../../../stages';
import { SYACT_TYPE } from '../../kinds';
import { SYFBM } from '../../SYFBM';

const OUTER = [SYFBStage.GQ, SYFBStage.GQ_PREPARE, SYFBStage.GQ_OVER];

/** The sides by what they have done to the present boss, with what each place wins. */
export class SYHTRK extends WinSm<WinFS1> {
  static Show(): void {
    UIMgr.I.showWinFSmall1<SYHTRK>({ prefabName: 'p/m/newAct/shenYu/v/SYHTRK', title: '首领排行' });
  }

  list!: List;
  nothing!: Node;

  override onShow(): void {
    const { length } = SYFBM.I.ranks.getDamageRanks();
    this.list.numItems = length;
    this.nothing.active = length === 0;
  }

  onRenderList(row: Node, index: number): void {
    const entry = SYFBM.I.ranks.getDamageInfoByRank(index);
    if (!entry) return;
    const isOuter = OUTER.includes(ShenYM.I.getSYFBStage());
    const { WorldName, LoginMergeAreaId, MergeWorldName, XianzongName, Camp, Damage } = entry;
    const sect = WorldStrFormat(WorldName, LoginMergeAreaId, MergeWorldName) + XianzongName;
    const place = index + 1;
    row.need('', SKRkIt).show({
      place,
      name: isOuter ? sect : ShenYM.I.getCampName(Camp),
      value: String(Damage),
      medals: 1,
      prize: SYGXZDM.I.getRankRewards(isOuter ? SYACT_TYPE.GQ_SIDE : SYACT_TYPE.TG_SIDE, place)?.ShowItems,
    });
  }
}
