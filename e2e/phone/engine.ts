/*
 * Starts the app's engine as a child process and talks with it in lines of JSON, in both
 * directions. Calls to the engine carry a number, under which a promise waits in `calls` until a
 * `result` line settles it. Other lines ask for one of the `hears` functions, whose value or error
 * is sent back if the line had an `id`. When the process ends, whatever still waits is rejected.
 */
import { type ChildProcessWithoutNullStreams, spawn } from 'node:child_process';
import { createInterface } from 'node:readline';

type Hears = Record<string, (...given: never[]) => unknown>;

interface Line {
  id?: number;
  kind: string;
  given: never[];
}

interface Call {
  resolve: (value: never) => void;
  reject: (error: Error) => void;
}

/** One run of the app in the phones' engine, and the JSON to and from it (`native/outside.ts`). */
export class Engine {
  end?: Error;
  private readonly process: ChildProcessWithoutNullStreams;
  private readonly calls = new Map<number | string, Call>();
  private lastCall = 0;
  private isClosed = false;

  constructor(program: string, scripts: string[], hears: Hears, problem: (text: string) => void) {
    this.process = spawn(program, scripts);
    this.process.stderr.on('data', (text) => problem(`The engine: ${text}`));
    this.process.stdin.on('error', () => {});
    this.process.on('error', (error) => problem(`The engine: ${error.message}`));
    this.process.on('exit', (status, signal) => {
      this.end = new Error(`The engine has ended: ${signal ?? status}`);
      if (!this.isClosed) problem(this.end.message);
      for (const { reject } of this.calls.values()) reject(this.end);
    });

    const hear = async (line: string) => {
      // If the engine was stopped while it was writing, its last line is incomplete.
      if (this.isClosed) return;
      const { id, kind, given } = JSON.parse(line) as Line;
      // A result is no request: `given` holds the number of the call and its value.
      if (kind === 'result') return this.settle(...(given as unknown as [number, unknown]));
      try {
        const value = await hears[kind](...given);
        // JSON leaves out `undefined`, so a function without a value answers `null`.
        if (id) this.send({ answers: id, value: value ?? null });
      } catch (error) {
        const { cause, message } = error as Error;
        if (id) this.send({ answers: id, error: String(cause ?? message) });
        else problem(`${kind}: ${message}`);
      }
    };
    const lines = createInterface({ input: this.process.stdout, crlfDelay: Infinity });
    lines.on('line', (line) => void hear(line));
  }

  private send(message: object): void {
    this.process.stdin.write(`${JSON.stringify(message)}\n`);
  }

  /** Runs one of the engine's `remote` functions without waiting for it to end. */
  tell = (call: string, ...given: unknown[]) => this.send({ call, given });

  /** The same, but waits for the result. */
  call<Result>(call: string, ...given: unknown[]): Promise<Result> {
    const id = this.newNumber();
    this.send({ id, call, given });
    return this.resultOf(id);
  }

  newNumber = () => (this.lastCall += 1);

  resultOf = <Result>(id: number | string) =>
    new Promise<Result>((resolve, reject) => {
      // After the end no result can arrive, so a late call fails at once instead of waiting
      // forever.
      if (this.end) reject(this.end);
      else this.calls.set(id, { resolve, reject });
    });

  settle(id: number | string, value: unknown): void {
    this.calls.get(id)?.resolve(value as never);
    this.calls.delete(id);
  }

  close(): void {
    // Set before the kill, so that the exit it causes is not reported as a problem.
    this.isClosed = true;
    this.process.kill();
  }
}
