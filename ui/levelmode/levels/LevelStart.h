// The way into a level, for whatever offers one.
#pragma once

namespace LevelStart {

int next();             // the one after the last that was won
void enter(int level);  // from any panel

}  // namespace LevelStart
