/** One window of each subsystem, and an event scene with its fight. */
import { expect, test } from 'vitest';
import { FastForward } from '#tools/browser/FastForward';
import { type Client, openGame } from './support/journey';

/** A busy machine can take this long over a veteran's. */
const LOGIN_PATIENCE_MS = 120_000;

/** By function id, the view that it opens. */
const WINDOWS: [subsystem: string, functionId: number, view: string][] = [
  ['daily play', 10015, 'Daily'],
  ['role', 1, 'RoleUI/TabEqp'],
  ['shop', 400, 'ShopP/Shop'],
  ['advancement', 159, 'UpDegr'],
  ['pets', 11, 'PetLnS'],
  ['fairies', 24, 'FairyP'],
  ['heroes', 14115, 'HroPag'],
  ['mechas', 15000, 'YanJMn'],
  ['friends', 78, 'FriUI'],
  ['bosses', 10009, 'CSBoss'],
  ['dungeons', 10008, 'MatUI'],
  ['sect', 11002, 'SFam'],
  ['sect wars', 14106, 'SctWar'],
  ['arenas', 10013, 'Compet'],
  ['offers', 406, 'Rechrg'],
  ['treasure hunts', 120001, 'FndXan'],
  ['seasons', 14401, 'ZSJFPan'],
  ['auction', 11064, 'AunHse'],
  ['the domain', 14301, 'SYWelc'],
  ['relics', 14302, 'ShengW'],
];

const open = ({ Link }: Client<typeof import('#m/mgr/Link')>, functionId: number) => void Link.I.To(functionId);

test('a window of each subsystem opens, and a pet is caught in the beast park', async () => {
  const game = await openGame({ query: { veteran: 1, map: 101, crowd: 0, heralds: 0 } });
  await game.inGame(LOGIN_PATIENCE_MS);
  const fast = new FastForward(game);
  // Drawing without a graphics card is the dearest part of a page, so each window is drawn once.
  await game.run('__probe.drawsOnlyWhenAsked = true');
  for (const [subsystem, functionId, view] of WINDOWS) {
    await game.evaluate(open, functionId);
    await fast.until(view);
    await game.ask('drawFrame');
    expect(game.errors, subsystem).toEqual([]);
    await fast.tap('btn_back');
    await game.gone(view);
  }

  for (const target of ['btn_Sect', 'b_MC', 'btnEnter']) await fast.tap(target);
  await fast.until('ZooBat');
  await fast.tap('slot0');
  await fast.tap('found/head');
  await fast.tap('BatZoo/confirm');
  await game.tap('exitBtn');
  await game.gone('ZooBat');
}, 600_000);
