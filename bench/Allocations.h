// Counts how often the process asks for memory. In steady play it should never do so.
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

  static long count();

 private:
  long m_before;
};
