import type { Bindings, Element } from '#engine/markup';
import { DialogPage, Heading, Picture, Row, Text, view } from '#kit';
import { CTTeam } from '#s/m/com/createTeam/v/CTTeam';
import { ROW_WIDTH, TeamSlot } from './pieces';

export const firstTeamPage = (self: Bindings<CTTeam>, name: string, button?: Element) => (
  <DialogPage name={name} size={[650, button ? 560 : 480]} gap={16}>
    <Heading line={150} label={{ ref: self.stageName }} />
    <Picture src="i/com/vista/festival" size={[ROW_WIDTH, 260]}>
      <Row gap={50}>
        {[0, 1, 2].map((seat) => (
          <TeamSlot node={self.slots[seat]} onDark />
        ))}
      </Row>
    </Picture>
    <Row>
      <Text text="通关时间：" />
      <Text ref={self.passed} role="number" />
    </Row>
    {button}
  </DialogPage>
);

export default view(CTTeam, (self) => firstTeamPage(self, 'CTTeam'));
