/*
 * Keeps a list of the renderers that are switched on, and the material slots of each one.
 * Switching off only leaves a gap in the list, which `running` closes when it is next called. A
 * slot holds a shared material until `material` replaces it with a copy that belongs to this
 * renderer alone.
 */
#include "engine/render/Renderer.h"

#include "engine/render/Visibility.h"
#include "engine/scene/Class.h"

namespace {

// In the order in which they were switched on, with gaps where one was switched off.
std::vector<Renderer*> renderers;
bool hasGaps = false;

}  // namespace

const Class Renderer::description =
    Class::of<Renderer>("Renderer")
        .field("colour", &Renderer::colour)
        .field("alpha", &Renderer::alpha, &Renderer::setAlpha)
        .FIELDS(Renderer, castsShadows, receivesShadows, sortingOrder, inkWidth, inkColour)
        .field("material", &Renderer::firstMaterial, &Renderer::setFirstMaterial)
        .field("materials", &Renderer::materials, &Renderer::setMaterials);

void Renderer::onEnabled() {
  m_place = renderers.size();
  renderers.push_back(this);
}

void Renderer::onDisabled() {
  // Erasing here would make the places of all later renderers wrong. Of A, B and C, when B goes, C
  // keeps place 2 until `running` closes the gap and gives it place 1.
  renderers.at(m_place) = nullptr;
  hasGaps = true;
  if (m_isSeen) Visibility::left(*this);
}

const std::vector<Renderer*>& Renderer::running() {
  if (std::exchange(hasGaps, false)) {
    std::erase(renderers, nullptr);
    for (std::size_t i = 0; i < renderers.size(); ++i) renderers[i]->m_place = i;
  }
  return renderers;
}

const Asset<Material>& Renderer::sharedMaterial(int index) const {
  bool isSet = index >= 0 && index < static_cast<int>(m_materials.size()) && m_materials[index].material;
  return isSet ? m_materials[index].material : plainMaterial();
}

const Asset<Material>& Renderer::plainMaterial() const {
  static const Asset<Material> figure = Material::make("Figure");
  return figure;
}

void Renderer::setSharedMaterial(Asset<Material> material, int index) {
  // Slots that are skipped stay without a material, and `sharedMaterial` shows the plain one for
  // them. A negative index passes this line, and `at` throws.
  if (index >= static_cast<int>(m_materials.size())) m_materials.resize(index + 1);
  m_materials.at(index) = {std::move(material), false};
}

Material& Renderer::material(int index) {
  if (index < 0 || index >= materialCount()) throw std::out_of_range("a renderer has no such material");
  // `materialCount` is 1 even without slots, so index 0 gets here with an empty list.
  if (m_materials.empty()) m_materials.resize(1);
  Slot& slot = m_materials[index];
  // For an empty slot this copies the plain material, which many renderers share and which must
  // not change for one of them.
  if (!slot.isOwn) slot = {sharedMaterial(index)->copy(), true};
  return *slot.material;
}

Asset<Material> Renderer::firstMaterial() const {
  return m_materials.empty() ? nullptr : m_materials[0].material;
}

// For copies of this renderer. A material of its own is copied too, so that later changes stay apart.
std::vector<Asset<Material>> Renderer::materials() const {
  std::vector<Asset<Material>> materials;
  for (const Slot& slot : m_materials)
    materials.push_back(slot.isOwn ? slot.material->copy() : slot.material);
  return materials;
}

void Renderer::setMaterials(const std::vector<Asset<Material>>& materials) {
  m_materials.clear();
  // The size is the next free index, so each material is appended, and a missing one keeps its
  // slot.
  for (const auto& material : materials) setSharedMaterial(material, static_cast<int>(m_materials.size()));
}
