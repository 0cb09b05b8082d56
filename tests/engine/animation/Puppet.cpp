#include "tests/engine/animation/Puppet.h"

const Class Puppet::description = Class::of<Puppet>("Puppet")
                                      .field("glow", &Puppet::glow, &Puppet::setGlow)
                                      .operation("Strike", &Puppet::Strike)
                                      .operation("Step", &Puppet::Step)
                                      .operation("Fail", &Puppet::Fail);

PuppetTest::PuppetTest() {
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
    </clips>)xml");
}
