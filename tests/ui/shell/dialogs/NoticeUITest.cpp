/*
 * Shows short notices and closes them by key, by time or by a following notice. Each answer lands
 * in one list through the shared callback, so the tests also see when nobody was asked.
 */
#include "ui/shell/dialogs/NoticeUI.h"

#include "tests/support/PanelTest.h"

namespace {

using testing::ElementsAre;
using testing::IsEmpty;

struct NoticeUITest : PanelTest {
  static std::string message() { return text("NoticeUI/Plate/Info/m_labelInfo"); }

  std::vector<bool> answers;
  Callback<bool> heard{[this](bool isConfirmed) { answers.push_back(isConfirmed); }};
};

TEST_F(NoticeUITest, ItIsConfirmedOrClosed) {
  NoticeUI::Show("角色还未到场", heard);
  press(kConfirm);
  EXPECT_FALSE(widget("NoticeUI"));
  NoticeUI::Show("角色还未到场", heard);
  press(kBack);
  // An empty callback is allowed; the notice closes and the list stays at two answers.
  NoticeUI::Show("角色还未到场", {});
  press(kBack);
  EXPECT_FALSE(widget("NoticeUI"));
  EXPECT_THAT(answers, ElementsAre(true, false));
  EXPECT_THAT(logged(), IsEmpty());
}

TEST_F(NoticeUITest, ItClosesByItselfWithoutAnAnswer) {
  NoticeUI::Show("敬请期待！", heard, 1.5f);
  // 1.4 s is just before the end of 1.5 s, and 0.2 s more is just after it.
  stepFor(1.4f);
  EXPECT_EQ(message(), "敬请期待！");
  stepFor(0.2f);
  EXPECT_FALSE(widget("NoticeUI"));
  NoticeUI::Show("敬请期待！", heard, 1);
  press(kConfirm);
  NoticeUI::Show("再见", heard);
  // The confirmed notice had one second; were its time still running, it would close this one.
  stepFor(2);
  EXPECT_EQ(message(), "再见") << "the time of the one before does not count";
  EXPECT_THAT(answers, ElementsAre(true));
}

TEST_F(NoticeUITest, TheNextOneTakesThePlaceOfAnOpenOne) {
  NoticeUI::Show("一", heard);
  NoticeUI::Show("二", heard);
  NoticeUI::Show("三", heard);
  // The first stays in sight for a moment, then the last one asked for replaces it.
  EXPECT_EQ(message(), "一");
  stepFor(0.2f);
  EXPECT_EQ(message(), "三");
  press(kConfirm);
  stepFor(0.5f);
  EXPECT_FALSE(widget("NoticeUI"));
  EXPECT_THAT(answers, ElementsAre(true)) << "nobody has answered the others";
}

TEST_F(NoticeUITest, AnAnswerMayShowTheNextOne) {
  // The next notice is asked for from within the answer, so closing the first must not take it
  // away.
  NoticeUI::Show("一", Callback<bool>([this](bool) { NoticeUI::Show("二", heard); }));
  press(kConfirm);
  stepFor(0.2f);
  ASSERT_TRUE(widget("NoticeUI"));
  EXPECT_EQ(message(), "二");
  press(kConfirm);
  EXPECT_FALSE(widget("NoticeUI"));
  EXPECT_THAT(answers, ElementsAre(true));
}

}  // namespace
