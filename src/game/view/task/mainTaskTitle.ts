/** "3.招募员工.2" gives "招募员工": what stands between the first point and the next. */
export const mainTaskTitle = (desc: string) => desc.split('.')[1] ?? desc;
