// Builds scene objects from a content file. What is wrong in it is logged with its place; the rest is built.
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
  // Values are read after all objects and components are there, so that references can go either way.
  struct Unread {
    pugi::xml_node element;
    Object* object;
    Component* component;  // none: the attributes belong to whichever component of the object has the field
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

  void report(pugi::xml_node place, const std::string& problem) const;
  template <class Read>
  void attempt(pugi::xml_node place, Read&& read) const;  // and report what it throws

  XmlFile m_file;
  XmlReader m_values;
  Object* m_top = nullptr;  // where paths in this file start
  std::vector<Unread> m_unread;
  Object* m_reading = nullptr;  // whose values are being read
};
