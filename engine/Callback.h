#pragma once

#include <type_traits>

#include "engine/Ref.h"

/// A member function and the object to call it on, written {this, &MenuScene::onGameStart} wherever somebody is to be
/// told later: by a timer, a button, a download. One that doesn't care for the arguments need not take them.
///
/// The object is not kept alive by it, stays valid while the call runs, and is not called any more once it is gone.
template <class... Args>
class Callback {
 public:
  Callback() = default;
  template <class T>
  Callback(T* target, void (std::type_identity_t<T>::*function)(Args...))
      : target_(target), function_(static_cast<Function>(function)) {}
  template <class T>
  requires(sizeof...(Args) > 0) Callback(T* target, void (std::type_identity_t<T>::*function)())
      : target_(target), plainFunction_(static_cast<PlainFunction>(function)) {}

  void operator()(Args... args) const {
    const Callback self = *this;  // the call may replace or destroy this one
    const Ptr<Ref> target = self.target();
    if (!target) return;
    if (self.function_) (target->*self.function_)(args...);
    if (self.plainFunction_) (target->*self.plainFunction_)();
  }

  Ref* target() const { return target_.get(); }
  explicit operator bool() const { return target() != nullptr; }
  bool operator==(const Callback& other) const {
    return target() == other.target() && function_ == other.function_ && plainFunction_ == other.plainFunction_;
  }

 private:
  using Function = void (Ref::*)(Args...);
  using PlainFunction = void (Ref::*)();

  Weak<Ref> target_;
  Function function_ = nullptr;
  PlainFunction plainFunction_ = nullptr;
};
