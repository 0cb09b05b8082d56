// A piece of behaviour on a scene object. Derive, describe the class once beside its code, and override the
// hooks that are needed; they must be public. See `Class` for the description.
#pragma once

#include <string>
#include <string_view>

#include "engine/base/Ref.h"
#include "engine/scene/Hook.h"

class Class;
class Collider;
class Object;
struct Pointer;

class Component : public Entity {
 public:
  static const Class description;

  Object& object() const { return *m_object; }
  const Class& type() const { return *m_class; }
  std::string unsetFields(const std::type_info& wanted) const override;
  std::string path() const override;  // "Canvas/Pause (PausePanel)"
  bool isLeaving() const override;

  bool isEnabled() const { return m_isEnabled; }
  void setEnabled(bool enabled);
  bool isRunning() const { return m_isRunning; }  // enabled, on an active object
  int runs() const { return m_runs; }             // how often it began to

  // An operation of this class by name, after so many scaled seconds: also while the object is off.
  // Without a delay it runs in the next step for delayed calls, never inside this call.
  void callLater(std::string_view operation, float delay);
  void callRepeatedly(std::string_view operation, float delay, float interval);
  void cancelCalls(std::string_view operation = {});  // all of them without a name
  bool isCallWaiting(std::string_view operation) const;

  void stopRoutines();

  void destroy();                    // out of look-ups at once, but working until the end of the frame
  void destroyLater(float seconds);  // scaled, active or not
  void destroyNow();                 // its hooks run inside the call

  // The life of a component.
  virtual void onPlaced() {}      // before any onCreated of what comes to life with it, inactive or not
  virtual void onCreated() {}     // once, at the first activation of its object
  virtual void onEnabled() {}     // whenever it begins to run
  virtual void onFirstFrame() {}  // once, before its first fixed step, frame or late frame
  virtual void onFixedStep() {}
  virtual void onFrame() {}
  virtual void onLateFrame() {}
  virtual void onDisabled() {}
  virtual void onDestroyed() {}  // only after onCreated

  // Contacts of a collider on this object, once a frame, whether the component is enabled or not.
  virtual void onContactEnter(Collider& /*other*/) {}
  virtual void onContactStay(Collider& /*other*/) {}
  virtual void onContactExit(Collider& /*other*/) {}

  virtual void onBecameVisible() {}  // a first camera sees this object's renderer
  virtual void onBecameInvisible() {}
  virtual void onRectResized() {}
  virtual void onImagePass() {}  // on a camera, when its picture is finished
  virtual void onOverlay() {}    // draw debug windows

  virtual void onPaused() {}  // the application, not the game
  virtual void onResumed() {}
  virtual void onQuitting() {}

  // A finger or the remote control on this object's widget.
  virtual void onClick(const Pointer&) {}
  virtual void onPointerEnter(const Pointer&) {}
  virtual void onPointerExit(const Pointer&) {}
  virtual void onPointerDown(const Pointer&) {}
  virtual void onPointerUp(const Pointer&) {}
  virtual void onSelect(const Pointer&) {}
  virtual void onUpdateSelected(const Pointer&) {}
  virtual void onBeginDrag(const Pointer&) {}
  virtual void onDrag(const Pointer&) {}
  virtual void onEndDrag(const Pointer&) {}

 private:
  friend class Class;
  friend class Copier;
  friend class Life;
  friend class HookList;
  friend class Object;

  const Class* m_class = nullptr;
  Object* m_object = nullptr;
  int m_places[4] = {-1, -1, -1, -1};  // in the lists of those that get a hook every frame
  bool m_isEnabled = true;
  bool m_isCreated = false;
  bool m_isRunning = false;
  int m_runs = 0;
  bool m_hadFirstFrame = false;
  bool m_isLeaving = false;  // destroyed, but working on until the end of the frame
  bool m_isEnding = false;   // its last hooks run: nothing switches it on any more
};
