import type { Bindings, Element } from '#engine/markup';
import { Card, DialogPage, Heading, Rich, Row, view } from '#kit';
import { CTBuff } from '#s/m/com/createTeam/v/CTBuff';
import { ROW_WIDTH } from './pieces';

export const bonusPage = (self: Bindings<CTBuff>, name: string, button?: Element) => (
  <DialogPage name={name} size={[650, button ? 584 : 504]} gap={20}>
    <Row gap={36}>
      {[0, 1, 2].map((seat) => (
        <sprite ref={self.silhouettes[seat]} size={[110, 110]} />
      ))}
    </Row>
    <Heading line={140} label={{ ref: self.skillName }} />
    <Card deep size={[ROW_WIDTH, 130]}>
      <Rich ref={self.lines} fontSize={23} lineHeight={42} width={550} />
    </Card>
    {button}
  </DialogPage>
);

export default view(CTBuff, (self) => bonusPage(self, 'CTBuff'));
