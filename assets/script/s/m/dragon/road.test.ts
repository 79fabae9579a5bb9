import { expect, test, vi } from 'vitest';
import { Toggle } from '#engine';
import { SceneBattle } from '#m/battle/SceneBattle';
import { BtlCfg } from '#m/cfg/BtlCfg';
import { BATTLE_TYPE, UNIT_TYPE } from '#m/cfg/battleKinds';
import { MapCfg } from '#m/cfg/MapCfg';
import { GmMgr } from '#m/mgr/GmMgr';
import { Link } from '#m/mgr/Link';
import { ResMgr } from '#m/mgr/ResMgr';
import { E } from '#m/net/E';
import { packLevel } from '#m/uts/packedNumbers';
import { BagInf } from '#s/m/bag/BagInf';
import { BagM } from '#s/m/bag/BagM';
import { ShowSrc } from '#s/m/bag/itemKinds';
import { RDM } from '#s/m/redDot/RDM';
import { RId } from '#s/m/redDot/RId';
import { dragon, soulsOf } from '#sandbox/features/dragon/dragons';
import { addExperience } from '#sandbox/features/dragon/souls';
import { startFight } from '#sandbox/features/fight';
import { giveSkins } from '#sandbox/features/growth/ownedSkins';
import { postMail } from '#sandbox/features/mail';
import { attrs, countOf, grant, ownTeam, sendToMap, setAttrs, tellItems } from '#sandbox/services';
import { DRAGON_ITEM, soulId } from '#table/dragon';
import { ITEM } from '#table/items';
import { playHeadless } from '#tests/support/headless';
import { Msg, ProtoId } from '#types/proto';
import { DragonM } from './DragonM';
import { DragonFn } from './ids';

const { egg, pill, scale, starDust, starCore, coin, essence, expSoul } = DRAGON_ITEM;
const SKIN = 1_600_111;

async function enter(state: string, query = {}) {
  const game = await playHeadless({ veteran: 1, dragon: state, ...query });
  const { player } = game;
  return {
    game,
    player,
    record: dragon(player).record,
    async open() {
      await game.tap('btn_more');
      await game.tap('btn_SL');
    },
    tab: (text: string) => game.tap({ text, within: 'WinFrm/tabs' }),
    /** Taps, and expects the role to be stronger for it. */
    async gain(target: string) {
      const before = attrs(player).FightValue;
      await game.tap(target);
      expect(attrs(player).FightValue).toBeGreaterThan(before);
    },
  };
}

test('the egg starts the countdown, and only after it the dragon comes and joins the team', async () => {
  const { game, player, open, gain } = await enter('');
  BagInf.Show(BagM.I.getItemDataByIId(egg)[0].itemData, ShowSrc.Bag);
  await game.tap({ text: '使用' });
  expect(countOf(player, egg)).toBe(0);
  await game.see('DragCm/time');
  await game.tap('DragCm/btnActive');
  expect(player.received(ProtoId.C2SSLFall_ID)).toEqual([]);
  await game.pass(91);
  await game.see({ text: '降临', within: 'DragCm' });
  await gain('DragCm/btnActive');
  await game.tap('FlyIcn/bgNode');
  await open();
  await game.see('DrgnPY');
  expect(ownTeam(player).map(({ kind }) => kind)).toContain(UNIT_TYPE.Dragon);
  await game.until('the badges', () => RDM.I.isRed(RId.SLMain) && RDM.I.isRed(RId.ActArea_DrgWsh));
});

test('a dragon that waits to be called calls once, whatever map the role enters, also after a load that failed', async () => {
  const { game, player } = await enter('');
  const failing = vi
    .spyOn(ResMgr.I, 'getPrefab')
    .mockImplementation((path, ...request) => request[3]?.(path, undefined));
  DragonM.I.showAdvent();
  await game.rest();
  failing.mockRestore();
  setAttrs(player, { SL_Times: 1 });
  for (const map of [5, 6, 5]) {
    sendToMap(player, map);
    await game.until('the map', () => MapCfg.I.currentMap?.MapId === map && MapCfg.I.isLoadMapComplete);
    await game.pass(1);
  }
  expect(GmMgr.I.topUI.children.filter(({ name }) => name === 'DragCm')).toHaveLength(1);
});

test('until the egg is used the entry offers the divine domain, where one is won', async () => {
  const { game, open } = await enter('');
  await open();
  await game.see({ text: '是否前往神域获得' });
});

