/*
 * Takes its texts, slider, figure and music as fields, fills in the damages once, and passes the
 * operations on.
 */
#include "app/arena/panels/PausePanel.h"

#include "engine/base/Format.h"
#include "engine/scene/Class.h"

const Class PausePanel::description =
    Class::of<PausePanel, PopUp>("PausePanel")
        .field("hero", &PausePanel::hero)
        .field("damages", &PausePanel::damages)
        .field("figure", &PausePanel::figure)
        .field("music", &PausePanel::music)
        .field("volume", &PausePanel::volume)
        .operation("OnStrike", &PausePanel::OnStrike)
        .operation("OnVolume", &PausePanel::OnVolume);

void PausePanel::onCreated() {
  // Text i belongs to blow i, so both lists must have the same order.
  for (std::size_t i = 0; i < damages.size(); ++i)
    damages[i]->setText(fillIn(damages[i]->text(), hero->blows.at(i).damage));
}

void PausePanel::onEnabled() {
  // Read anew each time the panel is shown, so the slider starts at the volume in use.
  volume->setValue(music->volume());
}

void PausePanel::OnStrike(const std::string& state) {
  figure->play(state);
}

void PausePanel::OnVolume(float loudness) {
  music->setVolume(loudness);
}
