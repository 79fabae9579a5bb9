import { view } from '#kit';
import { AwardPopup } from '#prefab/com/timedAward';
import { RAward } from '#s/m/rahi/v/RAward';

export default view(RAward, (self) => <AwardPopup self={self} name="RAward" />);
