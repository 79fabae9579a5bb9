/*
 * Shows a two-line message with an icon at the end of the first line, and one button that runs
 * `find`.
 */
import { Btn, Card, DialogPage, Rich, Row, view } from '#kit';
import { PraOFd } from '#s/m/daily/v/practice/PraOFd';

export default view(PraOFd, (self) => (
  <DialogPage name="PraOFd" size={[650, 406]} gap={28}>
    <Card deep size={[590, 190]}>
      <Row y={24}>
        <Rich ref={self.Ric_1} fontSize={26} />
        <sprite ref={self.Icon} size={[34, 34]} />
      </Row>
      <Rich ref={self.Ric_2} fontSize={26} y={-24} />
    </Card>
    <Btn name="Bt_Find" text="找回" onTap={self.find} />
  </DialogPage>
));
