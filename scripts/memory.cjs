const { totalmem } = require('node:os')

/** Bytes that may be used here: a container may have less than its machine. */
exports.memory = Math.min(totalmem(), process.constrainedMemory() || Infinity)
