/*
 * Lays out a small dialog with one heading over an item row that the component reaches through
 * self.items.
 */
import { DialogPage, Heading, view } from '#kit';
import { ItemRow } from '#prefab/com/bag/BgItem';
import { MTkRwd } from '#s/m/marry/v/home/MTkRwd';

export default view(MTkRwd, (self) => (
  <DialogPage name="MTkRwd" size={[650, 410]} buttons gap={20}>
    <Heading text="完成任务可获得" line={150} />
    <ItemRow node={self.items} side={98} gap={24} />
  </DialogPage>
));
