#include "engine/scene/EditedScene.h"

#include "engine/base/Global.h"
#include "engine/scene/Class.h"

namespace {

Global<bool> isEdited;

// Only tools need the list, so the class does not offer it. An explicit instantiation may name private members.
using OperationList = std::vector<Operation> Class::*;
OperationList operationList;
template <OperationList member>
struct OperationListFinder {
  static inline const bool isFound = (operationList = member, true);
};
template struct OperationListFinder<&Class::m_operations>;

}  // namespace

bool EditedScene::isOn() {
  return *isEdited;
}

void EditedScene::begin() {
  *isEdited = true;
}

const std::vector<Operation>& EditedScene::operationsOf(const Class& description) {
  return description.*operationList;
}
