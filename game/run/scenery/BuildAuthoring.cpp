// How a designer lays out the scenery of a road. Its records become scene objects, and what stands there becomes records again.
#include "engine/physics/Collider.h"
#include "engine/render/Renderer.h"
#include "engine/scene/Project.h"
#include "game/run/loading/SpawnManager.h"
#include "game/run/scenery/BuildComponent.h"
#include "game/run/scenery/BuildGroup.h"
#include "game/run/scenery/BuildGroupTransition.h"
#include "game/run/scenery/DeadTrigger.h"
#include "leveldata/editor/DataSerializableProxyBehavior.h"
#include "leveldata/editor/RecordOrigin.h"
#include "leveldata/scenery/RoadText.h"
#include "leveldata/track/SegmentSequence.h"

namespace {

// For display only: RecordOrigin::remember still gets the record with its stored scale.
constexpr float kShownBackdropScale = 1.1f;

// Without a BuildComponent, or without settings for it in the record, the piece keeps those it
// came with.
void placeBuild(Object& build, const BuildInfoData& info) {
  build.setLocalPosition(info.localPosition);
  build.setLocalEuler(info.localRotation);
  build.setLocalScale(info.localScale);
  if (auto component = build.get<BuildComponent>(); component && info.buildCompInfo)
    component->Deserialize(*info.buildCompInfo);
}

Object& addNewBox(BuildGroup& scheme, const char* name, const char* layer, bool isTrigger) {
  Object& box = Object::create(name, scheme.object());
  box.setLayer(Project::layer(layer));
  box.add<BoxCollider>().setTrigger(isTrigger);
  return box;
}

}  // namespace

// A wall is known only by its entry in boxCollider. One that a designer has copied counts as
// scenery until FindBoxes has listed it.
bool BuildGroup::CheckBuild(const Object& child) const {
  bool isWall =
      std::ranges::any_of(boxCollider, [&](const Ref<Object>& wall) { return wall.get() == &child; });
  return !isWall && !child.get<DeadTrigger>();
}

// Also true for a group without children, since all_of accepts an empty range.
bool BuildGroup::CheckBuildGroup() const {
  return std::ranges::all_of(
      object().children(), [](const Ref<Object>& child) { return bool(child->get<DeadTrigger>()); });
}

std::vector<Ref<Object>> BuildGroup::ShownBuilds() const {
  std::vector<Ref<Object>> shown;
  for (const Ref<Object>& child : object().children())
    if (CheckBuild(*child)) shown.push_back(child);
  return shown;
}

void BuildGroup::TransBuildGroup() {
  auto holder = object().get<DataSerializableProxyBehavior>();
  auto record = holder ? holder->GetDataSerializable().as<BuildGroupData>() : nullptr;
  // Without a record nothing has been destroyed yet, and the group stays as it was.
  if (!record) return;
  while (object().childCount() > 0) object().child(0).destroyNow();  // of an earlier call
  deadZone.clear();
  boxCollider.clear();
  CreateBuildGroup(*record);
  // CreateBuildGroup has enlarged the PK backdrops in its own list. Taking the list from the
  // record again keeps that factor out of what is saved later.
  buildList = record->buildList;
  // Both lists were empty before CreateBuildGroup filled them in the order of the record, so an
  // index fits the object as well as its entry.
  for (std::size_t i = 0; i < deadZone.size(); ++i) {
    RecordOrigin::remember(deadZone[i]->object(), int(i), record->deadZone[i]);
    RecordOrigin::show(deadZone[i]->object(), BuildGroupTransition::TransDeadTriggerData(*deadZone[i]));
  }
  for (std::size_t i = 0; i < boxCollider.size(); ++i) {
    RecordOrigin::remember(*boxCollider[i], int(i), record->boxCollider[i]);
    RecordOrigin::show(*boxCollider[i], BuildGroupTransition::TransBoxColliderData(*boxCollider[i]));
  }
}

void BuildGroup::DeserializeBulids() {
  // Scenery that already stands is left alone, so a second call does not show everything twice.
  if (!ShownBuilds().empty()) return;
  std::vector<Ref<Object>> shown;
  // The list is emptied because from here on the objects stand for these entries. SerializeBuilds
  // appends what it reads from them, and entries left here would be saved twice.
  std::vector<BuildInfoData> all = std::exchange(buildList, {});
  for (const BuildInfoData& info : all) {
    bool isSet = RoadText::isSet(info);
    Ref<Object> build = isSet ? nullptr : SpawnManager::instance->GetBuildObjectInEdit(info.buildName);
    // A set, or a name for which no piece is found, gets an empty object. So no entry is lost, and
    // `shown` keeps the same indices as `all`, on which ShowSets relies.
    if (!build) build = Object::create(info.buildName);
    shown.push_back(build);
    build->setParent(object());
    placeBuild(*build, info);
    if (isSet) build->setLocalScale(Vec3(1));
    // Counts from the scale in the record, not from the present one: 2 becomes 2.2.
    if (info.buildName.find("PK背景") != std::string::npos)
      build->setLocalScale(info.localScale * kShownBackdropScale);
    RecordOrigin::remember(*build, int(shown.size()) - 1, info);
    // This reading is taken after the scale was changed, so it can differ from the record that was
    // remembered one line above.
    RecordOrigin::show(*build, BuildGroupTransition::TransBuildInfoData(*build));
  }
  ShowSets(all, shown);
}

