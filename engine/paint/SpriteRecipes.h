// Completes the sprites of an atlas that say like="Frame" or copy others: "Coin" stands in the same file, "Common/Coin"
// in another one. See content/UI/README.md. Includes the XML parser, so include it in .cpp files only.
#pragma once

#include "engine/storage/Xml.h"

class SpriteRecipes {
 public:
  explicit SpriteRecipes(const std::string& atlas);  // its path

  // Afterwards it holds all its shapes, those of its model lowest, without names for values. Throws what is missing.
  void complete(pugi::xml_node sprite);

 private:
  void addModel(pugi::xml_node sprite, int depth);
  void makeGroups(pugi::xml_node parent, int depth);  // of all copies
  pugi::xml_node copy(const std::string& path, pugi::xml_node parent);

  std::string m_folder, m_name;
  std::map<std::string, std::unique_ptr<XmlFile>> m_files;  // as they were written, by name
};
