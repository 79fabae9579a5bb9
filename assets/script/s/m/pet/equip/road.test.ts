import { expect, test } from 'vitest';
import { Link } from '#m/mgr/Link';
import { RoleM } from '#m/mgr/RoleM';
import { ChtM } from '#s/m/newCht/ChtM';
import { contentOf } from '#s/m/newCht/chatTexts';
import { CCType } from '#s/m/newCht/kinds';
import { RDM } from '#s/m/redDot/RDM';
import { RId } from '#s/m/redDot/RId';
import {
  dress,
  equipFormulas,
  followEquipment,
  grantPiece,
  pieceOf,
  piecesOf,
  wornBy,
} from '#sandbox/features/pet/equipment';
import { fightersOf, petsOf, removePets } from '#sandbox/features/pet/pets';
import { kitOf } from '#sandbox/fight/skills';
import { amountsOf, countOf, grant, ownTeam } from '#sandbox/services';
import { PET_EQUIP_ITEM, petPieceId } from '#table/petEquip';
import { playHeadless } from '#tests/support/headless';
import { ProtoId } from '#types/proto';
import { PetAttrPerType } from '../ids';
import { PetM } from '../PetM';
import { STAR_STONE } from './ids';
import { PetEqM } from './PetEqM';
import { PetEqN } from './PetEqN';

type Game = Awaited<ReturnType<typeof playHeadless>>;

async function openTab(text: string, query = {}): Promise<Game> {
  const game = await playHeadless({ veteran: 1, ...query });
  await game.tap('btn_Pet');
  await game.tap('PetLnS/forge');
  await game.tap({ text, within: 'PetEOp/tabs' });
  return game;
}

test('wearing raises pet and role, toasts the suit once and the effect; a piece is locked, changed and taken off', async () => {
  const game = await playHeadless({ veteran: 1 });
  const [dragon] = fightersOf(game.player);
  const reds = piecesOf(game.player).filter(({ Quality }) => Quality === 5);
  const bare = { role: RoleM.I.d.FightValue, pet: PetM.I.figVaS(dragon.Id) };
  await game.until('the badge is lit', () => RDM.I.isRed(RId.Red_PetEquipWear));
  await game.tap('btn_Pet');
  await game.tap({ text: '装备', within: 'PetLnS' });
  const toasts = [];
  for (const [at, { Id }] of reds.entries()) {
    await game.tap(`PetEqP/part${at + 1}`);
    await game.tap(`piece_${Id}/act`);
    toasts.push(['套装属性', '专属效果'].filter((text) => game.shows({ text: `小青龙成功激活装备${text}` })));
    await game.tap('WinFS1/btn_close');
    await game.pass(4);
  }
  expect(toasts).toEqual([[], ['套装属性'], [], ['专属效果']]);
  const gain = PetM.I.figPt2(PetM.I.FgPet[0], PetAttrPerType.All) - bare.pet;
  expect([gain > 0, RoleM.I.d.FightValue - bare.role]).toEqual([true, gain]);
  const [, ...companions] = ownTeam(game.player);
  const fighting = companions.filter(({ id }) => id === dragon.Id).map((pet) => kitOf(pet).strength.atk);
  expect(fighting).toEqual([expect.closeTo(dragon.A * 1.15)]);

  await game.tap('PetEqP/part1');
  await game.see({ text: '破军（4/4）' });
  await game.tap({ text: '锁定' });
  await game.see({ text: '解锁' });
  expect(reds[0].Lock).toBe(1);
  await game.tap({ text: '展示' });
  await game.tap({ text: '跨服', within: 'PrbShw' });
  expect(JSON.stringify(ChtM.I.listOf(CCType.CCT_Cross).map(contentOf))).toMatch(/展示了宠物装备.*破军/);
  await game.tap('PrbShw/outside');
  await game.tap({ text: '更换' });
  await game.tap('PetECh/act');
  expect([reds[0].PetId, wornBy(game.player, dragon.Id).length]).toEqual(['', 4]);
  await game.tap('PetECh/Btn1');
  await game.see({ text: '请在列表内选择穿戴装备' });
  await game.tap('WinFS1/btn_close');
  await game.tap('takeAllOff');
  expect([dragon.Equips, RoleM.I.d.FightValue]).toEqual([[], bare.role]);
});

