import { view } from '#kit';
import { ExtensionPage } from '#prefab/com/skinPage';
import { SknExtUp } from '#s/com/v/SknExtUp';

export default view(SknExtUp, (self) => <ExtensionPage self={self} />);
