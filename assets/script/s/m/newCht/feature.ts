import { Config } from '#m/cfg/Config';
import { MapCfg } from '#m/cfg/MapCfg';
import type { LinkParam } from '#m/mgr/Link';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { Views } from '#m/ui/Views';
import { BagInf } from '#s/m/bag/BagInf';
import { SYFBM } from '#s/m/newAct/shenYu/dungeon/SYFBM';
import { goToGridByTl } from '#s/m/newAct/shenYu/gridRules';
import type { Feature } from '#s/reg/Feature';
import { GameRunTime } from '#s/reg/GameRunTime';
import { ChtM } from './ChtM';
import { ChtN } from './ChtN';
import { ChatFn, ChatLinkFn } from './ids';

const askDetails = ({ param1, param5 }: LinkParam) => ChtN.I.C2SGetShowInfo(Number(param1), Number(param5));

function showItem({ param3 }: LinkParam): void {
  const row = Config.I.Cfg_Item_Data[Number(param3)];
  if (row) BagInf.ShowCfg(row);
}

function goToPlace({ param1, param2, param3, param5 }: LinkParam): void {
  const cell = { x: Number(param1), y: Number(param2) };
  if (param5 === 1) SYFBM.I.goToGridByTl(cell, Number(param3));
  else goToGridByTl(cell, Number(param3));
}

/** A jump may come from a window, which would lie over the chat. */
const inPlaceOfWindows = (show: () => void) => () => {
  GameRunTime.I.clearWindows();
  show();
};

export default {
  models() {
    const chat = ChtM.I;
    // An open carousel hears the notices itself.
    E.I.addE(
      EId.On_S2CScenNotic,
      (notice) => MapCfg.I.currentMap?.InstanceType && !Views.Carsel.I && Views.Carsel.Show(notice),
      chat,
    );
    E.I.addE(
      EId.On_SYNew_Chat,
      (record) => chat.isDM && (chat.isInDomain || chat.isAtDemonGate) && Views.Danmu.Fly(record),
      chat,
    );
  },
  packets: () => ChtN.I,
  routes: {
    [ChatFn.firstLine]: inPlaceOfWindows(() => Views.NewCht.Show()),
    [ChatFn.blacklist]: inPlaceOfWindows(() => Views.NewCht.ShowBlacklist()),
    [ChatLinkFn.pet]: askDetails,
    [ChatLinkFn.item]: showItem,
    [ChatLinkFn.equipment]: askDetails,
    [ChatLinkFn.medal]: askDetails,
    [ChatLinkFn.place]: goToPlace,
    [ChatLinkFn.title]: askDetails,
  },
} satisfies Feature;
