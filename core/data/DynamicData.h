// Four numbers that measure the present run.
#pragma once

struct DynamicData {
  static inline float RunTime = 0, RunDistance = 0, RunScore = 0, UsePropTime = 0;
  static void Clear() { RunTime = RunDistance = RunScore = UsePropTime = 0; }
};
