/*
 * Builds child objects from the points of a curve, reads them back, and edits their list. The
 * order of mTransforms is the order of the curve; names matter only to Sort. An entry may be
 * empty, so the methods skip or erase such entries before they use a node.
 */
#include "game/obstacles/movers/SplineObstacleNodes.h"

#include "engine/base/Numbers.h"
#include "engine/scene/Class.h"

const Class SplineObstacleNodes::description =
    Class::of<SplineObstacleNodes>("SplineObstacleNodes")
        .field("mTransforms", &SplineObstacleNodes::mTransforms)
        .OPERATIONS(SplineObstacleNodes, Clear, AddNode, RenameChildren, Sort, Inverse);

void SplineObstacleNodes::create(const std::vector<Vec3>& places, const std::vector<Quat>& rotations) {
  // Otherwise a second call would add its nodes to the old ones.
  Clear();
  for (std::size_t i = 0; i < places.size(); ++i) {
    Object& node = Object::create("", object());
    node.setLocalPosition(places[i]);
    // With fewer rotations than places, the remaining nodes keep the rotation they were created
    // with.
    if (i < rotations.size()) node.setLocalRotation(rotations[i]);
    mTransforms.push_back(node);
  }
  RenameChildren();
}

void SplineObstacleNodes::read(std::vector<Vec3>& places, std::vector<Quat>& rotations) const {
  places.clear();
  rotations.clear();
  for (const Ref<Object>& node : mTransforms) {
    // Skips place and rotation together, so both lists keep matching indices.
    if (!node) continue;
    places.push_back(node->localPosition());
    rotations.push_back(node->localRotation());
  }
}

void SplineObstacleNodes::Clear() {
  for (const Ref<Object>& node : mTransforms)
    if (node) node->destroyNow();
  mTransforms.clear();
}

void SplineObstacleNodes::AddNode() {
  // Must come first, since the last entry is used below to place the new node.
  std::erase_if(mTransforms, std::logical_not<>());
  Object& node = Object::create("", object());
  if (!mTransforms.empty()) node.setLocalPosition(mTransforms.back()->localPosition() + kForward);
  mTransforms.push_back(node);
  RenameChildren();
}

void SplineObstacleNodes::RenameChildren() {
  // Empty entries use up no number: if the second of three is gone, the others become pivot01 and
  // pivot02.
  for (int number = 1; const Ref<Object>& node : mTransforms)
    if (node) node->setName(fmt::format("pivot{:02}", number++));
}

void SplineObstacleNodes::Sort() {
  std::erase_if(mTransforms, std::logical_not<>());
  // Equal numbers keep their order. The names from RenameChildren all count as 0, so sorting them
  // changes nothing.
  std::ranges::stable_sort(mTransforms, {}, [](const auto& node) { return numberOf(node->name()); });
}

int SplineObstacleNodes::numberOf(std::string_view name) {
  constexpr std::string_view kMark = "ScenePoint__";
  std::size_t mark = name.find(kMark);
  return mark == name.npos ? 0 : toInt(name.substr(mark + kMark.size()), 0);
}

void SplineObstacleNodes::Inverse() {
  std::ranges::reverse(mTransforms);
}
