import { BigPage, place, use, view } from '#kit';
import { FyByBt } from '#s/m/fayBoy/v/FyByBt';
import { FyByTp } from '#s/m/fayBoy/v/FyByTp';
import { FyByUg } from '#s/m/fayBoy/v/FyByUg';
import Bottom from './com/FyByBt';
import Top from './com/FyByTp';

export default view(FyByUg, (self) => (
  <BigPage name="FyByUg" grows="picture" most={280} gap={6}>
    {place(Top, { with: [use(FyByTp, { ref: self.top })] })}
    {place(Bottom, { with: [use(FyByBt, { ref: self.bottom })] })}
  </BigPage>
));
