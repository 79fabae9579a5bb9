import { expect, onTestFinished, test, vi } from 'vitest';
import { AudioClip } from './AudioClip';
import { AudioPlayer } from './audio';

function openPlayer() {
  const started: Partial<AudioBufferSourceNode>[] = [];
  const context = {
    state: 'running',
    currentTime: 100,
    decodeAudioData: vi.fn(async () => ({})),
    close: async () => {},
    createGain: () => ({ gain: { setTargetAtTime() {} }, connect() {}, disconnect() {} }),
    createBufferSource() {
      const source = { connect() {}, stop() {}, start: () => void started.push(source as object) };
      return source;
    },
  };
  return { player: new AudioPlayer(() => context as unknown as AudioContext), context, started };
}

const clip = new AudioClip(new ArrayBuffer(8), { loop: [0.05, 31] });
const decoded = () => new Promise((resolve) => setImmediate(resolve));

test('before the first tap effects are dropped, and the last music waits to loop by its marks', async () => {
  const { player, started } = openPlayer();
  player.playEffect(clip);
  player.playMusic(new AudioClip(new ArrayBuffer(8)), true);
  player.playMusic(clip, true);
  player.unlock();
  player.unlock();
  await decoded();
  expect(started).toMatchObject([{ loop: true, loopStart: 0.05, loopEnd: 31 }]);
});

test('a sound that is stopped while it is decoded never starts, and only a sound that ran out finishes', async () => {
  const { player, context, started } = openPlayer();
  player.unlock();
  const finished = vi.fn();
  const ids = [0, 1, 2].map(() => player.playEffect(clip));
  for (const id of ids) player.setFinishCallback(id, () => finished(id));
  player.stop(ids[0]);
  await decoded();
  player.stop(ids[1]);
  for (const source of started) (source.onended as () => void)();
  expect(started).toHaveLength(2);
  expect(finished.mock.calls).toEqual([[ids[2]]]);
  expect(context.decodeAudioData).toHaveBeenCalledOnce();
});

test('a hidden page saves up no effects', async () => {
  const { player, context, started } = openPlayer();
  player.unlock();
  context.state = 'suspended';
  player.playEffect(clip);
  await decoded();
  expect(started).toEqual([]);
});

test('music goes on in a new context once the clock of the old one stands still, and not before', async () => {
  const { player, context, started } = openPlayer();
  const now = vi.spyOn(performance, 'now');
  onTestFinished(() => now.mockRestore());
  const finished = vi.fn();
  player.setFinishCallback(player.playMusic(clip, false), finished);
  const touch = (ms: number, seconds: number) => {
    now.mockReturnValue(ms);
    context.currentTime = seconds;
    player.unlock();
    return decoded();
  };
  await touch(2000, 0);
  await touch(4000, 0);
  await touch(6000, 2);
  await touch(6100, 2);
  await touch(9000, 5);
  expect(started).toHaveLength(1);
  await touch(20_000, 5);
  expect(started).toHaveLength(2);
  (started[1].onended as () => void)();
  expect(finished).toHaveBeenCalledOnce();
});
