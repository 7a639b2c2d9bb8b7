/*
 * Plain Node, in which the back end's tests run. The app's own environment imports this file too,
 * for what follows.
 *
 * A worker that has nothing left to do ends at once. Node would first free its memory, hundreds of
 * megabytes, for longer than Jest waits, and Jest would say that the worker "failed to exit
 * gracefully". So where it still says so, something really stays open: `--detectOpenHandles` names it.
 */
process.once('beforeExit', () => process.exit());

module.exports = require('jest-environment-node');
