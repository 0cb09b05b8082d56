// How often the process has asked for memory: steady play should not.
//
//   Allocations before;
//   for (auto _ : state) Engine::step(0.02f);
//   state.counters["allocations"] = before.perRound(state);
#pragma once

#include <benchmark/benchmark.h>

class Allocations {
 public:
  Allocations() : m_before(count()) {}
  double perRound(const benchmark::State& state) const {
    return double(count() - m_before) / double(state.iterations());
  }

 private:
  static long count();
  long m_before;
};
