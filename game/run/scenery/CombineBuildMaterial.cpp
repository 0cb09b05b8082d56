/*
 * Joins the meshes below an object into one mesh with a single material, and sorts the pieces of a
 * road into groups fit for that. resetRoadChilds gathers pieces of the same name below a group
 * object and gives groups of several pieces a CombineBuildMaterial. Its CombineWithLightMap does
 * the joining, either on creation when combinePrefab is set or as an operation of its own, and
 * removes the renderers of the pieces.
 */
#include "game/run/scenery/CombineBuildMaterial.h"

#include "core/log/OstrunLog.h"
#include "engine/base/Dates.h"
#include "engine/physics/Collider.h"
#include "engine/physics/MeshCollider.h"
#include "engine/render/MeshRenderer.h"
#include "engine/scene/Class.h"
#include "engine/scene/Template.h"
#include "game/run/loading/SpawnManager.h"

const Class CombineBuildMaterial::description =
    Class::of<CombineBuildMaterial>("CombineBuildMaterial")
        .field("combinePrefab", &CombineBuildMaterial::combinePrefab)
        .OPERATIONS(CombineBuildMaterial, CombineWithLightMap, GetChildMaterial, ResetChildMaterial);

const Class CombineRoadMeshMaterialUtils::description =
    Class::of<CombineRoadMeshMaterialUtils>("CombineRoadMeshMaterialUtils")
        .operation("resetRoadChilds", &CombineRoadMeshMaterialUtils::resetRoadChilds);

namespace {

// The pieces that were joined so far.
struct JoinedMesh {
  // The four lists of vertex data must stay equally long, because a triangle uses one index for
  // all of them.
  std::vector<Vec3> positions;
  std::vector<Vec2> uvs, uv2s;
  std::vector<Vec4> tangents;
  std::vector<int> triangles;

  // `light` is the place in the lightmap: scale x and y, offset x and y.
  void add(const Mesh& mesh, const Mat4& pose, bool isMirrored, Vec4 light) {
    // The corners of a mesh count from 0, so they are moved behind the vertices already present.
    // After a piece with 24 vertices, corner 0 of the next one becomes 24.
    int first = int(positions.size());
    for (Vec3 corner : mesh.positions()) positions.push_back(transformPoint(pose, corner));
    uvs.insert(uvs.end(), mesh.uvs().begin(), mesh.uvs().end());
    tangents.insert(tangents.end(), mesh.tangents().begin(), mesh.tangents().end());
    // Moves the piece's own lightmap coordinates into its part of the lightmap. With scale 0.5,
    // 0.5 and offset 0.25, 0 the point (1, 1) becomes (0.75, 0.5).
    for (Vec2 uv : mesh.uv2s()) uv2s.push_back({light.z + light.x * uv.x, light.w + light.y * uv.y});
    // A mesh may lack some of these values. Zeros fill the gap, or the data of the next piece
    // would slip to the wrong vertices.
    uvs.resize(positions.size());
    uv2s.resize(positions.size());
    tangents.resize(positions.size(), Vec4(0));

    std::vector<int> corners = mesh.triangles();
    // Mirroring turns the faces inside out. Reading the whole list backwards reverses the order of
    // corners in each triangle: 0 1 2 3 4 5 becomes 5 4 3 2 1 0.
    if (isMirrored) std::ranges::reverse(corners);
    for (int corner : corners) triangles.push_back(first + corner);
  }
};

}  // namespace

void CombineBuildMaterial::onCreated() {
  if (combinePrefab) CombineWithLightMap();
}

void CombineBuildMaterial::GetChildMaterial() {
  MeshRenderer& own = object().getOrAdd<MeshRenderer>();
  auto all = object().getAllBelow<MeshRenderer>();
  // The list holds the object's own renderer as well, so a single entry means that there is no
  // piece to take a material from.
  if (all.size() > 1) own.setSharedMaterial(all[1]->sharedMaterial());
}

