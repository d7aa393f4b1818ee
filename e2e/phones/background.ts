/** After this many milliseconds without a call the app is taken to have loaded everything. */
const QUIET = 40;

const never = new Promise<never>(() => {});

/** Follows the app's calls and timers. On a phone they end with the app; here they would run on into the next test file. */
export function watchBackground(onAnswer: (answer: Response) => void) {
  const {fetch: send, setTimeout: later, setInterval: repeat} = globalThis;
  const timers = new Set<NodeJS.Timeout>();
  let isOver = false;
  let calls = 0;
  let lastAnswer = 0;

  const kept =
    (start: typeof later | typeof repeat) =>
    (...timer: Parameters<typeof later>) => {
      if (isOver) return undefined;
      const handle = start(...timer);
      timers.add(handle);
      return handle;
    };

  async function fetch(...call: Parameters<typeof send>) {
    calls++;
    try {
      const answer = await send(...call);
      onAnswer(answer);
      return answer;
    } finally {
      calls--;
      lastAnswer = Date.now();
      if (isOver) await never;
    }
  }

  Object.assign(globalThis, {fetch, setTimeout: kept(later), setInterval: kept(repeat)});

  const pause = () => new Promise(resolve => later(resolve, QUIET));
  return {
    /** Resolves once every call has been answered and the app sends no more. */
    async quiet() {
      do await pause();
      while (calls > 0 || Date.now() - lastAnswer < QUIET);
    },
    async end() {
      await this.quiet();
      isOver = true;
      timers.forEach(clearTimeout);
    },
  };
}
