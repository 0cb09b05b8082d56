// The publisher's own services. So far nothing of them has to be started.
#pragma once

class ZLQSDK {
 public:
  static void Init() {}
};
