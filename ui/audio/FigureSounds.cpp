// Sounds that a figure carries. The rules play theirs by keys, through the `MusicManager`, and read none of these.
#include "engine/audio/Sound.h"
#include "engine/scene/Class.h"

class ModelSoundControl final : public Component {
 public:
  static const Class description;
  Asset<Sound> selectSnd, upgradeSnd, maxLevelSnd, jumpSnd, hurtSnd, flySnd, resurrectSnd;
};
const Class ModelSoundControl::description =
    Class::of<ModelSoundControl>("ModelSoundControl")
        .FIELDS(
            ModelSoundControl, selectSnd, upgradeSnd, maxLevelSnd, jumpSnd, hurtSnd, flySnd, resurrectSnd);

class SelectRoleSound final : public Component {
 public:
  static const Class description;
  Asset<Sound> selectSound;
};
const Class SelectRoleSound::description =
    Class::of<SelectRoleSound>("SelectRoleSound").field("selectSound", &SelectRoleSound::selectSound);
