#pragma once

#include <type_traits>

#include "engine/Ref.h"

/// A member function together with the object on which it is called, such as {this, &MenuScene::onGameStart}. Timers,
/// buttons and downloads use callbacks. If the function doesn't need the arguments, it can be declared without
/// parameters.
///
/// The callback doesn't keep the object alive. Once the object is destroyed, the callback does nothing. The object
/// can't be destroyed while a call is running.
template <class... Args>
class Callback {
 public:
  Callback() = default;
  // With std::type_identity_t, `target` alone determines T. So the function can also belong to a base class of T.
  template <class T>
  Callback(T* target, void (std::type_identity_t<T>::*function)(Args...))
      : target_(target), function_(static_cast<Function>(function)) {}
  template <class T>
  requires(sizeof...(Args) > 0) Callback(T* target, void (std::type_identity_t<T>::*function)())
      : target_(target), functionWithoutArguments_(static_cast<FunctionWithoutArguments>(function)) {}

  void operator()(Args... args) const {
    const Callback self = *this;  // a copy, because the call may replace or destroy this callback
    const Ptr<Ref> target = self.target();
    if (!target) return;
    if (self.function_) (target->*self.function_)(args...);
    if (self.functionWithoutArguments_) (target->*self.functionWithoutArguments_)();
  }

  /// The object, or null if it was destroyed.
  Ref* target() const { return target_.get(); }
  explicit operator bool() const { return target() != nullptr; }
  bool operator==(const Callback& other) const {
    return target() == other.target() && function_ == other.function_ &&
           functionWithoutArguments_ == other.functionWithoutArguments_;
  }

 private:
  using Function = void (Ref::*)(Args...);
  using FunctionWithoutArguments = void (Ref::*)();

  Weak<Ref> target_;
  Function function_ = nullptr;
  FunctionWithoutArguments functionWithoutArguments_ = nullptr;
};
