/*
 * Checks whole figures: how body, gear, mount and companions act together when the figure turns,
 * rides, dies, is refused, hidden, copied or destroyed. Players come from AiaMgr with a record
 * turned into attribute lists, monsters straight from NPC. Calls on the figure or its members only
 * set things going, so a test awaits arrive before it reads sheets and advances the stage for
 * whatever runs on timers. Most results are lists of sheet names in drawing order, which cover
 * both what is visible and what lies in front. The display switches and the own user are shared
 * singletons that tests set before they make the figure.
 */
import { expect, test, vi } from 'vitest';
import { census, stage } from '#engine';
import { ACTION_RES_TYPE, ACTION_TYPE, AiaCfg, STEPB } from '#m/cfg/AiaCfg';
import { AiaMgr } from '#m/mgr/AiaMgr';
import { RoleM } from '#m/mgr/RoleM';
import { type RoleAttrs, toAttrLists } from '#m/mgr/RoleMD';
import type { AiaPly } from './AiaPly';
import { arrive, pictureOf, sheetOf, sheetUses, shown, useActorStage } from './actors.fixture';
import { NPC } from './NPC';

const { STAND, RUN, ATTACK, RIDE_RUN } = ACTION_TYPE;
/**
 * These are skin numbers of the record, which need not be sheet numbers: horse 3001 appears as
 * horse3021 and wing 4101 as wing4131, while circle 4201 keeps its number.
 */
const GEAR = { Show_Horse_Skin: 3001, Show_Wing_Skin: 4101, Show_FaZheng_Role: 4201 };

useActorStage();

/**
 * User 7 is the number to match for the own role. Role 1 brings body 1001 and weapon 4001 even
 * when the record names no gear.
 */
function player(record: Partial<RoleAttrs> = {}): AiaPly {
  return shown(AiaMgr.I.getRoleNode({ UserId: 7, ...toAttrLists({ RoleId: 1, ...record }) }));
}

/** From back to front. */
const sheets = (figure: AiaPly) => figure.body.drawOrder.map(sheetOf).filter(Boolean);
/**
 * Cuts each name at its first digit, so horseHead3021_dr_o becomes horseHead and stays distinct
 * from horse.
 */
const kinds = (figure: AiaPly) => sheets(figure).map((sheet) => sheet.replace(/\d.*/, ''));

test('a rider rides with all its parts, in the order of its facing, and gets off running', async () => {
  const figure = player(GEAR);
  figure.playAction(RUN, 6);
  await arrive();
  expect(sheets(figure)).toEqual([
    'circle4201_dr_s',
    'horse3021_dr_o',
    'wing4131_dr_o',
    'role1001_dr_o',
    'weapon4001_dr_o',
    'horseHead3021_dr_o',
  ]);
  // Seen from this side the wing lies in front of the body, and the horse has no separate head.
  figure.playAction(null, 7);
  await arrive();
  expect(kinds(figure)).toEqual(['circle', 'horse', 'role', 'wing', 'weapon']);

  // The record replaces the whole outfit: what it leaves out is taken off, here the circle, wing
  // and weapon. Numbers given here are sheet numbers already.
  figure.outfit.initAnimaData({ horseResID: 3002 });
  figure.playAction(null, 3);
  await arrive();
  expect(sheets(figure)).toEqual(['horse3002_dr_o', 'role1001_dr_o', 'horseHead3002_dr_o']);
  // Without a horse the riding action falls back to its plain form, so the role goes on running.
  figure.outfit.initAnimaData({});
  await arrive();
  expect(sheets(figure)).toEqual(['role1001_dr_r']);
});

test('a weapon whose sheet comes late falls into step with the body', async () => {
  const figure = player();
  await arrive();
  stage.advance(0.4);
  // The body is at frame 4 by now. A weapon that began at its own first frame would swing out of
  // time with it.
  figure.outfit.initAnimaData({ weaponResID: 4002 });
  await arrive();
  stage.step();
  expect([pictureOf(figure.role), pictureOf(figure.outfit.weapon)]).toEqual(['role1001_dr_s#4', 'weapon4002_dr_s#4']);
});

