import { expect, test } from 'vitest';
import { Label, type Node, RichText, stage } from '#engine';
import { Link } from '#m/mgr/Link';
import { TEAM_SHOUT_NOTICE } from '#s/m/com/createTeam/ids';
import { MailFn } from '#s/m/mail/ids';
import { MailM } from '#s/m/mail/MailM';
import { MalDtl } from '#s/m/mail/v/MalDtl';
import { SectTab } from '#s/m/sect/ids';
import { SectPan } from '#s/m/sect/zongm/v/SectPan';
import { openBig } from '#s/uts/openBig';
import { familyOf, ownSect, tellSect } from '#sandbox/features/sect/roster';
import { postMail, setAttrs } from '#sandbox/services';
import { playHeadless } from '#tests/support/headless';
import { shown } from '#tools/browser/Sight';
import { ChtN } from './ChtN';
import { CCType } from './kinds';
import { NewCht } from './v/window/NewCht';

const TAGS = "<color=#ff0000>红</c><img src='a'/>";
/** Names are short, and a strip cuts what is too long for it. */
const WORDS = {
  nick: '甲<u>红</u>',
  sect: '乙<u>红</u>',
  notice: `丙${TAGS}`,
  family: '丁<u>红</u>',
  line: `戊${TAGS}`,
  shout: `己${TAGS}`,
  subject: `庚${TAGS}`,
  letter: `辛${TAGS}`,
};

/** What a player reads there, whatever draws it. */
function wordsOn(node: Node): string {
  const runs = node.getComponent(RichText)?.block.layout.runs;
  return runs ? runs.map(({ text }) => text).join('') : (node.getComponent(Label)?.string ?? '');
}

test('tags in what players name and write are read as they were typed, wherever it stands', async () => {
  const game = await playHeadless({ veteran: 1, sect: 'master', family: 'head' });
  const { player } = game;
  const sect = ownSect(player);
  const family = familyOf(player)!;
  sect.Name = WORDS.sect;
  sect.Notice = WORDS.notice;
  family.Name = WORDS.family;
  setAttrs(player, { Nick: WORDS.nick, SectName: WORDS.sect, FamilyName: WORDS.family });
  tellSect(player);
  postMail(player, { title: WORDS.subject, text: WORDS.letter });
  await game.pass(1);
  ChtN.I.C2SSendCMsg(CCType.CCT_Cross, WORDS.line);
  ChtN.I.Shout(TEAM_SHOUT_NOTICE, CCType.CCT_Cross, WORDS.shout);
  await game.pass(1);

  const places: [place: string, open: () => unknown, ...words: (keyof typeof WORDS)[]][] = [
    ['the lobby', () => {}, 'nick', 'line'],
    ['the chat', () => NewCht.Show(), 'nick', 'line', 'shout'],
    ['the hall of the sect', () => SectPan.Show(SectTab.hall), 'sect', 'notice', 'nick'],
    ["the sect's members", () => SectPan.Show(SectTab.members), 'nick'],
    ['the family', () => openBig('p/m/sect/SFamPan', 0), 'family'],
    ['the mail', () => Link.I.To(MailFn.mail), 'subject'],
    ['a letter', () => MalDtl.Show(MailM.I.list()[0]), 'subject', 'letter'],
  ];
  const missing: string[] = [];
  for (const [place, open, ...words] of places) {
    open();
    await game.pass(1.5);
    const texts = shown(stage.scene).map(wordsOn);
    for (const word of words)
      if (!texts.some((text) => text.includes(WORDS[word].slice(0, 5)))) missing.push(`${word} in ${place}`);
    // Followed, the tags would leave only the words around them.
    expect(
      texts.filter((text) => /[甲乙丙丁戊己庚辛]红/.test(text)),
      place,
    ).toEqual([]);
  }
  expect(missing).toEqual([]);
});
