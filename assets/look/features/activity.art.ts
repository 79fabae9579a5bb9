/*
 * Draws one general activity banner and the lobby icon that carries its own text.
 */
import { art, banner, entrance, glyph } from '#look/make/index';

export default art({
  'i/m/newAct/com/banner': banner('festival', '限时活动', { subject: 7014, line: '仙缘已至，好礼不停' }),
  'i/m/actIcn/11400': entrance(glyph('talk', 'gold'), 'blue', { text: '客服' }),
});
