import { Config } from '#m/cfg/Config';
import { E } from '#m/net/E';
import { NetMgr } from '#m/net/NetMgr';
import { HEADER_BYTES } from '#m/net/NetUtils';
import { loadSchema } from '#tests/support/schema';
import { type Bench, ratio } from '#tools/bench/measure';
import { GamePage } from '#tools/browser/GamePage';
import { withPlayground } from '#tools/browser/withPlayground';
import { type MessageId, ProtoJSON } from '#types/proto';

const FRAMES_PER_ROUND = 20_000;

/** What the game server sends to a returning player up to the first heartbeat. */
function recordSession(): Promise<Uint8Array[]> {
  return withPlayground(false, async (playground) => {
    const game = await GamePage.open(playground);
    await game.until('the first heartbeat', () => game.player.frames.some(({ name }) => name === 'S2CPing'));
    return game.player.frames.filter(({ from }) => from === 'server').map(({ bytes }) => bytes);
  });
}

export default (async () => {
  const session = (await recordSession()).map((bytes) => ({ data: Uint8Array.from(bytes).buffer }));
  loadSchema();
  Config.I.initProto(ProtoJSON!);
  const { types, msgIds } = Config.I.protocol!;
  const events = Array.from({ length: FRAMES_PER_ROUND }, (_, index) => session[index % session.length]);

  // Kept, so that the compiler cannot leave the decoding out.
  const kept: unknown[] = [];
  const keep = (message: unknown) => {
    kept[0] = message;
  };
  for (const id of Object.keys(msgIds)) E.I.addNE(Number(id) as MessageId, keep);

  const net = NetMgr.I;
  const ours = () => {
    for (const event of events) net.receive(event);
  };
  const bare = () => {
    for (const { data } of events) {
      const bytes = new Uint8Array(data);
      keep(types.get(bytes[2] * 256 + bytes[3])?.decode(bytes.subarray(HEADER_BYTES)));
    }
  };
  return [
    ratio(`decode and dispatch a recorded session (${session.length} frames) / bare protobufjs`, 1.15, ours, bare, 41),
  ];
}) satisfies Bench;
