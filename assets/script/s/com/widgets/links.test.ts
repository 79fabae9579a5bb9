/*
 * Follows click links from rich text to the jump they cause. The first group taps them in the
 * rules popup and gives `readLinks` markup with foreign handlers and odd nicks. The popup's own
 * size and closing come next, and the last group checks how a route receives its `LinkParam` and
 * what the pet forge route does with it. Spies are restored after each test, so a stubbed
 * `Link.I.To` does not reach the routes that need the real one.
 */
import { afterEach, beforeAll, beforeEach, describe, expect, it, vi } from 'vitest';
import { escapeRichText, parseRichText, touches } from '#engine';
import { Config, type Row } from '#m/cfg/Config';
import { GmMgr } from '#m/mgr/GmMgr';
import { Link, LinkParam } from '#m/mgr/Link';
import { OpenLmtM } from '#m/mgr/OpenLmtM';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { MsgBox } from '#m/ui/MsgBox';
import { UIMgr } from '#m/ui/UIMgr';
import { LinkTo } from '#s/com/LinkTo';
import { readLinks } from '#s/com/linkMarkup';
import { petForgeRoutes, RouteId } from '#s/com/sharedRoutes';
import { Resume } from '#s/com/v/Resume';
import { ActM } from '#s/m/activy/ActM';
import { loadGameData } from '#tests/support/assets';
import { settle, showRoot, tapVeil } from '#tests/support/screen';
import { Msg } from '#types/proto';

type FunctionRow = Row<'Cfg_Client_Func_Data'>;

/**
 * The payload sits between two pipes inside the click value.
 */
const link = (payload: string) => `<color=#12a710 click='|${payload}|'>去</c>`;
/**
 * Pieces of text without a link add nothing to the list.
 */
const handlersOf = (markup: string) => parseRichText(markup).flatMap(({ style }) => style.link?.handler ?? []);

beforeAll(loadGameData);
beforeEach(async () => void (await showRoot()));
afterEach(() => void vi.restoreAllMocks());

/**
 * The popup is looked up by name after settling, as the value of `Resume.Show` is not used here.
 */
async function openRules(text: string): Promise<Resume> {
  Resume.Show(text);
  await settle();
  return GmMgr.I.topUI.need('Resume', Resume);
}

describe('links in a text', () => {
  const RECORD = '{"Id":"a","IId":3}';

  // Expected are the seven arguments of `Link.I.To`; blanks become 0 or an empty string, and a
  // record after the link comes last. With `multiAct` the function is picked by running activity:
  // only ActId 2 runs, so row 9102 with Param1 2 gives FuncId 92, while 9101 alone finds none and
  // gives 0.
  it.each([
    ['21,5,7', '', [21, 5, 7, 0, '', 0, '']],
    ['21,,,,12_3,6', `|${RECORD}|`, [21, 0, 0, 0, '12_3', 6, RECORD]],
    ['multiAct,9101,9102', '', [92, 9101, 9102, 0, '', 0, '']],
    ['multiAct,9101', '', [0, 9101, 0, 0, '', 0, '']],
  ])('jump with the payload %s', async (payload, rest, expected) => {
    const rows = { 9101: { FuncId: 91, Param1: 1 } as FunctionRow, 9102: { FuncId: 92, Param1: 2 } as FunctionRow };
    Object.assign(Config.I.Cfg_Client_Func_Data, rows);
    ActM.I().setActiveData([new Msg.Activity({ ActId: 2 })]);
    const jump = vi.spyOn(Link.I, 'To').mockReturnValue(true);
    const { content } = await openRules(`${link('1')}和${link(payload)}${rest}`);
    // The link with payload 1 comes first in the text, so the last `rtclick` node belongs to the
    // payload under test.
    touches.tap(content.node.children.findLast(({ name }) => name === 'rtclick')!);
    expect(jump.mock.calls).toEqual([expected]);
  });

  it('name only the first ten link handlers and that of the gift log', () => {
    // Handlers written by hand, one of them a `click0` in capitals without quotes, must not pass
    // for numbered links.
    const foreign = `<u click='string'>a</u><u CLICK=click0>b</u><click="destroy">c</c><u click='openReceivePan' param=5>d</u>`;
    const { markup } = readLinks(foreign + link('1').repeat(12));
    // Twelve links yield `click0` to `click9`; the last two lose their handler.
    expect(handlersOf(markup)).toEqual(['openReceivePan', ...Array.from({ length: 10 }, (_, at) => `click${at}`)]);
  });

  // These nicks look like a link, a record, a broken attribute or a tag. Escaped, they must stay
  // plain text: the payloads around them keep their order and no item is found.
  it.each([link('666'), `|${RECORD}|`, RECORD, "' click='|666|", '<size=99>&lt;'])(
    'take nothing from the nick %s',
    (nick) => {
      const { markup, payloads, item } = readLinks(
        `${link('1')}<u param='${escapeRichText(nick)}'>${escapeRichText(nick)}</u>${link('2')}`,
      );
      expect([payloads, item]).toEqual([['1', '2'], '']);
      expect(parseRichText(markup).map(({ text }) => text)).toEqual(['去', nick, '去']);
    },
  );
});

it.each([
  [2, 500, false],
  [20, 850, false],
  [25, 930, true],
])('fits the rules popup to %i lines', async (lines, height, scrolls) => {
  // The separator is a backslash followed by the letter n, two characters, not a line break.
  const { node_size, contentScroll, node } = await openRules(Array(lines).fill('规则').join('\\n'));
  expect([node_size.height, contentScroll.enabled]).toEqual([height, scrolls]);
  // Both ways of closing are covered: the jump event for the scrolling case, a tap on the veil for
  // the others.
  if (scrolls) E.I.onE(EId.On_ItemLinkToScene);
  else tapVeil();
  expect(node.isValid).toBe(false);
});

describe('routes', () => {
  const jump = (fields: Partial<LinkParam> = {}) => Object.assign(new LinkParam(), fields);

  it('hand the jump to the feature that serves it', () => {
    const opened = vi.fn();
    LinkTo.I.add({ 406: opened });
    expect(Link.I.To(406, 2)).toBe(true);
    expect(opened).toHaveBeenCalledExactlyOnceWith(expect.objectContaining({ param1: 2 }));
  });

  // The wearer goes before the first of the sorted pets, so crane is chosen over fox. Without a
  // pet the forge stays shut and the message box appears.
  it('lead to the pet forge with the wearer of the viewed item, or offer to catch a pet', async () => {
    vi.spyOn(OpenLmtM, 'CalcLimit').mockReturnValue(true);
    vi.spyOn(UIMgr.I, 'showWindowFrameBig').mockReturnValue();
    const showDuanZao = vi.fn();
    const forge = (pets: string[], wearer?: string) =>
      petForgeRoutes({ sortedPets: () => pets, viewedItem: () => ({ id: 'i1', wearer }), showDuanZao })[
        RouteId.PetDuanZao
      ](jump({ Cfg: { FuncId: 63 } as FunctionRow }));
    forge(['fox', 'crane']);
    forge(['fox', 'crane'], 'crane');
    forge([]);
    await settle();
    expect(showDuanZao.mock.calls).toEqual([
      ['fox', 'i1', 3],
      ['crane', 'i1', 3],
    ]);
    expect(MsgBox.I?.label.string).toContain('你未拥有宠物');
  });
});
