import { expect, test, vi } from 'vitest';
import { stage, touches } from '#engine';
import { ACTION_DIRECT, ACTION_RES_TYPE } from '#m/cfg/actorKinds';
import { Config } from '#m/cfg/Config';
import { MapCfg } from '#m/cfg/MapCfg';
import { ResMgr } from '#m/mgr/ResMgr';
import { type RoleAttrs, RoleMD } from '#m/mgr/RoleMD';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { Now } from '#m/uts/serverClock';
import { TweenUtils } from '#m/uts/TweenUtils';
import { textsOf } from '#tests/support/screen';
import { AiaCom } from '../AiaCom';
import { AiaPly, FightType } from '../AiaPly';
import { arrive, sheetOf, shown, useActorStage } from '../actors.fixture';

useActorStage();

function figureOf(record: Partial<RoleAttrs> = {}, id = 1001, kind = ACTION_RES_TYPE.ROLE): AiaPly {
  const figure = shown(new AiaPly(id, kind));
  figure.setRoleModel(new RoleMD(record));
  return figure;
}

test('health is cleared, filled, hurt and healed, and the bar runs after it', () => {
  const figure = figureOf();
  const after = (value: number | null) => {
    figure.hp = value;
    return figure.hp;
  };
  // A number assigned after null fills the health; later numbers are damage. So 500 fills it, and
  // 200 leaves 300.
  expect([null, 500, 200].map(after)).toEqual([0, 500, 300]);
  // Two steps of a tenth in 0.1 seconds take the bar from 1 to about 0.8. Once it lands it holds
  // the exact share, 300 / 500, hence toBe further down.
  stage.advance(0.1);
  expect(figure.plates.healthBar?.progress).toBeCloseTo(0.8);
  stage.advance(1);
  expect(figure.plates.healthBar?.progress).toBe(0.6);
  // Negative damage heals but stops at the maximum: 300 + 900 gives 500. A remainder below one
  // point counts as none: 500 - 499.5 reads 0.
  expect([-900, 499.5].map(after)).toEqual([500, 0]);
});

test('what is set before the head-up node has come is shown once it is there', () => {
  // Only the first request is swallowed. Its arguments stay in mock.calls, so the same request can
  // be repeated further down and then reaches the real loader.
  const late = vi.spyOn(ResMgr.I, 'getPrefab').mockImplementationOnce(() => {});
  const figure = figureOf();
  figure.plates.userName = '青云子';
  figure.marks.showFightNow();
  ResMgr.I.getPrefab(...late.mock.calls[0]);
  expect([textsOf(figure), figure.marks.fightNow?.active]).toEqual([['青云子'], true]);
});

test.each([
  [{}, ['一区.青云子', '[族]一区.竹堂']],
  [{ InstanceType: 28 }, ['青云子', '[族]一区.竹堂']],
  [{ IsCross: 1 }, ['一区.青云子', '[宗]一区.剑宗']],
  [{ IsCross: 1, InstanceType: 29 }, ['一区.青云子', '[族]一区.竹堂']],
])('on a map with %o the plates read %o', (map, texts) => {
  // The copy leaves the configured map row untouched, and the zeros give each case a neutral map
  // before its own values override them.
  MapCfg.I.currentMap = { ...Object.values(Config.I.Cfg_Map_Data)[0]!, InstanceType: 0, IsCross: 0, ...map };
  const figure = figureOf({ WorldName: '一区', FamilyName: '竹堂', SectName: '剑宗' });
  figure.plates.userName = '青云子';
  // The value '1' is not what is drawn: the expected text takes its name from FamilyName or, on a
  // cross map without a special instance type, from SectName.
  figure.plates.famName = '1';
  expect(textsOf(figure)).toEqual(texts);
});

// Above 1,000,000 the last digit is a flag: 3,004,001 becomes the animated title 300400, while
// 3,001,010 is even and becomes the still picture 300101. 999 lies below FIRST_TITLE and draws
// nothing.
test.each([
  [300_400, 'e/player/title/300400'],
  [3_004_001, 'e/player/title/300400'],
  [3_001_010, 'i/m/player/title/300101'],
  [999, undefined],
])('the title value %i draws %s, once', async (value, path) => {
  const figure = figureOf();
  figure.plates.title = [value];
  const [drawn] = figure.plates.imageTitle!.children;
  figure.plates.title = [value];
  await arrive();
  // Setting the same title again must keep the very same child node; a redraw would have replaced
  // it.
  expect(figure.plates.imageTitle!.children[0]).toBe(drawn);
  expect(drawn?.children[0]?.sheetPath ?? drawn?.$Sprite?.__p__).toBe(path);
});

test('the bar sits just above the head of a small body, unless it is given a height', async () => {
  const pet = figureOf({}, 7005, ACTION_RES_TYPE.PET);
  await arrive();
  // The range is loose because the height follows from the loaded picture; a height given by
  // setHPHight is taken exactly.
  expect(pet.plates.healthBar!.node.y).toBeGreaterThan(45);
  expect(pet.plates.healthBar!.node.y).toBeLessThan(85);
  pet.plates.setHPHight(200);
  expect(pet.plates.healthBar!.node.y).toBe(200);
});

