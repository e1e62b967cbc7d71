export const galleryRoutes = {}
