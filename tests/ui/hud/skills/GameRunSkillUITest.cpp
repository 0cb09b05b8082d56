/*
 * Plays a run's skill bar, pet button and energy bar with taps, key presses and stepped time, and
 * reads the results from the journal, the texts and the energy. The fixture starts each test with
 * a single skill, the one at place 0, and tests add others with own(). Journal::take() also
 * empties the journal, so an expectation covers just what happened since the last one. The word
 * "attack" there means that the confirm key found nothing better to use.
 */
#include "ui/hud/skills/GameRunSkillUI.h"

#include "core/pools/UIBufferHelper.h"
#include "engine/ui/Image.h"
#include "tests/ui/hud/HudTest.h"
#include "ui/gear/pets/PetAnimalConfigs.h"
#include "ui/gear/pets/PetManger.h"
#include "ui/gear/roles/RoleManager.h"
#include "ui/hud/run/ComBo.h"
#include "ui/hud/skills/GameRunEnergyPoint.h"
#include "ui/hud/skills/GameRunEnergyUI.h"
#include "ui/hud/skills/GameRunSkillButton.h"
#include "ui/shell/panels/PanelGroups.h"
#include "ui/shell/remote/IptvManager.h"

namespace {

using testing::ElementsAre;
using testing::IsEmpty;

struct GameRunSkillUITest : HudTest {
  GameRunSkillUITest() {
    // With this the fight accepts skills; the test of a refused skill turns it off again.
    noting->canCast = true;
    GameRunUI::Show();
    // Adding the negative count brings every skill to zero whatever the player began with: 3
    // owned, -3 added, 0 left.
    for (const auto& skill : GameRunSkillUI::s_listSkill())
      ItemManager::instance->AddItem(skill->itemID, -count(skill->itemID));
    own(0);
    // Show() ran while the old counts still held, so the bar has to read them again.
    hud().m_skillUI->Refresh();
  }
  static void own(int place) {
    ItemManager::instance->AddItem(GameRunSkillUI::s_listSkill().at(place)->itemID, 1);
  }
  // An empty text means that the skill is ready, anything else that it still waits.
  static std::string waiting(const std::string& button) {
    return text(path("m_skillUI/" + button + "/m_textCD"));
  }
};

TEST_F(GameRunSkillUITest, ASkillFillsUpAgainWhileTheFightRuns) {
  tap(path("m_skillUI/Skill1"));
  EXPECT_THAT(Journal::take(), ElementsAre("skill 0 of 0"));
  EXPECT_TRUE(widget(path("m_skillUI/m_animatorSkill")));
  std::string before = waiting("Skill1");
  EXPECT_NE(before, "");
  tap(path("m_skillUI/Skill1"));
  EXPECT_THAT(Journal::take(), IsEmpty());

  // The wait stands still while the fight does: two seconds change nothing here, and once it runs
  // again ten seconds are enough to end it.
  noting->isRunning = false;
  before = waiting("Skill1");
  stepFor(2);
  EXPECT_EQ(waiting("Skill1"), before);
  noting->isRunning = true;
  stepFor(10);
  EXPECT_EQ(waiting("Skill1"), "");
  EXPECT_TRUE(widget(path("m_skillUI/Skill1/m_objectLoop")));

  tap(path("m_skillUI/Skill1"));
  hud().m_skillUI->Refresh();
  EXPECT_EQ(waiting("Skill1"), "") << "after a revival all can be used";
  hud().SetActive(false);
  hud().SetActive(true);
  EXPECT_FALSE(widget(path("m_skillUI/m_animatorSkill"))) << "nobody has used a skill in the shop";
}

TEST_F(GameRunSkillUITest, TheConfirmKeyUsesSkillsFirst) {
  own(1);
  // Ready skills are used in the order of the list. Both wait by the third press, so that one
  // strikes.
  for (int i = 0; i < 3; ++i) press(kConfirm);
  EXPECT_THAT(Journal::take(), ElementsAre("skill 0 of 0", "skill 1 of 1", "attack"));
  *GameRunUI::s_pushItemID = GameRunSkillUI::s_petConfig()->itemID;  // a pet to try counts as his own
  hud().m_skillUI->RefreshPetMsg();
  EXPECT_EQ(hud().m_skillUI->m_skillButtonPet->m_imageCD->fillAmount(), 0);
  // The two skills are still waiting, so the pet's turn comes; its own wait then leaves the second
  // press to the attack.
  for (int i = 0; i < 2; ++i) press(kConfirm);
  EXPECT_THAT(Journal::take(),
              ElementsAre(fmt::format("pet's skill {}", GameRunSkillUI::s_skillPet()->skillID), "attack"));
}

TEST_F(GameRunSkillUITest, APetWhoArrivesInTheFightLightsItsButton) {
  // A fill of 1 covers the button and 0 leaves it clear. Nothing is refreshed by hand below, so
  // dealSuccess() itself has to reach the button.
  const Image& shade = *hud().m_skillUI->m_skillButtonPet->m_imageCD;
  EXPECT_EQ(shade.fillAmount(), 1);
  GameRunSkillUI::s_petConfig()->dealSuccess(DealReason::Unlock, 1);  // a payment that was answered late
  EXPECT_EQ(shade.fillAmount(), 0);
}

TEST_F(GameRunSkillUITest, APetWhoTakesThePlaceOfAnotherBringsHisOwnSkill) {
  GameHelper::initPoor("GAME", false);
  GameRunUI::Show();
  for (int number : {0, 1}) {
    auto pet = PetManger::instance->getPetAttrsByItemID(ItemID::Pet1 + number);
    pet->dealSuccess(DealReason::Unlock, 1);
    // No time passes between the two pets, so the second one could not answer if the wait of the
    // first stayed on the button.
    hud().m_skillUI->m_skillButtonPet->OnClickSkill();
    EXPECT_THAT(Journal::take(), ElementsAre(fmt::format("pet's skill {}", pet->skillID)));
  }
}

TEST_F(GameRunSkillUITest, TheConfirmKeySpendsTheRageWhileBlowsHit) {
  // Uses up the skill at place 0, which would otherwise answer the presses below.
  press(kConfirm);  // the first skill
  Journal::take();
  GameRunEnergyUI& energy = *hud().m_energyUI;
  // The skill at place 3 needs three things at once: it is owned, the energy is full and a combo
  // is shown. Each step below lacks one of them until the last.
  energy.addEnergy(energy.m_energyMax);
  hud().ShowCombo(3);
  press(kConfirm);
  EXPECT_THAT(Journal::take(), ElementsAre("attack"))
      << "he has no such skill yet, and nothing is offered in a fight";
  own(3);
  hud().m_Combo->CloseCombo();
  press(kConfirm);
  EXPECT_THAT(Journal::take(), ElementsAre("attack")) << "nobody is there";
  hud().ShowCombo(3);
  press(kConfirm);
  press(kConfirm);
  EXPECT_THAT(Journal::take(), ElementsAre("skill 3 of 4", "attack"));
  EXPECT_EQ(energy.energy(), 0);
}

TEST_F(GameRunSkillUITest, ARefusedSkillSaysSoAndStaysReady) {
  // Tips may already be there, so the test compares counts instead of expecting one.
  auto tips = [] { return UIManager::instance->AlertTipPanel->childCount(); };
  int before = tips();
  noting->canCast = false;
  tap(path("m_skillUI/Skill1"));
  EXPECT_EQ(tips(), before + 1);
  EXPECT_EQ(waiting("Skill1"), "");
  EXPECT_THAT(Journal::take(), IsEmpty());
}

TEST_F(GameRunSkillUITest, NoButtonWorksWhileTheFirstOneFliesToItsPlace) {
  // Until the flight ends the key passes over the ready skill and strikes. The callback comes
  // within the second that follows, before the skill can be used.
  hud().m_skillUI->ShowGuid(Callback<>([] { Journal::note("there"); }));
  press(kConfirm);
  EXPECT_THAT(Journal::take(), ElementsAre("attack"));
  stepFor(1);
  press(kConfirm);
  EXPECT_THAT(Journal::take(), ElementsAre("there", "skill 0 of 0"));
}

TEST_F(GameRunSkillUITest, EnergyComesPointByPointAndGoesAtOnce) {
  GameRunEnergyUI& energy = *hud().m_energyUI;
  // Two points carry 1 each: none has landed at 0.4 s, one by 0.7 s, both by 1.3 s.
  energy.AddEnergyPoint(2, 2, {});
  stepFor(0.4f);
  EXPECT_EQ(energy.energy(), 0) << "it is still on its way";
  stepFor(0.3f);
  EXPECT_EQ(energy.energy(), 1);
  stepFor(0.6f);
  EXPECT_EQ(energy.energy(), 2);
  energy.AddEnergyPoint(2, 2, {});
  stepFor(0.2f);
  hud().m_energyUI->Hide();
  GameRunUI::Show();
  // Longer than the 1.3 s that both points needed above, so any that outlived Hide() would have
  // landed by now.
  stepFor(1.5f);
  EXPECT_EQ(energy.energy(), 0) << "a new run begins without what was on its way";
  own(3);
  // Owning the skill is not enough while the energy is 0.
  tap(path("m_energyUI/Press"));
  EXPECT_THAT(Journal::take(), IsEmpty());
  // Far more than fits; the energy stops at its maximum.
  energy.addEnergy(1000);
  EXPECT_EQ(energy.energy(), energy.m_energyMax);
  stepFor(1);
  EXPECT_TRUE(widget(path("m_energyUI/Full")));
  tap(path("m_energyUI/Press"));
  EXPECT_THAT(Journal::take(), ElementsAre("skill 3 of 4"));
  EXPECT_EQ(energy.energy(), 0);
  // Gives a filling motion begun before the skill time to show itself in the text.
  stepFor(1);
  EXPECT_EQ(text(path("m_energyUI/m_sliderEnergy/m_text")), fmt::format("0/{}", energy.m_energyMax))
      << "no older motion fills it again";
  EXPECT_FALSE(widget(path("m_energyUI/Full")));
}

TEST_F(GameRunSkillUITest, AHandPointsToTheFullBarOnlyWhereItCanBeTouched) {
  for (bool isTelevision : {false, true}) {
    // Set before Show(), so that the run opens for the right kind of device.
    IptvManager::Instance->isSetTopBox = isTelevision;
    GameRunUI::Show();
    hud().m_energyUI->addEnergy(hud().m_energyUI->m_energyMax);
    stepFor(1);
    EXPECT_TRUE(widget(path("m_energyUI/Full")));
    EXPECT_EQ(bool(widget(path("m_energyUI/Full/m_objectHand"))), !isTelevision);
  }
}

TEST_F(GameRunSkillUITest, ASparkBringsItsEnergyOnceAndIsUsedAgain) {
  GameRunEnergyUI& energy = *hud().m_energyUI;
  // Sparks come from a pool: one that has landed is switched off, and the next launch must return
  // the same object, hence the comparison of addresses.
  auto launch = [&]() -> Object& {
    Object& spark = GameHelper::InstantiateObject(energy.m_point->object());
    spark.get<GameRunEnergyPoint>()->init({{0.5f, 1, 0}}, {300, 200, 0}, energy.object().position(), 3);
    return spark;
  };
  Object& spark = launch();
  stepFor(0.5f);
  EXPECT_EQ(energy.energy(), 0);
  stepFor(0.5f);
  EXPECT_EQ(energy.energy(), 3);
  EXPECT_FALSE(spark.isActive());
  EXPECT_EQ(&launch(), &spark);
}

}  // namespace
