/** What cuts a game short, and a request of the test's own. */
import { GmMgr } from '#m/mgr/GmMgr';
import { NetMgr } from '#m/net/NetMgr';
import type { HeadlessGame } from '#tools/headless/HeadlessGame';
import type { MessageId, Sent } from '#types/proto';

export async function dropLine(game: HeadlessGame): Promise<void> {
  game.player.drop();
  await game.tap('HearBeatTip/sure');
  await game.until('the next login', () => GmMgr.current?.loginUI);
  await game.inGame();
}

export async function reload(game: HeadlessGame): Promise<void> {
  await game.visit({ crowd: 0, heralds: 0 });
  await game.inGame();
}

export function say<Message>(id: MessageId<Message>, message?: NoInfer<Sent<Message>>): void {
  NetMgr.I.sendMessage(id, message);
}
