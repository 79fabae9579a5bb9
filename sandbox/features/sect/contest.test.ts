import { expect, test } from 'vitest';
import { openLine } from '#sandbox/core/line.fixture';
import { loadFeatures } from '#sandbox/startSandbox';
import { ProtoId } from '#types/proto';
import { ownSect } from './roster';

test("the contest for the master's seat is held although the player does not look in", async () => {
  const line = openLine(await loadFeatures(), { veteran: 1, champion: 1, now: '2025-06-07T12:00' });
  const { player, send } = line;
  const { Session } = ownSect(player);
  player.drop();
  player.setNow(Date.parse('2025-06-16T12:00+08:00'));
  line.logIn();
  send(ProtoId.C2SMailList_ID);
  const letters = line.last(ProtoId.S2CMailList_ID)?.Mails.filter(({ Title }) => Title === '宗主争夺战奖励');
  expect([ownSect(player).Session - Session, letters?.length]).toEqual([2, 2]);
});
