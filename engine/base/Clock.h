// Game time, real time and the wall clock. A test can set all of them, and so it passes hours in a moment.
#pragma once

#include <cstdint>

namespace Clock {

constexpr float kFixedStep = 0.02f;    // seconds; the game is made for as many frames: 50 a second
constexpr float kLongestFrame = 0.1f;  // seconds; a frame that took longer counts as this

// Game time, stretched by the scale. Inside a fixed step `delta` is the length of that step.
float delta();
double now();  // seconds since start
int frame();   // frames since start
float scale();
void setScale(float scale);  // at 0 game time stands still

// Real time since process start, untouched by the scale.
double realTime();
float realDelta();

// Local wall clock in ticks of 100 ns since the first day of year 1.
constexpr std::int64_t kTicksPerSecond = 10'000'000;
std::int64_t wallTicks();
std::int64_t utcTicks();                // the same in UTC: it goes on evenly when summer time begins or ends
void setWallTicks(std::int64_t ticks);  // the clock runs on from there, in the same time zone
void setZone(std::int64_t ticks);       // local time minus UTC, as after a journey
void followWallClock();                 // back to the device's own clock

int fixedStep();  // fixed steps since start

// The frame loop calls these.
void beginFrame(float realSeconds);
void beginFixedStep();
void endFixedStep();
void restart();

}  // namespace Clock
