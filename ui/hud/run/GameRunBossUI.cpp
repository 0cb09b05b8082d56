/*
 * Drives the boss's health bar, the banner before the fight and the pointing hand. ShowBossTips
 * hides the bar and stores a callback, which the banner's motions reach through showBossCallback;
 * Show then brings the bar up full. After that, RefreshBlood lowers the bar and shakes the frame
 * at each hit.
 */
#include "ui/hud/run/GameRunBossUI.h"

#include "core/data/GameDataManager.h"
#include "core/saved/Saved.h"
#include "engine/base/Format.h"
#include "engine/scene/Class.h"
#include "ui/audio/MusicManager.h"
#include "ui/hud/pieces/PopUps.h"

const Class GameRunBossUI::description =
    Class::of<GameRunBossUI>("GameRunBossUI")
        .FIELDS(
            GameRunBossUI, m_sliderBoss, m_objectBossShake, m_strength, m_vibrato, m_randomness, m_Fduration,
            m_animatorTips, m_textWave, m_stringWaveFormat, m_objectBossFinger, m_objectBossFinger1)
        .OPERATIONS(GameRunBossUI, PlayBossTips, HideBossTips, showBossCallback);

namespace {

constexpr int kEndless = -1;  // in place of the level

Saved<int> isKnown{"game_run_boss_ui_first_time", Store::Scrambled};

bool isEndless() {
  return GameDataManager::getVali(G_DataType::Game_Level) == kEndless;
}

}  // namespace

bool GameRunBossUI::m_isFirstTime() const {
  return isKnown == 0;
}
void GameRunBossUI::m_isFirstTime(bool value) {
  // The saved value is the reverse of the answer: 0, also the value before anything is saved,
  // means first time.
  isKnown = value ? 0 : 1;
}

void GameRunBossUI::Show(int maxBlood) {
  object().setActive(true);
  m_objectBossFinger->setActive(false);
  m_sliderBoss->object().setActive(true);
  init(maxBlood);
}

void GameRunBossUI::init(int maxBlood) {
  m_sliderBoss->setMaximum(maxBlood);
  // The bar jumps to full instead of running up from where the last boss left it.
  m_sliderBoss->jumpTo(maxBlood);
}

// An offer in the middle of the fight has hidden the bar.
void GameRunBossUI::RefreshBlood(int blood) {
  object().setActive(true);
  // A shake cut short leaves the frame off its place. It goes home first, because the position is
  // read again below as the new home; otherwise quick hits would make the frame wander.
  if (m_tweenShake.isRunning()) m_objectBossShake->setLocalPosition(m_home);
  m_tweenShake.stop();
  // At 0 the bar vanishes at once, without a last run or shake.
  m_sliderBoss->object().setActive(blood >= 1);
  if (blood < 1) return;
  m_sliderBoss->runTo(blood, m_Fduration);
  m_home = m_objectBossShake->localPosition();
  m_tweenShake = Motion::shakePosition(*m_objectBossShake, m_Fduration, m_strength, m_vibrato, m_randomness);
}

void GameRunBossUI::ShowBossTips(const Callback<>& callback) {
  object().setActive(true);
  m_objectBossFinger->setActive(false);
  m_sliderBoss->object().setActive(false);
  // Stored before the banner starts, as its motions call it.
  m_callback = callback;
  // Waves count from 0 inside and from 1 on the screen: index 2 reads as 3. Outside the endless
  // mode the text is empty.
  m_textWave->setText(isEndless() ? fillIn(m_stringWaveFormat, *s_bossIndex + 1) : "");
  PopUps::replay(*m_animatorTips);
}

void GameRunBossUI::ShowBossFinger(bool isShow, Vec3 position) {
  m_objectBossFinger->setActive(isShow);
  if (!isShow) return;
  m_objectBossFinger1->setPosition(PopUps::onHud(position));
}

void GameRunBossUI::PlayBossTips() {
  MusicManager::PlayBossTips();
}
