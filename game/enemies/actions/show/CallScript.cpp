// Calls an operation of a component by its name: <CallScript behaviour="Enemy" methodName="LostPickup"/>
#include "engine/base/Console.h"
#include "engine/scene/Class.h"
#include "game/enemies/actions/EnemyAction.h"

namespace {

// As ordered in `Argument`.
constexpr const char* kKinds[] = {"nothing", "bool", "int", "float", "text", "map", "object"};

// What both can hold; otherwise nothing.
template <class To, class From>
To converted(const From& value) {
  return std::visit(
      []<class T>(const T& one) -> To {
        if constexpr (std::is_constructible_v<To, std::in_place_type_t<T>>)
          return To(std::in_place_type<T>, one);
        else
          return To();
      },
      value);
}

class CallScript : public EnemyAction {
 public:
  static const ActionClass description;

  void onPrepare() override {
    if (std::string wrong = problem(); !wrong.empty()) Console::error("{}: {}", owner().path(), wrong);
  }
  void onEnter() override {
    call();
    if (!everyFrame) finish();
  }
  void onFrame() override { call(); }

 private:
  Ref<Component> component() const { return gameObject ? gameObject->get(behaviour) : nullptr; }
  const Operation* operation() const {
    return component() ? component()->type().findOperation(methodName) : nullptr;
  }
  Argument argument() const {
    return parameters.empty() ? Argument() : converted<Argument>(parameters.front().get());
  }

  void call() {
    const Operation* called = operation();
    if (!called) return;
    Argument result = called->call(*component(), argument());
    bool isStored = storeResult.set(converted<GraphValue>(result));
    if (!storeResult.isVariable() || std::exchange(m_hasChecked, true)) return;
    // A class does not say what its operations answer, so this can only be seen now.
    if (kindOf(result) == ArgumentKind::None)
      Console::error("{}: 方法没有返回值.\n 无需设置返回对象.", owner().path());
    else if (!isStored)
      Console::error("{}: 存储结果是错误的类型.\n 应该的类型: {}", owner().path(), kKinds[result.index()]);
  }

  // What keeps the call from working, in the words of the tool with which graphs are made.
  std::string problem() const {
    if (behaviour.get().empty() || methodName.get().empty()) return "类名、函数名必填字段";
    if (!gameObject) return "找不到类对象";
    if (!component()) return "找不到类";
    const Operation* called = operation();
    if (!called) return "找不到函数";
    bool takesOne = called->kind != ArgumentKind::None;
    const char* expected = kKinds[int(called->kind)];
    std::string list = takesOne ? fmt::format("\n1: {}", expected) : "";
    if (parameters.size() > 1 || (takesOne && parameters.empty()))
      return fmt::format("参数数量不正确:\n当前为 {} 应为 {}{}", parameters.size(), int(takesOne), list);
    if (takesOne && kindOf(argument()) != called->kind)
      return fmt::format(
          "参数类型错误: 1\n 参数 1 ({}) 应为类型: {}{}", kKinds[argument().index()], expected, list);
    return {};
  }

  Bound<Ref<Object>> gameObject = GraphOwner{};
  Bound<std::string> behaviour, methodName;
  std::vector<BoundAny> parameters;  // one at most
  BoundAny storeResult;
  bool everyFrame = false;
  bool m_hasChecked = false;  // what is stored
};

const ActionClass CallScript::description =
    ActionClass::of<CallScript, EnemyAction>("CallScript")
        .FIELDS(CallScript, gameObject, behaviour, methodName, parameters, storeResult, everyFrame);

}  // namespace
