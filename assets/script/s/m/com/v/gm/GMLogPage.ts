import { type EditBox, Label, type Node, type Toggle } from '#engine';
import { SimBatM } from '#m/battle/dev/SimBatM';
import { GlobalConfig } from '#m/cfg/GlobalConfig';
import type { List } from '#m/cmp/List';
import { Game } from '#m/sdk/Game';
import { CmpBse } from '#m/ui/CmpBse';
import { MsgToast } from '#m/ui/MsgToast';
import { copyPaste } from '#m/uts/device';
import { Utils } from '#m/uts/Utils';
import { GmLog } from '../../GmLog';

/** What two lines of a row hold. The copy has all. */
const SHOWN_LETTERS = 64;

/** The console's page of the log, with the developer's switches. */
export class GMLogPage extends CmpBse {
  /** The toasts' own switch cannot be read. */
  private static toastsAreOn = true;

  list!: List;
  nothing!: Node;
  editFilter!: EditBox;
  btnToastSwitch!: Toggle;
  DeBugSwitch!: Toggle;
  HFDeBugSwitch!: Toggle;
  btnAddItemSwitch!: Toggle;

  private shown: string[] = [];
  private word = '';
  private version = -1;

  override onLoad(): void {
    this.btnToastSwitch.isChecked = GMLogPage.toastsAreOn;
    this.DeBugSwitch.isChecked = GlobalConfig.showLog;
    this.HFDeBugSwitch.isChecked = Utils.I.isOpenBatDebug;
    this.btnAddItemSwitch.isChecked = Game.I.addItemSwitch;
  }

  override update(): void {
    if (this.version !== GmLog.I.version) this.redraw();
  }

  /** The newest line comes first. */
  renderLine(item: Node, index: number): void {
    const line = this.shown[index];
    item.need('text', Label).string = line.length > SHOWN_LETTERS ? `${line.slice(0, SHOWN_LETTERS)}…` : line;
  }

  filter(): void {
    this.word = this.editFilter.string.trim();
    this.redraw();
    MsgToast.ShowWithColor(`共${this.shown.length}条`);
  }

  async copy(): Promise<void> {
    const copied = await copyPaste(this.shown.toReversed().join('\n'));
    // Into the log, because this page can switch the toasts off.
    GmLog.I.add(copied ? `已复制${this.shown.length}条日志` : '复制失败');
  }

  clear(): void {
    GmLog.I.clear();
    MsgToast.ShowWithColor('日志已清空');
  }

  switchToasts({ isChecked }: Toggle): void {
    GMLogPage.toastsAreOn = isChecked;
    MsgToast.setStop(!isChecked);
  }

  switchLog({ isChecked }: Toggle): void {
    GlobalConfig.showLog = isChecked;
  }

  switchReplay({ isChecked }: Toggle): void {
    SimBatM.I.setSwitch(isChecked);
  }

  switchAddItem({ isChecked }: Toggle): void {
    Game.I.addItemSwitch = isChecked;
  }

  private redraw(): void {
    this.version = GmLog.I.version;
    this.shown = GmLog.I.lines.filter((line) => line.includes(this.word)).reverse();
    this.nothing.active = this.shown.length === 0;
    this.list.numItems = this.shown.length;
  }
}
