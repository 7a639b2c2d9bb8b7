const PAUSE_MILLIS = 5000;

/** Repeats until the code has loaded: what it draws can wait, and a failure would end the whole app. */
export async function loadPatiently<Module>(load: () => Promise<Module>): Promise<Module> {
  for (;;) {
    try {
      return await load();
    } catch {
      await new Promise((resolve) => setTimeout(resolve, PAUSE_MILLIS));
    }
  }
}
