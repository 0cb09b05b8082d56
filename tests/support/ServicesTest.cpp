/*
 * device() and table() write the files that describe a test's world, so they come before start(),
 * which installs the device and creates the items and services. From then on the test speaks as
 * the device with answer() and reads the game's requests with calls().
 */
#include "tests/support/ServicesTest.h"

#include "engine/device/DeviceMessages.h"

ServicesTest::ServicesTest() {
  // Drops what an earlier test may have left, so that calls() does not report it.
  StandInDevice::takeCalls();
}

void ServicesTest::device(const std::string& name, const std::string& text) {
  content.write("Device/" + name + ".xml", text);
}
void ServicesTest::table(const std::string& name, const std::string& text) {
  content.write("data/" + name + ".xml", text);
}

void ServicesTest::start() {
  TestDevice::install();
  Object::create("Items").add<ItemManager>();
  Resources::load<Template>("Managers/Services")->copy();
  step(2);
}

void ServicesTest::answer(const std::string& object, const std::string& operation, const std::string& text) {
  DeviceMessages::send(object, operation, text);
  step();
}

std::vector<std::string> ServicesTest::calls(const std::string& word) {
  std::vector<std::string> all = StandInDevice::takeCalls();
  std::erase_if(all, [&](const std::string& call) { return call.find(word) == call.npos; });
  return all;
}
