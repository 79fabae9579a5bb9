import type { Bindings } from '#engine/markup';
import { Text, type TextRole } from '#kit';
import type { StTrn } from '#s/m/pet/v/raise/StTrn';

type BonusProps = { self: Pick<Bindings<StTrn>, 'percents' | 'growth'>; role?: TextRole; color?: string };

/** The four figures of a rebirth, two by two. */
export function BonusLines({ self, role = 'body', color }: BonusProps) {
  return (
    <node name="lines">
      {['攻击', '防御', '生命', '成长'].map((name, at) => (
        <node x={at % 2 ? 6 : -130} y={at < 2 ? 18 : -18}>
          <Text role={role} text={name} align="left" />
          <Text
            ref={at < 3 ? self.percents[at] : self.growth}
            role="number"
            {...(color && { color })}
            align="left"
            x={50}
          />
        </node>
      ))}
    </node>
  );
}
