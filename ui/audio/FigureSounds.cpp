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
        .field("selectSnd", &ModelSoundControl::selectSnd)
        .field("upgradeSnd", &ModelSoundControl::upgradeSnd)
        .field("maxLevelSnd", &ModelSoundControl::maxLevelSnd)
        .field("jumpSnd", &ModelSoundControl::jumpSnd)
        .field("hurtSnd", &ModelSoundControl::hurtSnd)
        .field("flySnd", &ModelSoundControl::flySnd)
        .field("resurrectSnd", &ModelSoundControl::resurrectSnd);

class SelectRoleSound final : public Component {
 public:
  static const Class description;
  Asset<Sound> selectSound;
};
const Class SelectRoleSound::description =
    Class::of<SelectRoleSound>("SelectRoleSound").field("selectSound", &SelectRoleSound::selectSound);
