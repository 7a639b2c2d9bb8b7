const { testEnvironment } = require('jest-expo/jest-preset');

require('./jest.worker');

/**
 * Ends all timers with their test file, as a phone does with the app: the time limit for restoring
 * the store, the interval that writes it, and everything that the app repeats. Otherwise Node would
 * wait for them.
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
