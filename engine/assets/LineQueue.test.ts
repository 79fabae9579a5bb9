/*
 * Checks in which order `LineQueue` starts downloads. `Line` records each start and keeps the
 * download open until `end` names it, so a test decides when room appears.
 */
import { expect, test } from 'vitest';
import { LineQueue, UNSEEN } from './LineQueue';

/** Notes what has begun, and ends it when told. */
class Line {
  readonly begun: string[] = [];
  private readonly ends = new Map<string, () => void>();
  private readonly queue = new LineQueue();

  ask(name: string, wait: () => number): void {
    const download = () =>
      new Promise<void>((end) => {
        this.begun.push(name);
        this.ends.set(name, end);
      });
    void this.queue.run(wait, `http://res.test/${name}`, download);
  }

  async end(...names: string[]): Promise<void> {
    for (const name of names) this.ends.get(name)?.();
    // A timer fires only after the pending promise callbacks, so by then the queue has chosen its
    // next downloads. Without names, this merely waits.
    await new Promise((done) => setTimeout(done));
  }
}

test('the nearest goes first by what counts at that moment, a window at once, and what nobody sees alone', async () => {
  const line = new Line();
  for (const name of ['a', 'b', 'c', 'd']) line.ask(name, () => 1);
  let far = 900;
  line.ask('music', () => UNSEEN);
  line.ask('letters', () => UNSEEN);
  line.ask('tile', () => 500);
  line.ask('foe', () => far);
  await line.end();
  expect(line.begun).toEqual(['a', 'b', 'c', 'd']);

  line.ask('window', () => 0);
  await line.end();
  expect(line.begun.slice(4)).toEqual(['window']);

  // Ending `a` quickly raises the limit from 4 to 8, so both fit, now with `foe` ahead.
  far = 100;
  await line.end('window', 'a');
  expect(line.begun.slice(5)).toEqual(['foe', 'tile']);

  await line.end('b', 'c', 'd', 'foe');
  expect(line.begun).toHaveLength(7);
  // Only an empty line admits the unseen, and then just one: `letters` still waits.
  await line.end('tile');
  expect(line.begun.slice(7)).toEqual(['music']);
});
