/*
 * Shows the number of hits with the praise for its grade, and closes itself when no further hit
 * comes in time. A call of init renews the number, the grade, the effects and the closing timer
 * together.
 */
#include "ui/hud/run/ComBo.h"

#include "engine/scene/Class.h"
#include "ui/audio/MusicManager.h"

const Class ComBo::description =
    Class::of<ComBo>("ComBo")
        .FIELDS(ComBo, m_numberAdd, m_listScore, m_listObjectNumberMax, m_objectChange)
        .operation("CloseCombo", &ComBo::CloseCombo);

void ComBo::init(int comboTimes) {
  object().setActive(true);
  m_numberAdd->init(comboTimes);
  RefreshCombo(gradeOf(comboTimes));
  // The close that the previous hit ordered has to go, or it would hide the counter too early.
  cancelCalls("CloseCombo");
  callLater("CloseCombo", getDurationMax());
}

int ComBo::gradeOf(int hits) const {
  // With scores 5, 10 and 20, 12 hits give grade 1. Below the first score the result is -1, which
  // is kNone. The list must be sorted for this search.
  return int(std::ranges::upper_bound(m_listScore, hits) - m_listScore.begin()) - 1;
}

float ComBo::getDurationMax() {
  if (m_effects.empty()) m_effects = object().getAllBelow<UITweenEffectBase>();
  float longest = 0;
  for (const auto& effect : m_effects) {
    longest = std::max(longest, effect->delay + effect->duration);
    effect->Init();
  }
  return longest;
}

void ComBo::RefreshCombo(int index) {
  for (int i = 0; i < int(m_listObjectNumberMax.size()); ++i) m_listObjectNumberMax[i]->setActive(i == index);
  if (m_index == kNone) {
    m_objectChange->setActive(false);
  } else if (index != m_index) {
    m_objectChange->setActive(true);
    MusicManager::PlayOneShotGame("combo", false, index);
  }
  m_index = index;
}

void ComBo::CloseCombo() {
  object().setActive(false);
  m_index = kClosed;
}
