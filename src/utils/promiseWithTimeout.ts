/**
 * Races the promise against a timer and settles as the first of them does; the promise itself is
 * not cancelled.
 */
export async function promiseWithTimeout<Value>(promise: Promise<Value>, milliseconds = 5000) {
  let timer: ReturnType<typeof setTimeout> | undefined;
  const tooLate = new Promise<never>((_, reject) => {
    timer = setTimeout(() => reject(new Error('Request Timeout!')), milliseconds);
  });
  try {
    return await Promise.race([promise, tooLate]);
  } finally {
    // Runs on either outcome, so that no timer outlives the race.
    clearTimeout(timer);
  }
}
