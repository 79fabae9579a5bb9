import type { EditBox, Label } from '#engine';
import { Config } from '#m/cfg/Config';
import { CmpBse } from '#m/ui/CmpBse';
import { MsgToast } from '#m/ui/MsgToast';
import type { TimerHandle } from '#m/uts/TaskQueue';
import { MessageTester } from './MessageTester';

const SHORTEST_INTERVAL_MS = 50;

/** The console's page that sends any message, once or at an interval. */
export class GMTesterPage extends CmpBse {
  /** A message's name or number. */
  protoName!: EditBox;
  protoInfo!: Label;
  protoJson!: EditBox;
  FieldKey!: EditBox;
  FieldValue!: EditBox;
  invt!: EditBox;
  runText!: Label;

  readonly tester = new MessageTester();
  private repeating: TimerHandle | null = null;

  getProto(): void {
    this.stop();
    const asked = this.protoName.string.trim();
    const known = Object.entries(Config.I.protocol?.msgIds ?? {});
    const [id = '0', name = ''] = known.find((entry) => entry.includes(asked)) ?? [];
    this.tester.sendProtoNo = Number(id);
    this.protoInfo.string = name ? `${name}（${id}）` : '包名或者编号错误';
    this.protoJson.string = name ? JSON.stringify(this.tester.getProtoRepeated(name)) : '';
  }

  run(): void {
    if (this.repeating) {
      this.stop();
      return;
    }
    const { tester } = this;
    tester.sendProtoDat = tester.sendProtoNo ? parsed(this.protoJson.string) : null;
    if (!tester.sendProtoDat) {
      MsgToast.ShowWithColor(tester.sendProtoNo ? '消息内容不是合法的JSON' : '请先获取协议');
      return;
    }
    const keys = listed(this.FieldKey);
    const values = listed(this.FieldValue);
    if (String([keys, values]) !== String([tester.filedKey, tester.filedvalue])) tester.filedvaluePoint = [];
    tester.filedKey = keys;
    tester.filedvalue = values;
    tester.sendProto();
    const interval = Number(this.invt.string);
    if (!(interval > 0)) return;
    this.repeating = this.every(Math.max(interval, SHORTEST_INTERVAL_MS), () => tester.sendProto());
    this.runText.string = '停止';
  }

  private stop(): void {
    this.cancel(this.repeating);
    this.repeating = null;
    this.runText.string = '发送';
  }
}

const listed = ({ string }: EditBox) => (string.trim() ? string.split(/[;；]/).map((entry) => entry.trim()) : []);

function parsed(text: string): Record<string, unknown> | null {
  try {
    const value = JSON.parse(text);
    return typeof value === 'object' ? value : null;
  } catch {
    return null;
  }
}
