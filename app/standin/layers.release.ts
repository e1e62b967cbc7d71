export const standInLayers = []
