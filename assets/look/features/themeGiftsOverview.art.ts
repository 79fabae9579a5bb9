import { art, banner, entrance, glyph, goods } from '#look/make/index';

const size: [number, number] = [652, 240];
const FOLDER = 'i/m/newAct/xjzj/';

export default art({
  'i/m/actIcn/122300': entrance(goods.gift('jade'), 'teal', { shape: 'octagon' }),
  'i/m/newAct/zsfl/banner': banner('moon', '专属福利', {
    ...{ subject: goods.gift('jade'), line: '一份心意，仅限一次', size: [590, 260] },
  }),
  'i/m/newAct/yypf/banner': banner('spring', '仙友之声', { subject: 7002, size: [540, 190] }),
  [`${FOLDER}domain`]: banner('heaven', ' ', { size, subject: goods.pagoda, side: 'left' }),
  [`${FOLDER}gate`]: banner('abyss', ' ', { size, subject: 7602, side: 'left' }),
  [`${FOLDER}race`]: banner('sea', ' ', { size, subject: 3004, side: 'left' }),
  [`${FOLDER}tournament`]: banner('festival', ' ', { size, subject: glyph('trophy-cup', 'gold'), side: 'left' }),
});