test('the wear page filters, and moves a piece from one pet to another; a pet that leaves gives its pieces back', async () => {
  const game = await openTab('穿戴', { petGear: 1 });
  const [dragon, turtle] = fightersOf(game.player);
  const [helmet] = wornBy(game.player, dragon.Id);
  await game.tap(`PetEWr/pet_${turtle.Id}`);
  await game.tap('suits');
  await game.tap({ text: '破军', within: 'suits' });
  expect(game.texts('PetEWr/pieces').filter((text) => text === '穿戴')).toHaveLength(1);
  await game.tap(`piece_${helmet.Id}/act`);
  await game.tap('PetEWr/wearAll');
  expect(PetM.I.FgPet.map(({ Equips }) => Equips.length)).toEqual([3, 4]);

  const resting = petsOf(game.player).at(-1)?.Id ?? '';
  dress(game.player, resting, [helmet]);
  removePets(game.player, [resting]);
  followEquipment(game.player);
  await game.pass(1);
  expect(PetEqM.I.getUnEquipByPart(1).map(({ itemData }) => itemData.Id)).toContain(helmet.Id);
});

test('the forge shows and takes the cost of the chosen kind, and sends an effect only for the last kind', async () => {
  const game = await openTab('打造');
  const newest = () => piecesOf(game.player).at(-1);
  await game.tap({ text: '护爪', within: 'PetEFrg/parts' });
  await game.tap('optional');
  await game.tap('stuff4');
  await game.see({ text: '/40' });
  await game.tap('build');
  await game.see({ text: '请选择装备专属效果' });
  await game.tap('PetEFrg/effects');
  await game.tap({ text: '小青龙', within: 'PetEFrg/effects' });
  const iron = countOf(game.player, PET_EQUIP_ITEM.iron);
  await game.tap('build');
  expect(newest()).toMatchObject({ IId: petPieceId(5, 3), PEEffectId: 1 });
  expect(PetEqM.I.getEquipByOnlyItemId(newest()?.Id ?? '')?.itemData.PEEffectId).toBe(1);
  await game.tap('optional');
  await game.tap('PetEqS/takeOff');
  await game.tap('build');
  expect([iron - countOf(game.player, PET_EQUIP_ITEM.iron), countOf(game.player, PET_EQUIP_ITEM.seal)]).toEqual([
    50, 299,
  ]);
  await game.tap('PetEFrg/result');
  await game.see({ text: '根据品质生成' });
});

test('from its popup a piece is raised by five stars and a quality, and ends as the preview said', async () => {
  const game = await playHeadless({ veteran: 1, petGear: 1 });
  const piece = wornBy(game.player, fightersOf(game.player)[0].Id)[1];
  await game.tap('btn_Pet');
  await game.tap({ text: '装备', within: 'PetLnS' });
  await game.tap('PetEqP/part2');
  await game.tap('Btn4');
  for (let star = 0; star < 5; star++) await game.tap('upStar');
  await game.tap('PetEStr/preview');
  const foreseen = game
    .texts('section2')
    .join()
    .replace(/\s*\+[\d.]+%?/g, '');
  await game.tap('btnClose');
  await game.tap('upQuality');
  expect(piece).toMatchObject({ IId: petPieceId(6, 2), Quality: 6, Star: 0 });
  await game.tap('PetEStr/target');
  await game.tap('PetECh/current/cell');
  await game.see('section2');
  const bare = (text: string) => text.replace(/[^\d.%()]/g, '');
  expect(bare(game.texts('section2').join())).toBe(bare(foreseen));
  expect(PetEqM.I.getEquipsByPetId(piece.PetId).map(({ cfg_Item }) => cfg_Item.Quality)).toEqual([5, 6, 5, 5]);
});

