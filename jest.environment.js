const { testEnvironment } = require('jest-expo/jest-preset');

/**
 * A file of tests is one run of the app, and its timers end with it, as they do on a phone: the time
 * limit for restoring the store, the interval that writes it, and whatever the app does again and
 * again. Node would wait for them all.
 */
module.exports = class AppRun extends require(testEnvironment) {
  #timers = [];
  #hasEnded = false;

  async setup() {
    await super.setup();
    for (const name of ['setTimeout', 'setInterval']) {
      const start = this.global[name];
      this.global[name] = (...call) => {
        const timer = start(...call);
        if (this.#hasEnded) timer.close();
        else this.#timers.push(timer);
        return timer;
      };
    }
  }

  async teardown() {
    this.#hasEnded = true;
    for (const timer of this.#timers.splice(0)) timer.close();
    await super.teardown();
  }
};
