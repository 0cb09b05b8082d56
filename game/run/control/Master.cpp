/*
 * Changes the state of the run together with what hangs on it: multi-touch and short steps are on
 * only while Running, and every state but Pause ends a standstill. The state to go back to is
 * stored apart and touches none of this.
 */
#include "game/run/control/Master.h"

#include "core/log/OstrunLog.h"
#include "engine/Engine.h"
#include "engine/input/Input.h"
#include "engine/scene/Standstill.h"

const Names& names(GameState) {
  static const Names table{
      {"None", GameState::None},
      {"Start", GameState::Start},
      {"Pause", GameState::Pause},
      {"Running", GameState::Running},
      {"Die", GameState::Die},
      {"Resume", GameState::Resume},
      {"LevelComplete", GameState::LevelComplete},
  };
  return table;
}

namespace {

std::string nameOf(GameState state) {
  return *names(state).nameOf(int(state));
}

}  // namespace

void Master::GameState(::GameState state) {
  *s_state = state;
  // Pause leaves a standstill alone, so one may begin shortly before or after the change to Pause.
  if (state != ::GameState::Pause) Standstill::end();
  Input::setMultiTouch(state == ::GameState::Running);
  Engine::setShortSteps(state == ::GameState::Running);
}

::GameState Master::PreGameState() {
  OstrunLog::Log("get preGameState:" + nameOf(*s_preState));
  return *s_preState;
}

void Master::PreGameState(::GameState state) {
  // The log shows the value that is about to be replaced.
  OstrunLog::Log("set preGameState:" + nameOf(*s_preState));
  *s_preState = state;
}
