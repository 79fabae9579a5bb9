/*
 * Lays out the star page by handing two finished pieces to ExtensionPage: the shared star chart
 * and a material cell for the foot. The page's class reaches both through refs, so it can drive
 * the chart and the cell without knowing their inner nodes.
 */
import type { Settings } from '#engine/markup';
import { art, Text, tappable, view } from '#kit';
import { ExtensionPage } from '#prefab/com/skinPage';
import { MrsCha } from '#s/m/mars/v/star/MrsCha';
import { MrsCPC } from '#s/m/mars/v/star/MrsCPC';
import { StarChart } from './chart';

/**
 * Takes only a ref, which goes to the MrsCPC instance rather than to the node around it. The whole
 * 120 by 132 box is the tap target for pick, so a tap on the count below the frame works too. The
 * plus lies at the same spot as the icon and comes after it, so it covers the icon's middle while
 * it is active.
 */
const Materials = ({ ref }: Pick<Settings<MrsCPC>, 'ref'>) =>
  view(
    MrsCPC,
    (self) =>
      tappable(
        <node name="MrsCPC" size={[120, 132]} x={-250}>
          <sprite src={art('cell-5')} size={[88, 88]} y={15} />
          <sprite name="icon" ref={self.icon} size={[72, 72]} y={15} />
          <sprite name="plus" node={self.plus} src={art('round-plus')} size={[44, 44]} y={15} />
          <Text name="count" ref={self.count} role="number" y={-51} />
        </node>,
        { onTap: self.pick },
      ),
    { ref },
  );

export default view(MrsCha, (self) => (
  <ExtensionPage
    self={self}
    name="MrsCha"
    chart={<StarChart ref={self.chart} y={-16} />}
    onFoot={<Materials ref={self.materials} />}
  />
));
