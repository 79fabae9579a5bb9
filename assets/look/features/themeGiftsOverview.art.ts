/*
 * Draws a gift entrance, two banners and a pair of pictures for each event in a small table. An
 * event's name becomes the file name, so race gives i/m/newAct/xjzj/race for the scene and
 * race-sign for its emblem.
 */
import { art, banner, entrance, glyph, goods, icon, top } from '#look/make/index';

const size: [number, number] = [652, 240];
const FOLDER = 'i/m/newAct/xjzj/';

/**
 * Without as const each row would widen to a loose array, and the scene and the subject could no
 * longer be told apart by type.
 */
const EVENTS = {
  domain: ['heaven', goods.pagoda],
  gate: ['abyss', 7602],
  race: ['sea', 3004],
  tournament: ['festival', glyph('trophy-cup', 'gold')],
} as const;

export default art({
  'i/m/actIcn/122300': entrance(goods.gift('jade'), 'teal', { shape: 'octagon' }),
  'i/m/newAct/zsfl/banner': banner('moon', '专属福利', {
    subject: goods.gift('jade'),
    line: '一份心意，仅限一次',
    size: [590, 260],
  }),
  'i/m/newAct/yypf/banner': banner('spring', '仙友之声', { subject: 7002, size: [540, 190] }),
  ...Object.fromEntries(
    Object.entries(EVENTS).flatMap(([name, [vista, subject]]) => [
      [FOLDER + name, top(vista, { size })],
      [`${FOLDER + name}-sign`, icon(subject, 190)],
    ]),
  ),
});
