import { Config } from '#m/cfg/Config';
import { MapCfg } from '#m/cfg/MapCfg';
import { TK } from '#m/cfg/ToolCfg';
import { RoleM } from '#m/mgr/RoleM';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { NetMgr } from '#m/net/NetMgr';
import { MsgToast } from '#m/ui/MsgToast';
import { UI_PH } from '#m/ui/UICfg';
import { Tool } from '#m/uts/Tool';
import { showSYWelc } from '#s/m/newAct/shenYu/openers';
import { SYConfig } from '#s/m/newAct/shenYu/SYConfig';
import { RDM } from '#s/m/redDot/RDM';
import { openBig } from '#s/uts/openBig';

import { Msg, ProtoId } from '#types/proto';
import { loadAndDropPictures, logCaches } from './cacheTests';

const OCCUPY_SECONDS = 3;
const FAR_MAP = { id: 3000, scale: 2 / 3 };

/** What the client does itself: whole lines, and words that end in "@". The first that fits runs. */
const LOCAL: [word: string, run: (...values: string[]) => unknown][] = [
  ['0', () => openBig(UI_PH.Pet, 0)],
  ['shenyu', closing(showSYWelc)],
  ['qsy', closing(switchOccupyTime)],
  ['speed@', closing(setOccupySpeed)],
  ['testRes1', logCaches],
  ['testRes2', loadAndDropPictures],
  ['goMap@', jumpToMap],
  ['RedCheck1', () => Tool.I.testFuncSpeed(() => RDM.I.Check1('0'), TK.RedCheck1)],
];

/** Every line that is not the client's own goes to the server as it is. */
export function runCommand(Data: string): void {
  const local = LOCAL.find(([word]) => (word.endsWith('@') ? Data.includes(word) : Data === word));
  if (local) local[1](...Data.split('@').slice(1));
  else NetMgr.I.sendMessage(ProtoId.C2SGM_ID, { Data });
}

function closing(run: (value: string) => unknown) {
  return (value: string) => {
    run(value);
    E.I.onE(EId.On_GmTools_CloseGmTool);
  };
}

function switchOccupyTime(): void {
  SYConfig.OCCUPY_ACTION_TIME = SYConfig.OCCUPY_ACTION_TIME ? 0 : OCCUPY_SECONDS;
}

function setOccupySpeed(text: string): void {
  const divisor = Number.parseInt(text, 10);
  if (divisor >= 1) SYConfig.OCCUPY_ACTION_SPEED = divisor;
}

/** Only in the client: the server goes on thinking that the role is where it was. */
function jumpToMap(idText: string, scaleText = '1'): void {
  const MapId = Number(idText);
  if (MapId === RoleM.I.d.MapId) return;
  const row = Config.I.Cfg_Map_Data[MapId];
  if (!row) {
    MsgToast.ShowWithColor('没有这张地图');
    return;
  }
  const asked = Number(scaleText);
  const setScale = () => {
    E.I.remE(EId.On_CLIENT_MEROLE_REFRESH_BEGAN, setScale);
    if (asked > 0 && asked !== 1) MapCfg.I.SCALE = asked;
    else if (MapId === FAR_MAP.id) MapCfg.I.SCALE = FAR_MAP.scale;
  };
  MapCfg.I.isStopRunForTest = false;
  E.I.onE(EId.On_MOVE_END);
  E.I.addE(EId.On_CLIENT_MEROLE_REFRESH_BEGAN, setScale);
  E.I.onNE(ProtoId.S2CChangeMap_ID, new Msg.S2CChangeMap({ MapId, X: row.Relive_X, Y: row.Relive_Y, Tag: 0 }));
}
