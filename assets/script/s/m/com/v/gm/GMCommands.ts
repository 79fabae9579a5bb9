import { EditBox, type Label, type Node, type Toggle, type TouchEvent } from '#engine';
import { SimConBat } from '#m/battle/dev/SimConBat';
import { Link } from '#m/mgr/Link';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { Game } from '#m/sdk/Game';
import { CmpBse } from '#m/ui/CmpBse';
import { MsgToast } from '#m/ui/MsgToast';
import { Now } from '#m/uts/serverClock';
import { isDevMode, Tool } from '#m/uts/Tool';
import { runCommand } from './runCommand';

const BEIJING = { timeZone: 'Asia/Shanghai', hour12: false };

/** The console's page of commands. A row is named after its command's word, and its fields are the arguments. */
export class GMCommands extends CmpBse {
  txt_msg!: EditBox;
  txt_timer!: Label;
  txt_kf_timer!: Label;
  tWolrdLevel!: Label;
  toggle_makepartner: Toggle[] = [];

  override start(): void {
    this.uptPerS();
  }

  override uptPerS(): void {
    const { ServerOpenAge, UnionServerOpenAge, worldLevelInfo } = Game.I;
    this.txt_timer.string = new Date(Now() * 1000).toLocaleString('zh-CN', BEIJING);
    this.txt_kf_timer.string = `开服第${ServerOpenAge}天　跨服第${UnionServerOpenAge}天`;
    this.tWolrdLevel.string = `世界等级 ${worldLevelInfo?.WorldLevelOfToday ?? 0}`;
  }

  send(): void {
    this.run([this.txt_msg.string]);
  }

  sendRow(tap: TouchEvent): void {
    const row = rowOf(tap);
    this.run([row.name, ...valuesOf(row)]);
  }

  makePartner(tap: TouchEvent): void {
    const kind = this.toggle_makepartner.findIndex(({ isChecked }) => isChecked) + 1;
    this.run(['makepartner', String(kind), ...valuesOf(rowOf(tap))]);
  }

  link(tap: TouchEvent): void {
    const [functionId, ...params] = valuesOf(rowOf(tap));
    if (!functionId) MsgToast.ShowWithColor('请先填写功能编号');
    else Link.I.To(Number(functionId), ...params.map((text) => (text ? Number(text) : undefined)));
  }

  openCustomFight(): void {
    if (isDevMode()) SimConBat.Show();
    else MsgToast.ShowWithColor('仅开发版本可用');
  }

  private run(pieces: string[]): void {
    if (pieces.includes('')) {
      MsgToast.ShowWithColor('请先填写内容');
      return;
    }
    const line = pieces.join('@');
    Tool.I.log('GM', line);
    runCommand(line);
    // What these do is seen on the map.
    if (/^(catch|goMap)\b/.test(line)) E.I.onE(EId.On_GmTools_CloseGmTool);
  }
}

const rowOf = (tap: TouchEvent) => tap.currentTarget?.parent as Node;

const valuesOf = (row: Node) => row.children.flatMap((child) => child.getComponent(EditBox)?.string.trim() ?? []);
