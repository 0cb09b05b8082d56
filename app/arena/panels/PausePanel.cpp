#include "app/arena/panels/PausePanel.h"

#include "engine/scene/Class.h"
#include "engine/storage/Preferences.h"

const Class PausePanel::description = Class::of<PausePanel, PopUp>("PausePanel")
                                          .field("figure", &PausePanel::figure)
                                          .field("music", &PausePanel::music)
                                          .field("volume", &PausePanel::volume)
                                          .operation("OnStrike", &PausePanel::OnStrike)
                                          .operation("OnVolume", &PausePanel::OnVolume);

namespace {

constexpr const char* kVolumeKey = "ArenaMusicVolume";
constexpr float kUsualVolume = 0.6f;

}  // namespace

float PausePanel::storedVolume() {
  return Preferences::getFloat(kVolumeKey, kUsualVolume);
}

void PausePanel::open() {
  PopUp::open();
  volume->setValue(storedVolume());
}

void PausePanel::OnStrike(const std::string& state) {
  figure->play(state);
}

void PausePanel::OnVolume(float loudness) {
  music->volume = loudness;
  Preferences::setFloat(kVolumeKey, loudness);
}
