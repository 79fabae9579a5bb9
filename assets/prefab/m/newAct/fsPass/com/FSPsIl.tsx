import { view } from '#kit';
import { LevelRow } from '#prefab/com/pass';
import { FsPsll } from '#s/m/newAct/fsPass/v/FsPsll';

export default view(FsPsll, (self) => <LevelRow self={self} name="FSPsIl" horizontal />);
