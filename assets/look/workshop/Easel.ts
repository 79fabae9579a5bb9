/*
 * Hands orders to a child process and turns its answer, or its death, into a report, so `draw`
 * resolves either way.
 */
import { type ChildProcess, fork } from 'node:child_process';
import { fileURLToPath } from 'node:url';
import type { Order, Report } from './painter';

/** One place to draw at: a painter process, started on demand and again after a crash. */
export class Easel {
  private painter?: ChildProcess;

  draw(order: Order): Promise<Report> {
    this.painter ??= fork(fileURLToPath(new URL('painter.ts', import.meta.url)), { execArgv: ['--import', 'tsx'] });
    const painter = this.painter;
    return new Promise((resolve) => {
      const onExit = (code: number | null, signal: string | null) => {
        this.painter = undefined;
        resolve({ error: `the painter ended with ${signal ?? code}` });
      };
      // Replies carry no name, so a caller must await one drawing before it orders the next.
      painter.once('exit', onExit).once('message', (report: Report) => {
        // Without this, listeners would pile up on a painter that serves many orders.
        painter.off('exit', onExit);
        resolve(report);
      });
      painter.send(order);
    });
  }

  close(): void {
    this.painter?.disconnect();
  }
}
