// The deployment's addresses. Whatever is left out is looked for on the host that serves this page.
window.ClientSettings = {
  // webService: { plain: 'http://game.example:8185', secure: 'https://game.example' },
  // Takes the reports of how far players get. None are sent where it is left out.
  // reportHost: { plain: 'http://report.example', secure: 'https://report.example' },
  // platformHost: 'https://platform.example',
  // Holds the folder "Res2" and the list of low-end processors, "cpu_name.txt".
  // resourceHost: 'https://cdn.example/game',
  // The platform kit (KQSDK) and the bridges of the app shells.
  // platformScripts: ['https://platform.example/kit.js'],
  // The hosts of the game servers that a login link may name. Without a list, any: a forged link could lead players to a foreign server.
  // allowedGameHosts: ['s1.game.example', '*.play.example'],
  // The game's ids on the platform, unless the platform kit or a shell gives others.
  // ids: { game_id: 1, channel_id: 1, cps_id: 1, wechatAppId: '', midasAppId: '' },
  // The title picture of the iOS shell, by its path among the resources.
  // LogoResPath: 'i/m/login/loginView/logo',
  // Other editions, chosen by the query keys of the same names.
  // shenYu: { webService: { plain: '', secure: '' }, reportHost: { plain: '', secure: '' } },
  // orrin: { webService: { plain: '', secure: '' }, reportHost: { plain: '', secure: '' } },
  mode: 'Product',
  showLog: false,
};
