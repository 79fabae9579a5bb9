/*
 * Wraps the medal page in a node run by MedalP and binds the page's MedalUI to it, so that MedalP
 * can reach the page directly.
 */
import { place, use, view } from '#kit';
import { MedalP } from '#s/m/medal/v/MedalP';
import { MedalUI } from '#s/m/medal/v/MedalUI';
import page from './Medal';

export default view(
  MedalP,
  (self) => <node name="MedalP">{place(page, { with: [use(MedalUI, { ref: self.page })] })}</node>,
  {
    BtnStrs: '勋章',
  },
);
