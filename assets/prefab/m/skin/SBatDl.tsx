import { Grid, Strip, Text, view } from '#kit';
import { Popup } from '#prefab/com/popup';
import { SBatDl } from '#s/m/skin/v/SBatDl';

export default view(SBatDl, (self) => (
  <Popup self={self} name="SBatDl" size={[520, 290]} title="" label={{ ref: self.Des }}>
    <Grid name="cnt" node={self.cnt} width={400}>
      <Strip size={[400, 46]}>
        <Text fontSize={24} />
      </Strip>
    </Grid>
  </Popup>
));
