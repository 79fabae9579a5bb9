import { art, Btn, Text, view } from '#kit';
import { Popup } from '#prefab/com/popup';
import { XZSZ } from '#s/m/newAct/sggz/v/XZSZ';

const PLACES = [1, 2, 3, 4, 5, 6].map((point) => ({
  point,
  x: (((point - 1) % 3) - 1) * 134,
  y: point < 4 ? 66 : -66,
}));

export default view(XZSZ, (self) => (
  <Popup self={self} name="XZSZ" size={[520, 520]} title="指定点数" gap={12}>
    <Text role="caption" text="消耗1枚如意骰，按所选点数前行" />
    <node size={[430, 270]}>
      <sprite name="frame" node={self.frame} src={art('cell-chosen')} size={[126, 126]} active={false} />
      {PLACES.map(({ point, ...place }) => (
        <sprite
          name={`point${point}`}
          node={self.points[point - 1]}
          src={`i/m/newAct/sggz/die-${point}`}
          size={[104, 104]}
          {...place}
        />
      ))}
    </node>
    <Btn name="confirmPoint" text="投掷" onTap={self.confirm} />
  </Popup>
));