// The pieces of a set stand below its object. Only the set itself is stored.
void BuildGroup::ShowSets(const std::vector<BuildInfoData>& all, const std::vector<Ref<Object>>& shown) {
  auto holder = object().get<DataSerializableProxyBehavior>();
  auto road = holder ? holder->FindParentDataWithDataOfType<SegmentSequence>() : nullptr;
  if (!road || std::ranges::none_of(all, RoadText::isSet)) return;
  // Works on a copy of the road. The entries being shown are put into it so that the sets spread
  // from them, while the road's own data stays untouched.
  SegmentSequence present = *road;
  present.builds.at(holder->number()).buildList = all;
  for (const RoadText::SpreadSet& set : RoadText::spreadSets(present, holder->number(), road->id))
    for (const BuildInfoData& info : set.pieces) {
      Ref<Object> piece = SpawnManager::instance->GetBuildObjectInEdit(info.buildName);
      if (!piece) continue;
      // The place in the record counts from the group, so it is applied while the group is the
      // parent. Only then is the piece hung below the object of its set.
      piece->setParent(object());
      placeBuild(*piece, info);
      piece->setParent(shown[set.place]);
    }
}

// A designer may have copied one, or hung it into another scheme. Scenery can be seen, and they cannot.
void BuildGroup::FindBoxes() {
  // Forgets zones that were deleted or now hang elsewhere. Otherwise they would be saved with this
  // scheme as well.
  std::erase_if(deadZone, [this](const Ref<DeadTrigger>& zone) {
    return !zone || zone->object().parent() != &object();
  });
  std::erase_if(
      boxCollider, [this](const Ref<Object>& wall) { return !wall || wall->parent() != &object(); });
  // Looks for boxes that are not listed yet. A child with a DeadTrigger is a zone; one with a
  // BoxCollider but no renderer in or below it is a wall. CheckBuild refuses walls that are
  // already listed, so none is entered twice.
  for (const Ref<Object>& child : object().children()) {
    if (Ref<DeadTrigger> zone = child->get<DeadTrigger>()) {
      if (std::ranges::find(deadZone, zone) == deadZone.end()) deadZone.push_back(zone);
    } else if (CheckBuild(*child) && child->get<BoxCollider>() && !child->getBelow<Renderer>()) {
      boxCollider.push_back(child);
    }
  }
}

bool BuildGroup::SerializeBuilds() {
  // Must run before ShownBuilds. A copied wall that is not listed would count as scenery, be saved
  // as such and be destroyed below.
  FindBoxes();
  std::vector<Ref<Object>> shown = ShownBuilds();
  auto records = RecordOrigin::inOrder(shown, BuildGroupTransition::TransBuildInfoData);
  // Appended, not assigned: the list may still hold entries that no object shows, and they have to
  // survive.
  buildList.insert(buildList.end(), records.begin(), records.end());
  // The records have been read by now. Walls and zones are not in `shown` and stay in the scene.
  for (const Ref<Object>& build : shown) build->destroyNow();
  TransBuildGroupData(object().get<DataSerializableProxyBehavior>());
  return true;
}

// Replaces all three lists of the record as a whole. It reads walls and zones from their objects
// but scenery from buildList, so SerializeBuilds has to fill that first.
void BuildGroup::TransBuildGroupData(const Ref<DataSerializableProxyBehavior>& target) {
  auto record = target ? target->GetDataSerializable().as<BuildGroupData>() : nullptr;
  if (!record) return;
  record->buildList = buildList;
  record->deadZone = RecordOrigin::inOrder(deadZone, BuildGroupTransition::TransDeadTriggerData);
  record->boxCollider = RecordOrigin::inOrder(boxCollider, BuildGroupTransition::TransBoxColliderData);
}

void BuildGroup::CreateDeadZone() {
  deadZone.push_back(addNewBox(*this, "死亡陷阱", "Obstacle", true).add<DeadTrigger>());
}

// The wall is listed at once; without its entry CheckBuild would take it for scenery.
void BuildGroup::CreateCollision() {
  boxCollider.push_back(addNewBox(*this, "阻挡框", "Ground", false));
}
