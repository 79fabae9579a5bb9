/** The smashing of eggs: three eggs, the blow that opens them, hammers and shards. */
import { art, design, drawn, glyph, item, nature, skeleton, top, word } from '#look/make/index';
import { banners } from './activityArt';

const PICTURES = 'i/m/newAct/zdkh/';
const EFFECTS = 'e/newAct/zdkh/';

const egg = (shell: Parameters<typeof nature.egg>[0]) =>
  skeleton(
    {
      light: { is: 'i/com/kit/rays', size: 380, moves: ['spin'] },
      egg: { is: nature.egg(shell), size: 230, pivot: [0, -100], moves: ['breathe'] },
    },
    { idle: { seconds: 3 }, smash: { seconds: 0.7, moves: { egg: ['shake', 'vanish'] } } },
  );

export default art({
  ...banners({ eggs: ['festival', '砸蛋狂欢', { subject: nature.egg('gold'), line: '好运一锤定音，大奖破壳而出' }] }),
  [`${PICTURES}ground`]: top('heaven', { size: [656, 454], air: 'petals' }),
  [`${PICTURES}font_huangjindan`]: drawn(design(word, '黄金蛋', 'gold', 48)),
  [`${PICTURES}font_bojindan`]: drawn(design(word, '铂金蛋', 'white', 48)),
  [`${PICTURES}font_zuanshidan`]: drawn(design(word, '钻石蛋', 'purple', 48)),
  [`${EFFECTS}ui_8126`]: egg('gold'),
  [`${EFFECTS}ui_8127`]: egg('silver'),
  [`${EFFECTS}ui_8128`]: egg('blue'),
  [`${EFFECTS}ui_8129`]: skeleton(
    {
      burst: { is: glyph('explosion-rays', 'amber', 'gold'), size: 300, moves: ['burst'] },
      hammer: {
        is: glyph('flat-hammer', 'gold', 'red'),
        size: 190,
        at: [130, 70],
        pivot: [70, -70],
        moves: ['open', 'vanish'],
      },
    },
    { animation: { seconds: 0.7 } },
  ),
  'i/m/bag/itIcon/122700': item(glyph('flat-hammer', 'gold', 'wood')),
  'i/m/bag/itIcon/122701': item(glyph('flat-hammer', 'silver', 'teal')),
  'i/m/bag/itIcon/122702': item(glyph('flat-hammer', 'blue', 'purple')),
  'i/m/bag/itIcon/122703': item(glyph('cracked-glass', 'gold', 'pink')),
});
