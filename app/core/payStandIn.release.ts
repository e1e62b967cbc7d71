/** A release has no stand-in for payment apps: without the real one the payment fails. */
export const payStandIn: typeof import('./payStandIn').payStandIn = async () => ({ errCode: -1 })
