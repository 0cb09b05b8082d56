// A figure with one arm, for tests that play clips. It notes the events of its clips.
#pragma once

#include "engine/base/Numbers.h"
#include "tests/support/ContentFolder.h"
#include "tests/support/EngineTest.h"

struct Puppet : Component {
  static const Class description;
  void Strike(int strength) { Journal::note("strike " + std::to_string(strength)); }
  void Step() { Journal::note("step"); }
  void Vanish() { object().destroyNow(); }
  void ForgetClips();
  float glow() const { return m_glow; }
  void setGlow(float glow) { m_glow = glow; }

 private:
  float m_glow = 0.25f;
};

struct PuppetTest : EngineTest {
  PuppetTest();
  // How the arm is turned about z, from -180 to 180.
  float turn() const { return std::remainder(arm.localEuler().z, 360.f); }

  ContentFolder content;
  Object& figure = Object::createInactive("figure");
  Object& arm = Object::create("Arm", &figure);
  Puppet& puppet = figure.add<Puppet>();
};