test('feeding stops once the last level of the grade is full; rebirth and break are both asked for; a skin is worn and dropped', async () => {
  const { game, player, record, open, gain } = await enter('summoned');
  giveSkins(player, [SKIN]);
  await open();
  await game.tap('btnUse');
  expect([record.LevExp, countOf(player, pill)]).toEqual([50, 98]);
  await game.tap('expItems/node2');
  await gain('btnUseOneKey');
  expect([record.Lev, countOf(player, pill + 2)]).toEqual([10, 37]);
  setAttrs(player, { Level: packLevel(2, 0, 100) });
  await game.tap('labelGo');
  await game.see('Rebirt');
  await game.tap('btn_back');
  await game.tap('btnUpGrade');
  expect(player.received(ProtoId.C2SSLGradeUp_ID)).toEqual([]);
  setAttrs(player, { Level: packLevel(2, 1, 100) });
  await game.tap('btnUpGrade');
  expect([record.Grade, countOf(player, scale)]).toEqual([2, 20]);
  await game.tap('btnHuanHua');
  expect([attrs(player).Show_SL_Skin, game.find('skillContent')?.childrenCount]).toEqual([SKIN, 3]);
  await game.tap('btnCancel');
  expect(attrs(player).Show_SL_Skin).toBe(0);
});

test('the preview has the screen to itself, and gives it back on every way out', async () => {
  const { game, player, open } = await enter('grown');
  const isHidden = () => GmMgr.I.defaultUI.opacity === 0;
  await open();
  await game.see('DrgnPY');
  await game.until('the battle scene', () => SceneBattle.instance);
  E.I.onNE(ProtoId.S2CSLFightReport_ID, new Msg.S2CSLFightReport({ Value: '{"U":' }));
  expect(isHidden()).toBe(false);
  await game.tap('showFight');
  await game.see({ text: '战斗预览中' });
  await game.see({ text: '神秘人' });
  expect(isHidden()).toBe(true);
  await game.until('the end of the preview', () => !BtlCfg.I.isFight, 90);
  await game.tap('showFight');
  await game.tap('slExit');
  await game.tap('showFight');
  await game.until('the third preview', isHidden);
  const fight = startFight(player, {
    kind: BATTLE_TYPE.QieCuo,
    enemies: [{ name: '木桩', hp: 5e6, atk: 1, def: 1, look: 2003 }],
  });
  expect(fight?.report.S.some(({ P }) => P === 23)).toBe(true);
  await game.until('the end of the third preview', () => !isHidden());
  await game.gone('DrgnPY');
  expect([isHidden(), GmMgr.I.bottomUI.opacity]).toEqual([false, 255]);
});

test('ten nodes and the star are paid for, whatever node is looked at', async () => {
  const { game, player, record, open, tab, gain } = await enter('summoned');
  await open();
  await tab('升星');
  await game.tap('Node9');
  await game.see({ text: '500/4' });
  for (let node = 0; node < 10; node++) await gain('DrgSta/btnActive');
  await game.see({ text: '点亮' });
  await gain('DrgSta/btnActive');
  expect([record.Star, record.Node, countOf(player, starDust), countOf(player, starCore)]).toEqual([1, 0, 470, 9]);
  await game.tap('btnDesc');
  await game.see({ text: '2星', within: 'DrgPDt' });
  await game.tap('DrgPDt/btn_close');
  await game.tap('BtnStick');
  await game.see({ text: '龙星核', within: 'StickP' });
});

test('a soul is inlaid, changed, raised until a slot opens, and taken off', async () => {
  const { game, player, open, tab, gain } = await enter('summoned');
  const { inlaid } = dragon(player);
  await open();
  await tab('龙魂');
  await game.tap('slot3');
  await game.see({ text: '任意龙魂升到3级及以上解锁' });
  await game.tap('slot1');
  await gain('soul1/inlay');
  await game.tap('slot1');
  await game.tap('chabtn');
  await game.tap('soul1/name');
  await gain('chabtn');
  expect(inlaid.get(1)?.IId).toBe(soulId(1, 2));
  await game.tap('slot1');
  await game.tap('lvbtn');
  await game.tap('material1');
  await game.tap('material1/micon');
  for (let unit = 0; unit < 5; unit++) await game.tap('material2');
  await gain('levelling/btnTun');
  expect([countOf(player, expSoul + 1), countOf(player, expSoul + 2)]).toEqual([40, 15]);
  expect([inlaid.get(1)?.Lev, inlaid.get(1)?.Attr?.length]).toEqual([5, 1]);
  await game.see({ text: '0级', within: 'DrgTUp' });
  await game.tap('btnSure');
  await game.tap('btnOneSel');
  await gain('levelling/btnTun');
  expect([inlaid.get(1)?.Lev, inlaid.get(1)?.Exp]).toEqual([6, 20]);
  await game.tap('btnSure');
  await game.tap('btn_back');
  await game.see('slot3/BtnAdd');
  await game.tap('slot1');
  await game.tap('unbtn');
  expect(inlaid.size).toBe(0);
});

