#pragma once

#include "engine/Ref.h"

/// A member function of some counted class, whichever it is: what `&MenuScene::onTimeOut` becomes when it is
/// handed to a timer, a button or a download.
template <class... Args>
class Member {
 public:
  using Function = void (Ref::*)(Args...);

  Member() = default;
  Member(std::nullptr_t) {}
  template <class T>
  Member(void (T::*function)(Args...)) : function_(static_cast<Function>(function)) {}

  void call(Ref& target, Args... args) const { (target.*function_)(args...); }
  explicit operator bool() const { return function_ != nullptr; }
  bool operator==(const Member& other) const = default;

 private:
  Function function_ = nullptr;
};

/// A member function together with the object it is called on. The object is not kept alive by it, stays valid
/// while the call runs, and is simply not called any more once it is gone.
template <class... Args>
class Callback {
 public:
  Callback() = default;
  Callback(Ref* target, Member<Args...> member) : target_(target), member_(member) {}

  void operator()(Args... args) const {
    const Ptr<Ref> target = target_.get();
    const Member<Args...> member = member_;  // the call may replace or destroy this callback
    if (target && member) member.call(*target, args...);
  }

  Ref* target() const { return target_.get(); }
  explicit operator bool() const { return target_ && member_; }
  bool operator==(const Callback& other) const {
    return target() == other.target() && member_ == other.member_;
  }

 private:
  Weak<Ref> target_;
  Member<Args...> member_;
};
