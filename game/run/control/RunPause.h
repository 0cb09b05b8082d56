// The pause of a run, and when there is none.
#pragma once

namespace RunPause {

bool begin();  // false when the player cannot pause now
void end();
void standStill();  // the whole fight, until its state is another one than Pause

}  // namespace RunPause
