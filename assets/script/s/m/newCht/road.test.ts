import { expect, test, vi } from 'vitest';
import { parseRichText } from '#engine';
import { RoleM } from '#m/mgr/RoleM';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { Views } from '#m/ui/Views';
import { LobyCt } from '#s/m/main/LobyCt';
import { ShenYM } from '#s/m/newAct/shenYu/ShenYM';
import { YMBatM } from '#s/m/sect/yjym/YMBatM';
import { announce, say } from '#sandbox/features/chat/talk';
import { CAST } from '#sandbox/services';
import { NOTICE } from '#table/chat';
import { playHeadless } from '#tests/support/headless';
import { ProtoId } from '#types/proto';
import { ChtM } from './ChtM';
import { ChtN } from './ChtN';
import { contentOf } from './chatTexts';
import { BlockType, CCType, ShowType } from './kinds';

const { CCT_Cross, CCT_SY_World, CCT_SY_ZY } = CCType;
const MARKUP = "<u click='|400|'>x</u>";
const plain = (rich = '') =>
  parseRichText(rich)
    .map(({ text }) => text)
    .join('');
const strip = () => plain(LobyCt.I?.texts.findLast(({ node }) => node.activeInHierarchy)?.string);

test('the cast talks into the strip; an own line, a mention and a shown pet follow; a blocked speaker goes', async () => {
  const game = await playHeadless({ veteran: 1 });
  const greeting = strip();
  await game.pass(61);
  expect(strip()).not.toBe(greeting);

  const [other] = CAST;
  ChtN.I.C2SSendCMsg(CCT_Cross, MARKUP, other.UserId);
  await game.pass(1);
  expect(strip()).toContain(`${other.Nick}]<u click=`);
  await game.pass(5);
  expect(ChtM.I.Msg_Id).toBeGreaterThan(0);

  ChtN.I.C2SShowItem(ShowType.pet, 7004, 'pet2', CCT_Cross);
  ChtN.I.C2SShowItem(ShowType.pet, 7004, 'pet2', CCT_Cross);
  await game.pass(1);
  expect(ChtM.I.Msg_Cross.filter(({ Ndata }) => Ndata.Show_Msg?.UserId === RoleM.I.userID)).toHaveLength(1);
  expect(strip()).toBe(`S1.${RoleM.I.d.Nick}展示了宠物小青龙`);

  say(game.player, other, CCT_Cross, '再见');
  ChtN.I.r_HatHnadle(other.UserId, BlockType.block);
  await game.pass(1);
  expect([strip(), ...ChtM.I.Msg_Cross.map((record) => contentOf(record).nick)].join()).not.toContain(other.Nick);
  expect(ChtM.I.FriendInfos?.B).toBe(1);
});

test('a notice keeps its parameters plain, and the marquee queue gives way after ten', async () => {
  const game = await playHeadless({ veteran: 1 });
  for (let i = 0; i < 11; i++) announce(game.player, { Id: NOTICE.pet, U: [{ Nick: MARKUP }], Pet: [7003] });
  await game.pass(1);
  expect(plain(ChtM.I.GetNotice(ChtM.I.NoticeList[0]).msg)).toBe(`${MARKUP}福缘深厚，收服了灵宠小火凤！`);
  expect([ChtM.I.NoticeList.length, ChtM.I.Msg_Sys.length]).toEqual([1, 11]);
});

test("an event's history waits for the camp's, and only the camp can share a place", async () => {
  const game = await playHeadless({ veteran: 1 });
  const share = "5,1|2|,3|,1,4|/2/'|><b>,0";
  const history = async (ChannelId: number) => {
    game.player.send(ProtoId.J2CSZChats_ID, { chats: [{ ChannelId, Content: share, Show: { UserId: 7 } }] });
    await game.pass(1);
  };
  vi.spyOn(ShenYM.I, 'isShow', 'get').mockReturnValue(true);
  vi.spyOn(ShenYM.I, 'isOuterStage', 'get').mockReturnValue(false);
  await history(CCT_SY_World);
  expect(ChtM.I.Msg_SY_NY).toEqual([]);
  await history(CCT_SY_ZY);
  await history(CCT_SY_ZY);
  expect(ChtM.I.Msg_SY_NY.map((record) => plain(contentOf(record).text))).toEqual([share]);
  expect(ChtM.I.Msg_SY_ZY.map((record) => contentOf(record).text)).toEqual([
    expect.stringMatching(/分享了[^【]*\(12,3\).*'\|128,12,3,1,4\/2\/,0\|'/),
  ]);

  E.I.onE(EId.On_SYMap_Exit);
  ChtM.I.sySetData([]);
  await history(CCT_SY_World);
  expect([...ChtM.I.Msg_SY_NY, ...ChtM.I.Msg_SY_ZY]).toEqual([]);
});

test("at the demon gate the chat opens with the camp's talk, and a line goes to all camps", async () => {
  const game = await playHeadless({ veteran: 1, now: '2025-06-05T20:00:05' });
  const pages = () => game.texts('Bt_Signs').join('').replace(/\s/g, '');
  await game.tap('ChatP');
  expect(pages()).toMatch(/^跨服.*异界阵营万妖殿/);
  await game.tap('btn_Close');
  for (const target of ['btn_Sect', 'b_MC', { text: '异界妖门' }, 'btnGate']) await game.tap(target);
  await game.see('BtnExit');
  await game.pass(2);
  Views.NewCht.Show();
  await game.see({ text: '跟上大部队，别落单', within: 'ScrVew1' });
  expect(pages()).toMatch(/^异界阵营万妖殿跨服/);
  await game.tap('Btn2');
  await game.type('EdiBox', '一起上');
  await game.tap('Bt_Send');
  await game.see({ text: '一起上', within: 'ScrVew1' });
  await game.see({ text: YMBatM.I.gCampName(), within: 'ScrVew1' });
  await game.tap('btn_Close');
  Views.NewCht.Show();
  await game.see({ text: '一起上', within: 'ScrVew1' });
});
