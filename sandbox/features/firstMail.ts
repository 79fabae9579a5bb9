/*
 * Fills a player's mailbox with a fixed set of letters on a visit. A flag kept per player is set
 * before posting, so further visits add nothing.
 */
import { feature, postMail, slice } from '#sandbox/services';
import { ITEM } from '#table/items';

/** Oldest first. */
const LETTERS = [
  { title: '文明修仙公约', text: '仙途漫漫，同道相扶。请勿轻信代充、代练，也不要把账号告诉任何人。' },
  { title: '维护补偿', text: '灵脉已修复如初。累道友久候，略备薄礼，聊表歉意。', goods: `${ITEM.silver}:2000` },
  { title: '挂机修行须知', text: '离线时也会积累银两与经验，通关越多，收益越高。回来时记得领取。' },
  {
    title: '药王谷的问候',
    text: '谷中新收了一批灵草，分赠各位道友，炼丹时用得上。',
    goods: `${ITEM.herb}:5|${ITEM.lingzhi}:1`,
  },
  {
    title: '师姐的来信',
    text: '听闻你已下山历练。山下妖物不少，这几道镇妖符带在身边，万事小心。',
    goods: `${ITEM.talisman}:3`,
  },
  {
    title: '开服贺礼',
    text: '亲爱的道友：\n青云之巅今日开山，群仙毕至。特备贺礼一份，愿道友早证大道！',
    goods: `${ITEM.ingot}:50|${ITEM.silver}:5000|${ITEM.forgeStone}:5`,
  },
];

/** Seconds between two letters. */
const APART = 8_220;

const box = slice(() => ({ isFilled: false }));

/** The mail that every player finds at the start. */
export default feature({
  onVisit(player) {
    if (box(player).isFilled) return;
    box(player).isFilled = true;
    // Ages fall along the list: with six letters the first is 5 * 8220 = 41100 seconds old and the
    // last 0.
    for (const [at, letter] of LETTERS.entries())
      postMail(player, { ...letter, age: (LETTERS.length - 1 - at) * APART });
  },
});
