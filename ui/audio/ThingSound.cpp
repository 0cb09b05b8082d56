// Put on a thing, this plays a sound of the table when the thing appears. An `AudioSource` would be heard also when the player
// has switched sounds off.
//
//   <ThingSound key="BreakGlass"/>
#include "engine/scene/Class.h"
#include "ui/audio/MusicManager.h"

class ThingSound final : public Component {
 public:
  static const Class description;
  std::string key;
  int index = 0;

  void onEnabled() override { MusicManager::PlayOneShotGame(key, false, index); }
};
const Class ThingSound::description = Class::of<ThingSound>("ThingSound").FIELDS(ThingSound, key, index);
