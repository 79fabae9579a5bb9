import { page } from '#page/page';
import { pageQuery, playerName, playerPath } from './visit';

/** Points the client at this player's own services. `?log=1` turns its log on, `?dev=1` makes a development page. */
export default function installSettings(): void {
  const services = location.origin + playerPath(playerName());
  const pair = { plain: services, secure: services };
  if (pageQuery().has('gm')) page.gm = true;
  page.ClientSettings = {
    mode: pageQuery().has('dev') ? 'DEV' : 'Product',
    showLog: pageQuery().has('log'),
    webService: pair,
    reportHost: pair,
    platformHost: services,
  };
}
