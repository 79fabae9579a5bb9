import { TiledMap } from '#engine';
import { use, view } from '#kit';
import { SYMap } from '#s/m/newAct/shenYu/main/v/SYMap';

const CLOUD = 512;

/** The islands lie over a sea of clouds. */
const clouds = [0, 1, 2].flatMap((column) =>
  [0, 1, 2].map((row) => (
    <sprite
      src={`i/m/fuBen/map/${column}_${row}`}
      size={[CLOUD + 44, CLOUD + 44]}
      x={(column - 1) * (CLOUD + 42)}
      y={(1 - row) * (CLOUD + 42)}
    />
  )),
);

export default view(SYMap, (self) => (
  <node name="SYMap" size={[960, 1600]}>
    <node name="clouds">{clouds}</node>
    <node name="map" node={self.mapNode} drawnApart with={[use(TiledMap)]}>
      <node name="user" node={self.userNode} />
    </node>
  </node>
));
