import { Link } from '#m/mgr/Link';
import { E } from '#m/net/E';
import { EId, type EventId } from '#m/net/EId';
import type { Samples } from '#m/ui/samples';
import { Msg, ProtoId } from '#types/proto';
import { DrmLndM } from './DrmLndM';
import { DrmLndN } from './DrmLndN';
import { DreamFn, type Place, placeFields } from './ids';
import { DLChRd } from './v/DLChRd';
import { DLBuff } from './v/team/DLBuff';
import { DLInvt } from './v/team/DLInvt';
import { DLTeam } from './v/team/DLTeam';
import { DrLdDt } from './v/team/DrLdDt';

const query = { veteran: 1, clan: 'leader' };
const PLACE: Place = [21, 2, 3];

function once(id: string, work: () => void): void {
  const listener = {};
  const heard = () => {
    E.I.remAll(listener);
    void Promise.resolve().then(work);
  };
  E.I.addE(id as EventId<[]>, heard, listener);
}

const inTeam = (open: () => void) => () => {
  if (DrmLndM.I.haveTm()) return open();
  once(EId.On_HJ_CreateTeam, open);
  DrmLndN.I.c_CreateTeam(...PLACE);
};

function openChapter(): void {
  once(EId.On_HJ_UptMyTeam, () => E.I.onE(EId.On_HJ_ShowGK, 21, 2));
  Link.I.To(DreamFn.beast);
}

function openFirstTeam(): void {
  once(EId.On_HJ_UptChapterData, () => DLTeam.Show(DrmLndM.I.getZJ_GK(21, 1)[0]));
  DrmLndN.I.c_GKData(21, 1);
}

function beInvited(): void {
  const invitation = new Msg.S2CIllusionTeamBeInvited({ ...placeFields(PLACE), World: 'S2', InviteUserNick: '云无心' });
  E.I.onNE(ProtoId.S2CIllusionTeamBeInvited_ID, invitation);
}

export default {
  DrmLnd: { query, open: () => Link.I.To(DreamFn.beast) },
  DmLdCl: {
    query,
    open: openChapter,
    except: [
      {
        kind: 'stuck',
        at: 'C2SIllusionTeamInviteReply',
        because: 'an invitation that comes meanwhile is answered once',
      },
    ],
  },
  DLChRd: { query, open: () => DLChRd.Show(21) },
  DLTeam: { query, open: openFirstTeam },
  DLDtLt: { query, open: () => DrLdDt.Show(...PLACE, 0) },
  DLInvitation: { query, open: beInvited },
  DrLdDt: { query, open: inTeam(() => DrLdDt.Show(...PLACE, 1)) },
  DLInvt: { query, open: inTeam(() => DLInvt.Show(...PLACE)) },
  DLBuff: { query, open: inTeam(() => DLBuff.Show()) },
} satisfies Samples;
