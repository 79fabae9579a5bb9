import { Label, type Node, type RichText, type Sprite } from '#engine';
import type { List } from '#m/cmp/List';
import { EId } from '#m/net/EId';
import { MsgToast } from '#m/ui/MsgToast';
import { showSources } from '#m/ui/showSources';
import { setSprite } from '#m/uts/sprites';
import { type AmuletTask, GemM, type PiXiuTask, TASK_ORDER } from '../GemM';
import { GemN } from '../GemN';
import { TaskKind, Treasure } from '../ids';
import { GemTIt } from './GemTIt';
import { TreasureTip } from './TreasureTip';
import { showOnTop } from './tips';

const placeOf = (task: PiXiuTask | AmuletTask) => ('com' in task ? task.com : TASK_ORDER[task.state]);

/** The tip of the PiXiu or the amulet, of the own role or of another player. */
export class GemTip extends TreasureTip {
  static Show(kind: TaskKind, userId: number): void {
    showOnTop('p/m/gem/com/GemTip', GemTip, (tip) => tip.SetD(kind, userId ? 1 : 0, userId));
  }

  figureName!: Label;
  standing!: Label;
  skillIcon!: Sprite;
  skillName!: Label;
  skillText!: RichText;
  list!: List;
  btnClaim!: Node;

  private kind = TaskKind.pixiu;
  private userId = 0;
  private tasks: (PiXiuTask | AmuletTask)[] = [];

  private get row() {
    return GemM.I.getGemData(this.kind === TaskKind.pixiu ? Treasure.pixiu : Treasure.amulet);
  }

  SetD(kind: TaskKind, ofOther = 0, userId = 0): void {
    this.kind = kind;
    this.userId = ofOther ? userId : 0;
    this.panel.active = !this.userId;
    if (this.userId) {
      this.addE(EId.On_Gem_OthTaskCge, (whose) => whose === userId && this.fill());
      GemN.I.CSOtherBWTask(userId);
    } else {
      this.addE(EId.On_Gem_TaskCge, this.fill);
      this.fill();
    }
  }

  renderTask(item: Node, index: number): void {
    item.getComponent(GemTIt)?.updateItem(this.tasks[index]);
  }

  claim(): void {
    if (!GemM.I.owns(this.kind)) {
      showSources(this.row?.NeedItemId ?? 0);
      this.colse();
    } else if (GemM.I.canClaim(this.kind)) GemN.I.CSOneKReceivePrize(this.kind);
    else MsgToast.ShowWithColor('暂无已达成的目标');
  }

  private fill(): void {
    const { kind, userId } = this;
    const isPiXiu = kind === TaskKind.pixiu;
    const skill = isPiXiu ? GemM.I.getPXSkilInfo(userId) : GemM.I.getZLTTFv(userId);
    const isOwned = GemM.I.owns(kind);
    this.panel.active = true;
    this.showHead(this.row?.NeedItemId ?? 0, this.row?.Name ?? '', 'Money' in skill ? skill.Money : skill.FV);
    this.figureName.string = isPiXiu ? '累计招财' : '战力';
    this.standing.string = userId || isOwned ? '永久生效' : '尚未拥有';
    setSprite(this.skillIcon, `i/m/bag/itIcon/${skill.iconId}`);
    this.skillName.string = skill.name;
    this.skillText.string = skill.Desc;
    this.tasks = [...GemM.I.tasksOf(kind, userId)].sort((a, b) => placeOf(a) - placeOf(b));
    this.list.numItems = this.tasks.length;
    this.btnClaim.active = !userId;
    this.btnClaim.need('Label', Label).string = isOwned ? `一键${isPiXiu ? '领取' : '激活'}` : '前往获取';
  }
}
