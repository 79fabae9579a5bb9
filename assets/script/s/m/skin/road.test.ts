import { expect, test } from 'vitest';
import { Config } from '#m/cfg/Config';
import { RoleM } from '#m/mgr/RoleM';
import { BagM } from '#s/m/bag/BagM';
import { FuncType } from '#s/m/grade/FuncType';
import { GradeM } from '#s/m/grade/GradeM';
import { RoleN } from '#s/m/role/RoleN';
import { grant } from '#sandbox/services';
import { playHeadless } from '#tests/support/headless';
import { BonusState, SKINTYPE, SPIRIT_PILL } from './kinds';
import { SkinM } from './SkinM';
import { SkinN } from './SkinN';

/** The look of the first grade, which comes back under a skin. */
const FIRST_MOUNT = 1000 * FuncType.Horse + 1;

async function play(query: Record<string, number> = { veteran: 1 }) {
  const game = await playHeadless(query);
  /** One after the other, each answered before the next. */
  async function send(...requests: (() => void)[]): Promise<void> {
    for (const request of requests) {
      request();
      await game.rest();
    }
  }
  const unlock = (ids: number[]) => send(...ids.map((id) => () => RoleN.I.Send_UnlockSkin(id)));
  return { game, send, unlock };
}

test('a role skin is activated, starred, worn and refined', async () => {
  // Not the veteran, whose other features raise all gains by percentages.
  const { game, send, unlock } = await play({ level: 20 });
  const [{ id, i }] = SkinM.I.gList();
  grant(game.player, `${i}:30|${SPIRIT_PILL}:200|${SkinM.I.gZLInfo().item}:99`);
  await game.pass(0.2);
  const strength = RoleM.I.d.FightValue;
  expect(SkinM.I.gSInfo(id)?.cAct).toBe(true);
  await unlock([id]);
  await send(
    () => RoleN.I.Send_SkinUp(id),
    () => RoleN.I.Send_WearSkin(id),
    () => SkinN.I.CSpiritUp(SPIRIT_PILL, 200),
    () => SkinN.I.CReikiUp(SkinM.I.gZLInfo().item, 99),
  );
  expect(SkinM.I.gSInfo(id)).toMatchObject({ s: 2, isCur: true });
  expect([SkinM.I.gUItem(id).num, ...SkinM.I.gLSPgs(), BagM.I.getNumByIId(SPIRIT_PILL), SkinM.I.gZLInfo().lv]).toEqual([
    28, 5, 5, 195, 1,
  ]);
  expect((RoleM.I.d.FightValue - strength) / SkinM.I.gTFV().fightValue).toBeCloseTo(1, 1);
});

test('suits: a refused bonus stays inactive; an outfit rises; each kind is worn in its own way', async () => {
  const { send, unlock } = await play();
  const [fashion, outfit, whole] = [SKINTYPE.SZT, SKINTYPE.XZ, SKINTYPE.HD].map((kind) => SkinM.I.gGList(kind)[0]);
  await send(() => SkinN.I.CActExtSZt(fashion.id, 4));
  expect(SkinM.I.gGInfo(fashion.id)?.unlock4).not.toBe(BonusState.Active);
  await unlock([...fashion.require, ...outfit.require, whole.require[0]]);
  await send(
    () => SkinN.I.CActExtSZt(fashion.id, 2),
    () => SkinN.I.CWearSuit(fashion.id),
  );
  expect(SkinM.I.gGInfo(fashion.id)).toMatchObject({
    unlock2: BonusState.Active,
    unlock4: BonusState.CanActivate,
    isCur: true,
  });

  await send(
    ...[2, 4].map((parts) => () => SkinN.I.CActiveExt(outfit.id, parts)),
    () => SkinN.I.CSuitUp(outfit.id),
    () => SkinN.I.CSuitUp(outfit.id),
  );
  expect(SkinM.I.gGInfo(outfit.id)).toMatchObject({ lvStar: 1, upNeed: 2, num: 0, itemOwn: 195 });

  await send(() => SkinN.I.CWearSuit(whole.id));
  expect(SkinM.I.gGInfo(whole.id)).toMatchObject({ hdUnlock: true, isCur: true });
  expect(RoleM.I.d.Show_Horse_Skin).toBe(whole.require[1]);
  await send(() => SkinN.I.CDropSuit(whole.id));
  expect(RoleM.I.d).toMatchObject({ Show_Role_Skin_Suit: 0, Show_Horse_Skin: FIRST_MOUNT });
});

test('an extension is unlocked only by the reply, and holds back the star until it rises', async () => {
  const { send, unlock } = await play();
  const { YanJa } = FuncType;
  const [{ id }] = SkinM.I.gGoldSkinLiByType(YanJa);
  const skin = () => GradeM.I.gSInfo(id);
  const starUp = (times: number) => send(...Array.from({ length: times }, () => () => RoleN.I.Send_SkinUp(id)));
  await unlock([id]);
  await send(() => SkinN.I.SkinExtUnlock(id, YanJa));
  expect(RoleM.I.gUserSkinExtD(id, YanJa)).toBeUndefined();

  await starUp(7);
  expect(skin()?.s).toBe(6);
  await send(() => SkinN.I.SkinExtUnlock(id, YanJa), ...[1, 2, 3].map(() => () => SkinN.I.SkinExtUpData(id, YanJa)));
  await starUp(1);
  expect(skin()).toMatchObject({ s: 7, goldCInfo: { Status: 1, Grade: 1, Level: 2 } });
  expect(skin()?.sknExtAttr.id).toBe(Config.I.Cfg_YanJia_zhujia[id]?.[1]?.[1].AttrId);
});
