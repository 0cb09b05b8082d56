// A callback for an answer that may come late: that something is paid, that a video was watched. By then the panel may be
// closed, or open again for something else, the run left, the fallen hero on his feet. So the answer reaches only the same
// showing of the panel that asked, and with it the same run and the same death. Otherwise nothing is called.
//
//   void Cinema::show(const std::string& film, LateCallback<> watched);
//   cinema.show("Lanterns", {*this, &PetPanel::getReward});
//
// Whoever offers something that takes its time takes the callback in this form, or as an `Answer`. Whoever asks for it has
// nothing to do.
#pragma once

#include "engine/base/Callback.h"
#include "engine/scene/Object.h"

// From when an object became active until it is switched off.
class Showing {
 public:
  Showing() = default;  // of nobody; it never ends
  explicit Showing(const Object& object)
      : m_object(object),
        m_activations(object.activations()),
        m_isActive(object.isActive()),
        m_isAnybody(true) {}
  explicit Showing(const Component& component) : Showing(component.object()) {}

  bool isOver() const {
    if (!m_isAnybody) return false;
    const Object* object = m_object.get();
    return !object || object->activations() != m_activations || object->isActive() != m_isActive;
  }

 private:
  Ref<const Object> m_object;
  int m_activations = 0;
  bool m_isActive = false;  // whoever asks while he is hidden waits until he is shown
  bool m_isAnybody = false;
};

template <class... A>
class LateCallback {
 public:
  LateCallback() = default;
  template <std::derived_from<Entity> Asker, class Call>
  LateCallback(Asker& asker, Call call) : m_call(asker, std::move(call)), m_showing(asker) {}
  // For whoever outlives every panel.
  explicit LateCallback(Function<void(A...)> call) : m_call(std::move(call)) {}

  explicit operator bool() const { return m_call && !m_showing.isOver(); }  // somebody waits for it
  void operator()(A... values) const {
    if (*this) m_call(std::move(values)...);
  }
  // Calls the function and forgets it.
  void fire(A... values) { std::exchange(*this, {})(std::move(values)...); }

 private:
  Callback<A...> m_call;
  Showing m_showing;
};
