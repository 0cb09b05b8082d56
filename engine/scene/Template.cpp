/*
 * Reads the objects of a template from its file and destroys them together with the template.
 */
#include "engine/scene/Template.h"

#include "engine/scene/TemplateReader.h"

std::shared_ptr<Template> Template::read(const AssetFile& file) {
  auto result = std::make_shared<Template>();
  result->original = TemplateReader(file).readTemplate();
  return result;
}

Template::~Template() {
  if (original) original->destroyNow();
}
