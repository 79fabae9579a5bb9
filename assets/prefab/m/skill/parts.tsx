import type { Bindings } from '#engine/markup';
import { Card, DialogPage, Grid, Rich, Text } from '#kit';
import type { BonusTip } from '#s/m/skill/v/pages/BonusTip';

/** What each page leaves free at its top, for the buttons that switch between them. */
export const TAB_ROOM = 48;

/** The whole layout of a `BonusTip`. */
export function BonusPaper({ self, none }: { self: Bindings<BonusTip>; none: string }) {
  return (
    <DialogPage size={[560, 300]}>
      <Card deep size={[490, 190]}>
        <Grid name="attrs" node={self.lines} width={420} gap={20}>
          <node name="line" size={[200, 36]}>
            <Rich name="text" fontSize={24} align="left" x={-84} />
          </node>
        </Grid>
        <Text name="nothing" node={self.nothing} role="caption" fontSize={22} text={none} />
      </Card>
    </DialogPage>
  );
}
