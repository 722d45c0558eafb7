/** The tiles of the course list, by course, while it is open. */
export const chooseCourse = new Map<number, { initData(course: number): void }>()
