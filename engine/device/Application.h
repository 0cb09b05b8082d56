// Pauses, resumes and ends the whole game. Components are told by `onPaused`, `onResumed` and `onQuitting`.
#pragma once

class Application {
 public:
  static void pause();  // the player cannot see the game now; no frames until `resume`
  static void resume();
  static bool isPaused();

  static void quit();  // after this frame
  static bool isQuitting();

  static void reset();
};
