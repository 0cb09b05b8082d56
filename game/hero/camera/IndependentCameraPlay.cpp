/*
 * Shows one clip in place of the main camera and then removes its own object. Init takes the lead
 * over the hero, turns the main camera off and raises the flag; onLateFrame watches the clip, and
 * end undoes all of this.
 */
#include "game/hero/camera/IndependentCameraPlay.h"

#include "engine/animation/ClipPlayer.h"
#include "engine/render/Camera.h"
#include "engine/scene/Class.h"
#include "game/hero/camera/CameraFollow.h"
#include "game/hero/control/PlayerControl.h"
#include "game/run/control/Master.h"
#include "ui/hud/run/GameRunUI.h"

const Class IndependentCameraPlay::description =
    Class::of<IndependentCameraPlay>("IndependentCameraPlay").field("anim", &IndependentCameraPlay::anim);

void IndependentCameraPlay::Init(const std::string& clip, const GraphVariable<bool>& flag) {
  // This check comes first, so a wrong name throws before the lead or the main camera has been
  // touched.
  if (!anim->state(clip)) {
    object().destroy();
    throw std::runtime_error("there is no shot \"" + clip + "\"");
  }
  PlayerControl::instance->lead.take(Leader::Shot, *this, [this] { end(); });
  CameraFollow::instance->cam.at(0)->object().setActive(false);
  boneName = clip;
  anim->state(clip).setSpeed(1);
  anim->pose(clip);  // the present picture shows it already
  anim->play(clip);
  isCameraAnimPlaying = flag;
  isCameraAnimPlaying.set(true);
  GameRunUI::clearView(true);
}

void IndependentCameraPlay::onLateFrame() {
  if (boneName.empty()) return;
  bool isPaused = Master::GameState() == GameState::Pause;
  // A pause keeps the shot and only sets its speed to 0; any other state outside the run ends it.
  if (!anim->isPlaying(boneName) || !(Master::IsGameRun() || isPaused)) return end();
  anim->state(boneName).setSpeed(isPaused ? 0 : 1);
}

void IndependentCameraPlay::end() {
  boneName.clear();
  CameraFollow::instance->cam.at(0)->object().setActive(true);
  PlayerControl::instance->lead.giveBack(Leader::Shot, *this);
  isCameraAnimPlaying.set(false);
  GameRunUI::clearView(false);
  object().destroy();
}
