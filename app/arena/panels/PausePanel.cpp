#include "app/arena/panels/PausePanel.h"

#include "engine/scene/Class.h"

const Class PausePanel::description = Class::of<PausePanel, PopUp>("PausePanel")
                                          .field("figure", &PausePanel::figure)
                                          .field("music", &PausePanel::music)
                                          .field("volume", &PausePanel::volume)
                                          .operation("OnStrike", &PausePanel::OnStrike)
                                          .operation("OnVolume", &PausePanel::OnVolume);

void PausePanel::onEnabled() {
  volume->setValue(music->volume());
}

void PausePanel::OnStrike(const std::string& state) {
  figure->play(state);
}

void PausePanel::OnVolume(float loudness) {
  music->setVolume(loudness);
}
