// Every notion of time that the game knows. All of it can be set, so that a test steps hours in a moment.
#pragma once

#include <cstdint>

namespace Clock {

constexpr float kFixedStep = 0.02f;    // also the frame rate the game is made for: 50 a second
constexpr float kLongestFrame = 0.1f;  // what a measured frame counts at most

// Game time, stretched by the scale. Inside a fixed step `delta` is that step.
float delta();
double now();  // seconds since start
int frame();   // frames since start
float scale();
void setScale(float scale);  // 0 stands still

// Real time since process start, untouched by the scale.
double realTime();
float realDelta();

// Local wall clock in ticks of 100 ns since the first day of year 1.
constexpr std::int64_t kTicksPerSecond = 10'000'000;
std::int64_t wallTicks();
void setWallTicks(std::int64_t ticks);  // runs on from there
void followWallClock();                 // the device's own again

int fixedStep();  // how many there were

// For the frame loop.
void beginFrame(float realSeconds);
void beginFixedStep();
void endFixedStep();
void restart();

}  // namespace Clock
