// A payment over a running fight pauses it until there is an answer.
#pragma once

class WQUIInterface;

class PaymentPause {
 public:
  void begin(WQUIInterface& fight, int scene);
  void end(WQUIInterface& fight, int scene);  // another scene than at the beginning runs on

 private:
  int m_scene = 0;  // whose fight it has paused; 0 for none
};
