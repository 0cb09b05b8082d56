// Serves the panel manager, through which lower code calls what higher code provides.
//
//   UIManager::RegisterInterface<ShopInterface>();
//   UIManager::GetInterface<ShopInterface>()->show();
#pragma once

#include <functional>
#include <memory>

#include "engine/base/Console.h"
#include "engine/base/Global.h"

struct RegisteredInterface {
  virtual ~RegisteredInterface() = default;
};

class InterfaceHolder {
 public:
  template <class T>
  static void RegisterInterface() {
    *implType = [] { return std::make_shared<T>(); };
  }

  // The first call makes the object, all others answer the same one. None when it is no T.
  template <class T>
  static std::shared_ptr<T> GetInterface() {
    if (!*implType) Console::warning("You Must call <RegisterInterface> Before Get!");
    if (!*uiInterface && *implType) *uiInterface = (*implType)();
    return std::dynamic_pointer_cast<T>(*uiInterface);
  }

 private:
  static inline Global<std::function<std::shared_ptr<RegisteredInterface>()>> implType;
  static inline Global<std::shared_ptr<RegisteredInterface>> uiInterface;
};