void CombineBuildMaterial::CombineWithLightMap() {
  // The material is taken first, as the loop below destroys the renderers it comes from.
  GetChildMaterial();
  MeshRenderer& own = object().getOrAdd<MeshRenderer>();
  // Leads from world space into that of this object, where the joined mesh is drawn. Each piece
  // goes from its own space to the world and then through this.
  Mat4 toOwn = glm::inverse(object().matrix());
  JoinedMesh joined;
  // -1 stands for no lightmap. One renderer can name only one, so the last piece that has an index
  // decides.
  own.lightmapIndex = -1;
  for (const Ref<MeshRenderer>& piece : object().getAllBelow<MeshRenderer>()) {
    if (&piece->object() == &object() || !piece->mesh) continue;
    Vec3 scale = piece->object().localScale();
    if (piece->lightmapIndex != -1) own.lightmapIndex = piece->lightmapIndex;
    // An odd number of negative factors mirrors the piece; two of them cancel out, as in (-1, -1,
    // 1).
    joined.add(*piece->mesh, toOwn * piece->object().matrix(), scale.x * scale.y * scale.z < 0,
               piece->lightmapScaleOffset);
    piece->destroyNow();
  }
  auto mesh = std::make_shared<Mesh>();
  mesh->fill({.positions = joined.positions,
              .uvs = joined.uvs,
              .uv2s = joined.uv2s,
              .tangents = joined.tangents,
              .triangles = joined.triangles});
  own.mesh = mesh;
}

void CombineBuildMaterial::ResetChildMaterial() {
  if (object().childCount() == 0) return;
  // The first child's name picks the template, and its model is then given to all children. This
  // suits a group whose pieces are alike.
  Asset<Template> original = SpawnManager::instance->GetBuildPrefab(object().child(0).name());
  Ref<MeshRenderer> model = original ? original->original->getBelow<MeshRenderer>() : nullptr;
  if (!model) return;
  for (const Ref<Object>& child : object().children()) {
    MeshRenderer& renderer = child->getOrAdd<MeshRenderer>();
    renderer.mesh = model->mesh;
    renderer.setSharedMaterial(model->sharedMaterial());
    renderer.lightmapIndex = model->lightmapIndex;
    renderer.lightmapScaleOffset = model->lightmapScaleOffset;
  }
}

// --- groups of a road

void CombineRoadMeshMaterialUtils::resetRoadChilds() {
  // One tag for the whole call, so pieces of the same name come into the same group.
  nameTag = Date::now().text();
  getAllChildName(object());
  // Needs the finished childDic, since only then is it known how many pieces each group has.
  addCombineScript();
  destroy();
}

void CombineRoadMeshMaterialUtils::getAllChildName(Object& from) {
  // The keys are the names of groups. Stopping at them keeps pieces that were already sorted from
  // being sorted again.
  if (childDic.contains(from.name())) return;
  // Runs backwards because setParent takes a child out of this list, which would shift the ones
  // still to come.
  for (int i = from.childCount() - 1; i >= 0; --i) {
    Object& child = from.child(i);
    if (isPiece(child)) {
      Object& group = groupOf(child);
      child.setParent(group);
      OstrunLog::Log("把对象'" + child.name() + "'放进组'" + group.name() + "'中");
    }
    // A piece that was moved is searched as well, since others may hang below it.
    if (child.childCount() > 0) getAllChildName(child);
  }
}

bool CombineRoadMeshMaterialUtils::isPiece(const Object& child) const {
  Ref<MeshRenderer> renderer = child.get<MeshRenderer>();
  // Joining leaves one material and no separate objects to collide with. So only pieces with
  // exactly one material and neither a mesh nor a box collider qualify.
  return renderer && renderer->mesh && renderer->materialCount() == 1 && !child.get<MeshCollider>() &&
         !child.get<BoxCollider>();
}

Object& CombineRoadMeshMaterialUtils::groupOf(const Object& child) {
  std::string name = child.name() + "_" + nameTag;
  // The reference points into the map, so assigning to it below also stores the group for the next
  // piece of this name.
  Ref<Object>& group = childDic[name];
  for (const Ref<Object>& present : object().children())
    if (!group && present->name() == name) group = present;
  if (!group) {
    group = Object::create(name, object());
    OstrunLog::Log("创建新组:" + name);
  }
  return *group;
}

void CombineRoadMeshMaterialUtils::addCombineScript() {
  // A single piece has nothing to be joined with, so its group gets no component. The others
  // receive their material here.
  for (const auto& [name, group] : childDic)
    if (group->childCount() > 1) group->add<CombineBuildMaterial>().GetChildMaterial();
}
