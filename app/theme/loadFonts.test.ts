/*
 * Tests the font loader against a mocked `registerFace`, so no font file is read. The loader keeps
 * its promise in module scope, so each test takes a fresh copy through `newLoader`, and fake
 * timers drive its wait.
 */
import type { Face } from './registerFace';

const mockRegister = jest.fn<Promise<void>, [Face]>();
jest.mock('./registerFace', () => ({ registerFace: (face: Face) => mockRegister(face) }));

/** As at the start of the app: nothing has been loaded yet. */
const newLoader = () => {
  let load!: () => Promise<void>;
  jest.isolateModules(() => {
    load = jest.requireActual<typeof import('./loadFonts')>('./loadFonts').loadFonts;
  });
  return load;
};

beforeEach(() => {
  jest.useFakeTimers();
  jest.spyOn(console, 'warn').mockImplementation(() => undefined);
});
afterEach(() => {
  jest.useRealTimers();
  jest.restoreAllMocks();
});

test('a face that fails costs only itself, and whoever asks again waits for the same faces', async () => {
  mockRegister.mockImplementation(async ({ name }) => {
    if (name.endsWith('Bold')) throw new Error('damaged');
  });
  const loadFonts = newLoader();
  await Promise.all([loadFonts(), loadFonts()]);
  await loadFonts();
  // Faces outside the everyday set are registered without being awaited; this lets their promises
  // settle before the checks.
  await jest.advanceTimersByTimeAsync(0);
  expect(console.warn).toHaveBeenCalledWith(
    expect.stringContaining('BrandSans-Bold'),
    expect.any(Error),
  );
  const names = mockRegister.mock.calls.map(([{ name }]) => name);
  // Equal sizes mean that three calls registered no name twice.
  expect(new Set(names).size).toBe(names.length);
});

test('the app does not wait for a slow network', async () => {
  // A promise that never settles leaves the loader's 3000 ms timer as the only way out.
  mockRegister.mockImplementation(() => new Promise(() => undefined));
  const started = jest.fn();
  void newLoader()().then(started);
  await jest.advanceTimersByTimeAsync(2999);
  expect(started).not.toHaveBeenCalled();
  await jest.advanceTimersByTimeAsync(1);
  expect(started).toHaveBeenCalled();
});
