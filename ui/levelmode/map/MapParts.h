// Parts for maps that are built from figures. No page has them so far.
#pragma once

#include "engine/animation/ClipPlayer.h"
#include "engine/base/Singleton.h"
#include "engine/render/MeshRenderer.h"
#include "engine/ui/MeshText.h"
#include "engine/ui/SpriteRenderer.h"

struct ModelLevelSimpleMessage {
  int id = 0;
  bool isOpen = false;
  int starNumber = 0;
};

// A level as a figure.
class LevelSymbolItem final : public Component {
 public:
  static const Class description;

  std::vector<Ref<SpriteRenderer>> stars;
  Ref<MeshText> num;
  Ref<MeshRenderer> body;
  Asset<Sprite> lightSprite, darkSprite;
  Asset<Material> lightBody, darkBody;
  Ref<Object> guidParticle;  // on the next level

  void bindMessage(const ModelLevelSimpleMessage& msg);
  void Flush();

 private:
  ModelLevelSimpleMessage message;
};

// Lays dots between the places of the levels, which are its children, in their order.
class MapInitPoint final : public Component {
 public:
  static const Class description;

  Ref<Object> m_point, m_pointContainer;
  float m_distance = 0;  // from dot to dot

  void InitPoiont();
  void DeleteAllPoints();
};

// The figure of the role on the map.
class MapRoleScaleController final : public Component {
 public:
  static const Class description;

  void StartScaleTweenSmall() { object().setLocalScale(Vec3(0)); }
  void StartScaleTweenBig() { object().setLocalScale(Vec3(25)); }
};

// It jumps into a hole in the ground, and out of one.
class MapRoleAni final : public Component {
 public:
  static const Class description;

  Ref<Object> rlGroundOpen, rlGroundClose, rlRole;

  void Reset();
  void PlayGroundOpen();
  void PlayGroundClose();

 private:
  void play(const Ref<Object>& shown, const Ref<Object>& hidden, const std::string& clip);
};

// Switches whole panels on and off that a scene has.
class MenuUIManager final : public Component {
 public:
  static const Class description;
  static inline Singleton<MenuUIManager> self;

  Ref<Object> MenuUI, SelectRoleUI, UpgradeUI, UpgradeMaxUI, ExitUI;

  void ShowPanel(Object& obj) { obj.setActive(true); }
  void HidePanel(Object& obj) { obj.setActive(false); }
  void ShowUpgradeMaxUI();
  void CloseUpgradeMaxUI() { HidePanel(*UpgradeMaxUI); }

  void onFirstFrame() override { self = this; }
};

// For tests: sets how many levels are won, whatever the player has.
class OpenAllLevel final : public Component {
 public:
  static const Class description;

  int m_levelData = 0;

  void onEnabled() override;
};
