/*
 * Sets out a grid and a lacquer panel for Gallery to fill through their nodes; the panel starts
 * inactive, so it stays hidden until activated.
 */
import { Gallery } from '#dev/Gallery';
import { BIG, BigPage, Grid, view } from '#kit';
import { Lacquer } from '#prefab/com/bag/popupParts';

export default view(Gallery, (self) => (
  <BigPage>
    <Grid name="paper" node={self.paper} width={BIG.width} gap={6} justify="center" />
    <Lacquer name="lacquer" node={self.lacquer} width={580} padding={24} gap={12} active={false} />
  </BigPage>
));
