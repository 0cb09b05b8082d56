/*
 * Exercises four small helpers: answers that are delivered once, holds that report their first and
 * last holder, random draws, and lists of values by level. Answers and draws run on the engine
 * fixture, while holds and level lists need no engine. Answers are observed through the journal,
 * which take also empties, so a check sees what came since the one before.
 */
#include "core/tables/LevelValues.h"
#include "core/toolkit/Answer.h"
#include "core/toolkit/Holds.h"
#include "core/toolkit/Lots.h"
#include "tests/support/EngineTest.h"

namespace {

using testing::ElementsAre;

struct AnswerTest : EngineTest {
  Object& asker = Object::create("asker");

  Answer<std::string> ask(const std::string& name) {
    // "no" is the fallback, delivered when the answer ends without having been called.
    return {asker, [name](const std::string& answer) { Journal::note(name + " " + answer); }, "no"};
  }
};

TEST_F(AnswerTest, ComesExactlyOnce) {
  {
    Answer<std::string> answer = ask("A");
    answer("yes");
    // The answer is spent by the first call, so this one does nothing and the answer tests as
    // false.
    answer("yes");
    EXPECT_FALSE(answer);
  }
  { ask("B"); }
  {
    Answer<std::string> answer = ask("C");
    answer = ask("D");  // replaced
    EXPECT_THAT(Journal::take(), ElementsAre("A yes", "B no", "C no"));
    // The moved-from answer no longer owes anything; the new holder delivers D's fallback when the
    // scope ends.
    Answer<std::string> elsewhere = std::move(answer);
    EXPECT_TRUE(Journal::take().empty()) << "it only moved";
  }
  EXPECT_THAT(Journal::take(), ElementsAre("D no"));
  // Without forget, the temporary would deliver its fallback at the end of this statement.
  ask("E").forget();
  EXPECT_TRUE(Journal::take().empty());
}

TEST_F(AnswerTest, MayAskAgainWhileItIsGiven) {
  Answer<int> place;
  place = {asker,
           [&](int first) {
             // Runs while place is still handling its first call. The new answer must survive the
             // return from this lambda, since the second call is meant for it.
             place = {asker, [=](int second) { Journal::note(fmt::format("{} {}", first, second)); }, 0};
           },
           0};
  place(1);
  place(2);
  EXPECT_THAT(Journal::take(), ElementsAre("1 2"));
}

struct Asker : Component {
  static const Class description;
  void hear(int answer) { Journal::note(fmt::format("heard {}", answer)); }
};
const Class Asker::description = Class::of<Asker>("Asker");

TEST_F(AnswerTest, GoesToAFunctionOfTheAsker) {
  Answer<int> answer{asker.add<Asker>(), &Asker::hear, -1};
  // Dropping sends the fallback -1 through the member function.
  answer.drop();
  EXPECT_THAT(Journal::take(), ElementsAre("heard -1"));
}

TEST_F(AnswerTest, IsSilentWhenTheAskerIsGone) {
  Answer<std::string> answer = ask("A");
  // From here on there is no one to hear the answer, so neither the call nor the drop may run the
  // lambda.
  asker.destroyNow();
  answer("yes");
  answer.drop();
  EXPECT_TRUE(Journal::take().empty());
}

TEST(HoldsTest, ActsOnTheFirstAndTheLast) {
  std::vector<bool> changes;
  Holds<int> holds([&](bool isHeld) { changes.push_back(isHeld); });
  // Nothing was held before, so no change is reported.
  holds.remove(1);
  holds.add(1), holds.add(1), holds.add(2);
  holds.remove(1);
  EXPECT_TRUE(holds.isHeld());
  EXPECT_FALSE(holds.isHeldBy(1));
  holds.remove(2);
  // The removal of 2 already reported the release; clearing an empty set must not report it again.
  holds.clear();
  EXPECT_THAT(changes, ElementsAre(true, false));
}

struct LotsTest : EngineTest {};

TEST_F(LotsTest, FindsTheRowOfAPoint) {
  struct Row {
    int chance;
  };
  const std::vector<int> rates = {10, 0, 20, 30};
  // A row starts where the one before it ends, so the row with rate 0 cannot be drawn: point 10
  // goes straight to row 2.
  const std::pair<int, int> answers[] = {{0, 0}, {9, 0}, {10, 2}, {29, 2}, {30, 3}, {59, 3}, {60, 0}};
  for (auto [point, index] : answers) EXPECT_EQ(Lots::byRate(rates, point), index) << point;
  // The first row covers points 0 to 4, and 5 opens the second.
  EXPECT_EQ(Lots::byRate(std::vector<Row>{{5}, {5}}, &Row::chance, 5), 1);
  // The last argument replaces the default row for a point past the total.
  EXPECT_EQ(Lots::byRate(std::vector<Row>{{5}}, &Row::chance, 5, -1), -1);
}

TEST_F(LotsTest, ShufflesAllAndRepeatsNone) {
  std::set<std::vector<int>> orders;
  for (int i = 0; i < 200; ++i) {
    auto order = Lots::shuffled(3);
    EXPECT_THAT(order, testing::UnorderedElementsAre(0, 1, 2));
    orders.insert(order);
  }
  // Three entries have 3 * 2 * 1 = 6 orders, and each must turn up.
  EXPECT_EQ(orders.size(), 6u);
  EXPECT_TRUE(Lots::shuffled(0).empty());

  std::set<int> others;
  // Leaving out 1 from 0, 1 and 2 allows 0 and 2; 100 draws make it practically certain that both
  // appear.
  for (int i = 0; i < 100; ++i) others.insert(Lots::otherThan(1, 3));
  EXPECT_THAT(others, ElementsAre(0, 2));
  // With a single entry there is no other, so it is returned itself; with none the result is -1.
  EXPECT_EQ(Lots::otherThan(0, 1), 0);
  EXPECT_EQ(Lots::otherThan(0, 0), -1);
}

TEST_F(LotsTest, RoundsDoNotRepeat) {
  Lots::Rounds rounds;
  std::vector<int> seats;
  for (int i = 0; i < 40; ++i) seats.push_back(rounds.next(4));
  // The first round seats all four before one comes again.
  EXPECT_EQ(std::set<int>(seats.begin(), seats.begin() + 4).size(), 4);
  // Neighbouring windows share one seat: 3 to 6, then 6 to 9. After the first round, a new one
  // thus holds the three seats other than the last.
  for (auto last = seats.begin() + 3; last + 4 <= seats.end(); last += 3)
    EXPECT_EQ(std::set<int>(last, last + 4).size(), 4) << "the last one, then the three others";
  // The count may change between calls, and a lone seat has to repeat.
  EXPECT_EQ(rounds.next(1), 0);
  EXPECT_EQ(rounds.next(1), 0);
  EXPECT_EQ(rounds.next(0), -1);
}

TEST(LevelValuesTest, NoReadingLeavesTheList) {
  LevelValues<int> prices("100_x__400", '_', -1);
  EXPECT_THAT(prices.values(), ElementsAre(100, -1, -1, 400)) << "what is unreadable keeps its place";
  EXPECT_EQ(prices.exact(4), 400);
  EXPECT_EQ(prices.exact(5), -1);
  EXPECT_EQ(prices.exact(0), -1);
  // Levels past the end take the last entry, and those before the start take the first.
  EXPECT_EQ(prices.nearest(9), 400);
  EXPECT_EQ(prices.nearest(-5), 100);
  EXPECT_EQ(prices.nearest(11, 11), 100) << "where levels begin later";
  // An empty list has no end to fall back on, so the default 1.5 comes out.
  EXPECT_EQ(LevelValues<float>(',', 1.5f).nearest(1), 1.5f);
}

TEST(LevelValuesTest, HoldsSeveralLists) {
  LevelValues<int> bonuses("11,12,13,21,22", ',', -1);
  EXPECT_EQ(bonuses.slot(3, 0, 3), 13);
  EXPECT_EQ(bonuses.slot(1, 1, 3), 21);
  EXPECT_EQ(bonuses.slot(4, 0, 3), -1) << "never one of the next list";
  // Index 1 * 3 + 2 = 5 lies past the five entries, as the second list is one short.
  EXPECT_EQ(bonuses.slot(3, 1, 3), -1);
}

}  // namespace
