import { ACTION_DIRECT } from '#m/cfg/AiaCfg';
import { Config } from '#m/cfg/Config';
import { MapMgr } from '#m/mgr/MapMgr';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { jsonList } from '#m/uts/records';
import { TaskQueue, type TimerHandle } from '#m/uts/TaskQueue';
import { Msg, ProtoId } from '#types/proto';
import { ShenYM } from '../../ShenYM';
import { SYConfig } from '../../SYConfig';
import { SYFBStage } from '../../stages';

type Talker = [npc: number, cell: [x: number, y: number], scale: number, seconds: number, lines: string[]];

interface Talk {
  mId: number;
  /** Milliseconds from one line to the next. */
  time: number;
  talkList: readonly string[];
}

/** The people of the dungeon's map who fight nobody, and say their lines in turn. */
export class MapTalkers {
  private _npcTalkList: Talk[] = [];
  private timers: TimerHandle[] = [];

  initMapNpc(): void {
    this.clear();
    const isOuter = [SYFBStage.GQ, SYFBStage.GQ_PREPARE].includes(ShenYM.I.getSYFBStage());
    const text = Config.I.Cfg_GodAttribute_Data[isOuter ? SYConfig.key1001 : SYConfig.key1002]?.StringValue;
    for (const [npc, [x, y], scale, seconds, lines] of jsonList<Talker>(text)) {
      this.addNpc({ x, y }, npc, scale);
      this._npcTalkList.push({ mId: npc, time: seconds * 1000, talkList: lines });
    }
    this.timers = this._npcTalkList.filter(({ time }) => time > 0).map((talk) => this.startTalk(talk));
  }

  private addNpc({ x: X, y: Y }: { x: number; y: number }, id: number, scale: number): void {
    const record = new Msg.S2CMonsterEnterMap({ Id: id, IID: id, X, Y, Fx: ACTION_DIRECT.RIGHT_DOWN });
    E.I.onE(EId.On_AddMonsterToMap, record, scale || 1, false);
    const figure = MapMgr.I.mapAllMonster.get(id);
    // A tap here is a wish to walk, never to talk.
    if (figure) figure.clickEnabled = false;
  }

  private startTalk({ mId, time, talkList }: Talk): TimerHandle {
    let turn = 0;
    return TaskQueue.I.setInterval(() => {
      const Text = talkList[turn++ % talkList.length];
      if (Text) E.I.onNE(ProtoId.S2CMonsterTalk_ID, new Msg.S2CMonsterTalk({ Id: mId, Text }));
    }, time);
  }

  clear(): void {
    for (const timer of this.timers.splice(0)) TaskQueue.I.clearInterval(timer);
    for (const { mId } of this._npcTalkList.splice(0)) {
      if (MapMgr.I.mapAllMonster.has(mId)) E.I.onE(EId.On_DelMonsterFromMap, mId, 0, 0);
    }
  }
}
