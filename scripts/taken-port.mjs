/** What to do when something else listens on a port already. */
export const takenPort = port =>
  `Port ${port} is taken: stop what runs there, or start with PORT=${Number(port) + 10}.`;
