import { Label, type Node, Sprite } from '#engine';
import type { List } from '#m/cmp/List';
import { EId } from '#m/net/EId';
import { MsgToast } from '#m/ui/MsgToast';
import { UIMgr } from '#m/ui/UIMgr';
import type { WinFS1 } from '#m/ui/WinFS1';
import { WinSm } from '#m/ui/WinSm';
import { setSprite } from '#m/uts/sprites';
import { WorldStrFormat } from '#m/uts/texts';
import { showMedal } from '#s/com/medals';
import type { YiJiScore } from '#types/proto';
import { RlcFgtM } from '../RlcFgtM';

/** The sects' scores in one relic area. */
export class RFRank extends WinSm<WinFS1> {
  static Show(areaId: number): void {
    const rows = RlcFgtM.I.getRlcAreaScrDataById(areaId);
    const size = { width: 650, height: 900 };
    if (rows?.length)
      UIMgr.I.showWinFSmall1<RFRank>({ prefabName: 'p/m/kuafu/rlcFgt/RFRank', size, title: '积分排行' }, rows);
    else MsgToast.Show('没有排行信息');
  }

  list!: List;

  private rows: readonly YiJiScore[] = [];

  override onShow([rows]: [YiJiScore[]]): void {
    this.upUi(rows);
    const [{ Id }] = rows;
    this.addE(EId.On_RlcScoreData, () => this.upUi(RlcFgtM.I.getRlcAreaScrDataById(Id) ?? this.rows));
  }

  upUi(rows: readonly YiJiScore[]): void {
    this.rows = rows;
    this.list.numItems = rows.length;
  }

  renderRow(item: Node, index: number): void {
    const { World, SectName, Score } = this.rows[index];
    const ground = item.need('ground', Sprite);
    const medal = item.need('medal', Sprite);
    const isMedalled = showMedal(medal, index + 1, 'i/com/g/paiming');
    ground.node.active = isMedalled || index % 2 === 0;
    setSprite(ground, isMedalled ? `i/com/g/paimingdi${index + 1}` : 'i/com/g/phb_bg1');
    item.need('place', Label).string = isMedalled ? '' : String(index + 1);
    item.need('name', Label).string = WorldStrFormat(World) + SectName;
    item.need('score', Label).string = String(Score);
  }
}
