// The log of a player's game, in his folder: "game.log", and what stood there before in "game-before.log". The two never
// take more than two megabytes. A disk that is full or cannot be written costs lines, but never the game.
#pragma once

namespace LogFile {

void open();  // from now on, the terminal shows warnings and errors only
void close();

}  // namespace LogFile
