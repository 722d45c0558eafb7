export function replaceRelease(from: string, to: string, start: string): void
