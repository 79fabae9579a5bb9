import { expect, test } from 'vitest';
import { Node, Sprite } from '#engine';
import { AiaCom } from '#m/act/AiaCom';
import { Role } from '#m/act/Role';
import { ACTION_RES_TYPE } from '#m/cfg/actorKinds';
import { RoleM } from '#m/mgr/RoleM';
import { SkinM } from '#s/m/skin/SkinM';
import { Cfg_Skin } from '#table/skin';
import { playHeadless } from '#tests/support/headless';
import { Msg } from '#types/proto';
import { FuncType } from './FuncType';
import { GradeM } from './GradeM';
import { GradUI } from './GradUI';

const { Warrior, FairyBoy, Horse } = FuncType;
const spriteNode = () => new Node().addComponent(Sprite);

test('a skin item is previewed as its own figure, without what the role wears', async () => {
  await playHeadless({ veteran: 1 });
  const rowOf = (type: number) => Cfg_Skin.find(({ FuncType }) => FuncType === type);
  RoleM.I.d.Show_Precious_Skin = rowOf(FuncType.Precious)?.Id ?? 0;
  const figureOf = (type: number) => {
    const actor = GradUI.getAniByItemId(rowOf(type)?.UnlockItem ?? 0)?.children[0];
    const parts = actor instanceof Role ? [actor.role, actor.outfit.trump] : [actor as AiaCom];
    return parts.map((part) => part && `${part.resourceType} ${part.resourceID}`).join('');
  };
  expect([FuncType.RoleEquip, Horse, Warrior].map(figureOf)).toEqual(['role 1011', 'horse 3021', 'pet 83021']);
  expect(GradUI.getAniByItemId(404)).toBeNull();
  expect(SkinM.I.gHDTZSkinNode([1011, 3001, 4101, 404], 2)).toMatchObject({ role: { resourceID: 1012 }, scaleX: 1.3 });
});

test("a fairy boy's light is kept while its stage stays, and replaced by the next", async () => {
  await playHeadless({ veteran: 1 });
  const [{ id }] = SkinM.I.gGoldSkinLiByType(FairyBoy);
  const actor = new AiaCom(8201, ACTION_RES_TYPE.PET);
  const made = [
    [1, 4],
    [1, 4],
    [2, 4],
  ].map(([Grade, Level]) =>
    GradUI.sSkinExtAni(
      actor,
      id,
      FairyBoy,
      new Msg.SkinsExtData({ Id: id, FuncId: FairyBoy, Status: 1, Grade, Level }),
    ),
  );
  expect(made).toEqual([1, undefined, 1]);
  expect(actor.children.map((child) => (child as AiaCom).resourceID)).toEqual([4702]);
});

test('the plain war god is listed, a skin gets its head, and a closed skin window says why', async () => {
  const game = await playHeadless({ veteran: 1 });
  const [{ partner }] = GradeM.I.getPartnersByType(Warrior);
  const skin = Cfg_Skin.find(({ Type }) => Type === Warrior);
  const head = spriteNode();
  const frame = spriteNode();
  GradeM.I.setPartnerHead(Warrior, skin?.Id ?? 0, '', head, frame);
  expect([GradeM.I.getId(partner), head.__p__, frame.__p__]).toEqual([
    1_116_101,
    'i/m/bag/itIcon/skin_83021',
    'i/com/kit/cell-4',
  ]);
  GradeM.I.showPartnerSkinWin(FuncType.YanJa);
  await game.see({ text: '偃甲激活后开启' });
});
