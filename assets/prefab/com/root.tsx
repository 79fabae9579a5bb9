import { place, view } from '#kit';
import { GmMgr } from '#m/mgr/GmMgr';
import loginView from '#prefab/m/login/LoginView';

/** From back to front. Toasts and notices lie over the login view, which covers everything else. */
const LAYERS = [
  'map',
  'mapMJ',
  'mapSY',
  'battle',
  'fightUI',
  'edge',
  'headUI',
  'bottomUI',
  'LobAst',
  'chatUI',
  'specUI',
  'sectUI',
  'defaultUI',
  'topUI',
  'guideUI',
  'popOverUI',
  'loginUI',
  'tipsUI',
  'sysInfoUI',
] as const;

export default view(GmMgr, (self) => (
  <node name="root" pin="screen">
    {LAYERS.map((name) => (
      <node name={name} node={self[name]} pin="screen" drawnApart>
        {name === 'loginUI' && place(loginView, { name: 'LoginView' })}
      </node>
    ))}
    <node name="Hearbeat" />
  </node>
));
