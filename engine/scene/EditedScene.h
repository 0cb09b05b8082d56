// In a scene that is edited and not played, tools show and change what they stand on.
#pragma once

#include <vector>

class Class;
struct Operation;

namespace EditedScene {

bool isOn();  // until the game ends
void begin();

// What can be called on a component of this class, without the operations of its base.
const std::vector<Operation>& operationsOf(const Class& description);

}  // namespace EditedScene
