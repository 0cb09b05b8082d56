// The state of the run. Heroes, enemies, skills and obstacles advance only while it is Running.
//
//   if (Master::GameState() != GameState::Running) return;
//   Master::GameState(GameState::Pause);
#pragma once

#include "engine/base/Global.h"
#include "engine/base/Names.h"

enum class GameState {
  None,
  Start,  // the scene is being built
  Pause,
  Running,
  Die,     // the hero has died, and the camera watches
  Resume,  // never entered
  LevelComplete,
};
const Names& names(GameState);

class Master {
 public:
  static ::GameState GameState() { return *s_state; }
  static void GameState(::GameState state);  // several fingers and short steps are for the run alone
  static bool IsGameRun() { return *s_state == GameState::Running; }

  // What a panel goes back to when it has paused the run for a question.
  static ::GameState PreGameState();
  static void PreGameState(::GameState state);

  // These write the value alone.
  static void SetState(::GameState state) { *s_state = state; }
  static void SetPreState(::GameState state) { *s_preState = state; }

 private:
  static inline Global<::GameState> s_state{::GameState::None}, s_preState{::GameState::Pause};
};
