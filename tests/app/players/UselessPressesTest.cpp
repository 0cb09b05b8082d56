/*
 * Checks which buttons UselessPresses reports. Each test writes a small panel, shows it, lets the
 * search run and then calls tell, which throws an error naming its findings, or nothing when there
 * are none.
 */
#include "app/players/UselessPresses.h"

#include "engine/base/Random.h"
#include "tests/ui/flow/FlowTest.h"

namespace {

using testing::AllOf;
using testing::HasSubstr;
using testing::Not;
using testing::ThrowsMessage;

struct UselessPressesTest : FlowTest {};

TEST_F(UselessPressesTest, AButtonThatAnswersIsNoFinding) {
  content.write("UI/Tried.xml", R"(
    <panel name="Tried">
      <button name="Silent" text="1" position="0 200"/>
      <button name="Grey" text="2" interactable="false"/>
      <button name="Answering" text="3" position="0 -200"><OpensPanel panel="AgeUI"/></button>
    </panel>)");
  UIManager::instance->ShowPanel("Tried");
  UselessPresses presses;
  presses.search(4);
  // Only the button that does nothing may be named. The grey one cannot be pressed, and the last
  // one opens a panel.
  EXPECT_THAT([&] { presses.tell(); },
              ThrowsMessage<std::runtime_error>(
                  AllOf(HasSubstr("Tried/Silent: "), Not(HasSubstr("Grey")), Not(HasSubstr("Answering")))));
}

TEST_F(UselessPressesTest, APressThatShowsTheFocusIsNoFinding) {
  content.write("UI/Tried.xml", R"(
    <panel name="Tried">
      <IptvPanel buttonList="Priced"/>
      <button name="Priced" text="1" offer="1"><OpensPanel panel="AgeUI"/></button>
    </panel>)");
  UIManager::instance->ShowPanel("Tried");
  // The seed decides which keys are drawn, so it must be set before the search.
  Random::seed(5);  // he presses the back key, and then confirm
  tap(Vec2(0, -300));
  UselessPresses presses;
  presses.search(2);
  EXPECT_NO_THROW(presses.tell());
}

}  // namespace