test('devouring spares inlaid souls, asks about precious ones, and a soul at its top eats nothing', async () => {
  const { game, player, open, tab } = await enter('grown');
  const soul = dragon(player).inlaid.get(2);
  const [precious] = grant(player, `${soulId(4, 2)}:1`);
  await open();
  await tab('龙魂');
  await game.tap('slot2');
  await game.tap('lvbtn');
  await tab('吞噬');
  const souls = DragonM.I.gTunSSoulFromBag();
  await game.tap(`item${souls.findIndex(({ itemData }) => itemData.Pos === 2 && itemData.Id !== soul?.Id)}`);
  await game.see({ text: '龙魂已镶嵌，不可吞噬' });
  await game.drag('DrgTun/grid', 0, -200);
  await game.pass(2);
  await game.tap(`item${souls.findIndex(({ itemData }) => itemData.Id === precious.Id)}`);
  await game.tap('DrgTun/btnTun');
  expect(soulsOf(player)).toContain(precious);
  await game.tap({ text: '确定' });
  expect([soul?.TotalExp, soulsOf(player).includes(precious)]).toEqual([900 + 640, false]);
  await game.tap('btnSure');
  if (soul) addExperience(player, soul, 9999);
  await tab('升级');
  await game.tap('btnOneSel');
  await game.tap('levelling/btnTun');
  await game.see({ text: '已满级' });
  expect(countOf(player, expSoul)).toBe(30);
});

test('souls that the full bag has no room for come by mail, and decomposing returns the experience', async () => {
  const { game, player } = await enter('fullBag');
  const blue = soulsOf(player).filter(({ Quality, IId }) => Quality === 3 && IId > expSoul + 2);
  tellItems(player, [Object.assign(blue[0], { TotalExp: 315 })]);
  await game.tap({ text: '神龙许愿' });
  await game.tap('BtnTen');
  await game.see('Reward1');
  expect(soulsOf(player)).toHaveLength(200);
  game.find('Reward1')?.destroy();
  const essences = countOf(player, essence);
  Link.I.To(DragonFn.decompose);
  await game.tap('quality5');
  await game.tap({ text: '取消' });
  await game.tap('btnFJ');
  await game.see({ text: '请选中龙魂进行分解' });
  await game.tap('quality3');
  for (const _ of ['out', 'in'])
    await game.tap(`item${DragonM.I.gFenJSoulFromBag().findIndex(({ itemData }) => itemData.Id === blue[0].Id)}`);
  expect(game.find('quality3')?.getComponent(Toggle)?.isChecked).toBe(true);
  await game.tap('btnFJ');
  const held = [essence, expSoul, expSoul + 1, expSoul + 2].map((id) => countOf(player, id));
  expect(held).toEqual([essences + 5 * blue.length, 31, 41, 21]);
  await game.tap({ text: '龙魂背包', within: 'WinFrm/tabs' });
  await game.see({ text: `容量 ${200 - blue.length}/200` });
});

test('wishes are free, single and ten; coins are bought with both currencies; the hot state switches and ends', async () => {
  const { game, player } = await enter('grown', { now: '2025-06-11T21:58' });
  await game.tap({ text: '神龙许愿' });
  await game.tap({ text: '免费许愿' });
  await game.tap('Reward1/btnXB10');
  await game.tap('Reward1/btnXB1');
  expect(countOf(player, coin)).toBe(1);
  await game.tap('Reward1/btnXB10');
  const jade = countOf(player, ITEM.jade);
  const ingots = countOf(player, ITEM.ingot);
  await game.tap('offer0/ten');
  await game.tap('offer0/buy');
  await game.tap('offer1/buy');
  expect([jade - countOf(player, ITEM.jade), ingots - countOf(player, ITEM.ingot)]).toEqual([25 + 9 * 40, 250]);
  const currencies = [0, 1].map((at) => DragonM.I.getDrgWshGoldTypeByIndex(at));
  expect(currencies.map((currency) => DragonM.I.coinsBoughtWith(currency))).toEqual([10, 1]);
  await game.tap('btn_close');
  await game.tap('Btn3');
  await game.see('hotMark');
  for (const [button, window] of [
    ['Btn1', 'ShopP'],
    ['Btn4', 'DrgBag'],
  ]) {
    await game.tap(`layoutbtn/${button}`);
    await game.see(window);
    if (window === 'ShopP') await game.see({ text: '圣·炎龙魂' });
    await game.tap('btn_back');
  }
  await game.tap('preview');
  await game.see({ text: '1.94%' });
  await game.tap('PrbPev/btn_close');
  await game.gone('Btn3', 130);
  await game.tap('BtnTen');
  expect(countOf(player, coin)).toBe(2);
  await game.tap('Reward1/btnXB10');
  await game.tap('btn_close');
  await game.tap('layoutbtn/Btn2');
  await game.see('DrgGMn');
});

test('a mailed soul waits while the bag is full, and a long press shows a soul without picking it', async () => {
  const { game, player } = await enter('fullBag');
  const held = soulsOf(player).length;
  postMail(player, { title: '龙魂', text: '请查收', goods: `${soulId(1, 2)}:1` });
  await game.tap('btnEmail');
  await game.tap({ text: '龙魂' });
  await game.tap('btnClaim');
  await game.tap({ text: '分解' });
  expect(soulsOf(player)).toHaveLength(held);
  await game.hold('DragFJ/item0');
  await game.see('DrgSkT');
  expect(game.shows('item0/picked')).toBe(false);
});