test('the show pose hides the mount, and leaving it restores the pose before it', async () => {
  const figure = player(GEAR);
  figure.playAction(RUN, 1);
  figure.changeToShow = true;
  // Setting it twice must not store the show pose as the one to go back to.
  figure.changeToShow = true;
  await arrive();
  expect(sheets(figure)).toEqual(['circle4201_show_s', 'wing4131_show_s', 'role1001_show_s', 'weapon4001_show_s']);
  figure.changeToShow = false;
  await arrive();
  expect([sheetOf(figure.role), sheetOf(figure.outfit.horse)]).toEqual(['role1001_ur_o', 'horse3021_ur_o']);
});

test.each([
  ['another player', 1, ['horse', 'role', 'weapon', 'horseHead']],
  ['the own role', 7, ['circle', 'horse', 'wing', 'role', 'weapon', 'horseHead']],
])('with wings and circles switched off, %s shows what it should after a refusal', async (_who, ownId, wanted) => {
  // Switches spare the own role, which is recognised by its user number. The figure is user 7, so
  // it obeys them when the own number is 1.
  RoleM.I.setUserID(ownId);
  AiaCfg.I.autoData = { [STEPB.PBWING]: 1, [STEPB.PBFZ]: 1 };
  const figure = player(GEAR);
  figure.cleanAndRefuse(true);
  await arrive();
  expect(kinds(figure).filter((kind) => kind !== 'wing')).toEqual([]);
  // Both plates are pieces of the head-up node and null until its prefab is in, so this also
  // proves that the refusal reached them.
  expect([figure.plates.roleDouble?.active, figure.plates.shadow?.active]).toEqual([true, false]);
  // Accepting the figure must apply the switches anew instead of bringing back all its parts.
  figure.cleanAndRefuse(false);
  await arrive();
  expect(kinds(figure)).toEqual(wanted);
});

test('a switch that is turned later takes effect at the next pass', async () => {
  const figure = player(GEAR);
  await arrive();
  AiaCfg.I.autoData = { [STEPB.PBWING]: 1 };
  // A pass right after the change leaves the wing on; the one five seconds later takes it off.
  figure.walking.lateUpdate();
  expect(kinds(figure)).toContain('wing');
  stage.advance(5);
  figure.walking.lateUpdate();
  expect(kinds(figure)).not.toContain('wing');
});

test('a fallen figure stays down with its gear; one that fades reports once, even while hidden', async () => {
  const lying = player();
  const fading = player();
  const gone = vi.fn();
  lying.pose.setDeath(null, null, false);
  fading.pose.setDeath(gone);
  // Hiding the figure must not stop its death from running out, or whoever waits for the callback
  // would wait forever.
  fading.active = false;
  await arrive();
  stage.advance(0.7);
  expect(gone).not.toHaveBeenCalled();
  // Turning a fallen figure must not make it stand up: body and weapon both stay on frame 10 of
  // the attack sheet.
  lying.playAction(null, 5);
  stage.advance(2);
  expect(gone).toHaveBeenCalledOnce();
  expect([pictureOf(lying.role), pictureOf(lying.outfit.weapon)]).toEqual(['role1001_dr_a#10', 'weapon4001_dr_a#10']);
});

test('the king wing takes turns with the ordinary one, and setting it again does not prolong its show', async () => {
  const figure = player({ Show_Wing_Skin: 4101, Show_KingSuit_Wing: 1 });
  const wings = () => sheets(figure).filter((sheet) => sheet.startsWith('wing'));
  await arrive();
  stage.advance(15);
  // Sets the wing it already has, 15 seconds in. The turns go on regardless: the ordinary wing is
  // up at 20 seconds and the king wing again at 30.
  figure.outfit.kingWingResID = 4111;
  expect(wings()).toEqual(['wing4111_dr_s']);
  stage.advance(5);
  expect(wings()).toEqual(['wing4131_dr_s']);
  stage.advance(10);
  expect(wings()).toEqual(['wing4111_dr_s']);
  // With this suit on, the king wing is not even made.
  expect(player({ Show_KingSuit_Wing: 1, Show_Role_Skin_Suit: 1 }).outfit.kingWing).toBeNull();
});

