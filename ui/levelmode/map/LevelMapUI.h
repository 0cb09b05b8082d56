// A page of the map: a row of levels with their stars, and boxes that lead to special ones. What comes next has a hand and a glow.
//
//   <LevelMapUI m_scrollMap="Land" m_listMapButton="Land/Road/Levels/*" m_listBox="Land/Road/Boxes/*" .../>
#pragma once

#include "engine/base/Singleton.h"
#include "ui/levelmode/map/UIMapManager.h"
#include "ui/shell/remote/IptvPanel.h"

class MapButton;
class MapItemUI;
class ScrollView;
class SpecialCustomsOpen;

class LevelMapUI final : public IptvPanel {
 public:
  static const Class description;
  static inline Singleton<LevelMapUI> instance;  // the page that was shown last
  static constexpr const char* c_name = "LevelMapUISnow";

  static void Show(const MapInfo& info);
  static void Hide();
  static Vec3 placeOf(const Component& widget);  // on the screen, from its middle

  void init(const MapInfo& info);
  void Refresh();
  void initGuid();
  bool m_isGuid() const { return m_guid && m_guid->isActive(); }
  void RefreshBoxFinger(int id);

  void OnClose() override;  // to the main menu
  bool OnPressedLeft() override { return walk(-1); }
  bool OnPressedRight() override { return walk(1); }

  void ShowPre() { UIMapManager::instance->ShowPre(); }
  void ShowNext() { UIMapManager::instance->ShowNext(); }
  void OnClickWeapon();
  void OnClickWarWing();
  void OnClickPet();
  void OnClickRole();
  void OnClickPackRoleLog();
  void OnClickPackCompaionLog();
  void OnClickPackPetLog();

  // Set by the layout.
  std::vector<Ref<MapItemUI>> m_listMapButton;
  std::vector<Ref<SpecialCustomsOpen>> m_listBox;
  std::vector<Ref<MapButton>> m_mapBuuton;  // to what the fighter uses
  Ref<ScrollView> m_scrollMap;
  std::string m_stringLevelFormat = "{0}";
  Ref<Control> m_buttonLeft, m_buttonRight;    // to the other pages; they may be missing
  Ref<Object> m_objecetFinger, m_objectStars;  // the hand and the glow
  // Their places: the hand's, and the glow's on a level and on a box.
  Vec3 m_vec3Finger{0}, m_vec3Start{0}, m_vec3StartBox{0};
  Ref<Object> m_guid;  // seen once the page's dialogue is over; it may be missing

  void onEnabled() override;

 private:
  int nextButton() const;  // the number of the next level's button, or of the last one
  int newBox() const;      // the number of a box that has just opened, or -1
  void RefreshMapToCenter(const Object& shown);
  void RefreshLevelButton();
  void RefreshLeftRightButton();
  void RefreshShortcuts();
  bool walk(int way);

  MapInfo m_mapInfo;
};