test.each([
  [FightType.None, []],
  [FightType.Player, []],
  [FightType.Fight, [EId.On_CHACT_CLICK]],
  [FightType.Talk, [EId.On_CHACT_CLICK_WALK]],
])('a tap on a figure of fight type %i raises its events once and never reaches the ground', (fightType, middle) => {
  const figure = Object.assign(figureOf(), { fightType, clickEnabled: true });
  figure.clickEnabled = true;
  const ground = vi.fn();
  stage.canvas.on('touchend', ground);
  const raised = vi.spyOn(E.I, 'onE');
  touches.tap(figure.toWorld({ x: 0, y: 100 }));
  // The order counts as well: the event of the fight type falls between the general click event
  // and its end event.
  expect(raised.mock.calls.map(([id]) => id)).toEqual([EId.On_CLICK_CHACTER, ...middle, EId.On_CLICK_CHACTER_END]);
  expect(MapCfg.I.clickRole).toBe(fightType === FightType.Player ? figure : null);
  expect(ground).not.toHaveBeenCalled();
});

test('anger shows a segment for each point, and starts again at the second stage', () => {
  const figure = figureOf({ Alien_AngerValueMax1: 20, Alien_AngerValueMax2: 30 });
  const segments = (value: number) => {
    figure.states.setAnger(value, 20);
    const lit = figure.roleAttr!.need('buff/sheild/Sheild').children.filter((bar) => bar.activeInHierarchy);
    return [lit.length, Math.round(lit.reduce((sum, bar) => sum + bar.width, 0))];
  };
  // The lit segments share a full width of 72. In the first stage 15 of 20 give 54; in the second,
  // 30 - 20 = 10 of the 10 points between the two maxima give 72, and 22 leaves 2 segments, 14.4
  // wide, rounded to 14.
  expect([15, 30, 22, 0].map(segments)).toEqual([
    [15, 54],
    [10, 72],
    [2, 14],
    [0, 0],
  ]);
});

test('swallowed names are listed once and in order; clearing the buffs leaves nothing, not even a late mark', async () => {
  const figure = figureOf();
  // The second entry with P 2 must not add a line, and the call without State takes P 1 off again.
  for (const P of [1, 2, 2, 3]) figure.states.eatName({ P, Name: `妖${P}`, State: true });
  figure.states.eatName({ P: 1 });
  expect(textsOf(figure)).toEqual(['妖2', '妖3']);
  figure.states.YiShangAtn(true);
  // The buffs are cleared while the mark is still loading, so a mark that arrives afterwards must
  // not be attached.
  figure.states.clearAllBuff();
  await arrive();
  expect([textsOf(figure), figure.roleAttr!.need('buff/yishang').childrenCount]).toEqual([[], 0]);
  // Clearing must also forget which names were listed, or P 2 would be taken for a duplicate here.
  figure.states.eatName({ P: 2, Name: '妖2', State: true });
  expect(textsOf(figure)).toEqual(['妖2']);
});

test('the mark of sleep gives way to that of dizziness, and goes with the buffs', () => {
  const figure = figureOf();
  const marks = () => figure.children.map(({ name }) => name).filter((name) => /SLEEP|DIZZINESS/.test(name));
  TweenUtils.I.floats.builders.showSleep(figure);
  TweenUtils.I.floats.builders.showDizzy(figure);
  expect(marks()).toEqual(['DIZZINESS']);
  figure.states.clearAllBuff();
  expect(marks()).toEqual([]);
});

test('a buff that was added twice has one icon, which goes when the buff does', () => {
  const figure = figureOf();
  const icons = (add: boolean) => {
    figure.states.sFitghtBuff(5, 1, add);
    return figure.roleAttr!.need('buff/fightBuff').childrenCount;
  };
  // Adding is not counted: after two additions a single removal takes the icon away, and the next
  // addition brings it back.
  expect([true, true, false, true].map(icons)).toEqual([1, 1, 0, 1]);
});

test('a shield counts down and goes with its countdown', async () => {
  const figure = figureOf();
  const shield = new AiaCom(5107, ACTION_RES_TYPE.SKILL);
  figure.marks.addMonsterShield(shield, Now() + 30);
  await arrive();
  // A second may pass between setting the end time and reading the text, so 29 is accepted as well
  // as 30.
  expect(Number(textsOf(figure).at(-1))).toBeGreaterThanOrEqual(29);
  // The clock and the stage are moved separately: the first makes the end time pass, the second
  // lets the figure notice it.
  vi.advanceTimersByTime(30_000);
  stage.advance(1);
  expect([textsOf(figure), shield.isValid]).toEqual([[], false]);
});

test('the ring calls back once, when its seconds are over', async () => {
  const done = vi.fn();
  figureOf().marks.showLoad(2, 3, done);
  await arrive();
  stage.advance(2.9);
  expect(done).not.toHaveBeenCalled();
  stage.advance(3);
  expect(done).toHaveBeenCalledOnce();
});

test('a body whose first picture is late has a stand-in, and takes whichever pose comes first', async () => {
  const late = vi.spyOn(ResMgr.I, 'getAtlasImage');
  const answer = late.mockImplementation((path) => ResMgr.I.createResItem(path, 'atlas'));
  const figure = figureOf();
  const standsIn = () => figure.plates.roleDouble?.active;
  stage.advance(0.3);
  expect(standsIn()).toBe(false);
  stage.advance(0.5);
  expect(standsIn()).toBe(true);

  figure.playAction(null, ACTION_DIRECT.UP);
  stage.step();
  // The first request is picked up before mockRestore, which drops the recorded calls, and is
  // repeated afterwards so that the real loader answers it. That sheet must be shown although
  // another facing has been requested since.
  const [first] = answer.mock.calls;
  late.mockRestore();
  ResMgr.I.getAtlasImage(...first);
  await arrive();
  expect([sheetOf(figure.role), standsIn()]).toEqual([first[0].split('/').at(-1), false]);
});
