// How much a run gives the player to do. A moment is quiet when the hero is on his way and no enemy is in the picture, nor anything
// to break, take or dodge near him.
//
//   pace.watch();                                                // in each frame
//   print(pace.fighting(), pace.longest.seconds, pace.longest.place);
#pragma once

class Pace {
 public:
  void watch();

  // Shares of the time until the level is won.
  float fighting() const { return m_fighting / std::max(m_time, 1.f); }  // enemies are in the picture
  float quiet() const { return m_quiet / std::max(m_time, 1.f); }

  struct Walk {
    float seconds = 0;
    int road = 0;     // counted from 1
    float place = 0;  // where it began, from the start of that road
  };
  Walk longest;       // without a break
  int longWalks = 0;  // of more than three seconds

 private:
  float m_time = 0, m_fighting = 0, m_quiet = 0;  // seconds
  Walk m_walk;
};
