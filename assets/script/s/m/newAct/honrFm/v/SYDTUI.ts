import type { Node } from '#engine';
import type { List } from '#m/cmp/List';
import { RoleM } from '#m/mgr/RoleM';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { MsgBox } from '#m/ui/MsgBox';
import { HmRnIt } from '#s/m/boss/v/rows/HmRnIt';
import { clipped } from '#s/m/com/sceneRanks';
import { nameOf } from '#s/m/match/com/v/contestants';
import { TitleIcon } from '#s/uts/TitleIcon';
import { SYDTM } from '../SYDTM';
import { SYDTMgr } from '../SYDTMgr';

const NAME_LETTERS = 9;

/** The controls over the hall of champions: the list of those who stand there, and the way out. */
export class SYDTUI extends CmpBse {
  NodeRight1!: Node;
  NodeRight2!: Node;
  list!: List;

  override start(): void {
    this.addE(EId.On_SYDT_SCENE_INOF, this.fill);
    this.fill();
  }

  private fill(): void {
    this.list.numItems = SYDTM.I.getSYDTSceneInfo().Player.length;
  }

  /** The latest champion is on top. */
  onRenderList(node: Node, index: number): void {
    const { Player } = SYDTM.I.getSYDTSceneInfo();
    const position = Player.length - 1 - index;
    const champion = Player[position];
    if (!champion?.Show) return;
    const row = node.need('', HmRnIt);
    const { d } = RoleM.I.GetUser(champion.Show);
    row.onTap = () => SYDTMgr.I.moveToByIndex(position + 1);
    TitleIcon.setPlyHead(d.Show_Head, row.SpriteHead, d.Show_HeadFrame, row.SpriteHeadBg);
    row.SpriteRank.node.active = false;
    row.LabelBat.string = SYDTM.I.getNpcTitle(champion.Season);
    row.value.string = clipped(nameOf(d), NAME_LETTERS);
    row.value.node.color = '#f3f049';
  }

  flip(): void {
    this.NodeRight2.active = this.NodeRight1.active;
    this.NodeRight1.active = !this.NodeRight1.active;
  }

  exit(): void {
    MsgBox.Ask('<color=#8D5D2C>是否确认离开神域殿堂？</color>', () => SYDTM.I.sendQuitSYDT(), { cross: true });
  }
}
