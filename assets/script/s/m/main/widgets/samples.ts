import type { Node } from '#engine';
import { GmMgr } from '#m/mgr/GmMgr';
import type { Sample, Samples } from '#m/ui/samples';
import { UIMgr } from '#m/ui/UIMgr';
import { StageFn } from '#s/m/stage/ids';
import { Msg } from '#types/proto';
import { GfAtPh } from '../v/lead/GfAtPh';
import { GKRwd } from '../v/lead/GKRwd';
import { GudYL } from '../v/lead/GudYL';
import { Nearlt } from '../v/nearby/Nearlt';
import { AniPrk } from '../v/park/AniPrk';
import { LiveStreamingItem } from '../v/platform/LiveStreamingItem';
import { MoreGame } from '../v/platform/MoreGame';
import { MoreGameTip } from '../v/platform/MoreGameTip';

// No feature of the sandbox brings these yet, so their data is made by hand.
const lead = {
  Id: 1,
  Order: 1,
  GetType: 1,
  Condition: '7|1|20',
  BAnim: '',
  Icon: '503',
  Msg: '明日可领|20级可领',
  LinkId: `${StageFn.idle}|${StageFn.stage}`,
  BtnDesc: 'go|go',
  TitResName: 'title',
  DescResName: 'desc',
  ItemResName: 'name',
};
const push = {
  ResType: 3,
  ResPath: 'i/m/bag/itIcon/505',
  Desc1: 'first',
  Desc2: 'now',
  FunType: 1,
  FunId: 116,
  ActId: 0,
};
const games = ['山海奇谭', '剑影江湖', '灵田物语'].map((title, game_id) => ({
  title,
  game_id,
  tunnel_id: 1,
  jump_type: 0 as const,
  jump_appid: 'app',
  jump_path: '',
  preview_img: '',
}));
const caught = () => ({ World: 'S1', Nick: '凌波仙子', Pet2: new Msg.Pet2({ IId: 7004, Q: 4 }) });

const onTop = (path: string, fill: (node: Node) => void): Sample => ({
  needs: 'game',
  open: () => UIMgr.I.showPrefab(path, GmMgr.I.topUI, fill),
});

export default {
  GudYL: { needs: 'game', open: () => GudYL.Show(lead, GmMgr.I.topUI) },
  GKRwd: { needs: 'game', open: () => GKRwd.Show(lead) },
  GfAtPh: { needs: 'game', open: () => GfAtPh.Show(push) },
  AniPrk: onTop('p/m/main/com/AniPrk', (node) => node.need('', AniPrk).show(caught())),
  Nearlt: onTop('p/m/main/com/Nearlt', (node) => node.need('', Nearlt).refD({ State: 1, Items: [] })),
  MoreGame: onTop('p/m/main/MoreGame', (node) => {
    node.need('', MoreGame).open();
    node.need('', MoreGame).getListData(games);
  }),
  MoreGameTip: { needs: 'game', open: () => MoreGameTip.show('no address') },
  LiveStreamingItem: {
    ...onTop('p/m/main/com/LiveStreamingItem', (node) =>
      node.need('', LiveStreamingItem).setData({ id: 1, title: '观看直播5分钟', status: 2 }),
    ),
    except: [{ kind: 'dead', at: 'node_task', because: 'it asks the mini-game platform, which a web page lacks' }],
  },
} satisfies Samples;
