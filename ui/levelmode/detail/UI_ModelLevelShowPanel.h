// Tells of a level, with the next gift on the way. The map opens `ModelLevelMapShowPanel`, which has the same name and does more;
// this one has no layout.
#pragma once

#include "engine/animation/TweenAnimation.h"
#include "engine/base/Singleton.h"
#include "ui/figures/PosInfo.h"
#include "ui/levelmode/levels/LevelRecords.h"
#include "ui/shell/remote/IptvPanel.h"

class Text;
class UILevelStar;
struct ModelLevelReward;

class UI_ModelLevelShowPanel final : public IptvPanel {
 public:
  static const Class description;
  static inline Singleton<UI_ModelLevelShowPanel> instance;
  static constexpr const char* Name = "ModelLevelShowPanel";

  static void Show(int level);

  void init(int level);
  void LoadModel();
  void SetModelInfo(const Ref<Object>& model, const PosInfo& posInfo, const Ref<Object>& parent);
  void destroyModel();
  void OnClose() override;

  void OnClickStartGame() { callback_startGame(); }
  void callback_startGame();
  void setGameDataToGame();
  void ShowUpgrade();
  void OnClickRondomPackage();
  void OnClickShowVIPButton();
  void OnClickModelButtonLog();

  void RefreshTitle(int level);
  void RefreshStar();
  void RefreshLevelReward();
  void RefreshModelButton();
  bool isShowProp() const;  // the page of props comes before the fight

  // Set by the layout.
  Ref<UILevelStar> m_starts;
  std::string m_stringLevelFormat = "{0}";
  std::vector<Ref<TweenAnimation>> m_listTweenEnable;
  Ref<Text> m_tileLevel, m_textTargetReward;
  std::string m_stringGet, m_stringGetNot, m_stringLevelGetNot;  // the gift is claimed, can be, cannot yet be
  PosInfo m_rolePos;
  Ref<Object> m_modelParent, m_model;
  Ref<Object> m_objectModelButton;  // offers something that makes the hero stronger

  void onCreated() override { instance = this; }

 private:
  ModelLevelShowMessage message;
  std::shared_ptr<ModelLevelReward> m_levelReward;
  int level = 0;
};
