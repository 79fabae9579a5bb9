/** Where every test's game begins: a Wednesday noon in Beijing, far from the turn of a day, a week or a month. */
export const START_TIME = Date.parse('2025-06-11T12:00+08:00');
