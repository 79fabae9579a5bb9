/** The auction house. */
import { art, glyph } from '#look/make/index';
import { banners } from './activityArt';

/**
 * Two banners for two auctions, both with a gavel, told apart by its material and the scene.
 */
export default art({
  ...banners({
    'auction-gate': ['ember', '妖门拍卖', { subject: glyph('gavel', 'red', 'gold'), line: '妖王遗宝，价高者得' }],
    auction: ['heaven', '通天拍卖', { subject: glyph('gavel', 'wood', 'gold'), line: '奇珍异宝，价高者得' }],
  }),
});
