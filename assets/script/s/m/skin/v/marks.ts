/** The seal that says whether a thing is activated. */
export const activeMark = (isActive: boolean) => (isActive ? 'i/com/b/img_yijihuo' : 'i/com/b/img_weijihuo');
