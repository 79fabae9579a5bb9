/** The auction house. */
import { art, glyph } from '#look/make/index';
import { banners } from './activityArt';

export default art({
  ...banners({
    auction: ['heaven', '仙门拍卖', { subject: glyph('gavel', 'wood', 'gold'), line: '奇珍异宝，价高者得' }],
  }),
});
