/*
 * Rewrites the XML of a sprite until it stands alone. addModel merges in the attributes and shapes
 * of the model, and makeGroups turns each copy element into a group with the shapes of the sprite
 * it names. Both fetch sprites through copy(), which takes them from files kept in m_files and
 * hands out duplicates, so the kept files stay as they were written.
 */
#include "engine/paint/SpriteRecipes.h"

#include "engine/storage/Resources.h"

namespace {

constexpr int kDeepest = 10;  // deeper ones are like themselves

// What it calls by name alone stands in its own file, wherever it is copied to.
void nameFile(pugi::xml_node element, const std::string& file) {
  // A bare "Coin" in a sprite from Common becomes "Common/Coin". Without this it would be looked
  // up in the atlas that receives the copy.
  for (const char* reference : {"like", "of"}) {
    pugi::xml_attribute attribute = element.attribute(reference);
    std::string path = attribute.value();
    if (!path.empty() && path[0] != '$' && path.find('/') == path.npos)
      attribute.set_value((file + "/" + path).c_str());
  }
  for (pugi::xml_node inner : element.children()) nameFile(inner, file);
}

}  // namespace

// "UI/Atals/Common" splits into "UI/Atals/" and "Common". Without a slash the folder is empty,
// because npos + 1 is 0.
SpriteRecipes::SpriteRecipes(const std::string& atlas)
    : m_folder(atlas.substr(0, atlas.rfind('/') + 1)), m_name(atlas.substr(m_folder.size())) {}

void SpriteRecipes::complete(pugi::xml_node sprite) {
  addModel(sprite, 0);
  fillIn(sprite);
  makeGroups(sprite, 0);
}

pugi::xml_node SpriteRecipes::copy(const std::string& path, pugi::xml_node parent) {
  std::size_t slash = path.find('/');
  std::string file = slash == path.npos ? m_name : path.substr(0, slash);
  // The atlas's own file is read again here too, so sprites that were already completed do not
  // affect later copies.
  std::unique_ptr<XmlFile>& atlas = m_files[file];
  if (!atlas)
    if (auto text = Resources::text(m_folder + file)) atlas = std::make_unique<XmlFile>(file, *text);
  pugi::xml_node sprite;
  // For a path without a slash, npos + 1 is 0 and the whole path is the name. A missing file and a
  // missing sprite both leave the node empty and throw below.
  if (atlas) sprite = atlas->root().find_child_by_attribute("name", path.substr(slash + 1).c_str());
  if (!sprite) throw std::invalid_argument("there is no sprite \"" + path + "\"");
  pugi::xml_node copy = parent.append_copy(sprite);
  nameFile(copy, file);
  return copy;
}

void SpriteRecipes::addModel(pugi::xml_node sprite, int depth) {
  std::string path = sprite.attribute("like").value();
  if (path.empty()) return;
  if (depth == kDeepest) throw std::invalid_argument("it is like itself");
  sprite.remove_attribute("like");
  pugi::xml_document scratch;
  pugi::xml_node model = copy(path, scratch);
  // The model takes in its own model first, so one merge brings the whole chain. Its like
  // attribute is gone by then and cannot be passed on.
  addModel(model, depth + 1);
  // What the sprite says itself wins over the model.
  for (pugi::xml_attribute theirs : model.attributes())
    if (!sprite.attribute(theirs.name())) sprite.append_copy(theirs);
  // Going backwards keeps the order: a model with A and B before a sprite with C puts B, then A in
  // front, giving A B C.
  for (pugi::xml_node shape = model.last_child(); shape; shape = shape.previous_sibling())
    sprite.prepend_copy(shape);
}

void SpriteRecipes::makeGroups(pugi::xml_node parent, int depth) {
  // Plain nesting counts as well as copies: the sprite is at depth 0, its shapes at 1, and any
  // element at depth 10 throws.
  if (depth == kDeepest) throw std::invalid_argument("it is a copy of itself");
  for (pugi::xml_node element : parent.children()) {
    if (element.name() == std::string_view("copy")) {
      pugi::xml_document scratch;
      pugi::xml_node original = copy(element.attribute("of").value(), scratch);
      addModel(original, 0);
      element.remove_attribute("of");
      element.set_name("group");
      for (pugi::xml_node shape : original.children()) element.append_copy(shape);
      fillIn(element, original);
    }
    // Comes after the copying, so copies within the shapes just added are replaced too.
    makeGroups(element, depth + 1);
  }
}
