// Moves an enemy along the path on which it enters.
#include "game/enemies/actions/EnemyAction.h"
#include "game/obstacles/ObstacleMoveComponent.h"

namespace {

// The path component does the moving. This action starts it, drives it once a frame and passes its
// callbacks on as graph events.
class EnemyMove : public EnemyAction {
 public:
  static const ActionClass description;

  void onEnter() override {
    m_path = movePath ? movePath->get<ObstacleMoveComponent>() : nullptr;
    // Without a path the action stays idle: it neither moves the object nor raises an event.
    if (!m_path) return;
    Callback<> finished(owner(), [this] { end(); }), changed(owner(), [this] { raise(moveChangeEvent); });
    if (isStraight())
      m_path->InitStraight(*gameObject.get(), finished, changed);
    else
      m_path->InitSplineCurve(*gameObject.get(), finished, changed);
  }

  void onFrame() override {
    if (!m_path) return;
    isStraight() ? m_path->OnStraightUpdate() : m_path->OnSplineCurveUpdate();
  }

 private:
  // Asked on entry and again in each frame, so moveType must not change on the way, or the update
  // would not fit the Init call.
  bool isStraight() const { return m_path->data.moveType == ObstacleMoveType::直线移动; }
  void end() {
    // Cleared before the event is raised, so onFrame() no longer drives a path that has ended.
    m_path = nullptr;
    raise(moveFinishEvent);
  }

  Bound<Ref<Object>> gameObject = GraphOwner{}, movePath;
  GraphEvent moveChangeEvent, moveFinishEvent;  // at each node, at the end
  Ref<ObstacleMoveComponent> m_path;
};

const ActionClass EnemyMove::description =
    ActionClass::of<EnemyMove, EnemyAction>("EnemyMove")
        .FIELDS(EnemyMove, gameObject, movePath, moveChangeEvent, moveFinishEvent);

}  // namespace
