// The managers of the whole game.
#pragma once

namespace ManagerList {

// One after the other. One that fails is logged, and the next ones start all the same.
void start();

}  // namespace ManagerList
