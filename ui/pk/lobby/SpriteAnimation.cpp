/*
 * Plays the search for an opponent as a run of changing portraits. Each flip shows the next one
 * and adds to startTime, until that passes EndTime. Then end has PKMatchPanel draw the opponent,
 * stops on his portrait and reports the success to the panel.
 */
#include "ui/pk/lobby/SpriteAnimation.h"

#include "engine/animation/Motion.h"
#include "engine/base/Clock.h"
#include "engine/scene/Class.h"
#include "engine/ui/Text.h"
#include "ui/audio/MusicManager.h"
#include "ui/pk/lobby/PKMatchPanel.h"

const Class SpriteAnimation::description =
    Class::of<SpriteAnimation, ImageFrames>("SpriteAnimation")
        .FIELDS(SpriteAnimation, maxTime, EndTime)
        .OPERATIONS(SpriteAnimation, Play, Pause, Resume, Stop, Rewind);

void SpriteAnimation::onEnabled() {
  // A random head start makes searches differ in length: from 8 there is less left to EndTime than
  // from 1.
  startTime = float(Random::range(1, 9));
}

void SpriteAnimation::Play() {
  // Keeps a second call from starting the sound again.
  if (IsPlaying) return;
  IsPlaying = true;
  MusicManager::PKMatch1();
}

void SpriteAnimation::Stop() {
  mCurFrame = 0;
  SetSprite(mCurFrame);
  IsPlaying = false;
}

void SpriteAnimation::Rewind() {
  Stop();
  Play();
}

void SpriteAnimation::SetSpriteAnimation() {
  mCurFrame = (mCurFrame + 1) % FrameCount();
  SetSprite(mCurFrame);
}

void SpriteAnimation::flip() {
  PKMatchPanel& panel = *PKMatchPanel::instance;
  panel.matchText->setText("匹配中");
  SetSpriteAnimation();
  panel.EnemyTextAnimation();
  startTime += Clock::delta() * 5;
  if (EndTime < startTime) end();
}

void SpriteAnimation::end() {
  PKMatchPanel& panel = *PKMatchPanel::instance;
  MusicManager::StopGame();
  MusicManager::PKMatch2();
  panel.matchText->setText("匹配成功");
  IsPlaying = false;
  // The index of the drawn opponent serves as the frame of his portrait.
  mCurFrame = panel.RandomSelectEnemyIndex();
  SpriteScaleAnimation();
  SetSprite(mCurFrame);
  panel.MatchSuccess();
}

Routine SpriteAnimation::SpriteScaleAnimation() {
  // The swings around full size get smaller and end exactly on it.
  for (float scale : {1.3f, 0.8f, 1.2f, 0.9f, 1.1f, 1.0f})
    co_await Motion::scale(object(), Vec3(scale), 0.1f);
}
