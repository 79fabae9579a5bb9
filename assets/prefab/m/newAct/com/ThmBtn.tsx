import { Text, tappable, use, view } from '#kit';
import { EntranceFace } from '#prefab/m/main/parts';
import { TimeDw } from '#s/com/TimeDw';
import { ThmBtn } from '#s/m/activy/v/ThmBtn';

export default view(ThmBtn, (self) =>
  tappable(
    <EntranceFace name="ThmBtn" icon={self.icon} label={self.caption}>
      <Text
        ref={self.timeLb}
        role="count"
        fontSize={16}
        color="#6cf08a"
        y={-42}
        with={[use(TimeDw, { ref: self.countdown })]}
      />
    </EntranceFace>,
    { onTap: self.open },
  ),
);
