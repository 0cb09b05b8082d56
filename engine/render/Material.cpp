/*
 * Keeps the values of a shader's properties in a few fixed slots: one colour, four numbers, a
 * matrix and a texture. Getters and setters look a name up in the shader, which tells the slot, so
 * a material needs a shader before any of them is called. make sees to that.
 */
#include "engine/render/Material.h"

#include "engine/animation/XmlAttributes.h"
#include "engine/render/Texture.h"

using Slot = Shader::Slot;

namespace {

bool isNumber(Slot slot) {
  return slot >= Slot::X && slot <= Slot::W;
}

// Relies on X, Y, Z and W following each other in the enum: Z gives 2.
int axisOf(Slot slot) {
  return static_cast<int>(slot) - static_cast<int>(Slot::X);
}

}  // namespace

std::shared_ptr<Material> Material::read(const AssetFile& file) {
  XmlFile xml(file.file.string(), file.text());
  XmlAttributes attributes(xml, xml.root());
  std::string shader = "Lit";
  attributes.read("shader", shader);
  // The shader must be set before the loop, since it decides which attributes are read and fills
  // in their initial values.
  std::shared_ptr<Material> material = make(shader);
  attributes.read("renderQueue", material->m_queue).read("tiling", material->tiling);
  attributes.read("offset", material->offset);
  for (const Shader::Property& property : material->shader().properties) {
    const char* name = property.name.c_str();
    if (property.slot == Slot::Texture) {
      attributes.read(name, material->m_texture);
    } else if (property.slot == Slot::Colour) {
      Rgba colour = material->getColour(name);
      attributes.read(name, colour);
      material->setColour(name, colour);
    } else if (isNumber(property.slot)) {
      attributes.read(name, material->m_values[axisOf(property.slot)]);
    }
  }
  return material;
}

std::shared_ptr<Material> Material::make(std::string_view shader) {
  std::shared_ptr<Material> material(new Material);
  material->setShader(shader);
  return material;
}

std::shared_ptr<Material> Material::copy() const {
  std::shared_ptr<Material> copy(new Material(*this));
  // The copy no longer stands for the file. It still shares the texture.
  copy->path.clear();
  return copy;
}

void Material::setShader(std::string_view name) {
  // The old values are read from a copy, because the loop overwrites the slots. Values move by
  // name, so a property may sit in X before and in Y afterwards. A new material has no shader yet
  // and takes all initial values.
  const Material before = *this;
  m_shader = &Shader::named(name);
  m_values = Vec4(0);
  for (const Shader::Property& property : m_shader->properties) {
    bool isKnown = before.m_shader && before.has(property.name);
    setVector(property.name, isKnown ? before.getVector(property.name) : property.initial);
  }
  // Otherwise picture() would still return the old texture and keep bodies from sharing a batch.
  if (!has("_MainTex")) m_texture = nullptr;
}

Rgba Material::getColour(std::string_view property) const {
  Vec4 value = getVector(property);
  return {value.x, value.y, value.z, value.w};
}

Vec4 Material::getVector(std::string_view name) const {
  const Shader::Property* property = m_shader->find(name);
  if (!property) return Vec4(0);
  if (property->slot == Slot::Colour) return m_colour;
  if (property->slot == Slot::Values) return m_values;
  // A single number comes back in x, whichever axis holds it, which is where getFloat looks.
  return isNumber(property->slot) ? Vec4(m_values[axisOf(property->slot)], 0, 0, 0) : Vec4(0);
}

Asset<Texture> Material::getTexture(std::string_view property) const {
  const Shader::Property* found = m_shader->find(property);
  return found && found->slot == Slot::Texture ? m_texture : nullptr;
}

void Material::setColour(std::string_view property, const Rgba& colour) {
  setVector(property, {colour.r, colour.g, colour.b, colour.a});
}

void Material::setVector(std::string_view name, Vec4 value) {
  const Shader::Property* property = m_shader->find(name);
  if (!property) return;
  if (property->slot == Slot::Colour) m_colour = value;
  if (property->slot == Slot::Values) m_values = value;
  // Changes one axis and leaves the other three numbers alone, while a property in the Values slot
  // replaces all four.
  if (isNumber(property->slot)) m_values[axisOf(property->slot)] = value.x;
}

void Material::setMatrix(std::string_view name, const Mat4& value) {
  const Shader::Property* property = m_shader->find(name);
  if (property && property->slot == Slot::Matrix) m_matrix = value;
}

void Material::setTexture(std::string_view name, Asset<Texture> texture) {
  const Shader::Property* property = m_shader->find(name);
  if (property && property->slot == Slot::Texture) m_texture = std::move(texture);
}
