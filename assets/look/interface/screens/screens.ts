import { mkdirSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { FUNCTION_ICONS } from '#look/icons/functions.list';
import { ROOT } from '#look/workshop/index';
import { ALL, begonia, box, circle, downward, FIERY, outward, titleLetters } from '../paint';
import { randomFrom } from '../paint/noise';
import { FIGURES, ON_DARK, READING, Screen, storedPictures } from './Screen';

type FunctionKey = keyof typeof FUNCTION_ICONS;

function activities(screen: Screen, keys: FunctionKey[], x: number, top: number): void {
  for (const [at, key] of keys.entries()) {
    const y = top + at * 110;
    screen.show(`com/medal/${key}`, x - 37, y - 37);
    screen.text(FUNCTION_ICONS[key].name, x, y + 42, { ...ON_DARK, size: 20, edge: ['#3a1a0c', 2.6] });
    if (at === 0) screen.show('badge-alert', x + 16, y - 38);
  }
}

function place(screen: Screen, name: string, tone: string, x: number, y: number): void {
  screen.show(`board-${tone}`, x, y, 36, 16 + 25 * name.length);
  for (const [at, letter] of [...name].entries()) screen.text(letter, x + 18, y + 20 + at * 25, titleLetters(25));
}

function lobby(screen: Screen): Screen {
  screen.show('com/prev/bg_dl', -120, -160).show('crane-up', 256, 284).show('crane-down', 230, 334, 64);
  const random = randomFrom(5);
  for (let petal = 0; petal < 46; petal++) {
    const drift = { x: 90 + random() * 560, y: 560 + random() * 420, turn: random() * 6, scale: 0.35 + random() / 2 };
    screen.moved(drift, () => screen.show('petal', 0, 0));
  }
  screen.fill(ALL, downward(0, 1110, ['#0826326b', [0.15, '#08263200'], [0.81, '#08263200'], '#0826326b']));
  place(screen, '凌霄殿', 'teal', 342, 584);
  place(screen, '藏经阁', 'teal', 262, 176);
  place(screen, '剑冢', 'red', 514, 272);
  screen.show('frame-dark', 74, 16, 212, 36).show('frame-dark', 74, 58, 212, 38);
  screen.within(circle(60, 66, 42), () => screen.show('m/roleHead/head-1', 16, 22, 88)).show('head-ring', 12, 18);
  screen
    .text('云游子', 150, 34, { ...ON_DARK, size: 21 })
    .text('金丹后期', 240, 34, { ...ON_DARK, size: 17, colour: '#ffd98a' });
  screen.show('com/attr/power', 112, 61).text('1286.5万', 200, 77, { ...ON_DARK, size: 25, colour: FIERY });
  screen.show('medal-teal', 16, 88, 32).text('128', 32, 104, { ...ON_DARK, size: 15 });
  screen.money(2, '86.4万', 302, 18).money(1, '12,580', 440, 18).money(5, '3,206', 578, 18);
  activities(screen, ['welfare', 'secret', 'arena', 'shop', 'rank'], 670, 132);
  activities(screen, ['signIn', 'recharge', 'mail'], 50, 190);
  activities(screen, ['idle'], 650, 966);
  screen.show('frame-dark', 10, 958, 228, 70).text('任务', 53, 978, titleLetters(25));
  screen.text('提升境界至金丹后期', 28, 1006, { ...READING, size: 18, colour: '#f3efe0' });
  screen.show('m/main/stage', 296, 868).show('m/main/stage-plate', 262, 978).text('第十二章 · 8', 360, 1001, ON_DARK);
  screen
    .show('frame-dark', 10, 1062, 700, 40)
    .show('tag', 20, 1070)
    .text('世界', 42, 1082, { ...ON_DARK, size: 16 });
  screen.text('青衣客：同门招收弟子，今日斩妖除魔，速来！', 72, 1082, { ...READING, size: 19, colour: '#fbf5e4' });
  screen.show('com/fn/chat', 668, 1066, 30).show('lacquer-bar', -120, 1112, 960, 168);
  screen.show('rail', 0, 1110, 720, 6).show('crest', 314, 1093);
  for (const [at, key] of (['role', 'bag', 'skill', 'treasure', 'pet', 'sect'] as const).entries()) {
    const x = 60 + at * 120;
    screen.fill(circle(x, 1182, 62), outward(x, 1182, 4, 62, ['#a0f0dc6b', '#a0f0dc00']));
    screen.show(`com/fn/${key}`, x - 43, 1130).text(FUNCTION_ICONS[key].name, x, 1245, titleLetters(34));
    if (at > 0) screen.show('line-upright', x - 61, 1126);
  }
  return screen;
}

/** Quality, picture, count and stars. */
const GOODS = [
  [4, 1101, '+8', 3],
  [5, 601, '1', 2],
  [6, 602, '1', 4],
  [7, 603, '1', 5],
  [3, 604, '2', 1],
  [8, 205, '1', 3],
  [4, 403, '12', 0],
  [3, 101, '99', 0],
  [2, 109, '36', 0],
  [2, 407, '8', 0],
  [1, 401, '205', 0],
  [1, 107, '17', 0],
  [3, 408, '4', 0],
  [0, 0, '', 0],
  [0, 0, '', 0],
] as const;

const ATTRIBUTES = [
  ['atk', '攻击', '12,480', '13,960'],
  ['hp', '气血', '86,200', '91,450'],
  ['def', '防御', '6,310', '6,880'],
  ['speed', '身法', '1,024', '1,180'],
];

function window(screen: Screen): Screen {
  screen.window('法 宝', ['法宝', '淬炼', '图鉴', '重铸']).moved({ x: 34, y: 122 }, () => {
    screen.within(begonia(652, 290, 8, 1), () => {
      screen.show('com/land/day-peaks', 0, 0, 656, 290).show('glow', 136, -68, 380).show('rays', 76, -128, 500);
    });
    screen
      .show('pedestal', 186, 172)
      .moved({ x: 326, y: 124, turn: -0.485 }, () => screen.show('m/bag/itIcon/1101', -68, -68, 136));
    screen.show('frame-art', 0, 0, 652, 290).show('arrow', 604, 100);
    screen.moved({ x: 48, mirror: true }, () => screen.show('arrow', 0, 100));
    screen.show('frame-dark', 14, 14, 150, 40).text('青霜剑', 89, 34, { ...titleLetters(30), colour: FIERY });
    for (let at = 0; at < 5; at++) screen.show(at < 3 ? 'star-on' : 'star-off', 22 + at * 27, 60);
  });
  for (const [at, [icon, name, now, next]] of ATTRIBUTES.entries()) {
    screen.moved({ x: 34 + (at % 2) * 330, y: 424 + (at >> 1) * 42 }, () => {
      screen.show('strip', 0, 0, 322, 36).show(`com/attr/${icon}`, 8, 5).text(name, 42, 18, READING);
      screen.text(now, 193, 18, FIGURES).show('arrow-up', 203, 8).text(next, 310, 18, FIGURES);
    });
  }
  screen.text('淬炼进度', 36, 532, READING).bar('jade', 0.62, 134, 519, 398, 26, '620/1000');
  screen.show('m/bag/itIcon/5_h', 588, 517, 28).text('5,000', 686, 532, { ...FIGURES, colour: '#ff3e40' });
  screen.button('一键淬炼', 'jade', 'l', 82, 562).button('升阶', 'amber', 'l', 402, 562).heading('法宝囊', 360, 664);
  for (const [at, [quality, item, count, stars]] of GOODS.entries()) {
    screen.cell(quality, item, count, 37 + (at % 5) * 133.5, 686 + Math.floor(at / 5) * 124, 112, stars);
  }
  screen.show('cell-chosen', 37, 686, 112).button('整理', 'paper', 's', 304, 1064);
  return screen.button('分解', 'jade', 's', 434, 1064).button('合成', 'amber', 's', 564, 1064);
}

function list(screen: Screen): Screen {
  screen.window('每日修行', ['每日', '周常', '成就', '悬赏']).moved({ x: 34, y: 122 }, () => {
    screen.within(begonia(652, 168, 8, 1), () => {
      screen.show('com/land/day-peaks', 0, -90).fill(ALL, downward(0, 168, ['#0728341a', '#072834b8']));
    });
    screen
      .show('frame-art', 0, 0, 652, 168)
      .text('活跃度', 68, 30, titleLetters(30))
      .bar('amber', 0.7, 26, 134, 600, 18);
    for (let at = 1; at <= 5; at++) {
      screen
        .show(at <= 3 ? 'medal-amber' : 'medal-teal', at * 116, 64, 60)
        .show('com/fn/recharge', at * 116 + 9, 72, 42);
    }
  });
  for (const [at, name] of ['斩妖除魔', '炼制丹药', '参悟功法', '论道胜场', '为同门护法', '探访秘境'].entries()) {
    const [quality, item] = GOODS[at + 6];
    screen.row(302 + at * 112, quality, item, name, `今日${name}`, [1, 0.4, 0.33, 0, 0.2, 1][at]);
  }
  screen.show('frame-card-deep', 34, 976, 652, 140).heading('规则', 360, 1004);
  return screen
    .text('每日子时重置，活跃度满 100 可开启宝匣。', 56, 1046, READING)
    .text('道友若境界不足，则无法参与论道。', 56, 1076, READING);
}

function dialog(screen: Screen): Screen {
  lobby(screen).blended({ filter: 'blur(3px)' }, () => screen.layer(screen.canvas));
  screen.fill(ALL, 'rgba(7,24,32,.72)').show('frame-window-paper', 52, 382, 616, 520);
  screen.title('闭关所得', 'red', 200, 346, 320).show('round-close', 632, 364, 54);
  screen.text('道友此番闭关 8小时26分', 360, 448, { ...READING, size: 23, align: 'center' });
  screen.bar('jade', 0.7, 150, 482, 420, 22, '70%').show('frame-card-deep', 82, 538, 556, 232);
  for (const [at, [quality, item, count]] of GOODS.slice(5, 13).entries()) {
    screen.cell(quality, item, count, 104 + (at % 4) * 138, 550 + (at >> 2) * 108, 98);
  }
  return screen.button('双倍领取', 'jade', 'l', 92, 796).button('领取', 'amber', 'l', 392, 796);
}

function kit(screen: Screen): Screen {
  screen.fill(box(0, 0, 720, 1280), '#f3e6c6').title('组件总表', 'teal', 210, 16, 300);
  for (const [at, tone] of (['amber', 'jade', 'red', 'paper', 'off'] as const).entries()) {
    const y = 104 + at * 88;
    screen
      .button('突破', tone, 'l', 24, y)
      .button('按下', tone, 'm', 290, y + 7, 'down')
      .button('确定', tone, 's', 496, y + 15);
    screen.show(`round-${['close', 'back', 'plus', 'minus', 'help'][at]}`, 644, y + 14, 48);
  }
  screen.tabs(['境界', '功法', '洞府', '仙盟'], 60, 556);
  for (const [at, tone] of ['jade', 'amber', 'red', 'blue'].entries())
    screen.bar(tone, 0.8 - at / 6, 24, 668 + at * 34, 320, 26 - at * 3);
  screen.show('slider-knob', 104, 762).show('switch-on', 376, 664).show('switch-off', 468, 664).show('lock', 660, 660);
  screen.show('check-box', 564, 664).show('check-mark', 564, 664).show('check-box', 612, 664);
  screen.show('step-minus', 376, 730).show('field', 428, 728, 216, 48).show('step-plus', 652, 730);
  for (let quality = 0; quality <= 8; quality++)
    screen.cell(quality, quality && 1200 + quality, '', 16 + quality * 77, 826, 72);
  for (let at = 1; at <= 4; at++) {
    const x = at * 126 - 96;
    screen.within(circle(x + 48, 988, 42), () => screen.show(`m/roleHead/head-${at}`, x + 4, 944, 88));
    screen.show(`m/roleHead/frame-${at}`, x, 940);
  }
  screen.show('seal-claimed', 570, 964).heading('今日奖励', 360, 1070);
  screen.show('ribbon-red', 16, 1100, 336, 72).text('恭喜获得', 184, 1132, titleLetters(38, 'red'));
  screen.show('ribbon-teal', 368, 1100, 336, 72).text('第一名', 536, 1132, titleLetters(38));
  return screen
    .show('frame-card', 24, 1196, 210, 64)
    .show('frame-card-deep', 254, 1196, 210, 64)
    .show('frame-dark', 484, 1196, 210, 64);
}

/** Writes the five sample screens and returns their files. */
export async function writeScreens(): Promise<string[]> {
  const pictures = await storedPictures();
  mkdirSync(join(ROOT, 'shots'), { recursive: true });
  return Object.entries({ lobby, window, list, dialog, kit }).map(([name, draw]) => {
    const file = join(ROOT, 'shots', `look-${name}.png`);
    writeFileSync(file, draw(new Screen(pictures)).canvas.encodeSync('png'));
    return file;
  });
}
