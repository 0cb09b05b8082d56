/*
 * Binds the fields of EnemyVariables to the variables of one behaviour graph by their names. Each
 * name is looked up once in find(), and the game then works through the bound fields. The names
 * have to match those in the graph letter for letter, since nothing else links the two.
 */
#include "game/enemies/figures/EnemyVariables.h"

#include "engine/base/Console.h"
#include "engine/graph/BehaviourGraph.h"

namespace {

// How the error messages name a type. One without a specialization, such as Ref<Object>, reads
// "object".
template <class T>
constexpr const char* kTypeName = "object";
template <>
constexpr const char* kTypeName<bool> = "bool";
template <>
constexpr const char* kTypeName<int> = "int";
template <>
constexpr const char* kTypeName<float> = "float";
template <>
constexpr const char* kTypeName<Vec3> = "vector";

}  // namespace

void EnemyVariables::find(const BehaviourGraph& graph) {
  if (!graph.graph()) return;  // its template was told that there is no such file
  // For variables that a graph can leave out: nothing is logged.
  auto may = [&]<class T>(GraphVariable<T>& variable, const char* name) {
    variable = graph.variable<T>(name);
  };
  auto must = [&]<class T>(GraphVariable<T>& variable, const char* name) {
    may(variable, name);
    // A missing name and a wrong type get different messages, because one is mended by declaring
    // the variable and the other by changing its declaration.
    if (variable.lookup() == GraphVariable<T>::Lookup::Missing)
      Console::error(
          "{}: there is no variable \"{}\", which has to be of type {}", graph.path(), name, kTypeName<T>);
    else if (!variable.isFound())
      Console::error("{}: the variable \"{}\" has to be of type {}", graph.path(), name, kTypeName<T>);
  };

  must(health, "血量");
  must(attack, "攻击力");
  must(stamina, "耐力值");
  must(maxStamina, "最大耐力值");
  must(mayDie, "允许死亡");

  must(actionID, "出场ID");
  must(isEntering, "是否出场状态");
  must(movePath, "移动路径");
  may(pathStart, "曲线起点");
  must(isInField, "是否在场内");
  must(isFieldActive, "场是否已激活");
  must(leftSide, "左边界");
  must(rightSide, "右边界");
  must(upSide, "上边界");

  may(isHurt, "是否受伤");
  must(isHurtState, "是否受伤状态");
  must(height, "当前上升高度");
  must(maxHeight, "受伤最大高度");
  must(gravity, "受伤重力加速度");
  must(distance, "受伤后退距离");
  must(accelerate, "受伤水平加速度");
  must(freezeTime, "受伤冻结时间");
  must(isRolling, "是否滚动");
  must(isAbsorbed, "是否吸怪");
  may(endSkillID, "终结技ID");

  may(isTutorial, "是否教学");
  may(isActiveObstacle, "激活障碍物");
  may(isPlayerHurt, "主角是否受伤");
}
