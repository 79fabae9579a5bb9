import { Grid, Picture, RoundBtn, Row, Strip, Text, view } from '#kit';
import { Popup } from '#prefab/com/popup';
import { STAR_ART } from '#s/m/xingtu/ids';
import { StarTotal } from '#s/m/xingtu/v/StarTotal';

export default view(StarTotal, (self) => (
  <Popup self={self} name="StarTotal" size={[600, 560]} title="总星级">
    <Picture size={[540, 150]}>
      <sprite src={`${STAR_ART}bg_strip`} size={[528, 138]} />
      <Text name="total" ref={self.total} role="title" fontSize={52} />
    </Picture>
    <Grid node={self.kinds} size={[540, 232]}>
      <Strip size={[266, 40]}>
        <Text name="name" align="left" x={-110} />
        <Text name="value" role="number" align="right" x={110} />
      </Strip>
    </Grid>
    <Row>
      <Text name="points" ref={self.points} />
      <RoundBtn kind="plus" onTap={self.getPoints} />
    </Row>
  </Popup>
));
