/*
 * Leads the goal from the large tip to the counter at the top. init fills both and plays the tip;
 * the tip's motion ends in callback_showTops, which swaps the two and lets the picture fly up.
 * SetTarget then keeps the count, and PlayGameEndAni clears it all away at the end of the level.
 */
#include "ui/hud/run/GameRunTargetUI.h"

#include "core/log/OstrunLog.h"
#include "engine/base/Format.h"
#include "ui/hud/pieces/PopUps.h"
#include "ui/hud/run/GameRunUI.h"
#include "ui/hud/run/PauseUI.h"
#include "ui/levelmode/levels/ModelLevelManager.h"
#include "ui/shell/sprites/ImageUtil.h"

const Class GameRunTargetUI::description =
    Class::of<GameRunTargetUI>("GameRunTargetUI")
        .FIELDS(GameRunTargetUI, m_objectTips, m_imageTargetTips, m_textTargetTips, m_objectBlackBackground,
                m_objectTop, m_imageTargetTop, m_textKind, m_textTargetTop, m_listObjectsTop,
                m_tweenTargetChange, m_timeMove)
        .operation("callback_showTops", &GameRunTargetUI::callback_showTops);

namespace {

// By the type of the level.
constexpr const char* kKinds[] = {"", "击倒", "打败首领", "赶时间", "护送"};

std::string goalOf(const ModelLevelMessage& level) {
  // The text belongs to the last star condition: with three conditions, index 2.
  if (!PauseUI::isChallenge()) return level.getTargetDescription(int(level.getStarCondition().size()) - 1);
  return level.type() == LevelType::Boss ? "打败首领！" : "能走多远，就走多远！";
}

}  // namespace

void GameRunTargetUI::init() {
  initData();
  SetTarget(0);
}

void GameRunTargetUI::initData() {
  auto level = GameRunUI::s_levelMessage();
  // No real count is -1, so the SetTarget(0) that follows in init does write its text.
  m_tempPoint = -1;
  m_objectTop->setActive(false);
  m_objectBlackBackground->setActive(true);
  m_objectBlackBackground->makeFirstSibling();
  GameHelper::SetSpriteCustom(*m_imageTargetTips, level->iconSpriteName);
  GameHelper::SetSpriteCustom(*m_imageTargetTop, level->iconSpriteName);
  m_textTargetTips->setText(goalOf(*level));
  // The clamp keeps the index inside the table: type 7 would read the last entry, -2 the empty
  // first one.
  m_textKind->setText(kKinds[glm::clamp(level->levelType, 0, int(std::size(kKinds)) - 1)]);
  // Played last, when texts and pictures are in place, because its end calls callback_showTops.
  PopUps::replay(*m_objectTips);
}

void GameRunTargetUI::SetTarget(float point) {
  int count = int(point);
  // The fraction is cut off, so going from 3.2 to 3.9 changes nothing. The exchange stores the new
  // count while comparing it with the old.
  if (count == std::exchange(m_tempPoint, count)) return;
  auto level = GameRunUI::s_levelMessage();
  // Other types of level leave the number empty, though the change motion still plays for them.
  m_textTargetTop->setText(level->type() == LevelType::Enemy ? fillIn(level->Unit, count) : "");
  if (m_tweenTargetChange) m_tweenTargetChange->restart();
}

void GameRunTargetUI::callback_showTops() {
  auto show = [this](bool isShown) {
    for (const Ref<Object>& object : m_listObjectsTop) object->setActive(isShown);
  };
  m_objectTips->setActive(false);
  m_objectTop->setActive(true);
  m_objectBlackBackground->setActive(false);
  // What stands around the picture stays hidden until the picture has landed.
  show(false);
  Object& picture = m_imageTargetTop->object();
  picture.setPosition(m_imageTargetTips->object().position());
  // The picture starts at the tip's place in the world and flies to the local position noted in
  // onCreated. The lambda is copied into the motion, as this method returns long before the flight
  // is over.
  Motion::move(picture, m_home, m_timeMove).onDone(*this, [show] { show(true); });
}

void GameRunTargetUI::PlayGameEndAni() {
  OstrunLog::Log("PlayGameEndAni");
  GameRunUI::instance->HideAllUI();
  // Comes after HideAllUI, so that this object ends up active whatever was hidden before.
  object().setActive(true);
  m_objectTips->setActive(false);
  m_objectTop->setActive(false);
}

void GameRunTargetUI::RefreshLeftAsNPCDistance(float) {
  OstrunLog::Log("RefreshLeftAsNPCDistance");
}
void GameRunTargetUI::GameDead(float) {
  OstrunLog::Log("GameDead");
}
void GameRunTargetUI::GameTimeOver(float) {
  OstrunLog::Log("GameTimeOver");
}
