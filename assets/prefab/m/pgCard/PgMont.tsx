import { BigPage, Plate, Text, view } from '#kit';
import { PgMont } from '#s/m/pgCard/v/PgMont';
import { CardTop, days, Offer, Privileges } from './parts';

export default view(PgMont, (self) => (
  <BigPage name="PgMont" grows="list">
    <CardTop self={self} face="month" vista="moon" title="广寒月卡">
      <Privileges lines={self.lines} />
      <Plate size={[340, 48]} x={110} y={-122}>
        <Text role="light" text="连领30天，错过的可补领" />
      </Plate>
    </CardTop>
    <Offer self={self} />
    {days(self)}
  </BigPage>
));
