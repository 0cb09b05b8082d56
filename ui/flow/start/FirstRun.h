// What everybody owns who plays for the first time.
#pragma once

#include <string>

namespace FirstRun {

// Does nothing for whoever has it already. Whoever was interrupted gets the rest.
void grant(const std::string& freeSkills);

}  // namespace FirstRun
