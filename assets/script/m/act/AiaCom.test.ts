/*
 * Drives single actor parts, and the named timers they rely on, through a test stage whose clock
 * moves only when told to. A test makes a part, changes it through calls such as playAction or
 * reset, lets pending loads come in with arrive, and moves time with stage.step or stage.advance.
 * The outcome is read back as names: role1001_dr_s is a sheet, and #3 behind it the frame on show.
 * The count of sheets in use tells whether a part gave back what it no longer needs.
 */
import { expect, test, vi } from 'vitest';
import { census, loader, MissingAssetError, Node, stage } from '#engine';
import { ACTION_RES_TYPE, ACTION_TYPE } from '#m/cfg/actorKinds';
import { ResMgr } from '#m/mgr/ResMgr';
import { ActorTimers } from './ActorTimers';
import { AiaCom } from './AiaCom';
import { arrive, pictureOf, sheetOf, sheetUses, shown, useActorStage } from './actors.fixture';

const { ROLE, PET, SKILL } = ACTION_RES_TYPE;
const { STAND, RUN, ATTACK, RIDE_STAND, RIDE_RUN, RIDE_ATTACK } = ACTION_TYPE;

useActorStage();

/**
 * Facing 3 shows the dr sheet unmirrored, so names that start with role1001_dr_ are expected
 * wherever a test does not turn the part.
 */
const body = (action = STAND) => shown(new AiaCom(1001, ROLE, 3, action));

test('every facing shows one of the two drawn ones, mirrored when it points left', async () => {
  const part = body();
  const seen = [];
  for (let direct = 0; direct <= 8; direct++) {
    part.playAction(null, direct);
    await arrive();
    // The facing is the second piece of the sheet name. Mirroring leaves the name alone and shows
    // only in the sign of scaleX.
    seen.push(sheetOf(part).split('_')[1] + (part.scaleX < 0 ? '<' : ''));
  }
  expect(seen).toEqual(['ur', 'ur', 'ur', 'dr', 'dr', 'dr<', 'dr<', 'ur<', 'ur<']);
  // The first sheet stays held after the part turns away from it, and turning back takes no second
  // hold.
  expect(sheetUses()).toBe(2);
});

test.each([
  [RUN, ATTACK, STAND],
  [RIDE_RUN, RIDE_ATTACK, RIDE_STAND],
])('after %s an attack %s ends in %s, and never shows its hit or fallen frame', async (before, attack, after) => {
  const part = body(before);
  part.playAction(attack);
  await arrive();
  const pictures = new Set<string>();
  // The standing sheet is not let in meanwhile.
  for (let frame = 0; frame < 45; frame++) {
    stage.step();
    pictures.add(pictureOf(part));
  }
  // A step without a picture would have no frame number and turn the maximum into NaN, so this
  // also proves that something is on show throughout.
  expect(Math.max(...[...pictures].map((picture) => Number(picture.split('#')[1])))).toBe(8);
  await arrive();
  expect(sheetOf(part)).toBe(`role1001_dr_${after}`);
});

test('an unchanged action plays on, but an attack starts anew', async () => {
  const part = body(ATTACK);
  await arrive();
  stage.advance(0.3);
  part.playAction(ATTACK);
  expect(pictureOf(part)).toBe('role1001_dr_a#0');
  part.playAction(RUN);
  await arrive();
  stage.advance(0.3);
  // The part already has facing 3, so nothing changes and the frame reached after 0.3 seconds
  // stays.
  part.playAction(RUN, 3);
  expect(pictureOf(part)).toBe('role1001_dr_r#3');
});

test('a sheet is asked for once, and one that is no longer wanted is neither shown nor kept', async () => {
  const asked = vi.spyOn(ResMgr.I, 'getAtlasImage');
  const part = body();
  stage.step();
  // Facing 5 is the mirrored dr sheet, the same one that facing 3 is still waiting for.
  part.playAction(null, 5);
  stage.step();
  expect(asked).toHaveBeenCalledTimes(1);
  part.reset(1002, ROLE);
  await arrive();
  expect([sheetOf(part), sheetUses()]).toEqual(['role1002_dr_s', 1]);
});

