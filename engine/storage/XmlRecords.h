// Records and lists of them as XML texts, the form of all tables.
//
//   std::vector<ShopItem> items;
//   readXml("<ArrayOfShopItem><ShopItem><price>5</price></ShopItem></ArrayOfShopItem>", items);
//
// Unknown elements are ignored and missing ones keep the default. Anything else that is wrong refuses the
// whole text: the call throws what and where, and the value stays as it was.
#pragma once

#include "engine/base/Record.h"

void readXml(const Type& type, const std::string& text, void* value, const std::string& name);
std::string writeXml(const Type& type, const void* value);

template <class T>
void readXml(const std::string& text, T& value, const std::string& name = "XML") {
  readXml(typeOf<T>(), text, &value, name);
}

template <class T>
std::string writeXml(const T& value) {
  return writeXml(typeOf<T>(), &value);
}

// The name of the text's root element; throws for what is no XML or declares a document type.
std::string xmlRoot(const std::string& text, const std::string& name = "XML");
