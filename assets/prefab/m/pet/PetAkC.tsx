import { Btn, Card, COLOR, DialogPage, Grid, Rich, Row, Text, view } from '#kit';
import { PetAkC } from '#s/m/pet/v/awaken/PetAkC';
import { PetHead } from './com/parts';

export default view(PetAkC, (self) => (
  <DialogPage name="PetAkC" size={[650, 600]}>
    <Rich name="question" ref={self.question} />
    <Card deep size={[590, 310]}>
      <Grid name="heads" node={self.heads} width={540} gap={4} justify="center">
        <PetHead />
      </Grid>
    </Card>
    <Text name="warning" ref={self.warning} color={COLOR.red} fontSize={21} size={[580, 30]} />
    <Row gap={60}>
      <Btn name="cancel" tone="paper" text="取消" leaves onTap={self.colse} />
      <Btn name="confirm" text="确定" onTap={self.confirm} />
    </Row>
  </DialogPage>
));
