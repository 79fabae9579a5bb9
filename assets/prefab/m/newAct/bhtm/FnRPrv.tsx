import { Card, DialogPage, Heading, Text, VirtualList, view } from '#kit';
import { ItemCell, ItemRow } from '#prefab/com/bag/BgItem';
import { FnRPrv } from '#s/m/newAct/bhtm/v/FnRPrv';

export default view(FnRPrv, (self) => (
  <DialogPage name="FnRPrv" size={[650, 758]} gap={12}>
    <Text ref={self.lbl_Floor} role="heading" />
    <Card size={[590, 130]}>
      <ItemRow node={self.scr_Cont2} side={92} gap={16} />
    </Card>
    <Heading text="各层大奖" line={150} />
    <VirtualList
      ref={self.L_ListV}
      render={self.renderCell}
      item={<ItemCell side={98} />}
      lanes={5}
      gap={10}
      inset={14}
      ground={<Card deep />}
      size={[590, 400]}
    />
  </DialogPage>
));
