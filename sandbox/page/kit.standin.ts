import { storage } from '#m/uts/storage';
import type { KitLogin, PlatformKit } from '#page/kit';
import { jmSwitchCall } from '#page/kitNews';
import { page } from '#page/page';
import { showMsg } from './showMsg';
import { pageQuery, playerName } from './visit';
import { openWallet } from './wallet';

const SUBSCRIBE = 3;

/**
 * The platform kit of the sandbox. It logs in whoever `?player=` names; `?kitLogin=` is a JSON record laid over its
 * login parameters, and `?kit=0` or `?shell=` leaves the page without a kit.
 */
export default function installKit(): void {
  const query = pageQuery();
  // The Android shell is a web view around the ordinary page.
  const inAndroidShell = query.get('shell') === 'android';
  if (query.get('kit') === '0' || (query.has('shell') && !inAndroidShell && query.get('kit') !== '1')) return;

  const followed = `kit-follows:${playerName()}`;
  const login: KitLogin = {
    app_id: 1,
    channel_id: 1,
    user_id: playerName(),
    token: `kit-${playerName()}`,
    uuid: `device-${playerName()}`,
    platform: inAndroidShell ? 'android' : undefined,
    sys_ver: 'sandbox',
    phone_model: 'sandbox',
    notch_height: 0,
    bottom_height: 0,
    pfgame_conf: {},
    focus: storage.get(followed) ? 1 : undefined,
    ...JSON.parse(query.get('kitLogin') ?? '{}'),
  };
  page.KQSDK = {
    login: (done) => void setTimeout(done, 0, login),
    pay: (order, done) => void openWallet(JSON.stringify(order), (tag) => done({ tag })),
    showMsg,
    focus() {
      // As on a platform, the game learns of it with the next login.
      storage.set(followed, '1');
      showMsg('关注公众号');
    },
    reportRoleInfo({ is_reg }) {
      if (is_reg === SUBSCRIBE) setTimeout(() => jmSwitchCall({ type: 'veskNews', params: 1 }));
    },
    exitLogin: () => location.reload(),
  } satisfies PlatformKit;
}
