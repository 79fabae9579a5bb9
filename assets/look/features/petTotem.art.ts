/*
 * Draws four totems, each as still icons, a name tag and a moving skeleton, and adds the
 * backgrounds, buttons and items that go with them. One row of the totem list supplies the caption
 * and two colours, from which a post and a pair of wings are made once and then used for both the
 * still and the moving form. The skeleton passes through `remote`, which alters its file names.
 */
import { wordMark } from '#look/interface/parts/marks';
import { art, design, drawn, entrance, glyph, icon, item, riches, skeleton, thing, top } from '#look/make/index';
import { remote } from './remote';
import { CROWNS, pole, spark, wings } from './totemPoles.list';

/**
 * Shared by the large still icon and by the wings and post of the skeleton, so the two forms keep
 * the same size.
 */
const SIDE = 330;
/** A moving totem stands on its origin. */
const MIDDLE = [0, 210] as const;

/**
 * Caption, body colour and trim colour. The position picks the crown from CROWNS and sets the
 * number in the paths, so the two lists must stay in step.
 */
const TOTEMS = [
  ['青木', 'jade', 'green'],
  ['玄水', 'blue', 'teal'],
  ['烈焰', 'red', 'amber'],
  ['天雷', 'purple', 'gold'],
] as const;

export default art({
  ...Object.fromEntries(
    TOTEMS.flatMap(([word, body, trim], at) => {
      const id = at + 1;
      const post = pole(CROWNS[at], body, trim);
      const spread = wings(body);
      // For a still picture the wings and post are merged into one thing, wings listed first as in
      // the skeleton below.
      const whole = thing(...spread.pieces, ...post.pieces);
      // Here the wings and the post stay separate, because the wings flap while the post only
      // bobs. Both bob about the same point, and the two sparks take the trim and the body colour.
      const moving = skeleton({
        light: { is: 'i/com/kit/rays', size: 400, at: MIDDLE, moves: ['spin', 'pulse'] },
        wings: { is: spread, size: SIDE, at: MIDDLE, moves: ['bob', 'flap'] },
        post: { is: post, size: SIDE, at: MIDDLE, moves: ['bob'] },
        left: { is: spark(trim), size: 40, at: [-110, 130], moves: ['drift', 'twinkle'] },
        right: { is: spark(body), size: 32, at: [112, 160], moves: ['bob', 'twinkle'] },
      });
      // The tag takes the body colour as it is, except that jade becomes green: totem 1 has a jade
      // body and a green tag.
      return [
        [`i/m/pet/totem_${id}`, icon(whole, SIDE)],
        [`i/m/pet/totem_icon_${id}`, icon(whole, 84)],
        [`i/m/pet/totem_tag_${id}`, drawn(design(wordMark, word, body === 'jade' ? 'green' : body, 20))],
        [`i/m/pet/totemRes/totem${id}/totem${id}`, remote(moving)],
      ];
    }),
  ),
  'i/m/pet/totem_top': top('moon', { size: [656, 580], air: 'fireflies' }),
  'i/m/pet/awaken_top': top('heaven', { size: [656, 360], tint: '#7a50c8', air: 'stars' }),
  'i/m/temPrt/field': top('spring', { size: [656, 590], air: 'clear' }),
  'i/m/temPrt/camp': top('autumn', { size: [656, 460] }),
  'i/m/pet/img_zhanyong': drawn(design(wordMark, '占用', 'red', 20)),
  'i/m/pet/img_renyishenshou': drawn(design(wordMark, '任意', 'gold')),
  'i/m/pHdIcn/999': icon(glyph('paw-print', 'gold'), 88),
  'i/m/pet/btn_waiyuan': entrance(glyph('paw-print', 'gold'), 'teal', { text: '外援' }),
  'i/m/pet/btn_fuling': entrance(riches.flame('blue', 'white'), 'purple', { text: '附灵' }),
  'i/m/pet/btn_awkShuxing': entrance(glyph('scroll-unfurled', 'paper'), 'blue', { text: '属性' }),
  'i/m/pet/btn_awkHuitui': entrance(glyph('anticlockwise-rotation', 'gold'), 'teal', { text: '回退' }),
  'i/m/pet/btn_awkZhuanhuan': entrance(glyph('cycle', 'gold'), 'red', { text: '转换' }),
  'i/m/bag/itIcon/109300': item(riches.flame('red', 'gold'), glyph('paw-print', 'gold')),
  'i/m/bag/itIcon/109301': item(riches.flame('blue', 'white'), glyph('paw-print', 'gold')),
  'i/m/bag/itIcon/109302': item(riches.flame('purple', 'gold'), glyph('round-star', 'gold')),
  'i/m/bag/itIcon/109310': item(riches.spiritStones('teal', 'purple', 'jade')),
  'i/m/bag/itIcon/109311': item(glyph('lightning-helix', 'purple', 'gold')),
});
