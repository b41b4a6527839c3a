export function triggerLight(): void {}

export function triggerError(): void {}

export function vibrate(): void {}
