/*
 * Plays the chat window in a headless game and checks both ends: what the player sees, and what
 * the sandbox received or stored. Other players' lines come in through `say` and notices through
 * `announce`, and `rowOf` then finds a line's row and names it so that its buttons can be tapped
 * by path. Where an event is needed, spies on its singleton switch it on. The closing table starts
 * no game and calls `layoutFor` as a plain function.
 */
import { expect, test, vi } from 'vitest';
import { EditBox, type Node } from '#engine';
import { Views } from '#m/ui/Views';
import { ShenYM } from '#s/m/newAct/shenYu/ShenYM';
import { YMBatM } from '#s/m/sect/yjym/YMBatM';
import { announce, blockedBy, historyOf, say } from '#sandbox/features/chat/talk';
import { CAST, setAttrs } from '#sandbox/services';
import { NOTICE } from '#table/chat';
import { dropLine } from '#tests/support/cuts';
import { playHeadless } from '#tests/support/headless';
import { ProtoId } from '#types/proto';
import { ChtM } from './ChtM';
import { contentOf } from './chatTexts';
import { CCType } from './kinds';
import { type ChtState, layoutFor, type Situation } from './pages';

type Game = Awaited<ReturnType<typeof playHeadless>>;

const OTHER = CAST[20];

/**
 * Waits for `NewCht` before it returns, so a caller can use the window's buttons at once.
 */
async function openChat(): Promise<Game> {
  const game = await playHeadless({ veteran: 1 });
  await game.tap('ChatP');
  await game.see('NewCht');
  return game;
}

/** The row that shows these words, under a name of its own. */
async function rowOf(game: Game, text: string): Promise<string> {
  await game.see({ text, within: 'ScrVew1' });
  let row = game.find({ text, within: 'ScrVew1' });
  // Climbs from the label to the direct child of `content`, which is the row as a whole, so that
  // paths under the new name reach the row's other parts too.
  while (row?.parent && row.parent.name !== 'content') row = row.parent;
  if (row) row.name = `row ${text}`;
  return `row ${text}`;
}

