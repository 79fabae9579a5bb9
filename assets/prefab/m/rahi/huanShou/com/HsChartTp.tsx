/*
 * Shows a beast's abilities in a tip as a radar chart, a table of lines and a description, which
 * `HsChartTp` fills through its fields.
 */
import { Line, Rich, view } from '#kit';
import { HsChartTp } from '#s/m/rahi/huanshou/v/com/HsChartTp';
import { Chart, Table, Tip } from '../../parts';

export default view(HsChartTp, (self) => (
  <Tip self={self} name="HsChartTp" size={[580, 720]} title="幻兽能力">
    <Chart ref={self.radar} radius={110} />
    <Table node={self.nLines} cell={[126, 36]} />
    <Line width={520} />
    <Rich ref={self.rDesc} role="light" width={520} />
  </Tip>
));
