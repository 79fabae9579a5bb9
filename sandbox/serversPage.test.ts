/*
 * Uses the page for server makers as its own fixture: patterns pull the example calls and messages
 * out of the text, and a headless client is led through login with these as the answers. The order
 * on the page matters, because the messages are sent in the order in which they stand there and
 * the account is taken from the query of the first call. The second test looks for the content
 * policy in the same text.
 */
import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import { expect, test } from 'vitest';
import { openHeadless } from '#tests/support/headless';
import { ROOT } from '#tools/lib/files';
import { type MessageId, ProtoId } from '#types/proto';
import { policyFor } from './startSandbox';

const PAGE = readFileSync(join(ROOT, 'docs/servers.md'), 'utf8');

/** The web service's calls of the page, each with its answer. */
const CALLS = [...PAGE.matchAll(/^GET ([\w/]+)\??(.*)\n(\{.*)$/gm)].map(([, path, query, body]) => ({
  path,
  fields: Object.fromEntries(new URLSearchParams(query)),
  body,
}));

/** The messages of the page with which the game server lets a player in. */
const MESSAGES = [...PAGE.matchAll(/^(S2C\w+) (\{.*)$/gm)].map(([, name, text]) => ({
  name: `${name}_ID` as keyof typeof ProtoId,
  message: JSON.parse(text),
}));

test('a web service and a game server that say no more than the page for server makers open the lobby', async () => {
  const game = await openHeadless(
    { kit: 0, new: 1 },
    {
      before(player) {
        player.faults.deaf = true;
        player.faults.web = Object.fromEntries(CALLS.map(({ path, body }) => [path, { body }]));
      },
    },
  );
  const { uid, token } = CALLS[0].fields;
  await game.type('accountLogin/account', uid);
  await game.type('accountLogin/password', token);
  await game.tap('accountLogin/BtnSubmit');
  await game.tap('LogInNotice/Close2');
  await game.tap('startGame/BtnStart');
  await game.tap('CreateRole/BtnStart');
  // The page's messages are held back until the client has sent its own login start.
  await game.until('the login', () => game.player.received(ProtoId.C2SLoginStart_ID).length > 0);
  for (const { name, message } of MESSAGES) game.player.send(ProtoId[name] as MessageId<object>, message);
  await game.inGame();

  const { webRequests } = game.player;
  // On arrays `toMatchObject` also compares length and order, so one call more than the page names
  // fails here, unless its path begins with `/r/`.
  expect(webRequests.filter(({ path }) => !path.startsWith('/r/'))).toMatchObject(
    CALLS.map(({ path, fields }) => ({ path, fields })),
  );
  // What the client brings to the game server has to be the web service's answer, not the typed
  // account; the list of one also demands a single login.
  const { account_id, sign } = JSON.parse(CALLS.find(({ path }) => path === '/kq/login')!.body);
  expect(game.player.received(ProtoId.C2SLogin_ID)).toMatchObject([{ AccountId: account_id, Token: sign }]);
});

test('the page tells the content policy under which all is played here', () => {
  expect(PAGE).toContain(policyFor('wss://game.example'));
});
