/** The message for a port that something else is using. */
export const takenPort = port =>
  `Port ${port} is taken: stop what runs there, or start with PORT=${Number(port) + 10}.`;
