/** Wraps a transformer so that any error is rethrown with `message`, and the original error as its `cause`. */
export const named =
  <Args extends unknown[], Result>(message: string, transform: (...args: Args) => Result) =>
  (...args: Args): Result => {
    try {
      return transform(...args);
    } catch (cause) {
      throw new Error(message, { cause });
    }
  };
