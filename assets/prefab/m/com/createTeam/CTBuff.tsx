import { Card, DialogPage, Heading, Rich, Row, Text, view } from '#kit';
import { CTBuff } from '#s/m/com/createTeam/v/CTBuff';
import { ROW_WIDTH } from './pieces';

export default view(CTBuff, (self) => (
  <DialogPage name="CTBuff" size={[650, 504]} gap={20}>
    <Row gap={36}>
      {[0, 1, 2].map((seat) => (
        <sprite ref={self.silhouettes[seat]} size={[110, 110]} />
      ))}
    </Row>
    <Heading line={140} label={{ ref: self.skillName }} />
    <Card deep size={[ROW_WIDTH, 130]}>
      <Rich ref={self.lines} fontSize={23} lineHeight={42} width={550} />
    </Card>
    <Text role="caption" fontSize={20} text="与同一家族的成员组队，即可激活增益" />
  </DialogPage>
));
