// The times of a contest in which shots are free: one opens it, and a golden one follows when the leader of a shoal is caught.
#pragma once

class Frenzies {
 public:
  void begin();
  void beginGolden();
  void advance(float seconds);

 private:
  float m_left = 0, m_goldenLeft = 0;  // seconds
};
