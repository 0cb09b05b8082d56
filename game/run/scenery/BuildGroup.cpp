/*
 * Creates walls and deadly zones as lasting children, while the scenery is fetched from the pool
 * by ShowBuild and returned by DestroyBuild. Init has to run between CreateBuildGroup and
 * ShowBuild, because it gives `builds` one slot for each entry of buildList. The colour pulse is a
 * routine over the materials collected from the shown pieces. m_shown holds the colour painted
 * last, from which the next step and the end of the routine are worked out.
 */
#include "game/run/scenery/BuildGroup.h"

#include "core/log/OstrunLog.h"
#include "engine/base/Clock.h"
#include "engine/physics/Collider.h"
#include "engine/render/Renderer.h"
#include "engine/scene/Class.h"
#include "engine/scene/Project.h"
#include "game/run/control/Master.h"
#include "game/run/loading/SpawnManager.h"
#include "game/run/scenery/BuildComponent.h"
#include "game/run/scenery/DeadTrigger.h"

const Class BuildGroup::description =
    Class::of<BuildGroup>("BuildGroup")
        .OPERATIONS(
            BuildGroup, TransBuildGroup, SerializeBuilds, DeserializeBulids, CreateDeadZone, CreateCollision);

namespace {

constexpr float kPKBackdropScale = 1.13f;  // the backdrops of PK fights are seen from farther away
constexpr const char* kFlashingShader = "Custom/CustomAlphaColor";
constexpr Rgba kNoFlash{1, 1, 1, 0};

// A wall and a deadly zone are both boxes.
template <class Data>
Object& addBox(const Data& data, const char* layer, bool isTrigger, Object& parent) {
  // Inactive until the caller switches it on, so that the collider and a zone's resurrectPosition
  // are set before the box takes part in the scene.
  Object& box = Object::createInactive(data.name, parent);
  box.setLayer(Project::layer(layer));
  data.place(box);
  auto& collider = box.add<BoxCollider>();
  collider.setTrigger(isTrigger);
  collider.setCentre(data.colliderCenter);
  collider.setSize(data.colliderSize);
  return box;
}

}  // namespace

void BuildGroup::CreateBuildGroup(const BuildGroupData& data) {
  buildList = data.buildList;
  // Changes the group's own copy and not the record. A backdrop with scale 2 gets 2.26.
  for (BuildInfoData& info : buildList)
    if (info.buildName.find("PK背景") != std::string::npos) info.localScale *= kPKBackdropScale;
  for (const DeadTriggerData& zone : data.deadZone) {
    Object& box = addBox(zone, "Obstacle", true, object());
    auto& trigger = box.add<DeadTrigger>();
    trigger.resurrectPosition = zone.resurrectPosition;
    box.setActive(true);
    deadZone.push_back(trigger);
  }
  for (const BoxColliderData& wall : data.boxCollider) {
    Object& box = addBox(wall, "Ground", false, object());
    box.setActive(true);
    boxCollider.push_back(box);
  }
}

void BuildGroup::Init() {
  builds.assign(buildList.size(), {});
  // These materials belong to earlier pieces. An empty list makes the next ShowShakeColor collect
  // them anew.
  m_listMaterial.clear();
}

void BuildGroup::ShowBuild() {
  // A piece that cannot be had leaves an empty slot, so the indices of both lists keep matching.
  for (std::size_t i = 0; i < buildList.size(); ++i) builds.at(i) = show(buildList[i]);
}

Ref<Object> BuildGroup::show(const BuildInfoData& info) {
  SpawnManager& pool = *SpawnManager::instance;
  Ref<Object> piece = pool.GetSpawnObjectByPrefab(pool.GetBuildPrefab(info.buildName), true);
  if (!piece) {
    // An empty text means that there is nothing to report, and the piece is left out silently.
    if (std::string complaint = pool.missingBuild(info.buildName); !complaint.empty())
      OstrunLog::Error(complaint);
    return {};
  }
  piece->setParent(object());
  piece->setLocalPosition(info.localPosition);
  piece->setLocalEuler(info.localRotation);
  piece->setLocalScale(info.localScale);
  piece->setActive(true);
  // A piece from the pool may still carry the settings of its last place. An entry without
  // settings therefore writes the defaults over them.
  if (auto component = piece->get<BuildComponent>())
    component->Deserialize(info.buildCompInfo ? *info.buildCompInfo : BuildComponentInfoData());
  return piece;
}

void BuildGroup::DestroyBuild() {
  // Comes before the pieces go back, so that none of them takes the flash to its next place.
  paint(kNoFlash);
  for (Ref<Object>& piece : builds) SpawnManager::instance->PutbackSpawnObject(std::exchange(piece, {}));
  object().setActive(false);
}

// --- the colour that pulses

void BuildGroup::ShowShakeColor(Rgba color, float duration, float speed) {
  m_FhurtSpeed = speed;
  m_color = color;
  m_FhurtDuration = duration;
  m_isShaderUp = true;
  // Collected once for the pieces on show. A further call only changes colour, speed and duration.
  if (m_listMaterial.empty())
    for (const Ref<Object>& piece : builds)
      if (piece) collectMaterials(*piece);
  if (!m_listMaterial.empty()) m_pulse.start(*this, &BuildGroup::pulse);
}

// Each piece needs a material of its own for this, which costs time in every picture. So they get one only now.
void BuildGroup::collectMaterials(const Object& piece) {
  for (const Ref<Renderer>& renderer : piece.getAllBelow<Renderer>(Inactive::LeaveOut))
    if (renderer->hasMaterial() && renderer->sharedMaterial()->shader().name == kFlashingShader) {
      // Called for its effect: the renderer now has a material of its own, and sharedMaterial
      // gives that one in the next line. Painting it leaves other users of the template's material
      // alone.
      renderer->material();
      m_listMaterial.push_back(renderer->sharedMaterial());
    }
}

Routine BuildGroup::pulse() {
  paint(kNoFlash);
  do {
    co_await nextFrame();
    // While the run is paused the pulse stands still. Once the time is up it goes on regardless,
    // because the pass that follows has to remove the colour before the loop can end.
    if (Master::IsGameRun() || m_FhurtDuration <= 0) advancePulse(Clock::delta());
  } while (m_FhurtDuration > 0 || m_shown != kNoFlash);
}

void BuildGroup::advancePulse(float seconds) {
  if (m_FhurtDuration <= 0) return paint(kNoFlash);
  float step = seconds * m_FhurtSpeed;
  // With a peak of 0.5, a speed of 2 and frames of 0.1 seconds the alpha goes 0.2, 0.4, 0.5, then
  // 0.3, 0.1, 0, and rises again.
  float alpha = std::clamp(m_shown.a + (m_isShaderUp ? step : -step), 0.f, m_color.a);
  // The exact comparison works because clamp returns the limit itself when a step reaches beyond
  // it.
  if (alpha == (m_isShaderUp ? m_color.a : 0)) m_isShaderUp = !m_isShaderUp;
  paint(m_color.withAlpha(alpha));
  m_FhurtDuration -= seconds;
}

void BuildGroup::paint(Rgba color) {
  m_shown = color;
  for (const Asset<Material>& material : m_listMaterial) material->setColour("_Color", color);
}
