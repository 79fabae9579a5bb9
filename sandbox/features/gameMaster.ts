/*
 * Lets a marked role change itself with short text commands. A text is split at "@" into a word
 * and whole numbers, and the numbers become the arguments after the player. Missing ones fall back
 * to the defaults of the command. A refused or unknown text gets no reply.
 */
import { feature } from '#sandbox/feature';
import { tables } from '#sandbox/services/tables';
import { ITEM } from '#table/items';
import { grant, itemsOf, removeItems } from './bag';
import { raiseLevel } from './level';
import { postMail } from './mail';
import { attrs, setAttrs } from './role';

/** Of an item that does not stack, one command makes no more than this. */
const MOST_PIECES = 500;

/** Answers `C2SGM` from the `commands` of all features. `?gm=1` makes the role a game master. */
export default feature({
  client: 's/m/com',
  visits: [{ title: 'A game master, with the developer keys and consoles', query: { veteran: 1, gm: 1, dev: 1 } }],
  onVisit(player, query) {
    if (query.gm) setAttrs(player, { GM: 1 });
  },
  commands: {
    level: (player, level = 1) => raiseLevel(player, Math.max(level, 1)),
    exp: (player, N = 0) => grant(player, { IId: ITEM.experience, N }),
    fv: (player, FightValue = 0) => setAttrs(player, { FightValue }),
    vip: (player, VipLevel = 0) => setAttrs(player, { VipLevel }),
    vipexp: (player, VipExp = 0) => setAttrs(player, { VipExp }),
    jjcrank(player, JJCRank = 0) {
      // The best rank is the lowest number, and 0 means none yet. A history of 40 survives a
      // command for 55, while a history of 0 becomes 55.
      setAttrs(player, { JJCRank, JJCHistoryRank: Math.min(JJCRank, attrs(player).JJCHistoryRank || JJCRank) });
    },
    makeitem(player, IId = 0, count = 1) {
      const row = tables.Cfg_Item_Data[IId];
      if (row) grant(player, { IId, N: row.EquipPart ? Math.min(count, MOST_PIECES) : count });
    },
    cleanbag(player) {
      const unworn = itemsOf(player).filter(({ Pos }) => !Pos);
      removeItems(player, unworn);
    },
    mail(player, IId = 0, N = 1) {
      // For an unknown item the letter goes out without goods.
      const goods = tables.Cfg_Item_Data[IId] && { IId, N };
      postMail(player, { title: '系统邮件', text: '这是一封来自管理员的邮件。', goods });
    },
    wait: (player, seconds = 0) => player.setNow(player.now() + seconds * 1000),
  },
  meant: { C2SGM: 'he gets what he asks for' },
  answers: {
    C2SGM(player, { Data }) {
      const [word, ...values] = Data.trim().split('@');
      // Digits only, so no signs or fractions, and at most 15 of them, which a number still holds
      // exactly.
      if (attrs(player).GM !== 1 || !values.every((value) => /^\d{1,15}$/.test(value))) return;
      for (const { commands = {} } of player.world.features) {
        // Inherited names such as toString are not commands.
        if (Object.hasOwn(commands, word)) commands[word](player, ...values.map(Number));
      }
    },
  },
});