test('resolving asks before a better quality, keeps the choice by instance, and goes out in batches', async () => {
  const game = await openTab('分解');
  const spared = piecesOf(game.player).find(({ Quality }) => Quality === 1)?.Id ?? '';
  await game.tap('PetERs/item0');
  await game.tap('check1');
  await game.tap({ text: '取消' });
  await game.tap('resolve');
  await game.see({ text: '当前没有可分解装备' });
  await game.tap('check1');
  await game.tap('confirm');
  await game.tap('PetERs/item0');
  grant(game.player, { IId: petPieceId(1, 1), N: 205 });
  const kept = grantPiece(game.player, petPieceId(2, 1));
  followEquipment(game.player);
  await game.pass(1);
  await game.tap('resolve');
  await game.pass(1);
  expect(game.player.received(ProtoId.C2SPetEquipSmelt_ID).map(({ Ids }) => Ids.length)).toEqual([200, 8]);
  expect(piecesOf(game.player).filter(({ Quality }) => Quality === 1)).toMatchObject([{ Id: spared }]);
  expect([!!pieceOf(game.player, kept.Id), PetEqM.I.getResolveQualitys()]).toEqual([true, [1]]);
});

test('a piece that has risen above all forged ones gives back what that took', () => {
  const paid = new Map<number, number>();
  const piece = { IId: petPieceId(5, 1), Star: 0, Attr: [], PESuitId: 0, PEEffectId: 0 };
  for (let step = equipFormulas.nextStep(piece); step; step = equipFormulas.nextStep(piece)) {
    for (const { IId, N } of amountsOf(step.cost)) paid.set(IId, (paid.get(IId) ?? 0) + N);
    Object.assign(piece, step.changes);
    const yields = amountsOf(equipFormulas.smeltAwards(piece));
    for (const [id, spent] of paid)
      expect(yields.find(({ IId }) => IId === id)?.N, `${piece.IId} at ${piece.Star}`).toBeGreaterThanOrEqual(spent);
  }
  expect(piece).toMatchObject({ IId: petPieceId(7, 1), Star: 5 });
});

test('a piece that rises without its stars gives their stones back at once, as taking it apart no longer would', async () => {
  const game = await playHeadless({ veteran: 1 });
  const { player } = game;
  const piece = piecesOf(player).find(({ Quality, Star }) => Quality === 4 && Star === 5);
  const stones = () => countOf(player, PET_EQUIP_ITEM.starStone);
  const yields = () => amountsOf(equipFormulas.smeltAwards(piece!)).find(({ IId }) => IId === STAR_STONE)?.N ?? 0;
  const before = stones() + yields();
  PetEqN.I.c_C2SPetEquipQualityUp(piece!.Id);
  await game.see({ text: '兽装星石x' });
  expect([piece?.Quality, piece?.Star, stones() + yields()]).toEqual([5, 0, before]);
});

test('composing stops at what the fragments make, and gives whole pieces', async () => {
  const game = await openTab('合成');
  const before = piecesOf(game.player).length;
  await game.tap('+10');
  await game.tap('+10');
  await game.see({ text: '已到最高值' });
  await game.tap('compose');
  expect([piecesOf(game.player).length - before, countOf(game.player, PET_EQUIP_ITEM.shard)]).toEqual([15, 0]);
  expect(PetEqM.I.getUnEquipByPart(1).at(-1)?.itemData.Attr).toHaveLength(2);
});

test('a jump from the lobby brings the window over the pet window; a closed tab refuses', async () => {
  const game = await playHeadless({ level: 30 });
  Link.I.To(63);
  await game.tap('resolve');
  await game.tap({ text: '升星', within: 'PetEOp/tabs' });
  await game.see('PetERs');
  await game.tap({ text: '打造', within: 'PetEOp/tabs' });
  await game.tap('build');
  await game.tap({ text: '穿戴', within: 'PetEOp/tabs' });
  for (const target of ['part3', 'part1', 'act']) await game.tap(`PetEWr/${target}`);
  expect(petsOf(game.player)[0].Equips).toHaveLength(1);
});
