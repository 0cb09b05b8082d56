/*
 * Holds the data of one level, shows a model of the hero, and leads from the panel into the fight.
 * init() collects the level, its message and its reward, which the Refresh methods and
 * setGameDataToGame() read later, so it has to run before them. What belongs to other parts of the
 * game, such as offers and entering the level, goes through the interface behind others().
 */
#include "ui/levelmode/detail/UI_ModelLevelShowPanel.h"

#include "core/data/GameDataManager.h"
#include "core/models/GameModelHelper.h"
#include "core/toolkit/OstrunMonoUtil.h"
#include "engine/base/Format.h"
#include "engine/scene/Project.h"
#include "engine/ui/Text.h"
#include "services/logs/LogSender.h"
#include "ui/levelmode/ModelLevelInterface.h"
#include "ui/levelmode/levels/ModelLevelManager.h"
#include "ui/levelmode/map/LevelMapUI.h"
#include "ui/levelmode/rewards/ModelLevelReward.h"
#include "ui/menu/UIMain.h"
#include "ui/shell/panels/UIManager.h"
#include "ui/shell/widgets/UILevelStar.h"
#include "ui/shop/vip/VIPManager.h"

const Class UI_ModelLevelShowPanel::description =
    Class::of<UI_ModelLevelShowPanel, IptvPanel>("UI_ModelLevelShowPanel")
        .FIELDS(UI_ModelLevelShowPanel, m_starts, m_stringLevelFormat, m_listTweenEnable, m_tileLevel,
                m_textTargetReward, m_stringGet, m_stringGetNot, m_stringLevelGetNot, m_rolePos,
                m_modelParent, m_objectModelButton)
        .OPERATIONS(UI_ModelLevelShowPanel, OnClickStartGame, ShowUpgrade, OnClickRondomPackage,
                    OnClickShowVIPButton, OnClickModelButtonLog);

namespace {

constexpr const char* kDetail = "关卡详情界面";  // in the logs
constexpr int kHero = 101;
constexpr int kNowhere = -1;  // a level that only others start

ModelLevelInterface& others() {
  // The first star yields something that points to the interface, the second the interface itself.
  return **ModelLevelUIController::ModelLevelImpl;
}

}  // namespace

void UI_ModelLevelShowPanel::Show(int level) {
  UIManager::instance->ShowPanel(Name);
  instance->init(level);
}

void UI_ModelLevelShowPanel::init(int level) {
  // The parameter hides the member of the same name, hence this->.
  this->level = level;
  message = ModelLevelManager::instance->getLevelShowMessage();
  m_levelReward = ModelLevelRewardManage::instance->getRewardByLevel(level);
  LoadModel();
}

void UI_ModelLevelShowPanel::LoadModel() {
  auto maker = GameModelHelper::getGameModelHelperByItemIDStart(int(ItemIDCustom::Role1));
  // Without a maker a null model is passed on, which still clears away the old one.
  SetModelInfo(maker ? maker->loadModle(kHero).modelObj : nullptr, m_rolePos, m_modelParent);
}

void UI_ModelLevelShowPanel::SetModelInfo(
    const Ref<Object>& model, const PosInfo& posInfo, const Ref<Object>& parent) {
  // Comes before the null check, so that a missing model leaves the place empty and a new one does
  // not stand beside the old.
  destroyModel();
  if (!model) return;
  m_model = model;
  OstrunMonoUtil::SetLayer(model, Project::layer("UI"));
  model->setParent(parent);
  posInfo.applyTo(*model);
}

void UI_ModelLevelShowPanel::destroyModel() {
  // The member is emptied before the object is destroyed, so a second call finds nothing to do.
  if (m_model) std::exchange(m_model, {})->destroy();
}

void UI_ModelLevelShowPanel::OnClose() {
  UIManager::instance->HidePanel(Name);
}

// --- to the fight

void UI_ModelLevelShowPanel::callback_startGame() {
  // The map and this panel are hidden before the level is entered.
  LevelMapUI::Hide();
  OnClose();
  setGameDataToGame();
}

void UI_ModelLevelShowPanel::setGameDataToGame() {
  // The cell gets the id from the message, while the manager gets the level that was passed to
  // init().
  GameDataManager::setVal(G_DataType::Game_Level, message.id);
  ModelLevelManager::instance->CurLevelID = level;
  others().clearFishData();
  // For -1 the data is set and the fish data cleared, but neither the mode is changed nor the
  // level entered: that is left to whoever starts it.
  if (level == kNowhere) return;
  GameDataManager::SetGameMode(GameModel::冒险模式);
  others().EnterModelLevel();
}

bool UI_ModelLevelShowPanel::isShowProp() const {
  return GameDataManager::getVali(G_DataType::SKIP_PROP_PAGE) == 0;
}

// --- what is shown

void UI_ModelLevelShowPanel::RefreshTitle(int level) {
  // Shows the number passed in, which hides the member; the star and the reward use the member.
  m_tileLevel->setText(fillIn(m_stringLevelFormat, level));
}

void UI_ModelLevelShowPanel::RefreshStar() {
  m_starts->init(ModelLevelManager::instance->getLevelStarNumer(level));
}

void UI_ModelLevelShowPanel::RefreshLevelReward() {
  if (!m_levelReward) return m_textTargetReward->setText("");
  // For a gift at level 10, level 9 takes the text for "cannot yet be claimed". From level 10 on,
  // isGet() decides: 1 means claimed, any other value means it can be claimed. The text names the
  // level of the gift, not the one on show.
  const std::string& format =
      level < m_levelReward->LevelID ? m_stringLevelGetNot
      : m_levelReward->isGet() == 1
          ? m_stringGet
          : m_stringGetNot;
  m_textTargetReward->setText(fillIn(format, m_levelReward->LevelID));
}

// --- offers

void UI_ModelLevelShowPanel::RefreshModelButton() {
  others().RefreshModelButton(*m_objectModelButton);
}

void UI_ModelLevelShowPanel::ShowUpgrade() {
  others().UpdatePlayer(false);
}

void UI_ModelLevelShowPanel::OnClickRondomPackage() {
  others().ShowRoleCompaionPet(PayPosCustom::关卡详情界面);
  LogSender::SendPageLog(false, kDetail, "几关后领取按钮", "");
}

void UI_ModelLevelShowPanel::OnClickShowVIPButton() {
  // Both branches are calls made for their effect; the answer of VIPManager picks which page
  // opens.
  VIPManager::instance->hasNextLevel()
      ? UIMain::Show(true, true, 0, true)
      : others().ShowVIP(PayPosCustom::关卡详情界面);
}

void UI_ModelLevelShowPanel::OnClickModelButtonLog() {
  LogSender::SendPageLog(false, kDetail, "旋转卡牌推送按钮", "");
}
