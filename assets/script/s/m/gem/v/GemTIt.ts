import type { Label, Sprite } from '#engine';
import { CmpBse } from '#m/ui/CmpBse';
import { String2Item } from '#m/uts/itemTexts';
import { setItemIcon } from '#s/com/item/itemIcon';
import type { AmuletTask, PiXiuTask } from '../GemM';

/** By state. */
const LOOKS = [
  { color: '#ffffff', stateColor: '#ff4242', pixiu: '未达成', amulet: '未达成' },
  { color: '#46ff69', stateColor: '#46ff69', pixiu: '可领取', amulet: '可激活' },
  { color: '#ab9495', stateColor: '#ab9495', pixiu: '已领取', amulet: '已激活' },
];

/** One task of the PiXiu or the amulet. */
export class GemTIt extends CmpBse {
  Label1!: Label;
  Label2!: Label;
  Label3!: Label;
  icon!: Sprite;

  updateItem(record: PiXiuTask | AmuletTask): void {
    const { Name, TargetReborn, TargetB } = record.Task;
    const target = `${Name}${TargetReborn}转${TargetB}重`;
    const look = LOOKS[record.state] ?? LOOKS[0];
    const isAmulet = 'Fv_C' in record;
    this.icon.node.active = this.Label2.node.active = !isAmulet;
    if (isAmulet) this.Label1.string = `${target}可提升战力${record.Fv_C}`;
    else {
      const { id, num } = String2Item(record.Task.Prize);
      this.Label1.string = `${target}可获得`;
      this.Label2.string = num;
      setItemIcon(this.icon, id, true);
    }
    this.Label3.string = isAmulet ? look.amulet : look.pixiu;
    this.Label1.node.color = this.Label2.node.color = look.color;
    this.Label3.node.color = look.stateColor;
  }
}
