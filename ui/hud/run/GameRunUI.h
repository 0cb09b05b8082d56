// What the player sees during a run, the panel "GameRunPanel". The fight reaches all parts of it from here:
//
//   if (GameRunUI::instance) GameRunUI::instance->m_enemyUI->ShowEnemy(health, maximum, "ImpDead", enemy);
//
// Points of the screen are pixels, as `Camera::toScreen` answers them.
#pragma once

#include "engine/base/Callback.h"
#include "engine/base/Global.h"
#include "engine/base/Singleton.h"
#include "ui/hud/run/FightHud.h"

class Camera;
class CoveredChange;
class GameRunBossUI;
class GameRunEnemyUI;
class GameRunEnergyUI;
class GameRunEquipmentUI;
class GameRunFishUI;
class GameRunPush;
class GameRunSkillUI;
class GameRunTargetUI;
class GameRunTeachingUI;
class UINumber;
class UIPlayerMsg;
class UIScore;
struct IPayData;
struct ModelLevelMessage;
enum class RandomMissionType;

class GameRunUI final : public FightHud {
 public:
  static const Class description;
  static inline Singleton<GameRunUI> instance;
  static constexpr const char* Name = "GameRunPanel";

  static inline Global<int> s_pushItemID{-1};  // what the player tries out in this run; -1 for nothing
  static Camera& UICamera();                   // for places on the screen
  static std::shared_ptr<ModelLevelMessage> s_levelMessage();

  static void Show();
  static void Hide();
  static void initBufferPool();  // makes the panel ready while a run loads
  static int getPassiveSkillID() { return -1; }
  static float getCoefficientEnemyBlood();  // of the present level, as the server says
  static float getCoefficientEnemyAttack();

  // --- what can be seen

  void init();              // for a new run
  void initExceptTarget();  // comes back as it was
  void SetActive(bool isActive) { object().setActive(isActive); }
  void setObjectUI(bool isActive);
  void HideAllUI();
  void HideUIExceptPush();
  void leaveOnlyBlows();  // no skills, no rage and no help
  // For a scene: only what announces a boss and the pause button stay in the picture, and not even that where nobody can pause.
  static void clearView(bool isClear, bool isPausable = true);
  void ShowTargetPanel(bool isShow);
  void SetStatePause(bool isCouldPause);   // the pause button
  void Pause(const Callback<>& callback);  // runs it only if the game could be paused

  // --- what happens in the fight

  void RefreshBloods(int number) override;
  void OnPlayerDropBlood(int tcurLife) override;  // the damage; 0 when the hero was healed
  void ShowCombo(int comboTime);                  // hits in a row
  void MonsterFlyToBlood(Vec3 monsterPos, int value, Vec3 rolePos);
  void ShowPoints(int points, Vec3 place);            // for an enemy who has fallen there
  void ShowBlackViewAni(const Callback<>& callback);  // runs it when the screen is black
  void ShowCountDown(int time);
  void PlayWaringAniTip(const Callback<>& callback, bool isBoss);
  void PlayGoAnimation();
  void EndGoAnimation();

  // --- offers

  // A level can end with an offer, over the paused run. The callback hears whether there was one.
  bool m_isPushItem() const;  // the server wants one here
  void ShowLevelEndPush(const Callback<bool>& callback);
  bool isEndPushOpen() const { return bool(m_callbackEndPush); }
  bool isPushWing() const;
  bool isPushEquipment() const;

  // --- what no kind of run shows; testers know the lines that these log

  enum class ComboType { MeshRoom, Hit, Track, Star };
  enum class RewardType { Coin, Score };
  void ShowCombo(ComboType type, RewardType rewardType, float comboTime, int num);
  void ShowBlankView(float time);  // and hides the HUD
  void ShowBlackView(float time);
  void ShowWaterAnima(float time);
  void ShowRandomMissionAward(RandomMissionType type);
  void ShowTargetEnemy(Vec3 position, float distance);
  void ShowTargetEnemy(float distance);
  void SetTrail(Vec3 position, int trailId);
  void SetPropInfo(const std::string& spriteName);
  void HideProp(bool hdie);
  void CreateClick(Vec3 createPosition, int id, float time);
  void ClickTheItem(int id);

  // --- its parts

  Ref<GameRunSkillUI> m_skillUI;
  Ref<GameRunEnergyUI> m_energyUI;
  Ref<GameRunBossUI> m_bossUI;  // may be missing, like the next one and the tip about equipment
  Ref<GameRunFishUI> m_fishUI;  // what a fishing contest shows in place of all others
  Ref<GameRunEnemyUI> m_enemyUI;
  Ref<GameRunTargetUI> m_targetUI;
  Ref<GameRunEquipmentUI> m_equipmentUI;
  Ref<GameRunPush> m_pushUI;
  Ref<GameRunTeachingUI> m_teachUI;
  Ref<UIPlayerMsg> m_playeBlood;
  Ref<Object> m_ScoreContainer;
  Ref<UIScore> m_points;
  Ref<CoveredChange> m_animationBlackView;
  Ref<UINumber> m_number;                               // the seconds that are left
  Ref<Object> m_lockAni;                                // a banner; its motion ends with `LockAniComplete`
  std::string m_monsterStr, m_bossStr, m_countDownStr;  // what it says
  Ref<Object> m_unlockAni;                              // the arrow that leads on

  // In a contest they choose the level of the cannon.
  bool OnPressedUp() override;
  bool OnPressedDown() override;

  void onCreated() override {
    FightHud::onCreated();
    instance = this;
  }

 private:
  void initSelf(bool isChange);
  void DoAniWaringTip(const std::string& str);
  void LockAniComplete();
  bool useSkill() override;
  void PushLocal();   // what the player has tried out
  void PushServer();  // anything else
  void offer(const std::shared_ptr<IPayData>& thing);
  void callback_endPush(bool isOK);

  bool m_isTarget = false;  // the goal is meant to be seen
  Callback<> m_callbackWaringTips;
  Callback<bool> m_callbackEndPush;  // while an offer is open
};
