/** Closes a socket for good. Android cannot close one that is still connecting, so that one closes once it opens. */
export const closeSocket = (socket: WebSocket): void => {
  socket.onopen = () => socket.close()
  socket.close()
}
