import { expect, test } from 'vitest';
import { RoleM } from '#m/mgr/RoleM';
import { Game } from '#m/sdk/Game';
import { installMiniGame } from '#sandbox/page/shells.standin';
import { attrs, countOf, GROUP, grant, pay } from '#sandbox/services';
import { KNOT } from '#table/invitations';
import { ITEM } from '#table/items';
import { reload } from '#tests/support/cuts';
import { playHeadless } from '#tests/support/headless';
import { ProtoId } from '#types/proto';
import { BindOp } from './kinds';

const OUTSIDE = { x: 20, y: 20 };
/** Of the crowd: by their ids these three agree, refuse and block. */
const AGREES = 200_005;
const REFUSES = 200_002;
const BLOCKS = 200_004;

async function openInvitations(tab: string) {
  const game = await playHeadless({ veteran: 1 });
  // The entrance shows only in the mini game, whose start needs a browser.
  installMiniGame('wechat', {});
  Game.I.share_turn = 1;
  await game.tap(`act${GROUP.more}`);
  await game.tap('act63000');
  await game.tap(`WinFrm/${tab}`);
  return { game, held: (id: number) => countOf(game.player, id) };
}

test('who follows a share counts, and the daily share is reported', async () => {
  const { game, held } = await openInvitations('0');
  const jade = held(ITEM.jade);
  await game.see({ text: '5/5' });
  await game.tap('B_LJYQ');
  await game.tap('YQYLPg/get');
  await game.until('the prize', () => held(ITEM.jade) === jade + 50);
  await game.tap('WinFrm/1');
  await game.tap('B_MRFX');
  await game.tap('B_WXFrid');
  await game.gone('YQItem');
  await game.until('the prize', () => {
    return game.player.received(ProtoId.C2SWeiXinShareSuccess_ID).length === 1;
  });
  await game.tap('YQYLPg/get');
  await game.until('the second prize', () => held(ITEM.jade) === jade + 70);
});

test('friends help to draws, which cost what the question says', async () => {
  const { game, held } = await openInvitations('2');
  const knots = held(KNOT);
  pay(game.player, { IId: KNOT, N: knots });
  await game.tap('B_SYS');
  await game.see('FBP');
  await game.tap('btn_close');
  grant(game.player, { IId: KNOT, N: knots });
  await game.tap('B_SYS');
  await game.see({ text: '抽奖次数不足!' });
  await game.tap('B_ZLYQ');
  await game.see('N_SRed');
  await game.tap('B_SYS');
  await game.see({ text: '是否花费1同心结进行抽奖' });
  await game.tap('confirm');
  await game.see('Reward1');
  await game.tap(OUTSIDE);
  await game.see({ text: '9/10' });
  expect(held(KNOT)).toBe(knots - 1);
});

test('a partner is looked up, asked, pays a rebate and is left; a request is answered', async () => {
  const { game, held } = await openInvitations('3');
  const ask = async (text: string) => {
    await game.type('E_Box', text);
    await game.tap('B_TZBD');
  };
  await game.tap('B_TZBD');
  await game.see({ text: '请输入玩家ID' });
  await ask('12ab');
  await game.see({ text: '格式有误，请重新输入' });
  await ask(String(BLOCKS));
  await game.tap('confirm');
  await game.see({ text: '目标玩家屏蔽了你的请求' });

  // Who was turned down is asked by another, and blocks them; their next request is answered unseen.
  await game.see('BDXYZ');
  await game.tap('Tog1');
  await game.tap('windowFrameSmall/cancel');
  const answers = () => game.player.received(ProtoId.C2SFYTZResponseBind_ID).map(({ Op }) => Op);
  await game.until('the refusal', () => answers().length === 1);
  const [{ RequestUserId }] = game.player.received(ProtoId.C2SFYTZResponseBind_ID);
  game.player.send(ProtoId.S2CFYTZRequestBindO_ID, { RequestUserId, RequestUserNick: '<b>' });
  await game.until('the block', () => answers().length === 2);
  expect(answers()).toEqual([BindOp.refuse, BindOp.block]);

  await ask(String(REFUSES));
  await game.tap('confirm');
  await game.see({ text: '目标玩家拒绝绑定' });
  await game.see('BDXYZ');
  await game.tap('windowFrameSmall/btn_close');
  await ask(String(AGREES));
  await game.tap('confirm');
  await game.see('N_Have');
  expect(attrs(game.player).FYTZ_BindUserId).toBe(AGREES);
  const jade = held(ITEM.jade);
  await game.see({ text: '30仙玉' }, 40);
  await game.tap('YQYLPg/get');
  await game.until('the rebate', () => held(ITEM.jade) === jade + 30);
  await game.tap('B_UnBind');
  await game.tap('confirm');
  await game.see('N_No');
  expect([attrs(game.player).FYTZ_BindUserId, RoleM.I.d.FYTZ_BindUserId]).toEqual([0, 0]);

  await ask(String(REFUSES));
  await game.tap('confirm');
  await game.see('BDXYZ');
  await reload(game);
  await game.see('BDXYZ');
});
