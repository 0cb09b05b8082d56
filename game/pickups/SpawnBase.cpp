// Describes what may appear at a place. Templates can carry it; nothing reads it.
#include "engine/scene/Class.h"
#include "leveldata/records/SpawnType.h"

class SpawnBase final : public Component {
 public:
  static const Class description;

  SpawnType type = SpawnType::Boss1;
  int spawnID = 1;
  float duration = 0, showRate = 1;
};

const Class SpawnBase::description =
    Class::of<SpawnBase>("SpawnBase").FIELDS(SpawnBase, type, spawnID, duration, showRate);
