// A piece of behaviour on a scene object. A new class derives from it, describes itself once in its .cpp file (see
// `Class`) and overrides the hooks that it needs. The hooks must be public.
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
  int runs() const { return m_runs; }             // how often it began to run

  // Calls an operation of this class by its name after so many scaled seconds, also while the object is off. Without a
  // delay the call comes with the next delayed calls, never before this function returns.
  void callLater(std::string_view operation, float delay);
  void callRepeatedly(std::string_view operation, float delay, float interval);
  void cancelCalls(std::string_view operation = {});  // without a name, all of them

  void stopRoutines();

  void destroy();     // look-ups skip it at once, but it works until the end of the frame
  void destroyNow();  // its last hooks run before this function returns

  // The life of a component, from its beginning to its end.
  virtual void onPlaced() {}      // before onCreated of all that comes to life with it, also while it is off
  virtual void onCreated() {}     // once, at the first activation of its object
  virtual void onEnabled() {}     // whenever it begins to run
  virtual void onFirstFrame() {}  // once, before its first fixed step, frame or late frame
  virtual void onFixedStep() {}
  virtual void onFrame() {}
  virtual void onLateFrame() {}
  virtual void onDisabled() {}
  virtual void onDestroyed() {}  // only if onCreated was called

  // A collider on this object touches another one. These hooks are called once a frame, also while the component is
  // disabled.
  virtual void onContactEnter(Collider& /*other*/) {}
  virtual void onContactStay(Collider& /*other*/) {}
  virtual void onContactExit(Collider& /*other*/) {}

  virtual void onBecameVisible() {}  // a camera sees the renderer on this object, and none did before
  virtual void onBecameInvisible() {}
  virtual void onRectResized() {}
  virtual void onImagePass() {}  // the camera on this object has finished its picture
  virtual void onOverlay() {}    // here it can draw debug windows

  virtual void onPaused() {}  // the application pauses, not the game
  virtual void onResumed() {}
  virtual void onQuitting() {}

  // A finger or the remote control acts on the widget of this object.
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
  int m_places[4] = {-1, -1, -1, -1};  // in the lists of components that get a hook every frame
  bool m_isEnabled = true;
  bool m_isCreated = false;
  bool m_isRunning = false;
  int m_runs = 0;
  bool m_hadFirstFrame = false;
  bool m_isLeaving = false;  // destroyed, but working until the end of the frame
  bool m_isEnding = false;   // its last hooks run, and nothing can switch it on again
};
