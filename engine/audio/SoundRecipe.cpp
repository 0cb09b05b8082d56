/*
 * Builds a recipe from XML: each child element of the root becomes a layer whose wave is the
 * element's name, and the root's own fields are read last. Children are taken off the tree as they
 * are read, which ends the loop and leaves the root without them for the final readFields(). An
 * unknown wave throws with its place.
 */
#include "engine/audio/SoundRecipe.h"

#include "engine/storage/Xml.h"

const Names& names(SoundLayer::Wave) {
  using Wave = SoundLayer::Wave;
  static const Names table{
      {"sine", Wave::Sine},
      {"triangle", Wave::Triangle},
      {"square", Wave::Square},
      {"saw", Wave::Saw},
      {"noise", Wave::Noise}};
  return table;
}

const Record SoundLayer::description = Record::of<SoundLayer>("layer").FIELDS(
    SoundLayer, pitch, notes, start, length, attack, hold, volume, vibrato, lowpass, highpass);

const Record SoundRecipe::description =
    Record::of<SoundRecipe>("sound").FIELDS(SoundRecipe, volume, drive, beat, loop, echo);

SoundRecipe SoundRecipe::read(const AssetFile& asset) {
  XmlFile file(asset.file, asset.text());
  XmlReader reader([&](pugi::xml_node node, const std::string& problem) {
    throw std::runtime_error(file.place(node) + ": " + problem);
  });
  SoundRecipe recipe;
  pugi::xml_node sound = file.root();
  while (pugi::xml_node element = sound.first_child()) {
    if (element.type() == pugi::node_element) {
      auto wave = valueOf<SoundLayer::Wave>(element.name());
      if (!wave)
        throw std::runtime_error(
            fmt::format("{}: there is no wave <{}>", file.place(element), element.name()));
      recipe.layers.push_back({.wave = *wave});
      reader.readFields(SoundLayer::description, element, &recipe.layers.back());
    }
    // Also removes nodes that are no elements; otherwise first_child() would return the same one
    // for ever.
    sound.remove_child(element);
  }
  reader.readFields(description, sound, &recipe);
  return recipe;
}
