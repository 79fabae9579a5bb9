import { escapeRichText } from '#engine';
import { NetMgr } from '#m/net/NetMgr';
import { MsgToast } from '#m/ui/MsgToast';
import { Tool } from '#m/uts/Tool';
import { type MessageId, ProtoJSON } from '#types/proto';

type Fields = Record<string, unknown>;
type FieldType = { type: string; rule?: string };

const INTEGERS = ['int32', 'int64', 'uint32', 'uint64'];
const SINGLES: Fields = { ...Object.fromEntries(INTEGERS.map((type) => [type, 0])), string: '', bool: true };

/** Sends a message of the developer's making, with fields that change from one sending to the next. */
export class MessageTester {
  sendProtoNo = 0;
  sendProtoDat: Fields | null = null;
  /** Paths into the message, the expression for each, and where each expression has got to. */
  filedKey: string[] = [];
  filedvalue: string[] = [];
  filedvaluePoint: (number | undefined)[] = [];

  /** The skeleton of a message type. One that holds itself is unfolded once. */
  getProtoRepeated(name: string, within: readonly string[] = []): Fields {
    const fields = fieldsOf(name);
    if (!fields) return { error: '包名或者编号错误' };
    const path = [...within, name];
    const listOf = (type: string) => {
      if (fieldsOf(type)) return path.includes(type) ? [] : [this.getProtoRepeated(type, path)];
      if (!(type in SINGLES)) return [];
      return INTEGERS.includes(type) ? [0] : [SINGLES[type], SINGLES[type]];
    };
    const entries = Object.entries(fields).map(([field, { type, rule }]) => [
      field,
      rule === 'repeated' ? listOf(type) : SINGLES[type],
    ]);
    return Object.fromEntries(entries.filter(([, value]) => value !== undefined));
  }

  /** The message goes out even when a path or an expression was wrong. */
  sendProto(): void {
    const message = this.sendProtoDat;
    if (!message) return;
    const errors = this.filedKey.map((path, index) => this.fill(message, path, index)).join('');
    if (errors) MsgToast.Show(`${escapeRichText(errors)} 有错误`);
    Tool.I.log(JSON.stringify(message));
    NetMgr.I.sendMessage(this.sendProtoNo as MessageId<Fields>, message as never);
  }

  /** Answers what was wrong. */
  private fill(message: Fields, path: string, index: number): string {
    const steps = plainBrackets(path).replaceAll(']', '').split(/[.[]/);
    let holder = message;
    for (const [depth, step] of steps.entries()) {
      if (typeof holder !== 'object' || !holder || !Object.hasOwn(holder, step)) return `key:${path},`;
      if (depth < steps.length - 1) holder = holder[step] as Fields;
    }
    if (!this.filedvalue[index]) return `value:${path},`;
    const [value, cursor] = evaluate(this.filedvalue[index], this.filedvaluePoint[index]);
    const field = steps[steps.length - 1];
    holder[field] = like(holder[field], value);
    this.filedvaluePoint[index] = cursor;
    return '';
  }
}

function fieldsOf(name: string): Record<string, FieldType> | undefined {
  return (ProtoJSON?.nested.msg.nested as Record<string, { fields?: Record<string, FieldType> }> | undefined)?.[name]
    ?.fields;
}

const plainBrackets = (text: string) => text.replaceAll('【', '[').replaceAll('】', ']');

/** The encoder takes no text for a number or a flag. */
function like(old: unknown, value: number | string): unknown {
  if (typeof old === 'boolean') return !['false', '0'].includes(String(value));
  return typeof old === 'number' ? Number(value) || 0 : String(value);
}

/** "r[1~9]" or "r[a,b]" draws, "[1~9]" or "[a,b]" takes turns, "+5" counts; anything else stands for itself. */
function evaluate(expression: string, cursor: number | undefined): [value: number | string, cursor?: number] {
  if (/^[+-]/.test(expression)) {
    const sum = (cursor ?? 0) + (Number(expression) || 0);
    return [sum, sum];
  }
  const [, draws, inside] = /^(r?)\[([^\]]*)/.exec(plainBrackets(expression)) ?? [];
  if (inside === undefined) return [expression];
  const isRange = inside.indexOf('~') > 0;
  const [low, high] = inside.split('~').map(Number);
  const texts = inside.split(',');
  const count = isRange ? Math.max(1, high - low + (draws ? 0 : 1)) : texts.length;
  const at = draws ? Math.floor(Math.random() * count) : ((cursor ?? -1) + 1) % count;
  return [isRange ? low + at : texts[at], at];
}
