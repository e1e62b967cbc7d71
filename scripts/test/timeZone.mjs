const hoursPastNoon = new Date().getUTCHours() - 12

/**
 * The zone of tests, platform and browsers: the one where it is noon now. So no test meets midnight, and "today"
 * holds the same demo data at whatever hour they run. TEST_TZ=Asia/Shanghai chooses another.
 */
export const TEST_ZONE = process.env.TEST_TZ || `Etc/GMT${hoursPastNoon < 0 ? '' : '+'}${hoursPastNoon}`
