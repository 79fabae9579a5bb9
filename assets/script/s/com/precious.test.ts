import { expect, test } from 'vitest';
import { illusions } from '#sandbox/rahi/beasts';
import { grant, itemsOf, type Player, tables } from '#sandbox/services';
import { risenId } from '#table/eqpDev';
import { gearId } from '#table/items';
import { playHeadless } from '#tests/support/headless';
import type { HSData } from '#types/proto';

type Target = Parameters<Awaited<ReturnType<typeof playHeadless>>['tap']>[0];

interface OneKey {
  choice: string;
  /** Gives things, and answers which of them are still there. */
  give(player: Player): () => { dear: boolean; plain: boolean };
  taps: Target[];
}

const SWORD = 1;
const piece = (player: Player, IId: number) => grant(player, { IId, N: 1 })[0];
const holds = (player: Player, { Id }: { Id: string }) => itemsOf(player).some((held) => held.Id === Id);

function redAndPlain(player: Player) {
  const red = piece(player, risenId(1, 4, SWORD));
  const plain = piece(player, gearId(0, SWORD, 1));
  return () => ({ dear: holds(player, red), plain: holds(player, plain) });
}

function excellentAndPlain(player: Player) {
  const excellent = piece(player, gearId(0, SWORD, 2));
  excellent.Attr = [{ k: 1, v: 1 }];
  const plain = piece(player, gearId(0, SWORD, 1));
  return () => ({ dear: holds(player, excellent), plain: holds(player, plain) });
}

/** Of two newborn beasts of a kind one has the best of everything. */
function topAndCommonBeast(player: Player) {
  const { owned } = illusions(player);
  const kindOf = ({ IId }: HSData) => tables.Cfg_HS_Tab[IId];
  const [common] = [...owned.values()].filter((beast) => beast.Lev === 1 && kindOf(beast)?.Rarity === 1);
  const { Rarity = 0, AbilityType = 0 } = kindOf(common) ?? {};
  const best = (rows: readonly { Id: number; Max: number }[]) => rows.map(({ Id, Max }) => ({ Id, Val: Max }));
  const Quatify = best((tables.Cfg_HS_Qualify[Rarity] ?? []).map((row) => ({ ...row, Id: row.QualifyId })));
  const Ability = best(
    (tables.Cfg_HS_Ability[AbilityType]?.[Rarity] ?? []).map((row) => ({ ...row, Id: row.AbilityId })),
  );
  owned.set(99, { ...common, Id: 99, Quatify, Ability });
  return () => ({ dear: owned.has(99), plain: owned.has(common.Id) });
}

const ONE_KEYS: OneKey[] = [
  { choice: 'selling the weaker', give: redAndPlain, taps: ['btn_pkg', 'btnItm', 'sellBtn', 'weaker', 'sell'] },
  { choice: 'melting as proposed', give: excellentAndPlain, taps: ['btn_pkg', 'bSml', 'foot/melt'] },
  { choice: 'melting all', give: excellentAndPlain, taps: ['btn_pkg', 'bSml', 'pickAll', 'pickAll', 'foot/melt'] },
  {
    choice: 'refining by rarity',
    give: topAndCommonBeast,
    taps: [
      'btn_more',
      'btn_YS',
      { text: '幻兽', within: 'WinFrm/tabs' },
      'bRefine',
      'HSLhTip/1',
      'bSubmit',
      { text: '确定' },
    ],
  },
];

test.each(ONE_KEYS)('$choice leaves what is precious', async ({ give, taps }) => {
  const game = await playHeadless({ veteran: 1, beasts: 1 });
  const left = give(game.player);
  await game.visit({});
  for (const target of taps) await game.tap(target);
  await game.until('the plain one to be gone', () => !left().plain);
  expect(left().dear).toBe(true);
});
