/** Movements run beside the interface thread, where the platform can do that. */
export const useNativeDriver = true