test.each(['missing', 'failing'])('a %s sheet holds nobody up, and the part recovers', async (trouble) => {
  const load = vi.spyOn(loader, 'load');
  // Only the first load fails, so the reset to 5001 below asks again for the very sheet that
  // failed.
  if (trouble === 'failing') load.mockImplementationOnce((_kind, path, done) => done(new MissingAssetError(path)));
  const ended = vi.fn();
  const ready = vi.fn();
  const part = shown(new AiaCom(trouble === 'missing' ? 9 : 5001, SKILL, -1, STAND, 'once', ended));
  part.whenReady(ready);
  await arrive();
  stage.step();
  expect([pictureOf(part), ready.mock.calls.length, ended.mock.calls.length]).toEqual(['', 1, 1]);
  part.reset(5001, SKILL);
  await arrive();
  expect(sheetOf(part)).toBe('skill_effect5001_show_s');
});

test('the end callback comes once, after one round at the playing speed', async () => {
  const ended = vi.fn();
  shown(new AiaCom(1001, ROLE, 3, STAND, 'loop', ended, null, false, 2));
  await arrive();
  // At double speed 0.36 seconds cover 0.72 of normal play, and 0.42 cover 0.84; the round ends
  // between the two.
  stage.advance(0.36);
  expect(ended).not.toHaveBeenCalled();
  stage.advance(0.06);
  expect(ended).toHaveBeenCalled();
  stage.advance(2);
  expect(ended).toHaveBeenCalledOnce();
});

test('a refused part loads nothing and gives back what it has; showing its panel does not lift that', async () => {
  const panel = shown(new Node());
  const figure = new Node();
  const holder = new Node();
  const part = new AiaCom(1001, ROLE, 3);
  panel.addChild(figure);
  figure.addChild(holder);
  holder.addChild(part);
  panel.active = false;
  await arrive();
  expect(sheetUses()).toBe(0);
  panel.active = true;
  await arrive();
  expect(sheetOf(part)).toBe('role1001_dr_s');

  part.cleanAndRefuse = true;
  panel.active = false;
  panel.active = true;
  // A refused part only notes the new action, which then appears when it is accepted again.
  part.playAction(RUN);
  await arrive();
  expect([sheetOf(part), sheetUses()]).toEqual(['', 0]);
  part.cleanAndRefuse = false;
  await arrive();
  expect(sheetOf(part)).toBe('role1001_dr_r');
});

test('the model scale keeps the mirroring and spares the listed sheets', async () => {
  const part = shown(new AiaCom(2102, PET, 5));
  await arrive();
  expect([part.scaleX, part.scaleY]).toEqual([-100 / 90, 100 / 90]);
  // Facing -1 takes the show sheet, for which both the enlargement and the mirroring must be
  // undone.
  part.playAction(null, -1);
  await arrive();
  expect([part.scaleX, part.scaleY]).toEqual([1, 1]);
});

test('a timer that is started again takes the place of the first', () => {
  const rung: string[] = [];
  const timers = new ActorTimers({ isValid: true });
  // Both share one name, which is what makes the second replace the first. A delay of 0 still
  // waits for a step, or 'first' would have rung.
  for (const mark of ['first', 'second']) timers.after('alarm', 0, () => rung.push(mark));
  for (let frame = 0; frame < 3; frame++) stage.step();
  expect([rung, timers.has('alarm')]).toEqual([['second'], false]);
});

test('a part that goes with its parent gives back sheets and timers, also if it was never shown', async () => {
  const timers = census.timers;
  const parent = new Node();
  // The parent never joins the stage, yet the part loads its sheet, so destruction has something
  // to give back.
  parent.addChild(new AiaCom(1001, ROLE, 3, STAND, 'loop', () => {}));
  await arrive();
  expect(sheetUses()).toBe(1);
  parent.destroy();
  stage.step();
  expect([sheetUses(), census.timers]).toEqual([0, timers]);
});
