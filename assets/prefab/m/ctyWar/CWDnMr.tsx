import { art, Btn, Card, DialogPage, Grid, Rich, Scroll, view } from '#kit';
import { CWDnMr } from '#s/m/ctyWar/v/CWDnMr';

export default view(CWDnMr, (self) => (
  <DialogPage name="CWDnMr" size={[650, 625]} gap={14}>
    <Card size={[586, 132]}>
      <sprite src="i/m/pHdIcn/6005" size={[112, 112]} />
    </Card>
    <Scroll size={[586, 246]} ground={<Card deep />} inset={8} padding={16}>
      <Grid node={self.cells} width={530} gap={14} justify="center">
        <sprite name="slot" src={art('cell-0')} size={[92, 92]} />
      </Grid>
    </Scroll>
    <Rich name="total" ref={self.total} fontSize={24} />
    <Btn name="donate" form="l" text="捐献" onTap={self.donate} />
  </DialogPage>
));
