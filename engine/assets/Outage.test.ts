import { expect, test } from 'vitest';
import { Outage } from './Outage';

test('a host that only fails is asked ever less often, and by everybody again after the first success', async () => {
  let now = 0;
  let isDown = true;
  let asked = 0;
  const outage = new Outage(() => now);
  const ask = async () => {
    asked++;
    if (isDown) throw new Error('status 500');
  };
  const crowd = (files: number) =>
    Promise.allSettled(Array.from({ length: files }, (_, file) => outage.run(`${file}.png`, ask)));
  const askFor = async (seconds: number) => {
    asked = 0;
    for (const end = now + 1000 * seconds; now < end; now += 100) await crowd(9);
    return asked;
  };
  await askFor(60);
  expect(await askFor(60)).toBeLessThanOrEqual(5);

  isDown = false;
  await askFor(15);
  expect(await askFor(1)).toBe(90);
});
