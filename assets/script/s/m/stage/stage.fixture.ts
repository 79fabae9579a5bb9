/** The root with a role in it, and a server that the test plays. */
import { onTestFinished, vi } from 'vitest';
import { RoleM } from '#m/mgr/RoleM';
import { type RoleAttrs, toAttrLists } from '#m/mgr/RoleMD';
import { NetMgr } from '#m/net/NetMgr';
import { MsgToast } from '#m/ui/MsgToast';
import { showRoot } from '#tests/support/screen';
import type { MessageId } from '#types/proto';

export function setRole(changes: Partial<RoleAttrs>): void {
  RoleM.I.setUserInfo(toAttrLists(changes));
}

export async function showGame(role: Partial<RoleAttrs> = {}) {
  const root = await showRoot();
  const send = vi.spyOn(NetMgr.I, 'sendMessage').mockReturnValue();
  const toast = vi.spyOn(MsgToast, 'ShowWithColor').mockReturnValue();
  onTestFinished(() => {
    vi.useRealTimers();
    vi.restoreAllMocks();
  });
  setRole({ RoleId: 1, Level: 1, ...role });
  return {
    root,
    toasts: () => toast.mock.calls.map(([text]) => text),
    timesSent: <Message>(id: MessageId<Message>) => send.mock.calls.filter((call) => call[0] === id).length,
  };
}
