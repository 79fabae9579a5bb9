import { expect, test, vi } from 'vitest';
import * as device from '#m/uts/device';
import { countOf, GROUP } from '#sandbox/services';
import { ITEM } from '#table/items';
import { playHeadless } from '#tests/support/headless';
import { AccountAct } from './ids';

const kitLogin = '{"bindPhoneState":1}';

test('an account with a phone gets its gift, sees what to follow, and copies its code', async () => {
  const copy = vi.spyOn(device, 'copyPaste').mockResolvedValue(true);
  const game = await playHeadless({ veteran: 1, kitLogin });
  const jade = countOf(game.player, ITEM.jade);
  await game.tap(`act${GROUP.more}`);
  await game.tap(`act${AccountAct.phone}`);
  await game.tap('BindPhone/get');
  await game.see('BindPhone/taken');
  expect(countOf(game.player, ITEM.jade)).toBe(jade + 200);
  await game.tap('WinFrm/1');
  await game.see({ text: '关注有礼' });
  await game.tap('btn_back');
  await game.tap(`act${GROUP.more}`);
  await game.tap(`act${AccountAct.transfer}`);
  await game.see('SwhPlf/code');
  await game.until('the code', () => game.texts('SwhPlf/code').join().startsWith('礼包码：XT'));
  await game.tap('copy');
  const code = game.texts('SwhPlf/code').join().replace('礼包码：', '');
  expect(copy).toHaveBeenCalledWith(code);
  await game.tap('btn_back');
  await game.tap({ text: '福利' });
  await game.drag({ text: '等级奖励' }, -300, 0);
  await game.tap({ text: '激活码' });
  await game.type('CdKey/code', code);
  await game.tap('redeem');
  await game.until('the prize', () => countOf(game.player, ITEM.jade) === jade + 700);
});
