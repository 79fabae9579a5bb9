/*
 * Gives Zszz an empty node and four comma-joined tab captions.
 */
import { view } from '#kit';
import { Zszz } from '#s/m/newAct/zszz/v/Zszz';

const TABS = ['我的比赛', '战区', '战报', '赛历'];

export default view(Zszz, () => <node name="Zszz" />, { BtnStrs: TABS.join() });