test('a line, the cool-down, a mention that is disarmed by sending, and emoji', async () => {
  const game = await openChat();
  // Looked up at each call, because the window is closed and opened again within this test.
  const box = () => game.find('EdiBox')?.need('', EditBox).string;
  await game.type('EdiBox', '大家好');
  await game.tap('Bt_Send');
  await game.see({ text: '大家好', within: 'ScrVew1' });
  await game.type('EdiBox', '再来');
  await game.tap('Bt_Send');
  // The second send falls within the cool-down: its words stay in the box and the server has still
  // received one message.
  expect([box(), game.player.received(ProtoId.C2SSendChatMsg_ID).length]).toEqual(['再来', 1]);

  say(game.player, OTHER, CCType.CCT_Cross, '有人吗');
  await game.tap(`${await rowOf(game, '有人吗')}/Head_Nde`);
  await game.tap('bt_Targt');
  // The mention goes in front of the draft that the refused send left behind.
  expect(box()).toBe(`@[${OTHER.UserId}]再来`);
  // Without this wait the next send would meet the cool-down again.
  await game.pass(5);
  await game.tap('Bt_Send');
  // The mention travels as `AtUserId`; its `@[...]` text is cut from the content.
  expect(historyOf(game.player).at(-1)).toMatchObject({ Content: '再来', AtUserId: OTHER.UserId });
  await game.type('EdiBox', '下一句');
  await game.tap('btn_Close');
  await game.tap('ChatP');
  await game.see('EdiBox');
  // Two things at once: the unsent draft outlives the closing, and no mention is put before it any
  // more.
  expect(box()).toBe('下一句');

  await game.pass(5);
  await game.tap('Bt_BQ');
  await game.tap('Scr1/content/SpriteIcon');
  // An emoji goes out as a code in the text, a # and three digits beginning with 1, such as #105.
  expect(historyOf(game.player).at(-1)?.Content).toMatch(/^#1\d\d$/);
  await game.tap('Bt_BQ');
  await game.tap('BQnde/3');
  await game.tap('Scr1/content/SpriteIcon');
  await game.see({ text: '激活主角光环解锁' });
});

test("a line bears its sender's title", async () => {
  const game = await openChat();
  // The first of the cast with a title and the first without; the `!` relies on the cast having
  // both.
  const [titled, plain] = [true, false].map((has) => CAST.find((who) => who.Show_Role_Title > 0 === has)!);
  say(game.player, titled, CCType.CCT_Cross, '有称号');
  say(game.player, plain, CCType.CCT_Cross, '没有称号');
  for (const text of ['有称号', '没有称号']) await rowOf(game, text);
  expect([game.shows('row 有称号/CHNd'), game.shows('row 没有称号/CHNd')]).toEqual([true, false]);
});

test('a refused line comes back', async () => {
  const game = await openChat();
  const box = () => game.find('EdiBox')?.need('', EditBox).string;
  await game.tap('Btn3');
  await game.type('EdiBox', '族里的话');
  // The family goes after the line was typed, so the send is refused and the words have to be back
  // in the box.
  game.player.quietly(() => setAttrs(game.player, { FamilyId: '' }));
  await game.tap('Bt_Send');
  expect(box()).toBe('族里的话');
});

test('older lines stay under the reader while a full channel drops its oldest', async () => {
  const game = await openChat();
  const chatter = async (from: number, to: number) => {
    // Three digits throughout keep one line's text from being part of another's, as 闲聊1 would be
    // of 闲聊10.
    for (let line = from; line <= to; line++) say(game.player, OTHER, CCType.CCT_Cross, `闲聊${line}`);
    // Awaited in `ChatP` and not in the window, whose list may be scrolled away from the newest
    // line.
    await game.see({ text: `闲聊${to}`, within: 'ChatP' });
  };
  const heightOf = (text: string) => game.find({ text, within: 'ScrVew1' })?.toWorld({ x: 0, y: 0 }).y;
  await chatter(101, 160);
  // Leaves the bottom of the list; `btn_Bottom` appears as the sign that the reader is among older
  // lines.
  await game.drag('ScrVew1', 0, 300);
  await game.see('btn_Bottom');
  const before = heightOf('闲聊155');
  await chatter(161, 166);
  // Checked first, since the `?? 0` below would otherwise compare with a height that was never
  // measured.
  expect(before).toBeDefined();
  expect(heightOf('闲聊155')).toBeCloseTo(before ?? 0);
  await game.tap('btn_Bottom');
  await game.see({ text: '闲聊166', within: 'ScrVew1' });
});

test('a locked page says why, and a block is made and lifted', async () => {
  const game = await openChat();
  await game.tap('Btn5');
  await game.see({ text: '尚未缔结仙缘' });
  say(game.player, OTHER, CCType.CCT_Cross, '卖金币');
  await game.tap(`${await rowOf(game, '卖金币')}/bt_block`);
  await game.tap({ text: '确定' });
  // The block also removes the line that is already on the page.
  await game.gone({ text: '卖金币' });
  await game.tap('Btn7');
  await game.see({ text: '1/50' });
  await game.tap('SJ_Nde/lift');
  await game.see({ text: '0/50' });
  // The count on the page is the client's; this asks the sandbox whether the block is lifted there
  // too.
  expect(blockedBy(game.player).size).toBe(0);
});

test.each([
  ['展示了宠物', 'PetDtl'],
  ['展示了装备', 'InfEqp'],
  ['展示了勋章', 'HnTips'],
  ['展示了称号', 'TitleDtl'],
] as const)("the link of another player's line %s opens %s", async (lead, view) => {
  const game = await openChat();
  const index = ChtM.I.Msg_Cross.findIndex((record) => contentOf(record).text.includes(lead));
  // The row may lie outside the view, so the list is first scrolled to the record's index in
  // `Msg_Cross`.
  Views.NewCht.I?.ScrVew1.list.scrollTo(index, 0);
  await game.tap(`${await rowOf(game, lead)}/rtclick`);
  await game.see(view);
  // The `s` flag lets `.*` run over line breaks between the two headings, whose order is part of
  // the check.
  if (view === 'InfEqp') expect(game.texts(view).join()).toMatch(/镀金属性.*精炼属性/s);
});

test('the marquee takes out the notice that it has shown, also from a replaced queue', async () => {
  const game = await playHeadless({ veteran: 1 });
  const tell = (Nick: string) => announce(game.player, { Id: NOTICE.pet, U: [{ Nick }], Pet: [7003] });
  tell('最早');
  await game.see({ text: '最早', within: 'SysNot' });
  // These ten arrive while 最早 is on show, so they change the queue under a running marquee.
  for (let at = 0; at < 10; at++) tell(`第${at}位`);
  await game.see({ text: '第9位', within: 'SysNot' });
  await game.gone('SysNot');
  expect(ChtM.I.isSNShow).toBe(true);
});

test.each([1280, 1558])(
  'on a screen %i high the marquee passes clear of a tall dialog’s close button',
  async (height) => {
    const game = await playHeadless({ veteran: 1 }, { size: { width: 720, height } });
    // Half the height to each side of the origin, which holds for a node anchored at its middle: y
    // 100 and height 40 give 120 and 80.
    const bandOf = (node: Node) => {
      const { y } = node.toWorld({ x: 0, y: 0 });
      return { top: y + node.height / 2, foot: y - node.height / 2 };
    };
    announce(game.player, { Id: NOTICE.pet, U: [{ Nick: '云千山' }], Pet: [7003] });
    for (const [open, button] of [
      [() => Views.NewCht.Show(), 'NewCht/btn_Close'],
      [() => Views.FstFX.Show(), 'FstFX/btn_close'],
    ] as const) {
      open();
      const close = bandOf(await game.see(button));
      await game.pass(0.5);
      const bar = bandOf(await game.see('SysNot/Bg'));
      // Clear means wholly above or wholly below: a bar from 900 to 940 passes a button from 850
      // to 890, because 900 > 890.
      expect(bar.foot > close.top || bar.top < close.foot, button).toBe(true);
    }
  },
);

test("on an event's map its pages come first and stay open, its lines fly, and the blacklist is last", async () => {
  const game = await playHeadless({ veteran: 1 });
  // The event must be on before the line is said, or its channel would have no place to show it.
  vi.spyOn(ShenYM.I, 'isShow', 'get').mockReturnValue(true);
  vi.spyOn(ShenYM.I, 'isOuterStage', 'get').mockReturnValue(false);
  vi.spyOn(ShenYM.I, 'isOpenSy').mockReturnValue(true);
  say(game.player, OTHER, CCType.CCT_SY_World, '集合');
  await game.see({ text: '集合', within: 'Danmu' });
  await game.tap('ChatP');
  await game.tap('Btn2');
  await game.see({ text: '集合', within: 'ScrVew1' });
  await game.tap('TogAuto');
  await game.tap('Btn7');
  await game.see('ScrVew2');
  Views.NewCht.ShowBlacklist();
  await game.see('SJ_Nde');
  // `isDM` is false through the tap on `TogAuto`, and 7 is the page that `ShowBlacklist` chose.
  expect([ChtM.I.oldSel, ChtM.I.isDM]).toEqual([7, false]);
});

test('the open chat follows an event that begins, and marks a whisper alone', async () => {
  const game = await openChat();
  await game.tap({ text: '系\n统' });
  // The event begins while the window is open, and its tab has to appear without a reopening.
  vi.spyOn(YMBatM.I, 'isOpenYm').mockReturnValue(true);
  await game.see({ text: '万\n妖\n殿' });
  announce(game.player, { Id: NOTICE.stage, U: [{ Nick: '甲' }], Stage: [9] });
  await game.see({ text: '闯过了第9关', within: 'ScrVew2' });

  // The whisper comes from the marriage partner, so the tie is made before it is sent.
  setAttrs(game.player, { MarryPartner: OTHER.UserId });
  say(game.player, OTHER, CCType.CCT_Sect, '宗主好');
  await game.tap('btn_Close');
  say(game.player, OTHER, CCType.CCT_MiYu, '在吗');
  await game.pass(1);
  await game.tap('ChatP');
  // Pages count from 0 and buttons from 1, so page 3 is `Btn4`.
  const tab = `Btn${(ChtM.I.gPageIdByPdid(CCType.CCT_MiYu) ?? 0) + 1}`;
  await game.see(`${tab}/red`);
  // The sect's line came while the window was open and leaves no mark; only the whisper does.
  expect(game.shows('Btn2/red')).toBe(false);
  await game.tap(tab);
  expect(game.shows(`${tab}/red`)).toBe(false);
  // After a lost connection a whisper already read must not be offered as new.
  await dropLine(game);
  expect(game.shows('btn_pilTalk'), 'what was read before').toBe(false);
});

// Each case names just what differs from the defaults below. A gate can outrank the domain: outer
// with an open gate is 3, but 8 when the player is also at the gate.
test.each<[Partial<Situation>, ChtState]>([
  [{ inDomain: true, atGate: true }, 1],
  [{ domain: 'outer' }, 2],
  [{ domain: 'outer', gateOpen: true }, 3],
  [{ domain: 'outer', inDomain: true, gateOpen: true }, 4],
  [{ domain: 'inner' }, 5],
  [{ domain: 'inner', gateOpen: true }, 6],
  [{ domain: 'inner', inDomain: true }, 7],
  [{ domain: 'outer', gateOpen: true, atGate: true }, 8],
  [{ gateOpen: true }, 9],
])('%o has layout %i', (situation, layout) => {
  // The case is spread last so that its values replace the defaults.
  expect(layoutFor({ domain: 'closed', inDomain: false, gateOpen: false, atGate: false, ...situation })).toBe(layout);
});
