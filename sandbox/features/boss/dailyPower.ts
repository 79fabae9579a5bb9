import { attrs, type Player, setAttrs, slice } from '#sandbox/services';

/** A power that is full again each day. What pills have added is paid for: it is used last, and outlasts the night. */
export function dailyPower(name: 'BossHome_BodyPower' | 'YJFBPower' | 'ZVPower', full: number) {
  const pills = slice(() => ({ added: 0 }));
  const unused = (player: Player) => Math.min(pills(player).added, attrs(player)[name]);
  return {
    refill(player: Player): void {
      pills(player).added = unused(player);
      const least = full + pills(player).added;
      if (attrs(player)[name] < least) setAttrs(player, { [name]: least });
    },
    addPill(player: Player, amount: number): void {
      pills(player).added = unused(player) + amount;
      setAttrs(player, { [name]: attrs(player)[name] + amount });
    },
  };
}
