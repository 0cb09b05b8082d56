/*
 * Registers the test figure under the names that clip files use, and writes a set of clips for it.
 * A clip reaches the figure through these names alone: a part's attribute sets the glow field, and
 * an event's call runs an operation, with its argument in brackets as in Strike(3).
 */
#include "tests/engine/animation/Puppet.h"

#include "engine/animation/Animator.h"
#include "engine/animation/ClipPlayer.h"

const Class Puppet::description =
    Class::of<Puppet>("Puppet")
        .field("glow", &Puppet::glow, &Puppet::setGlow)
        .operation("Strike", &Puppet::Strike)
        .operation("Step", &Puppet::Step)
        .operation("Vanish", &Puppet::Vanish)
        .operation("ForgetClips", &Puppet::ForgetClips);

// The clip "Last" calls this at 0.1 while it is itself playing, so its player loses the clips in
// the middle of handling their event.
void Puppet::ForgetClips() {
  if (Ref<ClipPlayer> player = object().get<ClipPlayer>()) player->setClips(nullptr);
  if (Ref<Animator> animator = object().get<Animator>()) animator->setController(nullptr);
  Resources::releaseUnused();
}

PuppetTest::PuppetTest() {
  // A turn that differs from 0 and from each pose below, so that the arm at rest can be told from
  // a posed one.
  arm.setLocalEuler({0, 0, 10});
  content.write("Clips/Puppet.xml", R"xml(
    <clips>
      <clip name="Walk" wrap="Loop">
        <pose at="0" ease="Linear"><part path="Arm" rotation="0 0 0"/></pose>
        <pose at="1" ease="Linear"><part path="Arm" rotation="0 0 100"/></pose>
        <event at="0" call="Step"/>
      </clip>
      <clip name="Hit">
        <pose at="0.5" ease="Linear"><part path="Arm" rotation="0 0 60" position="0 1 0"/></pose>
        <rest at="1" ease="Linear"/>
        <event at="0.5" call="Strike(3)"/>
        <event at="1" call="Step"/>
      </clip>
      <clip name="Glow">
        <pose at="0"><part Puppet.glow="1"/></pose>
      </clip>
      <clip name="Last">
        <pose at="0"><part path="Arm" rotation="0 0 90"/></pose>
        <event at="0.1" call="ForgetClips"/>
        <event at="0.2" call="Step"/>
        <event at="0.3" call="Vanish"/>
        <event at="0.4" call="Step"/>
      </clip>
    </clips>)xml");
}
