// What players get, for a test that looks at the game's own files or plays with them.
#pragma once

#include "engine/scene/Project.h"
#include "engine/storage/Resources.h"

struct GameContent {
  GameContent() {
    Resources::addOwnFolders();
    Project::load();
  }
  ~GameContent() { Resources::forgetFolders(); }
};
