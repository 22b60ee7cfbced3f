/**
 * A shell and the screen inside it gain focus together, and may ask the same thing: they share one
 * request. Only questions of the same moment are joined, so no answer is older than its question.
 */
export function askedOnce<Args extends unknown[], T>(call: (...args: Args) => Promise<T>) {
  const justAsked = new Map<string, Promise<T>>();
  return (...args: Args) => {
    const question = JSON.stringify(args);
    const answer = justAsked.get(question) ?? call(...args);
    justAsked.set(question, answer);
    void Promise.resolve().then(() => justAsked.delete(question));
    return answer;
  };
}
