/*
 * Shows one level on the map as won, next or still closed, and opens its panel when pressed. The
 * state is not stored: it is worked out from the number of victories each time, so init or Refresh
 * has to run again after that number changes. LevelMapUI does this for the buttons of its page.
 */
#include "ui/levelmode/map/MapItemUI.h"

#include "engine/base/Format.h"
#include "engine/scene/Class.h"
#include "engine/ui/Text.h"
#include "ui/levelmode/ModelLevelInterface.h"
#include "ui/levelmode/levels/ModelLevelCompleteManager.h"
#include "ui/levelmode/levels/ModelLevelManager.h"
#include "ui/levelmode/map/LevelMapUI.h"
#include "ui/shell/sprites/ImageUtil.h"
#include "ui/shell/widgets/UILevelStar.h"

const Class MapItemUI::description =
    Class::of<MapItemUI>("MapItemUI")
        .FIELDS(MapItemUI, m_star, m_imageLevelType, m_lockImage, m_textLevel)
        .operation("OnClickStartGame", &MapItemUI::OnClickStartGame);

namespace {

constexpr const char* kSpeaksForItself = "BOSS";  // an icon without a number

}  // namespace

void MapItemUI::init(int level, const std::string& format) {
  m_level = level;
  m_stringF = format;
  Refresh();
}

// m_level counts from 0 and highestLevel() is the number of victories. After 4 victories the
// button with m_level 4, which shows number 5, is the next one.
bool MapItemUI::isNext() const {
  return ModelLevelCompleteManager::highestLevel() == m_level;
}

// The equal case lets in the next level too: after 4 victories m_level 0 to 4 pass, and 5 does
// not.
bool MapItemUI::isEnableClick() const {
  return ModelLevelCompleteManager::highestLevel() >= m_level;
}

void MapItemUI::Refresh() {
  const ModelLevelCompleteManager& levels = *ModelLevelCompleteManager::instance;
  // The level tables count from 1, m_level from 0.
  int number = m_level + 1;
  // An update can have taken it away.
  object().setActive(ModelLevelManager::instance->getModelLevelMessage(number) != nullptr);
  // What may be clicked is either won or next, so taking away the next one leaves the victories.
  bool isWon = isEnableClick() && !isNext();
  m_star->object().setActive(isWon);
  m_star->init(levels.GetStarNum(number));
  // The getters' names mislead: getMapIconLock serves levels that are won, getMapIcon those that
  // are still closed.
  std::string icon =
      isWon      ? levels.getMapIconLock(number)
      : isNext() ? levels.getMapCurIcon(number)
                 : levels.getMapIcon(number);
  GameHelper::SetSpriteCustom(*m_imageLevelType, icon);
  m_lockImage->object().setActive(!isEnableClick());
  m_textLevel->object().setActive(icon != kSpeaksForItself);
  m_textLevel->setText(fillIn(m_stringF, number));
}

// Whether it may start is up to the panel that tells of it.
void MapItemUI::OnClickStartGame() {
  // The manager and the panel both get the number that counts from 1. No callback goes along,
  // unlike at a box, which has to note the visit.
  ModelLevelManager::instance->CurLevelID = m_level + 1;
  (*ModelLevelUIController::ModelLevelImpl)->ShowMapPanel(LevelMapUI::placeOf(*this), m_level + 1, {});
}
