/*
 * Picks a cell of the sheet by shifting the texture of the head's material. Setters that run
 * before onCreated only store their value, as there is no head yet; onCreated then paints it.
 */
#include "engine/render/Face.h"

#include "engine/scene/Class.h"
#include "engine/scene/Object.h"

// paint takes the number of cells from the size of this table, so a new Look needs an entry here
// too.
const Names& names(Look) {
  static const Names table{
      {"Calm", Look::Calm},
      {"Angry", Look::Angry},
      {"Hurt", Look::Hurt},
      {"Blink", Look::Blink},
      {"Cheer", Look::Cheer}};
  return table;
}

const Class Face::description =
    Class::of<Face>("Face")
        .field("sheet", &Face::sheet, &Face::setSheet)
        .field("look", &Face::look, &Face::setLook);

void Face::onCreated() {
  m_head = object().get<Renderer>();
  if (m_head) {
    auto material = Material::make("Face");
    const Material& before = *m_head->sharedMaterial();
    if (before.has("_Alpha"))
      material->setFloat("_Alpha", before.getFloat("_Alpha"));  // its figure may fade already
    m_head->setSharedMaterial(material);
  }
  paint();
}

void Face::setLook(const Look& look) {
  if (std::exchange(m_look, look) != look) paint();
}

void Face::setSheet(const Asset<Texture>& sheet) {
  m_sheet = sheet;
  paint();
}

void Face::paint() {
  if (!m_head) return;
  const auto looks = static_cast<float>(names(Look{}).entries().size());
  Material& material = m_head->material();
  material.setTexture("_MainTex", m_sheet);
  // With five looks each cell is 0.2 wide, and Hurt, the third, begins at 0.4.
  material.tiling = {1 / looks, 1};
  material.offset = {static_cast<float>(m_look) / looks, 0};
}
