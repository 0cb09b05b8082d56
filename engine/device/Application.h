// The life of the whole process. Components hear of it through `onPaused`, `onResumed` and `onQuitting`.
#pragma once

class Application {
 public:
  static void pause();  // out of sight: no frames until it resumes
  static void resume();
  static bool isPaused();

  static void quit();  // the present frame is the last one
  static bool isQuitting();

  static void reset();
};
