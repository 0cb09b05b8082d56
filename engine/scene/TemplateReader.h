// Builds scene objects from a content file. Mistakes are logged with their place in the file, and all the rest is
// built.
#pragma once

#include "engine/scene/Signal.h"
#include "engine/storage/Resources.h"
#include "engine/storage/Xml.h"

class TemplateReader {
 public:
  explicit TemplateReader(const AssetFile& file);

  Object& readTemplate();         // one object, below the templates
  void readScene(Object& scene);  // every object of the file, below `scene`

 private:
  // Values are read when all objects and components exist, since a reference may point to a later object.
  struct Unread {
    pugi::xml_node element;
    Object* object;
    Component* component;  // none: each attribute goes to the first component that has such a field
  };

  void readChildren(pugi::xml_node element, Object& parent);
  Object* readObject(pugi::xml_node element, Object& parent);
  Object* readInto(pugi::xml_node element, Object* object);
  std::vector<Object*> parts(pugi::xml_node element, const char* attribute, Object& parent) const;
  Object* makeObject(pugi::xml_node element, Object& parent);
  Object* makeCopy(pugi::xml_node element, Object& parent);
  Object* copyTemplate(const std::string& path, Object& parent, pugi::xml_node place);
  void readComponent(pugi::xml_node element, Object& object, std::vector<Component*>& brought);
  Component* addComponent(const std::string& className, Object& object, pugi::xml_node place);
  static bool readOwnAttribute(Object& object, const std::string& name, const std::string& text);

  void readValues();
  void readAttributes(const Unread& unread);
  static void findByName(Component& component);
  void readReference(const Type& type, const std::string& text, pugi::xml_node place, void* value) const;
  void readReferences(const Type& type, const std::string& text, pugi::xml_node place, void* list) const;
  Object* target(std::string_view path, pugi::xml_node place) const;
  std::string likelyMeant(std::string_view path) const;
  bool readCall(std::string_view text, pugi::xml_node place, Call& call) const;

  XmlFile m_file;
  XmlReader m_values;
  Object* m_top = nullptr;  // paths in this file start here
  std::vector<Unread> m_unread;
  Object* m_reading = nullptr;  // whose values are being read
};
