/*
 * Holds small independent components for a map built from figures: a level's figure, the dots of a
 * road, the role's figure with its hole, a panel switch and a test helper. They share no state
 * with each other. The level's figure is drawn from a message it keeps, the dots are laid from the
 * places of the road's children, and the role's movements pair a clip of its own with one of the
 * ground.
 */
#include "ui/levelmode/map/MapParts.h"

#include "core/items/ItemManager.h"
#include "engine/base/Console.h"
#include "engine/base/Numbers.h"
#include "engine/scene/Class.h"
#include "ui/levelmode/levels/ModelLevelCompleteManager.h"

const Class LevelSymbolItem::description =
    Class::of<LevelSymbolItem>("LevelSymbolItem")
        .FIELDS(
            LevelSymbolItem, stars, num, body, lightSprite, darkSprite, lightBody, darkBody, guidParticle);
const Class MapInitPoint::description =
    Class::of<MapInitPoint>("MapInitPoint")
        .FIELDS(MapInitPoint, m_point, m_pointContainer, m_distance)
        .OPERATIONS(MapInitPoint, InitPoiont, DeleteAllPoints);
const Class MapRoleScaleController::description =
    Class::of<MapRoleScaleController>("MapRoleScaleController")
        .OPERATIONS(MapRoleScaleController, StartScaleTweenSmall, StartScaleTweenBig);
const Class MapRoleAni::description =
    Class::of<MapRoleAni>("MapRoleAni")
        .FIELDS(MapRoleAni, rlGroundOpen, rlGroundClose, rlRole)
        .OPERATIONS(MapRoleAni, Reset, PlayGroundOpen, PlayGroundClose);
const Class MenuUIManager::description =
    Class::of<MenuUIManager>("MenuUIManager")
        .FIELDS(MenuUIManager, MenuUI, SelectRoleUI, UpgradeUI, UpgradeMaxUI, ExitUI)
        .OPERATIONS(MenuUIManager, ShowUpgradeMaxUI, CloseUpgradeMaxUI);
const Class OpenAllLevel::description =
    Class::of<OpenAllLevel>("OpenAllLevel").field("m_levelData", &OpenAllLevel::m_levelData);

// --- a level as a figure

void LevelSymbolItem::bindMessage(const ModelLevelSimpleMessage& msg) {
  message = msg;
  Flush();
}

// The first starNumber stars are lit and the others dark: with 2 of 3, stars 0 and 1 are lit and
// star 2 is dark. With none the whole row is hidden instead of shown dark.
void LevelSymbolItem::Flush() {
  num->setText(toText(message.id));
  // A body can have several material slots, and each gets the same material.
  for (int i = 0; i < body->materialCount(); ++i)
    body->setSharedMaterial(message.isOpen ? lightBody : darkBody, i);
  for (int i = 0; i < int(stars.size()); ++i) {
    stars[i]->object().setActive(message.starNumber > 0);
    stars[i]->setSprite(i < message.starNumber ? lightSprite : darkSprite);
  }
  guidParticle->setActive(message.id == ModelLevelCompleteManager::instance->NextChallengeLevel());
}

// --- the dots of a road

void MapInitPoint::InitPoiont() {
  const Object& road = object();
  Console::information("{}", road.childCount());
  // Stops one child early because each step joins a child to the one after it. With fewer than two
  // children there is nothing to join.
  for (int i = 0; i + 1 < road.childCount(); ++i) {
    Vec3 from = road.child(i).localPosition(), to = road.child(i + 1).localPosition();
    float distance = glm::distance(from, to);
    Console::information("{}", distance);
    // Only whole gaps count: for places 100 apart and m_distance 30 there are 3 dots. A stretch
    // shorter than m_distance gets none, and neither does an m_distance of 0 or less, which also
    // avoids the division.
    int count = m_distance > 0 ? truncated(distance / m_distance) : 0;
    for (int j = 1; j <= count; ++j) {
      Console::information("初始化！！！");
      Object& dot = m_point->copy(m_pointContainer);
      // The dots are spread evenly over the stretch, so the real gap can be wider than m_distance:
      // 3 dots on 100 stand at about 33, 67 and 100. The last one lies on the next level's place,
      // and none lies on the first.
      Vec3 place = from + (to - from) * (float(j) / float(count));
      // The place was measured among the road's children but is set inside m_pointContainer, so
      // both need the same origin and scale. Depth is dropped, and turn and size are reset so that
      // the dot does not keep those of m_point.
      dot.setLocalPosition({place.x, place.y, 0});
      dot.setLocalEuler(Vec3(0));
      dot.setLocalScale(Vec3(1));
    }
  }
}

void MapInitPoint::DeleteAllPoints() {
  for (int i = m_pointContainer->childCount() - 1; i-- > 0;) {
    Console::information("删除！！！");
    m_pointContainer->child(i).destroyNow();
  }
}

// --- the role on the map

void MapRoleAni::Reset() {
  // Only switches the grounds; no clip is started and the role is left as it is.
  rlGroundClose->setActive(false);
  rlGroundOpen->setActive(true);
}

void MapRoleAni::PlayGroundOpen() {
  play(rlGroundOpen, rlGroundClose, "map_down");
}

void MapRoleAni::PlayGroundClose() {
  play(rlGroundClose, rlGroundOpen, "map_jump");
}

// The role and the shown ground are switched on before their clips start. The ground plays its
// player's own clip, the role the one that is named. Both grounds and the role need a ClipPlayer.
void MapRoleAni::play(const Ref<Object>& shown, const Ref<Object>& hidden, const std::string& clip) {
  rlRole->setActive(true);
  shown->setActive(true);
  hidden->setActive(false);
  shown->get<ClipPlayer>()->play();
  rlRole->get<ClipPlayer>()->play(clip);
}

// --- for scenes with panels of their own, and for tests

void MenuUIManager::ShowUpgradeMaxUI() {
  ShowPanel(*UpgradeMaxUI);
  // The message goes out by name, so this class need not know the panel's type. It is sent after
  // the panel is switched on.
  UpgradeMaxUI->send("Flush");
}

// AddItem takes a difference, not a total: with 4 victories and m_levelData 10 it gets 6, with 12
// victories it gets -2. Without an item manager nothing happens.
void OpenAllLevel::onEnabled() {
  if (ItemManager::instance)
    ItemManager::instance->AddItem(
        ItemID::GameLevel, m_levelData - ModelLevelCompleteManager::highestLevel());
}
