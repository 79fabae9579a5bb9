import { GlobalConfig } from '#m/cfg/GlobalConfig';
import { lasting } from '#m/uts/single';
import { IndexGlobal } from '#page/IndexGlobal';

/** Whether the page runs a developer's build. */
export function isDevMode(): boolean {
  return IndexGlobal.mode === 'DEV';
}

/** The console log that speaks only when the page asks for it, developer timings, and switch bits counted from 1. */
export class Tool {
  static get I(): Tool {
    return lasting(Tool);
  }

  /** Hears every line, whether or not the console gets it. */
  onLine: ((values: unknown[]) => void) | null = null;

  log(...values: unknown[]): void {
    this.write('log', values);
  }

  warn(...values: unknown[]): void {
    this.write('warn', values);
  }

  error(...values: unknown[]): void {
    this.write('error', values);
  }

  /** The game's servers take no error reports, so the message goes nowhere. */
  sendErrorToServer(_message: string): void {}

  testFuncSpeed(fn: () => void, label: string, times = 1): void {
    if (!isDevMode()) return;
    console.time(label);
    for (let run = 0; run <= times; run++) fn();
    console.timeEnd(label);
  }

  startTiem(label: string): void {
    if (isDevMode()) console.time(label);
  }

  endTime(label: string): void {
    if (isDevMode()) console.timeEnd(label);
  }

  /** Whether bit `n` (1 is the lowest, 32 the highest) is set. */
  getStatus4Binary(n: number, value: number): boolean {
    return ((value >>> (n - 1)) & 1) === 1;
  }

  getNumber4Status(n: number, on: boolean, value: number): number {
    const bit = 1 << (n - 1);
    return on ? value | bit : value & ~bit;
  }

  private write(channel: 'log' | 'warn' | 'error', values: unknown[]): void {
    this.onLine?.(values);
    if (GlobalConfig.showLog) console[channel](values);
  }
}
