// The HUD of a fishing contest. It shows what `FishingRules` decide, and is all that the scene of the contest asks:
//
//   if (hud.game_isEnableShoot()) shoot(hud.game_getBulletNumber());
//   if (hud.game_catchFish(fish, x, y, z, 5, true)) takeAway(fish);
//
// Points of the screen are pixels, as `Camera::toScreen` answers them.
#pragma once

#include <optional>

#include "engine/scene/Object.h"
#include "ui/events/fish/FishingRules.h"

class FishCoins;
class FishMiss;
class Image;
class Text;
class UIPositionPoint;
struct FishConfig;
struct ItemUpgradeEvent;

class GameRunFishUI final : public Component {
 public:
  static const Class description;
  static bool isContest();  // the present run is one

  void initBufferPoor();  // while a run loads
  void Show();            // for a new contest
  void Hide() { object().setActive(false); }
  void HideGameObject(const Ref<Object>& obj) { obj->setActive(false); }

  // --- the cannon

  const FishingRules& rules() const { return m_rules; }
  int game_getShipLevel() const { return cannon().level(); }  // of the cannon
  int game_getShipID() const;
  int game_getBulletCoins() const { return cannon().price(); }
  int game_getBulletSpeed() const { return int(cannon().values().bulletSpeeds); }
  int game_getBulletNumber() const { return int(cannon().values().bulletNumbers); }
  int game_getBulletAngles() const { return int(cannon().values().bulletAngles); }  // in which they spread
  int game_getBulletType() const { return cannon().values().bulletType; }
  int game_getBulletEffect() const { return cannon().values().bulletEffect; }
  float game_getBulletInterval() const { return cannon().values().bulletInterval; }  // between two shots
  float game_getBullectCrazyTime() const { return cannon().values().bulletCrazy; }  // how long a frenzy lasts

  bool game_isEnableShoot();  // pays for a shot; false when the coins do not suffice
  void lowerCannonToCoins();  // to the highest level that they pay
  void showCoinNotEnough();
  void ShowBuyCoins();  // offers some for money

  void OnClickNext();  // the next level, or the offer to make the ship stronger
  void OnClickPrevious();
  void OnClickShip();

  // --- the fish

  // `index` is its kind. `number` coins fly off from that point, or beside the counter; `isCount` notes the fish. Kind 0 is a coin
  // that is picked up.
  bool game_catchFish(int index, float position_x, float position_y, float position_z, int number,
                      bool isCount);
  bool game_catchFish(int index, int number, bool isCount);
  int game_getCoinNumberShow(const FishConfig& fish) const;
  int game_getcoinNumber(const FishConfig& fish) const;
  void ShowNumberFlying(int showNumber, float positon_x, float positon_y, float positon_z);
  void ShowMiss(Vec3 pixel);

  // Shots are free in a frenzy.
  void game_fishCrazyStart() { setFrenzy(true, m_rules.isGolden); }
  void game_fishCrazyStop() { setFrenzy(false, m_rules.isGolden); }
  void game_showUpgradeTips(bool isShow);  // a golden one
  void ShowTime(float second);             // that is left
  void PlayShipUpgradeButton();

  const Ref<Object>& m_objectCoinPosition() const { return m_objectCoins; }
  const std::optional<Vec2>& finger() const { return m_finger; }  // where one lies on the lake

  // --- set by the layout

  Ref<Object> m_lake;             // where fingers aim
  Ref<Object> m_transformParent;  // carries what comes and goes
  Ref<FishCoins> m_coins;
  Ref<Object> m_objectCoins;  // the counter
  Ref<Object> m_objectNet;    // comes over a fish that is caught
  Ref<FishMiss> m_miss;       // and over one that is not
  Ref<Text> m_textCoins, m_textLevel, m_textEndless, m_textDrop;
  Ref<UIPositionPoint> m_dots;  // the cannon's levels: some have the same price
  Ref<Object> m_objectPrevius, m_objectNext;
  Ref<Object> m_animatorFishFinish;                   // the coins are used up
  Ref<Object> m_animatorCrazy, m_objectGoldFish;      // the two frenzies
  Ref<Image> m_ship;                                  // its picture, on the button that makes it stronger
  Ref<Object> m_objectUp;                             // says there that it can get stronger
  Ref<Object> m_animatorShip;                         // the hint that the ship can be made stronger
  Ref<Object> m_objectEndless, m_objectDrop;          // the time, and its last ten seconds
  float m_FFirstTime = 0.5f;                          // seconds until a new player sees what to do
  float m_FDurationUpgrade = 5, m_FLoopUpgrade = 30;  // how long the hint is seen, and how often it comes

  void onCreated() override;
  void onEnabled() override;
  void onDisabled() override;

 private:
  const ShipCannon& cannon() const { return m_rules.cannon; }
  void Refresh();
  void countCoins();
  void setFrenzy(bool isCrazy, bool isGolden);
  bool testCatch(int index, Vec3 place, int number, bool isCount);
  void showNet(Vec3 place);
  void drawHint(int coins);
  void showHint();
  void setUpgradeShow() { m_isShowUpgrade = true; }
  void hideUpgrade() { m_animatorShip->setActive(false); }
  void OnItemUpgradeEvent(const ItemUpgradeEvent& evt);
  void offerCoins();
  void goOn() const;
  void callback_firstTime();

  FishingRules m_rules;
  bool m_isShowEnough = true;   // the end of the coins may be shown
  bool m_isShowUpgrade = true;  // the hint may come
  bool m_isDrop = true;         // the last seconds may be shown
  std::optional<Vec2> m_finger;
};