test('a fairy glides to the back of a figure that turns', async () => {
  const figure = player();
  figure.outfit.fairyResID = 8001;
  figure.playAction(RUN, 5);
  stage.advance(0.3);
  // Facings 5 and 7 both point left, so the fairy keeps heading for the same side while the action
  // changes.
  figure.playAction(ATTACK, 7);
  stage.advance(0.2);
  expect([figure.outfit.fairy?.x, figure.outfit.fairy?.scaleX]).toEqual([AiaCfg.I.FAIRY_X, -1]);
  figure.outfit.fairyResID = 0;
  // A missing fairy would give undefined here, so the node is kept and only hidden.
  expect(figure.outfit.fairy?.active).toBe(false);
});

test('a hidden monster holds no sheets, and comes back once, as what it has become', async () => {
  const monster = shown(new NPC(2001, ACTION_RES_TYPE.PET));
  // A monster has no mount, so the riding run shows as the plain one.
  monster.playAction(RIDE_RUN, 7);
  await arrive();
  expect(sheets(monster)).toEqual(['pet2001_ur_r']);
  monster.active = false;
  monster.refreshAnima(2002, ACTION_RES_TYPE.PET);
  // Outlasts the 0.2 seconds by which refreshAnima delays the change. The body is swapped while
  // hidden, and still no sheet is taken.
  stage.advance(0.3);
  expect(sheetUses()).toBe(0);
  monster.active = true;
  await arrive();
  expect(sheets(monster)).toEqual(['pet2002_ur_s']);
  expect(monster.outfit.animaArray.map(({ name }) => name)).toEqual(['RealRole']);
});

test('a figure that is destroyed leaves no sheet, timer or node behind', async () => {
  stage.canvas.clearChildren();
  // The census goes on counting, so its values are copied before the figure exists.
  const before = { ...census };
  const figure = player({ ...GEAR, Show_KingSuit_Wing: 1 });
  figure.outfit.beastID = 1;
  figure.companions.setDog(7001);
  figure.states.changeToMonment(true, 2001, null, false);
  figure.playAction(STAND, 1);
  await arrive();
  // Makes sure that there is plenty to give back; otherwise the zero below would prove little.
  expect(sheetUses()).toBeGreaterThan(5);
  figure.destroy();
  stage.step();
  expect([sheetUses(), census.timers, census.nodes, figure.isUsed]).toEqual([0, before.timers, before.nodes, false]);
});

test('a double looks like its rider, and a ghost stands in for the figure until it steps back', async () => {
  const figure = player(GEAR);
  figure.playAction(RUN, 4);
  // The double is made from resource numbers, so it can be taken before the rider's own sheets are
  // in.
  const double = shown(figure.cloneAia());
  figure.companions.ghostPart = new NPC(2001, ACTION_RES_TYPE.PET);
  await arrive();
  expect(sheets(double)).toEqual(sheets(figure));
  const before = sheets(figure);
  // Two empty lists would also be equal, so the full set of six is checked: circle, horse, wing,
  // role, weapon and horse head.
  expect(before).toHaveLength(6);

  figure.setPosition(30, 40);
  figure.companions.addAiaGhost();
  await arrive();
  const ghost = figure.companions.ghostPart;
  expect([figure.active, ghost.position, kinds(ghost)]).toEqual([false, figure.position, ['pet']]);
  figure.companions.addAiaGhost(false);
  await arrive();
  expect([figure.active, ghost.active, sheets(figure)]).toEqual([true, false, before]);
});
