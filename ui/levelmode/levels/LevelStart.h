// The way into a level, for whatever offers one.
#pragma once

namespace LevelStart {

int next();             // the one after the last that was won
void offer(int level);  // opens the panel that tells of it and starts it
void enter(int level);  // from any panel

}  // namespace LevelStart
