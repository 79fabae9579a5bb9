/*
 * Tests turns on real loopback ports, within one process and against a child process that gets
 * killed.
 */
import { spawn } from 'node:child_process';
import { once } from 'node:events';
import { setImmediate as yieldOnce } from 'node:timers/promises';
import { expect, test } from 'vitest';
import { inTurn, takeTurn } from './turns';

test('no more work runs at once than there are turns, and work that fails gives its turn back', async () => {
  let [running, most] = [0, 0];
  const work = async (fails: boolean) => {
    most = Math.max(most, ++running);
    // Staying busy over many rounds of the event loop gives the other jobs time to overlap, if
    // anything lets them.
    for (let round = 0; round < 20; round++) await yieldOnce();
    running--;
    if (fails) throw new Error('failed');
  };
  const jobs = [true, true, false, false, false].map((fails) => inTurn([28_731, 28_732], () => work(fails)));
  const done = (await Promise.allSettled(jobs)).filter(({ status }) => status === 'fulfilled');
  // Both failing jobs come first and hold both ports, so the other three finish only if failure
  // frees a port.
  expect([most, done.length]).toEqual([2, 3]);
});

test('the turn of a process that was killed passes on', async () => {
  const holder = spawn(process.execPath, [
    '-e',
    `require('net').createServer().listen(28733, '127.0.0.1', console.log)`,
  ]);
  await once(holder.stdout, 'data');
  // The holder dies only after a first round has found the port taken, so the turn really has to
  // pass on.
  const giveBack = await takeTurn([28_733], () => holder.kill('SIGKILL'));
  giveBack();
  expect(holder.killed).toBe(true);
});
