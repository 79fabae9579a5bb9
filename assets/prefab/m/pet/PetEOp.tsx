import { DialogPage, Tabs, view } from '#kit';
import { PetEOp } from '#s/m/pet/equip/v/window/PetEOp';
import { ComposePage, ForgePage, ResolvePage, StarPage, WearPage } from './equip/pages';
import { PAGE } from './equip/pieces';

const PAGES = [WearPage, ForgePage, StarPage, ResolvePage, ComposePage];

export default view(PetEOp, (self) => (
  <DialogPage name="PetEOp" size={[650, 856]} gap={8}>
    <Tabs
      texts={['穿戴', '打造', '升星', '分解', '合成']}
      chosen={1}
      tabWidth={112}
      gap={7}
      refs={PAGES.map((_, tab) => self.toggles[tab])}
      onChange={self.onTab}
    />
    <node name="pages" size={PAGE}>
      {PAGES.map((Page, tab) => (
        <Page ref={self.pages[tab]} />
      ))}
    </node>
  </DialogPage>
));
