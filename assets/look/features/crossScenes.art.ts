/** The extreme survival, the relic contest and the city war. */
import { wordMark } from '#look/interface/parts/marks';
import { art, banner, design, drawn, entrance, glyph, icon, item, top, word } from '#look/make/index';
import { band } from './roleCharts';

const WAR = 'i/m/ctyWar/';
/**
 * This prefix and RELIC end inside a file name, so the number follows directly: RELIC and 1 give
 * area1. A slash added here would change the paths.
 */
const TIP = 'i/m/kuafu/extrem/img_jixianshengcun_ts';
const RELIC = 'i/m/kuafu/rlcFgt/area';

/**
 * Most captions take the default 44; the start of the contest asks for 60 and the event names for
 * 48.
 */
const words = (text: string, size = 44) => drawn(design(word, text, 'gold', size));
/**
 * The three relic areas share the size and the side of the figure, so a call gives just the vista
 * and the figure's number. The type admits only the three vistas in use.
 */
const relic = (vista: 'desert' | 'frost' | 'heaven', subject: number) =>
  banner(vista, '', { size: [656, 298], subject, side: 'right' });
/**
 * The crystal itself stays white and gold in all four; the tone of the entrance behind it tells
 * them apart.
 */
const crystal = (tone: 'blue' | 'purple' | 'teal' | 'amber') =>
  entrance(glyph('crystal-growth', 'white', 'gold'), tone);
/**
 * Without as const the shape would widen to string and no longer fit an option that lists its
 * shapes by name.
 */
const octagon = { shape: 'octagon' } as const;

/**
 * The cities grow with their number, 112, 140 and 172, and the second and third are the same
 * pagoda with its two colours swapped. In the war marks, green stands for one's own side and red
 * for the enemy. Each event has a caption and an icon under i/m/actNte that share an ending, such
 * as name_relic and icon_relic, so a new event needs both. The two phb_bg bands have the same
 * measures and differ in shade alone, so they can alternate in a list.
 */
export default art({
  'i/m/kuafu/extrem/top': banner('moon', '极限生存', { size: [656, 380], subject: 2012, line: '乔装夺钥，直闯宝库' }),
  [`${TIP}1`]: words('活动即将开启'),
  [`${TIP}2`]: words('击败敌人，夺取银钥匙'),
  [`${TIP}3`]: words('击败敌人，夺取金钥匙'),
  [`${TIP}5`]: words('宝库已开，速取宝箱'),
  'i/m/player/img_yinyaoshi': icon(glyph('key', 'silver'), 56),
  'i/m/player/img_jinyaoshi': icon(glyph('key', 'gold'), 56),

  [`${RELIC}1`]: relic('desert', 2103),
  [`${RELIC}2`]: relic('frost', 2107),
  [`${RELIC}3`]: relic('heaven', 2111),

  [`${WAR}board`]: top('autumn', { size: [656, 860] }),
  [`${WAR}city1`]: icon(glyph('temple-gate', 'jade', 'gold'), 112),
  [`${WAR}city2`]: icon(glyph('pagoda', 'red', 'gold'), 140),
  [`${WAR}city3`]: icon(glyph('pagoda', 'gold', 'red'), 172),
  [`${WAR}held`]: drawn(design(wordMark, '已占领', 'red', 18)),
  [`${WAR}declared`]: drawn(design(wordMark, '已宣战', 'green', 24)),
  [`${WAR}own`]: drawn(design(wordMark, '我', 'green', 18)),
  [`${WAR}enemy`]: drawn(design(wordMark, '敌', 'red', 18)),
  [`${WAR}img_shuijing1`]: crystal('blue'),
  [`${WAR}img_shuijing2`]: crystal('purple'),
  [`${WAR}img_shuijing3`]: crystal('teal'),
  [`${WAR}img_shuijing4`]: crystal('amber'),
  [`${WAR}merchant`]: entrance(glyph('two-coins', 'gold'), 'amber'),
  [`${WAR}monsters`]: entrance(glyph('crossed-swords', 'silver', 'gold'), 'red'),
  [`${WAR}boxes`]: entrance(glyph('locked-chest', 'gold'), 'blue'),
  [`${WAR}herbs`]: entrance(glyph('sprout', 'jade'), 'green'),
  [`${WAR}img_zhengduokaishidaojishi`]: words('争夺开始倒计时'),
  [`${WAR}img_zhengduokaishi`]: words('争夺开始', 60),
  [`${WAR}img_zhengduojieshudaojishi`]: words('争夺结束倒计时'),
  'i/com/g/phb_bg1': drawn(design(band, '#e6cfa4', 288, 44)),
  'i/com/g/phb_bg2': drawn(design(band, '#f0e0bc', 288, 44)),
  'i/m/bag/itIcon/118000': item(glyph('sprout', 'jade', 'gold')),
  'i/m/bag/itIcon/118001': item(glyph('locked-chest', 'silver')),
  'i/m/bag/itIcon/118002': item(glyph('locked-chest', 'gold', 'red')),

  'i/m/actNte/name_survival': words('极限生存', 48),
  'i/m/actNte/name_relic': words('遗迹争夺', 48),
  'i/m/actNte/name_cityWar': words('城池争夺', 48),
  'i/m/actNte/icon_survival': entrance(glyph('key', 'gold'), 'purple', octagon),
  'i/m/actNte/icon_relic': entrance(glyph('stone-tablet', 'gold'), 'teal', octagon),
  'i/m/actNte/icon_cityWar': entrance(glyph('pagoda', 'gold'), 'red', octagon),
});
