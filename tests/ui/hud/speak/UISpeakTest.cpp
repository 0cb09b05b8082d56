/*
 * Leads dialogues through their lines during a run and checks what their callers are told, then
 * the weapons, wings and pets that are lent after them. The callbacks from played() and line()
 * write to the journal, where the order of entries matters as much as their values. A caller hears
 * true when his dialogue was read to its end or broken off, and false when it was refused or
 * replaced. Dialogues are remembered by number and key, so showing one again needs another key.
 */
#include "ui/hud/speak/UISpeak.h"

#include "core/models/GameModelHelper.h"
#include "tests/ui/hud/HudTest.h"
#include "ui/gear/roles/RoleAttr.h"
#include "ui/hud/offers/GameRunPush.h"
#include "ui/hud/speak/UISpeakItem.h"
#include "ui/levelmode/speak/SpeakSystem.h"

namespace {

using testing::ElementsAre;
using testing::IsEmpty;

// The first three are dialogues, the others are items; the rabbit also serves as the figure of a
// speaker.
enum : int { kStory = 4, kOffer = 5001, kWingOffer = 6003, kRabbit = 31, kGloves = 850, kPaperWings = 4000 };

struct UISpeakTest : HudTest {
  UISpeakTest() {
    addModels(ItemIDCustom::Role1, "Players/Model/Player_{0}");
    addModels(ItemIDCustom::Pet, "Pets/Model/Pet_{0}");
    addModels(ItemIDCustom::WingModel_Start, "Wings/Wing_{0}");
    GameRunUI::Show();
    step(3);
  }
  static void addModels(ItemIDCustom first, const char* path) {
    // The object starts inactive so that both fields are filled before the helper wakes.
    auto& models = Object::createInactive("Models").add<GameModelHelper>();
    models.m_itemIDStart = first;
    models.modelPath = path;
    models.object().setActive(true);
  }
  static auto played(const char* who = "played") {
    // The callback keeps the pointer and not a copy of the text, so a name has to outlive it, as a
    // literal does.
    return Callback<bool>([who](bool wasPlayed) { Journal::note(fmt::format("{} {}", who, wasPlayed)); });
  }
  static auto line() {
    return Callback<int>([](int number) { Journal::note(fmt::format("line {}", number)); });
  }
  static bool isSpeaking() { return bool(widget("UISpeak")); }
  // A press right after a line has appeared is ignored, so this waits before it presses.
  static void readOn() {
    stepFor(0.6f);
    press(kConfirm);
  }
  // Gives the row of the table itself, so a test can change a line before it is shown.
  static SpeakItem& lineOf(int dialogue, int index) {
    SpeakSystem& speaks = *SpeakSystem::instance;
    return *speaks.getSpeakItem(speaks.getSpeakModelLevel(dialogue)->speaksList[index]);
  }
};

TEST_F(UISpeakTest, ADialogueGoesLineByLineAndIsPlayedOnce) {
  EXPECT_TRUE(UISpeak::Show(kStory, played(), {}, line()));
  EXPECT_EQ(text("UISpeak/Left/Plate/m_textMessage"), lineOf(kStory, 0).messeage);
  press(kConfirm);
  EXPECT_THAT(Journal::take(), ElementsAre("line 0")) << "he was still striking";
  readOn();
  stepFor(0.6f);
  tap("UISpeak/Touch");
  EXPECT_THAT(Journal::take(), ElementsAre("line 1", "line 2"));
  readOn();
  // The result comes before the last number. The lines shown were 0 to 2, so 3 tells that the end
  // is reached.
  EXPECT_THAT(Journal::take(), ElementsAre("played true", "line 3"));
  stepFor(1);
  EXPECT_FALSE(isSpeaking());

  // A dialogue that was played is refused under the same key, yet both callbacks are answered at
  // once, the second with -1.
  EXPECT_FALSE(UISpeak::Show(kStory, played(), {}, line()));
  EXPECT_THAT(Journal::take(), ElementsAre("played false", "line -1"));
  // Another key counts as not yet played.
  EXPECT_TRUE(UISpeak::Show(kStory, {}, "somebody else's key"));
  UISpeak::instance->OnClickBreak();
  EXPECT_FALSE(UISpeak::Show(99999, played()));
  EXPECT_THAT(Journal::take(), ElementsAre("played false")) << "there is no such dialogue";
}

TEST_F(UISpeakTest, ALineGoesOnByItselfUnlessThePlayerIsFaster) {
  lineOf(kStory, 0).time = lineOf(kStory, 1).time = 2;
  UISpeak::Show(kStory, {}, {}, line());
  stepFor(1.5f);
  const Ref<Object>& point = UISpeak::instance->m_objectPoint;
  EXPECT_TRUE(point->isActive()) << "he can go on";
  press(kConfirm);
  EXPECT_FALSE(point->isActive());
  stepFor(1.5f);
  EXPECT_THAT(Journal::take(), ElementsAre("line 0", "line 1"));
  stepFor(1);
  EXPECT_THAT(Journal::take(), ElementsAre("line 2"));
}

TEST_F(UISpeakTest, NobodyWaitsForADialogueThatAnotherOneReplaces) {
  UISpeak::Show(kStory, played("first"), {}, line());
  UISpeak::Show(kOffer, played("second"));
  // The replaced dialogue answers both its callbacks before the new one can end.
  EXPECT_THAT(Journal::take(), ElementsAre("line 0", "first false", "line -1"));
  // This dialogue has a single line, so reading on once ends it.
  readOn();
  EXPECT_THAT(Journal::take(), ElementsAre("second true"));
  EXPECT_TRUE(UISpeak::Show(kStory)) << "it was not played to its end";

  UISpeak::Show(kStory, Callback<bool>([](bool) { UISpeak::Show(kWingOffer, played("third")); }));
  // Replacing the story calls its callback, which opens a third dialogue in the middle of this
  // call. That one has to give way too and be answered, while the fourth stays open and has said
  // nothing yet. The key is needed because this offer was already played above.
  UISpeak::Show(kOffer, played("fourth"), "again");
  EXPECT_THAT(Journal::take(), ElementsAre("third false")) << "opened by the answer of the one replaced";
}

TEST_F(UISpeakTest, WhoHasNoPictureStandsThereHimself) {
  UISpeak::Show(kStory);
  Object& guest = Object::create("Guest");
  UISpeak::instance->m_listObjectModel = {guest};
  // Without an icon the line shows a figure: 0 takes the first object of the list, -1 the player's
  // role, and an item's ID its model. The figure is part of the key, so the same dialogue can be
  // shown each time.
  auto speaks = [](int dialogue, int index, int figure) {
    lineOf(dialogue, index).headIcon.clear();
    lineOf(dialogue, index).headModleID = figure;
    UISpeak::Show(dialogue, {}, fmt::format("again {}", figure));
    for (int i = 0; i < index; ++i) UISpeak::instance->OnClickNextStep();
  };
  auto figure = [](const char* side) { return widget(fmt::format("UISpeak/{}/Figure", side))->childCount(); };
  speaks(kStory, 0, 0);
  // The guest is switched on where he stands and not moved into the panel, so the figure's place
  // stays empty.
  EXPECT_TRUE(guest.isActive() && figure("Left") == 0);
  speaks(kStory, 0, -1);
  EXPECT_TRUE(!guest.isActive() && figure("Left") == 1) << "the player's role";
  speaks(kStory, 1, kRabbit);
  EXPECT_EQ(figure("Right"), 1);
}

TEST_F(UISpeakTest, AStoryTakesThePauseButtonAway) {
  UISpeak::ShowStory(kStory, played());
  EXPECT_FALSE(widget(path("m_objectPause")));
  // Breaking off counts as played: the answer is true, and the second ShowStory() is refused
  // without touching the pause button.
  UISpeak::instance->OnClickBreak();
  EXPECT_TRUE(widget(path("m_objectPause")));
  UISpeak::ShowStory(kStory, played());
  EXPECT_TRUE(widget(path("m_objectPause"))) << "it has been played";
  EXPECT_THAT(Journal::take(), ElementsAre("played true", "played false"));

  GameDataManager::SetGameMode(GameModel::PK赛模式);
  EXPECT_FALSE(UISpeak::ShowStory(kOffer, played())) << "duels have none";
  // Unlike other refusals, this one does not call the callback.
  EXPECT_THAT(Journal::take(), IsEmpty());
}

// --- offers

TEST_F(UISpeakTest, AnOfferIsLentWhenItsDialogueIsOver) {
  EXPECT_TRUE(UISpeak::ShowPush_Equipment(kOffer, played(), {}));
  // Here -1 means that nothing is lent; the gloves come with the end of the dialogue and not with
  // its start.
  EXPECT_EQ(*GameRunUI::s_pushItemID, -1);
  readOn();
  EXPECT_EQ(*GameRunUI::s_pushItemID, kGloves);
  EXPECT_EQ(GameDataManager::getVali(G_DataType::Weapon_Index), 2);
  // With -1 for the dialogue there is nothing to read, so the wings are lent and the answer given
  // within the call. They take the place of the gloves.
  EXPECT_TRUE(UISpeak::ShowPush_Wing(-1, played(), {})) << "without a dialogue";
  EXPECT_EQ(*GameRunUI::s_pushItemID, kPaperWings);
  EXPECT_THAT(Journal::take(), ElementsAre("played true", "played true"));
}

TEST_F(UISpeakTest, WhoeverCarriesTheBestWeaponIsLentNone) {
  constexpr int kBest = kGloves + 2;
  ItemManager::instance->AddItem(kBest, 1);
  GameRunUI::instance->m_roleAttr()->setCurWeaponItemID(kBest);
  // Carrying the best weapon does not yet end the offers; it must also have reached its highest
  // level, as it has after the upgrade to 15.
  EXPECT_TRUE(GameRunUI::instance->isPushEquipment()) << "it can still grow";
  ItemManager::instance->UpgradeItemTo(kBest, 15);
  EXPECT_FALSE(UISpeak::ShowPush_Equipment(kOffer, played(), {}));
  EXPECT_THAT(Journal::take(), ElementsAre("played false"));
}

TEST_F(UISpeakTest, APetThatIsNotTakenLeavesNoTrace) {
  GameDataManager::setVal(G_DataType::Health, 300);
  *GameRunUI::s_pushItemID = kGloves;
  EXPECT_TRUE(GameRunPush::initPetData());
  EXPECT_EQ(GameDataManager::getVali(G_DataType::Pet_ID), 0);
  // Takes back the pet alone: the weapon index still follows the lent gloves, and the health set
  // above is kept.
  GameRunPush::dropPetData();
  EXPECT_EQ(GameDataManager::getVali(G_DataType::Pet_ID), -1);
  EXPECT_EQ(GameDataManager::getVali(G_DataType::Weapon_Index), 2) << "he tries these gloves";
  EXPECT_EQ(GameDataManager::getVali(G_DataType::Health), 300);
}

TEST_F(UISpeakTest, WhatCannotBecomeBetterIsNotOffered) {
  ItemManager& items = *ItemManager::instance;
  for (int item : {kGloves, kRabbit}) {
    items.AddItem(item, 1);
    // A level this high leaves no room to grow for either item.
    items.UpgradeItemTo(item, 99);
  }
  EXPECT_FALSE(GameRunPush::initPetData());
  EXPECT_FALSE(UISpeak::ShowPush_Pet(kOffer, played("pet"), {}));
  EXPECT_FALSE(UISpeak::ShowPush_Equipment(kOffer, played("weapon"), {}));
  EXPECT_THAT(Journal::take(), ElementsAre("pet false", "weapon false"));
  // The refusal comes before a dialogue is opened, and nothing is lent.
  EXPECT_FALSE(isSpeaking());
  EXPECT_EQ(*GameRunUI::s_pushItemID, -1);
}

TEST_F(UISpeakTest, WingsComeFlyingAtTheBeginningOfALevel) {
  ModelLevelManager::instance->CurLevelID = 3;
  Callback<> covered([] { Journal::note("covered"); });
  EXPECT_TRUE(UISpeak::ShowPush_WingSpecial(played(), covered, {640, 360, 10}));
  EXPECT_THAT(Journal::take(), ElementsAre("covered"));
  EXPECT_FALSE(widget(path("m_skillUI")));
  auto wings = [] { return widget(path("m_pushUI/m_model"))->childCount(); };
  // The first reading leads to line two, still without wings, the second to line three with them.
  // The third ends the dialogue, but the answer waits until the wings have landed, within 1.2 s.
  readOn();
  EXPECT_EQ(wings(), 0);
  readOn();
  EXPECT_EQ(wings(), 1) << "they appear with the third line";
  readOn();
  EXPECT_THAT(Journal::take(), IsEmpty()) << "they are on their way";
  stepFor(1.2f);
  EXPECT_THAT(Journal::take(), ElementsAre("played true"));
  EXPECT_FALSE(widget(path("m_pushUI")));
  EXPECT_TRUE(DataController::GetWingStatus());
}

TEST_F(UISpeakTest, WingsAreLentToThoseWhoSkipTheDialogueToo) {
  ModelLevelManager::instance->CurLevelID = 3;
  UISpeak::ShowPush_WingSpecial(played(), {}, {640, 360, 10});
  // Leaves at the first line, before the wings have appeared. They must still fly and be lent
  // before the answer comes.
  press(kBack);
  stepFor(1.2f);
  EXPECT_THAT(Journal::take(), ElementsAre("played true"));
  EXPECT_EQ(*GameRunUI::s_pushItemID, kPaperWings);
  EXPECT_TRUE(DataController::GetWingStatus());
}

}  // namespace
