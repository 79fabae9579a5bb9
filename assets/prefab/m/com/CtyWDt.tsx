import { Column, Picture, Strip, Text, view } from '#kit';
import { Popup } from '#prefab/com/popup';
import { CtyWDt } from '#s/m/ctyWar/v/war/CtyWDt';

export default view(CtyWDt, (self) => (
  <Popup self={self} name="CtyWDt" size={[600, 560]} title="城池" label={{ ref: self.cityName }}>
    <Picture src="i/com/top/autumn" size={[530, 180]}>
      <sprite src="i/m/ctyWar/city2" />
    </Picture>
    <Column node={self.lines} size={[530, 170]} gap={6} justify="center">
      <Text text="虚位以待" role="heading" />
      <Strip size={[500, 38]}>
        <Text name="Label" align="right" x={-50} />
        <Text name="LabelFam" role="name" align="left" x={-36} />
      </Strip>
    </Column>
    <Text ref={self.desc} size={[520, 90]} />
  </Popup>
));
