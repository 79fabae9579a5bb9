import { view } from '#kit';
import { LevelRow } from '#prefab/com/pass';
import { SYTrIt } from '#s/m/newAct/shenYu/activity/v/pass/SYTrIt';

export default view(SYTrIt, (self) => <LevelRow self={self} name="SYTrIt" />);
