/**
 * The platform codes an area by its six national digits: "01" for the country, then three digits a level,
 * so that a child's code begins with its parent's: 330106 is 01033001006. The national digits, as a number,
 * are the id of a province or city.
 */
export const COUNTRY = '01'

export const areaCode = (adcode: string): string =>
  COUNTRY + adcode.replace(/(00)+$/, '').replace(/../g, pair => `0${pair}`)
